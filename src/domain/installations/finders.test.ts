import type { DeviceStatus } from '../records/devices';
import { checkIfLocalInstallationCanAddAutomation, findDeviceById, searchErrorsInInstallation } from './finders';

const installations = [
  { id: 1, name: 'Home', devices: [{ id: 11 }, { id: 12 }, { id: 13 }, { id: 14 }] },
  { id: 2, name: 'Shop' },
  { id: 3, name: 'Copy', devices: [{ id: 11, name: 'other' }] },
];

const status = (online: boolean, configured: number, code?: number) =>
  ({ online, configured, error: { code } }) as DeviceStatus;

test.each([
  {
    label: 'a device that is offline and unconfigured once',
    statuses: { 11: status(false, 255) },
    total: 1,
    error: false,
  },
  {
    label: 'each offline or unconfigured device',
    statuses: { 11: status(false, 0), 12: status(true, 255), 13: status(true, 0, 0) },
    total: 2,
    error: false,
  },
  { label: 'no device that merely reports an error', statuses: { 14: status(true, 0, 7) }, total: 0, error: true },
])('counts $label', ({ statuses, total, error }) => {
  expect(searchErrorsInInstallation(1, installations, statuses)).toEqual({ total, error });
  expect(searchErrorsInInstallation(9, installations, statuses)).toEqual({ total: 0, error: false });
});

test('a device is taken from the first installation that has it', () => {
  expect(findDeviceById(installations, 11)).toBe(installations[0].devices?.[0]);
  expect(findDeviceById(installations, 99)).toBeUndefined();
});

test.each([
  { devices: undefined, canAdd: false },
  { devices: [], canAdd: true },
  { devices: Array.from({ length: 30 }, (_, id) => ({ id })), canAdd: false },
])('a local installation has room for another automation: $canAdd', ({ devices, canAdd }) => {
  expect(checkIfLocalInstallationCanAddAutomation({ id: 1, name: 'Home', devices })).toBe(canAdd);
});
