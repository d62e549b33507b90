/*
 * Checks how an operation ends when its body throws: a failure is logged and becomes a rejection,
 * while a refusal becomes a rejection without a log entry. `run` wraps a given body in a throwaway
 * operation, dispatches it to an empty store and returns the settled action. The tables therefore
 * hold little more than a body and the payload expected from it.
 */
import { configureStore } from '@reduxjs/toolkit';
import { HttpError } from '../api/httpError';
import type { AppDispatch } from '../app/store';
import { accepted, operationsOf, refuse } from './operation';

const log = jest.spyOn(console, 'log').mockImplementation(() => {});
// The spy lasts for the whole file, so the entries of one case would otherwise count in the next.
beforeEach(() => log.mockClear());

const run = (body: () => unknown) => {
  const dispatch = configureStore({ reducer: () => ({}) }).dispatch as unknown as AppDispatch;
  // Without `unwrap` the promise resolves for a rejection too, with the action that the tests
  // inspect.
  return dispatch(operationsOf('some.thunks')('some/operation', 'someOperation', async () => body())());
};

/**
 * Returns a function, so that nothing is thrown while the table is being built.
 */
const raise = (failure: unknown) => () => {
  throw failure;
};

// `returnError` takes `code`, then `ErrorCode`, then 500, so `{ ErrorCode: 7 }` gives 7. An
// `HttpError` is handled before that, which is why its missing code stays undefined.
test.each([
  {
    label: 'the code of a cloud call',
    body: raise(new HttpError({ success: false, errorCode: 330, errorMessage: 'newer version on cloud' })),
    payload: { message: 'newer version on cloud', code: 330 },
  },
  {
    label: 'no code when the cloud did not answer',
    body: raise(new HttpError({ success: false })),
    payload: { message: undefined, code: undefined },
  },
  {
    label: 'the code of the board library',
    body: raise({ errorMessage: 'busy', ErrorCode: 7 }),
    payload: { message: 'busy', code: 7 },
  },
  {
    label: 'code 500 when the failure has no code',
    body: raise({ errorMessage: 'busy' }),
    payload: { message: 'busy', code: 500 },
  },
  { label: 'the text "{}" when the failure is empty', body: raise({}), payload: { message: '{}', code: 500 } },
  {
    label: 'no headers of the failed request',
    body: raise(Object.assign(new Error('timeout'), { code: 'ECONNABORTED', config: { headers: 'Bearer secret' } })),
    payload: { message: '{"message":"timeout","code":"ECONNABORTED"}', code: 'ECONNABORTED' },
  },
])('a failure is logged and rejects with $label', async ({ body, payload }) => {
  expect(await run(body)).toMatchObject({ type: 'some/operation/rejected', payload });
  expect(log.mock.calls).toEqual([['[error] some.thunks someOperation:', '', expect.not.stringContaining('secret')]]);
});

test.each([
  { label: 'by the operation', body: () => refuse({ message: 'NO DATA' }), payload: { message: 'NO DATA' } },
  {
    label: 'by the cloud',
    body: () => accepted({ success: false, errorMessage: 'not found', errorCode: 64 }),
    payload: { message: 'not found', code: 64 },
  },
  {
    label: "by the cloud, with the operation's own message,",
    body: () => accepted({ success: undefined, errorMessage: 'not found', errorCode: 64 }, { message: 'NO LIST' }),
    payload: { message: 'NO LIST' },
  },
])('a refusal $label rejects without an entry in the log', async ({ body, payload }) => {
  const outcome = await run(body);
  expect(outcome).toMatchObject({ type: 'some/operation/rejected' });
  // Unlike `toMatchObject`, this fails on a leftover code: with the message 'NO LIST', the cloud's
  // 64 must be gone.
  expect(outcome.payload).toEqual(payload);
  expect(log).not.toHaveBeenCalled();
});
