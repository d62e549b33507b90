/*
 * Confirms that the reset mail has been requested, names the address and offers to request it
 * again. The address comes from the route and stays the same for the life of the screen, while the
 * outcome of a repeated request appears only in toasts. The main button leads to the login and
 * does not depend on those requests.
 */
import { StyleSheet, View } from 'react-native';
import { useHelperToast } from '../../../app/toasts';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonLink, PADDING, Text } from '../../../ui';
import { OnboardingStepLayout } from '../OnboardingStepLayout';
import { type OnboardingStackProps, OnboardingStackScreen } from '../routes';
import { RecoverPasswordFrame } from './RecoverPasswordFrame';
import { useResetPassword } from './useResetPassword';

export const RecoverPasswordSent = ({
  navigation,
  route,
}: OnboardingStackProps<OnboardingStackScreen.RECOVER_PASSWORD_SENT>) => {
  const { t } = useTranslation();
  const { open, genericErrorToast } = useHelperToast();
  const resetPassword = useResetPassword();
  // RecoverPassword has already trimmed this address and got 'sent' for it, so it is used here
  // without another check.
  const { email } = route.params;

  // There is no input field here to mark, so a refusal becomes a generic toast. For 'failed'
  // nothing is done, because useResetPassword has already opened its own toast and a second one
  // would report the same failure twice.
  const sendAgain = async () => {
    const outcome = await resetPassword(email);
    if (outcome === 'sent') open({ type: 'success', title: 'FORGOT_PASSWORD.SEND_EMAIL.RESEND_SUCCESS' });
    else if (outcome === 'refused') genericErrorToast();
  };

  // The address is a text nested in the instructions, so it wraps with them as one paragraph and
  // takes over their centring.
  return (
    <RecoverPasswordFrame
      step={2}
      button={{ text: t('LOGIN.TITLE'), onPress: () => navigation.navigate(OnboardingStackScreen.LOGIN) }}
    >
      <OnboardingStepLayout
        title={t('FORGOT_PASSWORD.SEND_EMAIL.TITLE')}
        subtitle={t('FORGOT_PASSWORD.SEND_EMAIL.SUBTITLE', { mail: email })}
      >
        <Text customStyle={styles.centred}>{t('FORGOT_PASSWORD.SEND_EMAIL.DESCRIPTION')}</Text>
        <Text customStyle={styles.centred}>
          {t('FORGOT_PASSWORD.SEND_EMAIL.INSTRUCTIONS')}
          <Text type="TEXT_L8">{email}</Text>
        </Text>
        <View style={styles.again}>
          <Text>{t('FORGOT_PASSWORD.SEND_EMAIL.MAIL_NOT_RECEIVED')}</Text>
          <ButtonLink darkTheme text={t('FORGOT_PASSWORD.SEND_EMAIL.SEND_AGAIN')} onPress={sendAgain} />
        </View>
      </OnboardingStepLayout>
    </RecoverPasswordFrame>
  );
};

/**
 * The wrap lets the link drop below the question when a translation is too long for one row.
 */
const styles = StyleSheet.create({
  centred: { textAlign: 'center' },
  again: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: PADDING.SMALL },
});
