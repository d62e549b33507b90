/*
 * Declares the screens for welcome, login, password recovery and sign-up in one native stack. The
 * stored first-logout flag decides whether the splash page or the login form comes first, and a
 * change of the flag resets the stack. The order of the remaining screens has no such effect, as
 * they are reached by name.
 */
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { StackNavigator } from '../../app/navigation/StackNavigator';
import { useAppSelector } from '../../app/storeHooks';
import { WebViewScreen } from '../../ui/screen/WebViewScreen';
import { getIsFirstLogout } from '../auth.selectors';
import { Login } from './Login';
import { RecoverPassword } from './recoverPassword/RecoverPassword';
import { RecoverPasswordSent } from './recoverPassword/RecoverPasswordSent';
import { type OnboardingStackParams, OnboardingStackScreen } from './routes';
import { SplashPage } from './SplashPage';
import { SignupAnagraphicData } from './signup/SignupAnagraphicData';
import { SignupCompanyName } from './signup/SignupCompanyName';
import { SignupCreateAccount } from './signup/SignupCreateAccount';
import { SignupMailVerification } from './signup/SignupMailVerification';
import { SignupQiroPoint } from './signup/SignupQiroPoint';
import { SignupTerms } from './signup/SignupTerms';
import { SignupUserType } from './signup/SignupUserType';

/**
 * Typed with the stack's parameter list, so a screen name that is not in it fails to compile.
 */
const { Group, Screen } = createNativeStackNavigator<OnboardingStackParams>();

/**
 * Turns off the swipe back on the mail verification screen, so the user does not slip back into
 * the finished sign-up steps.
 */
const NO_WAY_BACK = { gestureEnabled: false };

/** The screens for a user who is not signed in. */
export const OnboardingStack = () => {
  // True at a fresh start, which puts the splash page first. A logout makes it false, which puts
  // the login form first.
  const isFirstLogout = useAppSelector(getIsFirstLogout);
  // The same element is placed either before or after the splash page, since a stack without an
  // initial route opens on its first declared screen. Exactly one of the two conditions below
  // holds, so the login is declared once and can be navigated to in both cases.
  const login = <Screen name={OnboardingStackScreen.LOGIN} getComponent={() => Login} />;

  // Reordering the screens alone would not move a stack that is already open, so the flag also
  // serves as the group's key. It becomes a string because `navigationKey` takes one. A screen
  // declared outside this group would not be reset with the others.
  return (
    <StackNavigator>
      {/* When `navigationKey` changes, the stack opens again on its first screen. */}
      <Group navigationKey={String(isFirstLogout)}>
        {!isFirstLogout && login}
        <Screen name={OnboardingStackScreen.SPLASH_PAGE} getComponent={() => SplashPage} />
        {isFirstLogout && login}
        <Screen name={OnboardingStackScreen.RECOVER_PASSWORD} getComponent={() => RecoverPassword} />
        <Screen name={OnboardingStackScreen.RECOVER_PASSWORD_SENT} getComponent={() => RecoverPasswordSent} />
        <Screen name={OnboardingStackScreen.SIGNUP_USER_TYPE} getComponent={() => SignupUserType} />
        <Screen name={OnboardingStackScreen.SIGNUP_CREATE_ACCOUNT} getComponent={() => SignupCreateAccount} />
        <Screen name={OnboardingStackScreen.SIGNUP_ANAGRAPHIC_DATA} getComponent={() => SignupAnagraphicData} />
        <Screen name={OnboardingStackScreen.SIGNUP_COMPANY_NAME} getComponent={() => SignupCompanyName} />
        <Screen name={OnboardingStackScreen.SIGNUP_QIRO_POINT} getComponent={() => SignupQiroPoint} />
        <Screen name={OnboardingStackScreen.SIGNUP_TERMS} getComponent={() => SignupTerms} />
        <Screen
          name={OnboardingStackScreen.SIGNUP_MAIL_VERIFICATION}
          getComponent={() => SignupMailVerification}
          options={NO_WAY_BACK}
        />
        <Screen name={OnboardingStackScreen.WEBVIEW} getComponent={() => WebViewScreen} />
      </Group>
    </StackNavigator>
  );
};
