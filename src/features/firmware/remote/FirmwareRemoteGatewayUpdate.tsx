import type { FirmwaresStackScreen } from '../../../app/navigation/featureRoutes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { installationsAsync } from '../../../operations/installations';
import type { FirmwaresStackProps } from '../routes';
import { RemoteUpdate } from './RemoteUpdate';

/** This screen does not poll the gateway's status: the information screen below it in the stack does. */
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
