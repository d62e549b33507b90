import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import type { MainStackNavigation, MainStackParams } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useAppDispatch } from '../../../app/storeHooks';
import { installationsActions } from '../../../domain/installations';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { usePasswordGate } from '../password/usePasswordGate';
import { useReadOnlyModeAutomation } from '../status/useReadOnlyModeAutomation';
import { useBusyOverlay } from '../useBusyOverlay';
import { useAutomationDetails } from './useAutomationDetails';
import { useAutomationMenu } from './useAutomationMenu';
import { useAutomationSetupAndConfiguration } from './useAutomationSetupAndConfiguration';
import { useAutomationUpdates } from './useAutomationUpdates';
import { useCheckAutomationStatus } from './useCheckAutomationStatus';

/** All that goes on while an automation's screen is in the stack. */
export const useAutomationScreen = (
  { deviceId, impersonificationUser, needToReadPassword }: MainStackParams[MainStackScreen.AUTOMATION_DETAILS],
  navigation: MainStackNavigation,
) => {
  const dispatch = useAppDispatch();
  const role = useRoleProvider();
  const { close, id: shownDrawer } = useBottomSheet();
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  const automation = useAutomationDetails(deviceId, isReadOnlyModeAutomation, needToReadPassword);
  const { selectedInstallation: installation, isVirtualDevice, passwordUnlocked } = automation;
  const { sectionList, isLoading } = useAutomationSetupAndConfiguration(deviceId, navigation, impersonificationUser);
  const openMenu = useAutomationMenu(installation, impersonificationUser);

  useEffect(() => {
    dispatch(installationsActions.resetAddAccessory());
    dispatch(installationsActions.resetCreateAutomation());
  }, [dispatch]);

  useAutomationUpdates(deviceId, impersonificationUser?.id);
  useCheckAutomationStatus(deviceId, installation?.id, impersonificationUser);
  useBusyOverlay(isLoading || automation.passwordVerifyInProgress, useIsFocused());
  usePasswordGate(deviceId, automation, {
    isHeldBack: shownDrawer === BOTTOM_SHEET_ID.AUTOMATION_OFFLINE,
    onCancel: () => {
      close();
      navigation.goBack();
    },
  });

  const isLocked = !isVirtualDevice && !passwordUnlocked;
  const mayOpenMenu = role.canMyRole(ACTIONS_PERMISSIONS.INSTALLATION_DETAILS_OPEN_DRAWER, installation?.userId);

  return {
    automation,
    sectionList,
    isLocked,
    // It answers for the owner who was asked about last.
    isFinalUser: role.isFinalUser,
    openMenu: mayOpenMenu && !isLocked ? () => openMenu(deviceId) : undefined,
  };
};
