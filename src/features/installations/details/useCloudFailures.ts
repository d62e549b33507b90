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

/** Of the polls, which go on, only the first failure is told. */
export const useCloudFailures = ({ isFocused }: Pick<MainStackNavigation, 'isFocused'>) => {
  const { getState, subscribe } = useAppStore();
  const tellFailure = useTellFailure();

  const tellPollFailure = useEffectEvent((failure: ThunkError) => tellFailure(failure));
  const isWatching = useEffectEvent(() => isFocused() && !settingsSelectors.isOffline(getState()));

  useEffect(() => {
    const earlier = getPollError(getState());
    const unsubscribe = subscribe(() => {
      const failure = getPollError(getState());
      if (!failure || failure === earlier || !isWatching()) return;
      unsubscribe();
      tellPollFailure(failure);
    });
    return unsubscribe;
  }, [getState, subscribe]);

  return { tellFailure };
};
