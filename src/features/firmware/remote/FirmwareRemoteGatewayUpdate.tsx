import type { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { installationsAsync } from '../../../operations/installations';
import type { FirmwaresStackProps } from '../routes';
import { RemoteUpdate } from './RemoteUpdate';

/** The gateway's information screen, which lies below, goes on polling its status. */
export const FirmwareRemoteGatewayUpdate = ({
  route: { params },
}: FirmwaresStackProps<FirmwaresStackScreen.FIRMWARE_REMOTE_GATEWAY_UPDATE>) => {
  const dispatch = useThunkDispatch();
  return (
    <RemoteUpdate
      {...params}
      refresh={() => dispatch(installationsAsync.fetchAdditionalGatewayInfo({ gatewayId: params.deviceId }))}
    />
  );
};
