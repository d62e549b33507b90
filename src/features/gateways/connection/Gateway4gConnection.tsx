import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { AnimatedDots } from '../../../ui';
import { useGateway4gConnection } from './useGateway4gConnection';
import { WaitingPage } from './WaitingPage';

/** Waits for an access-control gateway to come online through its own modem. */
export const Gateway4gConnection = ({ route }: MainStackProps<MainStackScreen.GATEWAY_4G_CONNECTION>) => {
  const waiting = useGateway4gConnection(route.params);

  return (
    <WaitingPage {...waiting}>
      <AnimatedDots />
    </WaitingPage>
  );
};
