/*
 * Builds the function that opens the menu for one automation of an installation. The entries and
 * their rights come from `useAutomationDetailsConfig`, while this hook supplies what they do: show
 * the data, modify, or open the deletion sheet. The automation is looked up only when the menu
 * opens, and it is then bound to the entries.
 */
import { useNavigation } from '@react-navigation/native';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppStore } from '../../../app/storeHooks';
import { findByIdInDevices } from '../../../domain/devices/deviceKinds';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { isVYKACGateway } from '../../../domain/gateways/gatewayModels';
import type { Installation, SiteDevice } from '../../../domain/records/installations';
import type { Customer } from '../../../domain/records/people';
import { useLocalDataSyncCommands } from '../../../operations/sync/LocalDataSyncProvider';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { DeleteInstallationAndDevices, DeviceToDelete } from '../../installations/DeleteInstallationAndDevices';
import { useDrawersListPressable } from '../../installations/details/useDrawersListPressable';
import { useReadOnlyModeAutomation } from '../status/useReadOnlyModeAutomation';
import { AUTOMATION_MENU, useAutomationDetailsConfig } from './useAutomationDetailsConfig';
import { useModifyAutomation } from './useModifyAutomation';

/** Opens the menu of one of the installation's automations. */
export const useAutomationMenu = (installation?: Installation, impersonificationUser?: Customer) => {
  const { navigate } = useNavigation<MainStackNavigation>();
  const { getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const { onOpenDrawer } = useDrawersListPressable();
  const { checkOnRestartLocalDataSyncProcess } = useLocalDataSyncCommands();
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  const modify = useModifyAutomation(installation);
  // The configuration hook requires a number, so the owner is 0 while there is no installation.
  const ownerId = installation?.userId ?? 0;

  // Given to the deletion sheet as its custom action. The name travels as a route parameter, so
  // the result page need not look up a device that has been deleted.
  const showDeletionResult = async ({ id: automationId, name: automationName }: SiteDevice) => {
    if (!installation) return;
    checkOnRestartLocalDataSyncProcess(installation);
    navigate(MainStackScreen.RESULTS_STACK, {
      screen: ResultsStackScreen.DELETE_AUTOMATION_RESULT,
      params: { siteId: installation.id, automationId, automationName, impersonificationUser },
    });
  };

  const { automationDetailDrawerData } = useAutomationDetailsConfig(ownerId, isReadOnlyModeAutomation, {
    onInfoPressed: ({ id }) => {
      // Closing comes first, so that no sheet is left above the screen that opens next.
      close();
      navigate(MainStackScreen.AUTOMATION_INFORMATION, { deviceId: id, userId: ownerId });
    },
    onModifyPressed: (automation) => {
      close();
      modify(automation);
    },
    // Does not close first as the other two actions do: it opens a sheet of its own, which
    // receives `close` as its way out.
    onDeletePressed: (automation) =>
      open({
        id: BOTTOM_SHEET_ID.DELETE_INSTALLATION_AND_DEVICES,
        content: (
          <DeleteInstallationAndDevices
            deviceId={automation.id}
            deviceType={DeviceToDelete.AUTOMATION}
            closeAction={close}
            customAction={() => showDeletionResult(automation)}
          />
        ),
      }),
  });

  // An identifier that is not among the installation's devices opens nothing.
  return (automationId: number) => {
    const automation = findByIdInDevices(installation?.devices, automationId);
    if (!automation) return;
    const root = installation?.devices?.find(({ id }) => id === automation.rootId);
    // A virtual automation of an access-control gateway cannot be deleted.
    const isFixed = isVYKACGateway(root?.modelId) && automation.modelId === GatewayModelID.VIRTUAL_DEVICE;
    // Offline is read from the store when the menu opens, so the answer is current without a
    // subscription. A local installation does not count as out of reach here. For a cloud
    // installation without a connection, SHOW stays enabled while EDIT and DELETE are disabled.
    const isOutOfReach = !installation?.isLocal && settingsSelectors.isOffline(getState());
    onOpenDrawer(
      automationDetailDrawerData
        .filter(({ id }) => !isFixed || id !== AUTOMATION_MENU.DELETE)
        .map((entry) => ({
          ...entry,
          disabled: isOutOfReach && entry.id !== AUTOMATION_MENU.SHOW,
          // Replaces the handler that expects an automation with one that already holds it.
          onPress: () => entry.onPress(automation),
        })),
    );
  };
};
