/*
 * Keeps the data of the gateway on screen fresh and derives from it what the screen may offer.
 * When the screen gains focus, the gateway is opened in the store first, then read-only mode is
 * reset and the first checks are sent; polling repeats those checks. Nothing fetched is returned
 * directly: the dispatched work updates the store, and the selectors bring the result back into
 * the hook.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useLayoutEffect } from 'react';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import {
  areDevicesInErrorfn,
  areDevicesNotConfiguredfn,
  areDevicesOfflinefn,
} from '../../../domain/devices/deviceStatus';
import { POLLING } from '../../../domain/enumerations/polling';
import { isVYKACGateway } from '../../../domain/gateways/gatewayModels';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { SiteDevice } from '../../../domain/records/installations';
import { debug } from '../../../platform/logger';
import { usePolling } from '../../../ui';
import { getIsFwAutomationInPrograss } from '../../firmware/firmwares.selectors';
import { useFetchDevicesState } from '../../installations/useFetchDevicesState';
import { vykaActions } from '../data';
import { checkVykacChanges, checkVykacTask } from './programmingChecks';

/**
 * Labels the log entries here and is also handed to useFetchDevicesState.
 */
const file = 'gateway-details.status';
const functionName = 'useGatewayDetailsStatus';

/**
 * Polls a gateway's status while the screen is focused, and for an access-control gateway its programming too. It also
 * makes that gateway the one whose data the store holds, in a layout effect, so that this comes before the screen's
 * effects fetch anything.
 */
export const useGatewayDetailsStatus = ({ id, modelId, siteId }: SiteDevice) => {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { isOffline, isLocalConnection } = useAppProvider();
  const { canMyRole } = useRoleProvider();
  const status = useAppSelector((state) => installationsSelectors.getInstallationDeviceStatus(state, id));
  // The owner of the installation that the gateway belongs to, needed for the role check below. It
  // stays undefined without a site or while the installation is not in the store.
  const ownerId = useAppSelector((state) =>
    siteId ? installationsSelectors.getInstallationById(state, siteId)?.userId : undefined,
  );
  const deletingLoader = useAppSelector(installationsSelectors.getInstallationsLoaderDelete);
  const isReadOnly = useAppSelector(installationsSelectors.isReadOnlyMode);
  const isUpdatingAutomation = useAppSelector(getIsFwAutomationInPrograss);

  const isVYKACGw = isVYKACGateway(modelId);
  // Focus is part of this flag so that returning to the screen opens its gateway again, in case
  // another screen has opened a different one meanwhile.
  const followsProgramming = isFocused && isVYKACGw;

  useLayoutEffect(() => {
    if (followsProgramming) dispatch(vykaActions.openGateway(id));
  }, [dispatch, followsProgramming, id]);

  useEffect(() => {
    debug({ file, functionName, message: 'RESET READONLY MODE' });
    if (!isFocused) return;
    // Comes before the test for the kind of gateway, because it concerns all of them: isLive below
    // stays false for as long as read-only mode is on.
    dispatch(installationsActions.resetReadOnlyMode());
    if (!isVYKACGw) return;
    debug({ file, functionName, message: 'GET ACTIVE TASK AND CHANGES FOR VYKA' });
    dispatch(checkVykacTask(id));
    dispatch(checkVykacChanges(id));
  }, [dispatch, isFocused, isVYKACGw, id]);

  // Leaving the screen makes the interval undefined, as does another kind of gateway. Both checks
  // share it.
  const interval = followsProgramming ? POLLING.TASKS_STATE_UPDATE_INTERVAL_DEVICE : undefined;
  usePolling(() => dispatch(checkVykacTask(id)), interval);
  usePolling(() => dispatch(checkVykacChanges(id)), interval);

  // Any one of these conditions stops the fetching of device states. The programming checks above
  // depend on focus and the kind of gateway alone: with isOffline set, isLive is false but the
  // interval remains.
  const isLive = isFocused && !isReadOnly && !isLocalConnection && !isOffline && !isUpdatingAutomation;
  useFetchDevicesState([id], isLive, false, file);

  // The helpers work on lists, so the single gateway is wrapped. Without a status they get an
  // empty list, not one that holds undefined.
  const statuses = status ? [status] : [];
  const isDeviceOffline = areDevicesOfflinefn([id], statuses);
  const isDeviceInError = areDevicesInErrorfn([id], statuses);
  const deviceNotConfigured = areDevicesNotConfiguredfn([id], statuses);
  // All conditions must hold, and the permission is judged against the installation's owner, not
  // only by the user's role.
  const canAddNewDevice =
    !isOffline &&
    !isDeviceOffline &&
    !deviceNotConfigured &&
    !isDeviceInError &&
    canMyRole(ACTIONS_PERMISSIONS.GATEWAY_DETAILS_ADD_DEVICE_GATEWAY, ownerId);

  // Until a status is known, isGatewayOnline is false. For an access-control gateway showAddButton
  // is true whatever canAddNewDevice says, so the two can differ.
  return {
    isVYKACGw,
    isGatewayOnline: status?.online ?? false,
    isDeviceOffline,
    isDeviceInError,
    deviceNotConfigured,
    isOffline,
    isLocalConnection,
    canMyRole,
    deletingLoader,
    canAddNewDevice,
    showAddButton: isVYKACGw || canAddNewDevice,
  };
};
