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

// The routes from the list of installations down to a screen

/** Without a `siteId` the routes end at the list of installations. */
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

/** Without a known gateway the routes end at its installation, or at the list of installations. */
export const routesToGateway = ({
  device,
  siteId = device?.siteId,
  impersonificationUser,
}: InstallationParams & Partial<MainStackParams[MainStackScreen.GATEWAY_DETAILS]>): MainRoute[] => [
  ...routesToInstallation({ siteId, impersonificationUser }),
  ...(device ? [{ name: MainStackScreen.GATEWAY_DETAILS, params: { device, impersonificationUser } } as const] : []),
];

/** Replaces the routes of the main stack. The last one is shown. */
export const useRebuiltStack = () => {
  const { reset } = useNavigation<MainStackNavigation>();
  return useCallback((routes: MainRoute[]) => reset({ index: routes.length - 1, routes }), [reset]);
};

/** Screens that show an installation or a device. The steps of an operation are opened above them. */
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
 * For pages that report a success. Removes the steps of the operation from the stack, because the user could go back to
 * them and send them again. Going back then leads to the screen where the operation started, or to `wayBackTo`.
 */
export const useFinishedSteps = (wayBackTo?: MainStackScreen) => {
  const navigation = useNavigation<MainStackNavigation>();
  const rebuildStack = useRebuiltStack();

  const takeOut = useEffectEvent(() => {
    const mainStack = isMainStack(navigation) ? navigation : navigation.getParent<MainStackNavigation>();
    const routes = mainStack.getState().routes as MainRoute[];
    const isPlace = routes.slice(0, -1).map(({ name }) => (wayBackTo ? name === wayBackTo : PLACES.includes(name)));
    const places = routes.slice(0, isPlace.lastIndexOf(true) + 1);
    // Some operations have replaced the whole stack, so no such screen is left.
    rebuildStack([...(places.length ? places : routesToInstallation({})), ...routes.slice(-1)]);
  });
  useEffect(() => takeOut(), []);
};

export const useSupportTab = () => {
  const { navigate } = useNavigation<MainStackNavigation>();
  return () => navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.SUPPORT });
};
