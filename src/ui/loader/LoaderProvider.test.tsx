/*
 * Runs the busy overlay's provider on fake timers and checks when the overlay, the keyboard and
 * the touches below it react. `start` mounts a fresh provider around a sample control and returns
 * helpers that wrap state changes and clock moves in `act`, so renders are flushed before the next
 * assertion. `console.log` is silenced for each test and also serves as the record of whether the
 * watchdog fired.
 */
import { act, renderHook, screen } from '@testing-library/react-native';
import { Keyboard, Text } from 'react-native';
import { LoaderProvider, useLoader } from './LoaderProvider';

let log: jest.SpyInstance;

beforeEach(() => {
  jest.useFakeTimers();
  log = jest.spyOn(console, 'log').mockImplementation(() => {});
});
afterEach(() => {
  jest.useRealTimers();
  log.mockRestore();
});

const start = () => {
  const { result, unmount } = renderHook(useLoader, {
    wrapper: ({ children }) => (
      <LoaderProvider>
        <Text>Delete</Text>
        {children}
      </LoaderProvider>
    ),
  });
  // These are functions, not values, because `result.current` is replaced on each render and a
  // copy taken here would go stale.
  return {
    setLoader: (on: boolean, seconds?: number) => act(() => result.current.setLoader(on, seconds)),
    wait: (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000)),
    // Also checks that the flag and the rendered overlay agree, so each use tests both.
    isShown: () => {
      expect(screen.queryByTestId('loader') !== null).toBe(result.current.loader);
      return result.current.loader;
    },
    current: () => result.current.setLoader,
    unmount,
  };
};

test('one call hides the overlay even if several calls have shown it', () => {
  const app = start();
  app.setLoader(true);
  app.setLoader(true);
  expect(app.isShown()).toBe(true);
  app.setLoader(false);
  expect(app.isShown()).toBe(false);
});

test('showing the overlay hides the keyboard', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const app = start();
  expect(dismiss).not.toHaveBeenCalled();
  app.setLoader(true);
  expect(dismiss).toHaveBeenCalledTimes(1);
  dismiss.mockRestore();
});

/** A touch reaches a control only if no parent claims it in `onStartShouldSetResponderCapture`. */
const isTouchable = (text: string) => {
  // Climbs from the text to the root and stops at the first ancestor that claims the touch.
  // Running out of ancestors means that the press gets through.
  let element = screen.getByText(text, { includeHiddenElements: true }).parent;
  while (element && !element.props.onStartShouldSetResponderCapture?.()) element = element.parent;
  return !element;
};

test('controls ignore a press as soon as the overlay is requested, even before it is rendered', () => {
  const app = start();
  expect(isTouchable('Delete')).toBe(true);
  // Inside `act` the state update is not rendered yet, so these assertions see the moment between
  // the call and the overlay.
  act(() => {
    app.current()(true);
    expect(screen.queryByTestId('loader')).toBeNull();
    expect(isTouchable('Delete')).toBe(false);
  });
  app.setLoader(false);
  expect(isTouchable('Delete')).toBe(true);
});

test('the overlay disappears 60 seconds after the last call that showed it', () => {
  const app = start();
  app.setLoader(true);
  app.wait(59);
  app.setLoader(true);
  // 118 seconds have passed since the first call but only 59 since the second, which restarted the
  // countdown.
  app.wait(59);
  expect(app.isShown()).toBe(true);
  app.wait(1);
  expect(app.isShown()).toBe(false);
  expect(log.mock.calls.flat()).toContain('Loader timeout elapsed with duration 60 seconds!');
});

test('a caller can set the timeout, and the timeout of an earlier overlay does not hide a later one', () => {
  const app = start();
  app.setLoader(true, 10);
  app.setLoader(false);
  app.setLoader(true, 90);
  // The first timer would have fired after 10 of these seconds if hiding had not cleared it.
  app.wait(89);
  expect(app.isShown()).toBe(true);
  app.wait(1);
  expect(app.isShown()).toBe(false);
});

test('setLoader stays the same function when the overlay changes', () => {
  const app = start();
  const first = app.current();
  app.setLoader(true);
  expect(app.current()).toBe(first);
});

test('the timeout is cancelled when the provider unmounts', () => {
  const app = start();
  app.setLoader(true, 5);
  app.unmount();
  // `unmount` has already run the cleanup, so reaching the full 5 seconds must log nothing.
  jest.advanceTimersByTime(5000);
  expect(log).not.toHaveBeenCalled();
});
