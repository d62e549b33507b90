/*
 * Checks how edited settings and safety input names reach the board, and what happens when a write
 * or the reading after it fails. The tests first copy the board's values, then edit through the
 * screen, and finally compare the board with that copy plus the expected changes. A write to a
 * setting that nobody touched therefore fails the test too.
 */
import { choose, untilIdle } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { boardOf, isDisabled, openAutomation, typeValue } from './openAutomation';
import { DONE, watchToasts } from './toasts';

jest.setTimeout(90_000);

let app: WalkedApp;
let toasts: Awaited<ReturnType<typeof watchToasts>>;
beforeEach(async () => {
  app = await openApp();
  toasts = await watchToasts(app);
});
afterEach(() => app.close());

const PARAMETERS = 'AUTOMATION_SETUP_AND_CONFIG.CONFIGURATION_PARAMETERS';

test('saving writes the settings of all categories; the arrow discards edits, the back key keeps them', async () => {
  const board = boardOf(app, 'Front gate');
  // A copy is needed because the save may change the settings object in place. Compared with
  // itself, the object would look unchanged whatever was written.
  const before = { ...board.settings };
  await openAutomation(app);
  await app.tap(PARAMETERS);
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');

  await app.tap('Motion');
  expect(await isDisabled(app, 'GLOBAL.SAVE')).toBe(true);
  await typeValue(app, 'Force', '80');
  // Leaving by the arrow drops the 80 for Force. Automatic closing is left by the back key below
  // and stays in the pending edits, to be saved together with Pause.
  await app.tapIcon('arrow-left');
  await app.tap('System');
  await choose(app, 'Automatic closing', 'On');
  await app.goBack();
  await app.tap('Times');
  await typeValue(app, 'Pause', '23');

  // The first save shows an explanation of the standard configurations.
  app.cloud.faults.answerNextWith('/settings', 500);
  await app.tap('GLOBAL.SAVE');
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await app.sees('GLOBAL.RETRY');
  expect(board.settings).toEqual(before);
  await app.tap('GLOBAL.RETRY');
  await toasts.untilTold(DONE);
  // Setting 230 becomes 1 for automatic closing, and setting 20 becomes 230 because a pause of 23
  // is stored in tenths. Force is missing, as its edit was discarded.
  expect(board.settings).toEqual({ ...before, 230: 1, 20: 230 });
  await untilIdle(app);
  expect(await isDisabled(app, 'GLOBAL.SAVE')).toBe(true);

  await app.tapIcon('arrow-left');
  await app.tapIcon('arrow-left');
  await app.tap(PARAMETERS);
  await app.tap('Times');
  await app.sees('23');

  // The setting is written, but can't be read again afterwards.
  await typeValue(app, 'Pause', '24');
  // The delay of 0 changes nothing for the first request, the write, but takes that request for
  // itself. The refusal is thus left for the second one, which reads the settings back. The 24
  // arrives on the board as 240, yet no success may be told.
  app.cloud.faults.delayNext('/settings', 0);
  app.cloud.faults.refuseNext('/settings', 50);
  await app.tap('GLOBAL.SAVE');
  await app.sees('GLOBAL.RETRY');
  expect(board.settings[20]).toBe(240);
  expect(toasts.timesTold(DONE)).toBe(0);
});

test('setting a bit of an input changes no other bit, and an error names the settings that are refused', async () => {
  const board = boardOf(app, 'Yard control');
  const before = { ...board.settings };
  // More than one section has a row for Input 2, so the section picks one by position: 0 leads to
  // the delay, 1 to the checkboxes.
  const openInput2 = (section: number) =>
    app.page
      .getByRole('button', { name: /^Input 2/ })
      .nth(section)
      .click();
  await openAutomation(app, { installation: 'Autohaus Keller', automation: 'Yard control' });
  await app.tap(PARAMETERS);
  await app.tap('GLOBAL.OK_UNDERSTOOD');
  await app.tap('Inputs');

  await openInput2(1);
  await app.sees('AUTOMATION_DETAILS.BITMASK_HINT');
  await app.tick('OUT1');
  await app.tick('C');
  await app.goBack();
  await app.byHand('Yard control [1015]', 'Refuse or accept', { Setting: 'Delay (112)' });
  await openInput2(0);
  await typeValue(app, 'Delay', '2,3');
  await app.tap('GLOBAL.SAVE');
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');

  await app.sees(read('CONFIG_AUTOMATION_PARAMS.REFUSED_SETTINGS', { names: 'Delay' }));
  expect(toasts.timesTold(DONE)).toBe(0);
  expect(await app.page.getByTestId('slider-field').inputValue()).toBe('0');
  // Delay is not among the changes because the board refused it, and its slider is back at 0.
  // Settings 122 and 132 from the same save are kept.
  expect(board.settings).toEqual({ ...before, 122: 0b11, 132: 0b100 });
});

test('a safety input shows an obstacle, is renamed, and its first name is restored', async () => {
  // Reads the names anew at each call. The result is a new array of strings, so before keeps the
  // first names after a rename.
  const names = () => boardOf(app, 'Front gate').safetyInputs.flatMap((category) => category.names);
  const before = names();
  await openAutomation(app);
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.SECURITY_STATUS');
  await app.sees('Radio edge');
  await app.byHand('Front gate [1002]', 'Block or clear', { 'Safety input': 'Radio edge' });
  await app.tap('GLOBAL.REFRESH');
  await app.sees('AUTOMATION_SAFETY_INPUTS.STATUS.OBSTACLE_DETECTED');

  await app.tap('Bus photocells 2');
  expect(await isDisabled(app, 'GLOBAL.SAVE')).toBe(true);
  await app.type('MODIFY_AUTOMATION_SAFETY_INPUTS.NAME_PLACEHOLDER', 'Street side');
  app.cloud.faults.refuseNext('/safetyinputs', 120);
  await app.tap('GLOBAL.SAVE');
  await app.tap('GLOBAL.CLOSE');
  await app.tap('GLOBAL.SAVE');
  await app.sees('Radio edge');
  // The renamed input is the last one in the list; the names in front of it must stay as they
  // were.
  expect(names()).toEqual([...before.slice(0, -1), 'Street side']);

  await app.tap('Street side');
  await app.tap('GLOBAL.RESTORE');
  await app.sees('RESTORE_SAFETY_INPUT_NAME_DRAWER.TITLE');
  // The first tap only opened the drawer that asks; this one confirms.
  await app.tap('GLOBAL.RESTORE');
  await app.sees('Bus photocells 2');
  await app.sees('Radio edge');
  expect(names()).toEqual(before);
});
