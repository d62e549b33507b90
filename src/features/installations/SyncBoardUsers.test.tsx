/*
 * Checks what a press on the synchronisation button does in each task state, and when the toast
 * offers a synchronisation. `show` renders the component inside the providers it needs and returns
 * recorders for created tasks and toasts, plus `update` to render again with other props. Toasts
 * are only collected, not drawn, so the tests call their link handler directly.
 */
import { NavigationContext } from '@react-navigation/native';
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { type Toast, ToastContext } from '../../app/toasts';
import { TaskState, TaskType } from '../../domain/enumerations/tasks';
import { installationsInitialState } from '../../domain/installations';
import type { CloudTask } from '../../domain/records/tasks';
import { i18n } from '../../i18n/i18n';
import { BottomSheetProvider } from '../../ui';
import { SyncBoardUsers, type SyncBoardUsersProps } from './SyncBoardUsers';

const { PENDING, RUNNING, ABORTING, OK, ERROR, ABORTED, UNKNOWN } = TaskState;
const { SYNC_BOARDUSERS, ADD_BOARDUSERS, REMOVE_BOARDUSERS } = TaskType;

const store = configureStore({ reducer: { installations: installationsInitialState } });
const PHONE = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };
/**
 * Descriptions are the enum's own key names, such as "RUNNING", so a test can find the button by
 * its state. Other states have no entry here.
 */
const taskStates = [PENDING, RUNNING, ABORTING].map((id) => ({ id, name: '', description: TaskState[id] }));
/**
 * Builds a synchronisation unless another type is given. The id must not be 0, because aborting
 * stops early without an id.
 */
const taskOf = (status: TaskState, type = SYNC_BOARDUSERS): CloudTask => ({
  id: 5,
  type,
  status,
  progress: 40,
  endedAt: null,
});

/**
 * `abortTasks` returns this function as a thunk, so a call to it proves that the result was
 * dispatched and not merely created. Jest lifts `jest.mock` above the imports and lets its factory
 * refer only to outer variables whose names start with `mock`.
 */
const mockAbort = jest.fn(() => ({ type: 'abort' }));
jest.mock('../../operations/installations', () => ({ installationsAsync: { abortTasks: () => mockAbort } }));

beforeAll(() => i18n.changeLanguage('en'));

const show = (props: Partial<SyncBoardUsersProps>) => {
  const createTask = jest.fn(async () => {});
  const toasts: Toast[] = [];
  const close = jest.fn();
  // `isShown` is what the fake navigation answers for `isFocused`. Its listeners never fire, so
  // focus changes only through a new render.
  const screenOf = ({ isShown = true, ...further }: Partial<SyncBoardUsersProps> & { isShown?: boolean }) => (
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={PHONE}>
        <ToastContext.Provider value={{ open: (toast) => toasts.push(toast), close }}>
          <BottomSheetProvider>
            <NavigationContext.Provider value={{ isFocused: () => isShown, addListener: () => () => {} } as never}>
              <SyncBoardUsers taskStates={taskStates} createTask={createTask} {...props} {...further} />
            </NavigationContext.Provider>
          </BottomSheetProvider>
        </ToastContext.Provider>
      </SafeAreaProvider>
    </Provider>
  );
  const { rerender } = render(screenOf({}));
  return {
    createTask,
    toasts,
    close,
    // Changes are laid over the props first given to `show`, not over those of the previous
    // update. A test must therefore repeat `needSync` if it is to stay true, and `isShown` returns
    // to true when omitted.
    update: (changed: Parameters<typeof screenOf>[0]) => rerender(screenOf(changed)),
  };
};

const START = 'Synchronise';

// Each row gives the task, the button's text and the outcome: "starts" creates a task, "asks"
// opens the abort drawer and "nothing" does neither. A deletion is not treated as a
// synchronisation, so even a running one leaves the button ready to start.
test.each<[string, CloudTask | undefined, string, 'starts' | 'asks' | 'nothing']>([
  ['starts a synchronisation if there is no task', undefined, START, 'starts'],
  ['offers to abort a pending task', taskOf(PENDING), 'PENDING', 'asks'],
  ['offers to abort a running task', taskOf(RUNNING), 'RUNNING', 'asks'],
  ['does nothing while a task is being aborted', taskOf(ABORTING), 'ABORTING', 'nothing'],
  ['starts a synchronisation after a finished task', taskOf(OK), START, 'starts'],
  ['starts a synchronisation after a failed task', taskOf(ERROR), START, 'starts'],
  ['starts a synchronisation after an aborted task', taskOf(ABORTED), START, 'starts'],
  ['offers to abort a task in an unknown state', taskOf(UNKNOWN), START, 'asks'],
  ['offers to abort a running import', taskOf(RUNNING, ADD_BOARDUSERS), 'RUNNING', 'asks'],
  ['starts a synchronisation during a deletion', taskOf(RUNNING, REMOVE_BOARDUSERS), START, 'starts'],
])('a press on the synchronisation button %s', async (_label, task, text, outcome) => {
  const { createTask } = show({ task });
  // The asynchronous `act` lets promises and state updates settle before the expectations are
  // read.
  await act(async () => fireEvent.press(screen.getByText(text)));
  expect(createTask).toHaveBeenCalledTimes(outcome === 'starts' ? 1 : 0);
  expect(!!screen.queryByText('Abort operation')).toBe(outcome === 'asks');
});

test('a running task can be aborted', async () => {
  show({ task: taskOf(RUNNING) });
  await act(async () => fireEvent.press(screen.getByText('RUNNING')));
  await act(async () => fireEvent.press(screen.getByText('Abort operation')));
  expect(mockAbort).toHaveBeenCalled();
  // The drawer must close by itself once the abort is dispatched.
  expect(screen.queryByText('Abort operation')).toBeNull();
});

test('a toast offers the synchronisation only once, and only while the screen is focused', async () => {
  const { toasts, close, createTask, update } = show({});
  // The need arises while the screen is out of focus, so the offer has to wait until focus
  // returns.
  update({ needSync: true, isShown: false });
  expect(toasts).toHaveLength(0);
  update({ needSync: true });
  // Switching the need off and on runs the effect again; the count must stay at 1 because the
  // component remembers its offer.
  update({ needSync: false });
  update({ needSync: true });
  expect(toasts).toHaveLength(1);

  await act(async () => toasts[0].onLinkPress?.());
  expect(close).toHaveBeenCalledTimes(1);
  expect(createTask).toHaveBeenCalledTimes(1);
});

test('a press on the toast while a synchronisation runs does not start a second one', async () => {
  const { toasts, createTask, update } = show({});
  update({ needSync: true });
  // The toast was opened while no task existed. Its link must still see the running task from this
  // later render, and so ask about aborting instead of creating another.
  update({ needSync: true, task: taskOf(RUNNING) });
  await act(async () => toasts[0].onLinkPress?.());
  expect(createTask).not.toHaveBeenCalled();
  expect(screen.getByText('Abort operation')).toBeTruthy();
});
