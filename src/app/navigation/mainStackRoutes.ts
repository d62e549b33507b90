import { useNavigation } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent } from 'react';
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

/** Screens that show what there is. The steps of what the user does there lie above them. */
const PLACES: readonly string[] = [
  MainStackScreen.BOTTOM_TAB_STACK,
  MainStackScreen.INSTALLATION_DETAILS,
  MainStackScreen.GATEWAY_DETAILS,
  MainStackScreen.GATEWAY_DEVICES,
  MainStackScreen.GATEWAY_INFORMATION,
  MainStackScreen.AUTOMATION_DETAILS,
  MainStackScreen.TRANSMITTER_LIST,
  MainStackScreen.TRANSMITTER_DETAILS,
];

const isMainStack = ({ getState }: MainStackNavigation) =>
  getState().routeNames.includes(MainStackScreen.BOTTOM_TAB_STACK);

/**
 * For a page that tells a success: takes the steps that led to it out of the stack, because by the back key or the back
 * gesture they could be sent or undone once more. The way back leads to the place where they began instead, or to the
 * given screen.
 */
export const useFinishedSteps = (wayBackTo?: MainStackScreen) => {
  const navigation = useNavigation<MainStackNavigation>();
  const rebuildStack = useRebuiltStack();

  const takeOut = useEffectEvent(() => {
    const mainStack = isMainStack(navigation) ? navigation : navigation.getParent<MainStackNavigation>();
    const routes = mainStack.getState().routes as MainRoute[];
    const isPlace = routes.slice(0, -1).map(({ name }) => (wayBackTo ? name === wayBackTo : PLACES.includes(name)));
    const places = routes.slice(0, isPlace.lastIndexOf(true) + 1);
    // Some steps have taken the place of all that lay below them.
    rebuildStack([...(places.length ? places : routesToInstallation({})), ...routes.slice(-1)]);
  });
  useEffect(() => takeOut(), []);
};

/** Opens the tab where the user finds help. */
export const useSupportTab = () => {
  const { navigate } = useNavigation<MainStackNavigation>();
  return () => navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.SUPPORT });
};
