import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import type { MainStackNavigation, MainStackParams } from './routeParams';
import { BottomTabStackScreen, MainStackScreen } from './routes';

type Nested = { routes: { name: string; params?: object }[] };
type MainRoute = {
  [Screen in keyof MainStackParams]: { name: Screen; params?: MainStackParams[Screen]; state?: Nested };
}[keyof MainStackParams];

type InstallationParams = Omit<MainStackParams[MainStackScreen.INSTALLATION_DETAILS], 'siteId'> & {
  siteId?: number | null;
};
type AutomationParams = InstallationParams & MainStackParams[MainStackScreen.AUTOMATION_DETAILS];

// The ways from the list of installations down to a screen.

/** Ends at the list while it is not known which installation it is. */
export const routesToInstallation = ({ siteId, impersonificationUser }: InstallationParams): MainRoute[] => [
  { name: MainStackScreen.BOTTOM_TAB_STACK, state: { routes: [{ name: BottomTabStackScreen.INSTALLATIONS }] } },
  ...(siteId
    ? [{ name: MainStackScreen.INSTALLATION_DETAILS, params: { siteId, impersonificationUser } } as const]
    : []),
];

export const routesToAutomation = ({ siteId, ...automation }: AutomationParams): MainRoute[] => [
  ...routesToInstallation({ siteId, impersonificationUser: automation.impersonificationUser }),
  { name: MainStackScreen.AUTOMATION_DETAILS, params: automation },
];

/** Ends at the installation, or at the list, while the gateway is not among the user's devices. */
export const routesToGateway = ({
  device,
  siteId = device?.siteId,
  impersonificationUser,
}: InstallationParams & Partial<MainStackParams[MainStackScreen.GATEWAY_DETAILS]>): MainRoute[] => [
  ...routesToInstallation({ siteId, impersonificationUser }),
  ...(device ? [{ name: MainStackScreen.GATEWAY_DETAILS, params: { device, impersonificationUser } } as const] : []),
];

/** Replaces all that is open in the main stack; the last route is on screen. */
export const useRebuiltStack = () => {
  const { reset } = useNavigation<MainStackNavigation>();
  return useCallback((routes: MainRoute[]) => reset({ index: routes.length - 1, routes }), [reset]);
};

/** Opens the tab where the user finds help. */
export const useSupportTab = () => {
  const { navigate } = useNavigation<MainStackNavigation>();
  return () => navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.SUPPORT });
};
