import type { Store } from '@reduxjs/toolkit';
import { AppState } from 'react-native';
import { makeReadable } from '../../domain/readable';
import { error } from '../../platform/logger';
import {
  copyOf,
  isKeptPartEqual,
  type PersistConfig,
  type SecretEntry,
  secretRecords,
  withSecrets,
} from './persistConfig';
import { copiesRestored } from './persistReducer';
import { persistStorage, readOwner } from './persistStorage';
import { isTree, type Tree } from './tree';
import { writeJson } from './writeJson';

const file = 'persistence';

/** Changes are gathered for so long before they are written. */
const GATHERING_MS = 500;

/** What could not be written is tried again after so long. */
const RETRY_MS = 5000;

type PersistedSlice = { rootKey: string; config: PersistConfig };

const secretKey = (config: PersistConfig, { path }: Pick<SecretEntry, 'path'>) => [config.key, ...path].join('.');

const parseCopy = ({ key }: PersistConfig, text?: string): Tree | undefined => {
  if (text === undefined) return undefined;
  try {
    const copy: unknown = JSON.parse(text);
    if (isTree(copy)) return makeReadable(copy);
  } catch {}
  error({ file, functionName: 'parseCopy', message: `The copy of ${key} is damaged` });
  return undefined;
};

/**
 * Keeps the chosen parts of the store on the phone, apart for every user and environment.
 *
 * The state belongs to one owner at a time, and is only ever written to the copy that was read for that owner: nobody's
 * data can reach another account, and what was not read is never overwritten.
 */
export const createPersistence = (slices: PersistedSlice[]) => {
  let store: Store<Tree>;
  let owner: string | undefined;
  /** What the copies of the owner hold; a slice whose copy could not be read is missing, and not written. */
  let stored = new Map<string, unknown>();
  let isAfterLogout = false;
  let loggedOutOwner: string | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let running: Promise<void> = Promise.resolve();
  /** Slices to write although they have not changed */
  const toRewrite = new Set<string>();
  let tellUnwritten = () => {};
  let isTold = false;

  const inTurn = (task: () => Promise<void>) => {
    running = running.then(task);
    return running;
  };

  const read = async (config: PersistConfig, from: string): Promise<Tree | undefined> => {
    const storage = persistStorage(from);
    const open = parseCopy(config, await storage.getItem(config.key));
    if (!open) return undefined;
    const entries = await Promise.all(
      secretRecords(config, open).map(async (path) => ({
        path,
        secrets: parseCopy(config, await storage.getSecret(secretKey(config, { path }))) ?? {},
      })),
    );
    return withSecrets(open, entries);
  };

  const write = async (config: PersistConfig, slice: unknown, before: unknown, to: string) => {
    const storage = persistStorage(to);
    const { open, entries } = copyOf(config, slice);
    const keys = new Set(entries.map((entry) => secretKey(config, entry)));
    const gone = copyOf(config, before)
      .entries.map((entry) => secretKey(config, entry))
      .filter((key) => !keys.has(key));
    // Secrets first: a copy that names a record without its secret could not be put together again.
    await Promise.all(
      entries.map((entry) => storage.setSecret(secretKey(config, entry), JSON.stringify(entry.secrets))),
    );
    await storage.setItem(config.key, await writeJson(open));
    await Promise.all(gone.map(storage.removeSecret));
  };

  /** Writes what has changed in the state as it is now, for the owner it belongs to now. Tells whether it could. */
  const save = async (onlyRootKey?: string) => {
    if (!onlyRootKey) {
      clearTimeout(timer);
      timer = undefined;
    }
    if (!owner) return running.then(() => true);

    const [to, state, held] = [owner, store.getState(), stored];
    // Whoever deletes files by what the store holds must learn that it may not be all.
    let isWritten = slices.every(({ config }) => held.has(config.key));
    await inTurn(async () => {
      for (const { rootKey, config } of slices) {
        const slice = state[rootKey];
        if (onlyRootKey && rootKey !== onlyRootKey) continue;
        if (!held.has(config.key)) continue;
        if (!toRewrite.has(rootKey) && isKeptPartEqual(config, held.get(config.key), slice)) continue;
        try {
          await write(config, slice, held.get(config.key), to);
          held.set(config.key, slice);
          toRewrite.delete(rootKey);
        } catch (failure) {
          isWritten = false;
          if (owner === to) timer ??= setTimeout(() => save(), RETRY_MS);
          error({ file, functionName: 'save', message: `${config.key} could not be written` }, failure);
        }
      }
    });
    if (!isWritten && !isTold) tellUnwritten();
    // The user hears of it once, until everything is stored again.
    if (!isWritten || !onlyRootKey) isTold = !isWritten;
    return isWritten;
  };

  /** A session that was ended offline is still good for the cloud: its tokens must not stay. */
  const forgetSession = async (from: string) => {
    for (const { config } of slices) {
      const { key, secrets, freshAfterLogout } = config;
      if (!secrets || !freshAfterLogout?.includes(secrets.records)) continue;
      try {
        await persistStorage(from).removeSecret(secretKey(config, { path: [secrets.records] }));
      } catch (failure) {
        error({ file, functionName: 'forgetSession', message: `The secrets of ${key} could not be removed` }, failure);
      }
    }
  };

  const erase = async (from: string) => {
    const storage = persistStorage(from);
    for (const { config } of slices) {
      try {
        // Only the copy tells which secrets there are, so it goes last.
        const copy = parseCopy(config, await storage.getItem(config.key)) ?? {};
        for (const path of secretRecords(config, copy)) await storage.removeSecret(secretKey(config, { path }));
        await storage.removeItem(config.key);
      } catch (failure) {
        error({ file, functionName: 'erase', message: `${config.key} could not be erased` }, failure);
      }
    }
  };

  const open = async (next: string) => {
    const copies: Record<string, Tree> = {};
    const readable: PersistedSlice[] = [];
    await Promise.all(
      slices.map(async (slice) => {
        try {
          const copy = await read(slice.config, next);
          if (copy) copies[slice.config.key] = copy;
          readable.push(slice);
        } catch (failure) {
          error({ file, functionName: 'open', message: `${slice.config.key} could not be read` }, failure);
        }
      }),
    );
    store.dispatch(copiesRestored({ copies, isAfterLogout }));
    const state = store.getState();
    stored = new Map(readable.map(({ rootKey, config }) => [config.key, state[rootKey]]));
    owner = next;
    isTold = false;
    isAfterLogout = false;
  };

  return {
    /** Restores the copies of whoever signed in last, and from then on writes what changes. */
    start: async (ofStore: Store) => {
      store = ofStore;
      store.subscribe(() => {
        if (owner && !timer) timer = setTimeout(() => save(), GATHERING_MS);
      });
      // The phone may end an app in the background at any time.
      AppState.addEventListener('change', () => save());
      await inTurn(async () => open(await readOwner()));
    },

    save,

    /**
     * Whether these slices can be stored, found out by storing them once more. One that this run could not read is no
     * obstacle: the next run finds it as it was.
     */
    canStore: async (...rootKeys: string[]) => {
      const tried = slices.filter(({ rootKey, config }) => rootKeys.includes(rootKey) && stored.has(config.key));
      for (const { rootKey } of tried) toRewrite.add(rootKey);
      await save();
      return !tried.some(({ rootKey }) => toRewrite.has(rootKey));
    },

    /** `tell` runs when changes could not be stored, and not again until all of them are. */
    onUnwritten: (tell: () => void) => {
      tellUnwritten = tell;
      if (isTold) tell();
    },

    hasRead: (ofRootKey: string) =>
      !owner || slices.some(({ rootKey, config }) => rootKey === ofRootKey && stored.has(config.key)),

    /**
     * To be called when somebody has signed in or another environment was chosen. `clear` empties the store, unless it
     * already holds the data of whom they belong to now. After a logout nobody's data are read until the next login.
     */
    followOwner: async ({ hasSignedIn, clear }: { hasSignedIn: boolean; clear: () => void }) => {
      if (isAfterLogout && !hasSignedIn) return;
      await save();
      await inTurn(async () => {
        const next = await readOwner();
        if (next === owner) return;
        owner = undefined;
        clear();
        await open(next);
      });
    },

    /** To be called before a logout empties the store: what the user had stays stored, but for the session. */
    stop: () => {
      save();
      const from = owner;
      if (from) inTurn(() => forgetSession(from));
      loggedOutOwner = from ?? loggedOutOwner;
      owner = undefined;
      isAfterLogout = true;
    },

    /** Erases the copies and secrets of whoever has just logged out, once their last changes are written. */
    eraseLastOwner: () =>
      inTurn(async () => {
        if (isAfterLogout && loggedOutOwner) await erase(loggedOutOwner);
      }),
  };
};
