import type { MainStackNavigation, OnBehalf } from '../../../app/navigation/routeParams';
import { useGetAvailableAutomationFeatures } from '../../automations/details/useGetAvailableAutomationFeatures';

// STAND-IN
export const useBackupConfigurationDrawers = ({
  deviceId,
}: OnBehalf & { deviceId: number; navigation: MainStackNavigation }) => {
  // The details screen relies on this fetch of the features.
  useGetAvailableAutomationFeatures(deviceId);

  return {
    openInfoBackupDrawer: () => {},
    openActionsBackupDrawer: () => {},
    openInfoConfigDrawer: (afterwards?: () => void) => afterwards?.(),
    openActionsConfigDrawer: () => {},
  };
};
