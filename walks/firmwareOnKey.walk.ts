/*
 * Drives the app through firmware updates on site: first of the KEY itself, then of a board that
 * is reached through the KEY. Each test gets a fresh app from `beforeEach`, logged in as a
 * technician and with a clock that can be moved. The firmware is downloaded to the phone first,
 * because the update screens offer the files stored there; then the phone joins the KEY and the
 * simulator loses, holds or fails chosen answers. Results are read from the screen and from what
 * the simulated devices received.
 */
import { releaseOf } from '../simulator/cloud/firmwareFiles';
import { deviceAt } from '../simulator/onSite/accessPoints';
import { firmwareFiles } from '../simulator/onSite/boardLibrary/firmwareCalls';
import { back, button, dismissError, holdBack } from './controls';
import { disturbUpload, downloadFirmware, keyOf, openAsTechnician, openKey, uploadDisturbed } from './onSite';
import { read, type WalkedApp } from './openApp';
import { FAILED, SUCCEEDED, watchToasts } from './toasts';

let app: WalkedApp;
beforeEach(async () => {
  app = await openAsTechnician({ hasMovableClock: true });
});
afterEach(() => app.close());

/**
 * Both conditions matter: an upload keeps the phone awake and uses a UDP socket, and a finished or
 * cancelled one must give back both. If either leaks, this wait does not end.
 */
const untilReleased = () => app.until(() => !app.phone.isKeptAwake && app.phone.openUdpSockets === 0);

/** Waits until the app is online and the synchronisation has ended. */
const untilOnline = () =>
  app.page.locator('[data-testid=connection-bar][aria-hidden=true]').waitFor({ state: 'attached' });

/**
 * Replaces a stored file with 40000 zero bytes, so that it still exists but its content is wrong.
 * The script is passed as text and `path` is pasted into a quoted string, so it must not contain a
 * quote. The last `then` drops the event, which `evaluate` would otherwise try to return.
 */
const damageOnPhone = (path: string) =>
  app.page.evaluate(`new Promise((resolve) => {
    const opening = indexedDB.open('pavento-files');
    opening.onsuccess = () => {
      const entries = opening.result.transaction('entries', 'readwrite').objectStore('entries');
      entries.put(new Uint8Array(40000), 'DownloadedFirmwares/${path}').onsuccess = resolve;
    };
  }).then(() => {})`);

test('the KEY is sent no damaged file, and is updated by a second try after a lost connection', async () => {
  const toasts = await watchToasts(app);
  const key = keyOf(app);
  await downloadFirmware(app);
  await app.tap('BOTTOM_TAB_BAR.HOME');
  await openKey(app);
  await app.tap('2.4.0');
  await app.sees('image.2');
  // The file is damaged only after the screen has listed it. The check therefore has to happen
  // when the update starts, not when the list is built.
  await damageOnPhone('gateways/qirokey/0/2.5.0/image.2');
  await app.tap('GLOBAL.UPDATE');
  await dismissError(app, 'FIRMWARE_UPDATE_TEMPLATE.FILE_NOT_WHOLE');
  // Not one datagram went out, so the file was refused before the transfer began.
  expect(key.tftp.datagrams).toBe(0);

  app.leaveKey();
  await untilOnline();
  for (let step = 0; step < 3; step += 1) await back(app);
  // Puts a whole copy of the file back on the phone, which the later successful upload needs.
  await downloadFirmware(app);
  await app.tap('BOTTOM_TAB_BAR.HOME');
  await openKey(app);
  await app.tap('2.4.0');
  await app.sees('image.2');
  // The phone joins another KEY, which has the same address.
  app.phone.join('QIRO_GEQ_0042', '12345678');
  await app.sees('QIRO_GEQ_0042');
  await app.tap('GLOBAL.UPDATE');
  await toasts.untilTold('QIRO_KEY_MAINTENANCE.TOAST_CONNECTION');
  expect(deviceAt(app.phone, 'QIRO_GEQ_0042').tftp.datagrams).toBe(0);
  app.joinKey();
  await app.sees('QIRO_KEY_1234');

  // Datagrams are lost once the count passes 40: number 40 still arrives, number 41 does not. The
  // transfer thus starts properly and breaks off in the middle.
  key.tftp.fateOf = (count) => (count > 40 ? 'lost' : undefined);
  await app.tap('GLOBAL.UPDATE');
  await app.tap('UPLOAD_DRAWER_FILE.BUTTON_ABORT');
  await app.tap('UPLOAD_DRAWER_FILE.LINK');
  // The cancelled upload must have let go of the phone before the next one starts; otherwise its
  // leftovers could be taken for those of the second.
  await untilReleased();
  await app.tap('GLOBAL.UPDATE');
  await app.sees('UPLOAD_DRAWER_FILE.TITLE');
  // Proves that this upload does keep the phone awake. Without it, the wait for the release below
  // could pass without having shown anything.
  await app.until(() => app.phone.isKeptAwake);
  await dismissError(app, FAILED);
  await untilReleased();
  // A reboot after a broken transfer would start the KEY with an incomplete image.
  expect(key.commands).not.toContain('reboot');

  await uploadDisturbed(app, key);
  await toasts.untilTold(SUCCEEDED);
  await app.until(() => key.commands.includes('reboot'));
  await untilReleased();
  // `toMatchObject` also compares the length of an array, so exactly one whole file may have
  // arrived: the cancelled and the lost upload must leave none.
  expect(key.tftp.files.map(({ content }) => releaseOf(content))).toMatchObject([
    { device: 'qirokey', file: 'image.2' },
  ]);
  // The KEY restarts. Going back before the app has noticed that shows no error.
  await back(app);
  await app.sees('GATEWAY_INFO.QIRO_KEY_CONNECTION.STATUS.NOT_CONNECTED');
  expect(toasts.timesTold('GLOBAL.GENERIC_ERROR_TOAST')).toBe(0);
  // At first the KEY does not tell its new version and partition: once to the Wi-Fi watch, and once to its screen.
  key.faults.answerNextWith('command=info', 500, '', 2);
  app.joinKey();
  await dismissError(app, 'GLOBAL.GENERIC_ERROR_TOAST');
  await app.tap('2.4.0');
  await app.sees('FIRMWARE_UPDATE_TEMPLATE.LATEST_VERSION');
}, 120_000);

const connectToBarnGate = async () => {
  await app.tap('Barn gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.CONNECT');
};

/** Downloads the firmware, joins the KEY and opens the update of the barn gate, whose language resources are new. */
const openBoardUpdate = async () => {
  await downloadFirmware(app);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.sees('Schmitz Farm');
  await untilOnline();
  const board = app.joinKey();
  // With version 8 on the board, `lngres_v8.bin` is not newer and must not be offered, which the
  // last test checks. It is set before the app connects to the board and reads its versions.
  board.versions.languageResources = 8;
  await app.sees('QIRO_KEY_1234');
  await app.tap('Schmitz Farm');
  await connectToBarnGate();
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.FIRMWARE_UPGRADE');
  return board;
};

test('while a board receives firmware, neither a missed status nor a stay in the background ends that', async () => {
  const toasts = await watchToasts(app);
  const board = await openBoardUpdate();
  await app.tap('FW_SLG24_2.5.0.bin');
  // The status request is caught before the upload starts and stays open, so that it can fail in
  // the middle of the upload.
  const status = holdBack(app, '/board/getStatus');
  await status.arrived;
  // The first `doFwUpgrade` goes through and the next one is held, which stops the upload part-way
  // until `held.release()`.
  app.world.boardLink.passNext('doFwUpgrade');
  const held = app.world.boardLink.holdNext('doFwUpgrade');
  await app.tap('GLOBAL.UPDATE');
  await held.arrived;

  status.fail();
  // A fast-forward fires each due timer at most once, so two jumps of five seconds give a repeated
  // request two chances to run, where one jump of ten would give it one.
  await app.page.clock.fastForward(5000);
  await app.page.clock.fastForward(5000);
  await app.sees('UPLOAD_DRAWER_FILE.TITLE');
  await disturbUpload(app);

  // The board restarts with its new firmware, and does not answer meanwhile.
  for (let count = 0; count < 2; count += 1) app.world.boardLink.throwNext('getState');
  held.release();
  await toasts.untilTold(SUCCEEDED);
  expect(releaseOf(firmwareFiles.get(board) ?? Buffer.of())).toMatchObject({ file: 'FW_SLG24_2.5.0.bin' });
  await app.misses('UPLOAD_DRAWER_FILE.TITLE');
  expect(await app.shows('FW_SLG24_2.5.0.bin')).toBe(false);
  await app.sees('guires_v12.bin');
}, 90_000);

test('a board is offered only newer files, and keeps its firmware when an upload is cancelled', async () => {
  const toasts = await watchToasts(app);
  const board = await openBoardUpdate();
  await app.sees(`${read('GLOBAL.VERSION')} 2.5.0`);
  await app.misses('lngres_v8.bin');
  // Two files are on offer here, so the app selects neither and the button waits for a choice.
  expect(await button(app, 'GLOBAL.UPDATE').isDisabled()).toBe(true);

  await app.tap('FW_SLG24_2.5.0.bin');
  app.world.boardLink.passNext('doFwUpgrade');
  const held = app.world.boardLink.holdNext('doFwUpgrade');
  await app.tap('GLOBAL.UPDATE');
  await held.arrived;
  // The first tap only asks whether to stop; the upload is cancelled by the link in the drawer
  // that follows.
  await app.tap('UPLOAD_DRAWER_FILE.BUTTON_ABORT');
  await app.sees('UPLOAD_DRAWER_FILE.BUTTON_CONTINUE');
  await app.tap('UPLOAD_DRAWER_FILE.LINK');
  // The board has not stopped the upload yet, and connecting would abort its requests.
  await back(app);
  await back(app);
  await connectToBarnGate();
  await toasts.untilTold('GLOBAL.STATES.FW_RUNNING');
  held.release();
  await dismissError(app, FAILED);
  // One `doFwUpgrade` had already gone through, yet the board still reports its former version.
  expect(board.versions.firmware).toBe('2.4.0');

  await connectToBarnGate();
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.FIRMWARE_UPGRADE');
  await app.tap('FW_SLG24_2.5.0.bin');
  await app.tap('GLOBAL.UPDATE');
  await toasts.untilTold(SUCCEEDED);
  await app.misses('FW_SLG24_2.5.0.bin');
  expect(releaseOf(firmwareFiles.get(board) ?? Buffer.of())).toMatchObject({ file: 'FW_SLG24_2.5.0.bin' });
  // The app selects the only remaining file by itself.
  await app.tap('GLOBAL.UPDATE');
  await app.sees('FIRMWARE_UPDATE_TEMPLATE.NO_UPDATE_AVAILABLE');
  expect(board.versions).toMatchObject({ firmware: '2.5.0', guiResources: 12 });
  await untilReleased();
}, 90_000);
