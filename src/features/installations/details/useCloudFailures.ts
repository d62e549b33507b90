/*
 * Watches the errors of two polls in the store and tells the user of a failure once, not at every
 * attempt. The subscription keeps its memory in local variables of the effect, so it starts afresh
 * with each mount.
 */
import { useEffect, useEffectEvent } from 'react';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { settingsSelectors } from '../../../app/settings';
import type { RootState } from '../../../app/store';
import { useAppStore } from '../../../app/storeHooks';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { installationsSelectors } from '../../../domain/installations';
import type { ThunkError } from '../../../operations/returnError';

/**
 * The position in this array identifies the poll below, so the order must stay fixed.
 */
const getPollErrors = (state: RootState) => {
  const { installationsDevicesStatus, syncTaskError } = installationsSelectors.getCurrentState(state);
  return [installationsDevicesStatus.error, syncTaskError];
};

/** Shows a toast when a poll fails. All further failures stay silent until that poll has succeeded again. */
export const useCloudFailures = ({ isFocused }: Pick<MainStackNavigation, 'isFocused'>) => {
  const { getState, subscribe } = useAppStore();
  const tellFailure = useTellFailure();
  const tellFailureOfPoll = useTellFailure({ comesByItself: true });

  const tellPollFailure = useEffectEvent((failure: ThunkError) => tellFailureOfPoll(failure));
  const isWatching = useEffectEvent(() => isFocused() && !settingsSelectors.isOffline(getState()));

  useEffect(() => {
    // Errors that exist at the start count as known and raise no toast.
    const known = getPollErrors(getState());
    // The poll whose failure was told. If poll 0 fails, a failure of poll 1 stays silent, and a
    // success of poll 1 changes nothing; only a success of poll 0 clears this.
    let toldOf: number | undefined;
    return subscribe(() => {
      for (const [poll, failure] of getPollErrors(getState()).entries()) {
        if (failure === known[poll]) continue;
        // Recorded even when nobody is watching, so a failure that arrives offline or out of focus
        // is not told later unless a new error replaces it.
        known[poll] = failure;
        if (!failure && toldOf === poll) toldOf = undefined;
        // Compares with undefined because 0 is a valid poll.
        if (failure && toldOf === undefined && isWatching()) {
          // Set before the toast, so that a store change caused by the toast cannot announce the
          // same failure twice.
          toldOf = poll;
          tellPollFailure(failure);
        }
      }
    });
  }, [getState, subscribe]);

  return { tellFailure };
};
