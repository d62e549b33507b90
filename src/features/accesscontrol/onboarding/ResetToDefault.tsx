import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { OnboardingStep, toNextStep } from './OnboardingStep';
import { ResetToDefaultTip } from './ResetToDefaultTip';

/** Instructions to reset a gateway that still belongs to somebody else. */
export const ResetToDefault = ({ navigation, route: { params } }: VykaStackProps<VykaStackScreen.RESET_TO_DEFAULT>) => {
  const { t } = useTranslation();
  const proceed = () => navigation.navigate(VykaStackScreen.ONBOARDING_SECOND_STEP, toNextStep(params));

  return (
    <OnboardingStep
      params={params}
      ownStep={2}
      footer={<ButtonText onPress={proceed}>{t('GLOBAL.CONTINUE')}</ButtonText>}
    >
      <ResetToDefaultTip />
    </OnboardingStep>
  );
};
