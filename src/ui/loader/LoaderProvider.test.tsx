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
  return {
    setLoader: (on: boolean, seconds?: number) => act(() => result.current.setLoader(on, seconds)),
    wait: (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000)),
    isShown: () => {
      expect(screen.queryByTestId('loader') !== null).toBe(result.current.loader);
      return result.current.loader;
    },
    current: () => result.current.setLoader,
    unmount,
  };
};

test('one call hides what several have shown', () => {
  const app = start();
  app.setLoader(true);
  app.setLoader(true);
  expect(app.isShown()).toBe(true);
  app.setLoader(false);
  expect(app.isShown()).toBe(false);
});

test('nobody goes on typing below the overlay', () => {
  const dismiss = jest.spyOn(Keyboard, 'dismiss');
  const app = start();
  expect(dismiss).not.toHaveBeenCalled();
  app.setLoader(true);
  expect(dismiss).toHaveBeenCalledTimes(1);
  dismiss.mockRestore();
});

/** A touch reaches a control only if no parent claims it in `onStartShouldSetResponderCapture`. */
const isTouchable = (text: string) => {
  let element = screen.getByText(text, { includeHiddenElements: true }).parent;
  while (element && !element.props.onStartShouldSetResponderCapture?.()) element = element.parent;
  return !element;
};

test('a second press does nothing, even if the phone has not drawn the overlay yet', () => {
  const app = start();
  expect(isTouchable('Delete')).toBe(true);
  act(() => {
    app.current()(true);
    expect(screen.queryByTestId('loader')).toBeNull();
    expect(isTouchable('Delete')).toBe(false);
  });
  app.setLoader(false);
  expect(isTouchable('Delete')).toBe(true);
});

test('the overlay leaves by itself after 60 seconds, counted from the last call', () => {
  const app = start();
  app.setLoader(true);
  app.wait(59);
  app.setLoader(true);
  app.wait(59);
  expect(app.isShown()).toBe(true);
  app.wait(1);
  expect(app.isShown()).toBe(false);
  expect(log.mock.calls.flat()).toContain('Loader timeout elapsed with duration 60 seconds!');
});

test('a caller sets the time, and an old watchdog spares a new overlay', () => {
  const app = start();
  app.setLoader(true, 10);
  app.setLoader(false);
  app.setLoader(true, 90);
  app.wait(89);
  expect(app.isShown()).toBe(true);
  app.wait(1);
  expect(app.isShown()).toBe(false);
});

test('setLoader can stand in the dependencies of an effect', () => {
  const app = start();
  const first = app.current();
  app.setLoader(true);
  expect(app.current()).toBe(first);
});

test('nothing runs on after the provider has gone', () => {
  const app = start();
  app.setLoader(true, 5);
  app.unmount();
  jest.advanceTimersByTime(5000);
  expect(log).not.toHaveBeenCalled();
});
