import { useAppProvider } from '../../../app/providers/AppProvider';
import type { GatewayInfo } from '../../../domain/records/devices';
import { useLoader } from '../../../ui';
import { useDeviceDelete } from '../../installations/useDeviceDelete';

/** Gives up a gateway that was claimed moments ago. A deletion that fails is not told. */
export const useUndoOnboarding = ({ id, siteId }: GatewayInfo) => {
  const { setLoader } = useLoader();
  const { disconnect, isGatewayLocalConnection } = useAppProvider();
  const { deleteDevice } = useDeviceDelete(id);
  const { deleteInstallation } = useDeviceDelete(siteId);

  return async (deleted?: 'gateway' | 'installation') => {
    setLoader(true);
    // After a failed scan the phone is still on the access point, from where no cloud is reached.
    if (isGatewayLocalConnection) await disconnect();
    if (deleted === 'gateway') await deleteDevice();
    if (deleted === 'installation') await deleteInstallation();
    setLoader(false);
  };
};
