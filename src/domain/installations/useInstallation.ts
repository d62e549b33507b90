/*
 * Provides what components read about installations and devices, starting from one identifier that
 * may belong to either. The small selectors at the top build on one another: device by id, then
 * the installation of that device, then the node in its tree. `readModel` gathers them with
 * others, and `useInstallation` hands this table and the identifier to `useReadModel`. Many
 * entries yield functions instead of values; `createSelector` memoises these, so that their
 * identity changes with their inputs and not with each call.
 */
import { createSelector } from '@reduxjs/toolkit';
import type { RootState } from '../../app/store';
import {
  checkIfDeviceIsAutomation,
  checkIfDeviceIsGateway,
  checkIfDeviceIsGatewayOrSubGateway,
  checkIfDeviceIsSubGateway,
} from '../devices/deviceKinds';
import { configurationUnconfigured } from '../devices/deviceStates';
import { getGenericDeviceInformation, isDeviceOffline } from '../devices/deviceStatus';
import { GatewayModelID } from '../enumerations/devices';
import { findAllIdsInDeviceTree, findByIdInDeviceTree } from './deviceTree';
import { findAllDevicesInInstallation, searchErrorsInInstallation } from './finders';
import {
  getAllInstallationDevicesStatus,
  getAllUserDevices,
  getDeviceModels,
  getDeviceModelsConfiguration,
  getDevicesById,
  getInstallations,
  getInstallationsById,
} from './installations.selectors';
import { useReadModel } from './useReadModel';

/**
 * Passes the hook's identifier on as an input of `createSelector`, so a result that depends on it
 * is computed again when it changes.
 */
const idOf = (_state: RootState, id?: number) => id;

/** Without the installations that were deleted offline and still exist in the cloud. */
const installations = createSelector([getInstallations], (held) =>
  held.filter(({ deletedOffline }) => !deletedOffline),
);

/**
 * Hides an installation deleted offline as if it did not exist. The selected installation and the
 * tree lookup both go through this function, so they follow the same rule.
 */
const getInstallation = createSelector([getInstallationsById], (held) => (installationId?: number | null) => {
  // The cast lets a null or undefined identifier through to the lookup, which then finds nothing.
  const installation = held.get(installationId as number);
  return installation?.deletedOffline ? undefined : installation;
});

/**
 * The default applies to an omitted argument and to an explicit undefined alike, so a caller whose
 * own identifier is undefined gets the hook's device. Devices of installations deleted offline are
 * found too, as nothing is filtered here.
 */
const getDeviceById = createSelector(
  [getDevicesById, idOf],
  (devices, id) =>
    (deviceId = id) =>
      devices.get(deviceId as number),
);

/**
 * Goes from the device to its site and searches that site's tree. Device 11 with `siteId` 1, for
 * example, is looked for in the tree of installation 1.
 */
const getDeviceTreeById = createSelector(
  [getDeviceById, getInstallation],
  (findDevice, findInstallation) => (deviceId?: number) => {
    const device = findDevice(deviceId);
    // Undefined for an installation deleted offline, so its devices have no node although
    // `getDeviceById` still finds them.
    const tree = findInstallation(device?.siteId)?.devicesTree;
    return device && tree && findByIdInDeviceTree(tree, device.id);
  },
);

/**
 * An installation takes precedence over a device with the same identifier: if 3 is both an
 * installation and a device of installation 1, the result is installation 3. Otherwise the
 * device's site is used, through the call without an argument that falls back to the hook's
 * identifier. A missing identifier is looked up as 0.
 */
const selectedInstallation = createSelector(
  [getInstallation, getDeviceById, idOf],
  (findInstallation, findDevice, id = 0) => findInstallation(id) ?? findInstallation(findDevice()?.siteId),
);

/**
 * Gives 0 for an unknown device and for one without a model, so callers get a number in each case.
 */
const getDeviceModelId = createSelector(
  [getDeviceById],
  (findDevice) => (deviceId?: number) => findDevice(deviceId)?.modelId ?? 0,
);

/** Undefined for an unknown device and for one without a category. */
const isOfCategory = (test: (categoryId: number) => boolean) => (state: RootState, id?: number) => {
  // The first call selects the lookup function for this identifier, the second runs it without an
  // argument and so takes the same identifier.
  const categoryId = getDeviceById(state, id)()?.categoryId;
  // Category 0 counts as none, because the check is for a truthy value. Callers can tell
  // undefined, not known, from false, known to be of another category.
  return categoryId ? test(categoryId) : undefined;
};

/**
 * Each entry is a selector that takes the state and the hook's identifier. An entry that builds a
 * new array, object or function has to go through `createSelector`, otherwise each call would
 * return a different reference and look like a change. Entries that depend on statuses are kept
 * apart from the others, so that a component which reads none of them need not render when a
 * status changes.
 */
const readModel = {
  installations,
  selectedInstallation,
  // Needs no memoising of its own: the inner selector keeps the function, and this entry just
  // calls it for the hook's identifier.
  selectedDevice: (state: RootState, id?: number) => getDeviceTreeById(state, id)(),
  deviceModels: getDeviceModels,
  states: getAllInstallationDevicesStatus,
  statesValues: createSelector([getAllInstallationDevicesStatus], (statuses) => Object.values(statuses)),

  isGateway: isOfCategory(checkIfDeviceIsGateway),
  isSubgateway: isOfCategory(checkIfDeviceIsSubGateway),
  isGatewayOrSubgateway: isOfCategory(checkIfDeviceIsGatewayOrSubGateway),
  isAutomation: isOfCategory(checkIfDeviceIsAutomation),
  // Compares with the model id, which is 0 when unknown, so the answer is false rather than
  // undefined, unlike the category flags above.
  isGatewayWithAutodetect: (state: RootState, id?: number) =>
    getDeviceModelId(state, id)() === GatewayModelID.QIROKEY_GATEWAY,

  allUserDevices: getAllUserDevices,
  allInstallationsDevicesIDs: createSelector([getAllUserDevices], (devices) => devices.map(({ id }) => id)),
  singleInstallationDevicesIds: createSelector(
    [selectedInstallation],
    (installation) => installation && findAllDevicesInInstallation(installation).map(({ id }) => id),
  ),
  /** The identifiers of the device and of its children */
  singleDeviceChildIds: createSelector([selectedInstallation, idOf], (installation, id) =>
    id && installation?.devicesTree ? findAllIdsInDeviceTree(installation.devicesTree, id) : undefined,
  ),

  getInstallation,
  // Called without an identifier, these functions take the one given to the hook.
  getDeviceById,
  getDeviceTreeById,
  getDeviceModelId,
  getConnectedAutomations: createSelector(
    [getDeviceById],
    (findDevice) => (deviceId?: number) => findDevice(deviceId)?.connectedAutomations,
  ),
  getDeviceByKeycode: createSelector(
    [getAllUserDevices],
    (devices) => (keycode: string) => devices.find(({ keyCode }) => keyCode === keycode),
  ),
  /** The text of a model's configuration state */
  getDeviceInformation: createSelector(
    [getDeviceModelsConfiguration],
    (configurationStates) => (modelId?: number, configured?: number) =>
      getGenericDeviceInformation(configurationStates, modelId, configured),
  ),
  searchErrors: createSelector(
    [installations, getAllInstallationDevicesStatus],
    (held, statuses) => (installationId: number) => searchErrorsInInstallation(installationId, held, statuses),
  ),
  getInErrorDevices: createSelector(
    [selectedInstallation, getAllInstallationDevicesStatus],
    (installation, statuses) => () =>
      (installation?.devices ?? []).filter(({ id }) => {
        // A device whose status has not been reported is not counted as faulty.
        const status = statuses[id];
        // One of the two conditions is enough: a device that is online but not configured is
        // listed as well as one that is offline.
        return status && (configurationUnconfigured(status.configured) || isDeviceOffline(status));
      }),
  ),
};

/**
 * The data of one installation or device; `id` may be the identifier of either. The returned functions stay the same
 * until their data change.
 */
export const useInstallation = (id?: number) => useReadModel(readModel, id);
