/*
 * Returns a function that leads to the support tab: the tab is nested, so the stack holding the
 * tabs is named first.
 */
import { useNavigation } from '@react-navigation/native';
import type { MainStackNavigation } from '../navigation/routeParams';
import { BottomTabStackScreen, MainStackScreen } from '../navigation/routes';

/** Opens the tab where the user finds help. */
export const useSupportTab = () => {
  const { navigate } = useNavigation<MainStackNavigation>();
  return () => navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.SUPPORT });
};
