import { useAppProvider } from '../../../app/providers/AppProvider';
import { settingsSelectors } from '../../../app/settings';
import type { AppStore } from '../../../app/store';
import { useAppStore } from '../../../app/storeHooks';
import type { GatewayInfo } from '../../../domain/records/devices';
import { useLoader } from '../../../ui';
import { useDeviceDelete } from '../../installations/useDeviceDelete';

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

/** Cancels adding a gateway, and deletes it or its new installation. A failed deletion shows no error. */
export const useUndoOnboarding = ({ id, siteId }: GatewayInfo) => {
  const store = useAppStore();
  const { setLoader } = useLoader();
  const { disconnect, isGatewayLocalConnection } = useAppProvider();
  const { deleteDevice } = useDeviceDelete(id);
  const { deleteInstallation } = useDeviceDelete(siteId);

  return async (deleted?: 'gateway' | 'installation') => {
    setLoader(true);
    // After a failed scan the phone is still on the access point, which has no connection to the cloud.
    if (isGatewayLocalConnection) await disconnect();
    if (isGatewayLocalConnection || deleted) await untilOnline(store);
    if (deleted === 'gateway') await deleteDevice();
    if (deleted === 'installation') await deleteInstallation();
    setLoader(false);
  };
};
