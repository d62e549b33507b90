/*
 * Runs the timer thunks against a simulated phone with a cloud and boards, and compares the board
 * with the store after each step. Every test gets a fresh phone that holds a local installation,
 * besides the gate that the cloud knows. The tests cover both roads to a board, incomplete
 * answers, refusals without a connection, read-only mode and a changing device identifier. The
 * labels of week masks are checked at the end.
 */
import { installationsActions } from '../../domain/installations';
import { i18n } from '../../i18n/i18n';
import { installationsAsync } from '../../operations/installations';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { timersAsync, timersSelectors } from '.';
import { SPECIAL_DAYS, TIMERS } from './shared/entryKinds';
import { getWeekLabel } from './weekly/weekMask';

const WINDOW = { StartHour: 8, StartMinute: 15, EndHour: 12, EndMinute: 30 };
/**
 * 159 is 31 + 128: the five bits from Monday to Friday, and the bit for special days.
 */
const TIMER = { ...WINDOW, State: 1, Mode: 2, WeekMask: 159 };
/**
 * 2028 is a leap year, so this date exists.
 */
const LEAP_DAY = { ...WINDOW, Mode: 2, Year: 2028, Month: 2, Day: 29 };
const LOCAL_GATE = 77;

let phone: TestPhone;
/**
 * Known only once `beforeEach` has run, so tables of `test.each` may use it only inside functions.
 */
let cloudGate: number;
beforeEach(async () => {
  phone = await startTestPhone();
  phone.hold({ id: 7, name: 'Farm', isLocal: true, devices: [{ id: LOCAL_GATE }] });
  cloudGate = phone.cloud.devices.filter(({ name }) => name === 'Front gate')[0].id;
});
afterEach(() => phone.stop());

/**
 * Gives the board itself, so that a test can prepare and inspect it. The phone must have joined
 * before it can be connected to the gate.
 */
const joinKey = async () => {
  const board = await phone.joinKey();
  phone.connect(LOCAL_GATE);
  return board;
};

/**
 * Reads the state at the moment of the call. Call it again after a dispatch, as an earlier result
 * does not change.
 */
const held = () => timersSelectors.getCurrentState(phone.getState());

test.each(['the cloud', 'the KEY'])(
  'through %s timers and special days are added, changed and removed on the board and in the store',
  async (road) => {
    const automationId = road === 'the KEY' ? LOCAL_GATE : cloudGate;
    const board = road === 'the KEY' ? await joinKey() : phone.boardOf(cloudGate);
    // Empty lists make the new entries land at 0 and 1, and a clock that is 90 seconds off makes
    // the later correction visible.
    Object.assign(board, { timers: [], specialDays: [], clockError: 90_000, hasClock: true });
    // The store must hold this automation before anything is added, because the slice ignores
    // changes to an automation that it does not hold.
    await phone.dispatch(timersAsync.getTimers(automationId));
    await phone.dispatch(timersAsync.getTimersSpecialDays(automationId));

    // Two equal entries are added, so that one can be edited and the other removed.
    for (const Position of [0, 1]) {
      expect(await phone.outcomeOf(timersAsync.addTimer({ automationId, payload: TIMER }))).toMatchObject({ Position });
      await phone.dispatch(timersAsync.addTimersSpecialDay({ automationId, payload: LEAP_DAY })).unwrap();
    }
    const timer = { ...TIMER, Position: 1, EndMinute: 45 };
    const day = { ...LEAP_DAY, Position: 1, Mode: 1 };
    await phone.dispatch(timersAsync.modifyTimer({ automationId, payload: timer })).unwrap();
    await phone.dispatch(timersAsync.modifyTimersSpecialDay({ automationId, payload: day })).unwrap();
    // Position 0 is falsy, yet it must remove one entry and not all. The entry at position 1 keeps
    // its number.
    await phone.dispatch(TIMERS.remove({ automationId, payload: 0 })).unwrap();
    await phone.dispatch(SPECIAL_DAYS.remove({ automationId, payload: 0 })).unwrap();
    await phone.dispatch(timersAsync.setCurrentClock(automationId)).unwrap();
    expect(board).toMatchObject({ timers: [timer], specialDays: [day] });
    // The clock may end up slightly ahead or behind, so only the size of the error counts.
    expect(Math.abs(board.clockError)).toBeLessThan(5000);
    // The store has the accepted changes before the lists are read again.
    expect(held()).toMatchObject({ timerList: [timer], specialDayList: [day] });

    // Reading again must give the same lists as the changes that were applied without reading.
    await phone.dispatch(timersAsync.getTimersInfo(automationId));
    await phone.dispatch(timersAsync.getTimers(automationId));
    await phone.dispatch(timersAsync.getTimersSpecialDaysInfo(automationId));
    await phone.dispatch(timersAsync.getTimersSpecialDays(automationId));
    expect(held()).toMatchObject({
      automationId,
      info: { Max: 8 },
      timerList: [timer],
      specialDaysInfo: { Max: 8 },
      specialDayList: [day],
    });

    // Without a position, the removal empties the list.
    await phone.dispatch(timersAsync.removeTimers({ automationId })).unwrap();
    await phone.dispatch(timersAsync.removeTimersSpecialDays({ automationId })).unwrap();
    expect(board).toMatchObject({ timers: [], specialDays: [] });
    expect(held()).toMatchObject({ timerList: [], specialDayList: [] });
  },
);

// The form was opened with day 29, but the board meanwhile has day 28 and mode 0. The user changes
// only `EndMinute`, so day 28 is kept, while mode 2 of the form wins over the board's 0.
test('whoever edits the window of a special day has chosen its mode, too, and is told if others have deleted the day', async () => {
  const opened = { ...LEAP_DAY, Position: 0 };
  const board = phone.boardOf(cloudGate);
  Object.assign(board, { specialDays: [{ ...opened, Mode: 0, Day: 28 }] });
  const payload = { ...opened, EndMinute: 45 };
  await phone.dispatch(timersAsync.modifyTimersSpecialDay({ automationId: cloudGate, payload, opened })).unwrap();
  expect(board.specialDays).toEqual([{ ...payload, Day: 28 }]);

  Object.assign(board, { specialDays: [] });
  // The day is gone from the board, so there is nothing to merge the edit with.
  const modification = timersAsync.modifyTimersSpecialDay({ automationId: cloudGate, payload, opened });
  expect(await phone.outcomeOf(modification)).toMatchObject({ code: 64 });
});

// `run` is a function because `cloudGate` has no value yet when this table is built.
test.each([
  { name: 'the timers', run: () => timersAsync.getTimers(cloudGate) },
  { name: 'their possible functions', run: () => timersAsync.getTimersInfo(cloudGate) },
  { name: 'the place of a new timer', run: () => timersAsync.addTimer({ automationId: cloudGate, payload: TIMER }) },
])('a success without $name is a failure, and the store stays as it is', async ({ run }) => {
  // The store is filled first, so that a failure which cleared it would be noticed.
  await phone.dispatch(timersAsync.getTimersInfo(cloudGate)).unwrap();
  await phone.dispatch(timersAsync.getTimers(cloudGate)).unwrap();
  const { info, timerList } = held();
  phone.cloud.faults.answerNextWith('/timers', 200, '{"Success":true}');
  expect(await phone.outcomeOf(run())).toMatchObject({ message: 'INCOMPLETE ANSWER' });
  expect(held()).toMatchObject({ info, timerList });
});

test('an incomplete timer list of the board is refused, and the store keeps the old list', async () => {
  const board = await joinKey();
  await phone.dispatch(timersAsync.getTimers(LOCAL_GATE)).unwrap();
  const before = held().timerList;
  // One null among the entries is enough to refuse the whole list.
  board.timers.unshift(null as never);
  expect(await phone.outcomeOf(timersAsync.getTimers(LOCAL_GATE))).toEqual({ message: 'INCOMPLETE ANSWER' });
  // `toBe` asks for the same array, not an equal one: a rejected read does not touch the list.
  expect(held().timerList).toBe(before);
});

test.each([
  { isLocal: true, place: 'online', message: 'ERROR NO CONNECTED TO LOCAL SITE' },
  { isLocal: false, place: 'on a pocket device', message: 'ERROR NO CONNECTED TO INTERNET' },
  { isLocal: false, place: 'offline', message: 'ERROR NO CONNECTED TO INTERNET' },
] as const)('fetching timers is refused $place (local installation: $isLocal)', async ({ isLocal, place, message }) => {
  phone.goTo(place);
  expect(await phone.outcomeOf(timersAsync.getTimers(isLocal ? LOCAL_GATE : cloudGate))).toMatchObject({ message });
  // The refusal comes before any request leaves the phone.
  expect(phone.sent).toEqual([]);
});

test('fetching another automation replaces the stored timers and special days, but not in read-only mode', async () => {
  await phone.dispatch(timersAsync.getTimers(cloudGate));
  await phone.dispatch(timersAsync.getTimersSpecialDays(cloudGate));
  phone.dispatch(installationsActions.setReadOnlyMode(true));
  await phone.dispatch(timersAsync.getTimers(LOCAL_GATE));
  // In an array, `toMatchObject` also compares the length, so this asks for exactly two timers.
  // The identifier is still that of the cloud gate, although the other gate was asked for.
  expect(held()).toMatchObject({ automationId: cloudGate, timerList: [{}, {}] });

  phone.dispatch(installationsActions.setReadOnlyMode(false));
  await joinKey();
  await phone.dispatch(timersAsync.getTimers(LOCAL_GATE)).unwrap();
  // Only the timers of the new gate were fetched, so empty special days show that those of the old
  // gate were dropped.
  expect(held()).toMatchObject({ automationId: LOCAL_GATE, specialDayList: [] });
});

// The timers are read on site under identifier 78, and the installation is uploaded afterwards.
// The held `automationId` must then equal the identifier under which the device is known after the
// upload.
test('the stored timers follow an automation to the identifier that it gets from the cloud', async () => {
  const { fetchDeviceModels, getLocalInstallationDataById, uploadLocalInstallationData } = installationsAsync;
  await phone.dispatch(fetchDeviceModels()).unwrap();
  const gate = { id: 78, name: 'Gate', modelId: 210, categoryId: 7, bvqAddress: 1 };
  phone.hold({ id: 70, name: 'Mill', address: 'Feldweg 2', isLocal: true, createdOffline: true, devices: [gate] });
  await phone.joinKey();
  phone.connect(gate.id);
  await phone.dispatch(timersAsync.getTimers(gate.id)).unwrap();
  phone.leaveKey();

  const { id = 0 } = (await phone.dispatch(uploadLocalInstallationData(70)).unwrap()) ?? {};
  await phone.dispatch(getLocalInstallationDataById(id)).unwrap();
  const uploadedId = phone.held(id)?.devices?.[0].id;
  // If the identifier had stayed the same, the next expectation would prove nothing.
  expect(uploadedId).not.toBe(gate.id);
  expect(held().automationId).toBe(uploadedId);
});

// Bit 0 is Monday, bit 6 is Sunday and bit 7 stands for special days. So 65 is 1 + 64, and 127 is
// all seven days, which get one short label.
test.each([
  [0, ''],
  [65, 'Mon, Sun'],
  [127, 'All week'],
  [128, 'Special'],
  [159, 'Mon, Tue, Wed, Thu, Fri + Special'],
])('the week mask %i reads "%s"', (mask, label) => {
  // The labels come from the current language, so it is fixed first.
  i18n.changeLanguage('en');
  expect(getWeekLabel(mask)).toBe(label);
});
