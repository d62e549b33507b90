/*
 * Walks the app through lists of board users, which are exported from one automation, imported
 * into another, and managed among the tools. The walks add lists, devices and faults to the
 * simulated cloud, then compare the users on the boards, the lists in the cloud and the rows on
 * the screen. Imports run as cloud tasks, which holdTask can stop so that a walk aborts them or
 * lets them fail. Time is moved until the result appears.
 */
import { TaskState } from '../simulator/wire/tasks';
import {
  BACKUP,
  BOARD_USERS,
  holdTask,
  LISTS,
  openListMenu,
  RENAME,
  rowsAmong,
  saveName,
  untilLongWait,
} from './backups';
import { back, button, choose, dismissError, tapInSheet } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { boardOf, deviceOf, openAutomation } from './openAutomation';
import { timeOf } from './passTime';
import { enter, OTTO, TINA } from './people';
import { watchToasts } from './toasts';

let app: WalkedApp;
let time: ReturnType<typeof timeOf>;
beforeEach(async () => {
  app = await openApp({ hasMovableClock: true });
  time = timeOf(app);
});
afterEach(() => app.close());

test('an exported list is imported completely; a partly compatible one asks first, and can be aborted', async () => {
  const toasts = await watchToasts(app);
  // Code and name are joined for each user, so comparing two boards also checks the order and the
  // number of users.
  const named = (automation: string) => boardOf(app, automation).boardUsers.map(({ Code, Name }) => `${Code} ${Name}`);
  // The back gate gets a deep copy of the front gate's board with no users, so an import cannot
  // change the board that it is compared with.
  const board = { ...structuredClone(boardOf(app, 'Front gate')), boardUsers: [] };
  app.cloud.devices.push({ ...deviceOf(app, 'Front gate'), id: 1005, name: 'Back gate', board });
  const [caretakers] = app.cloud.boardUserLists;
  // Each owner gets two lists, with ids 611 and 621 for the first and 612 and 622 for the second.
  // A different boardId leads to a warning, while a different boardClass rules the import out.
  for (const ownerId of [1, 2]) {
    app.cloud.boardUserLists.push(
      { ...caretakers, ownerId, id: 610 + ownerId, name: 'Other board', boardId: 99 },
      { ...caretakers, ownerId, id: 620 + ownerId, name: 'Other class', boardClass: 99 },
    );
  }
  const chooseList = (name: string) => choose(app, `${LISTS}.PLACEHOLDER_BU_LIST`, name);

  await openAutomation(app);
  await app.tap(BOARD_USERS);
  await app.sees('Neighbours');
  await openListMenu(app, 'GLOBAL.EXPORT_BU_LIST');
  await app.page.getByText(/^\w+_\d\d\D\d\d\D\d{4}$/).click();
  await saveName(app, 'Everybody');
  // The list is created, but the lists cannot be fetched after it.
  app.cloud.faults.delayNext('/devices/boardusers', 0);
  // The delay of 0 uses up the first matching request, which creates the list, so this refusal
  // meets the fetch that follows. The export must still be reported as a success.
  app.cloud.faults.refuseNext('/devices/boardusers', 53);
  await button(app, 'GLOBAL.EXPORT_BU_LIST').click();
  await app.sees(`${LISTS}.EXPORT_BU_RESULT.SUCCESS.TITLE`);
  // Without this check, the walk could pass although the prepared faults had not come into play.
  expect(app.cloud.faults.haveMet()).toBe(true);
  await app.tap(`${LISTS}.EXPORT_BU_RESULT.GO_TO_TRANSMITTERSLIST`);

  await app.sees('Neighbours');
  await back(app);
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  await back(app);
  await app.tap('Back gate');
  await app.tap(BOARD_USERS);
  await openListMenu(app, 'GLOBAL.IMPORT_BU_LIST');
  await chooseList('Other class');
  await app.sees(`${LISTS}.NOT_COMPATIBLE`);
  expect(await button(app, 'GLOBAL.IMPORT_BU_LIST').isDisabled()).toBe(true);

  await chooseList('Other board');
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await app.sees(`${LISTS}.BU_LIST_ALMOST_COMPATIBLE_WARNING_DESCRIPTION`);
  // The import is held before it can add users, so the abort has to leave the back gate empty.
  await holdTask(app, () => app.tap('GLOBAL.CONTINUE'));
  await time.passUntil(`${LISTS}.IMPORT_BU_IN_PENDING.TITLE`);
  await app.tap(`${LISTS}.IMPORT_BU_IN_PROGRESS.BUTTONTEXT`);
  await time.passUntil(() => toasts.timesTold('GLOBAL.IMPORT_STOPPED'));
  expect(named('Back gate')).toEqual([]);

  await chooseList('Everybody');
  await app.sees(`${LISTS}.COMPATIBLE`);
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await untilLongWait(app, `${LISTS}.IMPORT_BU_IN_PROGRESS.BUTTONTEXT`, `${LISTS}.IMPORT_BU_IN_PROGRESS.MESSAGE_TITLE`);
  await time.passUntil(`${LISTS}.IMPORT_BU_RESULT.SUCCESS.TITLE`);
  expect(named('Back gate')).toEqual(named('Front gate'));
  await app.tap(`${LISTS}.EXPORT_BU_RESULT.GO_TO_TRANSMITTERSLIST`);
  await app.sees('Neighbours');
}, 90_000);

test('board user lists are searched, renamed and deleted among the tools, even after a change elsewhere', async () => {
  const [caretakers] = app.cloud.boardUserLists;
  for (const id of [611, 612, 613, 614]) app.cloud.boardUserLists.push({ ...caretakers, id, name: `Crew ${id}` });
  await enter(app, TINA);
  await app.tap('BOTTOM_TAB_BAR.QIRO_HUB');
  await app.tap('QIRO_HUB.BU_LIST');
  await time.passUntil('Crew 614');
  // The search ignores case, because CARE has to find Caretakers.
  await app.type(`${LISTS}.SEARCH_LIST_PLACEHOLDER`, 'CARE');
  await app.misses('Crew 614');
  await app.tap('Caretakers');
  await app.sees(`${LISTS}.KEYBOARDS`);
  expect(await app.shows('GLOBAL.IMPORT_BU_LIST')).toBe(false);

  // A new version in the cloud stands for a change made elsewhere. The first renaming is refused
  // because of it, and the second has to succeed.
  app.cloud.listVersions.renew(1, 'boardusersLists');
  await app.tap(RENAME);
  await saveName(app, 'Carers');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  await app.tap(RENAME);
  await saveName(app, 'Carers');
  await app.sees('GLOBAL.SHOW_BU_LIST');
  await app.tap('Carers');
  await app.tap('GLOBAL.DELETE');
  await app.sees(`${LISTS}.DELETE_DRAWER_DESCRIPTION`);
  await tapInSheet(app, 'GLOBAL.DELETE');
  await app.sees('Crew 614');
  // The pattern would also find Carers as a fifth row, so a length of four shows that just the
  // Crew lists are left.
  expect(await rowsAmong(app, 'Crew', 'Care')).toHaveLength(4);
  expect(app.cloud.boardUserLists).not.toContain(caretakers);
}, 60_000);

test('an owner has no backups but up to twenty board user lists, and a failed import shows an error', async () => {
  const family = app.cloud.boardUserLists[1];
  // The ids run from 611 to 628, which makes 18 copies. With Family the owner has 19 lists, so the
  // first export reaches the limit of 20 and the second one is refused.
  for (let id = 611; id < 629; id += 1) app.cloud.boardUserLists.push({ ...family, id, name: `Guests ${id}` });
  const exportList = async () => {
    await openListMenu(app, 'GLOBAL.EXPORT_BU_LIST');
    await app.sees(`${LISTS}.EXPORT_DESCRIPTION`);
    await button(app, 'GLOBAL.EXPORT_BU_LIST').click();
  };
  await openAutomation(app, undefined, OTTO);
  await app.sees(BOARD_USERS);
  expect(await app.shows(BACKUP)).toBe(false);
  await app.tap(BOARD_USERS);
  await app.sees('Neighbours');
  await exportList();
  await app.tap(`${LISTS}.EXPORT_BU_RESULT.GO_TO_TRANSMITTERSLIST`);
  await exportList();
  await dismissError(app, `${LISTS}.REACHED_MAX_IMPORTLIST_NUMBER_ERROR`);
  expect(app.cloud.boardUserLists.filter(({ ownerId }) => ownerId === family.ownerId)).toHaveLength(20);
  await back(app);

  await openListMenu(app, 'GLOBAL.SHOW_BU_LIST');
  await app.sees('Family');
  // Caretakers belongs to another owner. Family is awaited first, so the lists have loaded when
  // its absence is checked.
  expect(await app.shows('Caretakers')).toBe(false);
  await app.tap('Family');
  await app.tap('GLOBAL.IMPORT_BU_LIST');
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  const task = await holdTask(app, () => app.tap('GLOBAL.CONTINUE'));
  // The held task is set to failed by hand, so the app learns of the error while it waits for the
  // import.
  task.status = TaskState.ERROR;
  await time.passUntil(`${LISTS}.IMPORT_BU_RESULT.ERROR.SUBTITLE`);
  await app.tap(`${LISTS}.EXPORT_BU_RESULT.GO_TO_TRANSMITTERSLIST`);
  await app.sees('Neighbours');
}, 90_000);
