/*
 * Walks through installations that an owner and a technician share: the support request between
 * them, the technician's work for the owner, and tasks that run on an automation. The simulated
 * cloud is changed directly to play the other side, for example by adding a task or refusing a
 * deletion. Where the app has to notice a task by itself, the tests move its clock until the
 * screens have followed.
 */
import { TaskState, TaskType } from '../simulator/wire/tasks';
import { openListMenu, saveName } from './backups';
import { BOARD_USERS_CARD } from './boardUsers';
import { back, button, untilIdle } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { goToAutomation, openAutomation, openInstallations } from './openAutomation';
import { timeOf } from './passTime';
import { OTTO } from './people';

const REQUEST = 'INSTALLATION_DETAILS_REQUEST_STATUS';
const NOT_DELETED = 'DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED';
const RESTORING = 'TASK_IN_PROGRESS_DRAWER.BACKUP_PROGRESS';
const OTTOS_ID = 2;
const OTTOS_PHONE = '+4922155502';
const TINAS_PHONE = '+4922155501';

let app: WalkedApp;
let time: ReturnType<typeof timeOf>;
beforeEach(async () => {
  app = await openApp({ hasMovableClock: true });
  time = timeOf(app);
});
afterEach(() => app.close());

/** Starts a task as if from another phone. The task runs until the walk ends it. */
const startTask = (type: TaskType) => {
  // Account and device come from the first task that the cloud already holds, so that list must
  // not be empty. The same object is pushed and returned: a test ends the task by setting its
  // status, and also sees in it what the app has changed.
  const [{ accountId, deviceId }] = app.cloud.tasks;
  const createdAt = app.world.clock.now();
  const task = { id: app.cloud.newId(), accountId, deviceId, type, status: TaskState.RUNNING, progress: 42, createdAt };
  app.cloud.tasks.push(task);
  return task;
};

test('an owner opens the request and the technician of an installation, and can dismiss a closed request', async () => {
  await openInstallations(app, OTTO);
  await app.tap('Villa Brandt');
  await app.tap(`${REQUEST}.OWNER_PENDING`);
  await app.sees('The garage door stops half way.');
  await back(app);
  await app.tap('Tina Keller');
  await app.sees(TINAS_PHONE);
  await back(app);
  await app.sees('Front gate');
  await back(app);

  await app.tap('Holiday cottage');
  await app.tap(`${REQUEST}.CLOSED`);
  await app.sees('The power supply is in place.');
  await back(app);
  await app.tapIcon('close');
  // Closing the drawer marks the request as seen in the cloud. The walk waits for this before it
  // returns to the list, where the closed request must no longer appear.
  await app.until(() => app.cloud.tickets.find(({ siteId }) => siteId === 105)?.isSeen);
  await back(app);
  await app.sees('Villa Brandt');
  await app.misses('SUPPORT_REQUEST_DRAWER.CLOSED');
}, 60_000);

test('a technician in charge of an installation works for its owner, also without a support request', async () => {
  // Empties the list in place, so that the access to the owner's installation cannot come from a
  // request.
  app.cloud.tickets.length = 0;
  await openInstallations(app);
  await goToAutomation(app);
  await app.tap(BOARD_USERS_CARD);
  await openListMenu(app, 'GLOBAL.EXPORT_BU_LIST');
  // Matches the suggested name, a word followed by a date such as Gate_31.12.2025. The separators
  // may be any character except a digit, and day and month may come in either order.
  await app.page.getByText(/^\w+_\d\d\D\d\d\D\d{4}$/).click();
  await saveName(app, 'Everybody');
  await button(app, 'GLOBAL.EXPORT_BU_LIST').click();
  await app.tap('IMPORT_EXPORT_BU_LIST.EXPORT_BU_RESULT.GO_TO_TRANSMITTERSLIST');
  // The technician exports the list, but it must belong to the owner.
  expect(app.cloud.boardUserLists.find(({ name }) => name === 'Everybody')).toMatchObject({ ownerId: OTTOS_ID });

  await back(app);
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  await back(app);
  await app.sees('Garage door');
  expect(await app.shows(`${REQUEST}.TECHNICIAN_PENDING`)).toBe(false);
  await app.tapIcon('more');
  await app.tap('GLOBAL.SCENARIOS');
  await app.sees('Good night');
});

test('a technician reaches the owner from an open and a closed request, and sets a missing time zone', async () => {
  const residence = app.cloud.sites.find(({ name }) => name === 'Residenz am Park');
  // Removed before the app opens the installations, so that it receives this one without a time
  // zone.
  if (residence) residence.timezone = undefined;
  await openInstallations(app);
  await app.tap('Villa Brandt');
  await app.tap('Otto Brandt');
  await app.sees(OTTOS_PHONE);
  await back(app);
  await app.sees('Front gate');
  await back(app);

  await app.tap('Holiday cottage');
  await app.tap('TICKET_DETAIL.LINK_CLOSED_INSTALLATOR');
  await app.sees(OTTOS_PHONE);
  await back(app);

  await app.tap('Residenz am Park');
  await app.tap('GLOBAL.SET_TIMEZONE');
  await app.sees('MODIFY_INSTALLATION.TITLE_INSTALLATION');
  // Leaving the form without saving must not use up the prompt, which is tapped a second time.
  await app.goBack();
  await app.tap('GLOBAL.SET_TIMEZONE');
  await app.page.getByRole('button', { name: read('VYKA_MODULE_SETTINGS.Timezone') }).click();
  await app.page.getByRole('dialog').getByRole('textbox').fill('Berlin');
  await app.page.getByRole('radio', { name: 'Europe/Berlin' }).click();
  await app.tap('GLOBAL.CHOOSE');
  await app.tap('MODIFY_INSTALLATION.BUTTON');
  await app.tap('Main entrance');
  expect(residence?.timezone).toBe('Europe/Berlin');
  expect(await app.shows('GLOBAL.SET_TIMEZONE')).toBe(false);
}, 60_000);

test("a restore from another phone covers the automation's screens and locks its card, until it has ended", async () => {
  await openAutomation(app);
  await untilIdle(app);
  const first = startTask(TaskType.RESTORE_BACKUP);
  await time.passUntil(RESTORING);
  await app.goBack();
  await app.sees(`( 42% ) ${read('GLOBAL.STATES.RUNNING')}`);
  first.status = TaskState.OK;
  // The leap gives the app time to notice the end of the task without a wait in real time.
  await time.leap(10_000);
  await app.misses(RESTORING);
  await app.sees(BOARD_USERS_CARD);

  const second = startTask(TaskType.RESTORE_TEMPLATE);
  await time.passUntil('TASK_IN_PROGRESS_DRAWER.TEMPLATE_PROGRESS');
  await app.tap('DELETE_TRANSFER_RESULT.BUTTON_ASSOCIATION');
  await app.sees('CLOUD_OPERATIONS.TITLE');
  // Only the beginning of the name is compared, so text that follows the automation's name on the
  // card does not matter.
  const card = app.page.getByRole('button', { name: /^Front gate/ }).filter({ visible: true });
  expect(await card.isDisabled()).toBe(true);
  second.status = TaskState.OK;
  await time.leap(15_000);
  // A click waits until the card is enabled, so this also proves that the lock has been lifted.
  await card.click();
  await app.sees(BOARD_USERS_CARD);
}, 90_000);

test('a synchronisation of board users is aborted from its banner, which also leads to the support tab', async () => {
  await openAutomation(app);
  const task = startTask(TaskType.SYNC_BOARDUSERS);
  await app.tap(BOARD_USERS_CARD);
  await time.passUntil('In progress...');
  await app.tap('In progress...');
  await app.tap('SYNC_TASK.ABORT_DRAWER.BUTTON_ABORT');
  // The abort has to reach the cloud: task is the very object stored there, so its status shows
  // it.
  await app.until(() => task.status !== TaskState.RUNNING);
  await time.passUntil('SYNC_TASK.BUTTON_START_SYNC');

  // This second synchronisation is started by the app itself, not by startTask.
  await app.tap('SYNC_TASK.BUTTON_START_SYNC');
  await time.passUntil('In progress...');
  await app.tap('In progress...');
  await app.tap('SYNC_TASK.ABORT_DRAWER.BUTTON_ASSISTANCE');
  await app.page.getByRole('tab', { name: read('BOTTOM_TAB_BAR.SUPPORT'), selected: true }).waitFor();
  await app.misses('SYNC_TASK.ABORT_DRAWER.TITLE');
}, 90_000);

test('an automation can still be edited after its deletion was refused', async () => {
  await openAutomation(app);
  await app.tapIcon('more');
  await app.tap('EDIT_DEVICE.DELETE_DEVICE');
  app.cloud.faults.refuseNext('/1002', 66);
  await button(app, 'GLOBAL.DELETE').click();
  await app.tap(`${NOT_DELETED}.LINK`);
  await app.sees(BOARD_USERS_CARD);
  await app.tapIcon('more');
  await app.sees('EDIT_DEVICE.DELETE_DEVICE');
}, 60_000);
