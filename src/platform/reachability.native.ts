import NetInfo from '@react-native-community/netinfo';
import { settings } from './settings';

// If the phone doesn't know whether it has internet access, it requests this document from our own host. Any answer
// counts: a missing document must not take the whole app offline.
NetInfo.configure({
  reachabilityUrl: `${settings.serviceStatusHost}/servicestatus/gates/prod.json`,
  reachabilityTest: async () => true,
});

/** Reports each change; an unknown state counts as unreachable. Returns the unsubscribe function. */
export const onReachabilityChange = (listener: (isReachable: boolean) => void) =>
  NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable === true));
