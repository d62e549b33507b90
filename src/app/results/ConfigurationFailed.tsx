import { useNavigation } from '@react-navigation/native';
import type { Customer } from '../../domain/records/people';
import { useTranslation } from '../../i18n/i18n';
import { BackupConfigurationStackScreen } from '../navigation/featureRoutes';
import type { MainStackNavigation } from '../navigation/routeParams';
import { MainStackScreen } from '../navigation/routes';
import { OperationFailed } from './OperationFailed';

interface ConfigurationFailedProps {
  title: string;
  subtitle: string;
  /** The parameters with which the task can be started again */
  task: {
    type: 'RESTORE_BACKUP' | 'IMPORT_TEMPLATE';
    /** The identifier of the backup or template */
    id: number;
    deviceId: number;
    impersonificationUser?: Customer;
  };
}

export const ConfigurationFailed = ({ task, ...texts }: ConfigurationFailedProps) => {
  const { t } = useTranslation();
  const { replace } = useNavigation<MainStackNavigation>();

  const retry = () =>
    replace(MainStackScreen.BACKUP_CONFIGURATION_STACK, {
      screen: BackupConfigurationStackScreen.BACKUP_CONFIGURATION_IN_PROGRESS,
      params: task,
    });

  return (
    <OperationFailed {...texts} helper={false} textButton={t('GLOBAL.RETRY')} iconLeftBtn="retry" onPress={retry} />
  );
};
