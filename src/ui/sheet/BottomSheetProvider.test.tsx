/*
 * Tests the bottom sheet through its provider, with gestures and animations run on fake timers.
 * Each test mounts a new provider around two screens: one publishes its hook result in `sheet`,
 * through which tests open and close by code, and the other counts its own renders. Helpers play
 * the user's touches and drags or move the clock, and the checks then read the rendered tree and
 * the mocks. Order matters: after the user's dismissal the content stays until the slide has
 * ended, so time must pass before its end is checked, whereas a close by code shows at once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Keyboard, Text } from 'react-native';
import { State } from 'react-native-gesture-handler';
import { fireGestureHandler, getByGestureTestId } from 'react-native-gesture-handler/jest-utils';
import { getAnimatedStyle } from 'react-native-reanimated';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { i18n } from '../../i18n/i18n';
import { ListItemSelectDrawer } from '../lists/ListItemSelectDrawer';
import { BottomSheetProvider, useBottomSheet } from './BottomSheetProvider';
import type { BottomSheetOptions } from './bottomSheet';
import type { BOTTOM_SHEET_ID } from './bottomSheetIds';

/**
 * `SafeAreaProvider` renders its children only once it knows the insets, and no native side
 * measures them in a test.
 */
const PHONE = {
  frame: { x: 0, y: 0, width: 360, height: 640 },
  insets: { top: 40, right: 0, bottom: 0, left: 0 },
};

i18n.changeLanguage('en');

let sheet: ReturnType<typeof useBottomSheet>;
/** Reads `id`, so it re-renders whenever the sheet changes, and `sheet` is always current. */
const Screen = () => {
  sheet = useBottomSheet();
  return <Text>{sheet.id}</Text>;
};

/**
 * Counts on across tests, so a test must compare it with a value that it took itself.
 */
let draws = 0;
/** Only opens and closes the sheet, as most screens do. */
const PlainScreen = () => {
  const { open, close } = useBottomSheet();
  draws += 1;
  // `close` comes from a render before the sheet opened, so Cancel closes the sheet without
  // running a `closeAction`.
  return <Text onPress={() => open({ content: <Text onPress={close}>Cancel</Text> })}>Delete</Text>;
};

/**
 * `act` also flushes the provider's effect, so the drawer has been told to open when this returns.
 */
const open = (content: string, options: Partial<BottomSheetOptions> = {}) =>
  act(() => sheet.open({ content: <Text>{content}</Text>, ...options }));
const close = () => act(() => sheet.close());

// An animation's last frame and its callback come a little after its duration.
const wait = (time: number) => act(() => jest.advanceTimersByTime(time + 50));
/**
 * Moves the clock by 550 ms, enough for one slide in or out.
 */
const slide = () => wait(500);

const HIDDEN = { includeHiddenElements: true };
const touchBackdrop = () => fireEvent(screen.getByTestId('sheet-backdrop', HIDDEN), 'responderGrant');
/** The backdrop's colour shows how far the sheet is open. */
const dimming = () => getAnimatedStyle(screen.getByTestId('sheet-backdrop', HIDDEN) as never).backgroundColor;
/**
 * Also finds what is hidden from screen readers, so false means that the content is gone from the
 * tree.
 */
const shows = (content: string) => screen.queryByText(content, HIDDEN) !== null;

const drag = async (...distances: number[]) => {
  // The gesture library applies changes on the next turn of the event loop.
  await act(() => new Promise((done) => setImmediate(done)));
  // `drag(200, 100)` reports 0, 0, 200 and 100: the finger goes down and partly back up before it
  // lifts.
  const moves = [0, 0, ...distances].map((translationY) => ({ state: State.ACTIVE, translationY }));
  act(() =>
    fireGestureHandler(getByGestureTestId('sheet-header'), [{ state: State.BEGAN }, ...moves, { state: State.END }]),
  );
};

beforeEach(() => {
  // `drag` awaits a real `setImmediate`. If that were faked too, its promise would not resolve.
  jest.useFakeTimers({ doNotFake: ['setImmediate'] });
  jest.spyOn(console, 'log').mockImplementation();
  render(
    <SafeAreaProvider initialMetrics={PHONE}>
      <BottomSheetProvider>
        <Screen />
        <PlainScreen />
      </BottomSheetProvider>
    </SafeAreaProvider>,
  );
});
afterEach(() => jest.useRealTimers());

describe('the user dismisses the sheet', () => {
  test.each([
    { by: 'its close button', dismiss: () => fireEvent.press(screen.getByTestId('close')) },
    { by: 'a touch beside it', dismiss: touchBackdrop },
    { by: 'a drag', dismiss: () => drag(131) },
  ])('by $by: its content stays until it has slid out, and then closeAction runs', async ({ dismiss }) => {
    const closeAction = jest.fn();
    open('notice', { closeAction, id: 'LOGOUT' });
    slide();
    await dismiss();
    // After 450 ms the sheet is still sliding out. The `slide` below takes it past the end, where
    // `dismissed` runs the action and clears the sheet.
    wait(400);
    expect(shows('notice')).toBe(true);
    expect(closeAction).not.toHaveBeenCalled();
    slide();
    expect(closeAction).toHaveBeenCalledTimes(1);
    expect(shows('notice')).toBe(false);
    // The id is undefined here. The default id of `CLOSED_SHEET` applies only to a component
    // outside a provider.
    expect(sheet).toMatchObject({ isBottomSheetDrawerOpened: false, id: undefined });
  });

  test('but not by a short drag, nor by one upwards', async () => {
    open('notice');
    slide();
    // 130 is still too short, while 131 dismisses the sheet in the test above. The third drag
    // passes that limit but returns to 100, so the furthest point doesn't count.
    await drag(130);
    await drag(-300);
    await drag(200, 100);
    slide();
    slide();
    expect(shows('notice')).toBe(true);
  });

  test('while a second sheet is opened, which stays open', () => {
    const closeAction = jest.fn();
    open('first', { closeAction });
    slide();
    touchBackdrop();
    wait(100);
    // The first sheet is 150 ms into its slide out. When `dismissed` is called for it, it is still
    // in `shown`, so its `closeAction` runs, but it is no longer the current sheet, so the second
    // one is not closed.
    open('second');
    slide();
    slide();
    expect(closeAction).toHaveBeenCalledTimes(1);
    expect(shows('second')).toBe(true);
    touchBackdrop();
    slide();
    expect(shows('second')).toBe(false);
  });

  test.each<{ named: string; ids: (BOTTOM_SHEET_ID | undefined)[] }>([
    { named: 'with another id', ids: ['SIGNUP_NATIONS', 'SIGNUP_LANGUAGE'] },
    { named: 'with the same id', ids: ['QUICK_CONFIG_DRAWER', 'QUICK_CONFIG_DRAWER'] },
    { named: 'without an id', ids: [undefined, undefined] },
  ])('and opens another list $named during the animation, in which no row is selected', ({ ids: [first, second] }) => {
    const list = (id: BOTTOM_SHEET_ID | undefined, description: string) =>
      act(() => sheet.open({ id, content: <ListItemSelectDrawer dataSource={[{ id: '1', description }]} /> }));
    list(first, 'Italy');
    slide();
    fireEvent.press(screen.getByText('Italy'));
    touchBackdrop();
    wait(200);
    list(second, 'Italian');
    expect(screen.getByRole('radio', { name: 'Italian' })).not.toBeChecked();
  });

  test('and its closeAction opens a second sheet, which stays open', () => {
    // `dismissed` runs the action before it compares the current sheet with its own. By then the
    // second sheet is current, so it is not cleared.
    open('first', { closeAction: () => open('second') });
    slide();
    touchBackdrop();
    slide();
    slide();
    expect(shows('second')).toBe(true);
  });
});

test('a locked sheet can be closed by code, but not by the user', async () => {
  const closeAction = jest.fn();
  open('upload', { locked: true, closeAction });
  slide();
  expect(sheet.isLocked).toBe(true);
  expect(screen.queryByTestId('close')).toBeNull();
  touchBackdrop();
  await drag(300);
  slide();
  expect(shows('upload')).toBe(true);
  // `sheet` was updated when the locked sheet opened, so this `close` belongs to that sheet and
  // runs its `closeAction`.
  close();
  expect(shows('upload')).toBe(false);
  expect(closeAction).toHaveBeenCalledTimes(1);
});

describe('code closes the sheet', () => {
  test('and its content disappears at once, with one closeAction for two calls', () => {
    const closeAction = jest.fn();
    open('notice', { closeAction });
    // The first call empties `shown` before it runs the action, so the second call finds no sheet
    // of its own and runs nothing.
    act(() => {
      sheet.close();
      sheet.close();
    });
    expect(shows('notice')).toBe(false);
    expect(closeAction).toHaveBeenCalledTimes(1);
  });

  test('with a close function from before it opened, which does not run closeAction', () => {
    const closeAction = jest.fn();
    // Taken while no sheet was open, so it has no `closeAction` to look up, yet it closes
    // whichever sheet is open.
    const cancel = sheet.close;
    open('notice', { closeAction });
    act(cancel);
    slide();
    expect(shows('notice')).toBe(false);
    expect(closeAction).not.toHaveBeenCalled();
  });

  test('with the close function of an earlier sheet, which runs neither closeAction', () => {
    const [first, second] = [jest.fn(), jest.fn()];
    open('first', { closeAction: first });
    // Belongs to the first sheet. Once that sheet is dismissed, `shown` is cleared, so calling
    // this later closes the second sheet without either action.
    const cancel = sheet.close;
    touchBackdrop();
    slide();
    open('second', { closeAction: second });
    act(cancel);
    expect(shows('second')).toBe(false);
    expect(first).toHaveBeenCalledTimes(1);
    expect(second).not.toHaveBeenCalled();
  });

  test('during a drag, which does not bring it back', () => {
    open('notice');
    slide();
    close();
    slide();
    const away = dimming();
    open('notice');
    slide();
    // Proves that an open sheet dims differently, without which the last check would mean nothing.
    expect(dimming()).not.toBe(away);
    // The drag is reported until the sheet is re-rendered without its header.
    const { onUpdate, onEnd } = getByGestureTestId('sheet-header').handlers;
    // 60 is too short to dismiss a sheet, so a release here would normally let it return to its
    // open position.
    const finger = { translationY: 60 } as never;
    close();
    act(() => onUpdate?.(finger));
    act(() => onEnd?.(finger, false));
    slide();
    expect(dimming()).toBe(away);
  });

  test('and opens a second one at once, which the user can still dismiss', () => {
    open('first');
    slide();
    // Both calls happen before the provider renders again, so it sees one change from the first
    // sheet to the second. The drawer is told to close and then, by the effect, to open.
    act(() => {
      sheet.close();
      sheet.open({ content: <Text>second</Text> });
    });
    slide();
    expect(shows('second')).toBe(true);
    touchBackdrop();
    slide();
    expect(shows('second')).toBe(false);
  });
});

test('opening a sheet over an open one replaces its content and drops its closeAction', () => {
  const dismissKeyboard = jest.spyOn(Keyboard, 'dismiss');
  const [first, second] = [jest.fn(), jest.fn()];
  open('menu', { closeAction: first, title: 'Menu' });
  slide();
  open('question', { closeAction: second, locked: true });
  expect(shows('menu') || shows('Menu')).toBe(false);
  expect(shows('question')).toBe(true);
  expect(sheet.isLocked).toBe(true);
  close();
  expect(first).not.toHaveBeenCalled();
  expect(second).toHaveBeenCalledTimes(1);
  // Only the first `open` hides the keyboard: with a sheet already open, the method returns before
  // that step.
  expect(dismissKeyboard).toHaveBeenCalledTimes(1);
});

test('an exclusive sheet is not replaced until it is closed', () => {
  const closeAction = jest.fn();
  open('upload', { exclusive: true, closeAction });
  // `open` returns at once while the current sheet is exclusive, so this content is dropped, not
  // queued for later.
  open('offline');
  expect([shows('upload'), shows('offline')]).toEqual([true, false]);
  close();
  expect(closeAction).toHaveBeenCalledTimes(1);
  open('offline');
  expect(shows('offline')).toBe(true);
});

/** A touch reaches a control only if no parent claims it in `onStartShouldSetResponderCapture`. */
const isTouchable = (text: string) => {
  // Climbs from the text to the root and stops at the first ancestor that claims the touch.
  // Running out of ancestors means that the touch arrives.
  let element = screen.getByText(text, HIDDEN).parent;
  while (element && !element.props.onStartShouldSetResponderCapture?.({ nativeEvent: {} })) element = element.parent;
  return !element;
};

test('the screen ignores presses as soon as a sheet is opened, until the sheet is dismissed', () => {
  fireEvent.press(screen.getByText('Delete'));
  // No time has passed since the press, so the block must not depend on the slide having begun to
  // show.
  expect(isTouchable('Delete')).toBe(false);
  slide();
  touchBackdrop();
  // The sheet has only begun to slide out, but the screen must already react again.
  expect(isTouchable('Delete')).toBe(true);
});

test.each<{ named: string; id: BOTTOM_SHEET_ID }>([
  { named: 'another id', id: 'DELETE_INSTALLATION_AND_DEVICES' },
  { named: 'the id of the menu', id: 'TIMERS_DELETE' },
])('new content under $named ignores touches at first, so that a double tap cannot answer it', ({ id }) => {
  open('menu', { id: 'TIMERS_DELETE' });
  slide();
  expect(isTouchable('menu')).toBe(true);
  open('Delete all', { id });
  // 250 ms after the new content opened, touches are still blocked; 150 ms later, at 400 ms, they
  // get through.
  wait(200);
  expect(isTouchable('Delete all')).toBe(false);
  wait(100);
  expect(isTouchable('Delete all')).toBe(true);
});

test('a sheet stays usable when the phone sets its clock back', () => {
  open('menu');
  slide();
  // Changes only what `Date` reports, by one minute. A block measured by the wall clock could then
  // last a minute too long.
  jest.setSystemTime(Date.now() - 60_000);
  expect(isTouchable('menu')).toBe(true);
});

test('a screen that only opens and closes the sheet is not re-rendered', () => {
  const before = draws;
  fireEvent.press(screen.getByText('Delete'));
  slide();
  fireEvent.press(screen.getByText('Cancel'));
  slide();
  expect(shows('Cancel')).toBe(false);
  // `PlainScreen` reads neither `id` nor the other state, so its store snapshot stays the first
  // view and no change re-renders it.
  expect(draws).toBe(before);
});
