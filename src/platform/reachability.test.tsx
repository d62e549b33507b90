import NetInfo from '@react-native-community/netinfo';
import './reachability';

test.each([200, 404, 503])('a host that answers %d proves that the internet is there', async (status) => {
  const { reachabilityTest } = jest.mocked(NetInfo.configure).mock.calls[0][0];
  expect(await reachabilityTest?.(new Response('', { status }))).toBe(true);
});
