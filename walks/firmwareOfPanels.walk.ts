/*
 * Updates entry panels through the KEY and, for the modem, through the cloud. The simulated panel
 * can refuse, hang up, answer slowly or be stuck in its boot loader, and the tests check both what
 * the app shows and what the panel received. Firmware has to be downloaded before the phone joins
 * the KEY, because there is no internet on it. The clock is movable, so long waits are leapt over.
 */
import { releaseOf } from '../simulator/cloud/firmwareFiles';
import { plugKeyIntoPanel } from '../simulator/onSite/entryPanel/entryPanel';
import { labelFor, openScanner, showCode } from './addGateway';
import { back, dismissError } from './controls';
import { disturbUpload, downloadFirmware, inSettings, openAsTechnician } from './onSite';
import { read, type WalkedApp } from './openApp';
import { timeOf } from './passTime';
import { DONE, FAILED, SUCCEEDED, watchToasts } from './toasts';

let app: WalkedApp;
beforeEach(async () => {
  app = await openAsTechnician({ hasMovableClock: true });
});
afterEach(() => app.close());

/**
 * Looks among the cloud's devices first and then in its registry, so a panel that nobody has
 * claimed is found as well. It throws on an unknown keycode, so that a typing error fails here and
 * not in a later step.
 */
const gatewayOf = (keycode: string) => {
  const gateway = [...app.cloud.devices, ...app.cloud.registry].find((known) => known.keycode === keycode);
  if (!gateway) throw new Error(`No gateway has the keycode ${keycode}`);
  return gateway;
};

const openMenuOfMainModule = async () => {
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.tap('Residenz am Park');
  await app.tap('Main entrance');
  await app.tap('VYKA.CONFIG_MODULE.MANAGE_MODULE');
  await app.tap('VYKAC');
  await app.tapIcon('more');
};

/** Goes to the page that asks the user to join the KEY. */
const startAddingOldPanel = async () => {
  const gateway = gatewayOf('VYKA019300000000');
  const panel = plugKeyIntoPanel(app.world, gateway);
  // Comes before the scan, while the phone still has internet.
  await downloadFirmware(app);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await openScanner(app);
  await showCode(app, labelFor(app, gateway.keycode), 'GLOBAL.GO_ON');
  await app.tap('GLOBAL.GO_ON');
  await app.sees('FIRMWARE_LOCAL_RECOVERY.TITLE');
  return { gateway, panel };
};

/**
 * Starts at the page that asks for the KEY. The join itself is carried out while the user is in
 * the phone's settings.
 */
const joinNewKey = async () => {
  await app.tap('GLOBAL.DONE');
  await app.tap('CONFIGURATION_DEVICE.CHOOSE_CONNECTION_DRAWER.GO_TO_SETTINGS');
  await inSettings(app, app.joinKey);
};

test('a panel that is too old to be claimed is updated through the KEY, and its onboarding continues', async () => {
  const toasts = await watchToasts(app);
  const time = timeOf(app);
  const { gateway, panel } = await startAddingOldPanel();
  // Reading the version fails twice, and succeeds at the third try.
  for (let count = 0; count < 2; count += 1) panel.failAt('WELCOME', 'refusal');
  await joinNewKey();
  await app.sees(`${read('GLOBAL.VERSION')} 1.9.7`);

  // Breaks the connection while the firmware is being transferred. The app has to report the
  // failure, and the cloud's record must keep the old version, 1.9.3.
  panel.failAt('FIRMWARE_UPDATE_DATA', 'hang-up', 100);
  await app.tap('GLOBAL.UPDATE');
  await dismissError(app, FAILED);
  expect(gateway.firmwareVersion).toBe('1.9.3');
  // Slows the panel's replies so that the upload lasts long enough to be disturbed. The delay is
  // taken away again afterwards, so that the rest runs quickly.
  panel.replyDelay = 50;
  await app.tap('GLOBAL.UPDATE');
  await app.sees('UPLOAD_DRAWER_FILE.TITLE');
  await disturbUpload(app);
  panel.replyDelay = 0;
  await toasts.untilTold(SUCCEEDED);
  // Identifies the image by its content, which shows that the panel got it whole despite the
  // disturbance.
  expect(releaseOf(panel.firmware ?? Buffer.of())).toMatchObject({ device: 'vykac', version: '1.9.7' });

  await app.page.getByTestId('loader').waitFor();
  await time.leap(15_000);
  await app.sees('VYKA_NEED_LOCAL_FW_UPGRADE_TO_PROCEED.FW_UPGRADE_COMPLETED');
  // The update has to clean up after itself: the phone may sleep again and no connection to the
  // panel stays open.
  await app.until(() => !app.phone.isKeptAwake && panel.openConnections() === 0);
  await app.tap('GLOBAL.CONTINUE');
  await app.until(() => app.logs.some((log) => log.endsWith('OnboardingFirstStep')));
}, 90_000);

test('a panel whose version cannot be read is not shown as up to date', async () => {
  const { panel } = await startAddingOldPanel();
  // One refusal more than in the test above, where the third try succeeds. Here the third fails
  // too, and the app gives up.
  for (let count = 0; count < 3; count += 1) panel.failAt('WELCOME', 'refusal');
  await joinNewKey();
  await app.sees('FIRMWARE_UPDATE_TEMPLATE.VERSION_NOT_READ');
  await app.misses('FIRMWARE_UPDATE_TEMPLATE.LATEST_VERSION');
}, 60_000);

test('a panel that is stranded in its boot loader is recovered, and the phone leaves the KEY afterwards', async () => {
  const toasts = await watchToasts(app);
  const panel = plugKeyIntoPanel(app.world, gatewayOf('KC001021'));
  // Set before the app reaches the panel, so that it is found stranded from the start.
  panel.isInBootloader = true;
  await openMenuOfMainModule();
  await app.tap('VYKA_MODULE_CONFIGURATION.RECOVERY');
  // Nothing could be downloaded any more on the KEY.
  await app.sees('FIRMWARE_UPDATE_TEMPLATE.NO_RELEASE_KNOWN');
  await app.tap('FIRMWARE_UPGRADE.TOAST_LINK');
  await app.tap('FIRMWARE_UPGRADE.BUTTON');
  await toasts.untilTold('FIRMWARE_HOOK.DOWNLOAD_COMPLETED');
  await app.misses('FIRMWARE_HOOK.DOWNLOAD_COMPLETED');
  await back(app);
  await app.tapIcon('more');
  await app.tap('VYKA_MODULE_CONFIGURATION.RECOVERY');
  await joinNewKey();
  await app.sees('1.9.7');
  await app.tap('GLOBAL.GO_ON');
  await app.tap('FIRMWARE_LOCAL_RECOVERY.TIP.RECOVERY_MODE_BUTTON');
  await app.sees('FIRMWARE_LOCAL_RECOVERY.TIP.RECOVERY_MODE');
  // Up to here the app has shown instructions and sent the panel nothing. The transfer starts with
  // the next tap.
  expect(panel.received).toEqual([]);
  await app.tap('GLOBAL.DONE');
  await toasts.untilTold(SUCCEEDED);
  await app.sees('FIRMWARE_LOCAL_RECOVERY.DESCRIPTION');
  // The panel has left its boot loader and runs the version that was offered.
  expect([panel.isInBootloader, panel.identity.firmwareVersion]).toEqual([false, '1.9.7']);

  await app.tapIcon('arrow-left');
  await app.misses('FIRMWARE_LOCAL_RECOVERY.DESCRIPTION');
  // Leaving the page also has to take the phone off the KEY, which would otherwise keep it without
  // internet.
  expect(app.phone.hasInternet).toBe(true);
}, 90_000);

test("the cloud updates a panel's modem", async () => {
  const time = timeOf(app);
  await openMenuOfMainModule();
  await app.tap('VYKA_MODULE_CONFIGURATION.UPDATES_FW');
  await app.sees('VYKA_MODULE_CONFIGURATION.UPDATE_LTE');
  await time.leap(500);
  await app.tap('VYKA_MODULE_CONFIGURATION.UPDATE_LTE');
  await app.sees(`${read('GLOBAL.VERSION')} 11.3.0`);
  await app.tap('GLOBAL.UPDATE');
  await app.tap('GLOBAL.CONTINUE');
  await time.passUntil('UPLOAD_DRAWER_FILE.TITLE');
  // Skips the time the update takes in the cloud; the success toast is then awaited in smaller
  // steps.
  await time.leap(30_000);
  await time.passUntil(DONE);
  await app.misses('FIRMWARE_UPDATE_TEMPLATE.UPDATE_AVAILABLE');
  // The two versions are kept apart: the modem is now at 11.3.0, while the panel's own firmware is
  // 1.9.6 and not the 1.9.7 that recovery would install.
  expect(gatewayOf('KC001021')).toMatchObject({ firmwareVersion: '1.9.6', lteFirmwareVersion: '11.3.0' });
}, 60_000);
