import { type ActionReducerMapBuilder, original, type PayloadAction } from '@reduxjs/toolkit';
import type { ThunkError } from '../records/thunkError';
import type { OperationResults } from './installations.results';
import type { InstallationsState, OperationState } from './installations.state';

/** The reducers for the phases of an asynchronous operation. */
export type Phases<Result> = {
  start?: (state: InstallationsState) => void;
  success?: (state: InstallationsState, result: Result) => void;
  error?: (state: InstallationsState, failure?: ThunkError) => void;
};

/** The reducer for the result of a successful operation. */
export type Success<Key extends keyof OperationResults> = (
  state: InstallationsState,
  result: NonNullable<OperationResults[Key]>,
) => void;

export const onOperation = (
  builder: ActionReducerMapBuilder<InstallationsState>,
  type: string,
  { start, success, error }: Phases<never>,
) => {
  builder
    .addCase(`${type}/pending`, (state) => start?.(state))
    .addCase<string, PayloadAction<never>>(`${type}/fulfilled`, (state, { payload }) => success?.(state, payload))
    .addCase<string, PayloadAction<ThunkError | undefined>>(`${type}/rejected`, (state, { payload }) =>
      error?.(state, payload),
    );
};

/**
 * The state as it was before the running reducer. Reading thousands of records from it is many times quicker than from
 * the draft, which wraps each of them in a proxy.
 */
export const heldState = (state: InstallationsState) => original(state) as InstallationsState;

type LoaderName = 'loader' | 'loaderDelete' | 'loaderModify';
type RecordOf<Held> = (state: InstallationsState) => Held;

type Options = {
  loader?: LoaderName;
  /** With 'start' the error is cleared when the operation runs again; with 'reset' only a reset action clears it. */
  errorStaysUntil?: 'start' | 'success' | 'reset';
};

const whenGiven =
  <Result>(success?: (state: InstallationsState, result: NonNullable<Result>) => void) =>
  (state: InstallationsState, result: Result) => {
    if (result !== undefined && result !== null) success?.(state, result);
  };

/** An operation without loader and error. A success without a result leaves the state as it is. */
export const untracked = <Result>(success: (state: InstallationsState, result: NonNullable<Result>) => void) => ({
  success: whenGiven<Result>(success),
});

/** An operation that keeps its loader and its error in one record. The reducers in `further` run as well. */
export const tracked = <Result>(
  recordOf: RecordOf<{ error?: ThunkError } & { [Name in LoaderName]?: boolean }>,
  further: Phases<NonNullable<NoInfer<Result>>> = {},
  { loader = 'loader', errorStaysUntil = 'success' }: Options = {},
): Phases<Result> => ({
  start: (state) => {
    const record = recordOf(state);
    record[loader] = true;
    if (errorStaysUntil === 'start') record.error = undefined;
    further.start?.(state);
  },
  success: (state, result) => {
    const record = recordOf(state);
    record[loader] = false;
    if (errorStaysUntil !== 'reset') record.error = undefined;
    whenGiven(further.success)(state, result);
  },
  error: (state, failure) => {
    const record = recordOf(state);
    record[loader] = false;
    record.error = failure;
    further.error?.(state, failure);
  },
});

/** A tracked operation whose record also keeps the data of the last success. */
export const trackedData = <Data>(recordOf: RecordOf<OperationState & { data?: Data }>) =>
  tracked<Data | undefined>(recordOf, {
    success: (state, data) => {
      recordOf(state).data = data;
    },
  });

/** A tracked operation whose record also keeps the data of each device. */
export const trackedDeviceData = <Data>(recordOf: RecordOf<OperationState & { data: Record<number, Data> }>) =>
  tracked<{ id: number; data?: Data } | undefined>(recordOf, {
    success: (state, { id, data }) => {
      if (data) recordOf(state).data[id] = data;
    },
  });

/**
 * A tracked operation whose record also keeps the last result under `name`, even an absent one. The phase in
 * `forgottenAt` clears it.
 */
export const trackedOutcome = <Name extends string, Outcome>(
  recordOf: RecordOf<OperationState & { [Key in Name]?: Outcome }>,
  name: Name,
  { forgottenAt, ...options }: Options & { forgottenAt?: 'start' | 'error' } = {},
): Phases<Outcome | undefined> => {
  const hold = (state: InstallationsState, outcome?: Outcome) => {
    Object.assign(recordOf(state), { [name]: outcome });
  };
  const flags = tracked(
    recordOf,
    forgottenAt && { [forgottenAt]: (state: InstallationsState) => hold(state) },
    options,
  );
  return {
    ...flags,
    success: (state, outcome) => {
      flags.success?.(state, outcome);
      hold(state, outcome);
    },
  };
};
