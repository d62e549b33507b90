/*
 * Asks for the company name as one step of the sign-up and stores each change at once. It passes
 * no `isComplete`, so how an empty name affects going on is decided by the default in SignupStep.
 */
import { useTranslation } from '../../../i18n/i18n';
import { Inputs } from '../../../ui';
import { SignupStep } from './SignupStep';
import { useSignupData } from './useSignupData';

export const SignupCompanyName = () => {
  const { t } = useTranslation();
  const { data, change } = useSignupData();

  return (
    <SignupStep title={t('SIGNUP.COMPANY_NAME.TITLE')}>
      <Inputs
        placeholder={t('SIGNUP.COMPANY_NAME.PLACEHOLDER')}
        value={data.companyName}
        setValue={(companyName) => change({ companyName })}
        autoCapitalize="words"
        autoComplete="organization"
      />
    </SignupStep>
  );
};
