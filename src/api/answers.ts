import type { AxiosInstance, AxiosResponse } from 'axios';
import { makeReadable } from '../domain/readable';
import { HttpError, readRefusal, transformerError } from './httpError';

/** What a factory of cloud calls is given. */
export type ApiClient = { client: AxiosInstance };

/** The cloud's usual answer; its failed answers have this form too, whatever their HTTP status. */
export type Envelope<Data = unknown> = {
  Success: boolean;
  Data?: Data;
  ErrorCode?: number;
  ErrorMessage?: string;
};

const isRefusal = (body: unknown) => (body as Partial<Envelope> | null | undefined)?.Success === false;

/** A body of the versioned lists, which the cloud sends without an envelope. */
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

/** For answers without an envelope: only the status 200 is a success, no other one of the two hundreds. */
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
    : { ...outcome, success: false, errorMessage: outcome.errorMessage ?? INCOMPLETE_ANSWER };

/** A creation that is answered without an identifier has failed, whatever its status. */
export const withIdentifier = <Read extends Outcome>(outcome: Read, id: unknown) => failedUnless(outcome, !!id);

/** An answer with neither its list nor a version is not an empty list. */
export const withListOrVersion = <Read extends Outcome>(outcome: Read, list: unknown, version: unknown) =>
  failedUnless(outcome, !!list || !!version);

/** A cloud call whose answer is passed on, or is to be mended by `read` itself. */
export const answeredAsSent = async <Body, Result>(
  request: Promise<AxiosResponse<Body>>,
  read: (answer: AxiosResponse<Body>) => Result,
  describe = transformerError,
): Promise<Result> => {
  let answer: AxiosResponse<Body> | undefined;
  try {
    answer = await request;
    // A proxy's page with the status of a success must not pass for an empty list.
    if (typeof answer.data === 'string' && answer.data) throw new Error('The answer is no JSON');
    const result = read(answer);
    // Answers without an envelope count by their status. A refusal has an envelope all the same.
    if (isRefusal(answer.data) && (result as Partial<ApiResult> | undefined)?.success) throw new Error('Refused');
    return result;
  } catch (failure) {
    // A refusal seldom has the data that are read from other answers. It tells why all the same.
    throw new HttpError(isRefusal(answer?.data) ? readRefusal(answer?.data) : describe(failure));
  }
};

/**
 * The one shape of a cloud call: an answer is read, and whatever else happens, a failure to read it included, rejects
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

/** The same for changes that have succeeded by their status alone: the cloud may say no more than "OK". */
export const answeredByStatus = <Body extends object, Result>(
  request: Promise<AxiosResponse<Body>>,
  read: (answer: AxiosResponse<Body>) => Result,
): Promise<Result> => answered(request.then(withRecord), read);

/** The same for calls whose answer's body is all that is read. */
export const answeredBody = <Body, Result>(
  request: Promise<AxiosResponse<Body>>,
  read: (body: Body) => Result,
  describe = transformerError,
): Promise<Result> => answered(request, ({ data }) => read(data), describe);
