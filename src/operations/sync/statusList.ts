/*
 * Turns the store and the engine's fields into the rows of a status list: installations, the data
 * migration if there is something to tell about it, and the technician's three lists. Nothing is
 * stored or changed here, so a row is as fresh as the two arguments. In each status function the
 * order of the checks is the priority: running work hides errors, and errors hide pending work.
 */
import { authSelectors } from '../../account';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { LocalDataSyncState, LocalDataSyncType } from '../../domain/enumerations/localData';
import { installationsSelectors } from '../../domain/installations';
import { isMarked } from '../../domain/installations/offlineMarks';
import type { Installation } from '../../domain/records/installations';
import { i18n } from '../../i18n/i18n';
import { ADDRESS_BOOK, BOARDUSERS_LISTS, type ListKind, TEMPLATES } from './listKinds';
import { unsentOf } from './listUploads';
import { getLocalInstallations, getOutdatedSites, isLoggedIn } from './sync.selectors';
import { hasFailedBefore, type SyncFields } from './syncFields';
import { isInRunningWindow, SyncState } from './syncState';

export type LocalDataSyncStatusItem = {
  /** The identifier of the installation. The other types have fixed ones. */
  id: number;
  type: LocalDataSyncType;
  /**
   * Set for installations only, like siteName. In their rows it equals id.
   */
  siteId?: number;
  siteName?: string;
  lastUpdatedAt?: string;
  status: LocalDataSyncState;
};

const { ERROR, GETVERSION_ERROR, OK, OUTDATED, PENDING, RUNNING, TODELETE } = LocalDataSyncState;

const siteItems = (state: RootState, fields: SyncFields): LocalDataSyncStatusItem[] => {
  // Before the engine has passed this state, the versions in the store are not relied on: no row
  // is OUTDATED, and no row is added for an installation that the phone lacks.
  const areVersionsKnown = isLoggedIn(state) && fields.currentSyncState > SyncState.START_SYNC_ADDRESS_BOOK;
  const outdatedSites = areVersionsKnown ? getOutdatedSites(state) : [];
  const outdatedIds = new Set(outdatedSites.map(({ siteId }) => siteId));

  const statusOf = (siteId: number, site?: Installation) => {
    if (fields.currentSiteId === siteId || isInRunningWindow(fields.currentSyncState)) return RUNNING;
    if (authSelectors.getLocalDataVersioningError(state)) return GETVERSION_ERROR;
    // An old failure matters only while there is offline work left. Once the marks are gone, the
    // installation falls through to the checks below.
    if (isMarked(site) && hasFailedBefore(fields, 'localSites', siteId)) return ERROR;
    if (outdatedIds.has(siteId)) return OUTDATED;
    // These come after OUTDATED, so an edited installation whose version differs from the cloud's
    // is OUTDATED, not PENDING. One that was both edited and deleted offline is PENDING, not
    // TODELETE.
    if (site?.createdOffline || site?.editedOffline) return PENDING;
    return site?.deletedOffline ? TODELETE : OK;
  };
  const item = (siteId: number, siteName: string, lastUpdatedAt?: string, site?: Installation) => ({
    id: siteId,
    type: LocalDataSyncType.INSTALLATION,
    siteId,
    siteName,
    lastUpdatedAt,
    status: statusOf(siteId, site),
  });

  const label = i18n.t('LOCAL_DATA_SYNC.SITE_NAME_UNKNOWN');
  return [
    ...getLocalInstallations(state).map((site) => item(site.id, site.name, site.updatedAt, site)),
    ...outdatedSites.map(({ siteId, updatedAt }) => item(siteId, label, updatedAt)),
  ];
};

/**
 * A running migration wins over an error of an earlier attempt. Data that is there but not yet
 * migrated is PENDING.
 */
const migrationStatus = (state: RootState) => {
  const selectors = installationsSelectors;
  if (selectors.getStartDataMigrationLoader(state)) return RUNNING;
  if (selectors.getDataToMigrateError(state) || selectors.getStartDataMigrationError(state)) return ERROR;
  return selectors.getDataToMigrate(state) && !selectors.getDataMigrationDone(state) ? PENDING : OK;
};

const listItems = (state: RootState, fields: SyncFields): LocalDataSyncStatusItem[] => {
  const statusOf = (kind: ListKind) => {
    if (fields[`${kind.phase}SyncRunning`] || isInRunningWindow(fields.currentSyncState)) return RUNNING;
    // Offline, earlier errors are left out, and the row tells only whether unsent work is waiting.
    if (!settingsSelectors.isOffline(state)) {
      if (authSelectors.getLocalDataVersioningError(state)) return GETVERSION_ERROR;
      if (fields[`${kind.phase}SyncError`]) return ERROR;
    }
    // Late changes count as well as new entries, so a deletion that the cloud has not confirmed
    // keeps the list PENDING.
    return unsentOf(state, kind).length ? PENDING : OK;
  };
  const item = (id: number, type: LocalDataSyncType, kind: ListKind) => ({
    id,
    type,
    lastUpdatedAt: authSelectors.getUserInfo(state)?.[`${kind.list}UpdatedAt`],
    status: statusOf(kind),
  });

  // The fixed identifiers 0 to 2, with 3 for the migration, tell these rows apart by type.
  return [
    item(0, LocalDataSyncType.ADDRESSBOOK, ADDRESS_BOOK),
    item(1, LocalDataSyncType.TEMPLATE, TEMPLATES),
    item(2, LocalDataSyncType.BOARDUSERS_LIST, BOARDUSERS_LISTS),
  ];
};

/** The synchronisation status of everything that the phone shares with the cloud */
export const getStatusList = (state: RootState, fields: SyncFields): LocalDataSyncStatusItem[] => [
  ...siteItems(state, fields),
  ...(installationsSelectors.getDataToMigrate(state) === undefined
    ? []
    : [{ id: 3, type: LocalDataSyncType.DATATOMIGRATE, status: migrationStatus(state) }]),
  ...(authSelectors.getIsUserTechnician(state) ? listItems(state, fields) : []),
];
