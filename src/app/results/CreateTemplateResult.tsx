import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import type { ResultsStackScreen } from '../navigation/routes';
import { ConfigurationDone } from './ConfigurationDone';

export const CreateTemplateResult = ({ route }: ResultsStackProps<ResultsStackScreen.CREATE_TEMPLATE_RESULT>) => {
  const { t } = useTranslation();

  return (
    <ConfigurationDone
      {...route.params}
      title={t('CREATE_TEMPLATE_RESULT.SUCCESS.TITLE')}
      subtitle={t('CREATE_TEMPLATE_RESULT.SUCCESS.SUBTITLE')}
    />
  );
};
