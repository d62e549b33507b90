import { useEffect, useEffectEvent } from 'react';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { settingsSelectors } from '../../../app/settings';
import type { RootState } from '../../../app/store';
import { useAppStore } from '../../../app/storeHooks';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { installationsSelectors } from '../../../domain/installations';
import type { ThunkError } from '../../../operations/returnError';

const getPollError = (state: RootState) =>
  installationsSelectors.getCurrentState(state).installationsDevicesStatus.error;

/** Of the polls, which go on, only the first failure after a success is told. */
export const useCloudFailures = ({ isFocused }: Pick<MainStackNavigation, 'isFocused'>) => {
  const { getState, subscribe } = useAppStore();
  const tellFailure = useTellFailure();

  const tellPollFailure = useEffectEvent((failure: ThunkError) => tellFailure(failure));
  const isWatching = useEffectEvent(() => isFocused() && !settingsSelectors.isOffline(getState()));

  useEffect(() => {
    const earlier = getPollError(getState());
    let isTold = false;
    return subscribe(() => {
      const failure = getPollError(getState());
      if (!failure) isTold = false;
      else if (!isTold && failure !== earlier && isWatching()) {
        isTold = true;
        tellPollFailure(failure);
      }
    });
  }, [getState, subscribe]);

  return { tellFailure };
};
