/*
 * Runs the downloader against a test phone that has a store, a file system and served files.
 * Before each test the firmware folder is deleted and a catalogue fetched, from which the tests
 * pick a few files for a smaller catalogue of their own. The helpers run a check and a download in
 * sequence and read the marks back from the store, so that the outcome, the store and the files
 * can be compared.
 */
import { FwStage } from '../../../domain/enumerations/firmware';
import type { FwCategory, FwReleaseFile } from '../../../domain/records/firmware';
import { files } from '../../../platform/files';
import { startTestPhone, type TestPhone } from '../../../testing/testPhone';
import { firmwaresActions, firmwaresAsync, firmwaresSelectors } from '..';
import { releaseFilesOf } from '../firmwares.state';
import { FwCheckStatus, FwDownloadStatus } from './downloadStatus';
import { createFirmwaresDownloader } from './firmwaresDownloader';

const FOLDER = 'DownloadedFirmwares/automations/SLG24/0/2.5.0';
const [FIRMWARE, PICTURES] = ['FW_SLG24_2.5.0.bin', 'guires_v12.bin'];

let phone: TestPhone;
let served: FwReleaseFile[];

beforeEach(async () => {
  phone = await startTestPhone();
  // Files left by an earlier test would pass the check and not be downloaded again.
  await files.delete('DownloadedFirmwares');
  phone.dispatch(firmwaresActions.setFwStage(FwStage.TEST));
  // `unwrap` throws when the fetch was rejected, so a broken setup shows up here and not as a
  // puzzling failure in a test.
  served = releaseFilesOf(await phone.dispatch(firmwaresAsync.fetchFirmwaresList()).unwrap());
});
afterEach(async () => {
  jest.restoreAllMocks();
  await phone.stop();
});

const nameOf = ({ url }: FwReleaseFile) => url.split('/').pop();

/** Puts a catalogue into the store that has one release, with these files of the cloud. */
const holdCatalogueOf = (...names: string[]) => {
  // The order of the names is kept, which the tests of an interrupted download rely on. A name
  // that is not in the served catalogue adds nothing.
  const fwReleaseFilesData = names.flatMap((name) => served.find((file) => nameOf(file) === name) ?? []);
  const release = { fwReleaseVersion: '2.5.0', fwIsTest: false, fwReleaseNote: { 'en-EN': 'New' }, fwReleaseFilesData };
  const payload: FwCategory[] = [
    { name: 'automations', devices: [{ name: 'SLG24', hwVersions: [{ name: '0', fwReleases: [release] }] }] },
  ];
  // Dispatching the fulfilled action by hand lets the reducer store this catalogue without a
  // request.
  phone.dispatch({ type: firmwaresAsync.fetchFirmwaresList.fulfilled.type, payload });
};

/**
 * The marks and the flag are set by different actions and could disagree, so the tests compare
 * both.
 */
const held = () => ({
  marked: releaseFilesOf(firmwaresSelectors.getFirmwaresCategories(phone.getState()))
    .filter(({ downloaded }) => downloaded)
    .map(nameOf),
  isMissingAny: firmwaresSelectors.getFwUpgradeAvailable(phone.getState()),
});

/**
 * A test can pass its own downloader to be able to stop it. The status is read after the download
 * has settled, since the elements of the array are evaluated in order.
 */
const checkAndDownload = async (downloader = createFirmwaresDownloader(phone)) => {
  const { data } = await downloader.onCheckFirmwaresToDownload();
  return [await downloader.onFirmwaresDownload(data), downloader.firmwaresDownloadStatus()];
};

test('a download fetches all missing files, and later only the file that was truncated', async () => {
  holdCatalogueOf(FIRMWARE, PICTURES);
  expect(await checkAndDownload()).toEqual([true, FwDownloadStatus.DOWNLOAD_COMPLETED]);
  expect(held()).toEqual({ marked: [FIRMWARE, PICTURES], isMissingAny: false });
  expect(await files.readText(`${FOLDER}/releaseInfo.json`)).toBe('{"isTest":false,"releaseNotes":{"en-EN":"New"}}');

  // Keeps only the first 100 bytes: the file still exists but no longer matches the catalogue.
  await files.write(`${FOLDER}/${PICTURES}`, (await files.readBytes(`${FOLDER}/${PICTURES}`)).slice(0, 100));
  // A new downloader has no memory of the first run, so the result must come from the files on the
  // phone.
  await createFirmwaresDownloader(phone).onCheckFirmwaresToDownload();
  expect(held()).toEqual({ marked: [FIRMWARE], isMissingAny: true });

  const download = jest.spyOn(files, 'download');
  await checkAndDownload();
  // The intact firmware file must not be fetched a second time.
  expect(download.mock.calls.map(([{ toFile }]) => toFile)).toEqual([`${FOLDER}/${PICTURES}`]);
  expect(held()).toEqual({ marked: [FIRMWARE, PICTURES], isMissingAny: false });
});

// `PICTURES` could be downloaded but follows the bad file. That it stays unmarked shows that the
// loop ends there instead of skipping one file.
test.each(['missing.bin', 'damaged.bin'])('a download stops at %s and keeps only the file before it', async (name) => {
  holdCatalogueOf(FIRMWARE, name, PICTURES);
  expect(await checkAndDownload()).toEqual([false, FwDownloadStatus.DOWNLOAD_ERROR]);
  expect(held()).toEqual({ marked: [FIRMWARE], isMissingAny: true });
});

test('a stopped download reports that it was aborted and leaves the remaining files marked as missing', async () => {
  holdCatalogueOf(FIRMWARE, 'slow.bin', PICTURES);
  const downloader = createFirmwaresDownloader(phone, {
    // The file's name is reported just before the loop looks at the signal. The timer puts the
    // stop off until that synchronous code has run, so the abort arrives while the slow file is
    // being handled and not before it.
    onProgress: ({ firmwareFileName }) =>
      firmwareFileName === 'slow.bin' && setTimeout(downloader.onStopFirmwaresDownload),
  });
  expect(await checkAndDownload(downloader)).toEqual([false, FwDownloadStatus.DOWNLOAD_ABORTED]);
  expect(held()).toEqual({ marked: [FIRMWARE], isMissingAny: true });
});

test('deleting all firmware waits for a running download', async () => {
  holdCatalogueOf(FIRMWARE, PICTURES);
  // Not awaited here, because the deletion has to be requested while this download is under way.
  // Without a list it takes the unmarked files of the catalogue.
  const downloading = createFirmwaresDownloader(phone).onFirmwaresDownload();
  expect(await createFirmwaresDownloader(phone).onRemoveAllFirmwares()).toBe(true);
  await downloading;
  // The download would have created the folder again if the deletion had not waited for it.
  expect(await files.exists('DownloadedFirmwares')).toBe(false);
});

test('file system errors fail the check and the deletion, and leave the store unchanged', async () => {
  holdCatalogueOf(FIRMWARE);
  const downloader = createFirmwaresDownloader(phone);
  const before = phone.getState();
  jest.spyOn(files, 'makeFolder').mockRejectedValue(new Error('No space left'));
  jest.spyOn(files, 'delete').mockRejectedValue(new Error('Busy'));

  expect(await downloader.onCheckFirmwaresToDownload()).toEqual({ upgradeAvailable: false, data: [] });
  expect(downloader.firmwaresCheckStatus()).toBe(FwCheckStatus.ERROR_DURING_CHECK);
  expect(await downloader.onRemoveAllFirmwares()).toBe(false);
  // `toBe` compares identity: an action that changed anything would have produced a new state
  // object.
  expect(phone.getState()).toBe(before);
});
