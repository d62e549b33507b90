/*
 * Asks for the e-mail address of a forgotten password and requests the reset mail for it. The
 * typed text is trimmed, checked and handed to useResetPassword, whose outcome decides what
 * follows: the next screen, an error at the field, or nothing more than the toast that the hook
 * has already opened.
 */
import { useState } from 'react';
import { testEmail } from '../../../domain/validation';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs } from '../../../ui';
import { OnboardingStepLayout } from '../OnboardingStepLayout';
import { type OnboardingStackProps, OnboardingStackScreen } from '../routes';
import { RecoverPasswordFrame } from './RecoverPasswordFrame';
import { useResetPassword } from './useResetPassword';

export const RecoverPassword = ({ navigation }: OnboardingStackProps<OnboardingStackScreen.RECOVER_PASSWORD>) => {
  const { t } = useTranslation();
  const resetPassword = useResetPassword();
  const [typed, setTyped] = useState('');
  // Keeps the refused address itself instead of a flag, so the error disappears once the text
  // differs and comes back if the same address is typed again. It starts as undefined, which
  // equals no string, so an untouched field is not taken for an unknown address.
  const [unknownEmail, setUnknownEmail] = useState<string>();
  const email = typed.trim();
  const isUnknown = email === unknownEmail;
  // testEmail returns true for a wrong address, not for a valid one. The flag also disables the
  // button, while the error text stays hidden as long as the field is empty.
  const isWrong = testEmail(email);

  const send = async () => {
    const outcome = await resetPassword(email);
    // The trimmed address travels as a parameter because the next screen displays it and can
    // request the mail for it again. The outcome 'failed' needs no branch, since the hook has
    // reported it.
    if (outcome === 'sent') navigation.navigate(OnboardingStackScreen.RECOVER_PASSWORD_SENT, { email });
    else if (outcome === 'refused') setUnknownEmail(email);
  };

  return (
    <RecoverPasswordFrame step={1} button={{ text: t('GLOBAL.SEND'), disabled: isWrong, onPress: send }}>
      <OnboardingStepLayout title={t('FORGOT_PASSWORD.SUBTITLE')} subtitle={t('FORGOT_PASSWORD.DESCRIPTION')}>
        <Inputs
          placeholder={t('LOGIN.PLACEHOLDER_MAIL')}
          value={typed}
          setValue={setTyped}
          isError={isWrong || isUnknown}
          showSupportingText={!!email && (isWrong || isUnknown)}
          supportingText={t(isUnknown ? 'FORGOT_PASSWORD.EMAIL_NOT_REGISTRED' : 'GLOBAL.ERROR_MAIL')}
          autoComplete="email"
        />
      </OnboardingStepLayout>
    </RecoverPasswordFrame>
  );
};
