/*
 * Checks the global drawer through a real store: which way out runs which action, whether the
 * drawer is open afterwards, and in what order closing and actions happen. Each test renders the
 * drawer closed, opens it by dispatching settings actions, and then presses what a user would
 * press.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '../../testing/openScreen';
import { DrawerTypes, settingsActions } from '../settings';
import { BottomDrawerScreen } from './GlobalDrawer';

const { setDrawer, setError, setErrorDrawer, setTextError } = settingsActions;

/** Dispatches these actions, the last of which opens the drawer. */
const openDrawer = (...actions: Parameters<ReturnType<typeof openScreen>['store']['dispatch']>[0][]) => {
  const { store } = openScreen(<BottomDrawerScreen />);
  // Reads the store at every call, so it can also be asked from within a callback.
  const isOpen = () => store.getState().settings.bottomDrawer !== DrawerTypes.NO_SHOW;
  // All actions go into one act, so what the drawer shows is in the store by the time the effects
  // of opening it are settled.
  act(() => {
    for (const action of actions) store.dispatch(action);
  });
  return { store, isOpen };
};

const press = (label: string) => fireEvent.press(screen.getByText(label));
const pressIcon = () => fireEvent.press(screen.getByTestId('close'));
/**
 * The veil is aria-hidden, and queries skip such elements unless told otherwise.
 */
const dismiss = () => fireEvent.press(screen.getByTestId('drawer-veil', { includeHiddenElements: true }));

test.each([
  { drawerType: DrawerTypes.CAMERA_SETTINGS_NOT_ENABLED, by: 'its close icon', leave: pressIcon, runs: 1 },
  { drawerType: DrawerTypes.CAMERA_SETTINGS_NOT_ENABLED, by: 'dismissing it', leave: dismiss, runs: 0 },
  { drawerType: DrawerTypes.CANCEL_SELECT_WIFI_LIST, by: 'its button', leave: () => press('Cancel'), runs: 1 },
  {
    drawerType: DrawerTypes.CANCEL_SELECT_WIFI_LIST,
    by: 'its link',
    leave: () => press('Back to Wi-Fi list'),
    runs: 0,
  },
])('leaving $drawerType by $by runs the custom action $runs times', ({ drawerType, leave, runs }) => {
  const customAction = jest.fn();
  const { isOpen } = openDrawer(setDrawer({ drawerType, customAction }));
  leave();
  expect(customAction).toHaveBeenCalledTimes(runs);
  expect(isOpen()).toBe(false);
  // The store alone would not show whether the frame has really left the screen.
  expect(screen.queryByTestId('drawer-veil', { includeHiddenElements: true })).toBeNull();
});

test('the icon drawer stays open without a choice, and returns the icon that was chosen last', () => {
  const customAction = jest.fn();
  const { isOpen } = openDrawer(setDrawer({ drawerType: DrawerTypes.VIRTUAL_DEVICE_ICON_LIST, customAction }));
  // The button is disabled until an icon is chosen, so this press must do nothing.
  press('Select');
  expect(isOpen()).toBe(true);

  press('Light');
  press('Roller shutter');
  press('Select');
  // One call with one argument: the icon chosen first was replaced and is not passed on.
  expect(customAction.mock.calls).toEqual([['tapparella']]);
  expect(isOpen()).toBe(false);
});

describe('an error', () => {
  const ERROR = setError({ code: 66 });

  test('has only a button that closes the drawer when the screen gives no others', () => {
    const { isOpen } = openDrawer(ERROR, setErrorDrawer({}));
    // The second button is missing from the empty info, so its link must be missing too.
    expect(screen.queryAllByRole('link')).toEqual([]);
    press('Close');
    expect(isOpen()).toBe(false);
  });

  test("stays open when the screen's own buttons are pressed", () => {
    const retry = jest.fn();
    const leave = jest.fn();
    // With callbacks of their own, neither button closes the drawer, which is why both can be
    // pressed in turn.
    const { isOpen } = openDrawer(
      ERROR,
      setErrorDrawer({ buttonOne: { name: 'Retry', callback: retry }, buttonTwo: { name: 'Leave', callback: leave } }),
    );
    press('Retry');
    press('Leave');
    expect(retry).toHaveBeenCalledTimes(1);
    expect(leave).toHaveBeenCalledTimes(1);
    expect(isOpen()).toBe(true);
  });

  test('runs the close action of the close icon before the drawer closes', () => {
    // The check runs inside the callback, as only there can it be seen that the drawer is still
    // open. `drawer` is assigned by then, since the icon is pressed later.
    const closeAction = jest.fn(() => expect(drawer.isOpen()).toBe(true));
    const drawer = openDrawer(ERROR, setErrorDrawer({ closeAction }));
    pressIcon();
    expect(closeAction).toHaveBeenCalledTimes(1);
    expect(drawer.isOpen()).toBe(false);
  });

  test.each([
    { by: 'the button', leave: () => press('Close'), ran: ['callback'] },
    { by: 'the close icon', leave: pressIcon, ran: ['onCloseAction'] },
  ])('in free text is closed by $by before its action runs, and removed from the store', ({ leave, ran }) => {
    const log: string[] = [];
    // Each action checks on its own that the drawer is already closed, and the log then shows that
    // no other action ran.
    const record = (name: string) => () => {
      expect(drawer.isOpen()).toBe(false);
      log.push(name);
    };
    const drawer = openDrawer(
      setTextError({
        text: 'No contact with the gateway',
        actions: { callback: record('callback'), onCloseAction: record('onCloseAction') },
      }),
      setDrawer({ drawerType: DrawerTypes.GENERIC_TEXT_ERROR }),
    );
    expect(screen.getByText('No contact with the gateway')).toBeTruthy();
    leave();
    expect(log).toEqual(ran);
    // The text is cleared when the content unmounts, not by the action itself.
    expect(drawer.store.getState().settings.textErrorDrawer).toBeNull();
  });
});
