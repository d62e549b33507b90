/*
 * Tests the firmware catalogue, the download of its files and the updates of devices against a
 * simulated cloud. The catalogue is nested by category, device, hardware version and release, and
 * several tests feed it odd content to show that it is still read. Downloads go straight to the
 * listed address with the listed headers. Updates are followed by advancing the simulated clock
 * and looking at the device in the cloud.
 */
import { createHash } from 'node:crypto';
import axios from 'axios';
import { FAILURES, startTestCloud, type TestCloud } from '../../simulator/testCloud';
import { VykModuleType } from '../domain/enumerations/accessControl';
import { FwStage, FwUpdateComponent } from '../domain/enumerations/firmware';
import { createFirmwaresApi, fromPathToIcon, vykModuleTypeToFwUpdateComponent } from './firmwares.api';

const OFFICE_GATEWAY = 1011;
const PANEL = 1021;

let served: TestCloud;
let api: ReturnType<typeof createFirmwaresApi>;
beforeEach(async () => {
  served = await startTestCloud();
  api = createFirmwaresApi(served);
});
afterEach(async () => {
  await served.stop();
  expect(served.world.complaints).toEqual([]);
});

/**
 * Looks the gateway up at each call, so the expectations see its present state.
 */
const gateway = () => served.cloud.devices.find(({ id }) => id === OFFICE_GATEWAY);

/**
 * Flattens the catalogue to the hardware versions of one board and drops the category, so that the
 * tests need not know where the board is listed.
 */
const releasesOf = async (isTest: boolean, board = 'SLG24') => {
  const { data } = await api.getFirmwares(isTest);
  return data
    .flatMap(({ devices }) => devices)
    .filter(({ name }) => name === board)
    .flatMap(({ hwVersions }) => hwVersions.map(({ name, fwReleases }) => ({ name, fwReleases })));
};

test('the catalogue has the releases by category, and test releases only on request', async () => {
  const { success, data } = await api.getFirmwares(false);
  expect(success).toBe(true);
  expect(data.map(({ name }) => name)).toEqual(['automations', 'gateways', 'videoentrysystems']);

  // Makes one short row for each hardware version: its name, followed by its releases.
  const versions = async (isTest: boolean) =>
    (await releasesOf(isTest)).map(({ name, fwReleases }) => [
      name,
      ...fwReleases.map((held) => held.fwReleaseVersion),
    ]);
  expect(await versions(false)).toEqual([
    ['0', '2.4.0', '2.5.0'],
    ['2', '3.0.1'],
  ]);
  // With test releases, hardware version 0 gains 2.6.0b3 after its two normal releases.
  expect(await versions(true)).toContainEqual(['0', '2.4.0', '2.5.0', '2.6.0b3']);
});

test('devices and hardware versions of the catalogue may have any name', async () => {
  // The date is an object instead of a text, and a null stands before the release in one list.
  // Neither may prevent the release from being read, and the null must not appear in the result.
  const release = { version: '1.0', date: { a: 1 }, files: [] };
  const Data = { videoentrysystems: { doorphone: { 'in the text': [null, release] }, alias: { note: [release] } } };
  served.cloud.faults.answerNextWith('/firmwares', 200, JSON.stringify({ Success: true, Data }));
  const fwReleases = [expect.objectContaining({ fwReleaseVersion: '1.0' })];
  expect((await api.getFirmwares(false)).data[0].devices).toEqual([
    { name: 'doorphone', hwVersions: [{ name: 'in the text', fwReleases }] },
    { name: 'alias', hwVersions: [{ name: 'note', fwReleases }] },
  ]);
});

// The damaged file also answers 200, so the status alone does not prove a good download. Only the
// checksum reveals it.
test.each([
  { file: 'guires_v12.bin', status: 200, isWhole: true },
  { file: 'slow.bin', status: 200, isWhole: true },
  { file: 'damaged.bin', status: 200, isWhole: false },
  { file: 'missing.bin', status: 404, isWhole: false },
])('the download of $file answers $status, and its checksum matches: $isWhole', async ({ file, status, isWhole }) => {
  // Asks for test releases too, so that the files of all releases can be found. A release may lack
  // file data, hence the default.
  const files = (await releasesOf(true)).flatMap(({ fwReleases }) =>
    fwReleases.flatMap(({ fwReleaseFilesData = [] }) => fwReleaseFilesData),
  );
  const { url = '', md5, headers } = files.find((held) => held.url.endsWith(file)) ?? {};
  // Moves the simulated clock by 2 seconds every 5 milliseconds, so that a slow download ends
  // quickly. The interval must be cleared even if the request fails, or it would go on running
  // after the test.
  const hurry = setInterval(() => served.world.clock.advance(2000), 5);
  // Without this `validateStatus` axios would reject the 404 before its status could be compared.
  // The checksum needs the raw bytes, hence the array buffer.
  const answer = await axios
    .get(url, { headers, responseType: 'arraybuffer', validateStatus: () => true })
    .finally(() => clearInterval(hurry));
  expect(answer.status).toBe(status);
  expect(createHash('md5').update(answer.data).digest('hex') === md5).toBe(isWhole);
});

// JavaScript orders keys that look like whole numbers by value, so "2", "0", "1" are read as 0, 1,
// 2. Other keys keep their order, and b stays before a. A null or a text in place of a level gives
// an empty list.
test.each([
  {
    answer: 'with numbers for names',
    data: '{"automations":{"b":{"2":[],"0":[],"1":[]},"a":{}}}',
    read: [
      {
        name: 'automations',
        devices: [
          { name: 'b', hwVersions: ['0', '1', '2'].map((name) => ({ name, fwReleases: [] })) },
          { name: 'a', hwVersions: [] },
        ],
      },
    ],
  },
  {
    answer: 'with empty levels',
    data: '{"automations":{"a":null},"gateways":"none"}',
    read: [
      { name: 'automations', devices: [{ name: 'a', hwVersions: [] }] },
      { name: 'gateways', devices: [] },
    ],
  },
])('a catalogue $answer is read', async ({ data, read }) => {
  // The catalogue is inserted as text, which keeps its keys on the wire in the order written
  // above.
  served.cloud.faults.answerNextWith('/firmwares', 200, `{"Success":true,"Data":${data}}`);
  expect((await api.getFirmwares(false)).data).toEqual(read);
});

test('each part of a panel has a version of its own', async () => {
  const { data } = await api.getFwUpdateAvailability(PANEL);
  expect(data).toMatchObject({ availableUpdate: true, canBeUpdated: true, deviceFWVersion: '1.9.6' });
  // Each row is a component followed by the entries of its update type map. The first entry can be
  // the same for two components, as for VYKAC and VYKACLTE, which differ in the second.
  expect(data.versions.map(({ component, vykaUpdateTypeMap }) => [component, ...vykaUpdateTypeMap])).toEqual([
    ['VYKAC', 0, 100],
    ['VYKACLTE', 0, 101],
    ['VYKRFID', 5, 100],
    ['VYKBFVS', 9, 100],
  ]);

  // Only this component is updated, and after a minute it must be the only one without an
  // available update.
  expect(await api.startFwUpdate(PANEL, FwStage.PROD, FwUpdateComponent.VYKRFID)).toMatchObject({ success: true });
  served.world.clock.advance(60_000);
  const updated = (await api.getFwUpdateAvailability(PANEL)).data.versions;
  expect(updated.filter(({ availableUpdate }) => !availableUpdate)).toMatchObject([{ component: 'VYKRFID' }]);
});

test('the components of a 4G gateway have no update types of a panel', async () => {
  const { data } = await api.getFwUpdateAvailability(1031, FwStage.TEST);
  // Both entries of the map are -1 for these components, where a panel has numbers from 0 upwards.
  expect(data.versions).toMatchObject([
    { component: 'GW4GFW', canBeUpdated: false, availableFWVersion: '2.5.0b1', vykaUpdateTypeMap: [-1, -1] },
    { component: 'GW4GLTE', vykaUpdateTypeMap: [-1, -1] },
  ]);
});

test.each([
  { end: 'with the new version', isOnline: true, state: 0, version: '2.5.0' },
  { end: 'in a failure when the gateway is lost', isOnline: false, state: 4, version: '2.4.0' },
])('an update ends $end', async ({ isOnline, state, version }) => {
  expect(await api.startFwUpdate(OFFICE_GATEWAY)).toMatchObject({ success: true, data: { status: 1 } });
  // A second start is refused while the first update is still running.
  expect(await api.startFwUpdate(OFFICE_GATEWAY)).toMatchObject({ success: false });
  served.world.clock.advance(10_000);
  // After 10 seconds the update is under way, in state 2. The connection is changed only now, so
  // the gateway is lost in the middle of the update and not before it.
  expect(gateway()?.firmwareUpdate).toBe(2);
  Object.assign(gateway() ?? {}, { isOnline });
  served.world.clock.advance(30_000);
  // After 40 seconds in all, a gateway that stayed online has 2.5.0 and is back in state 0. The
  // lost one is in state 4 and keeps 2.4.0.
  expect(gateway()).toMatchObject({ firmwareUpdate: state, firmwareVersion: version });
});

test.each(FAILURES)('the catalogue cannot be read when the request is $failure', async ({ cause, error }) => {
  // The failure has to be arranged before the request is sent.
  cause(served, '/firmwares');
  await expect(api.getFirmwares(false)).rejects.toMatchObject({ error });
});

// The second argument of the function matters only for the main module, which changes from VYKAC
// to VYKACLTE. VYKDY stays the same, and modules without a component give undefined both times.
test.each([
  { module: VykModuleType.VYK_MODULE_TYPE_MAIN, component: 'VYKAC', lte: 'VYKACLTE' },
  { module: VykModuleType.VYK_MODULE_TYPE_VYKDY, component: 'VYKDY', lte: 'VYKDY' },
  { module: VykModuleType.VYK_MODULE_TYPE_VYKKB, component: undefined, lte: undefined },
  { module: VykModuleType.VYK_MODULE_TYPE_UNKNOWN, component: undefined, lte: undefined },
])('module type $module is updated as $component', ({ module, component, lte }) => {
  expect(vykModuleTypeToFwUpdateComponent(module)).toBe(component);
  expect(vykModuleTypeToFwUpdateComponent(module, true)).toBe(lte);
});

// An unknown category gives undefined instead of an exception, so a category that is new in the
// cloud does no harm.
test('categories that the app does not know have no icon', () => {
  expect([fromPathToIcon('gateways'), fromPathToIcon('lifts')]).toEqual(['gateway-slave', undefined]);
});
