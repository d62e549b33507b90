import type { SignUpData } from '../../auth.types';
import { OnboardingStackScreen } from '../routes';

/** The steps of the sign-up except the last one, which shows the result. */
const STEPS = [
  OnboardingStackScreen.SIGNUP_USER_TYPE,
  OnboardingStackScreen.SIGNUP_CREATE_ACCOUNT,
  OnboardingStackScreen.SIGNUP_ANAGRAPHIC_DATA,
  OnboardingStackScreen.SIGNUP_COMPANY_NAME,
  OnboardingStackScreen.SIGNUP_QIRO_POINT,
  OnboardingStackScreen.SIGNUP_TERMS,
] as const;

type Step = (typeof STEPS)[number];

const ONLY_FOR_TECHNICIANS: Step[] = [
  OnboardingStackScreen.SIGNUP_COMPANY_NAME,
  OnboardingStackScreen.SIGNUP_QIRO_POINT,
];

/** The number of a screen among the steps for this type of user, and the next step. */
export const placeOf = (screen: string, type: SignUpData['type']) => {
  const steps = STEPS.filter((step) => type !== 'user' || !ONLY_FOR_TECHNICIANS.includes(step));
  const index = steps.indexOf(screen as Step);
  return { step: index + 1, totalStep: steps.length + 1, next: steps[index + 1] };
};
