/*
 * Derives `loader` and `error` from the phases of async operations. For each phase,
 * `recordOutcome` adds a matcher that finds the place through `placeOf` and changes it; a new
 * start clears the old error.
 */
import type { ActionReducerMapBuilder, Draft, PayloadAction, UnknownAction } from '@reduxjs/toolkit';
import type { OperationState } from '../domain/installations/installations.state';
import type { ThunkError } from '../operations/returnError';
import type { AuthState } from './auth.state';

type Operation = { typePrefix: string };

const isPhase =
  (phase: 'pending' | 'fulfilled' | 'rejected', operations: Operation[]) =>
  (action: UnknownAction): action is PayloadAction<ThunkError | undefined> =>
    operations.some(({ typePrefix }) => action.type === `${typePrefix}/${phase}`);

/** Keeps `loader` and `error` of several operations in one place of the state. */
export const recordOutcome = (
  builder: ActionReducerMapBuilder<AuthState>,
  operations: Operation[],
  placeOf: (state: Draft<AuthState>) => OperationState,
) => {
  builder
    .addMatcher(isPhase('pending', operations), (state) => {
      const place = placeOf(state);
      place.loader = true;
      place.error = undefined;
    })
    .addMatcher(isPhase('fulfilled', operations), (state) => {
      placeOf(state).loader = false;
    })
    .addMatcher(isPhase('rejected', operations), (state, { payload }) => {
      const place = placeOf(state);
      place.loader = false;
      // The payload is undefined if the thunk threw instead of rejecting with a value; the place
      // then shows no error.
      place.error = payload;
    });
};
