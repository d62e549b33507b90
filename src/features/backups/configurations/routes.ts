import type { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import type { LaterScreenParams } from '../../../app/navigation/LaterScreen';
import type { FeatureStackProps } from '../../../app/navigation/routeParams';

export type BackupConfigurationStackParams = {
  [BackupConfigurationStackScreen.RESTORE_BACKUP_CONFIGURATION]: LaterScreenParams;
  [BackupConfigurationStackScreen.EXECUTE_BACKUP_OR_CONFIGURATION]: LaterScreenParams;
  [BackupConfigurationStackScreen.BACKUP_CONFIGURATION_IN_PROGRESS]: LaterScreenParams;
  [BackupConfigurationStackScreen.SHOW_BACKUP_CONFIGURATION]: LaterScreenParams;
  [BackupConfigurationStackScreen.EDIT_BACKUP_CONFIGURATION]: LaterScreenParams;
};

export type BackupConfigurationStackProps<Screen extends BackupConfigurationStackScreen> = FeatureStackProps<
  BackupConfigurationStackParams,
  Screen
>;
