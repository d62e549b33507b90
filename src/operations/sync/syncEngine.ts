/*
 * Keeps the synchronisation fields of one engine and decides when a run begins, pauses or is given
 * up. Changes made through set, and store changes once start has subscribed, lead to evaluate,
 * which restarts the process after the cloud was out of reach and then wakes the listeners.
 * startRun gives runLocalDataSyncProcess a Run whose waits are tied to the restart counter, so a
 * restart leaves the earlier run suspended instead of cancelling it. The commands turn down work
 * that would overlap with an upload or a run.
 */
import { BottomTabStackScreen, MainStackScreen } from '../../app/navigation/routes';
import { settingsSelectors } from '../../app/settings';
import type { AppStore } from '../../app/store';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { Installation } from '../../domain/records/installations';
import { error, info } from '../../platform/logger';
import { ADDRESS_BOOK, BOARDUSERS_LISTS, type ListKind, TEMPLATES } from './listKinds';
import { runListLoop } from './listUploads';
import { downloadSite, localSiteSync, waitsForContact } from './siteExchanges';
import { canReachCloud, doRunConditionsHold, getFlaggedSites, isLoggedIn } from './sync.selectors';
import { FILE, INITIAL_FIELDS, NO_LOOP_RUNS, PHASES, type Sync, type Tell, until } from './syncFields';
import { type Run, runLocalDataSyncProcess } from './syncRun';
import { DELAY_TO_START_SYNC_DEFAULT, isEndState, SyncState } from './syncState';

/**
 * Whether a screen disables the synchronisation. A download replaces the devices of an installation, so none may begin
 * while the user is inside one. Screens that are not listed change nothing.
 */
const IS_DISABLED_ON: Partial<Record<string, boolean>> = {
  [BottomTabStackScreen.HOME]: false,
  [BottomTabStackScreen.INSTALLATIONS]: false,
  [BottomTabStackScreen.SUPPORT]: false,
  [BottomTabStackScreen.QIRO_HUB]: false,
  [MainStackScreen.INSTALLATION_DETAILS]: true,
  [MainStackScreen.CHOOSE_QIRO_KEY_TYPE]: true,
};

/** Synchronises the phone's data with the cloud, whenever the cloud comes into reach and on request. */
export const createSyncEngine = (store: AppStore, tell: Tell) => {
  const { dispatch, getState } = store;
  const listeners = new Set<() => void>();
  let fields = INITIAL_FIELDS;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let currentScreen: string | undefined;
  /** The cloud was out of reach, so a new run has to begin as soon as no upload is under way. */
  let isRestartOwed = false;

  const sync: Sync = {
    dispatch,
    getState,
    tell,
    fields: () => fields,
    set: (changes) => {
      fields = { ...fields, ...changes };
      evaluate();
    },
    subscribe: (listener) => {
      listeners.add(listener);
      return () => void listeners.delete(listener);
    },
  };

  const startRun = async (skipDataMigration: boolean, startDelay: number) => {
    // Has to be read before the first wait: the number identifies this run, and a later restart or
    // stop makes isCurrent false for good.
    const { restarts } = fields;
    const isCurrent = () => fields.restarts === restarts;
    const untilReleased = async () => {
      // The conditions may have changed again before this code continues.
      while (isCurrent() && !doRunConditionsHold(getState())) {
        await until(sync, () => !isCurrent() || doRunConditionsHold(getState()));
      }
      // Parks a run that is no longer current on a promise that stays pending, so its later steps
      // don't execute and the catch below isn't reached.
      if (!isCurrent()) await new Promise(() => {});
    };
    const run: Run = {
      ...sync,
      wait: (ms) =>
        new Promise((resolve) => {
          if (isCurrent()) timer = setTimeout(resolve, ms);
        }),
      enter: async <Awaited>(currentSyncState: SyncState, awaited?: Promise<Awaited>) => {
        if (isCurrent()) sync.set({ currentSyncState });
        const result = await awaited;
        await untilReleased();
        return result as Awaited;
      },
    };

    await untilReleased();
    try {
      await runLocalDataSyncProcess(run, skipDataMigration, startDelay);
    } catch (failure) {
      error({ file: FILE, functionName: 'runLocalDataSyncProcess' }, failure);
      tell('GENERIC_SYNC');
      // A running flag left at true would make startListUpload refuse that list.
      sync.set({ ...NO_LOOP_RUNS, currentSyncState: SyncState.SYNC_WITH_ERROR });
    }
  };

  // A new run would repeat an upload that is still under way.
  const isUploading = () => fields.localSitesSyncRunning || PHASES.some((phase) => fields[`${phase}ItemInFlight`]);

  const onRestartLocalDataSyncProcess = (skipDataMigration: boolean, startDelay = 0) => {
    info({
      file: FILE,
      functionName: 'onRestartLocalDataSyncProcess',
      message: `skipDataMigration = ${skipDataMigration}, startDelay = ${startDelay}`,
    });
    if (isUploading()) return false;
    // A restart that hasn't left its reset yet serves this request too, but with its own
    // arguments: if it began with skipDataMigration = false, a second call with true is accepted
    // and the migration still takes place.
    if (fields.currentSyncState === SyncState.RESET_SYNC_PROCESS) return true;
    clearTimeout(timer);
    // The counter goes up before startRun reads it. With restarts at 4, the old run keeps 4 while
    // the fields and the new run hold 5, so the old one gets no further than its next enter or
    // wait.
    sync.set({ ...NO_LOOP_RUNS, currentSyncState: SyncState.RESET_SYNC_PROCESS, restarts: fields.restarts + 1 });
    startRun(skipDataMigration, startDelay);
    return true;
  };

  const followScreen = () => {
    const screen = settingsSelectors.getCurrentScreen(getState());
    if (screen === currentScreen) return;
    // Stored before the dispatch, whose store change calls evaluate again; the inner call then
    // finds the same screen and returns.
    currentScreen = screen;
    const isDisabled = IS_DISABLED_ON[screen ?? ''];
    if (isDisabled === undefined || isDisabled === !!installationsSelectors.getDisableLocalDataSync(getState())) return;
    dispatch(installationsActions.setDisableLocalDataSync(isDisabled));
  };

  const evaluate = () => {
    followScreen();
    if (!isLoggedIn(getState()) && fields.failedItems.length) fields = { ...fields, failedItems: [] };
    // Stays true after the cloud is back: if the connection drops and returns during an upload,
    // the restart still follows once the upload is over.
    isRestartOwed ||= !canReachCloud(getState());
    if (isRestartOwed && !isUploading()) {
      // Cleared first, because the restart calls set and thereby evaluate again. If the cloud is
      // still out of reach, that inner pass owes a restart anew, finds RESET_SYNC_PROCESS and
      // drops it, which ends the recursion.
      isRestartOwed = false;
      if (fields.currentSyncState !== SyncState.RESET_SYNC_PROCESS) {
        onRestartLocalDataSyncProcess(false, DELAY_TO_START_SYNC_DEFAULT);
      }
    }
    for (const listener of [...listeners]) listener();
  };

  const startListUpload = (kind: ListKind) => {
    if (fields[`${kind.phase}SyncRunning`] || !isEndState(fields.currentSyncState)) return false;
    runListLoop(sync, kind);
    return true;
  };

  return {
    fields: sync.fields,
    subscribe: sync.subscribe,

    /** Returns a function that stops the engine. */
    start: () => {
      const unsubscribe = store.subscribe(evaluate);
      // Forces a first run even when the cloud is in reach, where evaluate would otherwise see no
      // reason for one.
      isRestartOwed = true;
      evaluate();
      return () => {
        unsubscribe();
        clearTimeout(timer);
        // The counter goes on from its old value: back at 0, the next start would make it 1, and a
        // suspended run holding 1 would count as current again. The assignment bypasses set, since
        // evaluate could begin another run here.
        fields = { ...INITIAL_FIELDS, restarts: fields.restarts + 1 };
        for (const listener of [...listeners]) listener();
      };
    },

    /** Each command returns whether it was accepted. */
    commands: {
      onRestartLocalDataSyncProcess,
      checkOnRestartLocalDataSyncProcess: (installation?: Installation) =>
        !settingsSelectors.isOffline(getState()) && !!installation?.isLocal && onRestartLocalDataSyncProcess(true),
      startAddressBookSync: () => startListUpload(ADDRESS_BOOK),
      startTemplateUploadSync: () => startListUpload(TEMPLATES),
      startBoardusersListsUploadSync: () => startListUpload(BOARDUSERS_LISTS),

      /** Uploads only this installation. */
      startLocalInstallationsSync: (siteId: number) => {
        const site = getFlaggedSites(getState()).find(({ id }) => id === siteId);
        if (!site || fields.localSitesItemInFlight || !isEndState(fields.currentSyncState)) return false;
        // The contact has to be uploaded first, which only a whole run does.
        if (waitsForContact(sync, site)) return onRestartLocalDataSyncProcess(true);
        // Not awaited, so true means that the upload was begun, not that it succeeded.
        localSiteSync(sync, site);
        return true;
      },

      onGetLocalInstallationDataSync: async (siteId: number) => {
        if (installationsSelectors.getLocalInstallationLoader(getState())) return false;
        await downloadSite(sync, siteId);
        return true;
      },
    },
  };
};

export type SyncEngine = ReturnType<typeof createSyncEngine>;
