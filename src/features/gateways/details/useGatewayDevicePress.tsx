/*
 * Returns the press handler for the nodes of a gateway's device list. A gateway or sub-gateway
 * opens its own details, and any other device is treated as an automation: it opens at once when
 * online, otherwise a drawer offers read-only access. The state is read at the press, so the
 * handler works with current values without subscribing to the store.
 */
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppStore } from '../../../app/storeHooks';
import { checkIfDeviceIsGatewayOrSubGateway } from '../../../domain/devices/deviceKinds';
import { isDeviceOnline } from '../../../domain/devices/deviceStatus';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import type { DeviceTreeNode } from '../../../domain/records/installations';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { ReadOnlyAccessDrawer } from '../../installations/details/ReadOnlyAccessDrawer';

export const useGatewayDevicePress = ({ navigation, route }: MainStackProps<MainStackScreen.GATEWAY_DEVICES>) => {
  const { impersonificationUser } = route.params;
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();

  const openAutomation = (deviceId: number) =>
    navigation.navigate(MainStackScreen.AUTOMATION_DETAILS, { deviceId, impersonificationUser });

  // `disabled` is worked out once, as the drawer opens; a later change in the store does not
  // update it.
  const offerReadOnly = (deviceId: number) =>
    open({
      id: BOTTOM_SHEET_ID.CHOOSE_AUTOMATION_ACCESS,
      content: (
        <ReadOnlyAccessDrawer
          isLocalInstallation={false}
          disabled={!installationsSelectors.getAutomationFeaturesIds(getState()).includes(deviceId)}
          onAccessReadOnly={() => {
            close();
            // Set before navigating, so that the automation screen already finds the mode in the
            // store.
            dispatch(installationsActions.setReadOnlyMode(true));
            openAutomation(deviceId);
          }}
        />
      ),
    });

  return ({ Id }: DeviceTreeNode) => {
    const state = getState();
    const device = installationsSelectors.getDeviceById(state, Id);
    if (!device) return;
    // `push` adds a new page even if gateway details are already open, so going back returns to
    // the parent gateway.
    if (checkIfDeviceIsGatewayOrSubGateway(device.categoryId))
      return navigation.push(MainStackScreen.GATEWAY_DETAILS, { device, impersonificationUser });

    // While the phone is offline, the device's last known status says nothing.
    const status = settingsSelectors.isOffline(state)
      ? undefined
      : installationsSelectors.getInstallationDeviceStatus(state, Id);
    if (isDeviceOnline(status)) openAutomation(Id);
    else offerReadOnly(Id);
  };
};
