/*
 * Draws the login form and leaves its behaviour to `useLogin`, which supplies the field values,
 * their setters, the flags and the login itself. The component adds the check of the name's format
 * and the navigation to sign-up and password recovery. Typed text goes to the hook through the
 * setters and comes back as values on the next render.
 */
import { StyleSheet, View } from 'react-native';
import { testEmail } from '../../domain/validation';
import { useTranslation } from '../../i18n/i18n';
import {
  ButtonLink,
  ButtonText,
  CheckboxText,
  Inputs,
  InputTypes,
  NotificationCard,
  PADDING,
  ScreenContainer,
  SimpleHeader,
  Text,
} from '../../ui';
import { type OnboardingStackProps, OnboardingStackScreen } from './routes';
import { useLogin } from './useLogin';

/**
 * As the first screen of the stack there is nothing to go back to, so the header gets no back
 * handler. Opened from another screen, it gets one.
 */
export const Login = ({ navigation }: OnboardingStackProps<OnboardingStackScreen.LOGIN>) => {
  const { t } = useTranslation();
  const login = useLogin();
  // Trimmed for the check alone. The field keeps the text as typed, so a space does not vanish
  // under the user's fingers.
  const name = login.username.trim();
  // `testEmail` returns true for a name that is to be marked as wrong, not for a valid one. An
  // empty name is left out, so an untouched form shows no error: "tina@" is marked, " " is not.
  const isNameWrong = !!name && testEmail(name);

  // The footer button follows `canLogIn` from the hook and not `isNameWrong`, which affects just
  // the name field. A refused login marks the password field. `canReveal` is off while the
  // password comes from storage, so a remembered password can be used but not read from the
  // screen.
  return (
    <ScreenContainer
      header={<SimpleHeader onBackPress={navigation.canGoBack() ? navigation.goBack : undefined} />}
      stickyFooter={
        <ButtonText disabled={!login.canLogIn} onPress={login.logIn} testID="login">
          {t('LOGIN.TITLE')}
        </ButtonText>
      }
      stickyFooterStyle={styles.footer}
    >
      <View style={styles.form}>
        <Text type="TEXT_H2" role="heading" onPress={login.onTitlePress} suppressHighlighting>
          {t('LOGIN.TITLE')}
        </Text>
        <View style={styles.line}>
          <Text>{t('LOGIN.SUBTITLE')}</Text>
          <ButtonLink
            darkTheme
            text={t('LOGIN.SUBTITLE_LINK')}
            onPress={() => navigation.navigate(OnboardingStackScreen.SIGNUP_USER_TYPE)}
          />
        </View>
        {login.isOffline && (
          <NotificationCard
            type="warning"
            title={t('LOGIN.LOGIN_OFFLINE_NOTIFICATION_TITLE')}
            subtitle={t('LOGIN.LOGIN_OFFLINE_NOTIFICATION_SUBTITLE')}
          />
        )}
        <Inputs
          placeholder={t('LOGIN.PLACEHOLDER_MAIL')}
          value={login.username}
          setValue={login.setUsername}
          isError={isNameWrong}
          showSupportingText={isNameWrong}
          supportingText={t('LOGIN.ERROR_MAIL')}
          autoCapitalize="none"
          autoComplete="username"
        />
        <Inputs
          type={InputTypes.PASSWORD}
          placeholder={t('LOGIN.PLACEHOLDER_PASSWORD')}
          value={login.password}
          setValue={login.setPassword}
          isError={login.isRefused}
          isLogin
          canReveal={!login.isPasswordStored}
          autoComplete="current-password"
        />
        <View style={[styles.line, styles.apart]}>
          <CheckboxText
            selected={login.isRemembered}
            text={t('LOGIN.ACCESS_REMEMBER')}
            onPress={login.toggleRemembered}
          />
          <ButtonLink
            darkTheme
            text={t('LOGIN.RECOVERY_TEXT')}
            onPress={() => navigation.navigate(OnboardingStackScreen.RECOVER_PASSWORD)}
          />
        </View>
      </View>
    </ScreenContainer>
  );
};

/**
 * The lines wrap, so a long translation moves the link or the checkbox to a new line instead of
 * squeezing it.
 */
const styles = StyleSheet.create({
  form: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: PADDING.SMALL },
  apart: { justifyContent: 'space-between' },
  footer: { paddingHorizontal: PADDING.DEFAULT },
});
