/*
 * Walks the app through backups and templates while the phone is connected to the board on site
 * through the KEY, and checks what reaches the cloud afterwards. The walks change the simulated
 * board directly, or let it refuse a call, to separate what the board holds from what the phone
 * remembers. Most data is checked after goOnline, which leaves the KEY and waits for a new version
 * of the installation. Three walks go on without the KEY, to show when the phone knows a board
 * well enough to back it up.
 */
import { createBoardUser } from '../simulator/boardMemory';
import { holdButton } from '../simulator/radio';
import {
  BACKUP,
  BOARD_USERS,
  barnGateInCloud,
  goOnline,
  openBackups,
  openTemplates,
  PARAMETERS,
  RENAME,
  rowsAmong,
  saveName,
  TO_AUTOMATION,
} from './backups';
import { seesList, startAdding } from './boardUsers';
import { back, button, choose, dismissError, untilSynchronised } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { openAutomationOnKey, openInstallations } from './openAutomation';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

test('a backup made on the KEY is uploaded, downloaded by a second phone, and restored to the board', async () => {
  const board = await openAutomationOnKey(app);
  // The board has learned this board user on site, so the phone does not know it.
  board.boardUsers.push({ ...createBoardUser({ Code: '0000000000771A2B3C', Type: 64, Mode: 9 }), Position: 1 });
  // The board users are compared by their codes and their order, so the user without a name that
  // was learned on site counts too.
  const contents = () => structuredClone([board.settings, board.boardUsers.map(({ Code }) => Code)]);
  const before = contents();
  await app.tap(BACKUP);
  // This passes the information drawer but leaves it turned on, so it appears again at the next
  // visit, where it is turned off.
  await app.tap('GLOBAL.CONTINUE');
  await app.tap('GLOBAL.EXECUTE_BACKUP');
  await app.tap(RENAME);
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
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.SECURITY_STATUS');
  await app.tap('Photocell');
  await app.type('MODIFY_AUTOMATION_SAFETY_INPUTS.NAME_PLACEHOLDER', 'Changed');
  await app.tap('GLOBAL.SAVE');
  await app.misses('GLOBAL.SAVE');
  await back(app);
  await goOnline(app);
  expect(barnGateInCloud(app)?.Safetyinputs?.WiredLabels?.[0]).toBe('Changed');
  // The cloud holds the older backup first, while the screen above listed the newer one first.
  expect(barnGateInCloud(app)?.Backups.map(({ Name }) => Name)).toEqual(['After the storm', 'Before the harvest']);

  // The board now differs from the backup in setting 30 and lacks its first user, so the restore
  // has both a value and a user to bring back.
  board.settings[30] += 5;
  board.boardUsers.splice(0, 1);
  // The second phone shares the world of the first, and so its cloud. It knows the new backup
  // through the upload of the first phone.
  const second = await openApp({ secondPhoneIn: app.world });
  try {
    await openAutomationOnKey(second, board);
    await second.tap(BACKUP);
    await second.tap('GLOBAL.DONT_SHOW_AGAIN');
    await second.tap('GLOBAL.RESTORE_BACKUP');
    await choose(second, 'RESTORE_BACKUP_CONFIGURATION.BACKUP_PLACEHOLDER', 'Before the harvest');
    // The board refuses the list of users once. The restore then reports an error, and a second
    // attempt from the same screen has to complete it.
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
    // The objects may have more fields than are named here, but the arrays must have the same
    // length, so Backups proves that the other backup was deleted. Photocell shows that the
    // restore also undid the name Changed. For the settings, arrayContaining asks for register 30
    // and allows others. Both phones use one cloud, so it can be read through the first.
    expect(barnGateInCloud(app)).toMatchObject({
      Backups: [{ Name: 'Before the harvest' }],
      Safetyinputs: { WiredLabels: ['Photocell', 'Edge'] },
      Boardusers: [{ Name: 'Tractor' }, { Position: 1 }],
      Settings: expect.arrayContaining([{ RegId: 30, Value: board.settings[30] }]),
    });
  } finally {
    // The afterEach closes the first phone, so the second has to be closed here, even when a check
    // fails.
    await second.close();
  }
}, 120_000);

test('a backup contains the current settings of the board, and is not made if they cannot be read', async () => {
  const board = await openAutomationOnKey(app);
  await app.tap(PARAMETERS);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await back(app);
  // The setting is changed on the board itself.
  board.settings[31] = 20;

  await app.tap(BACKUP);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  // The phone still has the settings from the visit to the parameters, but it must not fall back
  // on them when the board refuses the reading.
  app.world.boardLink.refuseNext('readSettings');
  await app.tap('GLOBAL.EXECUTE_BACKUP');
  await dismissError(app, 'GLOBAL.ERRORS.126');
  await openBackups(app, 'GLOBAL.EXECUTE_BACKUP');
  await button(app, 'GLOBAL.EXECUTE_BACKUP').click();
  await app.tap(TO_AUTOMATION);
  await goOnline(app);
  // The newest backup is the last one. The value 20 was set after the parameters had been opened,
  // so it must come from a new reading of the board.
  expect(barnGateInCloud(app)?.Backups.at(-1)?.SettingsData).toContainEqual({ RegId: 31, Value: 20 });
}, 90_000);

test('no backup is made of an automation that this phone has never read', async () => {
  // This is done before the phone fetches the installation, so it receives an empty list of users.
  // Such a list does not tell whether the board has no users or was never read: here the backup is
  // refused, but a board that was read as empty can be backed up.
  Object.assign(barnGateInCloud(app) ?? {}, { Boardusers: [] });
  await openInstallations(app);
  await app.sees('Schmitz Farm');
  await untilSynchronised(app);
  await app.tap('Schmitz Farm');
  await app.tap('Barn gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY');
  await app.tap(BACKUP);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await app.tap('GLOBAL.EXECUTE_BACKUP');
  await dismissError(app, 'EXECUTE_BACKUP_OR_CONFIGURATION.NOT_READ');
});

/**
 * Starts at the list of installations and stops after the backup has been asked for, so that the
 * caller checks whether it is offered or refused. The information drawer must still be turned on.
 */
const backUpWithoutKey = async () => {
  await untilSynchronised(app);
  await app.tap('Schmitz Farm');
  await app.tap('Barn gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY');
  await app.tap(BACKUP);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await app.tap('GLOBAL.EXECUTE_BACKUP');
};

test('a board that was read without board users can be backed up without the KEY, also after the upload', async () => {
  const board = await openAutomationOnKey(app);
  board.boardUsers.length = 0;
  board.hasVersions = false;
  await app.tap(BOARD_USERS);
  await seesList(app, board, []);
  await back(app);
  // goOnline waits until the version in the cloud changes. Renaming the input gives the phone
  // something to upload, without which that wait might not end.
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.SECURITY_STATUS');
  await app.tap('Photocell');
  await app.type('MODIFY_AUTOMATION_SAFETY_INPUTS.NAME_PLACEHOLDER', 'Changed');
  await app.tap('GLOBAL.SAVE');
  await app.misses('GLOBAL.SAVE');
  await back(app);
  await goOnline(app);
  await backUpWithoutKey();
  await button(app, 'GLOBAL.EXECUTE_BACKUP').click();
  await app.sees(TO_AUTOMATION);
}, 90_000);

test('no backup is made of a board of which the phone knows only the remote control that it has added', async () => {
  Object.assign(barnGateInCloud(app) ?? {}, { Boardusers: [] });
  const board = await openAutomationOnKey(app);
  app.world.boardLink.refuseNext('getBoardUsers');
  await app.tap(BOARD_USERS);
  await dismissError(app, 'GLOBAL.ERRORS.126');
  holdButton(board);
  await startAdding(app, 'Remote control');
  await app.tap('GLOBAL.ADD');
  await app.sees('CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.RADIO_LOCAL_SUBTITLE');
  await app.restart('9C3F51E2');

  app.leaveKey();
  await app.logIn();
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  // The added remote control has now arrived in the cloud, so the list is no longer empty. One
  // known user still does not count as a reading of the board.
  await app.until(() => barnGateInCloud(app)?.Boardusers?.length);
  await backUpWithoutKey();
  await dismissError(app, 'EXECUTE_BACKUP_OR_CONFIGURATION.NOT_READ');
}, 90_000);

test('a template made on the KEY is imported into the board and uploaded', async () => {
  const board = await openAutomationOnKey(app);
  const before = { ...board.settings };
  await app.tap(PARAMETERS);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await openTemplates(app, 'GLOBAL.EXPORT_TEMPLATE');
  await app.tap(RENAME);
  await saveName(app, 'Barn');
  await button(app, 'GLOBAL.EXPORT_TEMPLATE').click();
  await app.tap(TO_AUTOMATION);

  board.settings[30] += 5;
  await app.tap(PARAMETERS);
  await openTemplates(app, 'GLOBAL.IMPORT_TEMPLATE');
  await choose(app, 'RESTORE_BACKUP_CONFIGURATION.TEMPLATE_PLACEHOLDER', 'Barn');
  app.world.boardLink.refuseNext('writeSettings');
  await button(app, 'GLOBAL.IMPORT_TEMPLATE').click();
  await dismissError(app, 'RESTORE_BACKUP_CONFIGURATION.TEMPLATE_ERROR');
  // The first import failed at writing. In the second one the settings are written but a reading
  // is refused, and the import still has to report success.
  app.world.boardLink.refuseNext('readSettings');
  await button(app, 'GLOBAL.IMPORT_TEMPLATE').click();
  await app.sees('IMPORT_TEMPLATE_RESULT.SUCCESS.TITLE');
  expect(board.settings).toEqual(before);

  // The settings are uploaded although they could not be read back.
  await app.tap(TO_AUTOMATION);
  await goOnline(app);
  expect(barnGateInCloud(app)?.Settings).toContainEqual({ RegId: 30, Value: before[30] });
  // goOnline waits for the version of the installation. The templates are kept in a list of their
  // own, so their upload is awaited separately.
  await app.until(() => app.cloud.templates.some(({ name }) => name === 'Barn'));
}, 90_000);

test('if the board refuses one setting of a template, the other settings are still uploaded', async () => {
  const board = await openAutomationOnKey(app);
  await app.tap(PARAMETERS);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await openTemplates(app, 'GLOBAL.IMPORT_TEMPLATE');
  await choose(app, 'RESTORE_BACKUP_CONFIGURATION.TEMPLATE_PLACEHOLDER', 'Sliding gates, quiet');
  // Object.entries gives the register numbers as strings, with integer keys in ascending order. An
  // entry with key 30 and value 5 becomes RegId 30 and Value 5. The lowest register is locked, and
  // the next one has to be taken over.
  const [locked, taken] = Object.entries(app.cloud.templates[0].settings).map(([id, Value]) => ({ RegId: +id, Value }));
  // If the board already had this value, finding it in the cloud would not prove that it was
  // imported.
  expect(board.settings[taken.RegId]).not.toBe(taken.Value);
  board.lockedSettings = [locked.RegId];
  await button(app, 'GLOBAL.IMPORT_TEMPLATE').click();
  await dismissError(app, 'RESTORE_BACKUP_CONFIGURATION.TEMPLATE_ERROR');
  await back(app);
  await app.misses('RESTORE_BACKUP_CONFIGURATION.TEMPLATE_DETAILS');
  await back(app);
  await goOnline(app);
  expect(barnGateInCloud(app)?.Settings).toContainEqual(taken);
}, 90_000);
