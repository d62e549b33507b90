import { INCOMPLETE_ANSWER } from '../api/answers';
import { ResponseCodes } from '../api/responseCodes';
import type { LibraryResult } from '../platform/boardServices';
import { error } from '../platform/logger';

export type Failure = { success: false; errorCode?: number; errorMessage?: string; data?: undefined };

export const failureOf = ({ ErrorCode, ErrorMessage }: LibraryResult<unknown>): Failure => ({
  success: false,
  errorCode: ErrorCode,
  errorMessage: ErrorMessage,
});

/**
 * For a successful answer without the requested list: taken for an empty list, it would delete the data in the store.
 */
export const INCOMPLETE: Failure = {
  success: false,
  errorCode: ResponseCodes.RESP_CODE_FIELD_REPLY_BAD,
  errorMessage: INCOMPLETE_ANSWER,
};

/** The libraries throw objects in the form of their answers. */
export const asAnswer = (thrown: unknown): LibraryResult<never> => ({ Success: false, ...(thrown as object) });

/** Leaves out the answer's `Data`, which may contain a code that opens a gate. */
export const logFailure = (functionName: string, answer: LibraryResult<unknown>) => {
  const { Success, ErrorCode, ErrorMessage, ErrorParams } = answer;
  const message = JSON.stringify({ Success, ErrorCode, ErrorMessage, ErrorParams });
  error({ file: 'qiro-internal-library', functionName, message });
};
