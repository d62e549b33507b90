/*
 * Drives the screen that shows the result of the sign-up and lets the user send the request again.
 * Whether the sign-up was accepted is kept in the route's parameters, so a later attempt can
 * change it without opening another screen. The address comes from the sign-up data in the store.
 */
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { getSupportLink } from '../../../app/externalLinks';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { onBackKey } from '../../../platform/backKey';
import { GenericDrawer, useBottomSheet } from '../../../ui';
import { getSignupData } from '../../auth.selectors';
import { type OnboardingStackProps, OnboardingStackScreen } from '../routes';
import { useSendSignUp } from './useSendSignUp';

export const useMailVerification = ({
  navigation,
  route,
}: OnboardingStackProps<OnboardingStackScreen.SIGNUP_MAIL_VERIFICATION>) => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const language = useAppSelector(settingsSelectors.getRealAppLanguageCode);
  const mail = useAppSelector((state) => getSignupData(state).email);
  const sendSignUp = useSendSignUp();
  const [isResent, setIsResent] = useState(false);
  const { isAccepted } = route.params;
  // The back key does nothing here: going back would allow the user to request the same account again.
  useFocusEffect(useCallback(() => onBackKey(() => true), []));

  // Called from the drawer of `tellFailure`, which is therefore closed before the support page
  // opens.
  const openSupport = () => {
    close();
    navigation.navigate(OnboardingStackScreen.WEBVIEW, {
      title: t('HEADERS.TITLE_ASSISTANCE'),
      link: getSupportLink(language, true),
    });
  };

  const tellFailure = () =>
    open({
      content: (
        <GenericDrawer
          title={t('SIGNUP.RESEND_MAIL_ERROR_DRAWER.TITLE')}
          description={t('SIGNUP.RESEND_MAIL_ERROR_DRAWER.SUBTITLE')}
          buttonText={t('SIGNUP.RESEND_MAIL_ERROR_DRAWER.BUTTON')}
          onButtonPress={openSupport}
        />
      ),
    });

  // `isAccepted` still describes the attempt before this one. After an accepted sign-up, the
  // request only repeats the e-mail, so an outcome other than `accepted`, even `addressInUse`,
  // opens the failure drawer and the screen stays as it is. After a failed one, this is a new
  // attempt, handled like the one in `SignupTerms`.
  const sendAgain = async () => {
    const outcome = await sendSignUp();
    if (isAccepted) {
      setIsResent(outcome === 'accepted');
      if (outcome !== 'accepted') tellFailure();
    } else if (outcome === 'addressInUse') {
      navigation.navigate(OnboardingStackScreen.SIGNUP_CREATE_ACCOUNT, { takenEmail: mail });
    } else {
      navigation.setParams({ isAccepted: outcome === 'accepted' });
    }
  };

  return {
    mail,
    isAccepted,
    isResent,
    sendAgain,
    // `reset` leaves the login as the only route. The steps below this screen unmount, which
    // clears the entered data, and the user cannot go back to them.
    goToLogin: () => navigation.reset({ index: 0, routes: [{ name: OnboardingStackScreen.LOGIN }] }),
  };
};
