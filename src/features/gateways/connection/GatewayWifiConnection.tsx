import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { CircularProgressIndicator } from '../../../ui';
import { useGatewayWifiConnection } from './useGatewayWifiConnection';
import { WaitingPage } from './WaitingPage';

/** Despite its name, this waits for every gateway and sub-gateway except those of access control. */
export const GatewayWifiConnection = ({ route }: MainStackProps<MainStackScreen.GATEWAY_WIFI_CONNECTION>) => {
  const waiting = useGatewayWifiConnection(route.params);

  return (
    <WaitingPage {...waiting}>
      <CircularProgressIndicator />
    </WaitingPage>
  );
};
