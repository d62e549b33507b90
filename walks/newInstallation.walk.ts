/*
 * Walks a technician through creating and editing installations, both a local one behind the KEY
 * and a connected one with an address. The tests change the simulated phone and cloud between
 * taps: Wi-Fi, plugged board, location, camera and refused requests. They then check that the app
 * reacts on the screen and that the cloud ends up with the right data. The app is opened afresh
 * for each test in a fixed time zone, because new installations are expected to carry the zone of
 * the phone.
 */
import { boardOfModel } from '../simulator/cloud/models';
import { button, choose, dismissError, field } from './controls';
import { inSettings, openAsTechnician } from './onSite';
import { read, type WalkedApp } from './openApp';

const CHOICE = 'CONFIGURATION_DEVICE.CHOOSE_CONNECTION';
const ADD = 'CONFIGURATION_DEVICE.ADD_AUTOMATION';
const NAME = 'MODIFY_INSTALLATION.NAME_PLACEHOLDER';

let app: WalkedApp;
beforeEach(async () => {
  app = await openAsTechnician({ timezoneId: 'Europe/Vienna' });
});
afterEach(() => app.close());

test('a local installation is created only once a known board has answered on the KEY', async () => {
  // This is the simulated network itself and not a copy, so clearing `host.board` further down
  // unplugs the board for the app too.
  const host = app.phone.networks.find(({ ssid }) => ssid === 'QIRO_KEY_1234')?.host ?? {};
  await app.tap('HEADERS.CARD_ADD_INSTALLATION');
  await app.tap(`${CHOICE}.LOCAL_TITLE`);
  expect(await field(app, NAME).inputValue()).toMatch(/\d{4}/);
  await app.type(NAME, 'Mill lane');
  await app.tap('GLOBAL.NEXT');
  await app.tap(`${CHOICE}_DRAWER.GO_TO_SETTINGS`);
  // Only the id differs from a board that exists, so the id alone must lead to the error. The KEY
  // is joined while the app is hidden, as if in the phone's settings.
  await inSettings(app, () => app.joinKey({ ...boardOfModel(210), boardId: 999 }));
  await dismissError(app, 'No model found');
  await app.misses('GLOBAL.ADDRESS');

  // The phone stays in the Wi-Fi of the KEY, but nothing answers behind it any more. This must
  // give another error than an unknown board.
  host.board = undefined;
  await app.tap('GLOBAL.NEXT');
  await app.tap('GLOBAL.CONNECT');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');

  // `byHand` returns only after the simulated world has accepted the form, so the board is in
  // place before the next try.
  await app.byHand('Board behind QIRO_KEY_1234', 'Plug into a new board', { Board: 'Aare 400 (SLG24)' });
  await app.tap('GLOBAL.NEXT');
  await app.tap('GLOBAL.CONNECT');
  await app.sees('CONFIGURATION_DEVICE.CONFIRM_LOCAL_CONFIGURATION.CONFIRMED_TITLE');
  await app.tap('GLOBAL.NEXT');

  // Only one series has this board, but two of its models do.
  await app.sees('Control board SLG24');
  await app.sees('Aare');
  expect(await button(app, 'GLOBAL.ADD').isDisabled()).toBe(true);
  // The board was plugged in under the name of the Aare 400. The model that is saved must follow
  // this choice instead.
  await choose(app, `${ADD}.MODEL`, 'Aare 800');
  await app.tap('GLOBAL.ADD');
  await app.type(`${ADD}.NAME`, 'Mill gate');
  // A local automation may do without a description, whereas the form for one below a gateway then
  // disables its button.
  await app.type(`${ADD}.DESCRIPTION`, '');
  await app.tap('GLOBAL.ADD');
  await app.sees('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_AUTOMATION');
  await app.tap('GLOBAL.SKIP');
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  // Waits until the name is in the app's storage before reloading, as a browser would not give the
  // app time to save.
  await app.restart('Mill gate');

  // The installation was created on the KEY. After the restart and a new login, the stored copy
  // has to reach the cloud.
  app.leaveKey();
  await app.logIn();
  await app.until(() => app.cloud.localSites.some(({ Name }) => Name === 'Mill lane'));
  // Exactly one entry may match, so an installation that was sent twice fails here.
  expect(app.cloud.localSites.filter(({ Name }) => Name === 'Mill lane')).toMatchObject([
    { Timezone: 'Europe/Vienna', LocalDevices: [{ Name: 'Mill gate', ModelId: 212 }] },
  ]);
}, 90_000);

test('a connected installation is created with an address, and the scanner opens even without a camera', async () => {
  // A locator searches anew at each use, so it can be defined before the address page is open.
  const next = button(app, 'GLOBAL.GO_ON');
  // Both are switched off before the walk starts, so that the app meets them in that state when it
  // first needs them.
  app.phone.isLocationOn = false;
  app.phone.isCameraAllowed = false;
  await app.tap('HEADERS.CARD_ADD_INSTALLATION');
  await app.tap(`${CHOICE}.CONNECTED_TITLE`);
  await app.sees('LOCATION_SETTINGS_NOT_ENABLED.TITLE');
  await app.tap('GLOBAL.CANCEL');
  app.phone.isLocationOn = true;
  await app.type(NAME, '');
  expect(await button(app, 'GLOBAL.NEXT').isDisabled()).toBe(true);
  await app.type(NAME, 'Observatory');

  await app.tap('GLOBAL.ADDRESS');
  await app.tap('GLOBAL.CURRENT_LOCATION');
  await app.tap('Lindenallee 14');
  await app.misses('Lindenallee 12');
  expect(await next.isDisabled()).toBe(false);
  // A place without an address must not keep the address of the previous choice.
  await app.type('GLOBAL.ADDRESS', 'lindenw');
  await app.tap('Lindenwald');
  expect(await next.isDisabled()).toBe(true);
  await app.type('GLOBAL.ADDRESS', 'green');
  await app.tap('Greenwich Park, London SE10, UK');
  await next.click();
  // "lindenw" and "green" have 12 letters together. One request per key would give at least 12, so
  // the app has to wait for a pause in the typing.
  expect(app.requests.filter((address) => address.includes('/autocomplete/')).length).toBeLessThan(6);

  app.cloud.faults.refuseNext('/sites', 53);
  await app.tap('GLOBAL.NEXT');
  await dismissError(app, '');
  await app.tap('GLOBAL.NEXT');
  await app.sees('CAMERA_SETTINGS_NOT_ENABLED.TITLE');
  // A user who taps beside the drawer returns to the form, and must not create a second installation.
  await button(app, 'CAMERA_SETTINGS_NOT_ENABLED.BUTTON').hover();
  // The hover waits until the drawer's button has stopped moving. The point lies near the top left
  // of the 360 by 640 screen, outside the drawer.
  await app.page.mouse.click(20, 100);
  await app.misses('CAMERA_SETTINGS_NOT_ENABLED.TITLE');
  await app.tap('GLOBAL.NEXT');
  await app.sees('CAMERA_SETTINGS_NOT_ENABLED.TITLE');
  await app.tapIcon('close');
  await app.sees('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_QR');
  // The form was sent again after the drawer had been closed, yet only one installation may exist,
  // with the address that was chosen last.
  expect(app.cloud.sites.filter(({ name }) => name === 'Observatory')).toMatchObject([
    { address: 'Greenwich Park, London SE10, UK', latitude: 51.4769, longitude: 0, timezone: 'Europe/Vienna' },
  ]);
  expect(app.logs.join()).not.toContain('simulated-places-key');
}, 60_000);

test('an edit that the cloud refuses stays in the form, and can be saved again', async () => {
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.tap('Autohaus Keller');
  await app.tapIcon('more');
  await app.tap('EDIT_INSTALLATION.MODIFY');
  await app.type(NAME, 'Keller & Sons');
  app.cloud.faults.refuseNext('/sites/102', 53);
  await app.tap('MODIFY_INSTALLATION.BUTTON');
  await dismissError(app, '');
  await app.tap('MODIFY_INSTALLATION.BUTTON');
  await app.misses('MODIFY_INSTALLATION.TITLE_INSTALLATION');
  await app.sees('Keller & Sons');
  expect(app.cloud.sites.find(({ id }) => id === 102)?.name).toBe('Keller & Sons');

  await app.tap('Yard lights');
  // The installation's page has a "more" icon as well, so the automation's page must be visible
  // before the icon is tapped.
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  await app.tapIcon('more');
  await app.tap('EDIT_DEVICE.EDIT_DATA');
  await app.sees('MODIFY_INSTALLATION.TITLE_AUTOMATION');
  await app.type(NAME, 'Yard horn');
  await app.page.getByRole('button', { name: read('VIRTUAL_DEVICE_PAGE.ICON_PLACEHOLDER') }).click();
  await app.tap('VIRTUAL_ICONS.audio');
  await app.tap('GLOBAL.SELECT');
  await app.tap('MODIFY_INSTALLATION.BUTTON');
  await app.misses('MODIFY_INSTALLATION.TITLE_AUTOMATION');
  expect(app.cloud.devices.find(({ name }) => name === 'Yard horn')?.iconName).toBe('audio');
}, 60_000);
