import { isRejected } from '@reduxjs/toolkit';
import { ScenariosStackScreen } from '../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../app/navigation/routeParams';
import { MainStackScreen } from '../../app/navigation/routes';
import { useThunkDispatch } from '../../app/storeHooks';
import { useTellFailure } from '../../app/toasts/useTellFailure';
import { installationsActions } from '../../domain/installations';
import { installationsAsync } from '../../operations/installations';
import type { ThunkError } from '../../operations/returnError';
import { useLoader } from '../../ui';

type ScenarioFilter = Parameters<typeof installationsAsync.fetchScenariosList>[0];

/** Shows the routines of an installation, or without one all of the user's. */
export const useOpenScenarios = ({ navigate }: Pick<MainStackNavigation, 'navigate'>) => {
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const tellFailure = useTellFailure();

  return async (filter: ScenarioFilter) => {
    setLoader(true);
    // If the fetch fails, the list must not show the routines of another installation.
    dispatch(installationsActions.clearScenariosList());
    const outcome = await dispatch(installationsAsync.fetchScenariosList(filter));
    setLoader(false);
    if (isRejected(outcome)) tellFailure(outcome.payload as ThunkError);
    navigate(MainStackScreen.SCENARIOS_STACK, { screen: ScenariosStackScreen.SCENARIOS_LIST });
  };
};
