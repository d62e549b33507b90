/*
 * Holds the editable name and description of a device and saves them through `modifyGatewayFn`,
 * calling `onSaved` as the follow-up of the awaited operation.
 */
import { unwrapResult } from '@reduxjs/toolkit';
import { useState } from 'react';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useSelectedInstallation } from '../../installations/useSelectedInstallation';

export const useModifyNameGateway = (deviceId: number, onSaved: () => void) => {
  const { selectedDevice, isGateway, getDeviceById } = useInstallation(deviceId);
  const { modifyGatewayFn } = useSelectedInstallation();
  const awaitOperation = useAwaitedOperation();
  const { genericErrorToast } = useHelperToast();
  // State without a setter keeps the first render's values, so `opened` still tells what the form
  // started with if the device changes in the store.
  const [opened] = useState({ name: selectedDevice?.Name ?? '', description: selectedDevice?.Description ?? '' });
  const [name, setName] = useState(opened.name);
  const [description, setDescription] = useState(opened.description);

  const save = () => {
    const siteId = getDeviceById()?.siteId;
    // Without a site id nothing is sent, and the user gets the generic error.
    if (!siteId) return genericErrorToast();
    // The edit resolves with the request's outcome even if that was refused; `unwrapResult` then throws.
    const edit = modifyGatewayFn({ name, description, opened, deviceId, siteId });
    awaitOperation({ unwrap: () => edit.unwrap().then(unwrapResult) }, () => onSaved());
  };

  return { isGateway, name, setName, description, setDescription, save };
};
