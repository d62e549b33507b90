import { useEffect, useEffectEvent } from 'react';
import { authSelectors } from '../../../account';
import { HTTP_CANCEL_ERROR_CODE } from '../../../api/httpError';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { settingsSelectors } from '../../../app/settings';
import type { RootState } from '../../../app/store';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsSelectors } from '../../../domain/installations';
import type { ThunkError } from '../../../operations/returnError';

const getPollError = (state: RootState) =>
  installationsSelectors.getCurrentState(state).installationsDevicesStatus.error;

/** Tells that the cloud refused a request or did not answer. Of the polls, which go on, only the first failure is told. */
export const useCloudFailures = ({ isFocused }: Pick<MainStackNavigation, 'isFocused'>) => {
  const { getState, subscribe } = useAppStore();
  const { openCloudErrorToast } = useHelperToast();

  const tellFailure = (failure?: ThunkError) => {
    // The login page is about to take over, or has ended the request by doing so.
    if (authSelectors.isSessionRefused(getState()) || failure?.code === HTTP_CANCEL_ERROR_CODE) return;
    openCloudErrorToast(failure);
  };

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
