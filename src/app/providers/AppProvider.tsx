/*
 * Gathers the connection, the app state, the location permission and maintenance into one React
 * context. Reachability and the Wi-Fi network take a detour through the store: effects dispatch
 * what they find, and the provider selects it again as facts. Permission, maintenance and app
 * states are kept in the local state of small hooks instead. The provider has to be mounted below
 * the Redux provider, because it reads and dispatches through that store.
 */
import { createContext, type ReactNode, useCallback, useContext, useEffect, useMemo, useState } from 'react';
import { AppState, type AppStateStatus } from 'react-native';
import { shallowEqual } from 'react-redux';
import { debug, info } from '../../platform/logger';
import { getStatusGeolocationPermissionGranted } from '../../platform/permissions';
import { onReachabilityChange } from '../../platform/reachability';
import { envSelectors } from '../environment';
import { QIRO_ENV } from '../environment/qiroEnv';
import { BottomTabStackScreen } from '../navigation/routes';
import { useNetwork } from '../network';
import { settingsActions, settingsSelectors } from '../settings';
import type { RootState } from '../store';
import { useAppSelector, useAppStore } from '../storeHooks';
import { isMaintenanceMode } from './maintenance';
import { createWifiWatch } from './wifiWatch';

interface AppContext {
  /** Leaves the phone's current Wi-Fi network. */
  disconnect: () => Promise<void>;
  isLocationGranted: boolean;
  currentWifi: string | null;
  /** Also true on the access point of a device */
  isOffline: boolean;
  currentEnv: QIRO_ENV;
  /** Whether the phone is connected to the access point of a QIRO KEY */
  isLocalConnection: boolean;
  isGatewayLocalConnection: boolean;
  currentScreen?: string;
  currentAppState: AppStateStatus;
  prevAppState: AppStateStatus;
  /** Call this after handling a return to the app, so that it is not handled twice. */
  resetAppStates: () => void;
  isMaintenance: boolean;
  retryCheckMaintenance: () => Promise<void>;
}

const file = 'app-provider';
const WIFI_INTERVAL = 3000;

/**
 * Two equal states mean that there is no return to handle. After a return the pair is background
 * and active, and a reset makes it active and active.
 */
const appStatesNow = () => ({ currentAppState: AppState.currentState, prevAppState: AppState.currentState });

/**
 * A component outside the provider gets these values instead of an error. The functions then do
 * nothing, and the app states are those from when this module was loaded.
 */
const AppContext = createContext<AppContext>({
  disconnect: async () => {},
  isLocationGranted: false,
  currentWifi: null,
  isOffline: false,
  currentEnv: QIRO_ENV.PROD,
  isLocalConnection: false,
  isGatewayLocalConnection: false,
  ...appStatesNow(),
  resetAppStates: () => {},
  isMaintenance: false,
  retryCheckMaintenance: async () => {},
});

/** The state of the phone and of the cloud that the whole app needs. */
export const useAppProvider = () => useContext(AppContext);

const useMaintenance = () => {
  const [isMaintenance, setIsMaintenance] = useState(false);

  // A failed lookup counts as no maintenance, so a retry without a connection also sets an earlier
  // true back to false. The callback never changes, which keeps the effect below to one lookup per
  // mount.
  const retryCheckMaintenance = useCallback(async () => {
    const isInMaintenance = await isMaintenanceMode();
    info({ file, functionName: 'retryCheckMaintenance', message: `Maintenance mode: ${isInMaintenance}` });
    setIsMaintenance(isInMaintenance);
  }, []);

  useEffect(() => {
    retryCheckMaintenance();
  }, [retryCheckMaintenance]);

  return { isMaintenance, retryCheckMaintenance };
};

const useAppStates = () => {
  const [appStates, setAppStates] = useState(appStatesNow);

  useEffect(() => {
    // Held in the effect rather than read from the React state, so the listener knows the last
    // state without subscribing again after each change.
    let current = AppState.currentState;
    const subscription = AppState.addEventListener('change', (next) => {
      // A repeated event would overwrite a return that is not handled yet: background, active,
      // active would end with active as the previous state too.
      if (next === current) return;
      debug({ file, functionName: 'useAppStates', message: `App state changed from ${current} to ${next}` });
      setAppStates({ currentAppState: next, prevAppState: current });
      current = next;
    });
    return () => subscription.remove();
  }, []);

  const resetAppStates = useCallback(() => setAppStates(appStatesNow()), []);
  return { appStates, resetAppStates };
};

/** Checked again each time the home tab is shown. */
const useLocationPermission = (currentScreen?: string) => {
  const [isLocationGranted, setIsLocationGranted] = useState(false);

  useEffect(() => {
    // On other screens the last answer stays in place.
    if (currentScreen !== BottomTabStackScreen.HOME) return;
    getStatusGeolocationPermissionGranted().then((status) => setIsLocationGranted(status === 'granted'));
  }, [currentScreen]);

  return isLocationGranted;
};

/**
 * Returns a new object on each call, so it has to be used with `shallowEqual`. Then the old object
 * is kept while all members are equal, which the memoised context below relies on.
 */
const getFacts = (state: RootState) => ({
  currentWifi: settingsSelectors.getCurrentWifiSsid(state) ?? null,
  isOffline: settingsSelectors.isOffline(state),
  isLocalConnection: settingsSelectors.isLocalConnection(state),
  isGatewayLocalConnection: settingsSelectors.isGatewayLocalConnection(state),
  currentScreen: settingsSelectors.getCurrentScreen(state),
  currentEnv: envSelectors.getCurrentQiroEnv(state),
});

export const AppProvider = ({ children }: { children: ReactNode }) => {
  const { getState, dispatch } = useAppStore();
  const { disconnectFromSSID } = useNetwork();
  const facts = useAppSelector(getFacts, shallowEqual);
  const isLocationGranted = useLocationPermission(facts.currentScreen);
  const { isMaintenance, retryCheckMaintenance } = useMaintenance();
  const { appStates, resetAppStates } = useAppStates();

  useEffect(
    () => onReachabilityChange((isReachable) => dispatch(settingsActions.setIsOffline(!isReachable))),
    [dispatch],
  );

  useEffect(() => {
    // The interval and the return to the app share one watch, because its checks build on each
    // other. Mounting does not check by itself: the first check comes after 3000 ms or with a
    // return.
    const check = createWifiWatch({ getState, dispatch });
    const timer = setInterval(check, WIFI_INTERVAL);
    // The user may have changed the network in the phone's settings. Until the next interval, a command could reach the
    // board behind another KEY.
    const subscription = AppState.addEventListener('change', (next) => next === 'active' && check());
    return () => {
      clearInterval(timer);
      subscription.remove();
    };
  }, [getState, dispatch]);

  useEffect(() => debug({ file, functionName: 'AppProvider', message: JSON.stringify(facts) }));

  // Reads the network name when it is called, so the callback need not change with the network.
  const disconnect = useCallback(async () => {
    const ssid = settingsSelectors.getCurrentWifiSsid(getState());
    info({ file, functionName: 'disconnect', message: `Disconnecting from wifi: ${ssid}` });
    await disconnectFromSSID(ssid);
  }, [getState, disconnectFromSSID]);

  // Components that use the context render again when this object changes, so it is only rebuilt
  // if one of its parts did.
  const context = useMemo(
    () => ({
      ...facts,
      ...appStates,
      isLocationGranted,
      isMaintenance,
      disconnect,
      resetAppStates,
      retryCheckMaintenance,
    }),
    [facts, appStates, isLocationGranted, isMaintenance, disconnect, resetAppStates, retryCheckMaintenance],
  );

  return <AppContext.Provider value={context}>{children}</AppContext.Provider>;
};
