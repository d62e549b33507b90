import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import type { MainStackNavigation, MainStackParams } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { BOTTOM_SHEET_ID, useBottomSheet, useBusyOverlay } from '../../../ui';
import { usePasswordGate } from '../password/usePasswordGate';
import { useReadOnlyModeAutomation } from '../status/useReadOnlyModeAutomation';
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
  const { close, id: shownDrawer } = useBottomSheet();
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  const automation = useAutomationDetails(deviceId, isReadOnlyModeAutomation, needToReadPassword);
  const { selectedInstallation: installation, isVirtualDevice, passwordUnlocked } = automation;
  const { sectionList, isLoading } = useAutomationSetupAndConfiguration(deviceId, navigation, impersonificationUser);
  const openMenu = useAutomationMenu(installation, impersonificationUser);

  const forgetEarlierFlows = useEffectEvent(() => {
    automation.resetAddAccessory();
    automation.resetCreatedAutomation();
  });
  useEffect(() => forgetEarlierFlows(), []);

  useAutomationUpdates(
    deviceId,
    !isReadOnlyModeAutomation && !automation.isFwAutomationInProgress,
    impersonificationUser?.id,
  );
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

  return {
    automation,
    sectionList,
    isLocked,
    openMenu: automation.mayOpenMenu && !isLocked ? () => openMenu(deviceId) : undefined,
  };
};
