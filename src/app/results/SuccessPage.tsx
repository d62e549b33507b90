import type { ComponentProps } from 'react';
import { ResultSuccess } from '../../ui';
import { useFinishedSteps } from '../navigation/mainStackRoutes';
import type { MainStackScreen } from '../navigation/routes';

interface SuccessPageProps extends ComponentProps<typeof ResultSuccess> {
  /** Unless it is the place where the steps began */
  wayBackTo?: MainStackScreen;
}

/** What the user did has succeeded, and no way back leads into its steps. */
export const SuccessPage = ({ wayBackTo, ...page }: SuccessPageProps) => {
  useFinishedSteps(wayBackTo);
  return <ResultSuccess {...page} />;
};
