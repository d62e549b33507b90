import { useEffect } from 'react';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { installationsSelectors } from '../../../domain/installations';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { installationsAsync } from '../../../operations/installations';
import { useAutomationPassword } from '../password/useAutomationPassword';
import { useAutomationInfo } from './useAutomationInfo';

/** The data of one automation. It asks for the automation's information when its screen opens. */
export const useAutomationDetails = (automationId: number, isReadOnly = false, needToReadPassword = false) => {
  const dispatch = useThunkDispatch();
  const { selectedInstallation, selectedDevice } = useInstallation(automationId);
  const selectedDeviceRootGw = useAppSelector((state) => {
    const rootId = installationsSelectors.getDeviceById(state, automationId)?.rootId;
    return rootId ? installationsSelectors.getDeviceById(state, rootId) : undefined;
  });
  const loaderResetAutomation = useAppSelector(installationsSelectors.getExecuteCommandLoader);
  const info = useAutomationInfo(automationId);
  const boardPassword = useAutomationPassword(automationId, isReadOnly, needToReadPassword);

  useEffect(() => {
    dispatch(installationsAsync.fetchAdditionalAutomationInfo(automationId));
  }, [dispatch, automationId]);

  return {
    selectedInstallation,
    selectedDevice,
    selectedDeviceRootGw,
    isVirtualDevice: selectedDevice?.ModelId === GatewayModelID.VIRTUAL_DEVICE,
    loaderResetAutomation,
    ...info,
    ...boardPassword,
  };
};
