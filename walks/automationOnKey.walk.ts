/*
 * Walks an automation whose board the phone reaches over the KEY instead of the cloud: unlocking,
 * moving and configuring it, adding a board user, the quick setup, and scans. openAutomationOnKey
 * returns the simulated board, so a test can compare its password, settings and users with what
 * was entered on the screen. The connection is disturbed in different ways, by leaving the KEY,
 * joining another one, unplugging the board or holding back single replies, and the offline drawer
 * has to react to lasting failures only.
 */
import { boardOfModel } from '../simulator/cloud/models';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { holdButton } from '../simulator/radio';
import { BOARD_USERS_CARD, FIELD, saveAndGoOn, startAdding, withCode } from './boardUsers';
import { choose, holdBack, untilIdle } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { card, isDisabled, openAutomationOnKey, typeValue, unlock } from './openAutomation';
import { timeOf } from './passTime';
import { DONE, watchToasts } from './toasts';

jest.setTimeout(90_000);

let app: WalkedApp;
let toasts: Awaited<ReturnType<typeof watchToasts>>;
let time: ReturnType<typeof timeOf>;
beforeEach(async () => {
  app = await openApp({ hasMovableClock: true });
  time = timeOf(app);
  toasts = await watchToasts(app);
});
afterEach(() => app.close());

test('on the KEY a gate is unlocked, moved and configured; without the KEY its settings are read-only', async () => {
  // The board keeps its password as the number 7, which the user must enter as 0007. A single 7
  // leaves the button disabled.
  const board = await openAutomationOnKey(app, boardOfModel(210, { password: 7, hasClock: false }));
  await app.sees('AUTOMATION_DETAILS.DRAWER_TITLE');
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', '7');
  expect(await isDisabled(app, 'GLOBAL.ACCESS')).toBe(true);
  await unlock(app, '0007');
  await app.sees(card('FIRMWARE_UPGRADE'));
  // The board was made with hasClock: false. The timer card is still shown, but it can't be
  // opened.
  expect(await isDisabled(app, card('TIMER'))).toBe(true);
  expect(await app.shows(card('CLOUD_OPERATIONS_STATUS'))).toBe(false);

  // There is a newer firmware release, but it has not been downloaded.
  await app.tap(card('FIRMWARE_UPGRADE'));
  await app.sees('FIRMWARE_UPDATE_TEMPLATE.NOT_DOWNLOADED');
  await app.tapIcon('arrow-left');
  await app.tapIcon('more');
  await app.tap('EDIT_DEVICE.SHOW_DATA');
  await app.tap('2.4.0');
  await app.sees('FIRMWARE_UPDATE_TEMPLATE.NOT_DOWNLOADED');
  // The firmware screen was opened from the information screen, so it takes two steps to get back
  // to the cards.
  for (let step = 0; step < 2; step += 1) await app.tapIcon('arrow-left');

  await app.tap(card('COMMANDS'));
  await app.tap('Open');
  await time.passUntil('Opening', 4);
  await app.tapIcon('arrow-left');

  await app.tap(card('MANAGE_PASSWORD'));
  await app.tapIcon('edit');
  // On the KEY the current password is compared as soon as it is typed: the error appears although
  // no button has been pressed. The walk through the cloud presses the button first.
  await app.page.getByTestId('current-password').locator('input').fill('0008');
  await app.sees('EDIT_AUTOMATION_PASSWORD.NOT_MATCH');
  await app.page.getByTestId('current-password').locator('input').fill('0007');
  await app.page.getByTestId('new-password').locator('input').fill('0000');
  await app.tap('MANAGE_PASSWORD_AUTOMATION.BUTTON');
  await app.sees(card('COMMANDS'));
  expect(board.password).toBe(0);

  await app.tap(card('CONFIGURATION_PARAMETERS'));
  await app.tap('GLOBAL.OK_UNDERSTOOD');
  await app.tap('Times');
  await typeValue(app, 'Pre-flashing', '3.5');
  // DONE may already have been told when the password was changed. Counting from here makes sure
  // that the wait below ends with the toast for the settings and not with an older one.
  const toldBefore = toasts.timesTold(DONE);
  await app.tap('GLOBAL.SAVE');
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  // The toast appears after the settings are read again, which would fail if the phone left the KEY earlier.
  await app.until(() => toasts.timesTold(DONE) > toldBefore);
  // 3.5 is stored as 7, so this setting counts in steps of 0.5.
  expect(board.settings[23]).toBe(7);
  await untilIdle(app);
  // The board has had one command in the whole test, the Open from above. Unlocking and saving
  // settings must not add one.
  expect(app.world.boardLink.received.filter(({ call }) => call === 'executeCommand')).toHaveLength(1);

  // The failure belongs to a screen that the offline drawer makes the user leave.
  await typeValue(app, 'Pause', '77');
  // The board is unplugged while the phone stays on the KEY, so saving fails with an error on the
  // settings screen. Only then does the phone leave the KEY, which brings the offline drawer over
  // that error.
  await app.byHand(`Board behind ${KEY_SSID}`, 'Unplug');
  await app.tap('GLOBAL.SAVE');
  await app.sees('GLOBAL.ERRORS.120');
  app.leaveKey();
  await time.passUntil('AUTOMATION_OFFLINE_DRAWER.TITLE', 10);
  await app.tap('AUTOMATION_OFFLINE_DRAWER.BUTTON');
  await app.misses('GLOBAL.ERRORS.120');
  await app.tap('Barn gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY');
  await app.tap(card('CONFIGURATION_PARAMETERS'));
  await app.tap('Times');
  // The value saved earlier can still be read with the connection gone, but not changed.
  await app.page.getByText('3.5', { exact: true }).waitFor();
  expect(await isDisabled(app, 'GLOBAL.SAVE')).toBe(true);
});

test('the offline drawer ignores a single missed status, and goes when the gate answers, with nothing lost', async () => {
  const OFFLINE = 'AUTOMATION_OFFLINE_DRAWER.TITLE';
  const board = await openAutomationOnKey(app);
  // The host is kept so that its board can be taken away and put back later. The check also tells
  // TypeScript that it is defined.
  const { host } = app.phone;
  if (!host) throw new Error('The phone is not on the KEY');
  await app.tap(BOARD_USERS_CARD);
  await app.sees('Farm');
  await untilIdle(app);
  // Holds back the next status call, and the test goes on once that call has arrived. The app is
  // idle before this, so that the call is caught from its start.
  const missed = holdBack(app, '/board/getStatus');
  await missed.arrived;
  await app.tap('Farm');
  await app.sees('Tractor');
  missed.fail();
  // Ten seconds leave room for further status calls, which the board answers again. One failure
  // between good answers must not open the drawer.
  for (let looks = 0; looks < 2; looks += 1) await time.leap(5000);
  expect(await app.shows(OFFLINE)).toBe(false);
  await app.tapIcon('arrow-left');

  const unanswered = holdBack(app, '/board/getStatus');
  await unanswered.arrived;
  holdButton(board, { Type: 64, Code: '020000000052D6A10C' });
  await startAdding(app, 'Remote control');
  await app.tap('GLOBAL.ADD');
  await app.type(FIELD.buttonName, 'Harvester');
  // The board is taken away before the held call fails, so the calls after it fail too. That makes
  // several misses in a row, and now the drawer has to open.
  host.board = undefined;
  unanswered.fail();
  await time.passUntil(OFFLINE, 10);
  host.board = board;
  await time.passUntil(async () => !(await app.shows(OFFLINE)), 10);
  // The name was typed before the interruption and the function is chosen after it. Saving works
  // only if the form has survived under the drawer.
  await choose(app, 'Function', 'Open');
  await saveAndGoOn(app);
  await app.tap('Farm');
  await app.sees('Harvester');
  // The code sent by the button has 2 as its second character. The board must end up with two
  // entries for 52D6A10C, whose second characters are 0 and 2, in this order.
  expect(withCode(board, '52D6A10C').map(({ Code }) => Code[1])).toEqual(['0', '2']);
});

test('on another KEY a gate is offline, and its information offers no firmware update', async () => {
  await openAutomationOnKey(app);
  await app.sees(card('COMMANDS'));
  app.phone.join('QIRO_GEQ_0042', '12345678');
  await time.passUntil('AUTOMATION_OFFLINE_DRAWER.TITLE', 10);
  await app.tap('AUTOMATION_OFFLINE_DRAWER.BUTTON');
  await app.tap('Barn gate');
  await app.tap('GLOBAL.DELETE_MODIFY');
  await app.tap('EDIT_DEVICE.SHOW_DATA');
  await app.sees('2.4.0');
  const rows = app.page.getByRole('button');
  // count() does not wait. Without waiting for a row that is sure to come, the zero below could
  // simply mean that the list is not drawn yet.
  await rows.filter({ hasText: read('GATEWAY_INFO.NAME_AND_DESCRIPTION') }).waitFor();
  expect(await rows.filter({ hasText: read('GATEWAY_INFO.FIRMWARE_VERSION') }).count()).toBe(0);
});

test('on the KEY a board is set up, calibrated and given a password', async () => {
  const board = await openAutomationOnKey(app);
  await app.tap(card('QUICK_SETUP'));
  await app.tap('GLOBAL.OK_UNDERSTOOD');
  await app.tap('GLOBAL.CONTINUE');
  await app.sees('CONFIGURATION_DEVICE.QUICK_SETUP.SAFETY_SETUP');
  await app.tap('GLOBAL.CONTINUE');
  await app.tapIcon('play');
  await time.leap(3000);
  await app.tapIcon('stop');
  await app.sees('CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION_TITLE');
  await app.tapIcon('play');
  await time.passUntil('CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION_SUCCESS_TITLE');
  await app.tap('GLOBAL.CONTINUE');

  await app.tap(card('MANAGE_PASSWORD'));
  await app.page.getByRole('switch', { name: /password protection/ }).click();
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', '0420');
  await app.tap('MANAGE_PASSWORD_AUTOMATION.BUTTON');
  await toasts.untilTold(DONE);
  // 0420 is stored as the number 420, without its leading zero.
  expect(board.password).toBe(420);
});

/** Opens the commands of a control unit. A barrier was connected to it after the last search. */
const openControlUnit = async () => {
  // Takes the first local device of the cloud; sites without local devices add nothing to the
  // list. Its model is changed before the app opens the automation, so that it agrees with the
  // board of model 314 created below.
  const [device] = app.cloud.localSites.flatMap(({ LocalDevices }) => LocalDevices ?? []);
  device.ModelId = 314;
  const barrier = { bvqItemId: 3, name: '', class: 4, boardId: 2, state: 1, error: 0 };
  await openAutomationOnKey(app, boardOfModel(314, { notYetFound: [barrier] }));
  await app.tap(card('COMMANDS'));
  await app.tap('KDO24');
};

test('on the KEY a scan finds a newly connected automation with its commands', async () => {
  await openControlUnit();
  await app.tap('AUTOMATION_COMMANDS.MANUAL_SCAN_AUTOMATION');
  await time.passUntil(() => toasts.timesTold('AUTOMATION_COMMANDS.MANUAL_SCAN_AUTOMATION_OK'), 20);
  await app.tapIcon('arrow-left');
  await app.tap('Closed');
  await app.tap('Open');
  await time.passUntil('Opening', 4);
});

test('on the KEY a scan shows an error if the board does not list its automations', async () => {
  await openControlUnit();
  // Set only after the commands are open, since a getState call made while opening them would use
  // up the refusal before the scan.
  app.world.boardLink.refuseNext('getState');
  await app.tap('AUTOMATION_COMMANDS.MANUAL_SCAN_AUTOMATION');
  await time.passUntil(() => toasts.timesTold('AUTOMATION_COMMANDS.ERROR'), 20);
  expect(toasts.timesTold('AUTOMATION_COMMANDS.MANUAL_SCAN_AUTOMATION_OK')).toBe(0);
});
