import type { SignUpData } from '../../auth.types';
import { OnboardingStackScreen } from '../routes';

/** The steps of the sign-up but for the last, which tells how it went. */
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

/** Where a screen stands among the steps that this kind of user takes. */
export const placeOf = (screen: string, type: SignUpData['type']) => {
  const steps = STEPS.filter((step) => type !== 'user' || !ONLY_FOR_TECHNICIANS.includes(step));
  const index = steps.indexOf(screen as Step);
  return { step: index + 1, totalStep: steps.length + 1, next: steps[index + 1] };
};
