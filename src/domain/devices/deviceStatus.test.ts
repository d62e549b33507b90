/*
 * Runs the three checks on a list of devices against the same statuses, including identifiers
 * without a status and a missing list.
 */
import type { DeviceStatus } from '../records/devices';
import { areDevicesInErrorfn, areDevicesNotConfiguredfn, areDevicesOfflinefn } from './deviceStatus';

/**
 * The cast allows records with just the fields that the checks read; the third one leaves out
 * `online` on purpose.
 */
const statuses = [
  { id: 1, online: true, configured: 0 },
  { id: 2, online: false, configured: 255 },
  { id: 3, configured: 1 },
] as DeviceStatus[];

test.each([
  { label: 'a device in order', ids: [1], found: [false, false, false] },
  { label: 'an offline one that is not configured', ids: [1, 2], found: [true, false, true] },
  { label: 'one without an online flag', ids: [3], found: [true, true, false] },
  { label: 'one whose status is not known', ids: [4], found: [false, false, false] },
  { label: 'no devices', ids: undefined, found: [false, false, false] },
])('checks for offline, faulty and unconfigured devices: $label', ({ ids, found }) => {
  const tests = [areDevicesOfflinefn, areDevicesInErrorfn, areDevicesNotConfiguredfn];
  // The results stand in the order offline, in error, not configured. Device 3 gives true, true,
  // false: a missing flag counts as offline, and state 1 is the error state.
  expect(tests.map((isAny) => isAny(ids, statuses))).toEqual(found);
});
