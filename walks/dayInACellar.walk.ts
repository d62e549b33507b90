/*
 * Plays one long scenario in which each step builds on the state left by the one before. A phone
 * downloads firmware, goes offline, sets up an installation and its gate through the KEY, and is
 * restarted; back online, it syncs its work to the cloud, from which a second phone in the same
 * simulated world reads it. The helpers act on the shared `app`, which `takePhone` replaces, so
 * the same helper drives whichever phone was opened last. Most of them end on the screen where the
 * next one begins, so their order can't be changed freely.
 */
import { releaseOf } from '../simulator/cloud/firmwareFiles';
import { firmwareFiles } from '../simulator/onSite/boardLibrary/firmwareCalls';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { FACTORY_PASSWORD } from '../simulator/onSite/wifiDevice';
import { RENAME, saveName } from './backups';
import { BOARD_USERS_CARD, FIELD, saveAndGoOn, startAdding } from './boardUsers';
import { back, button, choose, untilIdle } from './controls';
import { downloadFirmware, inSettings } from './onSite';
import { openApp, read, type WalkedApp } from './openApp';
import { card, protectBoard, typeValue, unlock } from './openAutomation';
import { enter, TINA } from './people';
import { watchLogs } from './secrets';
import { SUCCEEDED, watchToasts } from './toasts';

const SITE = 'Brewery';
const GATE = 'Cellar gate';
const BOARD_PASSWORD = '7093';
/** The codes of the "New remote control" on the simulated world's page, and of the remote control added by its label */
const REMOTE_CODES = ['9C3F51E2', '71AD08B6'];

const adding = (key: string) => `CONFIGURATION_DEVICE.ADD_AUTOMATION.${key}`;

let app: WalkedApp;
/**
 * `app` points to the phone opened last, so this list is what lets `afterEach` close the first
 * phone as well, even if the test fails halfway.
 */
const phones: WalkedApp[] = [];
const logs = watchLogs();
afterEach(async () => {
  for (const phone of phones) await phone.close();
});

/**
 * Called without a world for the first phone and with the first phone's world for the second. It
 * has to run before any other helper, because they all use `app`. The log watch begins before the
 * login, so that what is logged while the password is typed is covered too.
 */
const takePhone = async (secondPhoneIn?: WalkedApp['world']) => {
  app = await openApp({ timezoneId: 'Europe/Berlin', secondPhoneIn });
  phones.push(app);
  logs.add(app);
  await enter(app, TINA);
};

/**
 * Waits for the title to be in the page, not for it to be visible: 'attached' is also fulfilled by
 * an element that is hidden.
 */
const untilConnectionIs = (title: 'ONLINE_TITLE' | 'OFFLINE_TITLE') =>
  app.page
    .getByTestId('connection-bar')
    .getByText(read(`INFO_CONNECTION.${title}`))
    .waitFor({ state: 'attached' });

/**
 * Mobile data and Wi-Fi both have to go before the app can report that it is offline. The new
 * board is plugged in afterwards, so everything done with it happens without internet.
 */
const goDownstairs = async () => {
  await app.byHand('Mobile data', 'Switch off');
  await app.byHand('Wi-Fi Office', 'Leave');
  await untilConnectionIs('OFFLINE_TITLE');
  await app.byHand(`Board behind ${KEY_SSID}`, 'Plug into a new board', { Board: 'Aare 400 (SLG24)' });
};

const createInstallation = async () => {
  await app.tap('BOTTOM_TAB_BAR.HOME');
  await app.tap('HEADERS.CARD_ADD_INSTALLATION');
  await app.tap('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.LOCAL_TITLE');
  await app.type('MODIFY_INSTALLATION.NAME_PLACEHOLDER', SITE);
  await app.tap('GLOBAL.NEXT');
  await app.tap('CONFIGURATION_DEVICE.CHOOSE_CONNECTION_DRAWER.GO_TO_SETTINGS');
  // The join is handed to `inSettings` as a callback, because it has to happen while the user is
  // in the phone's settings, between leaving the app and returning to it.
  await inSettings(app, () => app.byHand(`Wi-Fi ${KEY_SSID}`, 'Join'));
  await app.sees('CONFIGURATION_DEVICE.CONFIRM_LOCAL_CONFIGURATION.CONFIRMED_TITLE');
  await app.tap('GLOBAL.NEXT');

  await app.sees('Control board SLG24');
  await choose(app, adding('MODEL'), 'Aare 400');
  await app.tap('GLOBAL.ADD');
  await app.type(adding('NAME'), GATE);
  await app.tap('GLOBAL.ADD');
  await app.sees('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_AUTOMATION');
  await app.tap('GLOBAL.SKIP');
};

const setParameter = async () => {
  await app.tap(card('CONFIGURATION_PARAMETERS'));
  await app.tap('GLOBAL.OK_UNDERSTOOD');
  await app.tap('Times');
  await typeValue(app, 'Pre-flashing', '3.5');
  await app.tap('GLOBAL.SAVE');
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  // The screen takes 3.5 and the board holds 7, so one step of the stored value is 0.5. Waiting
  // for the board's own setting proves that the value arrived there, which the screen alone would
  // not show.
  await app.until(() => app.phone.host?.board?.settings[23] === 7);
  await untilIdle(app);
  await leaveParameters();
};

/**
 * Goes back twice, from the group to the list of groups and from there to the automation. Waiting
 * for 'Motion' in between keeps the second step back from being made while the first is still
 * under way.
 */
const leaveParameters = async () => {
  await back(app);
  await app.sees('Motion');
  await backToAutomation();
};

const backToAutomation = async () => {
  await back(app);
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
};

/**
 * Expects the form for a new remote control to be open already, whichever way it was reached. It
 * ends once the group's name is shown, which proves that saving has led back to the list.
 */
const nameRemote = async (group: string, name: string) => {
  await app.type(FIELD.groupName, group);
  await app.type(FIELD.buttonName, name);
  await choose(app, 'Function', 'Open');
  await saveAndGoOn(app);
  await app.sees(group);
};

const addRemotes = async () => {
  await app.tap(BOARD_USERS_CARD);
  await app.sees('0 stored');
  await startAdding(app, 'Remote control');
  await app.tap('GLOBAL.ADD');
  // Matches the times from 00:00 to 00:19. The button of the remote control is pressed once such a
  // time is on the screen, so the press can't come before the app is waiting for it.
  await app.page.getByText(/^00:[01]\d$/).waitFor();
  await app.byHand('Radio of the board behind the KEY', 'Press', { Transmitter: 'New remote control, button 1' });
  await nameRemote('Brewer', 'Forklift');

  // The label is put before the camera first, so that a code is already there when the scanner
  // opens.
  await app.byHand('Label of a transmitter', 'Show to the camera', { Label: 'New remote control with two buttons' });
  await startAdding(app, 'Remote control');
  await app.tap('QR code');
  await nameRemote('Drayman', 'Lorry');
  await backToAutomation();
};

const makeBackup = async () => {
  await app.tap(card('BACKUP'));
  await app.tap('GLOBAL.CONTINUE');
  await app.tap('GLOBAL.EXECUTE_BACKUP');
  await app.tap(RENAME);
  await saveName(app, 'Before the update');
  await button(app, 'GLOBAL.EXECUTE_BACKUP').click();
  await app.tap('GENERIC_ERROR_DRAWER.AUTOMATION');
};

const updateFirmware = async () => {
  // The watch is set up before the update starts, so that the success toast can't come and go
  // unnoticed.
  const { untilTold } = await watchToasts(app);
  await app.tap(card('FIRMWARE_UPGRADE'));
  await app.tap('FW_SLG24_2.5.0.bin');
  await app.tap('GLOBAL.UPDATE');
  await untilTold(SUCCEEDED);
  await app.misses('FW_SLG24_2.5.0.bin');
  await untilIdle(app);
  await backToAutomation();
};

/**
 * Works from the list of installations. The drawer that opens after the tap on the gate offers
 * both modes, and the caller picks the one to go on with.
 */
const openGate = async (mode: 'CONNECT' | 'READ_ONLY') => {
  await app.tap(SITE);
  await app.tap(GATE);
  await app.tap(`AUTOMATION_READ_ONLY_DRAWER.${mode}`);
};

const seesRemotes = async () => {
  await app.tap(BOARD_USERS_CARD);
  await app.sees('Brewer');
  await app.sees('Drayman');
  await untilIdle(app);
  await backToAutomation();
};

const seesBackup = async () => {
  await app.tap(card('BACKUP'));
  await app.tap('GLOBAL.CONTINUE');
  await app.tap('GLOBAL.SHOW_BACKUP');
  await app.sees('Before the update');
  await backToAutomation();
};

const seesParameter = async () => {
  await app.tap(card('CONFIGURATION_PARAMETERS'));
  await app.tap('Times');
  // Without `exact`, a value such as 13.5 would be accepted too.
  await app.page.getByText('3.5', { exact: true }).waitFor();
  await leaveParameters();
};

test('work in a cellar without internet survives a restart of the app, and is synced to a second phone', async () => {
  await takePhone();
  // Has to come before going downstairs: the update later takes its file from the phone, which has
  // no internet by then.
  await downloadFirmware(app);
  await goDownstairs();
  await createInstallation();
  await setParameter();
  await addRemotes();
  await makeBackup();
  await updateFirmware();
  await protectBoard(app, BOARD_PASSWORD);
  const board = app.phone.host?.board;
  // The board is examined directly, independently of what the app shows. The password is typed as
  // text but held as the number 7093, and the two board users are the two remote controls added
  // above.
  expect(board).toMatchObject({ versions: { firmware: '2.5.0' }, password: 7093, boardUsers: { length: 2 } });
  expect(releaseOf((board && firmwareFiles.get(board)) ?? Buffer.of())).toMatchObject({ file: 'FW_SLG24_2.5.0.bin' });

  // The phone is still offline here, so the login, the names of the remote controls and the backup
  // have to work without the cloud.
  await app.restart('Drayman');
  await app.logIn();
  await app.sees(KEY_SSID);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await openGate('CONNECT');
  await unlock(app, BOARD_PASSWORD);
  await seesRemotes();
  await seesBackup();

  await app.byHand('Wi-Fi Office', 'Join');
  await app.tap('AUTOMATION_OFFLINE_DRAWER.BUTTON');
  await app.sees(GATE);
  await back(app);
  // The second phone may be opened only after this: until the site has reached the cloud, there is
  // nothing for that phone to fetch.
  await app.until(() => app.cloud.localSites.some(({ Name }) => Name === SITE));

  // The argument is evaluated before `takePhone` replaces `app`, so this still passes the first
  // phone's world.
  await takePhone(app.world);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.sees(SITE);
  await untilConnectionIs('ONLINE_TITLE');
  // This phone has not joined the KEY yet, so the parameter it shows can't have been read from the
  // board over the KEY's Wi-Fi.
  await openGate('READ_ONLY');
  await seesParameter();

  // Remote controls and backups can't be opened in read-only mode, so the phone joins the KEY. The names come from the
  // cloud: the board stores none.
  await back(app);
  await app.byHand(`Wi-Fi ${KEY_SSID}`, 'Join');
  await app.sees(KEY_SSID);
  await app.tap(GATE);
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.CONNECT');
  await unlock(app, BOARD_PASSWORD);
  await seesRemotes();
  await seesBackup();

  // Comes last so that it covers the logs of both phones over the whole scenario.
  logs.expectNoSecret(TINA.password, FACTORY_PASSWORD, 'office77', BOARD_PASSWORD, ...REMOTE_CODES);
}, 300_000);
