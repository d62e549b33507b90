import { createAsyncThunk, type GetThunkAPI } from '@reduxjs/toolkit';
import { INCOMPLETE_ANSWER } from '../api/answers';
import type { LibraryResult } from '../platform/boardServices';
import { type OperationTypes, returnError, type ThunkError } from './returnError';

export type OperationContext = GetThunkAPI<OperationTypes>;
export type StoreAccess = Pick<OperationContext, 'dispatch' | 'getState'>;

/** An operation that has been dispatched */
export type Dispatched<Result = unknown> = { unwrap: () => Promise<Result> };
type Rejection = ReturnType<OperationContext['rejectWithValue']>;

type Run<Result, Argument> = (argument: Argument, context: OperationContext) => Promise<Result | Rejection>;

/** Carries a rejection from any function that an operation calls up to `operationsOf`. */
class Refusal extends Error {
  readonly reason: ThunkError;

  constructor(reason: ThunkError) {
    super(reason.message);
    this.reason = reason;
  }
}

/** Ends the running operation with this rejection. A refusal is an answer, not a failure, so it is not logged. */
export const refuse: (reason: ThunkError) => never = (reason) => {
  throw new Refusal(reason);
};

/**
 * Makes the asynchronous operations of one file. Whatever an operation throws becomes its rejection, so that a dispatch
 * never throws in a screen.
 */
export const operationsOf =
  (file: string) =>
  <Result, Argument = void>(type: string, name: string, run: Run<Result, Argument>) =>
    createAsyncThunk<Result, Argument, OperationTypes>(type, async (argument, context) => {
      try {
        return await run(argument, context);
      } catch (failure) {
        return failure instanceof Refusal
          ? context.rejectWithValue(failure.reason)
          : returnError(file, name, failure, context);
      }
    });

type Answer = { success?: boolean; errorMessage?: string | null; errorCode?: number | null };

/** Returns an answer that reports success. Any other answer ends the operation with `reason`. */
export const accepted = <Given extends Answer>(
  answer: Given,
  reason: ThunkError = { message: answer.errorMessage ?? undefined, code: answer.errorCode ?? undefined },
) => (answer.success ? (answer as Exclude<Given, { success: false }>) : refuse(reason));

type BoardLists = { Items?: unknown[]; ControlItem?: { Items?: unknown[] } };

/** The same for answers of the board library. An answer whose list has gaps is refused as incomplete. */
export const acceptedByBoard = <Given extends LibraryResult<unknown>>(answer: Given) => {
  if (!answer.Success) return refuse({ message: answer.ErrorMessage, code: answer.ErrorCode });
  const { Items, ControlItem } = (answer.Data ?? {}) as BoardLists;
  if (Items?.includes(null) || ControlItem?.Items?.includes(null)) return refuse({ message: INCOMPLETE_ANSWER });
  return answer;
};
