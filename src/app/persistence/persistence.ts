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
import { ownerWithoutUser, persistStorage, readOwner } from './persistStorage';
import { isTree, type Tree } from './tree';
import { writeJson } from './writeJson';

const file = 'persistence';

/** Changes are collected for this long before they are written. */
const GATHERING_MS = 500;

/** The time before a failed write is tried again. */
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
 * Stores parts of the state on the phone, separately for each owner, which is a user in one environment. The state is
 * only written to the copy that was read for the same owner. So no data can reach another account, and a copy that
 * could not be read is never overwritten.
 */
export const createPersistence = (slices: PersistedSlice[]) => {
  let store: Store<Tree>;
  let owner: string | undefined;
  /**
   * The last stored state of each slice. A slice whose copy could not be read is missing here, and is never written.
   */
  let stored = new Map<string, unknown>();
  let isAfterLogout = false;
  let loggedOutOwner: string | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let running: Promise<void> = Promise.resolve();
  /** Slices that have to be written even if they have not changed */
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
    // Secrets first: a record in the copy could not be restored without its secrets.
    await Promise.all(
      entries.map((entry) => storage.setSecret(secretKey(config, entry), JSON.stringify(entry.secrets))),
    );
    await storage.setItem(config.key, await writeJson(open));
    await Promise.all(gone.map(storage.removeSecret));
  };

  /** Writes all changes up to this moment, for the current owner. Resolves with whether everything could be stored. */
  const save = async (onlyRootKey?: string) => {
    if (!onlyRootKey) {
      clearTimeout(timer);
      timer = undefined;
    }
    if (!owner) return running.then(() => true);

    const [to, state, held] = [owner, store.getState(), stored];
    // False if any slice could not be read: callers that delete files by the stored data must know that it may be
    // incomplete.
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
    // The user is told only once, until everything is stored again.
    if (!isWritten || !onlyRootKey) isTold = !isWritten;
    return isWritten;
  };

  /** After an offline logout the cloud still accepts the tokens, so they must not stay on the phone. */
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

  /** A logout forgets the user's name, so the next start reads the data of no user. */
  const keepForPhone = async (state: Tree) => {
    const storage = persistStorage(await ownerWithoutUser());
    for (const { rootKey, config } of slices) {
      if (!config.ofPhone) continue;
      try {
        const { open } = copyOf({ key: config.key, kept: config.ofPhone }, state[rootKey]);
        await storage.setItem(config.key, await writeJson(open));
      } catch (failure) {
        error({ file, functionName: 'keepForPhone', message: `${config.key} could not be written` }, failure);
      }
    }
  };

  const erase = async (from: string) => {
    const storage = persistStorage(from);
    for (const { config } of slices) {
      try {
        // The copy is removed last, because only the copy tells which secrets exist.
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
    /** Restores the data of the last logged-in user, and then writes every change. */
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
     * Tests whether these slices can be stored by writing them again. A slice that this run could not read does not
     * count as a failure: its copy is unchanged and can be read by the next run.
     */
    canStore: async (...rootKeys: string[]) => {
      const tried = slices.filter(({ rootKey, config }) => rootKeys.includes(rootKey) && stored.has(config.key));
      for (const { rootKey } of tried) toRewrite.add(rootKey);
      await save();
      return !tried.some(({ rootKey }) => toRewrite.has(rootKey));
    },

    /** `tell` runs when changes could not be stored, and again only after everything was stored in between. */
    onUnwritten: (tell: () => void) => {
      tellUnwritten = tell;
      if (isTold) tell();
    },

    hasRead: (ofRootKey: string) =>
      !owner || slices.some(({ rootKey, config }) => rootKey === ofRootKey && stored.has(config.key)),

    /**
     * Call this after a login and after a change of the environment. `clear` empties the store, and is not called if
     * the owner is the same as before. After a logout nothing is read until the next login.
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

    /** Call this before a logout empties the store. The user's data stay on the phone, except for the tokens. */
    stop: () => {
      save();
      const from = owner;
      if (from) {
        const state = store.getState();
        inTurn(() => forgetSession(from));
        inTurn(() => keepForPhone(state));
      }
      loggedOutOwner = from ?? loggedOutOwner;
      owner = undefined;
      isAfterLogout = true;
    },

    /** Deletes all stored data of the user who has just logged out, after the last changes are written. */
    eraseLastOwner: () =>
      inTurn(async () => {
        if (isAfterLogout && loggedOutOwner) await erase(loggedOutOwner);
      }),
  };
};
