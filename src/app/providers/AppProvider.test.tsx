/*
 * Mounts the provider with a fresh store and reads its context through its own hook. The setup
 * before each test fakes the timers, replaces the permission and maintenance lookups, and collects
 * the listeners for app state changes, so that a test can send the app to the background and back
 * by hand. `start` has to run after that setup, because the provider subscribes while it mounts.
 */
import NetInfo from '@react-native-community/netinfo';
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { Provider } from 'react-redux';
import * as permissions from '../../platform/permissions';
import { wifi } from '../../platform/wifi';
import { settingsActions } from '../settings';
import { createStore } from '../store';
import { AppProvider, useAppProvider } from './AppProvider';
import * as maintenance from './maintenance';

let askPermission: jest.SpyInstance;
let checkMaintenance: jest.SpyInstance;
let changeAppState: (state: AppStateStatus) => void;

beforeEach(() => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  askPermission = jest.spyOn(permissions, 'getStatusGeolocationPermissionGranted').mockResolvedValue('granted');
  checkMaintenance = jest.spyOn(maintenance, 'isMaintenanceMode').mockResolvedValue(false);
  AppState.currentState = 'active';
  const listeners: ((state: AppStateStatus) => void)[] = [];
  // `currentState` is set as well as told to the listeners, because `resetAppStates` reads it
  // instead of the last event.
  changeAppState = (state) =>
    act(() => {
      AppState.currentState = state;
      for (const listener of listeners) listener(state);
    });
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_event, listener) => {
    listeners.push(listener as (state: AppStateStatus) => void);
    return { remove: () => {} } as ReturnType<typeof AppState.addEventListener>;
  });
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

const start = async () => {
  const { store } = createStore();
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <AppProvider>{children}</AppProvider>
    </Provider>
  );
  const { result: app, unmount } = renderHook(useAppProvider, { wrapper });
  // Lets the promises of the mount effects settle, so that the first maintenance result is in the
  // context before a test looks at it.
  await act(async () => {});
  return { app, store, unmount };
};

test('the phone is offline while the internet is out of reach', async () => {
  const { app } = await start();
  const tell = jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0];
  // Null means that the reachability is not known yet, and must not count as offline.
  const seen = [null, false, true].map((isInternetReachable) => {
    act(() => tell?.({ isInternetReachable } as Parameters<typeof tell>[0]));
    return app.current.isOffline;
  });
  expect(seen).toEqual([false, true, false]);
});

test('a return to the app is reported until `resetAppStates` is called', async () => {
  const { app } = await start();
  changeAppState('background');
  changeAppState('active');
  expect(app.current).toMatchObject({ prevAppState: 'background', currentAppState: 'active' });
  act(() => app.current.resetAppStates());
  expect(app.current).toMatchObject({ prevAppState: 'active', currentAppState: 'active' });
});

test('each visit of the home tab checks the location permission', async () => {
  const { app, store } = await start();
  // The screen changes three times, but only the two visits of the home tab ask for the
  // permission.
  for (const name of ['Home', 'Installations', 'Home']) {
    await act(async () => void store.dispatch(settingsActions.setCurrentScreen(name)));
  }
  expect(askPermission).toHaveBeenCalledTimes(2);
  expect(app.current.isLocationGranted).toBe(true);
});

test('maintenance is looked up at the start and on demand', async () => {
  // Only the first lookup answers true. The retry gets the false from the setup.
  checkMaintenance.mockResolvedValueOnce(true);
  const { app } = await start();
  expect(app.current.isMaintenance).toBe(true);
  await act(() => app.current.retryCheckMaintenance());
  expect(app.current.isMaintenance).toBe(false);
});

test('the Wi-Fi network is read every three seconds while the app is open, and on each return to it', async () => {
  const readSsid = jest.spyOn(wifi, 'getCurrentSsid').mockResolvedValue('wifi');
  const { app, unmount } = await start();
  await act(() => jest.advanceTimersByTimeAsync(6000));
  expect(app.current.currentWifi).toBe('wifi');

  changeAppState('background');
  readSsid.mockResolvedValue('other');
  changeAppState('active');
  await act(async () => {});
  expect(app.current.currentWifi).toBe('other');
  unmount();
  await jest.advanceTimersByTimeAsync(6000);
  // The checks at 3000 and 6000 ms and the one on the return make three. The 6000 ms after the
  // unmount add none, so the interval must have been cleared.
  expect(readSsid).toHaveBeenCalledTimes(3);
});
