/*
 * Tests the hooks that poll for device states, tasks and automation states, using fake timers. The
 * operations are replaced by a function that records its argument, so the number of entries in the
 * record is the number of fetches. As those fake fetches never touch the store, the tests dispatch
 * the pending, rejected and fulfilled actions themselves wherever a hook has to react to them.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { TaskState } from '../../domain/enumerations/tasks';
import { installationsActions, installationsInitialState } from '../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../domain/installations/installations.actionTypes';
import { BVQDefines } from '../../platform/boardServices';
import { useFetchAutomationStateGeneral } from './useFetchAutomationStateGeneral';
import { useFetchDevicesState } from './useFetchDevicesState';
import { useFetchTasks } from './useFetchTasks';

const HOME = 1;
const GATEWAY = 10;
/**
 * A device below the gateway, so that the root differs from the device itself.
 */
const GATE = 11;

/**
 * Jest lifts the mock below above the imports and lets its factory use outside variables only if
 * their names begin with "mock".
 */
const mockAsked: unknown[] = [];
jest.mock('../../operations/installations', () => {
  const ask = (argument: unknown) => {
    mockAsked.push(argument);
    // A plain action that no reducer needs to know, enough to keep dispatch content.
    return { type: 'asked' };
  };
  return {
    installationsAsync: { fetchAllStatesForAllInstallations: ask, getTasks: ask, fetchAutomationStateGeneral: ask },
  };
});

/**
 * Call this before rendering a hook: it gives each test its own store holding one site with two
 * devices.
 */
const start = () => {
  // Emptied in place, because the mock keeps writing to this same array.
  mockAsked.length = 0;
  const store = configureStore({ reducer: combineReducers({ installations: installationsInitialState }) });
  store.dispatch(
    installationsActions.addInstallation({
      id: HOME,
      name: 'Home',
      devices: [
        { id: GATEWAY, rootId: null, parentId: null },
        { id: GATE, rootId: GATEWAY, parentId: GATEWAY },
      ],
    }),
  );
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  return { store, wrapper };
};
/**
 * Runs inside act so that state changes caused by a timer are rendered before the next
 * expectation.
 */
const wait = (milliseconds: number) => act(() => void jest.advanceTimersByTime(milliseconds));

// The fake clock has to be there before a hook mounts, or its interval would run on real time.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('device states are fetched at once, then every five seconds unless the last fetch is still running', () => {
  const { store, wrapper } = start();
  const { unmount } = renderHook(() => useFetchDevicesState([GATE], true), { wrapper });
  expect(mockAsked).toEqual([[GATE]]);
  wait(5000);
  expect(mockAsked).toHaveLength(2);

  // Marks a fetch as running, so the poll at 10 seconds is skipped. The rejection then clears the
  // mark, and the poll at 15 seconds asks again: a failed fetch does not stop the polling.
  act(() => void store.dispatch({ type: `${INSTALLATION_ACTIONS.FETCH_ALL_DEVICES_STATUS}/pending` }));
  wait(5000);
  expect(mockAsked).toHaveLength(2);
  act(() => void store.dispatch({ type: `${INSTALLATION_ACTIONS.FETCH_ALL_DEVICES_STATUS}/rejected` }));
  wait(5000);
  expect(mockAsked).toHaveLength(3);

  unmount();
  // Long enough for four more polls, had the interval survived the unmount.
  wait(20_000);
  expect(mockAsked).toHaveLength(3);
});

test('the states of devices that are added to an empty list are first fetched at the next poll', () => {
  const { wrapper } = start();
  const { rerender } = renderHook((ids: number[]) => useFetchDevicesState(ids, true, true), {
    wrapper,
    initialProps: [],
  });
  wait(3000);
  // The device is added at 3 seconds and fetched by 6, within the five-second rhythm that began at
  // mount. A timer restarted by the new list would not fire before 8.
  rerender([GATE]);
  expect(mockAsked).toHaveLength(0);
  wait(3000);
  expect(mockAsked).toEqual([[GATE]]);
});

// For an automation the tasks are requested from its gateway, hence a rootId that differs from the
// deviceId; for a site no device is passed.
test.each([
  { of: 'a site', deviceId: undefined, rootId: undefined, every: 15_000 },
  { of: 'a gateway', deviceId: GATEWAY, rootId: GATEWAY, every: 10_000 },
  { of: 'an automation', deviceId: GATE, rootId: GATEWAY, every: 10_000 },
])('the tasks of $of are fetched every $every ms, sooner while a device runs one', ({ deviceId, rootId, every }) => {
  const { store, wrapper } = start();
  renderHook(() => useFetchTasks(true, HOME, 3, deviceId), { wrapper });
  expect(mockAsked).toEqual([{ siteId: HOME, userId: 3, deviceId: rootId, running: false }]);
  // One millisecond short of the interval and then the last one, which pins down its exact length.
  wait(every - 1);
  expect(mockAsked).toHaveLength(1);
  wait(1);
  expect(mockAsked).toHaveLength(2);

  // A running task of the watched device brings the next fetch within 3 seconds. In the site row
  // deviceId is undefined, so the count stays at 2.
  const tasks = [{ id: 1, deviceId, siteId: HOME, status: TaskState.RUNNING, progress: 0, endedAt: null }];
  act(
    () =>
      void store.dispatch({ type: `${INSTALLATION_ACTIONS.GET_TASKS}/fulfilled`, payload: { siteId: HOME, tasks } }),
  );
  wait(3000);
  expect(mockAsked).toHaveLength(deviceId ? 3 : 2);
});

test('without a site no tasks are fetched', () => {
  renderHook(() => useFetchTasks(true), { wrapper: start().wrapper });
  wait(60_000);
  expect(mockAsked).toHaveLength(0);
});

const { UNKNOWN, BARRIER, IO } = BVQDefines.AutomationClass;

// A board whose class is UNKNOWN is in the catalogue and is polled, whereas an undefined class
// means no model was found and nothing is asked.
test.each([
  { label: 'a barrier', boardClass: BARRIER, times: 2 },
  { label: 'a virtual automation', boardClass: IO, times: 0 },
  { label: 'a board of an unknown class', boardClass: UNKNOWN, times: 2 },
  { label: 'a model that is not in the catalogue', boardClass: undefined, times: 0 },
])('the general state of $label is fetched $times times in a minute', ({ boardClass, times }) => {
  renderHook(() => useFetchAutomationStateGeneral(GATE, boardClass, true), { wrapper: start().wrapper });
  wait(60_000);
  expect(mockAsked).toHaveLength(times);
});
