import axios from 'axios';

export const HTTP_CANCEL_MESSAGE = 'Operation canceled by the user.';
export const HTTP_CANCEL_ERROR_CODE = 999;

/** For a request that got no answer, or could not be sent. The cloud itself never sends this code. */
export const CLOUD_OUT_OF_REACH = { message: 'ERROR NO CONNECTED TO INTERNET', code: 998 };

export type ErrorRecord = { success: boolean; errorMessage?: string; errorCode?: number };

export class HttpError extends Error {
  readonly error: ErrorRecord;

  constructor(error: ErrorRecord) {
    super(error.errorMessage ?? '');
    this.name = 'CustomError';
    this.error = error;
  }
}

/** The error in the body of a failed answer, if the body is an envelope. */
export const readRefusal = (body: unknown): ErrorRecord => {
  if (typeof body !== 'object' || body === null) return { success: false };

  const { Success, ErrorMessage, ErrorCode } = body as { Success?: boolean; ErrorMessage?: string; ErrorCode?: number };
  return {
    success: Success ?? false,
    ...(ErrorMessage !== undefined && { errorMessage: ErrorMessage }),
    ...(ErrorCode !== undefined && { errorCode: ErrorCode }),
  };
};

/** For requests that cannot be cancelled. */
export const transformerErrorV1 = (failure: unknown): ErrorRecord => {
  if (!axios.isAxiosError(failure) || axios.isCancel(failure)) return { success: false };
  if (failure.response) return readRefusal(failure.response.data);
  return { success: false, errorMessage: CLOUD_OUT_OF_REACH.message, errorCode: CLOUD_OUT_OF_REACH.code };
};

export const transformerError = (failure: unknown): ErrorRecord =>
  axios.isCancel(failure)
    ? { success: false, errorMessage: HTTP_CANCEL_MESSAGE, errorCode: HTTP_CANCEL_ERROR_CODE }
    : transformerErrorV1(failure);
