import { useCallback, useEffect, useRef } from 'react';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { checkIfDeviceIsGatewayOrSubGateway, findByIdInDevices } from '../../../domain/devices/deviceKinds';
import { isDeviceOnline } from '../../../domain/devices/deviceStatus';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { isVYKACGateway } from '../../../domain/gateways/gatewayModels';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { DeviceTreeNode, SiteDevice } from '../../../domain/records/installations';
import { useLocalDataSyncProvider } from '../../../operations/sync/LocalDataSyncProvider';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { DeleteInstallationAndDevices, DeviceToDelete } from '../DeleteInstallationAndDevices';
import type { InstallationDetailsContext } from './details.types';
import { ReadOnlyAccessDrawer } from './ReadOnlyAccessDrawer';
import { AUTOMATION_MENU, useAutomationDetailsConfig } from './useAutomationDetailsConfig';
import { useDrawersListPressable } from './useDrawersListPressable';
import type { useLocalAutomation } from './useLocalAutomation';

/** Where a press on a device in the installation's tree leads. */
export const useDevicePress = (
  { siteId, impersonificationUser, navigation }: InstallationDetailsContext,
  { connect, selectBoard }: ReturnType<typeof useLocalAutomation>,
) => {
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const { onOpenDrawer } = useDrawersListPressable();
  const { checkOnRestartLocalDataSyncProcess } = useLocalDataSyncProvider();
  const { selectedInstallation: installation } = useInstallation(siteId);
  const isReadOnly = useAppSelector(installationsSelectors.isReadOnlyMode);
  const pressed = useRef<SiteDevice>(undefined);

  const openDetails = (deviceId: number, needToReadPassword?: boolean) =>
    navigation.navigate(MainStackScreen.AUTOMATION_DETAILS, { deviceId, impersonificationUser, needToReadPassword });

  const deleteDevice = () => {
    const automationId = pressed.current?.id ?? 0;
    open({
      id: BOTTOM_SHEET_ID.DELETE_INSTALLATION_AND_DEVICES,
      content: (
        <DeleteInstallationAndDevices
          deviceId={automationId}
          deviceType={DeviceToDelete.AUTOMATION}
          closeAction={close}
          customAction={async () => {
            checkOnRestartLocalDataSyncProcess(installation);
            navigation.navigate(MainStackScreen.RESULTS_STACK, {
              screen: ResultsStackScreen.DELETE_AUTOMATION_RESULT,
              params: { siteId, automationId, impersonificationUser },
            });
          }}
        />
      ),
    });
  };

  const ownerId = installation?.userId ?? 0;
  const { automationDetailDrawerData } = useAutomationDetailsConfig(ownerId, isReadOnly, {
    onInfoPressed: () => {
      close();
      const deviceId = pressed.current?.id ?? 0;
      navigation.navigate(MainStackScreen.AUTOMATION_INFORMATION, { deviceId, userId: ownerId });
    },
    onModifyPressed: () => {
      close();
      navigation.navigate(MainStackScreen.MODIFY_INSTALLATION, {
        deviceId: pressed.current?.id ?? 0,
        isVirtualAutomation: pressed.current?.modelId === GatewayModelID.VIRTUAL_DEVICE,
        onSaveResult: (isSaved) => {
          if (isSaved) checkOnRestartLocalDataSyncProcess(installation);
        },
      });
    },
    onDeletePressed: deleteDevice,
  });

  const openMenu = ({ rootId, modelId }: SiteDevice) => {
    const root = findByIdInDevices(installation?.devices, rootId ?? 0);
    // A virtual automation of an access-control gateway can't be deleted.
    const isFixed = isVYKACGateway(root?.modelId) && modelId === GatewayModelID.VIRTUAL_DEVICE;
    const isOutOfReach = !installation?.isLocal && settingsSelectors.isOffline(getState());
    onOpenDrawer(
      automationDetailDrawerData
        .filter(({ id }) => !isFixed || id !== AUTOMATION_MENU.DELETE)
        .map((entry) => ({ ...entry, disabled: isOutOfReach && entry.id !== AUTOMATION_MENU.SHOW })),
    );
  };

  const openAutomationAccessDrawer = (device: SiteDevice, isLocalInstallation: boolean) => {
    const accessReadOnly = () => {
      close();
      if (isLocalInstallation && !selectBoard(device)) return;
      dispatch(installationsActions.setReadOnlyMode(true));
      openDetails(device.id);
    };

    const connectToDevice = () => {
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
          onDeleteModifyPressed={() => openMenu(device)}
        />
      ),
    });
  };

  const press = ({ Id }: DeviceTreeNode) => {
    const state = getState();
    const device = findByIdInDevices(installation?.devices, Id);
    pressed.current = device;

    if (device && checkIfDeviceIsGatewayOrSubGateway(device.categoryId))
      navigation.navigate(MainStackScreen.GATEWAY_DETAILS, { device, impersonificationUser });
    else if (device && installation?.isLocal) openAutomationAccessDrawer(device, true);
    // What was heard of it last counts for nothing once the phone is offline.
    else if (
      !settingsSelectors.isOffline(state) &&
      isDeviceOnline(installationsSelectors.getInstallationDeviceStatus(state, Id))
    )
      openDetails(Id, true);
    else if (device) openAutomationAccessDrawer(device, false);
  };

  // The rows of the tree keep the same action, so that they needn't be drawn again with the screen.
  const latestPress = useRef(press);
  useEffect(() => {
    latestPress.current = press;
  });
  return useCallback((node: DeviceTreeNode) => latestPress.current(node), []);
};
