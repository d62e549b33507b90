/*
 * Runs one synchronisation engine and lets components read its progress without re-rendering the
 * whole tree. The context value holds functions instead of current values, so it stays the same
 * while the engine works. Components that need current values pass these functions to
 * `useSyncExternalStore`, which calls them after the engine notifies its subscribers and
 * re-renders if a result differs. The three hooks differ in how much they subscribe to: nothing,
 * the progress, or the progress and the status list.
 */
import {
  createContext,
  type ReactNode,
  useContext,
  useEffect,
  useMemo,
  useRef,
  useState,
  useSyncExternalStore,
} from 'react';
import { useAppStore } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { installationsSelectors } from '../../domain/installations';
import { isEqual } from '../../domain/installations/installations.equality';
import { i18n } from '../../i18n/i18n';
import { getStatusList, type LocalDataSyncStatusItem } from './statusList';
import { createSyncEngine, type SyncEngine } from './syncEngine';
import { isInRunningWindow, SyncState } from './syncState';

type LocalDataSync = Pick<SyncEngine, 'commands' | 'subscribe'> & {
  isInProgress: () => boolean;
  message: () => string;
  isHiding: () => boolean;
  /** The same array until one of its items changes */
  statusList: () => LocalDataSyncStatusItem[];
};

/**
 * Shared, because a new empty array per call would look like a change to `useSyncExternalStore`.
 */
const NO_ITEMS: LocalDataSyncStatusItem[] = [];
const refused = () => false;

/**
 * Applies to components outside the provider: the commands report false, nothing is in progress
 * and no change is ever announced.
 */
export const LocalDataSyncContext = createContext<LocalDataSync>({
  commands: {
    onRestartLocalDataSyncProcess: refused,
    checkOnRestartLocalDataSyncProcess: refused,
    startAddressBookSync: refused,
    startTemplateUploadSync: refused,
    startBoardusersListsUploadSync: refused,
    startLocalInstallationsSync: refused,
    onGetLocalInstallationDataSync: async () => false,
  },
  subscribe: () => () => {},
  isInProgress: () => false,
  message: () => '',
  isHiding: () => false,
  statusList: () => NO_ITEMS,
});

/** Keeps the synchronisation engine running for the life of the app. */
export const LocalDataSyncProvider = ({ children }: { children: ReactNode }) => {
  const store = useAppStore();
  const { openErrorToast } = useHelperToast({ comesByItself: true });
  // The engine keeps the callback of the first render. It reads the toast function through this
  // ref, which each render updates, and so uses the latest one.
  const toast = useRef(openErrorToast);
  toast.current = openErrorToast;

  // The initialiser runs once per mount, so later renders keep the same engine. `useMemo` would
  // not guarantee that.
  const [engine] = useState(() =>
    createSyncEngine(store, (problem, name) => {
      const description = i18n.t(`LOCAL_DATA_SYNC.ERROR_DESCRIPTION_${problem}`, { name });
      toast.current(undefined, undefined, 'LOCAL_DATA_SYNC.ERROR_TOAST_TITLE', description);
    }),
  );
  // What `start` returns is handed to React as the cleanup of this effect.
  useEffect(() => engine.start(), [engine]);

  const value = useMemo((): LocalDataSync => {
    const state = () => engine.fields().currentSyncState;
    // Adds the migration to the running window, but only while there is data to migrate. It
    // excludes the first state and includes the last, so it depends on the numeric order of
    // `SyncState`.
    const isMigrating = () =>
      !!installationsSelectors.getDataToMigrate(store.getState()) &&
      state() > SyncState.START_LOCAL_DATA_MIGRATION &&
      state() <= SyncState.NEED_TO_GET_VERSIONS_FROM_CLOUD;
    let previousStatusList = NO_ITEMS;

    return {
      commands: engine.commands,
      subscribe: engine.subscribe,
      isInProgress: () => isInRunningWindow(state()) || isMigrating(),
      message: () => engine.fields().localDataSyncMessage,
      isHiding: () => state() === SyncState.WAIT_FOR_END_MESSAGE || state() === SyncState.END_SYNC_LOCALDATA,
      statusList: () => {
        const current = getStatusList(store.getState(), engine.fields());
        // `getStatusList` may build a new array per call. Returning the previous one while the
        // contents are equal keeps the snapshot stable; otherwise React would re-render again and
        // again.
        if (!isEqual(current, previousStatusList)) previousStatusList = current;
        return previousStatusList;
      },
    };
  }, [engine, store]);

  return <LocalDataSyncContext.Provider value={value}>{children}</LocalDataSyncContext.Provider>;
};

/** The engine's commands, and whether it runs. A synchronisation never re-renders components that use this hook. */
export const useLocalDataSyncCommands = () => {
  const { commands, isInProgress } = useContext(LocalDataSyncContext);
  // Memoised so that components can list the result among the dependencies of an effect.
  return useMemo(() => ({ ...commands, isInProgress }), [commands, isInProgress]);
};

/** What the connection banner shows. */
export const useLocalDataSyncProgress = () => {
  const { subscribe, isInProgress, message, isHiding } = useContext(LocalDataSyncContext);
  return {
    localDataSyncInProgress: useSyncExternalStore(subscribe, isInProgress),
    localDataSyncMessage: useSyncExternalStore(subscribe, message),
    startHide: useSyncExternalStore(subscribe, isHiding),
  };
};

/** Everything of the engine, for screens that show the status list: they re-render with each of its items. */
export const useLocalDataSyncProvider = () => {
  const { commands, subscribe, statusList } = useContext(LocalDataSyncContext);
  return {
    ...commands,
    ...useLocalDataSyncProgress(),
    localDataSyncStatus: useSyncExternalStore(subscribe, statusList),
  };
};
