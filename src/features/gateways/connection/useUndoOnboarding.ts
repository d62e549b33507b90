import { getIsUserTechnician } from '../../../account/auth.selectors';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { settingsSelectors } from '../../../app/settings';
import type { AppStore } from '../../../app/store';
import { useAppStore } from '../../../app/storeHooks';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import type { GatewayInfo } from '../../../domain/records/devices';
import { installationsAsync } from '../../../operations/installations';
import { useLoader } from '../../../ui';

const LONGEST_RETURN = 10_000;

/** Waits for the cloud, which the phone reaches only some time after it has left an access point. */
const untilOnline = ({ getState, subscribe }: AppStore) =>
  new Promise<void>((resolve) => {
    const stop = () => {
      clearTimeout(timer);
      unsubscribe();
      resolve();
    };
    const check = () => settingsSelectors.isOffline(getState()) || stop();
    const timer = setTimeout(stop, LONGEST_RETURN);
    const unsubscribe = subscribe(check);
    check();
  });

/** Cancels adding a gateway, and deletes it if `isDeleted`. */
export const useUndoOnboarding = ({ id, siteId }: GatewayInfo) => {
  const store = useAppStore();
  const { setLoader } = useLoader();
  const { disconnect, isGatewayLocalConnection } = useAppProvider();
  const tellFailure = useTellFailure();

  return async (isDeleted: boolean) => {
    setLoader(true);
    // After a failed scan the phone is still on the access point, which has no connection to the cloud.
    if (isGatewayLocalConnection) await disconnect();
    if (isGatewayLocalConnection || isDeleted) await untilOnline(store);
    if (isDeleted) {
      const deletion = { device: { Id: id, SiteId: siteId }, isTechnician: getIsUserTechnician(store.getState()) };
      await store.dispatch(installationsAsync.deleteDevice(deletion)).unwrap().catch(tellFailure);
    }
    setLoader(false);
  };
};
