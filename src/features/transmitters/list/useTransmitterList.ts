/*
 * Gathers what the list screen shows and does into one object. The result of useTransmitter feeds
 * both the hook that keeps the list up to date, which gives `refresh`, and the menu hook, which
 * gives `openMenu`. Read-only mode, the role and a local installation then decide which of these
 * the screen receives. Opening a row passes the choice on through the store and the route.
 */
import { useIsFocused } from '@react-navigation/native';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useSupportTab } from '../../../app/navigation/mainStackRoutes';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useBackInterceptor } from '../../../app/navigation/useBackInterceptor';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { installationsActions } from '../../../domain/installations';
import { useBottomSheet, useLoader } from '../../../ui';
import { getInstallationOfAutomation } from '../../automations/status/automationStatus.selectors';
import { useReadOnlyModeAutomation } from '../../automations/status/useReadOnlyModeAutomation';
import type { SyncBoardUsersProps } from '../../installations/SyncBoardUsers';
import { useTransmitter } from '../useTransmitter';
import { isGroup, type Row } from './TransmitterRows';
import { useBoardUsersReading } from './useBoardUsersReading';
import { useTransmitterListMenu } from './useTransmitterListMenu';

export const useTransmitterList = (screen: MainStackProps<MainStackScreen.TRANSMITTER_LIST>) => {
  const { navigation, route } = screen;
  const { deviceId, impersonificationUser } = route.params;
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { canMyRole } = useRoleProvider();
  const { loader } = useLoader();
  const { close } = useBottomSheet();
  const openSupportTab = useSupportTab();
  const { isReadOnlyModeAutomation: isReadOnly } = useReadOnlyModeAutomation();
  const installation = useAppSelector((state) => getInstallationOfAutomation(state, deviceId));
  // An installation that is not in the store counts as not local, so `sync` is then offered unless
  // the automation is read-only.
  const isLocal = !!installation?.isLocal;

  const boardUsers = useTransmitter(deviceId);
  const { clearSelection, transmitters, transmittersInfo, transmittersInfoLoader } = boardUsers;
  const refresh = useBoardUsersReading(deviceId, isLocal, boardUsers);
  const openMenu = useTransmitterListMenu(screen, installation, transmitters);
  useBackInterceptor(navigation, clearSelection);

  const sync: SyncBoardUsersProps = {
    createTask: boardUsers.createTask,
    task: boardUsers.currentTask,
    taskStates: boardUsers.taskStates,
    needSync: boardUsers.needSyncBoardusers,
    waitForInfo: boardUsers.waitForInfo,
    // The bottom sheet is closed first, so that it does not stay open over the support tab.
    onAssistanceDrawerPress: () => {
      close();
      openSupportTab();
    },
  };

  // `isBusy` also follows the shared loader and disables rows and button, whereas `isRefreshing`
  // follows only the loading of the info, and only with focus. The menu is held back until that
  // info exists, and both menu and add button are missing in read-only mode.
  return {
    used: boardUsers.activeTransmitter,
    places: boardUsers.totalTransmitter,
    percentage: boardUsers.percentage,
    /** The style that dims and blocks the list while a task changes the board users */
    blocking: boardUsers.styleTransmitterSyncInProgress,
    isBusy: loader || !!transmittersInfoLoader,
    isRefreshing: !!transmittersInfoLoader && isFocused,
    refresh,
    sync: isLocal || isReadOnly ? undefined : sync,
    openMenu: !isReadOnly && transmittersInfo ? openMenu : undefined,
    mayAdd:
      !isReadOnly && canMyRole(ACTIONS_PERMISSIONS.TRANSMITTER_LIST_ADD_BOARD_USER_FROM_LIST, installation?.userId),
    add: () =>
      navigation.navigate(MainStackScreen.CHOOSE_TRANSMITTER, {
        isNewInstallation: false,
        deviceId,
        impersonificationUser,
      }),
    // The order matters: clearing after the dispatch would drop the row that has just been chosen,
    // and the details screen should find it in the store when it opens.
    openDetails: (row: Row) => {
      // A result page leads back here without clearing the selection, and an edit would change that board user.
      clearSelection();
      // A group travels both in the store and in the route. For a single board user the route's
      // `group` is undefined, and only the store holds the row.
      const group = isGroup(row) ? row : undefined;
      dispatch(
        group
          ? installationsActions.setSelectedTransmitterGroup(group)
          : installationsActions.setSelectedTransmitter(row),
      );
      navigation.navigate(MainStackScreen.TRANSMITTER_DETAILS, { deviceId, group, impersonificationUser });
    },
  };
};
