import type { Installation, SiteDevice } from '../records/installations';
import {
  addDevicefn,
  deleteDevicefn,
  deleteInstallationOfflinefn,
  updateDevicefn,
  updateInstallationAndIdfn,
} from './installationList';

const gateway: SiteDevice = { id: 11, siteId: 1, parentId: 1, name: 'Gateway' };
const automation: SiteDevice = { id: 12, siteId: 1, parentId: 11, name: 'Gate' };

const site = (id: number): Installation => ({ id, name: `Site ${id}` });
const sites = [site(1), site(2), site(3)];
const withDevices = addDevicefn(addDevicefn(sites, gateway), automation);

test('an installation deleted offline is marked and moved to the end of the list', () => {
  expect(deleteInstallationOfflinefn(sites, 1)).toEqual([sites[1], sites[2], { ...sites[0], deletedOffline: true }]);
  expect(deleteInstallationOfflinefn(sites, 9)).toEqual(sites);
  expect(deleteInstallationOfflinefn(undefined, 1)).toBeUndefined();
});

test('an installation keeps its place when it gets another identifier', () => {
  expect(updateInstallationAndIdfn(sites, 2, site(20))).toEqual([site(1), site(20), site(3)]);
});

test('a device is added to and changed in the list and the tree of its installation alone', () => {
  const [changed, ...others] = updateDevicefn(withDevices, { ...automation, name: 'Front gate' });
  expect(changed.devices).toEqual([gateway, { ...automation, name: 'Front gate' }]);
  expect(changed.devicesTree?.Children?.[0].Children?.[0]).toMatchObject({ Id: 12, Name: 'Front gate' });
  expect(others[0]).toBe(sites[1]);
  expect(updateDevicefn(withDevices, { ...automation, siteId: 9 })).toEqual(withDevices);
});

test('the devices below a deleted device stay in the list, but not in the tree', () => {
  const [changed] = deleteDevicefn(withDevices, { Id: 11, SiteId: 1 });
  expect(changed.devicesTree?.Children).toEqual([]);
  expect(changed.devices).toEqual([automation]);
});
