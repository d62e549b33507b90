/*
 * Builds the menu of the list: export, import and show saved lists, and delete all board users.
 * Saved lists are fetched when the screen opens, since their presence in the store decides whether
 * two of the entries exist. The entries are rebuilt on each render from the store and the role,
 * and the hook returns either a function that opens them in a drawer or undefined. Exporting,
 * importing and showing share one path to the next screen.
 */
import { useEffect, useEffectEvent } from 'react';
import { getBoardusersList, getBoardusersListsAsUser } from '../../../account/auth.selectors';
import {
  getAllExportedBoardusersListAsUser,
  getAllExportedBoardusersListWithModelId,
} from '../../../account/operations/boardusersLists.thunks';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { isKDO24230 } from '../../../domain/devices/deviceKinds';
import { installationsSelectors } from '../../../domain/installations';
import type { Transmitter } from '../../../domain/records/boardUsers';
import type { Installation } from '../../../domain/records/installations';
import { useTranslation } from '../../../i18n/i18n';
import { error } from '../../../platform/logger';
import { type DrawerListEntry, useBottomSheet, useLoader } from '../../../ui';
import { useDrawersListPressable } from '../../installations/details/useDrawersListPressable';
import { isLestraUser } from '../transmitterKinds';
import { useDeleteTransmittersDrawer } from '../useDeleteTransmittersDrawer';
import { useTransmitterSelection } from '../useTransmitter';
import { FILE } from './useBoardUsersReading';

const { EXPORT_BU_LIST, IMPORT_BU_LIST, SHOW_BU_LIST } = ExportImportBUListStackScreen;

/** A function that opens the menu of the list of board users; undefined if the menu would be empty. */
export const useTransmitterListMenu = (
  { navigation, route }: MainStackProps<MainStackScreen.TRANSMITTER_LIST>,
  installation: Installation | undefined,
  transmitters: Transmitter[],
) => {
  const { deviceId, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { canMyRole } = useRoleProvider();
  const { close } = useBottomSheet();
  const { setLoader } = useLoader();
  const { onOpenDrawer } = useDrawersListPressable();
  const { clearSelection } = useTransmitterSelection();
  const askToDelete = useDeleteTransmittersDrawer(deviceId);

  const device = useAppSelector((state) => installationsSelectors.getDeviceById(state, deviceId));
  // When acting for another user, that user's lists count and not one's own.
  const hasLists = useAppSelector(
    (state) => !!(impersonificationUser ? getBoardusersListsAsUser : getBoardusersList)(state)?.length,
  );
  const modelId = device?.modelId;
  const userId = impersonificationUser?.id;
  const isLocalInstallation = installation?.isLocal ?? false;

  /** If this fails, the menu uses the lists in the store. */
  const fetchLists = async (modelId: number, userId?: number) => {
    if (userId === undefined) await dispatch(getAllExportedBoardusersListWithModelId(modelId));
    else await dispatch(getAllExportedBoardusersListAsUser({ userId, modelId }));
  };
  const fetchListsOnOpening = useEffectEvent(fetchLists);
  // Runs again only for another model or user. Without a model id there is nothing to ask for, and
  // the entries depend on what the store already holds.
  useEffect(() => {
    if (modelId) fetchListsOnOpening(modelId, userId);
  }, [modelId, userId]);

  const openListScreen = async (screen: typeof EXPORT_BU_LIST | typeof IMPORT_BU_LIST | typeof SHOW_BU_LIST) => {
    // The menu closes before anything else, so it is gone even if the device is missing, and it
    // does not cover the overlay during the fetch.
    close();
    // The next screen gets the device as a parameter, so without one this only logs and stays on
    // the list.
    if (!device) {
      const functionName = screen === IMPORT_BU_LIST ? 'goToImportBUList' : 'goToExportBUList';
      return error({ file: FILE, functionName, message: 'currentDevice is undefined' });
    }
    const showsLists = screen !== EXPORT_BU_LIST;
    // Importing and showing fetch the lists again, as they may have changed since the screen was
    // opened. An export does not need them and navigates at once.
    if (showsLists && !isLocalInstallation && modelId) {
      // The overlay is hidden and the next screen opened only after `fetchLists` has resolved, so
      // that function has to settle without throwing.
      setLoader(true);
      await fetchLists(modelId, userId);
      setLoader(false);
    }
    // The lists for a local installation are always the user's own.
    const onBehalf = showsLists && isLocalInstallation ? {} : { impersonificationUser };
    // For a local installation, import and show pass no `impersonificationUser`, but export still
    // does.
    navigation.navigate(MainStackScreen.EXPORT_IMPORT_BU_LIST_STACK, {
      screen,
      params: { device, isLocalInstallation, ...onBehalf },
    });
  };

  // The additional text needs both the matching model and at least one board user for which
  // `isLestraUser` holds; otherwise it is undefined. The result screen is told that all were
  // deleted, because no single board user was chosen.
  const deleteAll = () =>
    askToDelete({
      enableDeleteAllTransmitters: true,
      additionalInfo:
        isKDO24230(modelId) && transmitters.some(isLestraUser)
          ? t('DELETE_INSTALLATION_AND_DEVICE_DRAWER.ADDITIONAL_INFO_REMOVE_ALL_BUT_LESTRA')
          : undefined,
      showResult: () =>
        navigation.navigate(MainStackScreen.RESULTS_STACK, {
          screen: ResultsStackScreen.DELETE_TRANSMITTER_RESULT,
          params: { automationId: deviceId, impersonificationUser, deletedAllTransmitters: true },
        }),
    });

  const hasTransmitters = transmitters.length > 0;
  const mayUseLists = canMyRole(ACTIONS_PERMISSIONS.TRANSMITTER_LIST_EXPORT_IMPORT_BU, installation?.userId);
  // Missing data and missing permission are handled differently: without data an entry is `false`
  // and drops out below, while the permission travels with the entry as `canMyRole`. With saved
  // lists but no board users, for example, only import and show remain.
  const entries: (DrawerListEntry | false)[] = [
    hasTransmitters && {
      id: 1,
      text: t('GLOBAL.EXPORT_BU_LIST'),
      iconName: 'cloud-backup',
      canMyRole: mayUseLists,
      onPress: () => openListScreen(EXPORT_BU_LIST),
    },
    hasLists && {
      id: 2,
      text: t('GLOBAL.IMPORT_BU_LIST'),
      iconName: 'download',
      canMyRole: mayUseLists,
      onPress: () => openListScreen(IMPORT_BU_LIST),
    },
    hasLists && {
      id: 3,
      text: t('GLOBAL.SHOW_BU_LIST'),
      iconName: 'see-password',
      canMyRole: mayUseLists,
      onPress: () => openListScreen(SHOW_BU_LIST),
    },
    hasTransmitters && {
      id: 0,
      text: t('GLOBAL.DELETE_ALL'),
      iconName: 'delete',
      canMyRole: canMyRole(ACTIONS_PERMISSIONS.TRANSMITTER_LIST_DELETE_ALL_TRANSMITTERS, installation?.userId),
      onPress: deleteAll,
    },
  ];

  // The explicit comparison with `false` lets TypeScript narrow the type to DrawerListEntry.
  const present = entries.filter((entry) => entry !== false);
  // This return has to stay below all hooks, since React needs them called in the same order on
  // every render.
  if (!present.length || !canMyRole(ACTIONS_PERMISSIONS.TRANSMITTER_LIST_OPEN_DRAWER, installation?.userId)) {
    return undefined;
  }
  return () => {
    // A board user selected earlier must not still be selected when an entry such as deleting all
    // is chosen.
    clearSelection();
    onOpenDrawer(present);
  };
};
