/*
 * Walks through the pages of existing gateways: their names, devices, signal, updates and
 * access-point tools, and what an owner or a final user may do there. The tests prepare the
 * simulated cloud through `device`, mostly before `openInstallations`, so that the app loads the
 * changed state. Changes made later reach the screen only as the app asks again. Several tests log
 * in as `OTTO` to compare the rights he has in different installations.
 */
import { switchOnGateway } from '../simulator/onSite/gateways';
import { chooseKind, openGatewaysApp } from './addGateway';
import { dismissError } from './controls';
import { read, type WalkedApp } from './openApp';
import { openInstallations } from './openAutomation';
import { timeOf } from './passTime';
import { goOffline, OTTO } from './people';
import { DONE, watchToasts } from './toasts';

const CARDS = 'GATEWAY_DETAILS.MANAGEMENT_CARDS';

jest.setTimeout(90_000);

let app: WalkedApp;
beforeEach(async () => {
  app = await openGatewaysApp();
});
afterEach(() => app.close());

/**
 * Starts from the list of installations and returns once the gateway's cards are shown, so that
 * callers can tap them straight away.
 */
const openGateway = async (installation: string, gateway: string) => {
  await app.tap(installation);
  await app.tap(gateway);
  await app.sees(`${CARDS}.ANAGRAPHIC`);
};

/**
 * Returns the object that the simulated cloud itself holds, not a copy: assigning to it changes
 * what the cloud answers. An unknown id throws here, rather than surfacing later as a missing
 * text.
 */
const device = (id: number) => {
  const found = app.cloud.devices.find((held) => held.id === id);
  if (!found) throw new Error(`There is no device ${id}`);
  return found;
};

/**
 * The browser refuses to read the clipboard without this permission. The text passed to `evaluate`
 * runs as code in the page.
 */
const clipboard = async () => {
  await app.context.grantPermissions(['clipboard-read']);
  return app.page.evaluate('navigator.clipboard.readText()');
};

test('a gateway is renamed, its slave module is deleted, and a new device needs a parent that is online', async () => {
  await openInstallations(app);
  await openGateway('Autohaus Keller', 'Office gateway');
  await app.tapIcon('more');
  await app.tap('EDIT_DEVICE.EDIT_DATA');
  await app.type('MODIFY_NAME_GATEWAY.NAME_PLACEHOLDER', 'Reception');
  await app.type('MODIFY_NAME_GATEWAY.DESCRIPTION_PLACEHOLDER', 'Behind the desk');
  // The same form is sent three times: refused, then offline, then successfully. Nothing is typed
  // again, so the check of the saved name and description also proves that the failed tries kept
  // the input.
  app.cloud.faults.refuseNext('/devices/1011', 66);
  await app.tap('MODIFY_NAME_GATEWAY.BUTTON');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  await goOffline(app);
  await app.tap('MODIFY_NAME_GATEWAY.BUTTON');
  await app.sees('NO_CONNECTION_TOAST');
  await app.context.setOffline(false);
  await app.tap('MODIFY_NAME_GATEWAY.BUTTON');
  await app.misses('NO_CONNECTION_TOAST');
  await app.misses('MODIFY_NAME_GATEWAY.TITLE');
  await app.sees('Reception');
  expect(device(1011)).toMatchObject({ name: 'Reception', description: 'Behind the desk' });

  // The slave module is offline, so only the gateway can be chosen for the new device.
  await app.tapIcon('add');
  await chooseKind(app, 'Virtual device');
  await app.sees('ADD_NEW_DEVICE_TREE.TITLE');
  expect(await app.page.getByRole('radio', { name: 'Slave module' }).isDisabled()).toBe(true);
  await app.page.getByRole('radio', { name: 'Reception' }).click();
  // The parent can be chosen, but its information fails to load when the device is to be added, so
  // the walk gets an error and stays with the gateway.
  app.cloud.faults.answerNextWith('/gateways/1011/info', 500);
  await app.tap('GLOBAL.ADD');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');

  await app.tap(`${CARDS}.DEVICES`);
  await app.tap('Barrier');
  await app.sees('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY_NOT_AVAILABLE');
  await app.tapIcon('close');
  // The name can also match on pages that are hidden below this one, so only visible matches
  // count.
  await app.page.getByText('Slave module').filter({ visible: true }).first().click();
  await app.misses(`${CARDS}.SHARE`);
  await app.tap(`${CARDS}.DEVICES`);
  await app.misses('Yard lights');
  await app.tapIcon('arrow-left');
  await app.tapIcon('more');
  await app.tap('EDIT_DEVICE.DELETE_DEVICE');
  await app.tap('GLOBAL.DELETE');
  await app.tap('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.BUTTON_DEVICE');
  await app.sees('Customer car park');
  // The confirmation alone would not show that the module has left the cloud.
  expect(app.cloud.devices.map(({ id }) => id)).not.toContain(1012);
});

test('a 4G gateway shows its signal, and a toast only for a successful firmware update', async () => {
  const time = timeOf(app);
  // `Object.assign` returns the device it has changed, so `gateway` can be used further down to
  // play the course of an update.
  const gateway = Object.assign(device(1031), { isOnline: true, configured: 0, lteFirmwareVersion: '11.3.0' });
  await openInstallations(app);
  await openGateway('Workshop', 'New gateway');
  await app.tap(`${CARDS}.ANAGRAPHIC`);
  await app.sees('GATEWAY_INFO.CONNECTED');
  await app.tap('GLOBAL.ASK');
  await app.sees('68%');
  await app.tap('KC001031');
  expect(await clipboard()).toBe('KC001031');
  await app.misses('GATEWAY_INFO.TOOLS_PLACEHOLDER');
  // The modem already has the newest firmware.
  await app.page.getByRole('button', { name: '2.4.0' }).getByTestId('badge').waitFor();
  // Waiting for the badge on `2.4.0` and then counting a single one shows that the modem's version
  // has none.
  expect(await app.page.getByTestId('badge').filter({ visible: true }).count()).toBe(1);

  // Watching starts before the first change of state, so a toast that comes too early is counted
  // as well.
  const { untilTold, timesTold } = await watchToasts(app);
  // Plays an update that runs, fails and returns to normal with the old version, then a second
  // that starts. Neither the return to 0 nor the new start may be reported as a success.
  for (const [state, shown] of [
    [2, 'GLOBAL.STATES.FW_RUNNING'],
    [4, 'GLOBAL.STATES.FW_ERROR'],
    [0, 'GATEWAY_INFO.CONNECTED'],
    [2, 'GLOBAL.STATES.FW_RUNNING'],
  ] as const) {
    gateway.firmwareUpdate = state;
    // Each state must have reached the screen before the next one is set; otherwise the app could
    // miss it between two requests.
    await time.passUntil(shown);
  }
  expect(timesTold(DONE)).toBe(0);
  // The state returns to 0 as before, but now with version 2.5.0 instead of 2.4.0, and this makes
  // it a success.
  Object.assign(gateway, { firmwareUpdate: 0, firmwareVersion: '2.5.0' });
  await time.passUntil('2.5.0');
  await untilTold(DONE);

  await app.tap('GATEWAY_INFO.FIRMWARE_VERSION_LTE');
  await app.sees('FIRMWARE_UPDATE_TEMPLATE.NO_UPDATE_AVAILABLE');
});

test("a Wi-Fi gateway's information opens its updates and, on its access point, its maintenance and log", async () => {
  // The device is changed first and its access point switched on afterwards, both before the app
  // loads the installations. The maintenance and the log below are reached over that access point.
  switchOnGateway(app.world, Object.assign(device(1032), { modelId: 23 }));
  await openInstallations(app);
  await openGateway('Workshop', 'Old gateway');
  await app.tap(`${CARDS}.ANAGRAPHIC`);
  await app.tap('GATEWAY_INFO.FIRMWARE_VERSION');
  await app.sees('FIRMWARE_CHOOSE_UPDATE_TYPE.TITLE');
  await app.tapIcon('arrow-left');

  await app.tap('GATEWAY_INFO.MAINTENANCE');
  await app.tap('GLOBAL.DONE');
  await app.sees('QIRO_KEY_MAINTENANCE.REBOOT');
  await app.tapIcon('arrow-left');

  await app.tap('GATEWAY_INFO.EVENT_LOG');
  await app.tap('GLOBAL.DONE');
  await app.sees('SYSLOG');
  await app.tap('GLOBAL.SHARE');
  // With the `s` flag the dot also matches line breaks, so the pattern spans the whole log, from
  // the gateway's first line to the command log at its end.
  expect(await clipboard()).toMatch(/^KC001032: started\n.*command log$/s);
  await app.tapIcon('arrow-left');
  await app.sees('AUTOMATION_DETAILS.STATUS.READ_ONLY_MODE');
});

test('an installation with the id of a device can get a gateway, and a virtual automation free terminals', async () => {
  // Gives the installation the id 1032, which a device has as well. A lookup that mixes the two
  // kinds of id would take one for the other.
  for (const site of app.cloud.sites) if (site.id === 102) site.id = 1032;
  // The devices must follow the new id; otherwise the installation would be empty.
  for (const held of app.cloud.devices) if (held.siteId === 102) held.siteId = 1032;
  await openInstallations(app);
  await app.tap('Autohaus Keller');
  await app.sees('IO device');
  await app.tapIcon('add');
  await app.sees('ADD_NEW_DEVICE_DRAWER.GATEWAY');
  await chooseKind(app, 'Virtual device');
  await app.page.getByRole('radio', { name: 'Office gateway' }).click();
  await app.tap('GLOBAL.ADD');
  // Output 1 is already in use, so only output 2 may be offered.
  await app.sees(read('VIRTUAL_DEVICE_PAGE.OUTPUT', { count: '2' }));
  await app.misses(read('VIRTUAL_DEVICE_PAGE.OUTPUT', { count: '1' }));
});

test('an owner who is no technician is offered to share, edit and delete a gateway and to add devices', async () => {
  // Moves the gateway into the installation of device 1002, where this user is the owner. The next
  // test opens the same gateway in its usual place, where he may only view it.
  device(1011).siteId = device(1002).siteId;
  await openInstallations(app, OTTO);
  await openGateway('Villa Brandt', 'Office gateway');
  await app.sees(`${CARDS}.SHARE`);
  await app.tapIcon('add');
  await app.sees('ADD_NEW_DEVICE_DRAWER.TITLE');
  await app.tapIcon('close');
  await app.tapIcon('more');
  await app.sees('EDIT_DEVICE.EDIT_DATA');
  await app.sees('EDIT_DEVICE.DELETE_DEVICE');
});

test('a final user can view a gateway, but not change it', async () => {
  await openInstallations(app, OTTO);
  await openGateway('Autohaus Keller', 'Office gateway');
  await app.sees('GATEWAY_INFO.CONNECTED');
  await app.misses(`${CARDS}.SHARE`);
  // `misses` looks for texts, so the icon is counted by its test id. Hidden pages could hold one
  // too, hence the filter.
  expect(await app.page.getByTestId('add').filter({ visible: true }).count()).toBe(0);
  await app.tapIcon('more');
  await app.sees('GATEWAY_DETAILS.SETTINGS');
  await app.misses('EDIT_DEVICE.EDIT_DATA');
  await app.misses('EDIT_DEVICE.DELETE_DEVICE');
  await app.tapIcon('close');
  await app.tap(`${CARDS}.ANAGRAPHIC`);
  await app.sees('KC001011');
  expect(await app.page.getByRole('button', { name: read('GATEWAY_INFO.NAME_AND_DESCRIPTION') }).count()).toBe(0);
});

test('a card of an access-control gateway opens its screen even when a fetch fails', async () => {
  for (const id of [1021, 1023]) device(id).siteId = 104;
  await openInstallations(app);
  await openGateway('Workshop', 'Main entrance');
  await app.sees('VYKA.CONFIG_MODULE.KEYBOARD_CODE');
  await app.sees('VYKA.CONFIG_MODULE.MANAGE_CARD');

  app.cloud.faults.refuseNext('/units', 66, 'no units today');
  // Only the requests caused by the next tap are of interest.
  const asked = app.requests.length;
  await app.tap('VYKA.CONTACT_MANAGEMENT.UNIT_MANAGMENT');
  await app.sees('GLOBAL.STATUS_ERROR');
  // The title of the previous page is gone, so the screen did open although its units could not be
  // loaded.
  await app.misses('VYKA.CONFIG_MODULE.TITLE');
  expect(app.requests.slice(asked).join()).not.toContain('/contacts');
});
