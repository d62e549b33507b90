/*
 * Deletes devices, looks up the registry entry of a key code and fetches the states of devices. A
 * deletion takes one of two paths: a device of a local installation is removed from the store and
 * its files at once, while one in the cloud is deleted there first and leaves the store through a
 * new fetch of the installations. The states come from the connected automation on a local
 * connection, and otherwise from the cloud in one request for many devices.
 */
import { devicesApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import { getAutomationStatus } from '../../devicelibs';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { DeviceTreeNode } from '../../domain/records/installations';
import { accepted, refuse } from '../operation';
import { roadTo } from '../roadTo';
import { boundToSession } from '../session';
import { deletedOrGone } from './deletedOrGone';
import { deleteLocalDeviceFn } from './deleteLocalDevice';
import { fetchInstallations } from './installations';
import { installationsOperation } from './installationsOperation';
import { changeInventory } from './localSiteInventory';
import { requireCloud } from './requirements';

/** A device of a cloud installation stays in the store until the installations were fetched again, or could not be. */
export const deleteDevice = installationsOperation(
  'DELETE_DEVICE',
  'deleteDevice',
  async ({ device, isTechnician }: { device: DeviceTreeNode; isTechnician: boolean }, unbound) => {
    const context = boundToSession(unbound);
    const { dispatch, getState } = context;
    const { Id: deviceId, SiteId } = device;
    if (SiteId && installationsSelectors.getInstallationById(getState(), SiteId)?.isLocal) {
      // Empties the device's list of backups before `deleteLocalDeviceFn` deletes the files, so
      // that the inventory does not name a backup whose file is already gone.
      changeInventory(SiteId, deviceId, () => ({ backupIds: [] }), context);
      // Removed together with its data: an app killed in between would upload the device without data.
      dispatch(installationsActions.deleteDeviceAct(device));
      await deleteLocalDeviceFn(deviceId, context);
      return deviceId;
    }

    const deletion = devicesApi.deleteDevice(deviceId).then(({ success, error }) => ({ success, errorMessage: error }));
    // Called only if the cloud finds nothing to delete. If the new list still has the device, the
    // deletion fails. The same happens if this fetch fails, since the store then keeps its old
    // data, the device included.
    await deletedOrGone(deletion, async () => {
      await dispatch(fetchInstallations(isTechnician));
      return !!installationsSelectors.getDeviceById(getState(), deviceId);
    });
    // Not awaited, so the caller gets the id without waiting for the list. If the fetch is
    // rejected, no new list will drop the device, so it is removed by hand.
    void dispatch(fetchInstallations(isTechnician)).then((outcome) => {
      if (fetchInstallations.rejected.match(outcome)) dispatch(installationsActions.deleteDeviceAct(device));
    });
    return deviceId;
  },
);

export const getRegistryCheck = installationsOperation(
  'GET_REGISTRY_CHECK',
  'getRegistryCheck',
  /** `userId`: the user on whose behalf a technician asks */
  async ({ keycode, userId }: { keycode: string; userId?: number }, { getState }) => {
    requireCloud(getState());
    return accepted(await devicesApi.getRegistry(keycode, undefined, userId)).data;
  },
);

/** The states of the given devices, or of all. On site only the state of the connected automation. */
export const fetchAllStatesForAllInstallations = installationsOperation(
  'FETCH_ALL_DEVICES_STATUS',
  'fetchAllStatesForAllInstallations',
  async (deviceIds: number[] | undefined, { getState }) => {
    const state = getState();
    if (settingsSelectors.isLocalConnection(state)) {
      // Only the first id counts here. A missing list and an empty one both leave `automationId`
      // undefined and are refused.
      const [automationId] = deviceIds ?? [];
      if (automationId === undefined) return refuse({ message: 'NO_DEVICES_PRESENT' });
      roadTo(state, automationId);
      return getAutomationStatus(automationId);
    }
    if (!installationsSelectors.getInstallations(state).length) refuse({ message: 'NO INSTALLATION_PRESENT' });
    const held = installationsSelectors.getAllUserDevices(state);
    if (!held.length) refuse({ message: 'NO DEVICES_PRESENT' });

    // An empty list means the same as none: with `[]` and devices 1011 and 1012 held, the request
    // asks for 1011 and 1012.
    const answer = await devicesApi.getDevicesStatus(deviceIds?.length ? deviceIds : held.map(({ id }) => id));
    return accepted(answer, { message: answer.errorMessage ?? '', code: answer.errorCode }).states;
  },
);
