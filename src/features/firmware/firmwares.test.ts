/*
 * Runs the firmware slice, thunks and selectors together against a simulated cloud. Each test
 * writes a catalogue as a short nested object, and `fetchCatalogue` turns it into a cloud answer,
 * queues it and dispatches the real fetch. The test then reads the result back through the
 * selectors, so request, parsing, reducer and selection are checked in one pass. Cloud and store
 * are made anew before each test, so download marks and the chosen stage do not leak into the next
 * one.
 */
import { configureStore } from '@reduxjs/toolkit';
import { startTestCloud, type TestCloud } from '../../../simulator/testCloud';
import { qiroHttpClient } from '../../api/httpClients';
import type { AppStore } from '../../app/store';
import { FwStage } from '../../domain/enumerations/firmware';
import { firmwaresActions, firmwaresAsync, firmwaresInitialState, firmwaresSelectors } from '.';

const { getDownloadFileData, getDownloadFileDataLocalList } = firmwaresSelectors;

let cloud: TestCloud;
let store: AppStore;
beforeEach(async () => {
  cloud = await startTestCloud();
  // The defaults are overwritten in place, because other modules already hold a reference to this
  // client object.
  Object.assign(qiroHttpClient.defaults, cloud.client.defaults);
  // The store has just the `firmware` slice although the cast claims a whole `AppStore`, so
  // selectors used here must not read other slices.
  store = configureStore({ reducer: { firmware: firmwaresInitialState } }) as unknown as AppStore;
});
afterEach(() => cloud.stop());

/** The file names of each release */
type Releases = Partial<Record<string, string[]>>;
/** The releases of each hardware version of each device */
type Catalogue = Partial<Record<string, Record<string, Releases>>>;

/**
 * `{ SLG24: { 0: { '1.0.0': ['fw'] } } }` becomes the device SLG24 with hardware version 0 and one
 * release 1.0.0, whose single file has a url ending in `1.0.0/fw`. The answer must be queued
 * before the dispatch, and `unwrap` makes a rejected fetch fail the test at once.
 */
const fetchCatalogue = (devices: Catalogue) => {
  // Keys such as '1.10.0' are not integers, so `Object.entries` keeps them in the order written.
  // The cases about the last release in the list depend on that.
  const toReleases = (releases: Releases) =>
    Object.entries(releases).map(([version, names]) => ({
      version,
      files: names?.map((name) => ({ url: `https://files.example.com/${version}/${name}`, md5: 'd41d' })),
    }));
  const automations = Object.fromEntries(
    Object.entries(devices).map(([device, versions = {}]) => [
      device,
      Object.fromEntries(Object.entries(versions).map(([version, releases]) => [version, toReleases(releases)])),
    ]),
  );
  cloud.cloud.faults.answerNextWith('/firmwares', 200, JSON.stringify({ Success: true, Data: { automations } }));
  return store.dispatch(firmwaresAsync.fetchFirmwaresList()).unwrap();
};

const found = (files: { fwRelease: string; filename: string }[]) =>
  files.map(({ fwRelease, filename }) => `${fwRelease}/${filename}`);

// 1.10.0 beats 1.9.0 because 10 is more than 9, while a comparison as text would put 1.9.0 later.
// 2.1.0b3 and 2.1.0 count as equal, so their place in the list decides. The files of the chosen
// release come in reverse order: fw, gui is expected back as gui, fw.
test.each([
  {
    label: 'found by number, not alphabetically',
    releases: { '1.9.0': ['fw'], '1.10.0': ['fw', 'gui'], '1.2.0': ['fw'] },
    newest: ['1.10.0/gui', '1.10.0/fw'],
  },
  {
    label: 'the last in the list if two versions are equal',
    releases: { '2.0.0': ['fw'], '2.1.0b3': ['fw'], '2.1.0': ['fw'] },
    newest: ['2.1.0/fw'],
  },
  {
    label: 'the last in the list even if it is a beta',
    releases: { '2.1.0': ['fw'], '2.1.0b3': ['fw'] },
    newest: ['2.1.0b3/fw'],
  },
  { label: 'unknown if a version cannot be read', releases: { '2.1.0': ['fw'], latest: ['fw'] }, newest: [] },
])('the newest release is $label', async ({ releases, newest }) => {
  await fetchCatalogue({ SLG24: { 0: releases } });
  expect(found(getDownloadFileData(store.getState(), { device: 'SLG24' }))).toEqual(newest);
});

// Without `hwVersion` just hardware version 0 is searched: the board file of version 3 is absent
// from the first case, and SWG24, which has only version 1, gives nothing. Partition 2 matches
// `image.2` but neither `image.20.1` nor `image`.
test.each([
  { filter: { device: 'SLG24' }, files: ['2.0.0/image', '2.0.0/image.20.1', '2.0.0/image.2', '1.0.0/image.2'] },
  { filter: { device: 'SLG24', partition: 2 }, files: ['2.0.0/image.2', '1.0.0/image.2'] },
  { filter: { device: 'SLG24', fwRelease: '1.0.0' }, files: ['1.0.0/image.2'] },
  { filter: { device: 'SLG24', hwVersion: '3' }, files: ['3.0.0/board'] },
  { filter: { device: 'SWG24' }, files: [] },
])('finds files by $filter', async ({ filter, files }) => {
  await fetchCatalogue({
    SLG24: { 0: { '1.0.0': ['image.2'], '2.0.0': ['image.2', 'image.20.1', 'image'] }, 3: { '3.0.0': ['board'] } },
    SWG24: { 1: { '1.0.0': ['image'] } },
  });
  const list = getDownloadFileDataLocalList(store.getState(), filter);
  expect(found(list)).toEqual(files);
  // The copied filter is a new object with equal contents, and `toBe` demands the very same array.
  // The selector must therefore cache by the filter's values, not by its identity.
  expect(getDownloadFileDataLocalList(store.getState(), { ...filter })).toBe(list);
});

// An empty name comes from a url that ends in a slash. The valid SWG24 file added to each
// catalogue shows that a refused name drops its own files and leaves the rest.
test.each([
  { place: 'a device', catalogue: { '..': { 0: { '1.0.0': ['fw'] } } } },
  { place: 'a release', catalogue: { SLG24: { 0: { '../../1': ['fw'] } } } },
  { place: 'a file', catalogue: { SLG24: { 0: { '1.0.0': ['..', '', 'a\\b'] } } } },
])('a file is left out if the name of $place could put it outside its folder', async ({ catalogue }) => {
  await fetchCatalogue({ ...catalogue, SWG24: { 0: { '1.0.0': ['fw'] } } });
  expect(
    getDownloadFileDataLocalList(store.getState(), {}).map(({ downloadFileOptions }) => downloadFileOptions),
  ).toEqual([
    {
      fromUrl: 'https://files.example.com/1.0.0/fw',
      toFile: 'DownloadedFirmwares/automations/SWG24/0/1.0.0/fw',
      headers: undefined,
    },
  ]);
});

test('a new catalogue marks no file as downloaded, and a failed fetch keeps the old catalogue', async () => {
  const catalogue = { SLG24: { 0: { '1.0.0': ['fw', 'gui'] } } };
  await fetchCatalogue(catalogue);
  const url = 'https://files.example.com/1.0.0/gui';
  // One of the two files is marked, which is enough for `firmwaresAreDownloaded` here.
  store.dispatch(firmwaresActions.setFirmwareDownloadedByUrls([{ url, downloaded: true }]));
  expect(firmwaresSelectors.firmwaresAreDownloaded(store.getState())).toBe(true);

  const { fwCategories, lastDateCheck } = firmwaresSelectors.getCurrentState(store.getState());
  // The HTTP status is 200, so this failure is recognised by `Success` alone. The dispatch below
  // is not unwrapped, since the rejection is expected.
  cloud.cloud.faults.answerNextWith('/firmwares', 200, '{"Success":false,"Data":{}}');
  await store.dispatch(firmwaresAsync.fetchFirmwaresList());
  expect(firmwaresSelectors.getCurrentState(store.getState())).toMatchObject({
    fwCategories,
    lastDateCheck,
    loader: false,
    error: { message: 'ERROR ON FETCH FIRMWARES LIST', code: 400 },
  });

  await fetchCatalogue(catalogue);
  expect(firmwaresSelectors.firmwaresAreDownloaded(store.getState())).toBe(false);
  expect(firmwaresSelectors.getFetchFirmwaresListError(store.getState())).toBeUndefined();
});

// The stage takes two forms: `test=true` for the catalogue and `stage=test` for an update.
test('the test stage fetches test releases and starts test updates', async () => {
  store.dispatch(firmwaresActions.setFwStage(FwStage.TEST));
  const { faults } = cloud.cloud;

  faults.answerNextWith('/firmwares?test=true', 200, '{"Success":true,"Data":{"gateways":{}}}');
  expect(await store.dispatch(firmwaresAsync.fetchFirmwaresList()).unwrap()).toEqual([
    { name: 'gateways', devices: [] },
  ]);

  faults.answerNextWith('/devices/1021/updates?stage=test', 200, '{"Success":true,"Data":{"Status":1}}');
  expect(await store.dispatch(firmwaresAsync.startFwUpdate({ deviceId: 1021 })).unwrap()).toEqual({ status: 1 });
});
