/*
 * Imports a cloud list of board users onto the board while the phone is joined to the simulated
 * KEY, then checks the board's memory, the toasts and what reaches the cloud afterwards. Calls to
 * the board pass through `app.world.boardLink`, where a test arranges a refusal, an exception or a
 * held answer before the tap that triggers the call. A held call keeps the import in progress
 * until `release`, which lets a test abort it or lose the connection midway.
 */
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { BOARD_USERS, barnGateInCloud, goOnline, LISTS, openListMenu, RENAME, saveName } from './backups';
import { back, button, choose, dismissError } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { openAutomationOnKey } from './openAutomation';
import { watchToasts } from './toasts';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

const IMPORT = `${LISTS}.IMPORT_LOCAL_BU_DRAWER`;

/** Adds enough board users to make the app send the list to the board in several steps. */
const lengthenCaretakers = () => {
  // This is the simulated cloud's own array, so both callers lengthen it before `chooseCaretakers`
  // lets the app open the list.
  const { boardUsers } = app.cloud.boardUserLists[0];
  for (let Position = 3; Position < 25; Position += 1) {
    // `Position + 10` runs from 13 to 34. It keeps two digits, so the 22 added codes are distinct
    // and have 18 characters each.
    const Code = `0000000000${Position + 10}C07E00`;
    boardUsers.push({ ...boardUsers[0], Position, Name: `Helper ${Position}`, Code });
  }
  return boardUsers;
};

/**
 * Stops just before the import button, so that a caller can still arrange failures. The returned
 * board gives access to the memory that the import writes to.
 */
const chooseCaretakers = async () => {
  const board = await openAutomationOnKey(app);
  await app.tap(BOARD_USERS);
  await app.sees('Farm');
  await openListMenu(app, 'GLOBAL.IMPORT_BU_LIST');
  await choose(app, `${LISTS}.PLACEHOLDER_BU_LIST`, 'Caretakers');
  return board;
};

test('on the KEY a list is imported with its names, and a refused, failed or aborted import is repeated', async () => {
  const toasts = await watchToasts(app);
  const { boardLink } = app.world;
  // The expected result is 'Tractor' followed by the names of the list, in this order. The cloud
  // is compared with it at the end.
  const names = ['Tractor', ...lengthenCaretakers().map(({ Name }) => Name)];
  const board = await chooseCaretakers();
  await app.sees(`${LISTS}.COMPATIBLE`);

  boardLink.refuseNext('importBoardUsersList');
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await dismissError(app, 'GLOBAL.ERRORS.126');

  boardLink.throwNext('importBoardUsersList');
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await dismissError(app, 'GLOBAL.STATUS_ERROR');

  // Waiting for `arrived` makes sure that the import has begun before it is aborted.
  const held = boardLink.holdNext('importBoardUsersList');
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await held.arrived;
  // The back key must not end the import: the abort button is still there for the next tap.
  await app.goBack();
  await app.tap(`${IMPORT}.BUTTON_ABORT`);
  await app.sees(`${IMPORT}.BUTTON_ABORT_REQUESTED`);
  // The first tap requests the abort, the second one confirms it and closes the drawer.
  await app.tap(`${IMPORT}.BUTTON_ABORT`);
  await app.misses(`${IMPORT}.TITLE`);
  held.release();
  await toasts.untilTold('GLOBAL.IMPORT_STOPPED');
  // How many board users were written before the abort is left open. It just has to be fewer than
  // the whole list.
  expect(board.boardUsers.length).toBeLessThan(names.length);

  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await app.sees(`${LISTS}.IMPORT_BU_RESULT.SUCCESS.TITLE`);
  await app.tap(`${LISTS}.EXPORT_BU_RESULT.GO_TO_TRANSMITTERSLIST`);
  // The repeated import starts from a partly filled board, so an exact length shows that nothing
  // was stored twice.
  expect(board.boardUsers).toHaveLength(names.length);

  await openListMenu(app, 'GLOBAL.EXPORT_BU_LIST');
  await app.sees(`${LISTS}.EXPORT_DESCRIPTION`);
  await button(app, 'GLOBAL.EXPORT_BU_LIST').click();
  await app.tap(`${LISTS}.EXPORT_BU_RESULT.GO_TO_TRANSMITTERSLIST`);
  await openListMenu(app, 'GLOBAL.SHOW_BU_LIST');
  await app.tap('Caretakers');
  await app.sees('GLOBAL.IMPORT_BU_LIST');
  expect(await app.shows('GLOBAL.DELETE')).toBe(false);
  await back(app);
  await app.tap('LOCAL_DATA_SYNC.STATES.PENDING');
  await app.tap(RENAME);
  await saveName(app, 'Barn crew');
  await app.sees('GLOBAL.SHOW_BU_LIST');
  await app.sees(KEY_SSID);
  await back(app);
  await app.misses('GLOBAL.SHOW_BU_LIST');
  await back(app);

  await goOnline(app);
  await app.until(() => app.cloud.boardUserLists.length === 3);
  expect(barnGateInCloud(app)?.Boardusers.map(({ Name }) => Name)).toEqual(names);
  expect(app.cloud.boardUserLists[2]).toMatchObject({ name: 'Barn crew', boardUsers: names.map((Name) => ({ Name })) });
}, 120_000);

test('a double tap does not abort an import, and an import that is aborted too late opens no result page', async () => {
  const toasts = await watchToasts(app);
  await chooseCaretakers();
  // Holds the reading back, a step at which an abort can no longer prevent the success told below.
  const readingBack = app.world.boardLink.holdNext('getBoardUsersInfo');
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await app.sees(`${IMPORT}.DESCRIPTION_2`);

  // If the two quick clicks counted as request and confirmation, the drawer would be gone and the
  // next tap would find no button.
  await button(app, `${IMPORT}.BUTTON_ABORT`).dblclick({ delay: 150 });
  await app.tap(`${IMPORT}.BUTTON_ABORT`);
  await app.sees(`${IMPORT}.BUTTON_ABORT_REQUESTED`);
  await app.tap(`${IMPORT}.BUTTON_ABORT`);
  await app.misses(`${IMPORT}.TITLE`);
  await back(app);
  await app.misses(`${LISTS}.INFO_BU_LIST`);
  readingBack.release();
  await toasts.untilTold(`${LISTS}.IMPORT_BU_RESULT.SUCCESS.TITLE`);
  await app.sees('Karl Busch');
}, 90_000);

test('an imported list is uploaded whole although the board users could not be read back', async () => {
  const { boardLink } = app.world;
  await chooseCaretakers();
  // Five refusals are queued for each of the two calls, so a simple retry does not get an answer
  // either.
  for (const call of ['getBoardUsersInfo', 'getBoardUsers'])
    for (let time = 0; time < 5; time += 1) boardLink.refuseNext(call);
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await app.tap(`${LISTS}.EXPORT_BU_RESULT.GO_TO_TRANSMITTERSLIST`);
  await app.sees('Karl Busch');
  await back(app);
  await goOnline(app);
  expect(barnGateInCloud(app)?.Boardusers.map(({ Name }) => Name)).toEqual([
    'Tractor',
    'Karl Busch',
    'Ines Roth',
    'Cleaning',
  ]);
}, 90_000);

test('an import fails when the KEY is lost, and the phone does not show the imported board users', async () => {
  const toasts = await watchToasts(app);
  lengthenCaretakers();
  await chooseCaretakers();
  const held = app.world.boardLink.holdNext('importBoardUsersList');
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await held.arrived;
  await app.context.setOffline(true);
  app.leaveKey();
  // The app must have noticed the loss of the KEY before the held call is released.
  await app.misses(KEY_SSID);
  held.release();
  await toasts.untilTold('GLOBAL.STATUS_ERROR');
  await app.tap('AUTOMATION_OFFLINE_DRAWER.BUTTON');
  await app.tap('Barn gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY');
  await app.tap(BOARD_USERS);
  await app.sees('Farm');
  // Waiting for 'Farm' first matters, because a missing name proves nothing while the list is
  // still loading.
  expect(await app.shows('Karl Busch')).toBe(false);
}, 90_000);

test('a list whose file was not downloaded cannot be imported', async () => {
  // Arranged before the automation is opened, so that the download of the list's file is what
  // fails.
  app.cloud.faults.answerNextWith('/devices/boardusers/601', 500, '', 100);
  await openAutomationOnKey(app);
  await app.tap(BOARD_USERS);
  await app.sees('Farm');
  await openListMenu(app, 'GLOBAL.SHOW_BU_LIST');
  await app.tap('Caretakers');
  await app.sees(`${LISTS}.COMPATIBLE`);
  await app.tap('GLOBAL.IMPORT_BU_LIST');
  await app.sees(`${LISTS}.LIST_FILE_MISSING`);
  expect(await button(app, 'GLOBAL.IMPORT_BU_LIST').isDisabled()).toBe(true);
}, 60_000);
