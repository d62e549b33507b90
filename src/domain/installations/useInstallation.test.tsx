/*
 * Runs the hook against a real store that contains three small installations. `start` builds the
 * store with its provider, `read` renders the hook once for an identifier, and `report` feeds
 * device statuses in as if a request had succeeded. The fixtures cover the awkward identifiers:
 * one shared by a device and an installation, and those of an installation deleted offline. The
 * last test counts renders, so it depends on both hooks using the same store.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { i18n } from '../../i18n/i18n';
import { CategoryDevice, GatewayModelID } from '../enumerations/devices';
import type { DeviceStatus } from '../records/devices';
import type { Installation } from '../records/installations';
import { installationsActions, installationsInitialState } from '.';
import { INSTALLATION_ACTIONS } from './installations.actionTypes';
import { useInstallation } from './useInstallation';

const { Gateway, Automation, Thermostat } = CategoryDevice;
const HOME = 1;
const DELETED = 2;
const GATEWAY = 10;
const GATE = 11;
const THERMOSTAT = 12;
const OF_DELETED = 20;
/** The identifier of both a device and an installation */
const TWICE = 3;

/**
 * The first device is meant as the gateway, and the others become its children in the tree. The
 * node below the root has the id `GATEWAY` for each site, even for one with other devices or none.
 * Each key code is derived from the device id, so a device can be looked up both ways.
 */
const site = (id: number, devices: { id: number; categoryId?: number; modelId?: number }[], deletedOffline = false) =>
  ({
    id,
    name: `site ${id}`,
    deletedOffline,
    devices: devices.map((device) => ({ ...device, siteId: id, keyCode: `key ${device.id}` })),
    devicesTree: {
      Id: 0,
      Children: [{ Id: GATEWAY, Children: devices.slice(1).map((device) => ({ Id: device.id, ParentId: GATEWAY })) }],
    },
  }) as Installation;

/**
 * The first site's tree is 0, then 10, then 11, 12 and 3 side by side. Its device 3 has category
 * 0, which the hook treats as no category. The third site has the same id as that device and no
 * devices of its own.
 */
const SITES = [
  site(HOME, [
    { id: GATEWAY, categoryId: Gateway, modelId: GatewayModelID.QIROKEY_GATEWAY },
    { id: GATE, categoryId: Automation },
    { id: THERMOSTAT, categoryId: Thermostat },
    { id: TWICE, categoryId: 0 },
  ]),
  site(DELETED, [{ id: OF_DELETED, categoryId: Gateway }], true),
  site(TWICE, []),
];

/**
 * Creates a new store for each call, so no test sees the statuses reported in another.
 */
const start = () => {
  const store = configureStore({ reducer: combineReducers({ installations: installationsInitialState }) });
  for (const installation of SITES) store.dispatch(installationsActions.addInstallation(installation));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  // Wrapped in `act` so that the renders caused by the new statuses are finished before the test
  // goes on.
  const report = (statuses: Partial<DeviceStatus>[]) =>
    act(() => {
      // Dispatches the action of a completed fetch by its type, so the reducer handles the
      // statuses without a request.
      store.dispatch({ type: `${INSTALLATION_ACTIONS.FETCH_ALL_DEVICES_STATUS}/fulfilled`, payload: statuses });
    });
  return { wrapper, report };
};

/**
 * Uses a store of its own each time. Compare objects or functions by reference within one result,
 * not between two calls.
 */
const read = (id?: number) => renderHook(() => useInstallation(id), { wrapper: start().wrapper }).result.current;

beforeAll(() => i18n.changeLanguage('en'));

// Identifier 3 belongs to two things, and both are found: the installation is site 3, while the
// device node comes from the tree of site 1, where the device is. An installation deleted offline
// hides its devices from the selection as well.
test.each([
  { what: 'an installation', id: HOME, installation: HOME, node: undefined },
  { what: 'a device', id: GATE, installation: HOME, node: GATE },
  { what: 'both', id: TWICE, installation: TWICE, node: TWICE },
  { what: 'an installation deleted offline', id: DELETED, installation: undefined, node: undefined },
  { what: 'a device of one deleted offline', id: OF_DELETED, installation: undefined, node: undefined },
  { what: 'nothing', id: 99, installation: undefined, node: undefined },
  { what: 'no identifier', id: undefined, installation: undefined, node: undefined },
])('finds the installation and the device of an identifier: $what', ({ id, installation, node }) => {
  const { selectedInstallation, selectedDevice } = read(id);
  // The node from the tree spells its identifier `Id`, the installation `id`.
  expect([selectedInstallation?.id, selectedDevice?.Id]).toEqual([installation, node]);
});

// The flags are undefined, not false, when there is no category to test, but
// `isGatewayWithAutodetect` is false even then. For identifier 3 the selected installation is site
// 3, whose tree lacks that device, so the list below it is empty. Without an identifier there is
// no list at all.
test.each([
  {
    id: GATEWAY,
    isGateway: true,
    isAutomation: false,
    isGatewayWithAutodetect: true,
    below: [GATEWAY, GATE, THERMOSTAT, TWICE],
  },
  { id: GATE, isGateway: false, isAutomation: true, isGatewayWithAutodetect: false, below: [GATE] },
  { id: TWICE, isGateway: undefined, isAutomation: undefined, isGatewayWithAutodetect: false, below: [] },
  { id: undefined, isGateway: undefined, isAutomation: undefined, isGatewayWithAutodetect: false, below: undefined },
])('the category and the child devices of device $id are found', ({ id, below, ...flags }) => {
  // `flags` gathers the columns that are not named in the parameters, so a new flag in the table
  // is compared without a change here.
  const model = read(id);
  expect(model).toMatchObject(flags);
  expect(model.singleDeviceChildIds).toEqual(below);
});

test('devices of installations deleted offline can still be found', () => {
  const { allInstallationsDevicesIDs, getDeviceById, getDeviceByKeycode, installations } = read(HOME);
  // The list hides the deleted site, whereas the lookups below go through the devices of all
  // installations.
  expect(installations.map(({ id }) => id)).toEqual([HOME, TWICE]);
  expect(allInstallationsDevicesIDs).toContain(OF_DELETED);
  // `toBe` requires both lookups to return the very same object, not an equal copy.
  expect(getDeviceById(OF_DELETED)).toBe(getDeviceByKeycode(`key ${OF_DELETED}`));
  // The thermostat and the device without a category are not expected here, although both are in
  // the installation and in its tree. This list is therefore narrower than `installation.devices`.
  expect(read(HOME).singleInstallationDevicesIds).toEqual([GATEWAY, GATE]);
});

// Two components share one store: the first reads statuses through its functions, the second reads
// just the name.
test('a changed device status re-renders only the components that read statuses', () => {
  const { wrapper, report } = start();
  // Each counter goes up in the render callback, so it equals the number of renders of its
  // component.
  const draws = { name: 0, errors: 0 };
  const { result } = renderHook(
    () => {
      draws.errors += 1;
      const { searchErrors, getInErrorDevices } = useInstallation(HOME);
      // The function is returned as well, so that its identity can be compared before and after a
      // report.
      return { found: searchErrors(HOME), devices: getInErrorDevices().map(({ id }) => id), searchErrors };
    },
    { wrapper },
  );
  renderHook(
    () => {
      draws.name += 1;
      return useInstallation(HOME).selectedInstallation?.name;
    },
    { wrapper },
  );
  // Kept from the first render, before any status is known.
  const { searchErrors } = result.current;
  expect(result.current.found).toEqual({ total: 0, error: false });

  const offline = { id: GATE, online: false, configured: 0, error: { code: 5 } } as unknown as DeviceStatus;
  report([offline]);
  expect(result.current).toMatchObject({ found: { total: 1, error: true }, devices: [GATE] });
  // New statuses must produce a new function, otherwise a memoised component that depends on it
  // would keep showing the old result.
  expect(result.current.searchErrors).not.toBe(searchErrors);

  // The copy has equal content but is a new object, and it must not cause a render. The count for
  // errors stays at 2, the first render and the first report, and that for the name at 1.
  report([{ ...offline }]);
  expect(draws).toEqual({ name: 1, errors: 2 });
});
