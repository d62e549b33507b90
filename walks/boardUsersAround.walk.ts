/*
 * Covers the ways into and out of the board users' pages: the setup of a new automation,
 * cancelling it, and a board whose remote controls have no group. The setup tests start from
 * `addAutomation`, which stops at the question whether to configure the board now. Simulated time
 * moves when a test advances the clock, so delays and countdowns are stepped through in order.
 */
import { isListening } from '../simulator/radio';
import { gardenGateMemory } from '../simulator/seedMemories';
import { chooseKind } from './addGateway';
import { BOARD_USERS_CARD, FIELD, openBoardUsers, saveAndGoOn, seesList } from './boardUsers';
import { button, choose, untilIdle } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { boardOf, openInstallations } from './openAutomation';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

/** After adding a board without a quick setup, the app goes straight to its board users. */
const addAutomation = async () => {
  await openInstallations(app);
  await app.tap('Autohaus Keller');
  await app.page.getByTestId('more').filter({ visible: true }).waitFor();
  await app.tapIcon('add');
  await chooseKind(app, 'ADD_NEW_DEVICE_DRAWER.AUTOMATION');
  await app.sees('ADD_NEW_DEVICE_TREE.TITLE');
  await app.tap('Office gateway');
  await app.tap('GLOBAL.ADD');
  await button(app, 'Automation category').click();
  await app.tap('Industrial door');
  await app.tap('GLOBAL.CHOOSE');
  await app.sees('Control board IND400');
  await app.tap('GLOBAL.ADD');
  await app.type('CONFIGURATION_DEVICE.ADD_AUTOMATION.NAME', 'Mill door');
  await app.tap('GLOBAL.ADD');
  await app.sees('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_AUTOMATION');
  await untilIdle(app);
  // Looked up last, because the board belongs to an automation that exists only once it has been
  // added.
  return boardOf(app, 'Mill door');
};
const CONFIGURE = 'CONFIGURATION_DEVICE.CONFIRM_CONFIGURATION.CONFIRMED_BUTTON';

test('a new automation learns transmitters once its functions are fetched; cancelling opens its list', async () => {
  const board = await addAutomation();
  // The delay must be set before the setup opens the page that fetches the functions.
  app.cloud.faults.delayNext('/boardusers/info', 15_000);
  await app.tap(CONFIGURE);
  await app.tap('Remote control');
  app.phone.isCameraAllowed = false;
  await app.tap('QR code');
  await app.sees('CAMERA_SETTINGS_NOT_ENABLED.TITLE');
  await app.goBack();
  await app.tap('GLOBAL.ADD');
  await app.sees('00:20');
  // The countdown stands at its full 20 seconds, as the board is not asked to listen before the
  // functions are known.
  expect(isListening(board)).toBe(false);

  app.world.clock.advance(15_000);
  await app.until(() => isListening(board));
  // The first 15 seconds bring the delayed answer, and these 20 belong to the countdown alone.
  app.world.clock.advance(20_000);
  await app.sees('No code entered.');
  await app.tap('GLOBAL.CANCEL');
  await seesList(app, board, []);
  for (const below of ['AUTOMATION_DETAILS.SUBDESCRIPTION', 'Office gateway', 'Workshop']) {
    await untilIdle(app);
    await app.tapIcon('arrow-left');
    await app.sees(below);
  }
}, 60_000);

test('cancelling the setup deletes the remote control that the board has just learnt', async () => {
  const board = await addAutomation();
  await app.tap(CONFIGURE);
  await app.tap('GLOBAL.SKIP');
  await app.sees('CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.SKIP');
  // Cancels the question about skipping, which leads back to the choice of a transmitter.
  await app.tap('GLOBAL.CANCEL');
  await app.tap('Remote control');
  await app.tap('GLOBAL.ADD');
  await app.until(() => isListening(board));
  await app.byHand('Radio of Mill door', 'Press', { Transmitter: 'New VEX remote control' });
  await app.sees('VEX-432KA');
  expect(board.boardUsers).toHaveLength(1);
  await app.tap('GLOBAL.CANCEL');
  await app.sees(BOARD_USERS_CARD);
  // Checked without polling: the deletion has to be complete by the time the automation's page is
  // shown.
  expect(board.boardUsers).toEqual([]);
}, 60_000);

test('remote controls without a group are edited and renamed, and the menu opens the exported lists', async () => {
  // Replaces the board's memory before the app reads it for the first time.
  Object.assign(boardOf(app, 'Front gate'), gardenGateMemory());
  const board = await openBoardUsers(app);
  await app.tap('Old remote');
  await app.tapIcon('edit');
  await choose(app, 'Function', 'Close');
  await saveAndGoOn(app);
  await app.tap('Key ring');
  await app.tapIcon('edit');
  await app.type(FIELD.buttonName, 'Spare key');
  await saveAndGoOn(app);
  await seesList(app, board, ['Old remote', 'Spare key']);
  // One board user was given just a function and the other just a name. 'Close' is stored as mode
  // 5.
  expect(board.boardUsers).toMatchObject([
    { Name: 'Old remote', Mode: 5 },
    { Name: 'Spare key', Mode: 9 },
  ]);

  await app.tapIcon('more');
  await app.tap('GLOBAL.SHOW_BU_LIST');
  await app.sees('Family');
}, 60_000);
