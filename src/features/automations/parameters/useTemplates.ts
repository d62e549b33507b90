/*
 * Chooses between going straight to the standard configurations and showing an explanation first.
 * The choice rests on a flag in the store, while the permission to see templates is checked
 * against the owner of the automation's installation.
 */
import { useNavigation } from '@react-navigation/native';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { useAppSelector } from '../../../app/storeHooks';
import type { Customer } from '../../../domain/records/people';
import { getShowConfigurationInfo } from '../../backups/backupConfiguration.selectors';
import { useBackupConfigurationDrawers } from '../../backups/configurations/useBackupConfigurationDrawers';
import { getInstallationOfAutomation } from '../status/automationStatus.selectors';

/** Opens the standard configurations, after an explanation unless the user has chosen not to see it again. */
export const useTemplates = (deviceId: number, impersonificationUser?: Customer) => {
  const navigation = useNavigation<MainStackNavigation>();
  const { canMyRole } = useRoleProvider();
  const ownerId = useAppSelector((state) => getInstallationOfAutomation(state, deviceId)?.userId);
  const isToBeExplained = useAppSelector(getShowConfigurationInfo);
  const drawers = useBackupConfigurationDrawers({ deviceId, navigation, impersonificationUser });
  const canSeeTemplates = canMyRole(ACTIONS_PERMISSIONS.BACKUP_CONFIGURATION_SEE_TEMPLATES, ownerId);

  return {
    canSeeTemplates,
    // Does not check the permission; callers get `canSeeTemplates` for that.
    openTemplates: () => (isToBeExplained ? drawers.openInfoConfigDrawer() : drawers.openActionsConfigDrawer()),
    // Puts the explanation in front of another action. `goOn` runs at once if there is nothing to
    // explain or the user may not see templates; otherwise it is handed to the explanation drawer.
    explainBefore: (goOn: () => void) =>
      isToBeExplained && canSeeTemplates ? drawers.openInfoConfigDrawer(goOn) : goOn(),
  };
};
