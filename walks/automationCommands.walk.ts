/*
 * Walks the command screens of automations reached through the cloud: repeated taps, failed
 * commands, connected automations, scans, and the outputs of a virtual automation. beforeEach
 * opens an app with a movable clock and binds the clock helper and the toast watcher to it, so the
 * three shared variables belong together and are replaced as a set. The tests act through the
 * screen, prepare failures in app.cloud.faults before the request that should meet them, and then
 * compare the commands the simulated cloud has received with what the screen says.
 */
import { dismissError } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { boardOf, deviceOf, isDisabled, openAutomation, typeValue } from './openAutomation';
import { timeOf } from './passTime';
import { SUCCEEDED, watchToasts } from './toasts';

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
const SENT = 'AUTOMATION_COMMANDS.SUCCESS';
const SCAN = 'AUTOMATION_COMMANDS.MANUAL_SCAN_AUTOMATION';

test('a double tap moves the gate once, a reset asks first, and a failed command is not sent again', async () => {
  await openAutomation(app);
  await app.tap(COMMANDS);
  // The reply is held back so that the second tap comes while the first command is still
  // unanswered. The clock moves by the same 15,000 only after the fault has been met; moved
  // earlier, the time would be gone before a request was waiting for it.
  app.cloud.faults.delayNext('/commands/2', 15_000);
  await app.page.getByRole('button', { name: 'Open', exact: true }).dblclick();
  await app.until(app.cloud.faults.haveMet);
  app.world.clock.advance(15_000);
  await toasts.untilTold(SENT);
  await time.passUntil('Opening', 6);

  await app.tap('Reset counters');
  await app.tap('GLOBAL.CANCEL');
  await app.misses('GENERIC_CONFIRM.TITLE');
  // Still only the 2 from the double tap: the second tap sent nothing, and neither did the reset
  // that was cancelled.
  expect(app.cloud.commandsReceived).toEqual([2]);
  await app.tap('Reset counters');
  await app.tap('GLOBAL.CONTINUE');
  await app.until(() => boardOf(app, 'Front gate').closings === 0);

  // The failed Close leaves no 5 in the list. It holds [2, 134] afterwards, where 134 came with
  // the confirmed reset, and waiting for 'Open' gives an automatic repeat the time to show up. The
  // 5 appears only after the user taps Close again.
  app.cloud.faults.answerNextWith('/commands/5', 500);
  await app.tap('Close');
  await app.sees('AUTOMATION_COMMANDS.ERROR');
  await app.goBack();
  await time.passUntil('Open', 20);
  expect(app.cloud.commandsReceived).toEqual([2, 134]);

  // The next command takes the old error away, which would otherwise lie over the moving gate.
  await app.tap(COMMANDS);
  await app.tap('Close');
  await app.misses('AUTOMATION_COMMANDS.ERROR');
  await toasts.untilTold(SENT);
  expect(app.cloud.commandsReceived).toEqual([2, 134, 5]);

  // While the phone is on the QIRO KEY, a command would move whichever gate the KEY is plugged into.
  app.joinKey();
  await time.passUntil('AUTOMATION_OFFLINE_DRAWER.TITLE', 10);
  // Nothing at all may have gone over the link to the board, neither a command nor a status call.
  expect(app.world.boardLink.received).toEqual([]);
});

test('connected automations have their own commands, and a scan finds another connected automation', async () => {
  await openAutomation(app, { installation: 'Autohaus Keller', automation: 'Yard control' });
  await app.byHand('Yard control [1015]', 'Switch the input', { Input: '3' });
  await time.leap(5000);
  await app.page.getByTestId('led-on').filter({ visible: true }).waitFor();

  await app.tap(COMMANDS);
  await app.tap('Workshop door');
  expect(await isDisabled(app, 'Open')).toBe(true);
  await app.tapIcon('arrow-left');
  await app.tap('Yard gate');
  // The scan is offered under KDO24, not under an automation that is connected to it.
  expect(await app.shows(SCAN)).toBe(false);
  await app.tap('Open');
  await time.passUntil('Opening', 6);
  await app.tapIcon('arrow-left');

  await app.tap('KDO24');
  await app.tap(SCAN);
  await time.passUntil('Find connected automations - running', 6);
  await time.passUntil(() => toasts.timesTold('AUTOMATION_COMMANDS.MANUAL_SCAN_AUTOMATION_OK'), 20);
  expect(await isDisabled(app, SCAN)).toBe(false);

  // After the next scan, the list of commands can't be fetched.
  await time.leap(10_000);
  await app.tap(SCAN);
  app.cloud.faults.refuseNext('/1015/commands', 120);
  await time.passUntil('AUTOMATION_COMMANDS.ERROR', 20);
  // The count stays at 1, from the first scan: a scan whose list could not be fetched must not be
  // reported as a success.
  expect(toasts.timesTold('AUTOMATION_COMMANDS.MANUAL_SCAN_AUTOMATION_OK')).toBe(1);
  await dismissError(app, 'AUTOMATION_COMMANDS.ERROR');

  await app.tapIcon('arrow-left');
  await app.tap('Exit barrier');
  await app.tap('Open');
  await app.until(() => app.cloud.commandsReceived.length === 2);
  // 256 comes from Yard gate and 264 from Exit barrier, though both were sent by a button named
  // Open. The two scans leave no entry in this list.
  expect(app.cloud.commandsReceived).toEqual([256, 264]);
});

test('an output of a virtual automation is edited and switched, and its badge shows the new state', async () => {
  const text = (key: string) => `VIRTUAL_DEVICE_EDIT_CONFIGURATIONS.${key}`;
  await openAutomation(app, { installation: 'Autohaus Keller', automation: 'Yard lights' });
  await app.tap('AUTOMATION_DETAILS.ACTION_OUTPUT');
  await app.sees('Off');
  await app.tap('Output 1');

  await app.type(text('COMMAND_LABEL'), '');
  expect(await isDisabled(app, text('SAVE'))).toBe(true);
  await app.type(text('COMMAND_LABEL'), 'Five minutes');
  await typeValue(app, text('IMPULSIVE_DURATION'), '300');
  await app.page.getByRole('button', { name: /^Contact type/ }).click();
  await app.tap(text('CONTACT_TYPE.NC'));
  await app.tap(text('CONTACT_TYPE.BUTTON_PRESS'));
  await app.tap(text('SAVE'));
  await toasts.untilTold(SUCCEEDED);
  // toMatchObject compares just the fields named here, so other fields of the terminal are not
  // checked.
  expect(deviceOf(app, 'Yard lights').terminals?.[1]).toMatchObject({
    CommandType: 3,
    CommandDuration: 240,
    CommandLabelTimed: 'Five minutes',
    CommandLabelActivate: 'Switch on',
    StateActive: 0,
  });

  await app.tapIcon('arrow-left');
  await app.tapIcon('arrow-left');
  await app.tap('AUTOMATION_DETAILS.ACTION_COMMANDS');
  await app.tap('Five minutes');
  await toasts.untilTold(SENT);
  await app.tapIcon('arrow-left');
  await app.tap('AUTOMATION_DETAILS.ACTION_OUTPUT');
  // The badge said 'Off' when the test began, so 'Lit' can only come from the command sent in
  // between.
  await time.passUntil('Lit', 6);
});
