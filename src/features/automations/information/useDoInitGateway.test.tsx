/*
 * Checks the retries of `useDoInitGateway` under fake timers. `startWith` scripts the answers of
 * the mocked API, starts the hook and collects each callback as a word in `told`; the tests then
 * move the clock and compare the words.
 */
import { act, renderHook } from '@testing-library/react-native';
import { gatewaysApi } from '../../../api';
import { useDoInitGateway } from './useDoInitGateway';

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

/**
 * `textOf66` is the same code as a string, which shows that the hook compares it as a number. A
 * name without an entry, such as `silence`, makes the request reject.
 */
const ANSWERS: Record<string, object> = {
  done: { success: true },
  refused: { success: false, errorCode: 120 },
  66: { success: false, errorCode: 66 },
  textOf66: { success: false, errorCode: '66' },
};

const startWith = async (kind: 'gateway' | 'sub-gateway', answers: string[]) => {
  const told: string[] = [];
  const tell = (news: string) => () => told.push(news);
  // Each request takes the next answer off the list. Once the list is empty, requests reject too.
  const answer = async () => (ANSWERS[answers.shift() ?? ''] ?? Promise.reject(new Error('No answer'))) as never;
  jest.spyOn(gatewaysApi, kind === 'gateway' ? 'doGatewayInit' : 'doSubGatewayInit').mockImplementation(answer);
  const hook = renderHook(() =>
    useDoInitGateway({
      maxRetries: 3,
      delay: 5000,
      onRetryGateway: tell('attempt'),
      onRetrySubGateway: tell('attempt'),
      onGatewayInitSuccess: tell('success'),
      onSubGatewayInitSuccess: tell('success'),
      callbackMaxRetryGateway: tell('limit'),
      callbackMaxRetrySubGateway: tell('limit'),
    }),
  );
  const { startInitGateway, startInitSubGateway } = hook.result.current;
  await act(async () => (kind === 'gateway' ? startInitGateway(1) : startInitSubGateway(1, 2)));
  return { told, unmount: hook.unmount };
};

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

// In the third case the two silent requests report no attempt, because a gateway reports after an
// answer. Three requests reach `maxRetries`, so `done` is never used. A sub-gateway reports before
// each request, so its silent one counts.
test.each([
  ['gateway', 'refused 66 done', 'attempt attempt success'],
  ['gateway', 'textOf66 done', 'attempt success'],
  ['gateway', 'silence refused silence done', 'attempt limit'],
  ['sub-gateway', '66 silence done', 'attempt attempt attempt success'],
] as const)('initialising a %s with the answers "%s" reports "%s"', async (kind, answers, news) => {
  const { told } = await startWith(kind, answers.split(' '));
  await pass(60_000);
  expect(told.join(' ')).toBe(news);
});

test('attempts are five seconds apart, and stop when the screen closes', async () => {
  const { told, unmount } = await startWith('gateway', ['refused', 'refused', 'done']);
  await pass(4999);
  expect(told).toHaveLength(1);
  // This millisecond completes the delay of 5000 and starts the second attempt. The third would
  // have succeeded, so the missing 'success' proves that unmounting stopped it.
  await pass(1);
  unmount();
  await pass(60_000);
  expect(told).toEqual(['attempt', 'attempt']);
});
