import { useEffect } from 'react';
import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { useAppSelector, useAppStore, useThunkDispatch } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { BOARD_USER_CHANGE_SECONDS } from '../../domain/enumerations/boardUsers';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { Transmitter } from '../../domain/records/boardUsers';
import { installationsAsync } from '../../operations/installations';
import type { ThunkError } from '../../operations/returnError';
import { useLoader } from '../../ui';
import { getIsAutomationOffline, isInLocalInstallation } from '../automations/status/automationStatus.selectors';
import { removeUnfinished } from './removeUnfinished';

// A board stores a transmitter as soon as it has learnt it, and obeys it from then on. If the user does not complete the
// transmitter, the app has to delete it again.

/** Deletes a learnt transmitter, or notes it for `useUnfinishedTransmitter` if the board can't be reached. */
export const useUndoLearning = (automationId: number) => {
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();

  return async (learnt: Transmitter) => {
    const transmitter = { ...learnt, automationId };
    setLoader(true, BOARD_USER_CHANGE_SECONDS);
    try {
      await dispatch(installationsAsync.deleteTransmitter(transmitter)).unwrap();
    } catch (failure) {
      dispatch(installationsActions.setUnfinishedTransmitter(transmitter));
      const { code, message } = failure as ThunkError;
      openErrorToast(code, message);
    }
    setLoader(false);
  };
};

const isInReach = (state: RootState, automationId: number) =>
  !getIsAutomationOffline(state, automationId) &&
  (isInLocalInstallation(state, automationId) || !settingsSelectors.isOffline(state));

/** Deletes the installation's noted transmitters once their boards are in reach again. */
export const useUnfinishedTransmitter = (siteId: number) => {
  const store = useAppStore();
  const unfinished = useAppSelector((state) => {
    if (installationsSelectors.isReadOnlyMode(state)) return undefined;
    const held = Object.values(installationsSelectors.getUnfinishedTransmitters(state));
    return held.find(
      ({ automationId }) =>
        installationsSelectors.getDeviceById(state, automationId)?.siteId === siteId && isInReach(state, automationId),
    );
  });

  useEffect(() => {
    if (!unfinished) return;
    removeUnfinished(unfinished, store);
  }, [store, unfinished]);
};
