import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { OnboardingStepStyles } from '../../../account/onboarding/OnboardingStepLayout';
import { DEFAULT_BUTTON_STICKY_VIEW_STYLE, ProgressHeader, ScreenContainer } from '../../../ui';
import type { OnboardingParams } from '../routes';

/** The number of screens that the onboarding has, which is also the number of its last step */
export const ownStepsOf = ({ needToResetToDefault }: OnboardingParams) => (needToResetToDefault ? 3 : 2);

export const toNextStep = (params: OnboardingParams): OnboardingParams =>
  params.step === undefined ? params : { ...params, step: params.step + 1 };

interface OnboardingStepProps {
  params: OnboardingParams;
  /** The number of this step within the onboarding. In a longer flow the header shows `params.step` instead. */
  ownStep: number;
  footer: ReactNode;
  children: ReactNode;
}

export const OnboardingStep = ({ params, ownStep, footer, children }: OnboardingStepProps) => {
  const { goBack } = useNavigation();

  return (
    <ScreenContainer
      header={
        <ProgressHeader
          step={params.step ?? ownStep}
          totalStep={params.totalStep || ownStepsOf(params)}
          hasAbortButton={false}
          onPressBack={goBack}
        />
      }
      stickyFooter={footer}
      stickyFooterStyle={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
    >
      <View style={OnboardingStepStyles.body}>{children}</View>
    </ScreenContainer>
  );
};
