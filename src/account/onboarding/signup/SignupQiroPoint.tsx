/*
 * Shows the chosen point of sale in a select field as one step of the sign-up. The component only
 * reads the data: a press goes to useHeadquarters, and QiroStoreLocation stores the choice. Until
 * then the value is undefined and the field has just its placeholder.
 */
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes } from '../../../ui';
import { SignupStep } from './SignupStep';
import { useHeadquarters } from './useHeadquarters';
import { useSignupData } from './useSignupData';

export const SignupQiroPoint = () => {
  const { t } = useTranslation();
  const { data } = useSignupData();
  const { chooseHeadquarter } = useHeadquarters();

  return (
    <SignupStep title={t('SIGNUP.QIRO_POINT_LOCATION.TITLE')}>
      <Inputs
        type={InputTypes.SELECT}
        placeholder={t('SIGNUP.QIRO_POINT_LOCATION.PLACEHOLDER')}
        value={data.headquarter?.Description}
        onPress={chooseHeadquarter}
      />
    </SignupStep>
  );
};
