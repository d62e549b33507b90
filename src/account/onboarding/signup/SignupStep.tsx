import { useNavigation, useRoute } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { useTranslation } from '../../../i18n/i18n';
import {
  BOTTOM_SHEET_ID,
  ButtonText,
  DEFAULT_BUTTON_STICKY_VIEW_STYLE,
  GenericDrawer,
  ProgressHeader,
  ScreenContainer,
  useBottomSheet,
} from '../../../ui';
import { OnboardingStepLayout } from '../OnboardingStepLayout';
import { type OnboardingStackNavigation, OnboardingStackScreen } from '../routes';
import { placeOf } from './signupSteps';
import { useSignupData } from './useSignupData';

/**
 * Asks before it aborts the sign-up and returns to the screen where the sign-up was started. `SignupUserType`, the
 * first step, clears the entered data when it unmounts.
 */
const useAbort = () => {
  const { t } = useTranslation();
  const { open, close } = useBottomSheet();
  const { getState, pop } = useNavigation<OnboardingStackNavigation>();

  const abort = () => {
    close();
    const { routes } = getState();
    pop(routes.length - routes.findIndex(({ name }) => name === OnboardingStackScreen.SIGNUP_USER_TYPE));
  };

  return () =>
    open({
      id: BOTTOM_SHEET_ID.GENERIC_CONFIRM,
      content: (
        <GenericDrawer
          title={t('SIGNUP.ABORT_DRAWER.TITLE')}
          description={t('SIGNUP.ABORT_DRAWER.SUBTITLE')}
          buttonText={t('SIGNUP.ABORT_DRAWER.BUTTON_CONTINUE')}
          onButtonPress={close}
          linkText={t('SIGNUP.ABORT_DRAWER.BUTTON_ABORT')}
          onLinkPress={abort}
        />
      ),
    });
};

interface SignupStepProps {
  title: string;
  /** Whether the user may go on to the next step. */
  isComplete?: boolean;
  /** Replaces the default action of the next button. */
  onNextPress?: () => void;
  /** Replaces the next button. */
  footer?: ReactNode;
  children: ReactNode;
}

/** The frame of a step of the sign-up. */
export const SignupStep = ({ title, isComplete = true, onNextPress, footer, children }: SignupStepProps) => {
  const { t } = useTranslation();
  const { goBack, navigate } = useNavigation<OnboardingStackNavigation>();
  const { name } = useRoute();
  const { data } = useSignupData();
  const abort = useAbort();
  const { step, totalStep, next } = placeOf(name, data.type);

  return (
    <ScreenContainer
      header={<ProgressHeader step={step} totalStep={totalStep} onPressBack={goBack} onPressAbort={abort} />}
      stickyFooter={
        footer ?? (
          <ButtonText
            disabled={!isComplete}
            onPress={onNextPress ?? (() => navigate(next))}
            style={DEFAULT_BUTTON_STICKY_VIEW_STYLE}
          >
            {t('GLOBAL.NEXT')}
          </ButtonText>
        )
      }
    >
      <OnboardingStepLayout title={title}>{children}</OnboardingStepLayout>
    </ScreenContainer>
  );
};
