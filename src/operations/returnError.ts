import { HttpError } from '../api/httpError';
import type { RootState } from '../app/store';
import type { ThunkError } from '../domain/records/thunkError';
import { describeFailure, error } from '../platform/logger';

export type { ThunkError };

/** The types of an operation: what it reads, what it is given beside its argument, what it rejects with. */
export type OperationTypes = {
  state: RootState;
  rejectValue: ThunkError;
  extra: {
    /** Stores at once what has changed, or only that of one slice, and tells whether it could. */
    save: (only?: keyof RootState) => Promise<boolean>;
    /** Whether the phone can keep the identifiers that the cloud gives to what was made offline. */
    canStoreUploads: () => Promise<boolean>;
    /** False while the slice lacks what is stored of it, because that could not be read. */
    hasRead: (slice: keyof RootState) => boolean;
    followOwner: (hasSignedIn: boolean) => Promise<void>;
    eraseLastOwner: () => Promise<void>;
  };
};

type LibraryFailure = { errorMessage?: string; code?: number; ErrorCode?: number };

/** Logs whatever an operation failed with and turns it into its rejection. */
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
