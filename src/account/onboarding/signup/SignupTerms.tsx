/*
 * Shows the consents of the sign-up as checkboxes, keeps the answers in the shared sign-up data
 * and sends the sign-up when the user goes on. The outcome of that request decides which screen
 * follows.
 */
import { useEnvironment } from '../../../app/environment/useEnvironment';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { type OnboardingStackProps, OnboardingStackScreen } from '../routes';
import { ConsentCheckbox } from './ConsentCheckbox';
import { CONSENTS, isGiven, toggled } from './consents';
import { SignupStep } from './SignupStep';
import { useSendSignUp } from './useSendSignUp';
import { useSignupData } from './useSignupData';

export const SignupTerms = ({ navigation }: OnboardingStackProps<OnboardingStackScreen.SIGNUP_TERMS>) => {
  const { t } = useTranslation();
  const { qiroLinkBaseUrl } = useEnvironment();
  const language = useAppSelector(settingsSelectors.getRealAppLanguageCode);
  const { data, change } = useSignupData();
  const sendSignUp = useSendSignUp();

  // Replaces the default action of the next button, because the next screen depends on the answer.
  // `accepted` and `failed` both lead to the mail screen, which tells them apart by `isAccepted`.
  const finish = async () => {
    const outcome = await sendSignUp();
    if (outcome === 'addressInUse') {
      navigation.navigate(OnboardingStackScreen.SIGNUP_CREATE_ACCOUNT, { takenEmail: data.email });
    } else {
      const isAccepted = outcome === 'accepted';
      navigation.navigate(OnboardingStackScreen.SIGNUP_MAIL_VERIFICATION, { isAccepted });
    }
  };

  // `toggled` writes an entry for each consent, not only for the tapped one. A first tap on
  // consent 2 stores 2 as `accepted` and 1, 3 and 4 as `not_accepted`. The next button stays
  // disabled until 1, 2 and 3 are accepted, whatever the answer to 4 is.
  return (
    <SignupStep
      title={t('SIGNUP.TERMS_AND_CONDITION.TITLE')}
      isComplete={CONSENTS.every((consent) => !consent.isRequired || isGiven(data.userTerms, consent))}
      onNextPress={finish}
    >
      {CONSENTS.map((consent) => (
        <ConsentCheckbox
          key={consent.Id}
          text={consent.text}
          isGiven={isGiven(data.userTerms, consent)}
          onPress={() => change({ userTerms: toggled(data.userTerms, consent) })}
          onLinkPress={() =>
            navigation.navigate(OnboardingStackScreen.WEBVIEW, {
              title: t('SIGNUP.TERMS_AND_CONDITION.TITLE'),
              link: qiroLinkBaseUrl + consent.pageOf?.(language, data.type === 'technician'),
            })
          }
        />
      ))}
    </SignupStep>
  );
};
