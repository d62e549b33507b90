/*
 * Exercises timers, special days and the clock of an automation against a simulated cloud and its
 * boards. Entries are written with the short names and two-digit years of the requests and read
 * back with the long names and full years. Besides the answers, the tests check the simulated
 * board itself, because the cloud may accept a change that the board does not carry out.
 */
import type { Automation } from '../../../simulator/cloud/access';
import { startTestCloud, type TestCloud } from '../../../simulator/testCloud';
import { createAutomationTimersApi } from './timers';

const FRONT_GATE = 1002;
const GARAGE_DOOR = 1003;

/**
 * The position matters only for edits, where 0 addresses the first timer. It is dropped when the
 * timer is added.
 */
const MORNING = { Position: 0, State: 1, Mode: 2, StartHour: 6, StartMin: 15, EndHour: 9, EndMin: 45, WeekMask: 159 };
/**
 * The year is sent with two digits, so 27 comes back as 2027.
 */
const NEW_YEAR = {
  Position: 0,
  Mode: 2,
  StartHour: 10,
  StartMin: 5,
  EndHour: 12,
  EndMin: 20,
  Year: 27,
  Month: 1,
  Day: 1,
};

let served: TestCloud;
let api: ReturnType<typeof createAutomationTimersApi>;
beforeEach(async () => {
  served = await startTestCloud();
  api = createAutomationTimersApi(served);
});
afterEach(async () => {
  await served.stop();
  expect(served.world.complaints).toEqual([]);
});

/**
 * The board as the simulation holds it, read anew at each call.
 */
const frontGate = () => (served.cloud.devices.find(({ id }) => id === FRONT_GATE) as Automation).board;

test('the information has the functions of timers, and their description', async () => {
  const { data } = await api.getTimersInfo(FRONT_GATE, 'it-it');
  // `Description` arrives inside `ControlItem` and is expected one level higher.
  expect(data).toMatchObject({
    Max: 8,
    Used: 2,
    Name: 'Timers',
    Language: 'it-it',
    Description: 'Funzione',
    ControlItem: { Type: 'combo', Min: 2, Max: 9, StepSize: 1, DisplayScale: 1 },
  });
  expect(data.ControlItem.Items).toContainEqual({ Value: 2, Description: 'Apri' });
  expect((await api.getSpecialDaysInfo(FRONT_GATE)).data).toMatchObject({ Max: 8, Used: 1 });
});

test('the information may lack a choice of functions', async () => {
  // `ControlItem` is null on the wire and is read as an empty object, so callers can look into it
  // without a check.
  served.cloud.faults.answerNextWith('/specialdays/info', 200, '{"Success":true,"Data":{"Max":8,"ControlItem":null}}');
  expect((await api.getSpecialDaysInfo(FRONT_GATE)).data).toEqual({ Max: 8, ControlItem: {} });
});

test('timers are added, edited and deleted by their position, or all deleted at once', async () => {
  // The board already has timers at 0 and 1, so the new one gets 2, although `MORNING` says 0.
  expect(await api.addTimer(FRONT_GATE, MORNING)).toMatchObject({ success: true, position: 2 });
  expect(await api.editTimer(FRONT_GATE, { ...MORNING, EndMin: 50 })).toMatchObject({ success: true });
  const { data } = await api.getTimers(FRONT_GATE);
  expect(data.meta).toEqual({ total: 3, count: 3, size: 3, from: 0 });
  // The edit replaced the timer at position 0 and changed its end from 9:45 to 9:50.
  expect(data.items?.[0]).toEqual({
    Position: 0,
    State: 1,
    Mode: 2,
    StartHour: 6,
    StartMinute: 15,
    EndHour: 9,
    EndMinute: 50,
    WeekMask: 159,
  });

  expect(await api.deleteTimer(FRONT_GATE, 0)).toMatchObject({ success: true });
  // The other timers keep their positions after a deletion: 1 and 2 do not move up to 0 and 1.
  expect(frontGate().timers.map(({ Position }) => Position)).toEqual([1, 2]);
  // Without a position the call removes all timers that are left.
  expect(await api.deleteTimer(FRONT_GATE)).toMatchObject({ success: true });
  expect(frontGate().timers).toEqual([]);
});

test('special days are added, edited and deleted by their position, with four-digit years', async () => {
  // One special day exists at 0, so the new one gets 1. The edit below must name that position
  // itself, because `NEW_YEAR` has 0.
  expect(await api.addSpecialDay(FRONT_GATE, NEW_YEAR)).toMatchObject({ success: true, position: 1 });
  expect(await api.editSpecialDay(FRONT_GATE, { ...NEW_YEAR, Position: 1, Day: 2 })).toMatchObject({ success: true });
  const { data } = await api.getSpecialDays(FRONT_GATE);
  expect(data.meta.total).toBe(2);
  expect(data.items?.[1]).toEqual({
    Position: 1,
    Mode: 2,
    StartHour: 10,
    StartMinute: 5,
    EndHour: 12,
    EndMinute: 20,
    Year: 2027,
    Month: 1,
    Day: 2,
  });

  expect(await api.deleteSpecialDay(FRONT_GATE, 0)).toMatchObject({ success: true });
  // The simulated board keeps the full year as well.
  expect(frontGate().specialDays).toMatchObject([{ Position: 1, Year: 2027 }]);
  // A position of null deletes everything, just like a missing one.
  expect(await api.deleteSpecialDay(FRONT_GATE, null)).toMatchObject({ success: true });
  expect(frontGate().specialDays).toEqual([]);
});

test("the board's clock is set", async () => {
  expect(await api.setCurrentClock(FRONT_GATE)).toMatchObject({ success: true });
  expect(frontGate().clockError).toBe(0);
});

test('a change that the cloud accepts fails when the board does not carry it out', async () => {
  // No timer is at position 5, so the board changes nothing. Both calls here resolve, and the
  // failure shows only in `success` and the code.
  expect(await api.editTimer(FRONT_GATE, { ...MORNING, Position: 5 })).toMatchObject({ success: false, errorCode: 0 });
  expect(await api.addTimer(GARAGE_DOOR, MORNING)).toMatchObject({ success: false, errorCode: 126 });
});
