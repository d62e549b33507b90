import type { AxiosInstance, AxiosResponse } from 'axios';
import { makeReadable } from '../domain/readable';
import { HttpError, readRefusal, transformerError } from './httpError';

/** The argument of every function that creates a part of the cloud's API. */
export type ApiClient = { client: AxiosInstance };

/** The usual body of the cloud's answers, including failed ones, whatever their HTTP status. */
export type Envelope<Data = unknown> = {
  Success: boolean;
  Data?: Data;
  ErrorCode?: number;
  ErrorMessage?: string;
};

const isRefusal = (body: unknown) => (body as Partial<Envelope> | null | undefined)?.Success === false;

/** The body of a versioned list, which comes without an envelope. */
export type VersionedBody<Body = unknown> = Body & {
  Version?: string;
  UpdatedAt?: string;
  ErrorCode?: number;
  ErrorMessage?: string;
};

export type ApiResult<Data = undefined> = {
  success: boolean;
  data: Data;
  errorCode?: number;
  errorMessage?: string;
};

type Outcome = Omit<ApiResult, 'data'>;

/** For answers without an envelope. Only status 200 is a success, not any other 2xx. */
export const outcomeByStatus = ({
  status,
  data,
}: AxiosResponse<Pick<VersionedBody, 'ErrorCode' | 'ErrorMessage'> | null>) => ({
  success: status === 200,
  errorCode: data?.ErrorCode,
  errorMessage: data?.ErrorMessage,
});

export const INCOMPLETE_ANSWER = 'INCOMPLETE ANSWER';

const failedUnless = <Read extends Outcome>(outcome: Read, isComplete: boolean): Read =>
  isComplete || !outcome.success
    ? outcome
    : { ...outcome, success: false, errorMessage: outcome.errorMessage || INCOMPLETE_ANSWER };

/** A creation without an identifier in its answer has failed, whatever the status. */
export const withIdentifier = <Read extends Outcome>(outcome: Read, id: unknown) => failedUnless(outcome, !!id);

/** A success without its data has failed: taken for empty data, it would replace those in the store. */
export const withData = <Read extends Outcome>(outcome: Read, data: unknown) => failedUnless(outcome, !!data);

/** An answer with neither list nor version is a failure, not an empty list. */
export const withListOrVersion = <Read extends Outcome>(outcome: Read, list: unknown, version: unknown) =>
  failedUnless(outcome, !!list || !!version);

/** Like `answered`, but the body reaches `read` as the cloud sent it, without `makeReadable`. */
export const answeredAsSent = async <Body, Result>(
  request: Promise<AxiosResponse<Body>>,
  read: (answer: AxiosResponse<Body>) => Result,
  describe = transformerError,
): Promise<Result> => {
  let answer: AxiosResponse<Body> | undefined;
  try {
    answer = await request;
    // A proxy may answer with an HTML page and a status of success. It must not pass for an empty list.
    if (typeof answer.data === 'string' && answer.data) throw new Error('The answer is no JSON');
    const result = read(answer);
    // A body without an envelope is judged by its status, but the cloud's refusals always have an envelope.
    if (isRefusal(answer.data) && (result as Partial<ApiResult> | undefined)?.success) throw new Error('Refused');
    return result;
  } catch (failure) {
    // `read` often fails on a refusal, because the data are missing. The reason is in the refusal itself.
    throw new HttpError(isRefusal(answer?.data) ? readRefusal(answer?.data) : describe(failure));
  }
};

/**
 * The common form of a cloud call: `read` turns the answer into the result. Any failure, also one in `read`, rejects
 * with an `HttpError`.
 */
export const answered = <Body, Result>(
  request: Promise<AxiosResponse<Body>>,
  read: (answer: AxiosResponse<Body>) => Result,
  describe = transformerError,
): Promise<Result> =>
  answeredAsSent(
    request,
    (answer) => {
      makeReadable(answer.data);
      return read(answer);
    },
    describe,
  );

const isPage = (body: unknown) => typeof body === 'string' && body.trimStart().startsWith('<');

const withRecord = <Body extends object>(answer: AxiosResponse<Body>): AxiosResponse<Body> => {
  const isRecord = typeof answer.data === 'object' && answer.data !== null;
  return isRecord || isPage(answer.data) ? answer : { ...answer, data: {} as Body };
};

/** For changes whose success shows in the status alone: the body may be a mere "OK". */
export const answeredByStatus = <Body extends object, Result>(
  request: Promise<AxiosResponse<Body>>,
  read: (answer: AxiosResponse<Body>) => Result,
): Promise<Result> => answered(request.then(withRecord), read);

/** For calls that need only the body of the answer. */
export const answeredBody = <Body, Result>(
  request: Promise<AxiosResponse<Body>>,
  read: (body: Body) => Result,
  describe = transformerError,
): Promise<Result> => answered(request, ({ data }) => read(data), describe);
