import { TicketsStackScreen } from '../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../app/navigation/routeParams';
import { MainStackScreen } from '../../app/navigation/routes';
import { useBottomSheet } from '../../ui';

// STAND-IN
export const useTicket = ({ navigation }: { navigation: MainStackNavigation }) => {
  const { close } = useBottomSheet();

  return {
    onAskSupportPress: (siteId: number) => {
      close();
      const screen = TicketsStackScreen.CREATE_TICKET_FIRST_STEP;
      navigation.navigate(MainStackScreen.TICKETS_STACK, { screen, params: { siteId } });
    },
  };
};
