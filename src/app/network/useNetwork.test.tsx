/*
 * Runs the hook with the real `androidWifi` and `iosWifi` on top of a mocked native module. The
 * mock notes its calls in `asked`, in order, unless a test gives a function another answer.
 * `start` puts one of the two systems in place and renders a component that passes the hook's
 * latest result to the test. Timers are fake, so the wait after a join ends only when a test
 * advances the clock.
 */
import { act, screen } from '@testing-library/react-native';
import * as Location from 'expo-location';
import WifiManager from 'react-native-wifi-reborn';
import * as permissions from '../../platform/permissions';
import * as settingsPages from '../../platform/settingsPages';
import * as platform from '../../platform/wifi';
import { androidWifi, iosWifi } from '../../platform/wifi.native';
import { renderWithServices } from '../../testing/openScreen';
import { settingsActions, settingsSelectors } from '../settings';
import { ToastContext } from '../toasts';
import { useNetwork, WifiError } from '.';

jest.mock('expo-location', () => ({ getForegroundPermissionsAsync: jest.fn() }));
jest.mock('react-native-wifi-reborn', () => ({
  getCurrentWifiSSID: jest.fn(),
  reScanAndLoadWifiList: jest.fn(),
  isRemoveWifiNetwork: jest.fn(),
  connectToProtectedWifiSSID: jest.fn(),
  forceWifiUsageWithOptions: jest.fn(),
  disconnect: jest.fn(),
  disconnectFromSSID: jest.fn(),
}));

const phone = jest.mocked(WifiManager);
const SSID = 'QIRO_KEY_1234';
const WIFIS = { android: androidWifi, ios: iosWifi };

const toasts = { open: jest.fn(), close: jest.fn() };
let asked: string[];

const allowLocation = (granted: boolean) =>
  jest
    .mocked(Location.getForegroundPermissionsAsync)
    .mockResolvedValue({ granted } as Location.LocationPermissionResponse);

beforeEach(() => {
  jest.useFakeTimers();
  jest.clearAllMocks();
  allowLocation(true);
  jest.spyOn(console, 'log').mockImplementation();
  asked = [];
  // `clearAllMocks` forgets calls but keeps answers, so each function gets its recording answer
  // again before every test.
  for (const [name, answer] of Object.entries(phone)) {
    answer.mockImplementation((...values: unknown[]) => {
      // A call with the name of the network becomes `disconnectFromSSID "QIRO_KEY_1234"`; a call
      // without arguments is just the name of the function.
      asked.push([name, ...values.map((value) => JSON.stringify(value))].join(' '));
      return Promise.resolve(true);
    });
  }
});
afterEach(() => {
  // Takes back the spies and also the `wifi` that `start` has replaced.
  jest.restoreAllMocks();
  jest.useRealTimers();
});

interface Held {
  current: ReturnType<typeof useNetwork>;
}

const NetworkReader = ({ into, showsNotFoundToast }: { into: Held; showsNotFoundToast?: boolean }) => {
  // Runs in every render, so `network.current.loading` is the value of the latest one. A test must
  // read it through `network.current` and not keep an older result.
  Object.assign(into, { current: useNetwork(showsNotFoundToast) });
  return null;
};

const start = (system: keyof typeof WIFIS, showsNotFoundToast?: boolean) => {
  // Must happen before the render, because the hook picks up `getCurrentSsid` and `forceUsage`
  // when its memo is first computed.
  jest.replaceProperty(platform, 'wifi', WIFIS[system]);
  const network = {} as Held;
  const { store } = renderWithServices(
    <ToastContext.Provider value={toasts}>
      <NetworkReader into={network} showsNotFoundToast={showsNotFoundToast} />
    </ToastContext.Provider>,
  );
  return { store, network };
};

// `leaveUnnamed` is what the phone is asked when no name is given: Android still disconnects but
// removes no stored network, and iOS is asked nothing.
test.each([
  {
    system: 'android',
    settled: 2000,
    join: [
      'reScanAndLoadWifiList',
      `isRemoveWifiNetwork "${SSID}"`,
      `connectToProtectedWifiSSID {"ssid":"${SSID}","password":"12345678","timeout":45}`,
      'forceWifiUsageWithOptions true {"noInternet":true}',
    ],
    leave: [
      'forceWifiUsageWithOptions false {"noInternet":false}',
      `isRemoveWifiNetwork "${SSID}"`,
      'disconnect',
      'getCurrentWifiSSID',
    ],
    leaveUnnamed: ['forceWifiUsageWithOptions false {"noInternet":false}', 'disconnect'],
  },
  {
    system: 'ios',
    settled: 5000,
    join: [`connectToProtectedWifiSSID {"ssid":"${SSID}","password":"12345678","timeout":45}`],
    leave: [`disconnectFromSSID "${SSID}"`, 'getCurrentWifiSSID'],
    leaveUnnamed: [],
  },
] as const)(
  'on $system the phone joins and leaves a network',
  async ({ system, settled, join, leave, leaveUnnamed }) => {
    const { network, store } = start(system);
    // Only the first reading of the name fails. It is used up while joining, so the reading at the
    // end of `leave` is recorded as usual.
    phone.getCurrentWifiSSID.mockRejectedValueOnce(new Error('Not yet'));
    const hasJoined = jest.fn();
    // `void` keeps `act` from waiting for the join, which cannot end before the test advances the
    // clock below.
    await act(async () => void network.current.connectToProtectedSSID(SSID, '12345678').then(hasJoined));
    // On Android this is 1999 ms: all calls have been made, but the hook still loads. One more
    // millisecond ends the wait of 2000 ms and the join with it.
    await act(() => jest.advanceTimersByTimeAsync(settled - 1));
    expect(asked).toEqual(join);
    expect([network.current.loading, hasJoined.mock.calls.length]).toEqual([true, 0]);
    await act(() => jest.advanceTimersByTimeAsync(1));
    expect([network.current.loading, hasJoined.mock.calls.length]).toEqual([false, 1]);
    // After joining, the store knows that the phone is connected to the device, even if its name can't be read yet.
    expect(settingsSelectors.isLocalConnection(store.getState())).toBe(true);

    asked = [];
    await act(() => network.current.disconnectFromSSID(SSID));
    expect(asked).toEqual(leave);
    asked = [];
    await act(() => network.current.disconnectFromSSID());
    expect(asked).toEqual(leaveUnnamed);
  },
);

test('the phone is not asked to join the network that it is on', async () => {
  const { network, store } = start('android');
  // The stored name equals the requested one, so the hook returns before it asks the phone for
  // anything.
  act(() => void store.dispatch(settingsActions.setCurrentWifiSsid(SSID)));
  await act(() => network.current.connectToProtectedSSID(SSID));
  expect(asked).toEqual([]);
});

test('a stored network is removed before the phone joins it, even if the scan was refused', async () => {
  const { network } = start('android');
  // This answer replaces the recording one, so the scan does not appear in `asked`.
  phone.reScanAndLoadWifiList.mockResolvedValue('Too many scans' as never);
  await act(async () => void network.current.connectToProtectedSSID(SSID));
  expect(asked.map((call) => call.split(' ')[0])).toEqual([
    'isRemoveWifiNetwork',
    'connectToProtectedWifiSSID',
    'forceWifiUsageWithOptions',
  ]);
});

/**
 * The hook passes this text on as a translation key, but the next one already translated, because
 * it contains the name of the network.
 */
const NOT_ENABLED = 'WIFI.NOT_ENABLED';
const NOT_FOUND = `Cannot find the network ${SSID}`;

// A row names only what differs from the usual case: the permission is denied, the code is thrown
// on unchanged, and neither a toast nor the drawer appears.
test.each([
  { code: 'locationPermissionMissing', opensDrawer: true },
  { code: 'locationPermissionMissing', permission: 'granted' },
  { code: 'locationPermissionDenied', opensDrawer: true },
  { code: 'locationPermissionRestricted', opensDrawer: true },
  { code: 'locationServicesOff', permission: 'granted', opensDrawer: true },
  { code: 'couldNotEnableWifi', toast: NOT_ENABLED },
  { code: 'unableToConnect', toast: NOT_ENABLED },
  { code: 'timeoutOccurred', toast: NOT_ENABLED },
  // With a password, phones report a wrong one in this way, and the screen offers to enter another.
  { code: 'unableToConnect', password: 'wrong', raised: 'authenticationErrorOccurred' },
  { code: 'timeoutOccurred', password: 'wrong', raised: 'authenticationErrorOccurred' },
  { code: 'didNotFindNetwork', toast: NOT_FOUND },
  { code: 'couldNotDetectSSID', toast: NOT_FOUND },
  { code: 'didNotFindNetwork', showsNotFoundToast: false },
  { code: 'authenticationErrorOccurred' },
  { code: 'something new' },
])(
  'a refused join shows the toast or the drawer for its code: %j',
  async ({ code, password, raised = code, permission = 'denied', showsNotFoundToast, toast, opensDrawer = false }) => {
    // The hook asks for this status only after a code about the permission. The second row has it
    // granted, and so expects no drawer.
    jest.spyOn(permissions, 'getStatusGeolocationPermissionGranted').mockResolvedValue(permission);
    phone.connectToProtectedWifiSSID.mockRejectedValue(Object.assign(new Error('No'), { code }));
    const { network, store } = start('android', showsNotFoundToast);
    // The name of another network. It does not stop the join, and it shows below that a failure
    // clears the stored name.
    act(() => void store.dispatch(settingsActions.setCurrentWifiSsid('QIRO_GWWIFI_0815')));

    // The rejection is turned into a value, so that `act` can return it.
    const failure = await act(() => network.current.connectToProtectedSSID(SSID, password).catch((thrown) => thrown));
    // For errors, `toEqual` compares the message but not a member such as `code`, so the next line
    // looks at that.
    expect(failure).toEqual(new WifiError(raised, 'No'));
    expect(failure).toMatchObject({ name: 'WifiError', code: raised });
    // The last call must take back the forced traffic, although this join failed before the
    // traffic was forced.
    expect(asked.at(-1)).toBe('forceWifiUsageWithOptions false {"noInternet":false}');
    // The phone may still be on the other device's network. Without a stored name, the next check forces the traffic
    // there.
    expect(settingsSelectors.getCurrentWifiSsid(store.getState())).toBeNull();
    expect(network.current.loading).toBe(false);
    expect(toasts.open.mock.calls.map(([{ subtitle }]) => subtitle)).toEqual(toast ? [toast] : []);
    expect(screen.queryByText('Enabling location') !== null).toBe(opensDrawer);
  },
);

// `hasLeft` is the phone's answer to the request to disconnect. `looks` are the names it then
// reports, one for each reading, and the last one is repeated: with `[SSID, SSID, 'Office']`, the
// third reading and all later ones give `Office`.
test.each<{ system: keyof typeof WIFIS; label: string; hasLeft?: boolean; looks: string[]; isToldToUser: boolean }>([
  { system: 'android', label: 'refuses to disconnect', hasLeft: false, looks: [], isToldToUser: true },
  { system: 'android', label: 'stays connected', looks: [SSID], isToldToUser: true },
  { system: 'android', label: 'disconnects late', looks: [SSID, SSID, 'Office'], isToldToUser: false },
  { system: 'ios', label: 'stays connected', looks: [SSID], isToldToUser: true },
])('a toast when the $system phone $label: $isToldToUser', async ({ system, hasLeft = true, looks, isToldToUser }) => {
  const { network, store } = start(system);
  act(() => void store.dispatch(settingsActions.setCurrentWifiSsid(SSID)));
  phone.disconnect.mockResolvedValue(hasLeft);
  const names = [...looks];
  // The last name stays in the list, however often it is read. An empty list gives an empty name.
  phone.getCurrentWifiSSID.mockImplementation(async () => (names.length > 1 ? names.shift() : names[0]) ?? '');
  await act(async () => void network.current.disconnectFromSSID(SSID));
  // Long enough for the repeated readings to end, both when the phone leaves late and when it
  // never does.
  await act(() => jest.advanceTimersByTimeAsync(10_000));

  const subtitles = toasts.open.mock.calls.map(([{ subtitle }]) => subtitle);
  expect(subtitles).toEqual(isToldToUser ? ['WIFI.DISCONNECT_MANUALLY'] : []);
  expect(network.current.loading).toBe(false);
  // With the name still stored, joining the same network again would do nothing.
  expect(settingsSelectors.getCurrentWifiSsid(store.getState())).toBeNull();
});

test('an iPhone without the location permission joins no network, and opens the drawer about it', async () => {
  allowLocation(false);
  // Two separate questions about the same permission: the answer above makes `iosWifi` refuse the
  // join, and this one makes the hook open the drawer.
  jest.spyOn(permissions, 'getStatusGeolocationPermissionGranted').mockResolvedValue('denied');
  const { network } = start('ios');
  const failure = await act(() => network.current.connectToProtectedSSID(SSID).catch((raised) => raised));
  expect(failure).toMatchObject({ name: 'WifiError', code: 'locationPermissionDenied' });
  expect(asked).toEqual([]);
  expect(screen.getByText('Enabling location')).toBeTruthy();
});

test('an iPhone does not read the name of its network without the location permission', async () => {
  allowLocation(false);
  // The permission is asked for in each call, so the same function succeeds below once it is
  // granted.
  await expect(iosWifi.getCurrentSsid()).rejects.toMatchObject({ code: 'locationPermissionDenied' });
  expect(asked).toEqual([]);
  allowLocation(true);
  phone.getCurrentWifiSSID.mockResolvedValue(SSID);
  expect(await iosWifi.getCurrentSsid()).toBe(SSID);
});

test('the link of the toast about a refused join opens the Wi-Fi settings, not the Wi-Fi panel', async () => {
  const openWifiSettings = jest.spyOn(settingsPages, 'openWifiSettings').mockResolvedValue(undefined);
  phone.connectToProtectedWifiSSID.mockRejectedValue({ code: 'timeoutOccurred' });
  const { network } = start('android');
  // The rejection is expected and swallowed, since only the toast matters here.
  await act(() => network.current.connectToProtectedSSID(SSID).catch(() => {}));
  toasts.open.mock.lastCall[0].onLinkPress();
  // Called without any argument. The toast about a failed disconnect passes `true` to the same
  // function.
  expect(openWifiSettings.mock.lastCall).toEqual([]);
});
