/*
 * Registers the five backup and template screens in one native stack. Each name is tied to its
 * component here, and the parameters that a screen expects come from
 * BackupConfigurationStackParams, so a new screen needs an entry in both places.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { BackupConfigurationStackScreen as Route } from '../../../app/navigation/featureRoutes';
import { StackNavigator } from '../../../app/navigation/StackNavigator';
import { BackupConfigurationInProgress } from './BackupConfigurationInProgress';
import { EditBackupConfiguration } from './EditBackupConfiguration';
import { ExecuteBackUpOrConfiguration } from './ExecuteBackUpOrConfiguration';
import { RestoreBackupConfiguration } from './RestoreBackupConfiguration';
import type { BackupConfigurationStackParams } from './routes';
import { ShowBackupConfiguration } from './ShowBackupConfiguration';

/**
 * The type argument makes a screen name without an entry in the params a type error.
 */
const { Screen } = createNativeStackNavigator<BackupConfigurationStackParams>();

/** The screens for backups and templates. Always opened with the name of a screen. */
export const BackupConfigurationStack = () => (
  <StackNavigator>
    <Screen name={Route.RESTORE_BACKUP_CONFIGURATION} getComponent={() => RestoreBackupConfiguration} />
    <Screen name={Route.EXECUTE_BACKUP_OR_CONFIGURATION} getComponent={() => ExecuteBackUpOrConfiguration} />
    <Screen name={Route.BACKUP_CONFIGURATION_IN_PROGRESS} getComponent={() => BackupConfigurationInProgress} />
    <Screen name={Route.SHOW_BACKUP_CONFIGURATION} getComponent={() => ShowBackupConfiguration} />
    <Screen name={Route.EDIT_BACKUP_CONFIGURATION} getComponent={() => EditBackupConfiguration} />
  </StackNavigator>
);
