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

/** Where no list is held, there is nothing to change. */
const changeList = <Args extends unknown[]>(change: (installations: Installation[], ...args: Args) => Installation[]) =>
  ((installations: Installation[] | undefined, ...args: Args) =>
    installations && change(installations, ...args)) as ChangeOfList<Args>;

export const addInstallationfn = (installations: Installation[] | undefined, installation: Installation) => [
  ...(installations ?? []),
  installation,
];

/** For an installation whose identifier changes, too. */
export const updateInstallationAndIdfn = changeList((installations, previousId: number, installation: Installation) =>
  installations.map((held) => (held.id === previousId ? installation : held)),
);

export const updateInstallationfn = changeList((installations, installation: Installation) =>
  updateInstallationAndIdfn(installations, installation.id, installation),
);

export const deleteInstallationfn = changeList((installations, id: number) =>
  installations.filter((held) => held.id !== id),
);

/** Keeps the installation, marked, until the cloud has deleted it as well. */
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

/** What lies below the device leaves the tree with it, but stays in the flat list. */
export const deleteDevicefn = changeList((installations, { Id, SiteId }: Pick<DeviceTreeNode, 'Id' | 'SiteId'>) =>
  changeDevices(installations, SiteId, ({ devices, devicesTree }) => ({
    devices: devices?.filter(({ id }) => id !== Id),
    devicesTree: removeDeviceFromDeviceTree(Id, devicesTree),
  })),
);
