import { OnboardingStackScreen } from '../../account/onboarding/routes';
import { analytics } from '../../platform/analytics';
import { QIRO_ENV } from '../environment/qiroEnv';

/** The names of the environments in the analytics service. */
export enum FirebaseAppEnvironment {
  DEVELOP2 = 'develop2',
  DEVELOP = 'develop',
  STAGING = 'staging',
  PRODUCTION = 'production',
}

const LABELS: Record<QIRO_ENV, FirebaseAppEnvironment> = {
  [QIRO_ENV.DEV2]: FirebaseAppEnvironment.DEVELOP2,
  [QIRO_ENV.DEV]: FirebaseAppEnvironment.DEVELOP,
  [QIRO_ENV.STAGING]: FirebaseAppEnvironment.STAGING,
  [QIRO_ENV.PROD]: FirebaseAppEnvironment.PRODUCTION,
};

export const getFirebaseAppEnvironment = (environment: QIRO_ENV) => LABELS[environment];

/** For the splash screen, which is shown before the stored environment is known. */
export const FIREBASE_NODATA = 'no_data';

export const reportScreen = (name: string, environment: QIRO_ENV) =>
  analytics.trackScreen(
    name,
    name === OnboardingStackScreen.SPLASH_PAGE ? FIREBASE_NODATA : getFirebaseAppEnvironment(environment),
  );
