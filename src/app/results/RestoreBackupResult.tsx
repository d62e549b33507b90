/*
 * Reports whether a backup was restored to an automation, and after a failure lets the user start
 * the same restore again.
 */
import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import type { ResultsStackScreen } from '../navigation/routes';
import { ConfigurationDone } from './ConfigurationDone';
import { ConfigurationFailed } from './ConfigurationFailed';

export const RestoreBackupResult = ({ route }: ResultsStackProps<ResultsStackScreen.RESTORE_BACKUP_RESULT>) => {
  const { t } = useTranslation();
  // The rest of the parameters goes into the task, so a retry opens the progress screen with the
  // same automation, `type` and `id`, for example `RESTORE_BACKUP` and 5.
  const { isError, backupId, ...automation } = route.params;

  return isError ? (
    <ConfigurationFailed
      title={t('RESTORE_BACKUP_RESULT.ERROR.TITLE')}
      subtitle={t('RESTORE_BACKUP_RESULT.ERROR.SUBTITLE')}
      task={{ type: 'RESTORE_BACKUP', id: backupId, ...automation }}
    />
  ) : (
    <ConfigurationDone
      title={t('RESTORE_BACKUP_RESULT.SUCCESS.TITLE')}
      subtitle={t('RESTORE_BACKUP_RESULT.SUCCESS.SUBTITLE')}
      {...automation}
    />
  );
};
