/*
 * Walks the app through backups, templates and running tasks of automations that are reached over
 * the cloud. The walks prepare or disturb the simulated cloud and its boards directly, use the
 * screens through shared helpers, and then check the screen, the board or the cloud. The app, its
 * clock and its toast watcher are shared variables that beforeEach replaces. Tasks progress with
 * movable time, so a walk passes time until a text appears. The information drawer has to be
 * turned off once before openBackups can be used, which openGate does.
 */
import { TaskState, TaskType } from '../simulator/wire/tasks';
import {
  BACKUP,
  holdTask,
  openBackups,
  openTemplates,
  PARAMETERS,
  RENAME,
  rowsAmong,
  saveName,
  TO_AUTOMATION,
  untilLongWait,
} from './backups';
import { back, button, choose, dismissError, tapInSheet } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { boardOf, deviceOf, openAutomation, openInstallations } from './openAutomation';
import { timeOf } from './passTime';
import { DONE, watchToasts } from './toasts';

const PROGRESS = 'BACKUP_CONFIGURATION_IN_PROGRESS';

let app: WalkedApp;
let toasts: Awaited<ReturnType<typeof watchToasts>>;
let time: ReturnType<typeof timeOf>;
beforeEach(async () => {
  app = await openApp({ hasMovableClock: true });
  // Both helpers are bound to this app, so they are made after it. The toasts are watched before
  // the first screen is used, so that early ones are counted too.
  time = timeOf(app);
  toasts = await watchToasts(app);
});
afterEach(() => app.close());

/**
 * Leaves the sheet of the backups open, with the information drawer turned off. Later calls of
 * openBackups rely on this, because they tap their entry straight after BACKUP.
 */
const openGate = async () => {
  await openAutomation(app);
  await app.tap(BACKUP);
  await app.sees('GLOBAL.BACKUP_AND_RESTORE');
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await app.sees('GLOBAL.SHOW_BACKUP');
};

/**
 * Expects the restore screen and returns as soon as the restore is requested. The caller waits for
 * the outcome, which is a success in one walk and an error in another.
 */
const restore = async (name: string) => {
  // Until the screen opens, the button of the same name in the sheet is visible.
  await app.sees('RESTORE_BACKUP_CONFIGURATION.BACKUP_PLACEHOLDER');
  expect(await button(app, 'GLOBAL.RESTORE_BACKUP').isDisabled()).toBe(true);
  await choose(app, 'RESTORE_BACKUP_CONFIGURATION.BACKUP_PLACEHOLDER', name);
  await app.sees('RESTORE_BACKUP_CONFIGURATION.BACKUP_DETAILS');
  await button(app, 'GLOBAL.RESTORE_BACKUP').click();
};

test('a backup restores an automation, is renamed and deleted, and a sixth backup is refused', async () => {
  const board = boardOf(app, 'Front gate');
  // Clones are needed because the walk changes these objects in place. A plain reference would
  // change with them, and the comparison would prove nothing.
  const contents = () => structuredClone([board.settings, board.safetyInputs, board.boardUsers]);
  const before = contents();
  await openGate();
  await app.tap('GLOBAL.EXECUTE_BACKUP');
  // The proposed name ends in a date. Any single character that is not a digit passes as
  // separator, so Backup_11/04/2025 and Backup_11.04.2025 both match.
  await app.page.getByText(/^Backup_\d\d\D\d\d\D\d{4}$/).click();
  await saveName(app, 'Before the winter');
  await app.sees('Before the winter');
  await button(app, 'GLOBAL.EXECUTE_BACKUP').click();
  await app.sees('EXECUTE_BACKUP_RESULT.SUCCESS.TITLE');
  await app.tap(TO_AUTOMATION);

  // Each of the three compared parts is changed. The splice keeps the first board user and removes
  // the next three, so the restore has to add users as well as overwrite values.
  board.settings[30] += 5;
  board.safetyInputs[0].names[0] = 'Changed';
  board.boardUsers.splice(1, 3);
  await openBackups(app, 'GLOBAL.RESTORE_BACKUP');
  await restore('Before the winter');
  await untilLongWait(app, `${PROGRESS}.RESTORE_BACKUP_BUTTONTEXT`, `${PROGRESS}.MESSAGE_TITLE`);
  await app.goBack();
  await app.sees(`${PROGRESS}.RESTORE_BACKUP_BUTTONTEXT`);
  await time.passUntil('RESTORE_BACKUP_RESULT.SUCCESS.TITLE');
  expect(contents()).toEqual(before);
  await app.tap(TO_AUTOMATION);

  const [seeded] = app.cloud.backups;
  // The seeded backup and Before the winter make two, and the three spares bring the count to
  // five. The next attempt would be the sixth.
  for (const id of [811, 812, 813]) app.cloud.backups.push({ ...seeded, id, name: `Spare ${id}` });
  await openBackups(app, 'GLOBAL.EXECUTE_BACKUP');
  await app.sees(RENAME);
  await button(app, 'GLOBAL.EXECUTE_BACKUP').click();
  await dismissError(
    app,
    read('EXECUTE_BACKUP_OR_CONFIGURATION.ERROR_LENGTH', { type: read('EXECUTE_BACKUP_OR_CONFIGURATION.TYPE_BACKUP') }),
  );
  await back(app);

  await openBackups(app, 'GLOBAL.SHOW_BACKUP');
  await app.tap('Spare 812');
  await app.sees('EDIT_BACKUP_CONFIGURATION.NAME_BACKUP');
  await app.tap('GLOBAL.EDIT');
  expect(await button(app, 'MODIFY_NAME_GATEWAY.BUTTON').isDisabled()).toBe(true);
  await saveName(app, 'Spare one');
  await app.misses('GLOBAL.EDIT');
  await app.tap('Spare 811');
  await app.tap('GLOBAL.DELETE');
  await app.misses('GLOBAL.EDIT');
  await app.sees('GLOBAL.SHOW_BACKUP');
  // The screen shows the newest backup first, the reverse of the order in the cloud. A renamed
  // backup keeps its place, so Spare one stands where Spare 812 was. The reversal works on the new
  // array from map and leaves the cloud's own list alone.
  const shown = ['Spare 813', 'Spare one', 'Before the winter', 'After the installation'];
  expect(await rowsAmong(app, 'Spare', 'Before', 'After')).toEqual(shown);
  expect(app.cloud.backups.map(({ name }) => name).reverse()).toEqual(shown);
}, 90_000);

test('a restore that is stopped, refused or fails changes no setting, and the task list shows the reason', async () => {
  const { settings } = boardOf(app, 'Front gate');
  const before = { ...settings };
  await openGate();
  await app.tap('GLOBAL.RESTORE_BACKUP');
  await choose(app, 'RESTORE_BACKUP_CONFIGURATION.BACKUP_PLACEHOLDER', 'After the installation');
  // The date of the backup, 11 April, in British format
  await app.page.getByText(/^1[12]\/04\/2025 - /).waitFor();
  // The held task stays PENDING until the walk sets it to RUNNING, so the restore cannot finish
  // before it is stopped.
  const task = await holdTask(app, () => button(app, 'GLOBAL.RESTORE_BACKUP').click());
  await time.passUntil('BACKUP_CONFIGURATION_IN_PENDING.RESTORE_BACKUP_TITLE');
  task.status = TaskState.RUNNING;
  await time.passUntil(`${PROGRESS}.RESTORE_BACKUP_TITLE`);
  await app.tap(`${PROGRESS}.RESTORE_BACKUP_BUTTONTEXT`);
  await app.sees('BACKUP_CONFIGURATION_IN_ABORTING.RESTORE_BACKUP_TITLE');
  await app.until(() => task.status !== TaskState.RUNNING);
  await time.passUntil(() => toasts.timesTold('GLOBAL.RESTORE_STOPPED'));
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');

  app.cloud.faults.refuseNext('/restore', 126);
  await openBackups(app, 'GLOBAL.RESTORE_BACKUP');
  await restore('After the installation');
  await app.sees('RESTORE_BACKUP_RESULT.ERROR.TITLE');
  await app.tap('GLOBAL.RETRY');
  // The gate goes offline after the retried restore has become a task, so that the task fails and
  // not the request for it. The old error has to leave the screen before the next wait, which
  // would otherwise be met by it at once.
  await app.until(() => app.cloud.tasks.length === 5);
  deviceOf(app, 'Front gate').isOnline = false;
  await app.misses('RESTORE_BACKUP_RESULT.ERROR.TITLE');
  await time.passUntil('RESTORE_BACKUP_RESULT.ERROR.TITLE');
  expect(settings).toEqual(before);

  deviceOf(app, 'Front gate').isOnline = true;
  await time.leap(5000);
  await app.tapIcon('close');
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.CLOUD_OPERATIONS_STATUS');
  await app.sees('CLOUD_OPERATIONS.TITLE');
  // The first row is the restore that failed while the gate was offline. Its reason is error 120,
  // whereas 126 above was the answer to a refused request.
  await app.page.getByTestId('task').first().getByTestId('task-info').click();
  await app.sees(read('ERROR_TASK_DRAWER.REASON', { error: read('GLOBAL.ERRORS.120') }));
  await tapInSheet(app, 'GLOBAL.CLOSE');
}, 90_000);

test('a template is exported, imported only into a board of the same kind, and deleted among the tools', async () => {
  const board = boardOf(app, 'Front gate');
  const before = { ...board.settings };
  // The one template in the cloud now belongs to another kind of board, so the import has none to
  // offer for the front gate.
  app.cloud.templates[0].boardName = 'BAR24';
  await openAutomation(app);
  await app.tap(PARAMETERS);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await openTemplates(app, 'GLOBAL.IMPORT_TEMPLATE');
  await app.sees('NO_TEMPLATE_FOUND.TITLE');
  await tapInSheet(app, 'GLOBAL.EXPORT_TEMPLATE');
  await app.tap(RENAME);
  await saveName(app, 'Quiet');
  await button(app, 'GLOBAL.EXPORT_TEMPLATE').click();
  await app.tap(TO_AUTOMATION);

  const importQuiet = async () => {
    await openTemplates(app, 'GLOBAL.IMPORT_TEMPLATE');
    await choose(app, 'RESTORE_BACKUP_CONFIGURATION.TEMPLATE_PLACEHOLDER', 'Quiet');
    await button(app, 'GLOBAL.IMPORT_TEMPLATE').click();
  };
  board.settings[230] = 1;
  await app.tap(PARAMETERS);
  await importQuiet();
  await time.passUntil('IMPORT_TEMPLATE_RESULT.SUCCESS.TITLE');
  await app.goBack();
  await app.tap(PARAMETERS);
  await app.tap('System');
  await button(app, 'Automatic closing, Off').waitFor();
  await back(app);

  board.settings[30] += 5;
  await importQuiet();
  await untilLongWait(app, `${PROGRESS}.IMPORT_TEMPLATE_BUTTONTEXT`, 'GATEWAY_ERROR_INIT_OR_CONNECTION.BUTTON');
  await app.tap('GATEWAY_ERROR_INIT_OR_CONNECTION.BUTTON');
  await app.sees('Garage door');
  // The user has left the import's screen, and the task still ends as time passes. The comparison
  // covers setting 30 of this import and setting 230 of the first one, because the copy was taken
  // before both changes.
  await time.leap(15_000);
  expect(board.settings).toEqual(before);

  await back(app);
  await app.tap('BOTTOM_TAB_BAR.QIRO_HUB');
  await app.tap('QIRO_HUB.TEMPLATE');
  await app.sees('Sliding gates, quiet');
  await app.tap('Quiet');
  // The list gets a new version in the cloud, so the phone's copy is outdated and the first
  // deletion fails. The second one succeeds from the same screen.
  app.cloud.listVersions.renew(1, 'templates');
  await app.tap('GLOBAL.DELETE');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  await app.tap('GLOBAL.DELETE');
  await toasts.untilTold(DONE);
  expect(app.cloud.templates.map(({ name }) => name)).toEqual(['Sliding gates, quiet']);
  await app.tap('Sliding gates, quiet');
  await app.tap('GLOBAL.DELETE');
  await app.sees('SHOW_BACKUP_CONFIGURATION.NO_TEMPLATE');
}, 90_000);

test('templates and backups that cannot be fetched do not count as none', async () => {
  const { faults } = app.cloud;
  faults.answerNextWith('/v1/devices/templates', 500, '', 100);
  await openAutomation(app);
  await app.tap(PARAMETERS);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await openTemplates(app, 'GLOBAL.IMPORT_TEMPLATE');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  expect(await app.shows('NO_TEMPLATE_FOUND.TITLE')).toBe(false);
  faults.clear();
  await tapInSheet(app, 'GLOBAL.IMPORT_TEMPLATE');
  await choose(app, 'RESTORE_BACKUP_CONFIGURATION.TEMPLATE_PLACEHOLDER', 'Sliding gates, quiet');
  await back(app);
  await back(app);

  faults.refuseNext('/devices/backup', 50);
  await app.tap(BACKUP);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  await tapInSheet(app, 'GLOBAL.RESTORE_BACKUP');
  await tapInSheet(app, 'GLOBAL.RESTORE_BACKUP');
  await app.sees('RESTORE_BACKUP_CONFIGURATION.BACKUP_PLACEHOLDER');
}, 90_000);

test("an installation's running tasks are listed and aborted; an abort that is refused can be tried again", async () => {
  const [ended] = app.cloud.tasks;
  // This copy of an older task is running at 42 percent, which the row shows as ( 42% ) before the
  // state. It is the one row expected, although the cloud holds other tasks.
  app.cloud.tasks.push({ ...ended, id: 510, type: TaskType.SYNC_BOARDUSERS, status: TaskState.RUNNING, progress: 42 });
  const running = `( 42% ) ${read('GLOBAL.STATES.RUNNING')}`;
  await openInstallations(app);
  await app.tap('Villa Brandt');
  await app.tap('CLOUD_OPERATIONS.TITLE');
  await app.sees(running);
  expect(await app.page.getByTestId('task').count()).toBe(1);

  app.cloud.faults.refuseNext('/tasks/abort', 126);
  await app.tapIcon('abort-task');
  await dismissError(app, 'GLOBAL.ERRORS.126');
  await app.sees(running);
  await app.tapIcon('abort-task');
  await app.sees('GLOBAL.STATES.ABORTING');
  await time.passUntil('CLOUD_OPERATIONS.EMPTY');
}, 60_000);
