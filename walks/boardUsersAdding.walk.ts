/*
 * Adds remote controls, transponders and keypad codes to the simulated board by radio, by typing
 * and by scanning a label. In the radio flow the board stores a transmitter as soon as it learns
 * it, before the user has named it, so leaving the form has to delete it again unless it was
 * saved. The tests therefore compare the pages with `board.boardUsers`, which they also change
 * directly to stand for events outside the app. `holdButton` has to come before the tap that makes
 * the board listen, a press by hand after it.
 */
import { holdButton, isListening } from '../simulator/radio';
import {
  BOARD_USERS_CARD,
  expectNoCodeInLogs,
  FIELD,
  openBoardUsers,
  save,
  saveAndGoOn,
  seesList,
  selectButton,
  startAdding,
  switchButton,
  withCode,
} from './boardUsers';
import { button, choose, dismissError, untilIdle } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { goOffline } from './people';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

/**
 * Matches 00:00 to 00:19. A countdown still standing at 00:20 does not match, so this waits until
 * it has really begun to run.
 */
const countdownRuns = () => app.page.getByText(/^00:[01]\d$/).waitFor();

const LEARNT = 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.RADIO_LOCAL_SUBTITLE';

test('going back deletes a remote control that the board has just learnt, but not a saved one', async () => {
  const board = await openBoardUsers(app);
  await startAdding(app, 'Remote control');
  await app.tap('GLOBAL.ADD');
  // A press before the board listens would be missed.
  await app.until(() => isListening(board));
  await app.byHand('Radio of Front gate', 'Press', { Transmitter: 'New remote control, button 2' });
  await app.sees(LEARNT);
  expect(withCode(board, '9C3F51E2')).toHaveLength(1);
  await app.goBack();
  // The deletion runs after the page has been left, so the memory is polled.
  await app.until(() => withCode(board, '9C3F51E2').length === 0);

  // The same transmitter again, now held down, so the board learns it once it listens. The first
  // two digits are the button counted from zero: 01 is button 2.
  holdButton(board, { Type: 64, TypeDescription: 'VEX44DWL', Code: '01000000009C3F51E2' });
  await app.tap('GLOBAL.ADD');
  await app.sees(LEARNT);
  expect(await button(app, 'Save and continue').isDisabled()).toBe(true);
  await app.type(FIELD.groupName, 'Greta');
  await app.type(FIELD.buttonName, 'Bicycle');
  await choose(app, 'Function', 'Open');
  await choose(app, 'Model', 'VEX42DWL');
  await save(app);
  await app.sees('Remote control configured successfully');
  // 'Open' is stored as mode 2, and the chosen model replaces the learnt VEX44DWL.
  const saved = [{ Name: 'Bicycle', GroupName: 'Greta', Mode: 2, TypeDescription: 'VEX42DWL' }];
  expect(withCode(board, '9C3F51E2')).toMatchObject(saved);

  await untilIdle(app);
  await app.goBack();
  await seesList(app, board, ['Greta', 'Otto Brandt']);
  // `seesList` has waited until the app is idle, so a deletion sent by mistake would show here.
  expect(withCode(board, '9C3F51E2')).toMatchObject(saved);
  expectNoCodeInLogs(app, '9C3F51E2');
}, 60_000);

test('a learnt remote control that could not be deleted stays in the list, where it can be named', async () => {
  const board = await openBoardUsers(app);
  holdButton(board);
  await startAdding(app, 'Remote control');
  await app.tap('GLOBAL.ADD');
  await app.sees(LEARNT);
  // Without a connection the deletion on leaving the form fails, and the learnt remote control
  // stays on the board.
  await goOffline(app);
  await app.tapIcon('arrow-left');
  await dismissError(app, 'NO_CONNECTION_TOAST');
  await app.context.setOffline(false);
  // Leaving works now. Waiting for each title keeps the next tap from hitting the page that is
  // just being left.
  for (const title of ['CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.RADIO_TITLE', 'TRANSMITTER_LIST.TITLE']) {
    await app.tapIcon('arrow-left');
    await app.sees(title);
  }
  await app.sees('Unnamed remote control');
  // The list is left and opened anew, to show that the entry does not depend on the pages visited
  // before.
  await app.tapIcon('arrow-left');
  await app.tap(BOARD_USERS_CARD);
  await seesList(app, board, ['Unnamed remote control']);
  await app.tap('Unnamed remote control');
  await app.tap('Unnamed button');
  await app.type(FIELD.groupName, 'Greta');
  await app.type(FIELD.buttonName, 'Bicycle');
  await saveAndGoOn(app);
  await app.sees('Greta');
  expect(withCode(board, '9C3F51E2')).toMatchObject([{ Name: 'Bicycle', GroupName: 'Greta' }]);
}, 60_000);

test('going back deletes no remote control that was saved, even if the answer was lost or somebody else saved it', async () => {
  const board = await openBoardUsers(app);
  holdButton(board);
  await startAdding(app, 'Remote control');
  await app.tap('GLOBAL.ADD');
  await app.sees(LEARNT);
  await app.type(FIELD.buttonName, 'Bicycle');
  // The save reaches the board but its answer does not reach the app, which shows an error for a
  // name that is in fact stored.
  app.cloud.faults.loseAnswerTo('/boardusers?');
  await save(app);
  await dismissError(app, 'GLOBAL.GENERIC_ERROR_TOAST');
  await app.tapIcon('arrow-left');
  await app.sees('GLOBAL.ADD');
  // Gives a mistaken deletion the time to reach the board before the check.
  await untilIdle(app);
  expect(withCode(board, '9C3F51E2')).toMatchObject([{ Name: 'Bicycle' }]);

  // Removes the last board user, the one just learnt, so that the same transmitter can be learnt
  // once more.
  board.boardUsers.splice(-1);
  holdButton(board);
  await app.tap('GLOBAL.ADD');
  await app.sees(LEARNT);
  // Names the board user behind the app's back, as another person would. The form still takes it
  // for unnamed, yet going back must keep it.
  Object.assign(withCode(board, '9C3F51E2')[0], { Name: 'Moped' });
  await app.tapIcon('arrow-left');
  await app.sees('GLOBAL.ADD');
  await untilIdle(app);
  expect(withCode(board, '9C3F51E2')).toMatchObject([{ Name: 'Moped' }]);
}, 60_000);

test('a transponder that the board does not learn shows the reason, and can be tried again', async () => {
  const board = await openBoardUsers(app);
  await startAdding(app, 'Transponder keycard');
  await app.tap('GLOBAL.ADD');
  await app.until(() => isListening(board));
  await countdownRuns();
  // Time skipped before the countdown runs would not count towards its 20 seconds, hence the two
  // waits above.
  app.world.clock.advance(20_000);
  await app.sees('No code entered.');

  await app.tap('GLOBAL.RETRY');
  await app.until(() => isListening(board));
  await app.byHand('Radio of Front gate', 'Press', { Transmitter: 'Place 8: Cleaning' });
  await app.sees('Code already stored at position: 8.');

  const transponder = { Type: 5, TypeDescription: 'KWV01', Code: '000000000B61F83D95' };
  // The board holds 8 users, so 8 places leave no room. The 9 places set further down leave room
  // for exactly one more.
  board.boardUserPlaces = 8;
  holdButton(board, transponder);
  await app.tap('GLOBAL.RETRY');
  await app.sees('Memory full. Cannot add.');

  // The back key closes the drawer, but can't leave the screen itself.
  await app.goBack();
  await app.misses('GLOBAL.RETRY');
  await app.tap('GLOBAL.CANCEL');
  await seesList(app, board, ['Otto Brandt']);

  board.boardUserPlaces = 9;
  holdButton(board, transponder);
  await startAdding(app, 'Transponder keycard');
  await app.tap('GLOBAL.ADD');
  await app.type(FIELD.name, 'Gardener’s card');
  await saveAndGoOn(app);
  // Without names this still checks the number stored and waits until the app is idle.
  await seesList(app, board, []);
  expect(withCode(board, '0B61F83D95')).toMatchObject([{ Name: 'Gardener’s card', Mode: 9, Type: 5 }]);
}, 60_000);

test('a keypad code is typed, also after a learnt code was discarded', async () => {
  const board = await openBoardUsers(app);
  holdButton(board, { Type: 4, Code: '000000000004070101' });
  await startAdding(app, 'Keypad code');
  await app.tap('GLOBAL.ADD');
  await app.sees('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.KEYBOARD_SUBTITLE');
  await app.tapIcon('arrow-left');
  // The discarded code must be gone from the board, which brings it back to its 8 users, before
  // another one is entered.
  await app.until(() => board.boardUsers.length === 8);

  await app.tap('Manual');
  await app.tap('GLOBAL.ADD');
  await app.type(FIELD.name, 'Baker');
  await choose(app, 'Function', 'Open');
  const cell = (number: number) => app.page.getByLabel(`Code ${number}`, { exact: true });
  // Each cell holds one digit and an empty cell adds nothing: 2, 5, 8, 0 and four empty cells give
  // '2580'.
  const typed = async () => (await Promise.all([1, 2, 3, 4, 5, 6, 7, 8].map((at) => cell(at).inputValue()))).join('');
  const touchField = () => cell(1).locator('..').click();
  await touchField();
  // The letter is dropped without leaving a gap between the digits.
  await app.page.keyboard.type('25x80');
  expect(await typed()).toBe('2580');
  await save(app);
  // Places are shown counted from one, so the user with Position 6 is reported as 7.
  await app.sees('Code already stored at position: 7.');
  await app.goBack();

  await touchField();
  // After the field is touched, the first Backspace removes no digit. The second one removes the
  // last digit.
  await app.page.keyboard.press('Backspace');
  expect(await typed()).toBe('2580');
  await app.page.keyboard.press('Backspace');
  expect(await typed()).toBe('258');
  await touchField();
  await app.page.keyboard.type('10');
  await saveAndGoOn(app);
  await seesList(app, board, []);
  // Each digit takes one byte and 0 is stored as 0A, so 25810 becomes 02 05 08 01 0A, filled up
  // with zeros on the left to 18 characters.
  expect(board.boardUsers.at(-1)).toMatchObject({ Code: '00000000020508010A', Name: 'Baker', Type: 4, Mode: 2 });
  expectNoCodeInLogs(app, '0205080A', '020508010A');
}, 60_000);

test('scanned labels add a transponder and remote controls, and a label of something else shows an error', async () => {
  const board = await openBoardUsers(app);
  const scan = async (kind: Parameters<typeof startAdding>[1], Label: string) => {
    await app.byHand('Label of a transmitter', 'Show to the camera', { Label });
    await startAdding(app, kind);
    await app.tap('QR code');
  };

  app.phone.codeInView = 'https://example.com';
  await startAdding(app, 'Transponder keycard');
  await app.tap('QR code');
  await app.sees('GLOBAL.ERRORS.NO_QR_DATA');
  // The new label is in view before the error is closed, so the scanner reads it at once. Its
  // parts become type 5, the code padded with zeros, and the model KWV01.
  app.phone.codeInView = '05_0B61F83D95_1_KWV01';
  await app.goBack();
  await app.type(FIELD.name, 'Card');
  await choose(app, 'Function', 'Open');
  await saveAndGoOn(app);
  expect(withCode(board, '000000000B61F83D95')).toMatchObject([{ Name: 'Card', Type: 5, TypeDescription: 'KWV01' }]);

  await scan('Remote control', 'New remote control with four buttons');
  await app.type(FIELD.groupName, 'Greta');
  await app.type(FIELD.buttonName, 'Car');
  await choose(app, 'Function', 'Open');
  await switchButton(app);
  // A remote control needs at least one active button. Switching it on again brings back the name
  // and function typed before.
  expect(await button(app, 'Save and continue').isDisabled()).toBe(true);
  await switchButton(app);
  await selectButton(app, 3);
  await switchButton(app);
  await app.type(FIELD.buttonName, 'Shut');
  expect(await button(app, 'Save and continue').isDisabled()).toBe(true);
  await choose(app, 'Function', 'Close');
  // One request is refused and repeated by the retry. The button that went through is stored
  // first, which is why 'Shut' precedes 'Car' below.
  app.cloud.faults.refuseNext('/boardusers?', 120, 'no reply');
  await save(app);
  await app.sees('No response from automation');
  await app.tap('GLOBAL.RETRY');
  await app.tap('GLOBAL.CONTINUE');
  await seesList(app, board, []);
  expect(withCode(board, '9C3F51E2')).toMatchObject([
    { Code: '02000000009C3F51E2', Name: 'Shut', Mode: 5, GroupName: 'Greta' },
    { Code: '00000000009C3F51E2', Name: 'Car', Mode: 2, GroupName: 'Greta' },
  ]);

  await scan('Remote control', 'Remote control of Otto Brandt');
  // Button 4 has the prefix 03. It joins the two stored buttons and takes over their group name,
  // which is not typed here.
  await selectButton(app, 4);
  await switchButton(app);
  await app.type(FIELD.buttonName, 'Shut');
  await choose(app, 'Function', 'Close');
  await saveAndGoOn(app);
  await seesList(app, board, ['Otto Brandt']);
  expect(withCode(board, '5C1E07A3').map(({ Code, GroupName }) => [Code.slice(0, 2), GroupName])).toEqual([
    ['00', 'Otto Brandt'],
    ['01', 'Otto Brandt'],
    ['03', 'Otto Brandt'],
  ]);
}, 90_000);
