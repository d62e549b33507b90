/*
 * Carries out one synchronisation run as a fixed chain: optional migration, version check,
 * contacts, removals, downloads and uploads of installations, templates, lists of board users and
 * a closing message. The steps move the engine's state through run.enter, which is also where a
 * run pauses while its conditions fail and where it stays suspended after a restart. A failed
 * migration, fetch or download is recorded or reported and the chain goes on, and end sums up the
 * recorded errors. A failed version check, by contrast, ends the run early.
 */
import { authAsync, authSelectors } from '../../account';
import { installationsSelectors } from '../../domain/installations';
import type { LocalDataVersions } from '../../domain/records/versions';
import { i18n } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { info } from '../../platform/logger';
import { checkLocalDataToMigrate, startLocalDataMigration } from '../installations/localInstallations';
import { ADDRESS_BOOK, BOARDUSERS_LISTS, type ListKind, TEMPLATES } from './listKinds';
import { runListLoop, unsentOf } from './listUploads';
import { downloadSite, removeSitesFromPhone, runSiteLoop } from './siteExchanges';
import { getFlaggedSites, getOutdatedSites } from './sync.selectors';
import { FILE, NO_ERRORS, PHASES, type Sync, until } from './syncFields';
import { DELAY_TO_SHOW_COMPLETED_SYNC_MESSAGE, SyncState } from './syncState';

/**
 * Both waits belong to the run for which the engine made them, so a step that must not continue
 * after a restart has to pass through enter or wait first.
 */
export type Run = Sync & {
  /**
   * Enters a state, and stays in it until `awaited` has ended and the run conditions hold. After a restart of the
   * engine the promise never resolves.
   */
  enter: <Awaited = void>(state: SyncState, awaited?: Promise<Awaited>) => Promise<Awaited>;
  /** Waits with a timer, which a restart clears. */
  wait: (ms: number) => Promise<void>;
};

const { getDataToMigrateError, getInstallationById, getStartDataMigrationError } = installationsSelectors;

const show = ({ set }: Run, key: TranslationKey) => set({ localDataSyncMessage: i18n.t(key) });

const log = (message: string) => info({ file: FILE, functionName: 'runLocalDataSyncProcess', message });

const migrate = async (run: Run) => {
  const { dispatch, enter, tell } = run;
  await enter(SyncState.CHECK_LOCAL_DATA_TO_MIGRATE);
  // The argument is evaluated first, so the check is already dispatched when the state changes,
  // and enter hands back the finished action. Dispatching a thunk resolves even when the thunk
  // fails, hence the match on rejected instead of a catch.
  const check = await enter(SyncState.START_LOCAL_DATA_MIGRATION, dispatch(checkLocalDataToMigrate()));
  if (checkLocalDataToMigrate.rejected.match(check)) {
    await enter(SyncState.CHECK_LOCAL_DATA_TO_MIGRATE_ERROR);
    return tell('CHECK_LOCAL_DATA_TO_MIGRATE');
  }
  if (!check.payload) return;

  show(run, 'INFO_CONNECTION.LOCAL_DATA_MIGRATION_IN_PROGRESS');
  const migration = await enter(SyncState.END_LOCAL_DATA_MIGRATION, dispatch(startLocalDataMigration()));
  if (startLocalDataMigration.fulfilled.match(migration)) {
    return show(run, 'INFO_CONNECTION.LOCAL_DATA_MIGRATION_COMPLETED');
  }
  await enter(SyncState.END_LOCAL_DATA_TO_MIGRATION_WITH_ERROR);
  show(run, 'INFO_CONNECTION.LOCAL_DATA_MIGRATION_COMPLETED_WITH_ERROR');
  tell('LOCAL_DATA_MIGRATION');
};

const syncList = async (run: Run, kind: ListKind, fetchingState: SyncState, uploadingState: SyncState) => {
  const { dispatch, enter, getState, fields, set } = run;
  const isOutdated = await enter(fetchingState, Promise.resolve(kind.isOutdated(getState())));
  // Read after the wait above, as the user information may have changed while the run was paused.
  // Unsent entries hold back a fetch that is due only to an incomplete list, but not the fetch of
  // an outdated one.
  const isIncomplete = authSelectors.getUserInfo(getState())?.listsToFetch?.includes(kind.list);
  // Repeat a failed fetch, whoever has started it: its error would block the uploads in every run.
  if (isOutdated || (isIncomplete && !unsentOf(getState(), kind).length) || kind.fetchError(getState()))
    kind.fetch(dispatch, false);
  // Waits for the flag in the store and not for the call above, so a fetch begun elsewhere is
  // waited for too; with none under way, until resolves at once.
  await enter(
    fetchingState,
    until(run, () => !kind.isFetching(getState())),
  );

  if (kind.fetchError(getState())) {
    // A failed fetch counts as a failure of this phase and skips its uploads. The run still passes
    // through the uploading state and goes on to the next phase.
    set({ [`${kind.phase}SyncError`]: true });
    await enter(uploadingState);
  } else if (unsentOf(getState(), kind).length) await enter(uploadingState, runListLoop(run, kind));
  if (fields()[`${kind.phase}SyncError`]) run.tell(kind.problem);
};

/** Uses this run's own answer: a late answer to an earlier run may lack an installation that was uploaded since. */
const removeSites = async (run: Run, { localSiteVersions }: LocalDataVersions) => {
  await run.enter(SyncState.CHECK_LOCALSITES_TO_REMOVE);
  // Dispatched after the first enter and not as its argument, because an argument starts its work
  // before enter can wait. This way the removal begins only when the run conditions hold.
  const removal = run.dispatch(removeSitesFromPhone({ inCloud: localSiteVersions, tell: run.tell }));
  await run.enter(SyncState.CHECK_LOCALSITES_TO_REMOVE, removal);
};

const downloadOutdatedSites = async (run: Run) => {
  const { enter, getState, set } = run;
  // Guarantees an end. With 4, 7 and 9 outdated and 4 failing, 4 stays in the list but is passed
  // over, so 7 comes next, and an id gets one attempt per run.
  const tried = new Set<number>();
  const nextOutdated = () => getOutdatedSites(getState()).find(({ siteId }) => !tried.has(siteId))?.siteId;
  // Installations whose download has failed stay in the outdated ones, before the next one.
  let outdatedSiteIndex = 0;

  for (;;) {
    await enter(SyncState.CHECK_LOCALSITES_VERSION);
    const siteId = nextOutdated();
    if (siteId === undefined) return;
    tried.add(siteId);

    const held = getInstallationById(getState(), siteId);
    if (!held) log(`There is not a localSite with id ${siteId} locally!`);
    else if (!held.editedOffline) log(`There is a localSite with id ${siteId} not updated!`);
    else log(`There is a localSite edited offline with id ${siteId} not updated. Will be overwritten!`);
    if (await enter(SyncState.WAIT_FOR_LOCALSITES_UPDATE, downloadSite(run, siteId))) continue;

    outdatedSiteIndex += 1;
    // uploadFlaggedSites reads this flag later, so its toast covers failed downloads as well, even
    // when nothing had to be uploaded.
    set({ localSitesSyncError: true });
    if (nextOutdated() === undefined) return log('Get local site with error! No others sites need to get from cloud!');
    log(
      `Get local site with error! Increase get local site index ref to ${outdatedSiteIndex}. Others sites need to get from cloud!`,
    );
  }
};

const uploadFlaggedSites = async (run: Run) => {
  await run.enter(SyncState.START_SYNC_LOCALSITES);
  const flaggedSites = getFlaggedSites(run.getState());
  if (flaggedSites.length) await run.enter(SyncState.SYNC_LOCALSITES, runSiteLoop(run));
  if (!run.fields().localSitesSyncError) return;
  await run.enter(SyncState.SYNC_LOCALSITES_ERROR);
  run.tell('LOCAL_SITE_SYNC');
};

const end = async (run: Run, skipDataMigration: boolean) => {
  const { enter, getState, fields, set } = run;
  await enter(SyncState.WAIT_FOR_END_MESSAGE);
  const hasPhaseFailed = PHASES.some((phase) => fields()[`${phase}SyncError`]);
  const hasCheckFailed = !!getDataToMigrateError(getState());
  // With the migration skipped, migration errors that an earlier run left in the store don't
  // affect the message.
  const hasMigrationFailed = !skipDataMigration && (hasCheckFailed || !!getStartDataMigrationError(getState()));
  show(
    run,
    hasPhaseFailed || hasMigrationFailed
      ? 'INFO_CONNECTION.LOCAL_DATA_SYNC_COMPLETED_WITH_ERROR'
      : 'INFO_CONNECTION.LOCAL_DATA_SYNC_COMPLETED',
  );
  await run.wait(DELAY_TO_SHOW_COMPLETED_SYNC_MESSAGE);
  await enter(SyncState.END_SYNC_LOCALDATA);
  set({ currentSyncState: hasPhaseFailed || hasCheckFailed ? SyncState.SYNC_WITH_ERROR : SyncState.SYNC_DONE });
};

/**
 * One run, from the reset on. Contacts go before installations, and these before lists of board users: an installation
 * needs the cloud's identifier of its contact, and a list that of its installation.
 */
export const runLocalDataSyncProcess = async (run: Run, skipDataMigration: boolean, startDelay: number) => {
  const { dispatch, enter, getState, set, wait } = run;
  // Clears what the previous run recorded, since end judges this run by the same fields.
  set({ ...NO_ERRORS, localDataSyncMessage: '' });
  await enter(SyncState.DELAYED_SYNC_START);
  await wait(startDelay);
  if (!skipDataMigration) {
    await migrate(run);
    await enter(SyncState.WAIT_FOR_END_MIGRATION_MESSAGE);
    await wait(DELAY_TO_SHOW_COMPLETED_SYNC_MESSAGE);
  }

  await enter(SyncState.NEED_TO_GET_VERSIONS_FROM_CLOUD);
  show(run, 'INFO_CONNECTION.LOCAL_DATA_SYNC_IN_PROGRESS');
  const versions = await enter(SyncState.CHECK_ADDRESSBOOK_VERSION, dispatch(authAsync.getLocalDataVersioning()));
  // The removal below needs the cloud's list of installations, so without an answer the run stops
  // before it touches any.
  if (!authAsync.getLocalDataVersioning.fulfilled.match(versions)) {
    run.tell('GENERIC_SYNC');
    return set({ currentSyncState: SyncState.SYNC_WITH_ERROR });
  }

  const isTechnician = authSelectors.getIsUserTechnician(getState());
  if (isTechnician) await syncList(run, ADDRESS_BOOK, SyncState.START_SYNC_ADDRESS_BOOK, SyncState.SYNC_ADDRESS_BOOK);
  await removeSites(run, versions.payload);
  // Downloads precede uploads: an outdated installation that was also edited offline takes the
  // cloud's copy first, and uploadFlaggedSites picks its installations from the store after that.
  await downloadOutdatedSites(run);
  await uploadFlaggedSites(run);
  await enter(SyncState.CHECK_TEMPLATES_VERSION);
  if (isTechnician) await syncList(run, TEMPLATES, SyncState.START_SYNC_TEMPLATE, SyncState.SYNC_TEMPLATES);
  await enter(SyncState.CHECK_BOARDUSERSLISTS_VERSION);
  await syncList(run, BOARDUSERS_LISTS, SyncState.START_SYNC_BOARDUSERSLIST, SyncState.SYNC_BOARDUSERSLISTS);
  await end(run, skipDataMigration);
};
