/*
 * Joins the hooks that load an automation's data, build its cards, poll its status, watch for it
 * going offline and guard it with a password. The installation found by the details hook feeds the
 * menu, the offline check and the way back. Focus is asked for separately where it matters, since
 * the hooks keep running below other screens.
 */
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

/** The behaviour of an automation's main screen, which also runs while other screens are open above it. */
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

  // An effect event sees the latest reset functions without being a dependency. If the effect ran
  // on each render instead, it would also wipe a flow just started above this screen.
  const forgetEarlierFlows = useEffectEvent(() => {
    automation.resetAddAccessory();
    automation.resetCreatedAutomation();
  });
  useEffect(() => forgetEarlierFlows(), []);

  // `canAskStatus` already pauses the board's polling during a firmware update, but the polling of
  // tasks does not consult it. Passing the flag here stops both.
  useAutomationUpdates(
    deviceId,
    !isReadOnlyModeAutomation && !automation.isFwAutomationInProgress,
    impersonificationUser?.id,
  );
  useCheckAutomationStatus(deviceId, installation?.id, impersonificationUser);
  const { isLocked, hasFailed } = usePasswordGate(deviceId, () => {
    if (navigation.isFocused()) navigation.goBack();
    // After an automation is created, its board users open above this screen. Going back would close only them.
    else rebuildStack(routesToInstallation({ siteId: installation?.id, impersonificationUser }));
  });
  // The overlay of a repeated check would keep the user from leaving.
  useBusyOverlay(isLoading && !hasFailed, useIsFocused());

  // `openMenu` is undefined unless the user has the right and the password gate is open, so its
  // presence tells whether a menu can be offered.
  return {
    automation,
    sectionList,
    isLocked,
    hasFailed,
    openMenu: automation.mayOpenMenu && !isLocked ? () => openMenu(deviceId) : undefined,
  };
};
