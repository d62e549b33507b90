import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { routesToInstallation, useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import type { MainStackNavigation, MainStackParams } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useBusyOverlay } from '../../../ui';
import { usePasswordGate } from '../password/usePasswordGate';
import { useReadOnlyModeAutomation } from '../status/useReadOnlyModeAutomation';
import { useAutomationDetails } from './useAutomationDetails';
import { useAutomationMenu } from './useAutomationMenu';
import { useAutomationSetupAndConfiguration } from './useAutomationSetupAndConfiguration';
import { useAutomationUpdates } from './useAutomationUpdates';
import { useCheckAutomationStatus } from './useCheckAutomationStatus';

/** All that goes on while an automation's screen is in the stack. */
export const useAutomationScreen = (
  { deviceId, impersonificationUser }: MainStackParams[MainStackScreen.AUTOMATION_DETAILS],
  navigation: MainStackNavigation,
) => {
  const { isReadOnlyModeAutomation } = useReadOnlyModeAutomation();
  const automation = useAutomationDetails(deviceId);
  const { selectedInstallation: installation } = automation;
  const { sectionList, isLoading } = useAutomationSetupAndConfiguration(deviceId, navigation, impersonificationUser);
  const openMenu = useAutomationMenu(installation, impersonificationUser);
  const rebuildStack = useRebuiltStack();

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
  useBusyOverlay(isLoading, useIsFocused());
  const { isLocked } = usePasswordGate(deviceId, () => {
    if (navigation.isFocused()) navigation.goBack();
    // The board users of a new automation open together with this screen, above it.
    else rebuildStack(routesToInstallation({ siteId: installation?.id, impersonificationUser }));
  });

  return {
    automation,
    sectionList,
    isLocked,
    openMenu: automation.mayOpenMenu && !isLocked ? () => openMenu(deviceId) : undefined,
  };
};
