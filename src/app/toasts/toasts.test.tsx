/*
 * Drives the real toast provider through `useHelperToast` and checks what the user sees as fake
 * time passes. A small screen component hands its hook results to module variables, so that the
 * tests can open toasts and switch the busy overlay from outside React. Every test starts with a
 * fresh render, but they share one store and one render counter. The waits add up from the moment
 * a toast opens, so changing one shifts the checks after it.
 */
import { configureStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AccessibilityInfo, Text } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { ReducedMotionConfig, ReduceMotion } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { i18n, verbatim } from '../../i18n/i18n';
import { LONG_VISIBLE_DURATION, LoaderProvider, useLoader } from '../../ui';
import { ToastProvider } from './ToastProvider';
import { useHelperToast } from './useHelperToast';

i18n.changeLanguage('en');

const PHONE = {
  frame: { x: 0, y: 0, width: 360, height: 640 },
  insets: { top: 40, right: 0, bottom: 0, left: 0 },
};

/**
 * The reducer takes the action's type as the current screen, so a test changes screens by
 * dispatching `{ type: 'Commands' }`. The list of service errors is empty, so the texts for codes
 * come from the translations.
 */
const store = configureStore({
  reducer: (_, { type: currentScreen }) => ({
    installations: { allServiceErrors: { data: [] } },
    settings: { currentScreen },
  }),
});

let setLoader: ReturnType<typeof useLoader>['setLoader'];
let toasts: ReturnType<typeof useHelperToast>;
/**
 * Never reset between tests, so a test must compare it with an earlier reading.
 */
let draws = 0;
const Screen = () => {
  toasts = useHelperToast();
  ({ setLoader } = useLoader());
  draws += 1;
  return <Text>Screen</Text>;
};

/**
 * The milliseconds that the tests allow for a toast to slide in or out.
 */
const SLIDE = 200;
const wait = (time: number) => act(() => jest.advanceTimersByTime(time));
/**
 * Opens all the toasts within one `act`, so none of them has been on screen before the next is
 * opened.
 */
const open = (...opened: Parameters<typeof toasts.open>[0][]) => act(() => opened.forEach(toasts.open));
/**
 * Test titles must begin with a lower-case "toast" to be found here. The list follows the order in
 * the rendered tree.
 */
const titles = () => screen.queryAllByText(/^toast/).map(({ props }) => props.children);

/**
 * `distance` is the vertical movement: negative goes up, positive goes down.
 */
const swipe = (distance: number) => {
  const moves = [0, 0, distance].map((translationY) => ({ state: State.ACTIVE, translationY }));
  act(() => fireGestureHandler(getByGestureTestId('toast'), [{ state: State.BEGAN }, ...moves, { state: State.END }]));
};

const show = () =>
  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={PHONE}>
        <LoaderProvider>
          <ToastProvider>
            <Screen />
          </ToastProvider>
        </LoaderProvider>
      </SafeAreaProvider>
    </Provider>,
  );

beforeEach(() => {
  // Comes before the render, so that timers started while mounting are fake too.
  jest.useFakeTimers();
  show();
});
afterEach(() => jest.useRealTimers());

test('several toasts lie over each other, each with its own time; only an error waits for the user', () => {
  open(
    { type: 'error', title: verbatim('toast 1') },
    { type: 'success', title: verbatim('toast 2') },
    { type: 'info', title: verbatim('toast 3'), customVisibleDuration: LONG_VISIBLE_DURATION },
  );
  // After 2200 ms all three are still there. By 2500 ms the success toast has gone, while the
  // longer duration keeps the info toast. The error outlasts another minute and goes only when its
  // close button is pressed.
  wait(SLIDE + 2000);
  expect(titles()).toEqual(['toast 1', 'toast 2', 'toast 3']);
  wait(SLIDE + 100);
  expect(titles()).toEqual(['toast 1', 'toast 3']);
  wait(LONG_VISIBLE_DURATION);
  expect(titles()).toEqual(['toast 1']);
  wait(60_000);
  fireEvent.press(screen.getByTestId('close'));
  wait(SLIDE + 100);
  expect(titles()).toEqual([]);
});

test('a phone that asks for less motion shows a toast as long as others do', () => {
  jest.spyOn(console, 'warn').mockImplementation();
  render(<ReducedMotionConfig mode={ReduceMotion.Always} />);
  // Renders the provider again now that the setting is in force. From here on `toasts` and
  // `screen` refer to this newer tree, not to the one from `beforeEach`.
  show();
  open({ type: 'success', title: verbatim('toast 1') });
  // Still visible at 1900 ms and gone by 2300 ms. If skipping the animation also skipped the
  // visible time, the first check would fail.
  wait(1900);
  expect(titles()).toEqual(['toast 1']);
  wait(SLIDE + 200);
  expect(titles()).toEqual([]);
});

test('close hides the toast opened last', () => {
  open({ type: 'error', title: verbatim('toast 1') }, { type: 'error', title: verbatim('toast 2') });
  wait(SLIDE);
  act(() => toasts.close());
  wait(SLIDE + 100);
  expect(titles()).toEqual(['toast 1']);
});

test('an error goes when the next touch on its screen makes the app busy, unless it came by itself', () => {
  // `as const` keeps the type as the literal 'error', which a toast needs, instead of widening it
  // to string.
  const error = (title: string) => ({ type: 'error', title: verbatim(title) }) as const;
  const makeBusy = () => {
    // Each value gets its own `act`. In a single batch false would replace true before a render,
    // and the app would never appear busy.
    for (const isBusy of [true, false]) act(() => setLoader(isBusy));
    wait(SLIDE + 100);
  };
  const goTo = (name: string) => act(() => void store.dispatch({ type: name }));
  // The event goes up from the text to the nearest ancestor that handles it. The capture phase
  // lets that ancestor notice a touch without taking it from the screen.
  const touch = () => fireEvent(screen.getByText('Screen'), 'startShouldSetResponderCapture');

  goTo('Installations');
  open(error('toast of another screen'));
  goTo('Commands');
  // This touch comes before the two toasts below, so the first busy phase belongs to it and must
  // close neither of them.
  touch();
  open(error('toast of a command'), { ...error('toast of a poll'), comesByItself: true });
  // What the command has started may go on after its error.
  makeBusy();
  expect(titles()).toEqual(['toast of another screen', 'toast of a command', 'toast of a poll']);
  touch();
  makeBusy();
  // Only the command's error goes: it was opened on the current screen and before the touch. The
  // first toast belongs to another screen, and the poll's came by itself.
  expect(titles()).toEqual(['toast of another screen', 'toast of a poll']);
});

test('a swipe upwards dismisses a toast; one that was only touched still closes by itself', () => {
  open({ type: 'success', title: verbatim('toast 1') });
  wait(SLIDE);
  // A small downward movement must neither dismiss the toast nor stop its closing: it is there at
  // 2100 ms and gone by 2500 ms.
  swipe(10);
  wait(1900);
  expect(titles()).toEqual(['toast 1']);
  wait(SLIDE + 200);
  expect(titles()).toEqual([]);

  open({ type: 'error', title: verbatim('toast 2') });
  wait(SLIDE);
  // An error does not close with time, so its absence afterwards can only come from the swipe.
  swipe(-10);
  wait(SLIDE + 100);
  expect(titles()).toEqual([]);
});

test('a toast is translated, shown and announced, and re-renders no screen', () => {
  // The count must be the same after the toast has opened and its time has passed, which shows
  // that toast state does not reach the consumers of the hook.
  const before = draws;
  const announce = jest.spyOn(AccessibilityInfo, 'announceForAccessibility');
  open({ type: 'success', title: 'GLOBAL.GENERIC_SUCCESS_TOAST', subtitle: verbatim('Gate 1 of 50%') });
  expect(screen.getByText('Action taken successfully')).toBeTruthy();
  expect(screen.getByText('Gate 1 of 50%')).toBeTruthy();
  expect(announce).toHaveBeenCalledWith('Action taken successfully. Gate 1 of 50%');
  wait(5000);
  expect(draws).toBe(before);
});

// One row for each branch of `openCloudErrorToast`: a code, only a message, and neither.
test.each([
  { what: 'a refusal', failure: { code: 63 }, text: 'Request denied' },
  { what: 'a refusal without a code', failure: { message: 'ERROR ON FETCH' }, text: /action was not successful/ },
  { what: 'no answer', failure: {}, text: /Check your internet connection/ },
])('the cloud error toast for $what has its own text', ({ failure, text }) => {
  act(() => toasts.openCloudErrorToast(failure));
  expect(screen.getByText(text)).toBeTruthy();
});

test('an error toast has the text of its code, and the title that it is given or "Error"', () => {
  act(() => toasts.openErrorToast(63));
  expect(screen.getByText('Error')).toBeTruthy();
  expect(screen.getByText('Request denied')).toBeTruthy();
  act(() => toasts.openErrorToast(64, undefined, 'AUTOMATION_COMMANDS.ERROR'));
  expect(screen.getByText(i18n.t('AUTOMATION_COMMANDS.ERROR'))).toBeTruthy();
  expect(screen.getByText('Resource not found')).toBeTruthy();
});
