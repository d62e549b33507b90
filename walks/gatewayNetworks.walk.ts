/*
 * Brings Wi-Fi gateways into the network of a site: the phone joins the gateway's own access
 * point, gets the list of networks from it, sends it the choice and waits until the cloud sees the
 * gateway online. `beforeEach` goes as far as the scanner, so each test begins with a code or a
 * typed keycode. `deviceAt` gives the simulated device, whose faults are set beforehand and whose
 * commands and configuration are checked afterwards. Several tests also check that the phone has
 * left the access point, since it would otherwise stay in a network without the cloud.
 */
import { deviceAt } from '../simulator/onSite/accessPoints';
import {
  CONFIRMED,
  chooseKind,
  chooseNetwork,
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
import { button, untilIdle } from './controls';
import { read, type WalkedApp } from './openApp';
import { openInstallations } from './openAutomation';
import { timeOf } from './passTime';
import { drag } from './people';

const HYL = 'HYL0000100000000';
const HYL_ACCESS_POINT = 'HYL_0x00020507';
const POCKET = 'QKEYGW0100000000';
const POCKET_ACCESS_POINT = 'QIRO_GWWIFI_0508';
/**
 * Read once when the file is loaded, so `read` has to work before an app is open.
 */
const GUIDE = read('GATEWAY_RESET_INFO.SUBTITLE', { gateway: 'Wi-Fi gateway' });
const ETHERNET = 'CONFIGURATION_DEVICE.ETHERNET_CONNECTION';

jest.setTimeout(90_000);

let app: WalkedApp;
let time: ReturnType<typeof timeOf>;
beforeEach(async () => {
  app = await openGatewaysApp();
  time = timeOf(app);
  await openInstallations(app);
  await openScanner(app);
});
afterEach(() => app.close());

/**
 * The first `GLOBAL.CONNECT` only opens the password page; the second sends the password. The
 * result is not awaited, so that callers can use it for a right, a wrong or a refused password.
 */
const joinOffice = async (password: string) => {
  await chooseNetwork(app, 'Office');
  await app.tap('GLOBAL.CONNECT');
  await app.sees(read('SELECT_WIFI_NETWORK.INSERT_PASSWORD_TITLE', { network: 'Office' }));
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', password);
  await app.tap('GLOBAL.CONNECT');
};

test('a gateway added by its typed keycode joins the Wi-Fi of the site and comes online', async () => {
  const gateway = deviceAt(app.phone, HYL_ACCESS_POINT);
  // The lower-case letters and the hyphen are accepted: the gateway is later found under the
  // keycode in `HYL`.
  await typeKeycode(app, 'hyl00001-00000000');
  await app.sees(GUIDE);
  await app.tap('GLOBAL.DONE');

  // Only the first `sta_cfg` fails, so the error appears once and the same input then succeeds.
  gateway.faults.answerNextWith('sta_cfg', 500);
  await joinOffice('office77');
  await app.sees(`${read('SHOW_ERROR_TEXT.CONNECTION')} (setStationMode error)`);
  await app.tap('GLOBAL.CLOSE');
  // The network is still selected after the error, but the password has to be typed again.
  await app.tap('GLOBAL.CONNECT');
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', 'office77');
  await app.tap('GLOBAL.CONNECT');

  await app.sees('GATEWAY_STATUSES.PENDING');
  await time.passUntil(read('CONFIGURATION_DEVICE.LOADING_SCAN.ATTEMPTS', { number: '2', max: '3' }));
  await app.sees('Not configured');
  await time.passUntil(CONFIRMED);
  // The number of scans may vary, so they are left out. The rest must match exactly: the failed
  // `sta_cfg` is not among the commands, and `reboot` comes last because it ends the connection
  // over which the others are sent.
  expect(gateway.commands.filter((command) => command !== 'wifi_scan')).toEqual(['sta_cfg', 'cld_cfg', 'reboot']);
  // The phone must be free of the access point, or it could not use the internet again.
  expect(app.phone).toMatchObject({ ssid: undefined, isWifiForced: false });
  expect(app.logs.join()).not.toContain('office77');
  // Storing the keycode is expected, and it shows that `isStored` does find things; the password
  // must not be there.
  expect([await app.isStored(HYL), await app.isStored('office77')]).toEqual([true, false]);

  // The app adds a slave module below the new gateway without asking.
  await app.tap('GATEWAY_CONNECTION_CONFIRMED.ADD_DEVICE');
  await chooseKind(app, 'ADD_NEW_DEVICE_DRAWER.SUB_GATEWAY');
  app.cloud.faults.refuseNext('/info', 53);
  await showCode(app, labelFor(app, 'SLAVE00100000000'), 'GLOBAL.RETRY');
  await app.tap('GLOBAL.RETRY');
  app.phone.codeInView = labelFor(app, 'SLAVE00100000000');
  await time.passUntil(CONFIRMED);
  // The module belongs to the gateway that was added a moment ago, although the walk never chose a
  // parent.
  expect(claimed(app, 'SLAVE00100000000')?.parentId).toBe(claimed(app, HYL)?.id);

  await app.tap('GLOBAL.SKIP');
  await app.sees('GATEWAY_DETAILS.MANAGEMENT_CARDS.ANAGRAPHIC');
  await app.tapIcon('arrow-left');
  await app.sees('Old gateway');
  await app.sees(nameOf(HYL));
});

test('an access point with a changed password is joined by typing it, and its gateway is added', async () => {
  const gateway = deviceAt(app.phone, POCKET_ACCESS_POINT);
  gateway.configuration.accessPointPassword = 'changed-once';
  // The access point now has a password that the app does not know, so its own attempts to join
  // fail.
  gateway.reboot();
  // Leads from the scanner to the password field. Both tries with the known password fail, and
  // `untilIdle` lets the second one end before the tap. It runs twice: the first time the walk
  // cancels, the second time it types the password.
  const beRefused = async () => {
    await showCode(app, labelFor(app, POCKET), 'GATEWAY_RESET_INFO.DESCRIPTION_ONE_QIROKEY_GATEWAY');
    await app.tap('GLOBAL.DONE');
    await app.sees('WIFI.TRY_WITH_DIFFERENT_PASSWORD');
    await app.tap('GLOBAL.DONE');
    await untilIdle(app);
    await app.tap('WIFI.TRY_WITH_DIFFERENT_PASSWORD');
  };
  await beRefused();
  await app.tap('GLOBAL.CANCEL');
  await app.sees('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_QR');
  // Cancelling here gives up the gateway that was just claimed, but keeps the installation, which
  // is older.
  expect(claimed(app, POCKET)).toBeUndefined();
  expect(app.cloud.sites.map(({ name }) => name)).toContain('Workshop');
  await beRefused();
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', 'changed-once');
  await app.tap('GLOBAL.CONNECT');

  await chooseNetwork(app, 'Guests');
  // The toast of the failed try must not stay over the list.
  await app.page.getByRole('alert').waitFor({ state: 'detached' });
  await app.misses('SELECT_WIFI_NETWORK.ETHERNET_CONNECTION');
  // The gateway is already configured, and searches for its automations until the walk ends the search.
  const searching = Object.assign(claimed(app, POCKET) ?? {}, { configured: 0, autodiscover: 1 });
  await app.tap('GLOBAL.CONNECT');
  await time.passUntil('CONFIGURATION_DEVICE.LOADING_SCAN.AUTODETECT_IN_PROGRESS');
  // Ends the search. Until then the page has to keep showing that it is in progress.
  searching.autodiscover = 3;
  await time.passUntil(CONFIRMED);
  // Neither the old nor the new password may be logged, and the search must have ended by the
  // gateway's answer, not by a timeout.
  expect(app.logs.join()).not.toMatch(/changed-once|12345678|timeout waiting for autodetect/);

  await app.misses('GLOBAL.SKIP');
  await app.tap('GATEWAY_ERROR_INIT_OR_CONNECTION.BUTTON');

  // From now on, cancelling at the password no longer deletes the gateway.
  await app.tap(nameOf(POCKET));
  await app.tap('GATEWAY_DETAILS.MANAGEMENT_CARDS.ANAGRAPHIC');
  await app.tap('GATEWAY_INFO.NETWORK_CONFIGURATION');
  await app.tap('GLOBAL.DONE');
  await app.tap('WIFI.TRY_WITH_DIFFERENT_PASSWORD');
  await app.tap('GLOBAL.CANCEL');
  await app.sees('GATEWAY_INFO.NETWORK_CONFIGURATION');
  // The same cancel removed the gateway during the setup; now that it is set up, it has to stay.
  expect(claimed(app, POCKET)).toBeDefined();
});

test('the Wi-Fi password of the site is not sent to a KEY that the phone has joined meanwhile', async () => {
  const gateway = deviceAt(app.phone, POCKET_ACCESS_POINT);
  const key = deviceAt(app.phone, 'QIRO_KEY_1234');
  await showCode(app, labelFor(app, POCKET), 'GATEWAY_RESET_INFO.DESCRIPTION_ONE_QIROKEY_GATEWAY');
  await app.tap('GLOBAL.DONE');
  await chooseNetwork(app, 'Office');
  await app.tap('GLOBAL.CONNECT');
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', 'office77');
  // The phone changes networks after the password is typed but before it is sent, so the app has
  // to check at the moment of sending which device it talks to.
  app.phone.join(key.accessPoint.ssid, key.accessPoint.password);
  await app.tap('GLOBAL.CONNECT');

  await app.sees('QIRO_KEY_MAINTENANCE.TOAST_CONNECTION');
  expect(key.configuration.station).toBeUndefined();
  // Scans are allowed. What neither device may have received is a configuration or a reboot.
  expect([...key.commands, ...gateway.commands].filter((command) => /cfg|reboot/.test(command))).toEqual([]);
});

test('a gateway with a wrong Wi-Fi password does not come online, and can be switched to Ethernet', async () => {
  const gateway = deviceAt(app.phone, HYL_ACCESS_POINT);
  await showCode(app, labelFor(app, HYL), GUIDE);
  await app.tap('GLOBAL.DONE');
  await joinOffice('not-the-one');
  // The gateway accepts a wrong password without an error, so the app goes on to wait. The mistake
  // only shows when the gateway fails to come online.
  await app.sees(WAITING);
  // The reboot, which is sent behind that page, ends the access point's connection.
  await app.until(() => !app.phone.ssid);
  // The app takes the leap for a locked phone, and asks once more.
  await time.leap(120_000);
  await time.passUntil(FAILED);
  await app.sees('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.ERROR_LOADING_SCAN_RETRY_DESCRIPTION');

  await app.tap('GLOBAL.GO_TO_DEVICE');
  await app.sees(HYL_ACCESS_POINT);
  await app.tap('GATEWAY_INFO.NETWORK_CONFIGURATION');
  await app.tap('GLOBAL.DONE');
  await app.tap('SELECT_WIFI_NETWORK.ETHERNET_CONNECTION');
  await app.sees(`${ETHERNET}.TITLE`);
  // The first cancel asks for confirmation and the second one confirms. This must also disconnect
  // the phone, which is checked below.
  await app.tap('GLOBAL.CANCEL');
  await app.sees('CANCEL_SELECT_DRAWER.TITLE');
  await app.tap('GLOBAL.CANCEL');
  await app.sees(GUIDE);
  expect(app.phone.ssid).toBeUndefined();

  await app.tap('GLOBAL.DONE');
  await app.tap('SELECT_WIFI_NETWORK.ETHERNET_CONNECTION');
  await app.tap(`${ETHERNET}.MODE_TWO`);
  // 256 is beyond the range of an address part, so this field alone keeps the button disabled.
  // Correcting it is enough further down.
  await app.type(`${ETHERNET}.LABEL_ONE`, '256.1.1.1');
  await app.type(`${ETHERNET}.LABEL_TWO`, '255.255,a .255.0');
  await app.type(`${ETHERNET}.LABEL_THREE`, '10.0.0.1');
  await app.type(`${ETHERNET}.LABEL_FOUR`, '10.0.0.2');
  await app.sees(`${ETHERNET}.ERROR`);
  expect(await button(app, 'GLOBAL.CONNECT').isDisabled()).toBe(true);
  await app.type(`${ETHERNET}.LABEL_ONE`, '10.0.0.9');
  await app.tap('GLOBAL.CONNECT');
  await time.passUntil(CONFIRMED);
  expect(gateway.configuration.ethernet).toEqual({
    mode: 'static',
    ip: '10.0.0.9',
    mask: '255.255.255.0',
    gw: '10.0.0.1',
    dns: '10.0.0.2',
  });
  expect(app.phone).toMatchObject({ ssid: undefined, isWifiForced: false });
});

test('going back after a failed Wi-Fi scan disconnects the phone from the access point', async () => {
  await showCode(app, labelFor(app, HYL), GUIDE);
  // Set before the tap, because joining the access point starts the scan at once.
  deviceAt(app.phone, HYL_ACCESS_POINT).faults.answerNextWith('wifi_scan', 500);
  await app.tap('GLOBAL.DONE');
  await app.sees('SHOW_ERROR_TEXT.WIFI_SCAN');
  await app.tap('GLOBAL.CLOSE');
  await app.tapIcon('arrow-left');
  await app.sees('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_QR');
  expect(app.phone.ssid).toBeUndefined();

  // The camera reads codes again, and the setup goes on with the gateway, which has stayed in the installation.
  const gateway = claimed(app, HYL);
  expect(gateway).toBeDefined();
  await showCode(app, labelFor(app, HYL), GUIDE);
  // `toBe` compares identity: it must be the same device, not one that was deleted and claimed
  // anew.
  expect(claimed(app, HYL)).toBe(gateway);
});

test('the back key also disconnects the phone from the access point, and a failed reboot shows an error', async () => {
  const gateway = deviceAt(app.phone, HYL_ACCESS_POINT);
  // Checks that the phone is still connected before it goes back; otherwise the last wait would
  // prove nothing. That wait is needed because the page can change before the phone has left the
  // network.
  const leavesByTheKey = async (returnsTo: string) => {
    await app.tap('GLOBAL.CLOSE');
    await app.misses('SHOW_ERROR_TEXT.WIFI_SCAN');
    expect(app.phone.ssid).toBe(HYL_ACCESS_POINT);
    await app.goBack();
    await app.sees(returnsTo);
    await app.until(() => !app.phone.ssid && !app.phone.isWifiForced);
  };
  await showCode(app, labelFor(app, HYL), GUIDE);
  await app.tap('GLOBAL.DONE');
  await app.sees('Guests');
  gateway.faults.answerNextWith('wifi_scan', 500);
  // Pulling the list down scans again. The first scan succeeded, so this failure happens with a
  // list on the screen, while the next one happens without any.
  await drag(app, 'Guests', { down: 200 });
  await leavesByTheKey(GUIDE);

  gateway.faults.answerNextWith('wifi_scan', 500);
  await app.tap('GLOBAL.DONE');
  await leavesByTheKey('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_QR');

  // The next claim needs the cloud, so the app must have noticed that the phone is online again.
  // The text may be hidden, hence `attached`.
  await app.page.getByText(read('INFO_CONNECTION.ONLINE_TITLE')).waitFor({ state: 'attached' });
  await showCode(app, labelFor(app, POCKET), 'GLOBAL.DONE');
  deviceAt(app.phone, POCKET_ACCESS_POINT).faults.answerNextWith('reboot', 500);
  await app.tap('GLOBAL.DONE');
  await chooseNetwork(app, 'Guests');
  // `Guests` asks for no password, so a single tap sends the configuration.
  await app.tap('GLOBAL.CONNECT');
  await app.sees(`${read('SHOW_ERROR_TEXT.CONNECTION')} (reboot error)`);
  await app.tap('GLOBAL.CLOSE');
  // The network was sent before the reboot failed, so the app still waits for the gateway once the
  // error is closed.
  await app.sees(WAITING);
});
