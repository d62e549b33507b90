import { createBoardUser } from '../simulator/boardMemory';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import {
  BACKUP,
  BOARD_USERS,
  DONE,
  LISTS,
  openBackups,
  openListMenu,
  rowsAmong,
  saveName,
  TO_AUTOMATION,
} from './backups';
import { button, choose, dismissError } from './controls';
import { back } from './onSite';
import { openApp, type WalkedApp } from './openApp';
import { openAutomationOnKey } from './openAutomation';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

const barnGateInCloud = () => app.cloud.localSites[0].LocalDevices?.[0];

/** Lets the phone upload what it has done on the KEY. */
const goOnline = async (phone: WalkedApp) => {
  const { Version } = app.cloud.localSites[0];
  await phone.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  await back(phone);
  await phone.misses('AUTOMATION_DETAILS.SUBDESCRIPTION');
  await back(phone);
  await phone.sees('Tennis club');
  phone.leaveKey();
  await phone.until(() => app.cloud.localSites[0].Version !== Version);
};

test('a backup made on the KEY goes up to the cloud, down to a second phone, and back into the board', async () => {
  const board = await openAutomationOnKey(app);
  // Learnt at the gate itself: the phone has never heard of it.
  board.boardUsers.push({ ...createBoardUser({ Code: '0000000000771A2B3C', Type: 64, Mode: 9 }), Position: 1 });
  const contents = () => structuredClone([board.settings, board.boardUsers.map(({ Code }) => Code)]);
  const before = contents();
  await app.tap(BACKUP);
  await app.tap('GLOBAL.CONTINUE');
  await app.tap('GLOBAL.EXECUTE_BACKUP');
  await app.tap('MODIFY_AUTOMATION_SAFETY_INPUTS.TITLE');
  await saveName(app, 'Before the harvest');
  await button(app, 'GLOBAL.EXECUTE_BACKUP').click();
  await app.tap(TO_AUTOMATION);

  await app.tap(BACKUP);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await app.tap('GLOBAL.SHOW_BACKUP');
  await app.tap('After the repair');
  await app.tap('GLOBAL.EDIT');
  await saveName(app, 'After the storm');
  await app.misses('GLOBAL.EDIT');
  expect(await rowsAmong(app, 'Before', 'After')).toEqual(['Before the harvest', 'After the storm']);
  await back(app);
  await goOnline(app);
  expect(barnGateInCloud()?.Backups.map(({ Name }) => Name)).toEqual(['After the storm', 'Before the harvest']);

  board.settings[30] += 5;
  board.boardUsers.splice(0, 1);
  const second = await openApp({ secondPhoneIn: app.world });
  try {
    await openAutomationOnKey(second, board);
    await second.tap(BACKUP);
    await second.tap('GLOBAL.DONT_SHOW_AGAIN');
    await second.tap('GLOBAL.RESTORE_BACKUP');
    await choose(second, 'RESTORE_BACKUP_CONFIGURATION.BACKUP_PLACEHOLDER', 'Before the harvest');
    second.world.boardLink.refuseNext('importBoardUsersList');
    await button(second, 'GLOBAL.RESTORE_BACKUP').click();
    await dismissError(second, 'RESTORE_BACKUP_CONFIGURATION.BACKUP_ERROR');
    await button(second, 'GLOBAL.RESTORE_BACKUP').click();
    await second.sees('RESTORE_BACKUP_RESULT.SUCCESS.TITLE');
    expect(contents()).toEqual(before);

    await second.tap(TO_AUTOMATION);
    await openBackups(second, 'GLOBAL.SHOW_BACKUP');
    await second.tap('After the storm');
    await second.tap('GLOBAL.DELETE');
    await second.misses('GLOBAL.EDIT');
    await back(second);
    await goOnline(second);
    expect(barnGateInCloud()).toMatchObject({
      Backups: [{ Name: 'Before the harvest' }],
      Boardusers: [{ Name: 'Tractor' }, { Position: 1 }],
      Settings: expect.arrayContaining([{ RegId: 30, Value: board.settings[30] }]),
    });
  } finally {
    await second.close();
  }
}, 120_000);

test('a list is imported on the KEY with its names; a stop or a refusal leads to no result page', async () => {
  const IMPORT = `${LISTS}.IMPORT_LOCAL_BU_DRAWER`;
  const { boardLink } = app.world;
  // So many that they go to the board in several steps
  const { boardUsers } = app.cloud.boardUserLists[0];
  for (let Position = 3; Position < 25; Position += 1) {
    boardUsers.push({
      ...boardUsers[0],
      Position,
      Name: `Helper ${Position}`,
      Code: `0000000000${Position + 10}C07E00`,
    });
  }
  const names = ['Tractor', ...boardUsers.map(({ Name }) => Name)];
  const board = await openAutomationOnKey(app);
  await app.tap(BOARD_USERS);
  await app.sees('Farm');
  await openListMenu(app, 'GLOBAL.IMPORT_BU_LIST');
  await choose(app, `${LISTS}.PLACEHOLDER_BU_LIST`, 'Caretakers');
  await app.sees(`${LISTS}.COMPATIBLE`);

  boardLink.refuseNext('importBoardUsersList');
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await dismissError(app, 'GLOBAL.ERRORS.126');

  const held = boardLink.holdNext('importBoardUsersList');
  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await held.arrived;
  await app.goBack();
  await app.tap(`${IMPORT}.BUTTON_ABORT`);
  await app.sees(`${IMPORT}.BUTTON_ABORT_REQUESTED`);
  await app.tap(`${IMPORT}.BUTTON_ABORT`);
  await app.misses(`${IMPORT}.TITLE`);
  held.release();
  await app.sees(DONE);
  expect(board.boardUsers.length).toBeLessThan(names.length);

  await button(app, 'GLOBAL.IMPORT_BU_LIST').click();
  await app.sees(`${LISTS}.IMPORT_BU_RESULT.SUCCESS.TITLE`);
  await app.tap(`${LISTS}.EXPORT_BU_RESULT.GO_TO_TRANSMITTERSLIST`);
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
  await app.tap('MODIFY_AUTOMATION_SAFETY_INPUTS.TITLE');
  await saveName(app, 'Barn crew');
  await app.sees('GLOBAL.SHOW_BU_LIST');
  await app.sees(KEY_SSID);
  await back(app);
  await app.misses('GLOBAL.SHOW_BU_LIST');
  await back(app);

  await goOnline(app);
  await app.until(() => app.cloud.boardUserLists.length === 3);
  expect(barnGateInCloud()?.Boardusers.map(({ Name }) => Name)).toEqual(names);
  expect(app.cloud.boardUserLists[2]).toMatchObject({ name: 'Barn crew', boardUsers: names.map((Name) => ({ Name })) });
}, 120_000);

test('a list whose file never reached the phone is not imported', async () => {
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
