/*
 * Walks through an installation whose automations are reached on site through a KEY. Changes are
 * made on the phone first and uploaded later, so the tests leave the installation and then wait
 * until the simulated cloud has followed. Which board the KEY is on is set in one shared object,
 * which lets a test swap the board while the app is running.
 */
import { boardOfModel } from '../simulator/cloud/models';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { back, choose, dismissError, untilSynchronised } from './controls';
import { inSettings, openAsTechnician } from './onSite';
import { read, type WalkedApp } from './openApp';

const ADD = 'CONFIGURATION_DEVICE.ADD_AUTOMATION';
const DELETED = 'DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED';
const JOIN = 'CONFIGURATION_DEVICE.CHOOSE_CONNECTION_DRAWER';

let app: WalkedApp;
beforeEach(async () => {
  app = await openAsTechnician();
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.sees('Schmitz Farm');
  // The first synchronisation must be over before the installation is opened, because none runs
  // while it is open.
  await untilSynchronised(app);
  await app.tap('Schmitz Farm');
});
afterEach(() => app.close());

const farm = () => app.cloud.localSites.find(({ Name }) => Name === 'Schmitz Farm');
/**
 * An installation whose automations are all deleted gives an empty list, a deleted installation
 * gives undefined. The waits below rely on this difference.
 */
const namesInCloud = () => farm()?.LocalDevices?.map(({ Name }) => Name);

const connect = async () => {
  await app.tap('Barn gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.CONNECT');
};

test('an automation opens only on its own board, and another board can be added as a new automation', async () => {
  // The object of the KEY's network is used directly, so setting its board below changes the
  // simulation itself.
  const key = app.phone.networks.find(({ ssid }) => ssid === KEY_SSID)?.host ?? {};
  await connect();
  await app.tap(`${JOIN}.GO_TO_SETTINGS`);
  // Barn gate belongs to another board than this one, so the app must refuse to open it.
  await inSettings(app, () => app.joinKey(boardOfModel(260)));
  await dismissError(app, 'INSTALLATION_DETAIL_PAGE.LOCAL_AUTOMATION_MISMATCH');

  key.board = undefined;
  await connect();
  await dismissError(app, 'INSTALLATION_DETAIL_PAGE.LOCAL_AUTOMATION_NO_CONNECTION');

  key.board = boardOfModel(210);
  await app.tapIcon('add');
  await app.sees('CONFIGURATION_DEVICE.CONFIRM_LOCAL_CONFIGURATION.CONFIRMED_TITLE');
  await app.tap('GLOBAL.NEXT');
  await choose(app, `${ADD}.MODEL`, 'Aare 400');
  await app.tap('GLOBAL.ADD');
  await app.type(`${ADD}.NAME`, 'Paddock gate');
  await app.tap('GLOBAL.ADD');
  await app.sees('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_AUTOMATION');
  await app.tap('GLOBAL.SKIP');
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  await back(app);

  // The phone now knows the KEY and joins it automatically. When the list of KEYs closes, the drawer that asks for the
  // board's password must stay open.
  key.board = boardOfModel(210, { password: 7 });
  app.leaveKey();
  await app.misses(KEY_SSID);
  await connect();
  await app.tap('GLOBAL.CONNECT');
  await app.sees('AUTOMATION_DETAILS.DRAWER_TITLE');
  await app.tap('GLOBAL.CANCEL');
  await app.sees('Paddock gate');

  app.leaveKey();
  await back(app);
  // Waits for the upload first, then compares the names, because the wait alone would accept two
  // wrong ones.
  await app.until(() => namesInCloud()?.length === 2);
  expect(namesInCloud()).toEqual(['Barn gate', 'Paddock gate']);
}, 120_000);

test('without the KEY an automation is renamed and deleted, then its installation, and all is uploaded', async () => {
  await app.tap('Barn gate');
  await app.tap('GLOBAL.DELETE_MODIFY');
  await app.tap('EDIT_DEVICE.EDIT_DATA');
  await app.type('MODIFY_INSTALLATION.NAME_PLACEHOLDER', 'Stable gate');
  await app.tap('MODIFY_INSTALLATION.BUTTON');
  await app.sees('Stable gate');
  // The synchronisation does not run while an installation is open.
  await back(app);
  await app.until(() => namesInCloud()?.includes('Stable gate'));
  await untilSynchronised(app);

  await app.tap('Schmitz Farm');
  await app.tap('Stable gate');
  await app.tap('GLOBAL.DELETE_MODIFY');
  await app.tap('EDIT_DEVICE.DELETE_DEVICE');
  await app.tap('GLOBAL.DELETE');
  await app.sees(read(`${DELETED}.DESCRIPTION_AUTOMATION`, { automation: 'Stable gate' }));
  await app.tap(`${DELETED}.BUTTON_DEVICE`);
  await app.sees('GLOBAL.ASSOCIATE_CLIENT');
  await app.misses('Stable gate');
  await back(app);
  // The length must be zero, not undefined: the installation itself has to survive the deletion of
  // its last automation.
  await app.until(() => namesInCloud()?.length === 0);
  await untilSynchronised(app);

  await app.tap('Schmitz Farm');
  await app.tapIcon('more');
  await app.tap('EDIT_INSTALLATION.DELETE');
  await app.tap('GLOBAL.DELETE');
  await app.tap(`${DELETED}.BUTTON_INSTALLATION`);
  await app.sees('Tennis club');
  await app.misses('Schmitz Farm');
  // The screen loses the installation before the cloud has to, so the upload of the deletion is
  // awaited separately.
  await app.until(() => !farm());
}, 120_000);

test('a user without a KEY can open the support tab, which closes the sheet', async () => {
  await app.tapIcon('add');
  await app.tap('GLOBAL.ASSISTANCE');
  // Without the selected state the query could find the tab before it has been opened.
  await app.page.getByRole('tab', { name: read('BOTTOM_TAB_BAR.SUPPORT'), selected: true }).waitFor();
  await app.misses(`${JOIN}.GO_TO_SETTINGS`);
}, 60_000);
