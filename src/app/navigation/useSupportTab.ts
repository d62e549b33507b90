import { useNavigation } from '@react-navigation/native';
import type { MainStackNavigation } from './routeParams';
import { BottomTabStackScreen, MainStackScreen } from './routes';

/** Opens the tab where the user finds help. */
export const useSupportTab = () => {
  const { navigate } = useNavigation<MainStackNavigation>();
  return () => navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.SUPPORT });
};
