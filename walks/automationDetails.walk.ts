/*
 * Drives the detail screen of an automation that is reached through the cloud: its password, its
 * offline and read-only states, its error list, its initialisation, and its renaming and deletion.
 * beforeEach supplies a new app with its clock helper and toast watcher. Several tests change the
 * simulated board or device directly, and the app has to find out by itself, which is why the
 * clock is moved before the screen is checked. The simulated state and the recorded requests are
 * read as well, because the screen alone does not prove that something was saved or left alone.
 */
import { choose, dismissError } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { boardOf, deviceOf, isDisabled, openAutomation, unlock } from './openAutomation';
import { timeOf } from './passTime';
import { drag } from './people';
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

const COMMANDS = 'AUTOMATION_SETUP_AND_CONFIG.COMMANDS';
const PARAMETERS = 'AUTOMATION_SETUP_AND_CONFIG.CONFIGURATION_PARAMETERS';
const ERRORS = 'AUTOMATION_SETUP_AND_CONFIG.ERROR_LIST';
const OFFLINE = 'AUTOMATION_OFFLINE_DRAWER.TITLE';

test('a board with a password shows its cards only after the right password, also after it was offline', async () => {
  await openAutomation(app, { automation: 'Garden gate' });
  await unlock(app, '1111');
  await app.sees('EDIT_AUTOMATION_PASSWORD.NOT_MATCH');
  expect(await app.shows(COMMANDS)).toBe(false);

  // The flag is changed without telling the app, so the drawer can only appear once the app has
  // asked again. When the board is back, the password must be asked for again, since 1111 has
  // unlocked nothing.
  deviceOf(app, 'Garden gate').isOnline = false;
  await time.passUntil(OFFLINE, 11);
  deviceOf(app, 'Garden gate').isOnline = true;
  await time.passUntil('AUTOMATION_DETAILS.DRAWER_TITLE', 11);
  await unlock(app, '5823');
  await toasts.untilTold(DONE);
  await app.sees('Calibration needed');
  await app.sees('AUTOMATION_SETUP_AND_CONFIG.QUICK_SETUP');
  await app.sees('AUTOMATION_SETUP_AND_CONFIG.CLOUD_OPERATIONS_STATUS');
  // This board shows the cloud operations and no firmware upgrade. The walk on the KEY expects the
  // reverse for its board.
  expect(await app.shows('AUTOMATION_SETUP_AND_CONFIG.FIRMWARE_UPGRADE')).toBe(false);
  // The log entries are joined to one string, so the password is found in whichever entry it might
  // stand.
  expect(app.logs.join()).not.toContain('5823');
});

test('a board that goes offline closes its screens without saving, and opens only in read-only mode', async () => {
  await openAutomation(app);
  await app.tap(PARAMETERS);
  await app.tap('GLOBAL.OK_UNDERSTOOD');
  await app.tap('System');
  await choose(app, 'Automatic closing', 'On');
  deviceOf(app, 'Front gate').isOnline = false;
  await time.passUntil(OFFLINE, 11);
  await app.tap('AUTOMATION_OFFLINE_DRAWER.BUTTON');

  await app.tap('Front gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY');
  await app.sees('AUTOMATION_DETAILS.STATUS.READ_ONLY_MODE');
  // Remembers how many requests there were on entering read-only mode. The slice at the end of the
  // test starts here and leaves out the ones that were needed to get this far.
  const asked = app.requests.length;
  expect(await isDisabled(app, COMMANDS)).toBe(true);
  await app.tapIcon('more');
  await app.sees('EDIT_DEVICE.SHOW_DATA');
  expect(await app.shows('EDIT_DEVICE.DELETE_DEVICE')).toBe(false);
  await app.tap('EDIT_DEVICE.SHOW_DATA');
  await app.sees('Control board SLG24');
  await app.tapIcon('arrow-left');

  await app.tap(PARAMETERS);
  await app.tap('System');
  // The value chosen before the board went offline was never saved.
  await app.page.getByRole('button', { name: 'Automatic closing, Off' }).waitFor();
  await app.page.getByRole('button', { name: /^Motor type/ }).click();
  // A status poll that was still running would get eleven seconds to send a request or to bring up
  // the offline drawer. The button pressed just before must not have opened a list of choices
  // either.
  await time.leap(11_000);
  expect(await app.shows('GLOBAL.CHOOSE')).toBe(false);
  expect(await app.shows(OFFLINE)).toBe(false);
  expect(await isDisabled(app, 'GLOBAL.SAVE')).toBe(true);
  // Only addresses with /automations/ or /devices/ in them count, such as
  // /gateways/1001/automations/1002. Other requests are allowed in read-only mode.
  expect(app.requests.slice(asked).filter((address) => /\/(automations|devices)\//.test(address))).toEqual([]);
});

test('board errors are shown, listed and deleted, and a failed fetch of the commands does not open them', async () => {
  await openAutomation(app, { automation: 'Garage door' });
  await app.sees('Encoder fault');
  await app.tapIcon('close');
  await app.misses('Encoder fault');

  app.cloud.faults.refuseNext('/commands', 120);
  await app.tap(COMMANDS);
  await app.sees('AUTOMATION_COMMANDS.ERROR');
  expect(await app.shows('Step by step')).toBe(false);

  // Code 77 stands for an error the app has no text for: it must still get a row, E77, with the
  // text for unknown errors. It is added before the list is opened, so the list has to be read
  // from the board again.
  boardOf(app, 'Garage door').errors.push(77);
  await app.tap(ERRORS);
  for (const row of ['E3', 'Battery low', 'E77', 'GLOBAL.UNKNOWN']) await app.sees(row);

  // Pulling the list down fetches the state again, and that fetch is refused. The next refusal
  // meets the deletion. Each refusal is used up by one request, so the second attempt to delete
  // goes through.
  app.cloud.faults.refuseNext('/states/3', 120);
  await drag(app, 'E3', { down: 150 });
  await dismissError(app, 'AUTOMATION_COMMANDS.ERROR');
  app.cloud.faults.refuseNext('/commands/135', 120);
  await app.tap('GLOBAL.DELETE_ALL');
  await app.tap('GLOBAL.CONTINUE');
  await dismissError(app, 'AUTOMATION_COMMANDS.ERROR');
  // After the refused deletion the errors must still be listed; the app may not empty the list
  // before the board has agreed.
  await app.sees('E77');
  await app.tap('GLOBAL.DELETE_ALL');
  await app.tap('GLOBAL.CONTINUE');
  await app.sees('NO_AUTOMATION_ERRORS');
  expect(boardOf(app, 'Garage door').errors).toEqual([]);
});

test('a failed fetch of the features shows an error, and an unconfigured automation can be initialised', async () => {
  // Has to be set before the automation is opened, because opening it fetches the features.
  app.cloud.faults.refuseNext('/features', 120);
  const gate = deviceOf(app, 'Front gate');
  // The information screen shows 255 as 'Not configured', and that row leads to the button that
  // repeats the initialisation.
  gate.configured = 255;
  await openAutomation(app);
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  await app.tapIcon('arrow-left');

  await app.tap('Front gate');
  await app.tapIcon('more');
  await app.tap('EDIT_DEVICE.SHOW_DATA');
  await app.tap('Not configured');
  await app.tap('GATEWAY_INFO.REPEAT_INIT_BUTTON');
  await time.passUntil('Configured');
  // endsWith leaves out longer addresses below this automation, so the one match is the request
  // for the initialisation itself.
  expect(app.requests.filter((address) => address.endsWith('/gateways/1001/automations/1002'))).toHaveLength(1);
});

test('a board password is set, changed and removed, and 0000 is a valid password', async () => {
  // Keeps hold of the simulated board itself, so each later look at board.password sees what the
  // app has written by then.
  const board = boardOf(app, 'Front gate');
  const manage = () => app.tap('AUTOMATION_SETUP_AND_CONFIG.MANAGE_PASSWORD');
  const flipSwitch = () => app.page.getByRole('switch', { name: /password protection/i }).click();
  // Changing a password shows two fields at once, so they are told apart by their test ids.
  const typeInto = async (field: string, text: string) => {
    await app.page.getByTestId(field).locator('input').fill(text);
  };
  await openAutomation(app);

  await manage();
  await flipSwitch();
  // Four characters, but one is not a digit, so the button stays disabled.
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', '00a0');
  expect(await isDisabled(app, 'MANAGE_PASSWORD_AUTOMATION.BUTTON')).toBe(true);
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', '0000');
  await app.tap('MANAGE_PASSWORD_AUTOMATION.BUTTON');
  await toasts.untilTold(DONE);
  // The password is stored as a number, so 0000 becomes 0. A check for a truthy value would take
  // this board for one without a password; that state is undefined, as the end of the test shows.
  expect(board.password).toBe(0);

  await manage();
  await app.tapIcon('edit');
  await typeInto('current-password', '1234');
  await typeInto('new-password', '0815');
  await app.tap('MANAGE_PASSWORD_AUTOMATION.BUTTON');
  await dismissError(app, 'EDIT_AUTOMATION_PASSWORD.NOT_MATCH');
  await typeInto('current-password', '0000');
  await app.tap('MANAGE_PASSWORD_AUTOMATION.BUTTON');
  await app.sees(COMMANDS);
  // 0815 loses its leading zero as a number. The app has to fill it up to four digits again when
  // it compares.
  expect(board.password).toBe(815);

  await manage();
  // Turning the switch off does not remove the password at once. It opens a drawer that wants the
  // current one, and 0000 is wrong by now because it was replaced by 0815.
  await flipSwitch();
  await app.sees('MANAGE_PASSWORD_AUTOMATION.DRAWER_TITLE');
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', '0000');
  await app.tap('GLOBAL.DISABLED');
  await app.sees('EDIT_AUTOMATION_PASSWORD.NOT_MATCH');
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', '0815');
  await app.tap('GLOBAL.DISABLED');
  await manage();
  await app.sees('MANAGE_PASSWORD_AUTOMATION.TITLE_ACTIVE');
  expect(board.password).toBeUndefined();
});

test('an automation is renamed and deleted from its menu', async () => {
  await openAutomation(app);
  await app.tapIcon('more');
  await app.tap('EDIT_DEVICE.EDIT_DATA');
  await app.type('MODIFY_INSTALLATION.NAME_PLACEHOLDER', 'Main gate');
  await app.tap('MODIFY_INSTALLATION.BUTTON');
  await app.sees(COMMANDS);
  await app.sees('Main gate');

  await app.tapIcon('more');
  await app.tap('EDIT_DEVICE.DELETE_DEVICE');
  await app.sees('DELETE_INSTALLATION_AND_DEVICE_DRAWER.DESCRIPTION');
  // The search is limited to the dialog, so that another button on the page whose name begins with
  // Delete can't be pressed instead.
  await app.page
    .getByRole('dialog')
    .getByRole('button', { name: /^Delete/ })
    .click();
  await app.until(() => app.cloud.devices.every(({ id }) => id !== 1002));
  // If the app went on asking for the deleted automation, it would get no status and could take it
  // for offline. The two leaps give it time for that.
  await time.leap(5000);
  await time.leap(5000);
  expect(await app.shows(OFFLINE)).toBe(false);
});
