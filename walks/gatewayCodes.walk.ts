/*
 * Adds gateways by a scanned code or a typed keycode, including codes that are refused, claims
 * that break off half-way and gateways that do not initialise. `beforeEach` opens a new app and
 * ties `time` to it, so that the tests can move the app's clock instead of waiting. Faults are
 * planted in the simulated cloud just before the step that meets them. What happened is then
 * judged by the screen, by the recorded requests and by the devices and installations that the
 * cloud holds.
 */
import {
  CONFIRMED,
  chooseKind,
  claimed,
  FAILED,
  labelFor,
  nameOf,
  openGatewaysApp,
  openScanner,
  showCode,
  typeKeycode,
  WAITING,
} from './addGateway';
import { button, dismissError, field } from './controls';
import { downloadFirmware } from './onSite';
import { read, type WalkedApp } from './openApp';
import { openInstallations } from './openAutomation';
import { timeOf } from './passTime';
import { enter, goOffline } from './people';

const FREE_PANEL = 'VYKAFREE00000000';
const MOBILE = 'LTE0000100000000';
const HYL = 'HYL0000100000000';
const POCKET = 'QKEYGW0100000000';
const SLAVE = 'SLAVE00100000000';

// Applies to every test of this file. Jest's default of five seconds is too short for walks
// through a whole app.
jest.setTimeout(90_000);

let app: WalkedApp;
let time: ReturnType<typeof timeOf>;
beforeEach(async () => {
  app = await openGatewaysApp();
  time = timeOf(app);
});
afterEach(() => app.close());

/**
 * Puts the keycode into each message and joins them with a space, because the sheet shows them as
 * one text.
 */
const sentences = (keycode: string, ...keys: string[]) =>
  keys.map((key) => read(`GLOBAL.ERRORS_MESSAGE.${key}`, { keycode })).join(' ');

/**
 * The message consists of two translations: the keycode belongs to the first and the installation
 * to the second.
 */
const pairedWith = (keycode: string, installation: string) =>
  [
    read('GLOBAL.ERRORS_MESSAGE.KEYCODE_ALREADY_CLAIMED_BY_YOU_IN_YOUR_SITE', { keycode }),
    read('GLOBAL.ERRORS_MESSAGE.KEYCODE_ALREADY_CLAIMED_BY_YOU_IN_YOUR_SITE_SECOND_PART', { installation }),
  ].join(' ');

test('each unusable code shows an error, and the camera scans again however the sheet is closed', async () => {
  // Counted before the first scan, so that the comparison after the loop proves that no refused
  // code has added a device.
  const devices = app.cloud.devices.length;
  await enter(app);
  // The advice for a gateway that is too old depends on this download: with the firmware on the
  // phone the sheet leads to the local upgrade, without it to the download, as the next test
  // shows.
  await downloadFirmware(app);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await openScanner(app);
  const mine = pairedWith('KC001011', 'Autohaus Keller');
  const tooOld = sentences(
    'VYKA019300000000',
    'KEYCODE_NEED_FW_UPGRADE_TO_AUTO_UNCLAIMED',
    'KEYCODE_NEED_FW_UPGRADE_TO_AUTO_UNCLAIMED_GO_TO_FW_LOCAL_UPGRADE',
  );
  const retry = () => app.tap('GLOBAL.RETRY');
  const close = () => app.tapIcon('close');

  // Each row holds a code, the message it must cause and a way to leave the sheet, so that each
  // way is followed by another scan. The bare keycode in `MOBILE` is refused because it lacks the
  // fields of a label. `app.goBack` is called without its object here, so it must not depend on
  // `this`.
  for (const [code, told, leave] of [
    ['https://example.com', 'GLOBAL.ERRORS.NO_QR_DATA', retry],
    ['mi:15\r\nkc:../sites/104?x=1#', 'GLOBAL.ERRORS.64', close],
    [MOBILE, 'GLOBAL.ERRORS.NO_QR_DATA', app.goBack],
    [`mi:15\r\nkc:${'7'.repeat(2900)}`, 'GLOBAL.ERRORS.64', retry],
    [labelFor(app, 'KC001011'), mine, () => app.tap('GLOBAL.OK_UNDERSTOOD')],
    [labelFor(app, 'ETHTAKEN00000000'), 'GLOBAL.ERRORS.403', retry],
    [labelFor(app, 'VYKA019300000000'), tooOld, close],
  ] as const) {
    await showCode(app, code, told);
    await leave();
    // Some rows share a message. If the old sheet were still open, it would pass for the answer to
    // the next code.
    await app.misses(told);
  }
  expect(app.cloud.devices).toHaveLength(devices);

  // A code that is still in front of the camera is read again, however quickly its drawer was closed.
  app.phone.codeInView = labelFor(app, 'ETHTAKEN00000000');
  await retry();
  const claims = () => app.requests.filter((url) => url.endsWith('/gateways/ETHTAKEN00000000')).length;
  // The loop made the first claim. Showing the code made the second, whose sheet offered the
  // retry, and closing that sheet with the code still in view makes the third.
  await app.until(() => claims() === 3);
  // Without this, closing the third sheet would start a fourth claim.
  app.phone.codeInView = undefined;
  await retry();

  await showCode(app, labelFor(app, 'VYKA019300000000'), tooOld);
  await app.tap('GLOBAL.GO_ON');
  await app.sees('FIRMWARE_LOCAL_RECOVERY.TITLE');
  await app.goBack();
  await showCode(app, labelFor(app, 'KC001011'), mine);
  await app.tap('GLOBAL.CONTACT_ASSISTANCE');
  await app.sees('BOTTOM_TAB_BAR.INSTALLATIONS');
  // Leaving for assistance must not discard the installation, which existed before the scan.
  expect(app.cloud.sites.map(({ name }) => name)).toContain('Workshop');
});

test('a gateway that is too old opens the firmware download if its firmware is not on the phone', async () => {
  await openInstallations(app);
  await openScanner(app);
  const told = sentences(
    'VYKA019300000000',
    'KEYCODE_NEED_FW_UPGRADE_TO_AUTO_UNCLAIMED',
    'KEYCODE_NEED_FW_UPGRADE_TO_AUTO_UNCLAIMED_BUT_FW_IS_MISSING',
  );
  await showCode(app, labelFor(app, 'VYKA019300000000'), told);
  await app.tap('FIRMWARE_UPGRADE.BUTTON');
  await app.sees('FIRMWARE_UPGRADE.TITLE');

  // The app does not check the firmware version of the American model.
  await app.tapIcon('arrow-left');
  app.phone.codeInView = labelFor(app, 'VYKAUS0100000000');
  // The log of routes shows that the setup went on, where the other model got an error sheet.
  await app.until(() => app.logs.join().includes('currentRouteName: OnboardingFirstStep'));
});

test('without the camera a keycode can be typed, and closing the waiting page ends its requests', async () => {
  app.phone.isCameraAllowed = false;
  await openInstallations(app);
  await openScanner(app);
  // Going back from the scanner discards a new installation, but must not discard an existing one.
  await app.tapIcon('arrow-left');
  await app.sees('Old gateway');
  await app.tapIcon('arrow-left');
  await openScanner(app);
  await app.tap('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_QR');
  await app.sees('CAMERA_SETTINGS_NOT_ENABLED.TITLE');
  await app.tapIcon('close');
  const keycode = field(app, 'CONFIGURATION_DEVICE.SCANNING_SECTION.INPUT_PLACEHOLDER');
  // A keycode has 16 characters. With 15 the field shows its hint and the button stays disabled.
  await app.type('CONFIGURATION_DEVICE.SCANNING_SECTION.INPUT_PLACEHOLDER', MOBILE.slice(0, 15));
  await app.sees('CONFIGURATION_DEVICE.SCANNING_SECTION.INPUT_SUPPORTING_TEXT');
  expect(await button(app, 'GLOBAL.CONNECT').isDisabled()).toBe(true);
  // `fill` inserts the text at once, as if it were pasted.
  await keycode.fill(`${MOBILE.slice(0, 4)}-${MOBILE.slice(4)}X`.toLowerCase());
  expect(await keycode.inputValue()).toBe(MOBILE.toLowerCase());
  await goOffline(app);
  await app.tap('GLOBAL.CONNECT');
  await app.sees('NO_CONNECTION_TOAST');
  await app.tap('GLOBAL.RETRY');
  await app.context.setOffline(false);
  await app.tap('GLOBAL.CONNECT');
  // The first of three attempts is running, so the page is closed while it still has requests to
  // make.
  await time.passUntil(read('CONFIGURATION_DEVICE.LOADING_SCAN.ATTEMPTS', { number: '1', max: '3' }));

  await app.tapIcon('close');
  await app.sees('Villa Brandt');
  // Marks the end of the requests made so far; only those after the closing count below.
  const asked = app.requests.length;
  // The leap covers a long wait at once, and the loop then lets time pass in small steps: its
  // condition turns true on the 36th call. A timer that had survived the closing would get its
  // chance in either.
  await time.leap(130_000);
  let seconds = 0;
  await time.passUntil(() => ++seconds > 35);
  await app.misses(FAILED);
  const id = claimed(app, MOBILE)?.id;
  // A request can name the gateway in its path or in a list in brackets. `decodeURI` turns `%5B`
  // and `%5D` back into brackets, so the second form is found too.
  expect(decodeURI(app.requests.slice(asked).join())).not.toMatch(new RegExp(`/gateways/${id}|\\[${id}]`));
});

test('a gateway whose initialisation failed can be initialised from its information page', async () => {
  await openInstallations(app);
  await openScanner(app);
  await typeKeycode(app, MOBILE);
  await app.sees(WAITING);
  const gateway = claimed(app, MOBILE);
  if (!gateway) throw new Error('Not claimed');
  // High enough to outlast the app's attempts, so the initialisation fails. Setting it to 0
  // further down makes the gateway ready for the next try.
  gateway.unreadyFor = 99;
  await time.passUntil('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.ERROR_LOADING_INIT_RETRY_DESCRIPTION');

  await app.tap('GLOBAL.GO_TO_DEVICE');
  await app.tap('Not configured');
  await app.tap('GATEWAY_INFO.REPEAT_INIT_BUTTON');
  // The gateway is still unready, so the first repetition has to fail as well.
  await time.passUntil('GLOBAL.GENERIC_ERROR_TOAST');
  await dismissError(app, 'GLOBAL.GENERIC_ERROR_TOAST');
  gateway.unreadyFor = 0;
  await app.tap('Not configured');
  await app.tap('GATEWAY_INFO.REPEAT_INIT_BUTTON');
  await time.passUntil('GATEWAY_INFO.CONNECTED');

  // Goes back page by page to the list of installations, which shows that the way through the
  // failed setup left no extra page behind.
  await app.tapIcon('arrow-left');
  await app.sees('GATEWAY_DETAILS.MANAGEMENT_CARDS.ANAGRAPHIC');
  await app.tapIcon('arrow-left');
  await app.sees('Old gateway');
  await app.tapIcon('arrow-left');
  await app.sees('Villa Brandt');
});

test('a slave module whose initialisation failed can be initialised from its information page', async () => {
  await openInstallations(app);
  await app.tap('Autohaus Keller');
  await app.tap('Office gateway');
  await app.sees('GATEWAY_DETAILS.MANAGEMENT_CARDS.ANAGRAPHIC');
  // The module is added from the page of the office gateway, which becomes its parent without
  // being asked for.
  await app.tapIcon('add');
  await chooseKind(app, 'ADD_NEW_DEVICE_DRAWER.SUB_GATEWAY');
  await showCode(app, labelFor(app, SLAVE), WAITING);
  const slave = claimed(app, SLAVE);
  if (!slave) throw new Error('Not claimed');
  slave.unreadyFor = 99;
  await time.passUntil('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.ERROR_LOADING_INIT_RETRY_DESCRIPTION');

  await app.tap('GLOBAL.GO_TO_DEVICE');
  await app.sees(SLAVE);
  slave.unreadyFor = 0;
  await app.tap('Not configured');
  await app.tap('GATEWAY_INFO.REPEAT_INIT_BUTTON');
  await time.passUntil('GATEWAY_INFO.CONNECTED');
});

test('a free access-control gateway that is online is added by its code alone', async () => {
  await openInstallations(app);
  await openScanner(app);
  // The gateway is added, but its information can't be read. The next try continues with the same gateway.
  app.cloud.faults.refuseNext('/info', 53);
  await showCode(app, labelFor(app, FREE_PANEL), 'GLOBAL.RETRY');
  // The refusal hit the request that follows the claim, so the cloud already holds the gateway
  // although the app shows an error.
  expect(claimed(app, FREE_PANEL)).toBeDefined();
  await app.tap('GLOBAL.RETRY');
  await showCode(app, labelFor(app, FREE_PANEL), WAITING);
  await app.goBack();
  await app.misses(WAITING);
  // The scanner still knows the gateway it has claimed, so the same code leads to the waiting page
  // again and not to the message that it is already paired.
  await showCode(app, labelFor(app, FREE_PANEL), WAITING);
  await time.passUntil(CONFIRMED);
  await app.tap('GLOBAL.GO_TO_DEVICE');
  await app.sees('VYKA.CONFIG_MODULE.TITLE');
  await app.sees('VYKA.MANAGEMENT_PLANNING.TITLE');
  await app.misses('VYKA.CONFIG_MODULE.KEYBOARD_CODE');
  await app.tapIcon('add');
  await app.sees('GATEWAY_DETAILS.WHAT_DO_YOU_WANT_TO_ADD_DRAWER.TITLE');
});

test('a gateway whose claim was cut short is in its installation, and its code tells so', async () => {
  await openInstallations(app);
  await openScanner(app);
  // Here the app leaves the scanner after the refusal. The gateway stays claimed, and a later scan
  // finds it in its installation.
  app.cloud.faults.refuseNext('/info', 53);
  await showCode(app, labelFor(app, HYL), 'GLOBAL.RETRY');
  await app.tap('GLOBAL.RETRY');
  await app.tapIcon('arrow-left');
  await app.sees(nameOf(HYL));

  await app.tapIcon('add');
  await chooseKind(app, 'ADD_NEW_DEVICE_DRAWER.GATEWAY');
  // Unlike the refusal above, the claim itself succeeds but its answer gets lost, so the app can't
  // know that the gateway is now its own.
  app.cloud.faults.loseAnswerTo(`/gateways/${POCKET}`);
  await showCode(app, labelFor(app, POCKET), 'GLOBAL.RETRY');
  await app.tap('GLOBAL.RETRY');
  for (const keycode of [POCKET, HYL]) {
    await showCode(app, labelFor(app, keycode), pairedWith(keycode, 'Workshop'));
    await app.tap('GLOBAL.OK_UNDERSTOOD');
    await app.misses('GLOBAL.OK_UNDERSTOOD');
  }
});
