/*
 * Checks that the app keeps the commands, the firmware update and the first transmitter of a
 * protected automation hidden until its password is entered. The walks reach the question by
 * different ways, over the cloud and on the KEY, and delay or refuse the answers about the
 * password. While an answer is missing, the protected screen must stay hidden. The shared app and
 * its clock are made anew for each walk.
 */
import { boardOfModel } from '../simulator/cloud/models';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { TaskState, TaskType } from '../simulator/wire/tasks';
import { back, tapInSheet, untilSynchronised } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { card, deviceOf, goToInstallation, openAutomationOnKey, openInstallations, unlock } from './openAutomation';
import { timeOf } from './passTime';

jest.setTimeout(90_000);

const QUESTION = 'AUTOMATION_DETAILS.DRAWER_TITLE';
const REMOTE_CONTROL = 'CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.RADIO_TITLE';

let app: WalkedApp;
let time: ReturnType<typeof timeOf>;
beforeEach(async () => {
  app = await openApp({ hasMovableClock: true });
  time = timeOf(app);
});
afterEach(() => app.close());

/**
 * The commands must be hidden while the question is open. The question has to be gone at the end,
 * so that a later wait for it cannot be met by the old one.
 */
const cancelQuestion = async () => {
  await app.sees(QUESTION);
  expect(await app.shows(card('COMMANDS'))).toBe(false);
  await tapInSheet(app, 'GLOBAL.CANCEL');
  await app.misses(QUESTION);
};

test('every way into a protected automation asks for its password, also after a restore', async () => {
  const gate = deviceOf(app, 'Garden gate');
  gate.configured = 255;
  await openInstallations(app);
  await goToInstallation(app, 'Villa Brandt');
  await app.tap('INSTALLATION_DETAIL_PAGE.BUTTON_LINK');
  await app.sees('INSTALLATION_LIST_ERROR_PAGE.TITLE');
  // The gate stays locked while the cloud does not answer whether the board has a password, or could have one.
  app.cloud.faults.refuseNext('/features', 120);
  // Both requests are refused once, so the first visit ends in an error without commands, and the
  // next visit gets as far as the question.
  app.cloud.faults.refuseNext('/password/verify', 50);
  await app.tap('Garden gate');
  await app.sees('GLOBAL.ERRORS.120');
  await time.passUntil('INSTALLATION_DETAIL_PAGE.AUTOMATION_ERROR_CONNECTION', 10);
  await app.page.getByRole('alert').getByTestId('close').click();
  expect(await app.shows(card('COMMANDS'))).toBe(false);
  await back(app);
  await app.tap('Garden gate');
  await cancelQuestion();
  // The technician has opened the installation on behalf of its owner, so the requests still name the owner.
  const askedForTasks = app.requests.filter((address) => /tasks\?.*deviceid=1001/i.test(address));
  // The set merges repeated requests, so the number of polls does not matter. The check fails if
  // there was no such request, or if two different addresses were used.
  expect([...new Set(askedForTasks)]).toEqual([expect.stringMatching(/userid=2/i)]);

  gate.isOnline = false;
  await time.passUntil('Device disconnected', 10);
  await app.tap('Garden gate');
  await app.tap('GLOBAL.DELETE_MODIFY');
  await app.tap('EDIT_DEVICE.DELETE_DEVICE');
  app.cloud.faults.refuseNext(`/${gate.id}`, 126);
  await tapInSheet(app, 'GLOBAL.DELETE');
  await app.sees('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.TITLE');
  // The deletion was refused, so the automation still exists. It is online again before the link
  // leads back to it, and the password is asked for there too.
  gate.isOnline = true;
  await app.tap('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.LINK');
  await app.sees(QUESTION);

  const [ended] = app.cloud.tasks;
  // The cloud's list receives this same object, so setting its status to OK below ends the task
  // that the app is watching. The question has to return after the restore.
  const restore = { ...ended, id: 510, deviceId: gate.id, type: TaskType.RESTORE_BACKUP, status: TaskState.RUNNING };
  app.cloud.tasks.push(restore);
  await time.passUntil('TASK_IN_PROGRESS_DRAWER.DESCRIPTION', 20);
  restore.status = TaskState.OK;
  await time.passUntil(QUESTION, 20);
  // The first attempt is refused by the cloud and shown as a wrong password. The same digits are
  // accepted afterwards, so the question must stay usable.
  app.cloud.faults.refuseNext('/password/verify', 50);
  await unlock(app, '5823');
  await app.sees('EDIT_AUTOMATION_PASSWORD.NOT_MATCH');
  await unlock(app, '5823');
  await app.sees(card('COMMANDS'));
});

test('on the KEY a protected board offers a firmware update only after its password', async () => {
  await openAutomationOnKey(app, boardOfModel(210, { password: 7 }));
  await cancelQuestion();
  await app.tap('Barn gate');
  await app.tap('GLOBAL.DELETE_MODIFY');
  await app.tap('EDIT_DEVICE.SHOW_DATA');
  // The user goes back and returns before the board has answered.
  const reading = app.world.boardLink.holdNext('readPassword');
  await app.tap('GATEWAY_INFO.FIRMWARE_VERSION');
  // Without this wait, the user might go back before the reading has begun. The answer is released
  // after the second visit has started, and must not open the update without the question.
  await reading.arrived;
  await back(app);
  await app.tap('GATEWAY_INFO.FIRMWARE_VERSION');
  reading.release();
  await app.sees(QUESTION);
  expect(await app.shows('GLOBAL.UPDATE')).toBe(false);
  // The board's password is the number 7, which is entered with four digits as 0007.
  await unlock(app, '0007');
  await app.sees('GLOBAL.UPDATE');

  // The password unlocks all screens of the automation, as long as one of them is open.
  await back(app);
  await app.tap('GATEWAY_INFO.FIRMWARE_VERSION');
  await app.sees('GLOBAL.UPDATE');
  // Two steps back leave the last open screen of the automation, so the next visit has to ask
  // again.
  await back(app);
  await back(app);
  await app.tap('Barn gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.CONNECT');
  await app.sees(QUESTION);
});

test('a new automation without a quick setup offers its first transmitter only after its password', async () => {
  await openInstallations(app);
  await app.sees('Schmitz Farm');
  await untilSynchronised(app);
  app.joinKey(boardOfModel(270, { password: 7 }));
  await app.sees(KEY_SSID);
  await app.tap('Schmitz Farm');
  await app.tapIcon('add');
  await app.tap('GLOBAL.NEXT');
  await app.tap('GLOBAL.ADD');
  await app.type('CONFIGURATION_DEVICE.ADD_AUTOMATION.NAME', 'Loading bay');
  await app.tap('GLOBAL.ADD');
  // The first check fails, and the second one is slow.
  app.world.boardLink.refuseNext('readPassword');
  const reading = app.world.boardLink.holdNext('readPassword');
  await app.tap('CONFIGURATION_DEVICE.CONFIRM_CONFIGURATION.CONFIRMED_BUTTON');
  await app.sees('CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.TITLE');
  await app.page.getByRole('alert').waitFor();
  // Nothing was tapped after the refused check, so the app repeats it by itself. While this second
  // check is held, the choice of transmitters must stay hidden.
  await reading.arrived;
  expect(await app.shows(REMOTE_CONTROL)).toBe(false);
  reading.release();
  await app.page.getByRole('alert').waitFor({ state: 'detached' });
  await unlock(app, '0007');
  // The app does not ask for the password again at the end of the setup.
  await app.misses(QUESTION);
  await app.sees(REMOTE_CONTROL);
  await app.tap('GLOBAL.SKIP');
  await tapInSheet(app, 'GLOBAL.SKIP');
  await app.sees(card('COMMANDS'));
  expect(await app.shows(QUESTION)).toBe(false);
});
