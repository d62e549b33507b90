/*
 * Changes, filters and deletes board users that are already stored, and compares what the app
 * shows with the simulated board's memory. Saving a remote control can take several requests, so
 * some tests refuse the one to '/groups' and check that the app goes on from what the board really
 * holds. Other tests cover users that may be viewed but not changed, and a user who appears after
 * a synchronisation. The walks start at `openBoardUsers`, whose board is read again after each
 * save or deletion.
 */
import {
  confirmDeletion,
  expectNoCodeInLogs,
  FIELD,
  openBoardUsers,
  save,
  saveAndGoOn,
  seesList,
  selectButton,
  switchButton,
  withCode,
} from './boardUsers';
import { button, choose, field, untilIdle } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { OTTO } from './people';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

const chip = (name: string) => button(app, name).click();

test('a remote control is changed button by button, renamed and deleted', async () => {
  const board = await openBoardUsers(app);
  // Shows each button as index, name and mode. The index counts from zero, so button 3 named
  // 'Shut' with mode 5 reads '2 Shut 5'. Sorting makes the result independent of the order in
  // memory.
  const buttons = () =>
    withCode(board, '5C1E07A3')
      .map(({ Code, Name, Mode }) => `${Code[1]} ${Name} ${Mode}`)
      .sort();
  await seesList(app, board, ['Otto Brandt', 'Neighbours']);
  await app.tap('Otto Brandt');
  await app.tap('On foot');
  // Nothing has been changed yet, so there is nothing to save.
  expect(await button(app, 'Save and continue').isDisabled()).toBe(true);
  await app.type(FIELD.buttonName, 'Walk');
  // A single save has to rename button 2, remove button 1 and add button 3.
  await selectButton(app, 1);
  await switchButton(app);
  await selectButton(app, 3);
  await switchButton(app);
  await app.type(FIELD.buttonName, 'Shut');
  await choose(app, 'Function', 'Close');
  await saveAndGoOn(app);
  await app.sees('Walk');
  // The renamed button keeps its mode 4, because its function was not touched.
  expect(buttons()).toEqual(['1 Walk 4', '2 Shut 5']);

  await app.tapIcon('more');
  await app.tap('Change remote control');
  await app.type(FIELD.groupName, 'Otto');
  // Refuses the renaming of the group once, so that the retry can succeed.
  app.cloud.faults.refuseNext('/groups', 120, 'no reply');
  await app.tap('GLOBAL.SAVE');
  await app.tap('GLOBAL.RETRY');
  await app.tap('GLOBAL.CONTINUE');
  await app.sees('Otto');

  await button(app, 'Delete Walk').click();
  await confirmDeletion(app);
  await app.tap('GLOBAL.CONTINUE');
  await app.sees('Shut');
  expect(await app.shows('Walk')).toBe(false);
  expect(buttons()).toEqual(['2 Shut 5']);

  await app.tapIcon('more');
  await app.tap('GLOBAL.DELETE');
  await confirmDeletion(app);
  // The message has to use the new group name, not 'Otto Brandt'.
  await app.sees('You have correctly deleted the Otto remote control. You can now return to the list of installations');
  await app.tap('Back to device users');
  await seesList(app, board, ['Neighbours']);
  expect(buttons()).toEqual([]);
  expectNoCodeInLogs(app, '5C1E07A3');
}, 60_000);

test('the chips filter the board users, and a keypad code is edited after leaving a remote control', async () => {
  const board = await openBoardUsers(app);
  await seesList(app, board, ['Otto Brandt']);
  await chip('Fixed code');
  await app.misses('Otto Brandt');
  for (const name of ['Neighbours', 'Gardener', 'Spare']) await app.sees(name);
  await app.tap('Neighbours');
  await app.tap('Right button');
  await app.sees('Configure buttons');
  await app.goBack();
  // The first page must be gone before the next back key, so that each press leaves one page.
  await app.misses('Configure buttons');
  await app.goBack();

  await chip('Keypad code');
  await app.tap('Parcel service');
  await app.tapIcon('edit');
  // The stored code 0205080A stands for 2580: the byte 0A is shown as the digit 0 in the fourth
  // cell.
  expect(await app.page.getByLabel('Code 4', { exact: true }).inputValue()).toBe('0');
  await app.type(FIELD.name, 'P');
  // Deleting the single letter leaves the name empty, which must block saving.
  await app.page.keyboard.press('Backspace');
  expect(await button(app, 'Save and continue').isDisabled()).toBe(true);
  await app.type(FIELD.name, 'Parcels');
  await choose(app, 'Function', 'Open');
  await saveAndGoOn(app);
  await seesList(app, board, ['Parcels']);
  // The user is changed in place: the code and Position 6 stay as they were.
  expect(withCode(board, '0205080A')).toMatchObject([{ Name: 'Parcels', Mode: 2, Position: 6 }]);

  await app.tap('Parcels');
  await app.tapIcon('more');
  await app.tap('GLOBAL.DELETE');
  await confirmDeletion(app);
  await app.tap('GLOBAL.CONTINUE');
  // The filter is still set after the deletion. Closing its chip brings the other kinds back,
  // leaving 7 of the 8 users.
  await button(app, 'Close Keypad code').click();
  await seesList(app, board, ['Otto Brandt']);
  expect(board.boardUsers).toHaveLength(7);
}, 60_000);

test('with connected automations a button has outputs and commands, and Lestra users are not deleted', async () => {
  const board = await openBoardUsers(app, { installation: 'Autohaus Keller', automation: 'Yard control' });
  await seesList(app, board, ['Front desk', 'Transponder keycard - Lestra']);
  await app.tap('Front desk');
  await app.tap('Both');
  await choose(app, 'Outputs', 'Output 2');
  await choose(app, 'Yard gate', 'Disabled');
  await choose(app, 'Workshop door', 'Close');
  await saveAndGoOn(app);
  // No dates are entered in this test, yet the saved user must carry both. 'Disabled' is stored as
  // null for the first automation, 'Close' as 261 for the second.
  const dates = { DateFrom: '2025-01-01T00:00:00.000Z', DateTo: '2035-12-31T23:59:00.000Z' };
  expect(board.boardUsers[1]).toMatchObject({
    Mode: 0b10_0010,
    Autom1Cmd: null,
    Autom2Cmd: 261,
    State: 0x0aaa,
    ...dates,
  });
  await app.tapIcon('arrow-left');

  await app.tap('Fire brigade');
  await app.tapIcon('edit');
  // 'Fire brigade' is a Lestra user: the name can't be edited, and the details page has no menu to
  // delete it from.
  expect(await app.page.getByLabel('Name', { exact: true }).isEditable()).toBe(false);
  await app.tap('GLOBAL.CANCEL');
  await app.sees('TRANSMITTER_DETAILS.HEADER');
  expect(await app.page.getByTestId('more').filter({ visible: true }).count()).toBe(0);
  await app.tapIcon('arrow-left');

  await app.tapIcon('more');
  await app.tap('GLOBAL.DELETE_ALL');
  await app.sees('Lestra permissions will not be deleted.');
  await confirmDeletion(app);
  await app.tap('GLOBAL.CONTINUE');
  await seesList(app, board, ['Fire brigade']);
  // Deleting the whole list spares the Lestra user, so one entry remains.
  expect(board.boardUsers).toHaveLength(1);
}, 60_000);

test('after a partly failed save a remote control is shown as stored on the board, and can be deleted', async () => {
  const board = await openBoardUsers(app);
  await seesList(app, board, ['Otto Brandt']);
  await app.tap('Otto Brandt');
  await app.tap('On foot');
  await switchButton(app);
  await selectButton(app, 3);
  await switchButton(app);
  await app.type(FIELD.buttonName, 'Shut');
  await choose(app, 'Function', 'Close');
  // The buttons are written before the request to '/groups' fails. The board has then lost 'On
  // foot' and gained 'Shut', although the save counts as failed.
  app.cloud.faults.refuseNext('/groups', 120, 'no reply');
  await save(app);
  await app.sees('No response from automation');
  await untilIdle(app);
  await app.goBack();
  await app.misses('GLOBAL.RETRY');
  await app.tap('GLOBAL.CANCEL');
  // After cancelling, the details must follow the board, not the state from before the save.
  await app.sees('Shut');
  expect(await app.shows('On foot')).toBe(false);

  await app.tapIcon('more');
  await app.tap('GLOBAL.DELETE');
  await confirmDeletion(app);
  await app.sees('Remote control correctly deleted');
  expect(withCode(board, '5C1E07A3')).toEqual([]);
}, 60_000);

test('a button added by a partly failed save is deleted from the board when it is switched off', async () => {
  const board = await openBoardUsers(app);
  await app.tap('Otto Brandt');
  await app.tap('On foot');
  await selectButton(app, 3);
  await switchButton(app);
  await app.type(FIELD.buttonName, 'Shut');
  await choose(app, 'Function', 'Close');
  app.cloud.faults.refuseNext('/groups', 120, 'no reply');
  await save(app);
  await app.sees('No response from automation');
  await untilIdle(app);
  await app.goBack();
  await app.misses('GLOBAL.RETRY');
  // The two old buttons and 'Shut', which was stored despite the error.
  expect(withCode(board, '5C1E07A3')).toHaveLength(3);
  // Button 3 is still selected. It was off when the form was opened, so the app has to know that
  // the failed save stored it, or it would stay on the board.
  await switchButton(app);
  await saveAndGoOn(app);
  await app.sees('On foot');
  expect(await app.shows('Shut')).toBe(false);
  expect(withCode(board, '5C1E07A3')).toHaveLength(2);

  // One save switches a button off and renames another one.
  await app.tap('On foot');
  await app.type(FIELD.buttonName, 'Walk');
  await selectButton(app, 1);
  await switchButton(app);
  await saveAndGoOn(app);
  await app.sees('Walk');
  // An array matches only at equal length, so this also proves that button 1 is gone.
  expect(withCode(board, '5C1E07A3')).toMatchObject([{ Name: 'Walk' }]);
}, 60_000);

test('a final user can view the board users, but not edit them', async () => {
  const board = await openBoardUsers(app, { installation: 'Autohaus Keller', automation: 'Yard control' }, OTTO);
  // Counts the icons for adding, editing and deleting that can be seen. Hidden ones are left out.
  const shownIcons = () =>
    app.page
      .getByTestId(/^(add|more|edit|delete)$/)
      .filter({ visible: true })
      .count();
  await seesList(app, board, ['Front desk']);
  expect(await shownIcons()).toBe(0);
  await app.tap('Front desk');
  await app.sees('Both');
  expect(await shownIcons()).toBe(0);
  await app.tap('Both');
  // The form opens for viewing, with its name field and switch locked.
  expect(await field(app, FIELD.buttonName).isEditable()).toBe(false);
  expect(await app.page.getByRole('switch').isDisabled()).toBe(true);
}, 60_000);

test('a remote control added on site is listed after the synchronisation', async () => {
  const board = await openBoardUsers(app, { automation: 'Garage door' });
  await seesList(app, board, ['Otto Brandt']);
  expect(await app.shows('Unnamed remote control')).toBe(false);
  await app.tap('Sync now');
  // The clock may move only after the synchronisation task exists, otherwise the minute would pass
  // before there is anything to finish.
  await app.until(() => app.cloud.tasks.some(({ deviceId }) => deviceId === 1003));
  app.world.clock.advance(60_000);
  await app.sees('Unnamed remote control');
  // Lets the remaining requests end before `afterEach` closes the app.
  await untilIdle(app);
}, 60_000);
