/*
 * Decides where the user lands when the quick setup ends or is given up. Outside a first-time
 * setup both exits go back one screen. In a first-time setup, finishing moves forward at once,
 * while giving up first opens a drawer whose skip button does the moving.
 */
import {
  routesToAutomation,
  routesToInstallation,
  useRebuiltStack,
  useSupportTab,
} from '../../../app/navigation/mainStackRoutes';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector } from '../../../app/storeHooks';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { SkipQuickSetup } from './SkipQuickSetup';

interface WizardState {
  isFirstTime: boolean;
  hasBoardUsers: boolean;
  isLocked: boolean;
}

/** Leaves the wizard. A new automation continues with its first transmitter; for any other the app goes back. */
export const useWizardExits = (
  { route, navigation }: MainStackProps<MainStackScreen.QUICK_SETUP>,
  { isFirstTime, hasBoardUsers, isLocked }: WizardState,
) => {
  const { automationId: deviceId, impersonificationUser } = route.params;
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const rebuildStack = useRebuiltStack();
  const openSupport = useSupportTab();
  const siteId = useAppSelector((state) => installationsSelectors.getDeviceById(state, deviceId)?.siteId);

  const goOn = (isNewInstallation?: boolean) => {
    // Replacing the wizard instead of pushing onto it means that going back from the transmitter
    // choice does not return to the setup.
    if (hasBoardUsers)
      navigation.replace(MainStackScreen.CHOOSE_TRANSMITTER, { isNewInstallation, deviceId, impersonificationUser });
    else rebuildStack(routesToAutomation({ siteId, deviceId, impersonificationUser }));
  };

  // While the automation is locked, skipping leads to the installation and not into the
  // automation. Otherwise it passes true outright, because a first-time setup may be recognised by
  // the created automation in the store while the route parameter is absent.
  const skip = () => {
    if (isLocked) rebuildStack(routesToInstallation({ siteId, impersonificationUser }));
    else goOn(true);
  };

  const askToSkip = () =>
    open({
      id: BOTTOM_SHEET_ID.SKIP_QUICK_CONFIGURATION,
      title: t('CONFIGURATION_DEVICE.QUICK_SETUP.SKIP_SETUP_DRAWER_TITLE'),
      content: <SkipQuickSetup onButtonPress={skip} onClosePress={close} onAssistancePress={openSupport} />,
    });

  return {
    finish: () => (isFirstTime ? goOn(route.params.isNewInstallation) : navigation.goBack()),
    abort: () => (isFirstTime ? askToSkip() : navigation.goBack()),
  };
};
