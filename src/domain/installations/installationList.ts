import type { DeviceTreeNode, Installation, SiteDevice } from '../records/installations';
import {
  addADeviceToDevices,
  addADeviceToDeviceTree,
  parseDeviceToDeviceTree,
  removeDeviceFromDeviceTree,
  updateDeviceInDeviceTree,
  updateDeviceInInstallation,
} from './deviceTree';

// Each function gives a new list; installations that it does not concern stay the same objects.

type ChangeOfList<Args extends unknown[]> = {
  (installations: Installation[], ...args: Args): Installation[];
  (installations: Installation[] | undefined, ...args: Args): Installation[] | undefined;
};

/** An absent list stays absent. */
const changeList = <Args extends unknown[]>(change: (installations: Installation[], ...args: Args) => Installation[]) =>
  ((installations: Installation[] | undefined, ...args: Args) =>
    installations && change(installations, ...args)) as ChangeOfList<Args>;

export const addInstallationfn = (installations: Installation[] | undefined, installation: Installation) => [
  ...(installations ?? []),
  installation,
];

/** Also for an installation that gets a new identifier. */
export const updateInstallationAndIdfn = changeList((installations, previousId: number, installation: Installation) =>
  installations.map((held) => (held.id === previousId ? installation : held)),
);

export const updateInstallationfn = changeList((installations, installation: Installation) =>
  updateInstallationAndIdfn(installations, installation.id, installation),
);

export const deleteInstallationfn = changeList((installations, id: number) =>
  installations.filter((held) => held.id !== id),
);

/** Keeps the installation, marked as `deletedOffline`, until the cloud has deleted it, too. */
export const deleteInstallationOfflinefn = changeList((installations, id: number) => {
  const deleted = installations.find((held) => held.id === id);
  return deleted ? [...deleteInstallationfn(installations, id), { ...deleted, deletedOffline: true }] : installations;
});

const changeDevices = (
  installations: Installation[],
  siteId: number | null | undefined,
  change: (held: Installation) => Pick<Installation, 'devices' | 'devicesTree'>,
) => installations.map((held) => (held.id === siteId ? { ...held, ...change(held) } : held));

export const addDevicefn = changeList((installations, device: SiteDevice) =>
  changeDevices(installations, device.siteId, ({ devices, devicesTree }) => ({
    devices: addADeviceToDevices(device, devices),
    devicesTree: addADeviceToDeviceTree(parseDeviceToDeviceTree(device), devicesTree),
  })),
);

export const updateDevicefn = changeList((installations, device: SiteDevice) =>
  changeDevices(installations, device.siteId, ({ devices, devicesTree }) => ({
    devices: updateDeviceInInstallation(device, devices),
    devicesTree: updateDeviceInDeviceTree(parseDeviceToDeviceTree(device), devicesTree),
  })),
);

/** Removes the device with everything below it from the tree, but only the device itself from the flat list. */
export const deleteDevicefn = changeList((installations, { Id, SiteId }: Pick<DeviceTreeNode, 'Id' | 'SiteId'>) =>
  changeDevices(installations, SiteId, ({ devices, devicesTree }) => ({
    devices: devices?.filter(({ id }) => id !== Id),
    devicesTree: removeDeviceFromDeviceTree(Id, devicesTree),
  })),
);
