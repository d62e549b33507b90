import { ProgressHeader } from '../../../ui';

type Step = { onboardingFlow?: boolean; step?: number; totalStep?: number };

export const nextStep = (step?: number) => (step === undefined ? undefined : step + 1);

/** The header of a screen that is a step of adding a gateway. Undefined for any other screen. */
export const onboardingHeader = ({ onboardingFlow, step, totalStep }: Step, goBack: () => void) =>
  onboardingFlow && step !== undefined && totalStep !== undefined ? (
    <ProgressHeader step={step} totalStep={totalStep} hasAbortButton={false} onPressBack={goBack} />
  ) : undefined;
