/*
 * Drives the calibration hook through scripted sequences of events and checks the step it ends on
 * and the commands it sent. Each case runs against a fresh real store with the command API mocked,
 * so polled device states travel through the reducer and selectors as they do in the app. Fake
 * timers let the start timeout elapse at once.
 */
import { act, renderHook } from '@testing-library/react-native';
import { Provider } from 'react-redux';
import { devicesApi } from '../../../api';
import { createStore } from '../../../app/store';
import { INSTALLATION_ACTIONS } from '../../../domain/installations/installations.actionTypes';
import { useCalibration } from './useCalibration';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const STATES = { unknown: 0, closed: 1, uncalibrated: 6, calibrating: 7 };

// In "play calibrating stop play wait" the store holds 7 throughout, so the second start sees no
// change of state; the timer reads the store and yields "in-progress". A second "play" before any
// result sends nothing, hence a single 1.
test.each<[events: string, outcome: string, commands: number[]]>([
  ['play', 'started', [1]],
  ['play play', 'started', [1]],
  ['play wait', 'error', [1]],
  ['refuse play', 'error', [1]],
  ['play calibrating wait', 'in-progress', [1]],
  ['play calibrating closed', 'success', [1]],
  ['play calibrating uncalibrated', 'error', [1]],
  ['play calibrating unknown', 'in-progress', [1]],
  ['play calibrating offline', 'in-progress', [1]],
  ['play calibrating offline uncalibrated', 'error', [1]],
  ['play calibrating stop closed', 'stopped', [1, 129]],
  ['play stop calibrating uncalibrated', 'stopped', [1, 129]],
  ['play stop wait', 'stopped', [1, 129]],
  ['play calibrating refuse stop', 'error', [1, 129]],
  ['play calibrating stop play wait', 'in-progress', [1, 129, 1]],
  ['play calibrating stop play wait closed', 'success', [1, 129, 1]],
  ['calibrating', 'in-progress', []],
])('the calibration after "%s" is "%s"', async (events, outcome, commands) => {
  const { store } = createStore();
  const sent = jest.spyOn(devicesApi, 'executeAutomationCommand').mockResolvedValue({ success: true } as never);
  const { result } = renderHook(() => useCalibration(5), {
    wrapper: ({ children }) => <Provider store={store}>{children}</Provider>,
  });
  const report = (state: number, online = true) =>
    store.dispatch({
      type: `${INSTALLATION_ACTIONS.FETCH_ALL_DEVICES_STATUS}/fulfilled`,
      payload: [{ id: 5, online, state: { state } }],
    });
  const happenings: Record<string, () => unknown> = {
    play: () => result.current.start(1),
    stop: () => result.current.stop(),
    // Has to reach the hook's start timeout of 10,000 ms, or the cases that expect it would not
    // fire the timer.
    wait: () => jest.advanceTimersByTime(10_000),
    // Affects the next command alone, so "refuse" must come directly before the event it should
    // fail.
    refuse: () => sent.mockResolvedValueOnce({ success: false } as never),
    // Reports closed together with offline: if the hook trusted that state, the step would become
    // "success" instead of staying "in-progress".
    offline: () => report(STATES.closed, false),
  };

  // A name without an entry in the table is reported as a polled state. Awaiting each event inside
  // act lets promises and effects settle before the next one.
  for (const event of events.split(' '))
    await act(async () => void (await (happenings[event] ?? (() => report(STATES[event as keyof typeof STATES])))()));

  expect(result.current.calibrationStep).toBe(outcome);
  expect(sent.mock.calls).toEqual(commands.map((command) => [5, command]));
});
