import { useTranslation } from '../../i18n/i18n';
import { routesToInstallation, useRebuiltStack } from '../navigation/mainStackRoutes';
import type { ResultsStackProps } from '../navigation/routeParams';
import type { ResultsStackScreen } from '../navigation/routes';
import { SuccessPage } from './SuccessPage';

export const CreateTicketResult = ({ route }: ResultsStackProps<ResultsStackScreen.CREATE_TICKET_RESULT>) => {
  const { t } = useTranslation();
  const rebuildStack = useRebuiltStack();
  const { siteId, email } = route.params;

  return (
    <SuccessPage
      title={t('CREATE_TICKET_RESULT.TITLE')}
      subtitle={t('CREATE_TICKET_RESULT.DESCRIPTION', { email })}
      textButton={t('CREATE_TICKET_RESULT.BUTTON')}
      onPress={() => rebuildStack(routesToInstallation({ siteId }))}
    />
  );
};
