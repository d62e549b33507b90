/*
 * Defines the screens of the onboarding stack and the parameters that each one takes, so that the
 * compiler checks navigation calls and screen props against a single table. Screens type their
 * props with OnboardingStackProps, and code that gets its navigation from a hook uses
 * OnboardingStackNavigation.
 */
import type { NativeStackNavigationProp, NativeStackScreenProps } from '@react-navigation/native-stack';

/**
 * The values are the route names used at run time, so the navigator has to register its screens
 * under the same strings.
 */
export enum OnboardingStackScreen {
  SPLASH_PAGE = 'SplashPage',
  LOGIN = 'Login',
  RECOVER_PASSWORD = 'RecoverPassword',
  RECOVER_PASSWORD_SENT = 'RecoverPasswordSent',
  SIGNUP_USER_TYPE = 'SignupUserType',
  SIGNUP_CREATE_ACCOUNT = 'SignupCreateAccount',
  SIGNUP_ANAGRAPHIC_DATA = 'SignupAnagraphicData',
  SIGNUP_COMPANY_NAME = 'SignupCompanyName',
  SIGNUP_QIRO_POINT = 'SignupQiroPoint',
  SIGNUP_TERMS = 'SignupTerms',
  SIGNUP_MAIL_VERIFICATION = 'SignupMailVerification',
  WEBVIEW = 'Webview',
}

/**
 * Each screen needs an entry, and undefined stands for a screen without parameters. This has to
 * stay a type alias: an interface has no implicit index signature and would not fit the parameter
 * list that React Navigation expects.
 */
export type OnboardingStackParams = {
  [OnboardingStackScreen.SPLASH_PAGE]: undefined;
  [OnboardingStackScreen.LOGIN]: undefined;
  [OnboardingStackScreen.RECOVER_PASSWORD]: undefined;
  /**
   * The address is required, so the screen can read `route.params.email` without a guard.
   */
  [OnboardingStackScreen.RECOVER_PASSWORD_SENT]: { email: string };
  [OnboardingStackScreen.SIGNUP_USER_TYPE]: undefined;
  /** `takenEmail` is the address that the cloud refused because another account has it. */
  [OnboardingStackScreen.SIGNUP_CREATE_ACCOUNT]: { takenEmail?: string } | undefined;
  [OnboardingStackScreen.SIGNUP_ANAGRAPHIC_DATA]: undefined;
  [OnboardingStackScreen.SIGNUP_COMPANY_NAME]: undefined;
  [OnboardingStackScreen.SIGNUP_QIRO_POINT]: undefined;
  [OnboardingStackScreen.SIGNUP_TERMS]: undefined;
  /**
   * With false, the screen shows an error card in place of the confirmation.
   */
  [OnboardingStackScreen.SIGNUP_MAIL_VERIFICATION]: { isAccepted: boolean };
  [OnboardingStackScreen.WEBVIEW]: { title: string; link: string };
};

/**
 * Naming the screen narrows `route.params`: RECOVER_PASSWORD_SENT gives an object with `email`,
 * LOGIN gives undefined.
 */
export type OnboardingStackProps<Screen extends OnboardingStackScreen> = NativeStackScreenProps<
  OnboardingStackParams,
  Screen
>;

export type OnboardingStackNavigation = NativeStackNavigationProp<OnboardingStackParams>;
