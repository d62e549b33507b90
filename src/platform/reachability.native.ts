import NetInfo from '@react-native-community/netinfo';
import { settings } from './settings';

// If the phone doesn't know whether it has internet access, it requests this document from our own host. Any answer
// counts: a missing document must not take the whole app offline.
NetInfo.configure({
  reachabilityUrl: `${settings.serviceStatusHost}/servicestatus/gates/prod.json`,
  reachabilityTest: async () => true,
});

/** An iPhone only knows after that request. If this takes longer, it counts as offline for the time being. */
const PATIENCE = 1000;

/** Reports each change as soon as the phone knows whether it has internet access. Returns the unsubscribe function. */
export const onReachabilityChange = (listener: (isReachable: boolean) => void) => {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const unsubscribe = NetInfo.addEventListener(({ isInternetReachable }) => {
    clearTimeout(timer);
    if (typeof isInternetReachable === 'boolean') listener(isInternetReachable);
    else timer = setTimeout(listener, PATIENCE, false);
  });
  return () => {
    clearTimeout(timer);
    unsubscribe();
  };
};
