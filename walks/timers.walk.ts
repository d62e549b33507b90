/*
 * Sets timers, special days and the clock of a simulated board through the screens, both over the
 * cloud and on the KEY, and runs, renames and removes a routine. Each test opens its own app into
 * the shared `app`, which is closed after it. The tests keep a reference to the board or gate and
 * compare its current content with what the screens say. Several of them tap twice on purpose, to
 * check that an action happens once.
 */
import { boardOfModel } from '../simulator/cloud/models';
import { button, dismissError, untilIdle } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { boardOf, openAutomation, openAutomationOnKey } from './openAutomation';
import { timeOf } from './passTime';
import { enter, OTTO } from './people';
import { DONE, watchToasts } from './toasts';

jest.setTimeout(90_000);

let app: WalkedApp;
afterEach(() => app.close());

/**
 * Returns the board of the simulator itself, so that later reads of `board.timers` show what the
 * app has changed since.
 */
const openTimers = async (options?: Parameters<typeof openApp>[0]) => {
  app = await openApp(options);
  await openAutomation(app);
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.TIMER');
  await app.sees('TIMER.CONFIGURE_TIMINGS');
  return boardOf(app, 'Front gate');
};

/**
 * `name` matches any part of the label, so "Date, " finds the field whatever date follows. Texts
 * that are not keys pass through `read` unchanged. Of several visible matches the last one is
 * taken.
 */
const openField = (label: string) =>
  app.page
    .getByRole('button', { name: read(label) })
    .filter({ visible: true })
    .last()
    .click();
/**
 * Has no `last()`, so the click fails if two visible switches match.
 */
const flip = (label: string) =>
  app.page
    .getByRole('switch', { name: read(label) })
    .filter({ visible: true })
    .click();

test('a timer is added, changed and deleted, and deleting the one in slot 0 keeps the others', async () => {
  const board = await openTimers({ hasMovableClock: true });
  await app.tap('TIMER.TIMINGS');
  await app.sees('2/8 timers used');
  await app.tap('TIMER.ADD_TIMING');
  await openField('Select function');
  await app.tap('Open');
  await app.tap('GLOBAL.CHOOSE');

  await openField('to, 18:00');
  await app.page.getByTestId('hours').getByText('17').click();
  // The hour has to be marked as chosen before the sheet is confirmed, or the old 18:00 could be
  // taken.
  await app.page.getByTestId('hours').getByRole('radio', { name: '17', checked: true }).waitFor();
  await app.tap('GLOBAL.SELECT');
  await app.sees('17:00');
  // The first save fails and the second is tapped without entering anything again, so the form has
  // to keep its values.
  app.cloud.faults.refuseNext('/timers', 53);
  await app.tap('GLOBAL.SAVE');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  await app.tap('GLOBAL.SAVE');
  await app.sees('From 09:00 to 17:00');
  await app.sees('TIMER.NOT_REPEAT');
  await untilIdle(app);
  await app.goBack();
  await app.sees('3/8 timers used');

  await app.tap('07:30 - 09:00');
  await app.tap('TIMER.EDIT_TIMING');
  await flip('TIMER.ALL_DAY');
  await openField('TIMER.ACTIVE_DAYS');
  await app.tick('Friday');
  await flip('TIMER.SPECIAL_DAYS');
  await app.tap('GLOBAL.SELECT');
  await app.tap('GLOBAL.SAVE');
  await app.sees('Monday, Tuesday, Wednesday, Thursday');
  // The timer ran from 07:30 to 09:00. "All day" turns that into 00:00 to 23:59, and the change
  // stays in slot 0 and does not add a timer.
  expect(board.timers[0]).toMatchObject({ Position: 0, StartMinute: 0, EndHour: 23, EndMinute: 59, WeekMask: 143 });

  await app.tapIcon('more');
  await app.tap('TIMER.DELETE_TIMING');
  await app.sees('2/8 timers used');
  // The slots are not renumbered: after slot 0 is freed, the others remain 1 and 2.
  expect(board.timers.map(({ Position }) => Position)).toEqual([1, 2]);

  await app.tapIcon('more');
  // The second tap must not confirm the sheet that the first one opens, so both timers have to be
  // there still.
  await button(app, 'TIMER.DELETE_ALL').dblclick();
  await app.sees('DELETE_DRAWER_TIMERS.TITLE');
  expect(board.timers).toHaveLength(2);
  // The sheet treats an earlier tap as part of the double tap.
  await timeOf(app).leap(400);
  await app.tap('DELETE_DRAWER_TIMERS.BUTTON');
  await app.sees('TIMER.EMPTY_LIST');
  expect(board.timers).toEqual([]);
});

// These zones lie at UTC-11 and UTC+14. A date converted through UTC would slip to another day:
// midnight on the 14th in Kiritimati is 10:00 on the 13th in UTC.
test.each(['Pacific/Pago_Pago', 'Pacific/Kiritimati'])(
  'a special day is stored as the day that was picked in %s',
  async (timezoneId) => {
    const board = await openTimers({ timezoneId });
    // Read before the edit, as only the day is picked and the year and month have to stay.
    const [{ Year, Month }] = board.specialDays;
    await app.tap('TIMER.SPECIAL_DAYS_CONFIGURATION');
    await app.page.getByTestId('edit').filter({ visible: true }).first().click();
    await app.tap('TIMER.CUSTOMIZE');
    await openField('Date, ');
    await app.tap('14');
    await app.tap('GLOBAL.SELECT');
    await app.tap('GLOBAL.SAVE');
    await app.page.getByText(/14th, \d{4} \| 09:00 - 18:00/).waitFor();
    expect(board.specialDays[0]).toMatchObject({
      Position: 0,
      Mode: 2,
      Year,
      Month,
      Day: 14,
      StartHour: 9,
      EndHour: 18,
    });

    await app.tapIcon('more');
    await app.tap('GLOBAL.DELETE');
    await app.sees('TIMER.EMPTY_SPECIAL_LIST');
    expect(board).toMatchObject({ specialDays: [], timers: [{ Position: 0 }, { Position: 1 }] });
  },
);

test('on the KEY the last free timer and the clock are set; without the KEY the timers are read-only', async () => {
  const window = { StartHour: 6, StartMinute: 0, EndHour: 7, EndMinute: 0 };
  // Slots 0 to 6 are taken, which leaves one of the eight free.
  const timers = [0, 1, 2, 3, 4, 5, 6].map((Position) => ({ ...window, Position, State: 1, Mode: 1, WeekMask: 1 }));
  app = await openApp({ hasMovableClock: true });
  const time = timeOf(app);
  const board = await openAutomationOnKey(app, boardOfModel(210, { timers, clockError: 3_600_000 }));
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.TIMER');
  await app.tap('TIMER.TIME_AND_DATE_SYNCHRONIZATION');
  await app.sees('TIMER.TIME_AND_DATE_SYNCHRONIZATION_CONFIRM_LOCAL_SITE');
  await app.tap('TIMER.SYNC');
  await app.until(() => Math.abs(board.clockError) < 60_000);

  // An invalid first entry makes loading the list fail, so the app has to show an error. `shift`
  // removes just this entry, and the next tap loads the seven timers.
  board.timers.unshift(null as never);
  await app.tap('TIMER.TIMINGS');
  await dismissError(app, 'GLOBAL.GENERIC_ERROR_TOAST');
  board.timers.shift();
  await app.tap('TIMER.TIMINGS');
  await app.tap('TIMER.ADD_TIMING');
  await openField('Select function');
  await app.page.getByRole('radio', { name: 'Open', exact: true }).click();
  await app.tap('GLOBAL.CHOOSE');
  // Seven timers and one new one make 8. If the double tap saved twice, the board would hold 9.
  await button(app, 'GLOBAL.SAVE').dblclick();
  await app.sees('From 09:00 to 18:00');
  await app.tapIcon('arrow-left');
  await app.sees('8/8 timers used');
  expect(board.timers).toHaveLength(8);
  expect(await button(app, 'TIMER.ADD_TIMING').isDisabled()).toBe(true);
  await app.tapIcon('arrow-left');
  await app.tapIcon('arrow-left');

  // From here on the board cannot be reached. The timers still have to be listed and opened, but
  // without any way to add, edit or delete one.
  app.leaveKey();
  await time.passUntil('AUTOMATION_OFFLINE_DRAWER.TITLE', 10);
  await app.tap('AUTOMATION_OFFLINE_DRAWER.BUTTON');
  await app.tap('Barn gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY');
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.TIMER');
  await app.sees('TIMER.CONFIGURE_TIMINGS');
  expect(await button(app, 'TIMER.TIME_AND_DATE_SYNCHRONIZATION').isDisabled()).toBe(true);
  await app.tap('TIMER.TIMINGS');
  await app.sees('8/8 timers used');
  await app.misses('TIMER.ADD_TIMING');
  await app.tap('09:00 - 18:00');
  await app.sees('From 09:00 to 18:00');
  await app.misses('TIMER.EDIT_TIMING');
  expect(await app.page.getByTestId('more').filter({ visible: true }).count()).toBe(0);
});

test('a routine runs once for a double tap, is renamed and removed', async () => {
  app = await openApp();
  // Watching starts before the routine runs, because its toast may be gone before the test looks
  // for it.
  const toasts = await watchToasts(app);
  const gate = boardOf(app, 'Front gate');
  // Copies the number, so the later comparison is with the count before the run.
  const { closings } = gate;
  await enter(app, OTTO);
  await app.tap('GLOBAL.SCENARIOS');
  await app.tap('Good night');
  // The delayed answer keeps the run open while the second tap arrives. The clock moves on only
  // after the cloud has noted a run; earlier, the delay might not have begun and would not be
  // over.
  app.cloud.faults.delayAnswerTo('/schedule/scenery', 60_000);
  await app.page.getByText(read('SCENARIO_DETAIL.BUTTON')).dblclick();
  await app.until(() => app.cloud.scenarioRuns.length > 0);
  app.world.clock.advance(60_000);
  await toasts.untilTold(DONE);
  expect(app.cloud.scenarioRuns).toEqual([502]);
  expect(gate.closings).toBe(closings + 1);

  await app.tapIcon('edit');
  await app.type('EDIT_SCENARIO.NAME_PLACEHOLDER', 'Bedtime');
  await app.tap('GLOBAL.SAVE');
  // The disabled button is the sign that the new name is saved and nothing is left to save. Only
  // then is it right to go back.
  await app.page.getByRole('button', { name: read('GLOBAL.SAVE'), disabled: true }).waitFor();
  await app.goBack();
  await app.sees('Bedtime');

  await app.tap('SCENARIO_DETAIL.LINK');
  await app.page.getByRole('button', { name: read('REMOVE_SCENARIO_DRAWER.BUTTON') }).click();
  await app.sees('Coming home');
  await app.misses('Bedtime');
  expect(app.cloud.scenarios.map(({ id }) => id)).toEqual([501, 503]);
});
