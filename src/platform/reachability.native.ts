import NetInfo from '@react-native-community/netinfo';
import { settings } from './settings';

// Where the phone does not say whether the internet is there, our own host is asked, nobody else's. Any answer will do:
// a missing document must not take the whole app offline.
NetInfo.configure({
  reachabilityUrl: `${settings.serviceStatusHost}/servicestatus/gates/prod.json`,
  reachabilityTest: async () => true,
});

/** Tells each change; what is not known yet counts as unreachable. What it returns ends the telling. */
export const onReachabilityChange = (listener: (isReachable: boolean) => void) =>
  NetInfo.addEventListener(({ isInternetReachable }) => listener(isInternetReachable === true));
