import type { AppStore } from '../../app/store';
import { SyncState } from './syncState';

export const FILE = 'local-data-sync-provider';

export const PHASES = ['addressBook', 'localSites', 'templates', 'boardusersLists'] as const;
export type Phase = (typeof PHASES)[number];

export type SyncFields = Record<`${Phase}${'SyncRunning' | 'ItemInFlight' | 'SyncError'}`, boolean> & {
  currentSyncState: SyncState;
  /** Counts the restarts. Work that began before the last restart stops when it sees the new number. */
  restarts: number;
  localDataSyncMessage: string;
  /** The installation that is being uploaded, deleted or downloaded */
  currentSiteId?: number;
  /** Installations and entries of lists whose last upload failed */
  failedItems: { phase: Phase; id: number }[];
};

export const NO_LOOP_RUNS = {
  addressBookSyncRunning: false,
  localSitesSyncRunning: false,
  templatesSyncRunning: false,
  boardusersListsSyncRunning: false,
};

export const NO_ERRORS = {
  addressBookSyncError: false,
  localSitesSyncError: false,
  templatesSyncError: false,
  boardusersListsSyncError: false,
};

export const INITIAL_FIELDS: SyncFields = {
  ...NO_LOOP_RUNS,
  ...NO_ERRORS,
  addressBookItemInFlight: false,
  localSitesItemInFlight: false,
  templatesItemInFlight: false,
  boardusersListsItemInFlight: false,
  currentSyncState: SyncState.UNKNOWN,
  restarts: 0,
  localDataSyncMessage: '',
  failedItems: [],
};

export type SyncProblem =
  | 'CHECK_LOCAL_DATA_TO_MIGRATE'
  | 'LOCAL_DATA_MIGRATION'
  | 'GENERIC_SYNC'
  | 'LOCAL_USERS_SYNC'
  | 'LOCAL_SITE_SYNC'
  | 'LOCAL_SITE_WAS_EDITED'
  | 'LOCAL_SITE_WAS_REMOVED'
  | 'TEMPLATES_SYNC'
  | 'BOARDUSERS_LISTS_SYNC';

/** Shows an error toast. `name` is the name of the installation whose offline work is lost. */
export type Tell = (problem: SyncProblem, name?: string) => void;

/** What the run, the loops and the commands of one engine share */
export type Sync = Pick<AppStore, 'dispatch' | 'getState'> & {
  fields: () => SyncFields;
  set: (changes: Partial<SyncFields>) => void;
  tell: Tell;
  /** Calls the listener after every change of the store and of the fields. */
  subscribe: (listener: () => void) => () => void;
};

export const until = ({ subscribe }: Sync, holds: () => boolean) =>
  new Promise<void>((resolve) => {
    if (holds()) return resolve();
    const stop = subscribe(() => {
      if (!holds()) return;
      stop();
      resolve();
    });
  });

export const hasFailedBefore = ({ failedItems }: SyncFields, phase: Phase, id: number) =>
  failedItems.some((item) => item.phase === phase && item.id === id);

export const noteOutcome = ({ fields, set }: Sync, phase: Phase, id: number, hasFailed: boolean) => {
  const others = fields().failedItems.filter((item) => item.phase !== phase || item.id !== id);
  set({ failedItems: hasFailed ? [...others, { phase, id }] : others });
};

/** A failure stops the loop. Items that have failed before go last, so that they can't block the others for good. */
export const nextItem = <Item extends { id: number }>({ failedItems }: SyncFields, phase: Phase, items: Item[]) => {
  const failedIds = failedItems.filter((item) => item.phase === phase).map(({ id }) => id);
  return [...items].sort((one, other) => failedIds.indexOf(one.id) - failedIds.indexOf(other.id)).at(0);
};
