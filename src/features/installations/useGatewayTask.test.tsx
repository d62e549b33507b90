/*
 * Tests how `useGatewayTask` picks up, follows and creates tasks, for a device that is not in the
 * store and so has no model. Lists of tasks are fed in by dispatching the fulfilled action of the
 * task fetch, and creation is controlled by a spy on the API. Toasts are collected in an array
 * instead of being shown.
 */
import { combineReducers, configureStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';
import { devicesApi } from '../../api';
import { type Toast, ToastContext } from '../../app/toasts';
import { TaskState } from '../../domain/enumerations/tasks';
import { installationsInitialState } from '../../domain/installations';
import { INSTALLATION_ACTIONS } from '../../domain/installations/installations.actionTypes';
import { i18n } from '../../i18n/i18n';
import { vykaInitialState } from '../accesscontrol/data';
import { useGatewayTask } from './useGatewayTask';

const GATE = 11;

beforeAll(() => i18n.changeLanguage('en'));
// Puts the real `createTask` back, so that an answer set in one test does not reach the next.
afterEach(() => jest.restoreAllMocks());

const start = () => {
  const store = configureStore({
    reducer: combineReducers({ installations: installationsInitialState, vyka: vykaInitialState }),
  });
  const toasts: Toast[] = [];
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <ToastContext.Provider value={{ open: (toast) => toasts.push(toast), close: () => {} }}>
        {children}
      </ToastContext.Provider>
    </Provider>
  );
  const { result } = renderHook(() => useGatewayTask(GATE), { wrapper });
  // Each call delivers one complete answer; without arguments it is an empty list.
  const report = (...tasks: { id: number; status: TaskState }[]) =>
    act(() => {
      const payload = { tasks: tasks.map((task) => ({ ...task, deviceId: GATE, progress: 0, endedAt: null })) };
      store.dispatch({ type: `${INSTALLATION_ACTIONS.GET_TASKS}/fulfilled`, payload });
    });
  return { result, report, toasts };
};

test('a running task is followed to its end, and stays known after the cloud has stopped listing it', () => {
  const { result, report } = start();
  expect(result.current).toMatchObject({ isTaskInProgress: false, waitForInfo: false });

  report({ id: 5, status: TaskState.RUNNING });
  // Adopting task 5 sets `waitForInfo` for one pass of the effect, and the next pass clears it.
  // Both happen within the `act`, so only the final false is seen.
  expect(result.current).toMatchObject({ taskId: 5, isTaskInProgress: true, waitForInfo: false });
  // Task 6 is running now, but 5 remains the followed one because an identifier is already set.
  report({ id: 5, status: TaskState.OK }, { id: 6, status: TaskState.RUNNING });
  expect(result.current).toMatchObject({ taskId: 5, isTaskInProgress: false, isTaskTerminated: true });
  report();
  expect(result.current.currentTask).toMatchObject({ id: 5, status: TaskState.OK });
});

// The answer 7 is followed as a pending task before any list contains it. With 0 no task is
// adopted, and exactly one toast opens.
test.each([
  { answer: { success: true, data: 7 }, followed: 7, isTaskInProgress: true, told: 0 },
  { answer: { success: false, data: 0, errorCode: 66 }, followed: undefined, isTaskInProgress: false, told: 1 },
])('a new task is in progress at once, unless it is refused: $answer', async ({ answer, followed, told, ...state }) => {
  jest.spyOn(devicesApi, 'createTask').mockResolvedValue(answer as never);
  const { result, toasts } = start();
  await act(async () => result.current.createTask?.());
  expect(result.current).toMatchObject({ taskId: followed, ...state });
  expect(toasts).toHaveLength(told);
});

test('a second press while a task is being created does not create another', async () => {
  const createTask = jest.spyOn(devicesApi, 'createTask');
  const { result } = start();
  // The refusal comes first to show that a failed creation also frees the way for the next press.
  for (const answer of [
    { success: false, data: 0 },
    { success: true, data: 7 },
  ]) {
    createTask.mockClear().mockResolvedValue(answer as never);
    // Both calls start before the first answer arrives, so the second one meets a creation under
    // way.
    await act(async () => void (await Promise.all([result.current.createTask?.(), result.current.createTask?.()])));
    expect(createTask).toHaveBeenCalledTimes(1);
  }
});
