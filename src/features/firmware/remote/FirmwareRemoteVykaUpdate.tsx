/*
 * Passes the route's update details to the shared `RemoteUpdate`, which gets the device as an id
 * and refreshes by fetching the gateway's modules again.
 */
import type { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { vykaAsync } from '../../accesscontrol/data';
import type { VykaStackProps } from '../../accesscontrol/routes';
import { useGatewayDetailsStatus } from '../../accesscontrol/status/useGatewayDetailsStatus';
import { RemoteUpdate } from './RemoteUpdate';

/** Updates one component of an access-control gateway through the cloud. */
export const FirmwareRemoteVykaUpdate = ({ route }: VykaStackProps<VykaStackScreen.FIRMWARE_REMOTE_UPDATE>) => {
  const { device, ...update } = route.params;
  const dispatch = useThunkDispatch();
  // This screen follows the gateway's status itself, whereas `FirmwareRemoteGatewayUpdate` leaves
  // that to the screen below it.
  useGatewayDetailsStatus(device);

  return (
    <RemoteUpdate
      {...update}
      deviceId={device.id}
      refresh={() => dispatch(vykaAsync.fetchModules({ gatewayId: device.id }))}
    />
  );
};
