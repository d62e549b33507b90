import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonText, Text } from '../../../ui';
import type { VykaStackProps } from '../routes';
import { NumberedList } from './NumberedList';
import { OnboardingStep, toNextStep } from './OnboardingStep';

const STEPS = [1, 2, 3] as const;
const STEPS_WITH_RESET = [0, ...STEPS] as const;

/** Explains the steps that follow. */
export const OnboardingFirstStep = ({
  navigation,
  route: { params },
}: VykaStackProps<VykaStackScreen.ONBOARDING_FIRST_STEP>) => {
  const { t } = useTranslation();
  const list = (params.needToResetToDefault ? STEPS_WITH_RESET : STEPS).map((step) => ({
    title: t(`VYKA_ONBOARDING_FIRST_STEP.LIST.TITLE_${step}`),
    description: t(`VYKA_ONBOARDING_FIRST_STEP.LIST.DESCRIPTION_${step}`),
  }));

  const proceed = () =>
    navigation.navigate(
      params.needToResetToDefault ? VykaStackScreen.RESET_TO_DEFAULT : VykaStackScreen.ONBOARDING_SECOND_STEP,
      toNextStep(params),
    );

  return (
    <OnboardingStep
      params={params}
      ownStep={1}
      footer={<ButtonText onPress={proceed}>{t('GLOBAL.CONTINUE')}</ButtonText>}
    >
      <Text type="TEXT_H4" role="heading">
        {t('VYKA_ONBOARDING_FIRST_STEP.DESCRIPTION')}
      </Text>
      <NumberedList list={list} />
    </OnboardingStep>
  );
};
