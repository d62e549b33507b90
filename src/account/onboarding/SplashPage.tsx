/*
 * Shows the welcome screen with two ways on, the login and the start of the sign-up, while the
 * start-up and the automatic login run through their hooks. The result of the start-up feeds the
 * automatic login, and nothing on the screen depends on either of them.
 */
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import { ButtonLink, ButtonText, COLORS, Icon, PADDING, ScreenContainer, Text } from '../../ui';
import { type OnboardingStackProps, OnboardingStackScreen } from './routes';
import { useAutoLogin } from './useAutoLogin';
import { useStartUp } from './useStartUp';

export const SplashPage = ({ navigation }: OnboardingStackProps<OnboardingStackScreen.SPLASH_PAGE>) => {
  const { t } = useTranslation();
  // The argument is evaluated first, so useStartUp runs before useAutoLogin in every render. Both
  // hooks are called unconditionally, as React requires. A change of the start-up result reaches
  // the automatic login as `isReady` with the next render.
  useAutoLogin({ isReady: useStartUp() });

  // Both buttons work from the first render and do not wait for the start-up. Navigating on in a
  // native stack leaves this screen mounted underneath, so its hooks stay active while the user is
  // already on the next screen.
  return (
    <ScreenContainer
      stickyFooter={
        <View style={styles.choices}>
          <ButtonText onPress={() => navigation.navigate(OnboardingStackScreen.LOGIN)}>
            {t('SPLASH_PAGE.BUTTON')}
          </ButtonText>
          <View style={styles.link}>
            <ButtonLink
              darkTheme
              text={t('SPLASH_PAGE.SUBTITLE_LINK')}
              onPress={() => navigation.navigate(OnboardingStackScreen.SIGNUP_USER_TYPE)}
            />
          </View>
        </View>
      }
    >
      <View style={styles.welcome}>
        <View style={styles.sign}>
          <Icon name="cancello" size={72} color="white" />
        </View>
        <Text type="TEXT_H2" role="heading" customStyle={styles.title}>
          {t('SPLASH_PAGE.TITLE')}
        </Text>
      </View>
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({
  welcome: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: PADDING.DEFAULT },
  sign: { padding: 24, borderRadius: 32, backgroundColor: COLORS.BG_QIRO },
  title: { textAlign: 'center' },
  choices: { gap: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT },
  link: { alignItems: 'center' },
});
