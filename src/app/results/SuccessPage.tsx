import type { ComponentProps } from 'react';
import { ResultSuccess } from '../../ui';
import { useFinishedSteps } from '../navigation/mainStackRoutes';
import type { MainStackScreen } from '../navigation/routes';

interface SuccessPageProps extends ComponentProps<typeof ResultSuccess> {
  /** The screen to go back to, if it is not the one where the operation started */
  wayBackTo?: MainStackScreen;
}

/** Reports a success. The user cannot go back to the steps of the operation. */
export const SuccessPage = ({ wayBackTo, ...page }: SuccessPageProps) => {
  useFinishedSteps(wayBackTo);
  return <ResultSuccess {...page} />;
};
