/*
 * Closes the sign-up with a screen about the verification mail. The state and the actions come
 * from useMailVerification, and this component just decides what to show for them. An accepted
 * sign-up gets the confirmation with the address, any other an error card, and both offer the link
 * to send the mail again and the button to the login.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../../i18n/i18n';
import {
  ButtonLink,
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  NotificationCard,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../../ui';
import { OnboardingStepLayout } from '../OnboardingStepLayout';
import type { OnboardingStackProps, OnboardingStackScreen } from '../routes';
import { useMailVerification } from './useMailVerification';

export const SignupMailVerification = (props: OnboardingStackProps<OnboardingStackScreen.SIGNUP_MAIL_VERIFICATION>) => {
  const { t } = useTranslation();
  // The hook gets the whole props, and so both the route parameters and the navigation.
  // `isAccepted` is taken from its result and not from the route, so the hook has the last word on
  // which version is shown.
  const { mail, isAccepted, isResent, sendAgain, goToLogin } = useMailVerification(props);

  // The two flags are evaluated separately: `isResent` adds the success card below whichever part
  // `isAccepted` has chosen. The sentence before the link also depends on `isAccepted`, while the
  // link calls the same `sendAgain` in both cases.
  return (
    <ScreenContainer
      header={<SimpleHeader />}
      stickyFooter={
        <ButtonText onPress={goToLogin} style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}>
          {t('SIGNUP.MAIL_VERIFICATION.BUTTON')}
        </ButtonText>
      }
    >
      {isAccepted ? (
        <OnboardingStepLayout
          title={t('SIGNUP.MAIL_VERIFICATION.TITLE')}
          subtitle={t('SIGNUP.MAIL_VERIFICATION.SUBTITLE', { mail })}
        />
      ) : (
        <NotificationCard type="error" title={t('SIGNUP.MAIL_VERIFICATION.ERROR_ON_SIGNUP')} style={styles.notice} />
      )}
      {isResent && (
        <NotificationCard
          type="success"
          title={t('SIGNUP.MAIL_VERIFICATION.RESEND_BANNER_TITLE')}
          subtitle={t('SIGNUP.MAIL_VERIFICATION.RESEND_BANNER_SUBTITLE', { mail })}
          style={styles.notice}
        />
      )}
      <View style={styles.again}>
        <Text>
          {t(isAccepted ? 'SIGNUP.MAIL_VERIFICATION.FOOTER_TEXT' : 'SIGNUP.MAIL_VERIFICATION.FOOTER_TEXT_ERROR')}
        </Text>
        <ButtonLink darkTheme text={t('SIGNUP.MAIL_VERIFICATION.FOOTER_LINK')} onPress={sendAgain} />
      </View>
    </ScreenContainer>
  );
};

/**
 * The cards need a margin of their own because they lie outside OnboardingStepLayout, whose body
 * brings its padding along.
 */
const styles = StyleSheet.create({
  notice: { margin: PADDING.DEFAULT },
  again: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', padding: PADDING.DEFAULT },
});
