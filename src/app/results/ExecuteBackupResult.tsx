/*
 * Confirms that a backup was made and hands the route's parameters to `ConfigurationDone`, which
 * offers the way on.
 */
import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import type { ResultsStackScreen } from '../navigation/routes';
import { ConfigurationDone } from './ConfigurationDone';

export const ExecuteBackupResult = ({ route }: ResultsStackProps<ResultsStackScreen.EXECUTE_BACKUP_RESULT>) => {
  const { t } = useTranslation();

  // Title and subtitle come after the spread, so a route parameter cannot replace them.
  return (
    <ConfigurationDone
      {...route.params}
      title={t('EXECUTE_BACKUP_RESULT.SUCCESS.TITLE')}
      subtitle={t('EXECUTE_BACKUP_RESULT.SUCCESS.SUBTITLE')}
    />
  );
};
