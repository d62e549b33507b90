/*
 * Gathers what an automation's main screen needs: the device, its installation and root gateway,
 * its model and status data, and the user's rights. The effect discards the outcome of its
 * request, so callers see only what the selectors read from the store.
 */
import { useEffect } from 'react';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { installationsAsync } from '../../../operations/installations';
import { getIsFwAutomationInPrograss } from '../../firmware/firmwares.selectors';
import { getInstallationOfAutomation } from '../status/automationStatus.selectors';
import { useAutomationInfo } from './useAutomationInfo';

/** The data of one automation. Fetches the automation's information when the screen opens. */
export const useAutomationDetails = (automationId: number) => {
  const dispatch = useThunkDispatch();
  const { selectedDevice } = useInstallation(automationId);
  const selectedInstallation = useAppSelector((state) => getInstallationOfAutomation(state, automationId));
  const selectedDeviceRootGw = useAppSelector((state) => {
    // An unknown device or an empty `rootId` gives undefined, without a second lookup.
    const rootId = installationsSelectors.getDeviceById(state, automationId)?.rootId;
    return rootId ? installationsSelectors.getDeviceById(state, rootId) : undefined;
  });
  const loaderResetAutomation = useAppSelector(installationsSelectors.getExecuteCommandLoader);
  const isFwAutomationInProgress = useAppSelector(getIsFwAutomationInPrograss);
  const role = useRoleProvider();
  // The right depends on the installation's owner, who is undefined while no installation is
  // found.
  const mayOpenMenu = role.canMyRole(
    ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_OPEN_DRAWER,
    selectedInstallation?.userId,
  );
  const info = useAutomationInfo(automationId);

  useEffect(() => {
    dispatch(installationsAsync.fetchAdditionalAutomationInfo(automationId));
  }, [dispatch, automationId]);

  // `info` is spread last, so one of its keys would replace a key of the same name above it.
  return {
    selectedInstallation,
    selectedDevice,
    selectedDeviceRootGw,
    isVirtualDevice: selectedDevice?.ModelId === GatewayModelID.VIRTUAL_DEVICE,
    loaderResetAutomation,
    isFwAutomationInProgress,
    mayOpenMenu,
    // Read after the call of `canMyRole`: `isFinalUser` refers to the owner of the last call.
    isFinalUser: role.isFinalUser,
    // This function and the next are new on each render. `useAutomationScreen` therefore calls
    // them through an effect event instead of listing them as dependencies of its effect.
    resetCreatedAutomation: () => dispatch(installationsActions.resetCreateAutomation()),
    resetAddAccessory: () => dispatch(installationsActions.resetAddAccessory()),
    ...info,
  };
};
