/*
 * Wraps a slice's reducer so that a single action can restore many slices, each finding its copy
 * by the key of its configuration.
 */
import { createAction, type Reducer, type UnknownAction } from '@reduxjs/toolkit';
import { type PersistConfig, restoreCopy } from './persistConfig';
import type { Tree } from './tree';

/** The stored copies of one owner, by the persistence keys of the slices. */
export const copiesRestored = createAction<{ copies: Record<string, Tree>; isAfterLogout: boolean }>(
  'persistence/copiesRestored',
);

export const persistReducer =
  <State>(config: PersistConfig, reducer: Reducer<State>): Reducer<State> =>
  (state: State | undefined, action: UnknownAction) => {
    // The slice's own reducer goes first, so even with an undefined state there is a complete
    // slice to lay the copy over.
    const next = reducer(state, action);
    if (!copiesRestored.match(action)) return next;
    const { copies, isAfterLogout } = action.payload;
    const copy = copies[config.key];
    return copy ? (restoreCopy(config, next, copy, isAfterLogout) as State) : next;
  };
