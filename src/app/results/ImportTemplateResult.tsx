/*
 * Reports the import of a template into an automation, either as a success or as a failure that
 * describes the same task to `ConfigurationFailed`.
 */
import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import type { ResultsStackScreen } from '../navigation/routes';
import { ConfigurationDone } from './ConfigurationDone';
import { ConfigurationFailed } from './ConfigurationFailed';

export const ImportTemplateResult = ({ route }: ResultsStackProps<ResultsStackScreen.IMPORT_TEMPLATE_RESULT>) => {
  const { t } = useTranslation();
  // The template's id matters only after a failure, where it becomes the task's `id`. The
  // remaining parameters go to both pages.
  const { isError, templateId, ...automation } = route.params;

  return isError ? (
    <ConfigurationFailed
      title={t('IMPORT_TEMPLATE_RESULT.ERROR.TITLE')}
      subtitle={t('IMPORT_TEMPLATE_RESULT.ERROR.SUBTITLE')}
      task={{ type: 'IMPORT_TEMPLATE', id: templateId, ...automation }}
    />
  ) : (
    <ConfigurationDone
      title={t('IMPORT_TEMPLATE_RESULT.SUCCESS.TITLE')}
      subtitle={t('IMPORT_TEMPLATE_RESULT.SUCCESS.SUBTITLE')}
      {...automation}
    />
  );
};
