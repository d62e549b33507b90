import { useAppProvider } from '../../../app/providers/AppProvider';
import { settingsSelectors } from '../../../app/settings';
import type { AppStore } from '../../../app/store';
import { useAppStore } from '../../../app/storeHooks';
import type { GatewayInfo } from '../../../domain/records/devices';
import { useLoader } from '../../../ui';
import { useDeviceDelete } from '../../installations/useDeviceDelete';

const LONGEST_RETURN = 10_000;

/** A phone that has left an access point needs a moment to find its way to the cloud again. */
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

/** Gives up a gateway that was claimed moments ago. A deletion that fails is not told. */
export const useUndoOnboarding = ({ id, siteId }: GatewayInfo) => {
  const store = useAppStore();
  const { setLoader } = useLoader();
  const { disconnect, isGatewayLocalConnection } = useAppProvider();
  const { deleteDevice } = useDeviceDelete(id);
  const { deleteInstallation } = useDeviceDelete(siteId);

  return async (deleted?: 'gateway' | 'installation') => {
    setLoader(true);
    // After a failed scan the phone is still on the access point, from where no cloud is reached.
    if (isGatewayLocalConnection) await disconnect();
    if (isGatewayLocalConnection || deleted) await untilOnline(store);
    if (deleted === 'gateway') await deleteDevice();
    if (deleted === 'installation') await deleteInstallation();
    setLoader(false);
  };
};
