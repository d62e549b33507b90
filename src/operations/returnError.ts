import { HttpError } from '../api/httpError';
import type { RootState } from '../app/store';
import type { ThunkError } from '../domain/records/thunkError';
import { describeFailure, error } from '../platform/logger';

export type { ThunkError };

/** The types of an operation: the state that it reads, its rejection, and the `extra` functions of the store */
export type OperationTypes = {
  state: RootState;
  rejectValue: ThunkError;
  extra: {
    /** Saves all changed slices at once, or only the given one. Returns whether this succeeded. */
    save: (only?: keyof RootState) => Promise<boolean>;
    /** Whether the phone can save the identifiers that the cloud gives to data created offline. */
    canStoreUploads: () => Promise<boolean>;
    /** False while the slice lacks its stored data because that could not be read. */
    hasRead: (slice: keyof RootState) => boolean;
    followOwner: (hasSignedIn: boolean) => Promise<void>;
    eraseLastOwner: () => Promise<void>;
  };
};

type LibraryFailure = { errorMessage?: string; code?: number; ErrorCode?: number };

/** Logs the failure of an operation and turns it into a rejection. */
export const returnError = <Rejection>(
  file: string,
  functionName: string,
  failure: unknown,
  { rejectWithValue }: { rejectWithValue: (value: ThunkError) => Rejection },
): Rejection => {
  error({ file, functionName }, failure);
  if (failure instanceof HttpError) {
    const { errorMessage, errorCode } = failure.error;
    return rejectWithValue({ message: errorMessage, code: errorCode });
  }
  const { errorMessage, code, ErrorCode } = (failure ?? {}) as LibraryFailure;
  return rejectWithValue({ message: errorMessage ?? describeFailure(failure), code: code ?? ErrorCode ?? 500 });
};
