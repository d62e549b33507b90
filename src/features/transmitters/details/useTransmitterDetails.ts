/*
 * Gathers what the details screen of a board user or a remote control shows and may do. A `group`
 * in the route means a whole remote control with one row per button; without it, the single
 * selected board user is the only row. The group travels both in the route's params and as a
 * selection in the store, and two effects keep these in step, since the menu and the deletion read
 * from both. Role and read-only mode then decide which callbacks and flags the screen gets.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useBackInterceptor } from '../../../app/navigation/useBackInterceptor';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { searchGroup, takeChannel } from '../../../domain/boardUsers/transmitterHelpers';
import { TransmitterTypeEnum } from '../../../domain/enumerations/boardUsers';
import { installationsActions } from '../../../domain/installations';
import { isEqual } from '../../../domain/installations/installations.equality';
import type { Transmitter } from '../../../domain/records/boardUsers';
import { useBottomSheet } from '../../../ui';
import { getInstallationOfAutomation } from '../../automations/status/automationStatus.selectors';
import { useReadOnlyModeAutomation } from '../../automations/status/useReadOnlyModeAutomation';
import { useDrawersListPressable } from '../../installations/details/useDrawersListPressable';
import { buttonNumberOf } from '../editing/radioButtons';
import { isLestraUser } from '../transmitterKinds';
import { useDeleteTransmittersDrawer } from '../useDeleteTransmittersDrawer';
import { useTransmitter } from '../useTransmitter';
import { useTransmitterDetailsConfig } from './useTransmitterDetailsConfig';

/**
 * Ascending by the number that `takeChannel` reads from the code: 2 and 5 give -3, so button 2
 * comes first.
 */
const byButtonNumber = (one: Transmitter, other: Transmitter) =>
  takeChannel(one.code, one.type) - takeChannel(other.code, other.type);

export const useTransmitterDetails = ({ navigation, route }: MainStackProps<MainStackScreen.TRANSMITTER_DETAILS>) => {
  // `group` is a snapshot taken at navigation time; it changes only through `setParams`, not when
  // the store does.
  const { deviceId, group, impersonificationUser } = route.params;
  const dispatch = useAppDispatch();
  const { canMyRole } = useRoleProvider();
  const { close } = useBottomSheet();
  const { onOpenDrawer } = useDrawersListPressable();
  const askToDelete = useDeleteTransmittersDrawer(deviceId);
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  // Undefined when no installation is found for the device; the role checks then run without an
  // owner.
  const ownerId = useAppSelector((state) => getInstallationOfAutomation(state, deviceId)?.userId);
  const {
    transmitters,
    selectedTransmitter,
    transmitterType,
    type,
    setTransmitterDataOnRedux,
    clearSelectedTransmitter,
    clearSelection,
  } = useTransmitter(deviceId);

  // The selection lives in the store, which outlives this screen, so the interceptor gets the
  // function that clears it when the user goes back.
  useBackInterceptor(navigation, clearSelection);

  useEffect(() => {
    // Without a group, the board user selected before this screen opened must stay selected, as it
    // is the only source of the row.
    if (!group) return;
    clearSelectedTransmitter();
    dispatch(installationsActions.setSelectedTransmitterGroup(group));
  }, [group, clearSelectedTransmitter, dispatch]);

  // Updates the buttons in the route's params when the user comes back from the editor. With the old ones, a deletion
  // would miss new buttons, and could delete a board user that has taken the position of a removed one.
  const takeStoredButtons = useEffectEvent(() => {
    // Being an effect event, this reads the latest `transmitters` and `group` without making the
    // focus effect run again when they change.
    if (!group) return;
    const ofType = transmitters.filter((transmitter) => transmitter.type === group.type);
    const stored = searchGroup(group.codeBase, group.type, ofType);
    // When nothing is stored for the group any more, the old params stay. The comparison avoids a
    // needless `setParams`; a new group object also reruns the effect above, which selects the
    // fresh group in the store.
    if (stored && !isEqual(stored.items, group.items)) navigation.setParams({ group: stored });
  });
  const isFocused = useIsFocused();
  useEffect(() => {
    if (isFocused) takeStoredButtons();
  }, [isFocused]);

  // Read-only mode refuses the action before the role is even asked.
  const may = (action: Parameters<typeof canMyRole>[0]) => !isReadOnlyModeAutomation && canMyRole(action, ownerId);
  const result = { automationId: deviceId, impersonificationUser };

  const menu = useTransmitterDetailsConfig(ownerId, {
    onModifyGroupPress: () => {
      // The menu is in the bottom sheet, so it has to close before the editor opens.
      close();
      navigation.navigate(MainStackScreen.EDIT_GROUP_TRANSMITTER, { deviceId, impersonificationUser });
    },
    // For a remote control only the group is passed, so the request concerns all of it; otherwise
    // only the selected board user is. The result screen follows the same choice.
    openDeleteTransmitterDrawer: () =>
      askToDelete({
        transmitterType,
        ...(group ? { group } : { selectedTransmitter }),
        showResult: () =>
          navigation.navigate(
            MainStackScreen.RESULTS_STACK,
            group
              ? {
                  screen: ResultsStackScreen.DELETE_TRANSMITTERS_GROUP_RESULT,
                  params: { ...result, groupName: group.name },
                }
              : { screen: ResultsStackScreen.DELETE_TRANSMITTER_RESULT, params: result },
          ),
      }),
  });

  const openMenu = () => {
    // `deleteButton` may have left one button selected, while the menu is about the whole remote
    // control.
    if (group) clearSelectedTransmitter();
    onOpenDrawer(menu);
  };

  const deleteButton = (button?: Transmitter) => {
    // Nothing is selected or asked without a button.
    if (!button) return;
    dispatch(installationsActions.setSelectedTransmitter(button));
    askToDelete({
      transmitterType,
      group,
      selectedTransmitter: button,
      // `replace` takes this screen off the stack, so going back from the result does not lead to
      // it.
      showResult: () =>
        navigation.replace(MainStackScreen.RESULTS_STACK, {
          screen: ResultsStackScreen.DELETE_TRANSMITTER_RESULT,
          params: result,
        }),
    });
  };

  const single = selectedTransmitter ? [selectedTransmitter] : [];

  // An empty group name is kept as the title, because `??` skips only null and undefined. The rows
  // are sorted in a copy, since `sort` would otherwise reorder the array in the route's params.
  // `openMenu` is undefined where no menu may be offered.
  return {
    title: group?.name ?? selectedTransmitter?.name ?? '',
    typeLabel: type ?? '',
    rows: group ? [...group.items].sort(byButtonNumber) : single,
    openMenu:
      may(ACTIONS_PERMISSIONS.TRANSMITTER_DETAILS_OPEN_DRAWER) && !isLestraUser(selectedTransmitter)
        ? openMenu
        : undefined,
    mayEdit: may(ACTIONS_PERMISSIONS.TRANSMITTER_DETAILS_EDIT_TRANSMITTER),
    mayDeleteButtons: !!group && may(ACTIONS_PERMISSIONS.TRANSMITTER_DETAILS_DELETE_TRANSMITTER),
    deleteButton,
    /** Opens the editor; for a remote control, with the given button selected. */
    openEditor: (button?: Transmitter) => {
      // The button number is passed only when there are both a group and a button; otherwise the
      // argument is undefined.
      setTransmitterDataOnRedux(group && button && buttonNumberOf(button, group));
      // A group counts as a remote control here, whatever type the current selection has.
      navigation.navigate(MainStackScreen.TRANSMITTER_FUNCTION, {
        transmitterType: group ? TransmitterTypeEnum.RADIO_CONTROL : transmitterType,
        isEdit: true,
        group,
        isNewInstallation: false,
        deviceId,
        impersonificationUser,
      });
    },
  };
};
