/*
 * Plays one long story on two phones that share a simulated world: a technician sets up a site,
 * and then its owner uses it. The helpers act on whichever phone is held in the shared variables,
 * which takePhone replaces. Most helpers start on the screen where the one before them ended, so
 * they can't be reordered or left out freely. At the end, the state of the board, the backups and
 * the logs of both phones are checked.
 */
import { CONFIRMED, chooseKind, chooseNetwork } from './addGateway';
import { FIELD, save } from './boardUsers';
import { back, button, choose, untilIdle } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { boardOf, card, deviceOf, goToAutomation, protectBoard, unlock } from './openAutomation';
import { timeOf } from './passTime';
import { CARLA, enter, TINA } from './people';
import { watchLogs } from './secrets';

const SITE = 'Old mill';
const GATE = 'Mill gate';
const KEYCODE = 'HYL0000100000000';
const WIFI_KEY = 'office77';
const BOARD_PASSWORD = '7093';
/** The code of the "New remote control" on the simulated world's page */
const REMOTE_CODE = '9C3F51E2';

const adding = (key: string) => `CONFIGURATION_DEVICE.ADD_AUTOMATION.${key}`;
/**
 * Builds a full text key, for example "CONFIGURATION_DEVICE.QUICK_SETUP.TIMES_SETUP" from
 * "TIMES_SETUP".
 */
const setup = (key: string) => `CONFIGURATION_DEVICE.QUICK_SETUP.${key}`;

let app: WalkedApp;
let time: ReturnType<typeof timeOf>;
/**
 * Holds each phone that was taken, since the variable above only knows the latest one and both
 * have to be closed.
 */
const phones: WalkedApp[] = [];
const logs = watchLogs();

/**
 * Makes a new phone the current one, together with the clock that belongs to it. Without an
 * argument the phone gets a world of its own; with the world of another phone, it joins that one.
 * Registering it with the logs here lets the last check of the test cover both phones.
 */
const takePhone = async (secondPhoneIn?: WalkedApp['world']) => {
  app = await openApp({ hasMovableClock: true, timezoneId: 'Europe/Berlin', secondPhoneIn });
  time = timeOf(app);
  phones.push(app);
  logs.add(app);
};

afterEach(async () => {
  for (const phone of phones) await phone.close();
});

const createInstallation = async () => {
  await app.tap('HEADERS.CARD_ADD_INSTALLATION');
  await app.tap('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.CONNECTED_TITLE');
  await app.type('MODIFY_INSTALLATION.NAME_PLACEHOLDER', SITE);
  await app.tap('GLOBAL.NEXT');
};

const connectGateway = async () => {
  await app.sees('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_QR');
  await app.byHand(KEYCODE, 'Show to the camera');
  await app.tap('GLOBAL.DONE');
  // The code must be gone before the next scanner opens, which would read it again.
  await app.until(() => !app.phone.codeInView);
  await chooseNetwork(app, 'Office');
  await app.tap('GLOBAL.CONNECT');
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', WIFI_KEY);
  await app.tap('GLOBAL.CONNECT');
  // The pending status is awaited before the clock is moved, so the time passes while the gateway
  // is being connected.
  await app.sees('GATEWAY_STATUSES.PENDING');
  await time.passUntil(CONFIRMED);
};

const addAutomation = async () => {
  await app.tap('GATEWAY_CONNECTION_CONFIRMED.ADD_DEVICE');
  await chooseKind(app, 'ADD_NEW_DEVICE_DRAWER.AUTOMATION');
  // The options are picked by their displayed text, so the key of the product is turned into text
  // first.
  await choose(app, adding('PRODUCT'), read('DEVICES.SLIDING_GATE'));
  await choose(app, adding('SERIES'), 'Aare');
  await choose(app, adding('MODEL'), 'Aare 800');
  await choose(app, adding('BOARD'), 'Control board SLG36');
  await app.tap('GLOBAL.ADD');
  await app.type(adding('NAME'), GATE);
  await app.tap('GLOBAL.ADD');
  await time.passUntil('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_AUTOMATION');
};

const runQuickSetup = async () => {
  await app.tap('CONFIGURATION_DEVICE.CONFIRM_CONFIGURATION.CONFIRMED_BUTTON');
  await app.tap('GLOBAL.OK_UNDERSTOOD');
  await choose(app, 'Opening direction', 'Left');
  // Each page has the same button to continue. Waiting for the page's own title keeps a tap from
  // hitting the button of the page before.
  for (const page of ['PLANT_SETUP', 'SAFETY_SETUP', 'TIMES_SETUP']) {
    await app.sees(setup(page));
    await app.tap('GLOBAL.CONTINUE');
  }
  await app.tapIcon('play');
  await time.passUntil(setup('CALIBRATION_SUCCESS_TITLE'));
  await app.tap('GLOBAL.CONTINUE');
};

const learnRemote = async () => {
  await app.tap('Remote control');
  await app.tap('GLOBAL.ADD');
  // Matches a displayed time from 00:00 to 00:19. The remote control is pressed only after it
  // appears, when the app is already listening for a transmitter.
  await app.page.getByText(/^00:[01]\d$/).waitFor();
  await app.byHand(`Radio of ${GATE}`, 'Press', { Transmitter: 'New remote control, button 1' });
  // The group name and the button name come back as GroupName and Name of the board user in the
  // final check.
  await app.type(FIELD.groupName, 'Carla');
  await app.type(FIELD.buttonName, 'Car');
  await choose(app, 'Function', 'Open');
  await save(app);
  await app.sees('Remote control configured successfully');
  await app.tap('GLOBAL.CONTINUE');
  await app.sees('1 stored');
  await back(app);
};

const addTimer = async () => {
  await app.tap(card('TIMER'));
  await app.tap('TIMER.TIMINGS');
  await app.tap('TIMER.ADD_TIMING');
  await choose(app, 'Select function', 'Open');
  await app.tap('GLOBAL.SAVE');
  // No times are entered, so these are the ones the form proposes. The final check expects them as
  // StartHour 9 and EndHour 18.
  await app.sees('From 09:00 to 18:00');
  await untilIdle(app);
  await app.goBack();
  await app.sees('1/8 timers used');
  await back(app);
  await back(app);
};

const makeBackup = async () => {
  await app.tap(card('BACKUP'));
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await app.tap('GLOBAL.EXECUTE_BACKUP');
  await app.sees('MODIFY_AUTOMATION_SAFETY_INPUTS.TITLE');
  await button(app, 'GLOBAL.EXECUTE_BACKUP').click();
  await app.sees('EXECUTE_BACKUP_RESULT.SUCCESS.TITLE');
  await app.tap('GENERIC_ERROR_DRAWER.AUTOMATION');
};

const handOver = async () => {
  await back(app);
  await app.tap('USER_CARD.NO_ASSOCIATE');
  await app.tap('CONTACTS_LIST.NO_CLIENT_BUTTON');
  await app.type('*Name', 'Carla');
  await app.type('*Surname', 'Jansen');
  await app.type('CREATE_NEW_ASSOCIATE_CLIENT.EMAIL_PLACEHOLDER', CARLA.username);
  await app.tap('GLOBAL.CONTINUE');
  await app.tap('CONTACT_DETAIL.BUTTON_TRANSFER');
  // The transfer must be pending before it can be accepted on the simulated world's page. Carla's
  // own phone doesn't exist yet at this point.
  await app.sees('CONTACT_DETAIL.TRANSFER_PENDING');
  await app.byHand(`1. to ${CARLA.username}`, 'Accept transfer');
};

const openGate = async () => {
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await goToAutomation(app, { installation: SITE, automation: GATE });
  // Needs the password that protectBoard set on the technician's phone.
  await unlock(app, BOARD_PASSWORD);
  await app.tap(card('COMMANDS'));
  await app.tap('Open');
  await time.passUntil('Opening', 11);
};

test('a technician puts a new site into service and hands it over; its owner opens the gate', async () => {
  await takePhone();
  await enter(app, TINA);
  await createInstallation();
  await connectGateway();
  await addAutomation();
  await runQuickSetup();
  await learnRemote();
  await addTimer();
  await makeBackup();
  // The password comes after the other work on the board, because none of those steps unlocks it.
  await protectBoard(app, BOARD_PASSWORD);
  await handOver();

  // From here on, app and time belong to Carla's phone. It has to join the same world, or it would
  // not know the site that was handed over.
  await takePhone(app.world);
  await enter(app, CARLA);
  await openGate();

  // Further fields are ignored, but the arrays must have the same length: exactly one board user
  // and one timer.
  expect(boardOf(app, GATE)).toMatchObject({
    settings: { 211: 0 },
    boardUsers: [{ GroupName: 'Carla', Name: 'Car', Code: expect.stringContaining(REMOTE_CODE) }],
    timers: [{ StartHour: 9, EndHour: 18 }],
  });
  expect(app.cloud.backups.filter(({ deviceId }) => deviceId === deviceOf(app, GATE).id)).toHaveLength(1);

  logs.expectNoSecret(TINA.password, CARLA.password, WIFI_KEY, BOARD_PASSWORD, KEYCODE, REMOTE_CODE);
}, 240_000);
