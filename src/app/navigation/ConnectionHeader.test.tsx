/*
 * Tests the connection header on its own, then the drawer it opens for a device's network, and
 * last the provider that decides whether the bar is visible. The header gets its state as props.
 * The provider reads it from two mocked hooks, whose shared objects each case of the last table
 * refills before it renders.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Linking, StyleSheet } from 'react-native';
import { authActions } from '../../account';
import { wifi } from '../../platform/wifi';
import { openScreen } from '../../testing/openScreen';
import { COLORS } from '../../ui';
import { ConnectionHeader, HeadersProvider } from './ConnectionHeader';

/**
 * The drawer is offered only for network names that the app recognises as a pocket device or a
 * gateway, so these two names must keep a form that passes those checks.
 */
const KEY = 'QIRO_KEY_1234';
const GATEWAY = 'QIRO_GWWIFI_0815';
/**
 * The baseline of a connected phone. Each case overrides only the fields that matter to it.
 */
const ONLINE = {
  currentWifi: 'Office',
  isOffline: false,
  isLocalConnection: false,
  isGatewayLocalConnection: false,
  syncInProgress: false,
  syncMessage: '',
};

/**
 * Jest moves `jest.mock` calls above the other code and lets their factories use outer variables
 * only if the names begin with "mock". The objects are read when a hook is called, so a test can
 * change their fields but must not replace them.
 */
const mockApp = {};
const mockSync = { localDataSyncMessage: 'Synchronising' };
jest.mock('../providers/AppProvider', () => ({ useAppProvider: () => mockApp }));
jest.mock('../../operations/sync/LocalDataSyncProvider', () => ({ useLocalDataSyncProgress: () => mockSync }));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
});
// Restores the spies, so that a mocked `wifi.leave` or `Linking.openURL` does not reach the next
// test.
afterEach(() => jest.restoreAllMocks());

// Without overrides a case expects underlined text and no way to disconnect. The synchronisation
// case keeps a device's network name, to show that the message takes its place.
test.each([
  { label: 'online', title: 'Online mode: ', text: 'Office', color: COLORS.GREEN_NORMAL },
  {
    label: 'without any network',
    state: { isOffline: true, currentWifi: null },
    title: 'Offline mode: ',
    text: 'No device connected',
    color: COLORS.RED_DARK,
    isUnderlined: false,
  },
  {
    label: 'on a pocket device',
    state: { isOffline: true, isLocalConnection: true, currentWifi: KEY },
    title: 'Local mode: ',
    text: KEY,
    color: COLORS.GREEN_NORMAL,
    canLeave: true,
  },
  {
    label: 'on a gateway',
    state: { isOffline: true, isGatewayLocalConnection: true, currentWifi: GATEWAY },
    title: 'Local mode: ',
    text: GATEWAY,
    color: COLORS.GREEN_NORMAL,
    canLeave: true,
  },
  {
    label: 'during a synchronisation',
    state: { syncInProgress: true, syncMessage: 'Synchronising', currentWifi: KEY },
    title: undefined,
    text: 'Synchronising',
    color: COLORS.YELLOW_NORMAL,
  },
])('shows the connection $label', ({ state, title, text, color, isUnderlined = true, canLeave = false }) => {
  openScreen(<ConnectionHeader {...ONLINE} {...state} />);
  expect(screen.getByTestId('connection-dot')).toHaveStyle({ backgroundColor: color });
  // During a synchronisation the title is not rendered, so the query finds nothing and the
  // expected value is undefined.
  expect(screen.queryByText(/mode:/)?.props.children).toBe(title);
  const shown = screen.getByText(text);
  if (isUnderlined) expect(shown).toHaveStyle({ textDecorationLine: 'underline' });
  else expect(shown).not.toHaveStyle({ textDecorationLine: 'underline' });
  // The press is sent in every case. Where the text is disabled it has no effect, and so no drawer
  // title appears.
  fireEvent.press(shown);
  expect(screen.queryByText(`Disconnect ${text}`) !== null).toBe(canLeave);
});

describe('the network of a device', () => {
  // Opens the drawer for a pocket device. The login state is set after rendering and before the
  // press, because the header decides at the time of the choice between the support tab and a
  // phone call.
  const offer = (isLoggedIn = true) => {
    const opened = openScreen(<ConnectionHeader {...ONLINE} isOffline isLocalConnection currentWifi={KEY} />);
    act(() => void opened.store.dispatch(authActions.setIsLoggedIn(isLoggedIn)));
    fireEvent.press(screen.getByText(KEY));
    return opened;
  };

  test('is disconnected under the busy overlay', async () => {
    let hasLeft = () => {};
    // A promise that the test resolves by hand, so that it can look at the screen while the
    // disconnection is still running.
    const left = new Promise<void>((resolve) => {
      hasLeft = resolve;
    });
    const leave = jest.spyOn(wifi, 'leave').mockReturnValue(left);
    offer();
    // The async `act` lets the pending promise callbacks and state updates run before the loader
    // is checked.
    await act(async () => void fireEvent.press(screen.getByText('Disconnect')));
    expect(leave).toHaveBeenCalledWith(KEY);
    expect(screen.getByTestId('loader')).toBeTruthy();
    // Only now does the disconnection finish. The loader and the drawer must both be gone
    // afterwards.
    await act(async () => hasLeft());
    expect(screen.queryByTestId('loader')).toBeNull();
    expect(screen.queryByText(`Disconnect ${KEY}`)).toBeNull();
  });

  test('stays connected when the user contacts support', () => {
    const leave = jest.spyOn(wifi, 'leave');
    const { navigation } = offer();
    fireEvent.press(screen.getByText('Contact support'));
    expect(navigation.getCurrentRoute()).toMatchObject({ name: 'BottomTabStack', params: { screen: 'Support' } });
    expect(screen.queryByText(`Disconnect ${KEY}`)).toBeNull();
    expect(leave).not.toHaveBeenCalled();
  });

  // `mockApp` is still empty here, so there is no maintenance and the login state alone leads to
  // the phone call.
  test('calls support while nobody is logged in', () => {
    const phone = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
    const { navigation } = offer(false);
    fireEvent.press(screen.getByText('Contact support'));
    // Accepts both the `tel:` and the `telprompt:` scheme.
    expect(phone).toHaveBeenCalledWith(expect.stringMatching(/^tel(prompt)?:/));
    expect(navigation.getCurrentRoute()).toMatchObject({ name: 'Tested' });
    expect(screen.queryByText(`Disconnect ${KEY}`)).toBeNull();
  });
});

// `isShown` is about the height of the bar, `isEmpty` about the missing dot inside it. On the
// splash page both are true: the bar has its height but no content.
test.each([
  { label: 'online', isShown: false, isEmpty: true },
  { label: 'offline', app: { isOffline: true }, isShown: true },
  {
    label: "offline, even after the name of the current screen was deleted with the last user's data,",
    app: { isOffline: true, currentScreen: undefined },
    isShown: true,
  },
  { label: 'during a synchronisation', sync: { localDataSyncInProgress: true }, isShown: true },
  {
    label: 'once a synchronisation has ended, even offline,',
    app: { isOffline: true },
    sync: { localDataSyncInProgress: true, startHide: true },
    isShown: false,
    isEmpty: true,
  },
  { label: 'on the splash page', app: { isOffline: true, currentScreen: 'SplashPage' }, isShown: true, isEmpty: true },
])('$label the connection bar is visible: $isShown', ({ app, sync, isShown, isEmpty = false }) => {
  // The bar is animated, so its final height is reached only after the timers have moved on.
  jest.useFakeTimers();
  // Resets the shared objects before the overrides of the case apply. `Object.assign` also copies
  // undefined values, so a case can remove the current screen, and it ignores a missing `app` or
  // `sync`.
  Object.assign(mockApp, ONLINE, { currentScreen: 'Home' }, app);
  Object.assign(mockSync, { localDataSyncInProgress: false, startHide: false }, sync);
  openScreen(<HeadersProvider>{null}</HeadersProvider>);
  // 600 ms is longer than both animations, which take 100 ms to show and 500 ms to hide.
  act(() => jest.advanceTimersByTime(600));
  // A hidden bar carries `aria-hidden`, and the query would skip it without this option.
  const find = (testID: string) => screen.queryByTestId(testID, { includeHiddenElements: true });
  // A bar that was never mounted has no style and counts as height 0.
  expect((StyleSheet.flatten(find('connection-bar')?.props.style)?.height ?? 0) > 0).toBe(isShown);
  expect(find('connection-dot') === null).toBe(isEmpty);
  jest.useRealTimers();
});
