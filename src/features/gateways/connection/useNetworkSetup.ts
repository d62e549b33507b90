/*
 * Gives the screens that set up a gateway's network their two ways out. The way back asks first:
 * the cancel drawer gets `leave` as its custom action, which disconnects behind the loader and
 * then returns to the guide. The way forward rebuilds the stack with the screen that waits for the
 * gateway.
 */
import { useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import type { MainStackParams } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { DrawerTypes, settingsActions } from '../../../app/settings';
import { useAppDispatch } from '../../../app/storeHooks';
import { useLoader } from '../../../ui';

/** The exits that the Wi-Fi list and the Ethernet form share. `returnToGuide` closes the screens above the guide. */
export const useNetworkSetup = (
  params: MainStackParams[MainStackScreen.ETHERNET_CONNECTION],
  returnToGuide: () => void,
) => {
  const dispatch = useAppDispatch();
  const rebuildStack = useRebuiltStack();
  const { disconnect } = useAppProvider();
  const { setLoader } = useLoader();

  const leave = async () => {
    setLoader(true);
    await disconnect();
    setLoader(false);
    returnToGuide();
  };

  return {
    leave,
    askToCancel: () =>
      dispatch(settingsActions.setDrawer({ drawerType: DrawerTypes.CANCEL_SELECT_WIFI_LIST, customAction: leave })),
    // `gatewayId` comes after the spread, so the id of `gatewayInfo` wins over one already in
    // `params`.
    waitForGateway: () =>
      rebuildStack([
        { name: MainStackScreen.GATEWAY_WIFI_CONNECTION, params: { ...params, gatewayId: params.gatewayInfo.id } },
      ]),
  };
};
