/*
 * Confirms a resent transfer email with the contact's address and leads back to the installation.
 */
import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import { MainStackScreen, type ResultsStackScreen } from '../navigation/routes';
import { SuccessPage } from './SuccessPage';

export const EmailTransferResendResult = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.EMAIL_TRANSFER_RESEND_RESULT>) => {
  const { t } = useTranslation();
  const { siteId, contact } = route.params;

  // When the details of this site are already open below, the button returns to them instead of
  // adding a second copy.
  return (
    <SuccessPage
      title={t('EMAIL_TRANFER_RESEND_RESULT.TITLE')}
      subtitle={t('EMAIL_TRANFER_RESEND_RESULT.DESCRIPTION', { email: contact.email })}
      textButton={t('EMAIL_TRANFER_RESEND_RESULT.BUTTON')}
      onPress={() => navigation.navigate(MainStackScreen.INSTALLATION_DETAILS, { siteId })}
    />
  );
};
