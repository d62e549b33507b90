/*
 * Defines which params each screen of the backup and template stack takes. Most of the params are
 * unions told apart by `type`, so a screen has to check it before it can use fields that only one
 * kind has, such as `backups` or `template`. The screens get their typed route and navigation
 * through the props type at the end.
 */
import type { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import type { FeatureStackProps, OnBehalf } from '../../../app/navigation/routeParams';
import type { CloudBackup, ConfigurationTemplate, LocalBackup } from '../../../domain/records/backups';

/** Whether a screen works on backups or on templates, which the texts call configurations. */
export const BackupConfigurationStackParamsType = { BACKUP: 'BACKUP', CONFIGURATION: 'CONFIGURATION' } as const;
/**
 * Shares its name with the constant above, so one import can serve as value and as type.
 */
export type BackupConfigurationStackParamsType = keyof typeof BackupConfigurationStackParamsType;

export const BackupConfigurationInProgressStackParamsType = {
  RESTORE_BACKUP: 'RESTORE_BACKUP',
  IMPORT_TEMPLATE: 'IMPORT_TEMPLATE',
} as const;
export type BackupConfigurationInProgressStackParamsType = keyof typeof BackupConfigurationInProgressStackParamsType;

export type Backup = CloudBackup | LocalBackup;

/**
 * The automation a screen works on, together with the user on whose behalf it is opened.
 */
type AutomationParams = OnBehalf & { deviceId: number };

export type BackupConfigurationStackParams = {
  [BackupConfigurationStackScreen.RESTORE_BACKUP_CONFIGURATION]: AutomationParams &
    ({ type: 'BACKUP'; backups: Backup[] } | { type: 'CONFIGURATION'; templates: ConfigurationTemplate[] });
  [BackupConfigurationStackScreen.EXECUTE_BACKUP_OR_CONFIGURATION]: AutomationParams & {
    type: BackupConfigurationStackParamsType;
    /** The automation's existing backups, whose number is limited */
    backups?: Backup[];
  };
  [BackupConfigurationStackScreen.BACKUP_CONFIGURATION_IN_PROGRESS]: AutomationParams & {
    /**
     * Names the action rather than the kind, so BACKUP and CONFIGURATION do not fit here.
     */
    type: BackupConfigurationInProgressStackParamsType;
    /** The identifier of the backup or the template */
    id: number;
  };
  /**
   * Templates carry no `deviceId`, because that list is not bound to one automation.
   */
  [BackupConfigurationStackScreen.SHOW_BACKUP_CONFIGURATION]:
    | (AutomationParams & { type: 'BACKUP'; backups?: Backup[] })
    | { type: 'CONFIGURATION' };
  /**
   * `onGoBackBackup` receives the complete new list of backups, not just the changed one.
   */
  [BackupConfigurationStackScreen.EDIT_BACKUP_CONFIGURATION]:
    | (AutomationParams & { type: 'BACKUP'; backup: Backup; onGoBackBackup(backups: Backup[]): void })
    | { type: 'CONFIGURATION'; template: ConfigurationTemplate };
};

export type BackupConfigurationStackProps<Screen extends BackupConfigurationStackScreen> = FeatureStackProps<
  BackupConfigurationStackParams,
  Screen
>;
