/*
 * Routes a press on a tree node to one of three places: the gateway's screen, the device's
 * details, or a drawer that offers read-only access or a connection. The drawer's callbacks close
 * over the pressed device and use `connect` and `lookAt` from the local automation hook, so that
 * hook's result has to come from the same screen. Read-only mode lives in the store and is set
 * just before the details open. State is read through `getState` at the moment of the press, not
 * subscribed to.
 */
import { useCallback } from 'react';
import { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppStore } from '../../../app/storeHooks';
import { checkIfDeviceIsGatewayOrSubGateway, findByIdInDevices } from '../../../domain/devices/deviceKinds';
import { isDeviceOnline } from '../../../domain/devices/deviceStatus';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { DeviceTreeNode, SiteDevice } from '../../../domain/records/installations';
import { BOTTOM_SHEET_ID, useBottomSheet, useLatest } from '../../../ui';
import { useAutomationMenu } from '../../automations/details/useAutomationMenu';
import type { InstallationDetailsContext } from './details.types';
import { ReadOnlyAccessDrawer } from './ReadOnlyAccessDrawer';
import type { useLocalAutomation } from './useLocalAutomation';

/** Handles a press on a device in the installation's tree. */
export const useDevicePress = (
  { siteId, impersonificationUser, navigation }: InstallationDetailsContext,
  { connect, lookAt }: ReturnType<typeof useLocalAutomation>,
) => {
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const { selectedInstallation: installation } = useInstallation(siteId);
  const openMenu = useAutomationMenu(installation, impersonificationUser);

  const openDetails = (deviceId: number) =>
    navigation.navigate(MainStackScreen.AUTOMATION_DETAILS, { deviceId, impersonificationUser });

  const openAutomationAccessDrawer = (device: SiteDevice, isLocalInstallation: boolean) => {
    const accessReadOnly = () => {
      close();
      // `lookAt` is false when the device's record does not name its board. It has shown the error
      // by then, so the press ends here, with the drawer closed and read-only mode untouched.
      if (isLocalInstallation && !lookAt(device)) return;
      dispatch(installationsActions.setReadOnlyMode(true));
      openDetails(device.id);
    };

    const connectToDevice = () => {
      // With read-only mode already on, continuing opens the details without a connection;
      // otherwise `connect` takes over and opens them itself once the board has answered.
      if (!installationsSelectors.isReadOnlyMode(getState())) return connect(device);
      close();
      openDetails(device.id);
    };

    open({
      id: BOTTOM_SHEET_ID.CHOOSE_AUTOMATION_ACCESS,
      content: (
        <ReadOnlyAccessDrawer
          isLocalInstallation={isLocalInstallation}
          disabled={!installationsSelectors.getAutomationFeaturesIds(getState()).includes(device.id)}
          onAccessReadOnly={accessReadOnly}
          onContinue={connectToDevice}
          onDeleteModifyPressed={() => openMenu(device.id)}
        />
      ),
    });
  };

  // The order of the cases matters: a gateway goes to its own screen even in a local installation,
  // and a local device gets the drawer whatever its status. A node without a matching device
  // record can still open its details when its status is online; otherwise the press does nothing.
  const press = ({ Id }: DeviceTreeNode) => {
    const state = getState();
    const device = findByIdInDevices(installation?.devices, Id);

    if (device && checkIfDeviceIsGatewayOrSubGateway(device.categoryId))
      navigation.navigate(MainStackScreen.GATEWAY_DETAILS, { device, impersonificationUser });
    else if (device && installation?.isLocal) openAutomationAccessDrawer(device, true);
    // While the phone is offline, the device's last known status says nothing.
    else if (
      !settingsSelectors.isOffline(state) &&
      isDeviceOnline(installationsSelectors.getInstallationDeviceStatus(state, Id))
    )
      openDetails(Id);
    else if (device) openAutomationAccessDrawer(device, false);
  };

  // A stable callback, so that the memoised rows of the tree do not re-render with the screen.
  const latestPress = useLatest(press);
  return useCallback((node: DeviceTreeNode) => latestPress.current(node), []);
};
