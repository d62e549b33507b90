/*
 * Checks the two parts of the phone's reachability: the configured test, which accepts any status,
 * and the listener, which waits a while for an undecided phone. NetInfo is mocked, so the test
 * plays the phone by calling the registered listener itself.
 */
import NetInfo from '@react-native-community/netinfo';
import { onReachabilityChange } from './reachability';

test.each([200, 404, 503])('a host that answers %d proves that the internet is there', async (status) => {
  const { reachabilityTest } = jest.mocked(NetInfo.configure).mock.calls[0][0];
  expect(await reachabilityTest?.(new Response('', { status }))).toBe(true);
});

test.each([
  { when: 'the host answers', answer: true, after: 300, told: [true] },
  { when: 'the host is out of reach', answer: false, after: 300, told: [false] },
  { when: 'the answer takes long', answer: true, after: 5000, told: [false, true] },
])('an iPhone that starts tells $told when $when', ({ answer, after, told }) => {
  jest.useFakeTimers();
  const heard: boolean[] = [];
  onReachabilityChange((isReachable) => heard.push(isReachable));
  const tell = (isInternetReachable: boolean | null) =>
    jest.mocked(NetInfo.addEventListener).mock.lastCall?.[0]({ isInternetReachable } as never);

  // Null starts the wait of 1000 ms. An answer after 300 ms cancels it; one after 5000 ms finds
  // that false was already told.
  tell(null);
  jest.advanceTimersByTime(after);
  tell(answer);
  // A timer that the answer failed to cancel would fire here and add a false.
  jest.runAllTimers();
  expect(heard).toEqual(told);
  jest.useRealTimers();
});
