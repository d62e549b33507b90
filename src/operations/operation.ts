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

/** Carries a rejection out of whatever an operation calls. */
class Refusal extends Error {
  readonly reason: ThunkError;

  constructor(reason: ThunkError) {
    super(reason.message);
    this.reason = reason;
  }
}

/** Ends the running operation with this rejection. It is an answer, not a failure: nothing is logged. */
export const refuse: (reason: ThunkError) => never = (reason) => {
  throw new Refusal(reason);
};

/**
 * Makes the asynchronous operations of one file. Whatever is thrown in one becomes its rejection, so that nothing is
 * ever thrown at a screen.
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

/** Gives back an answer that reports success. Any other ends the operation: with what it says, unless told otherwise. */
export const accepted = <Given extends Answer>(
  answer: Given,
  reason: ThunkError = { message: answer.errorMessage ?? undefined, code: answer.errorCode ?? undefined },
) => (answer.success ? (answer as Exclude<Given, { success: false }>) : refuse(reason));

type BoardLists = { Items?: unknown[]; ControlItem?: { Items?: unknown[] } };

/** The same for an answer in the form of the board library. One whose list has gaps is no answer. */
export const acceptedByBoard = <Given extends LibraryResult<unknown>>(answer: Given) => {
  if (!answer.Success) return refuse({ message: answer.ErrorMessage, code: answer.ErrorCode });
  const { Items, ControlItem } = (answer.Data ?? {}) as BoardLists;
  if (Items?.includes(null) || ControlItem?.Items?.includes(null)) return refuse({ message: INCOMPLETE_ANSWER });
  return answer;
};
