import { settingsSelectors } from '../../app/settings';
import { useAppStore } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import { isSameCode } from '../../domain/boardUsers/codes';
import { BOARD_USER_CHANGE_SECONDS } from '../../domain/enumerations/boardUsers';
import { installationsSelectors } from '../../domain/installations';
import type { Transmitter } from '../../domain/records/boardUsers';
import { installationsAsync } from '../../operations/installations';
import { readBoardMark } from '../../operations/installations/boardUserPlaces';
import type { ThunkError } from '../../operations/returnError';
import { NOT_CONNECTED_ON_SITE } from '../../operations/roadTo';
import { useLoader } from '../../ui';

/**
 * Deletes a transmitter that the user leaves without completing it: the board stored it when it learnt it, and obeys it
 * from then on. There is only this one try. If it fails, the transmitter stays in the list of board users.
 */
export const useUndoLearning = (automationId: number) => {
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();

  /** Whether somebody else has named the transmitter in the cloud meanwhile. On site, a board has no other user. */
  const wasCompleted = async (learnt: Transmitter) => {
    const state = getState();
    if (settingsSelectors.isOffline(state)) return false;
    const data = installationsSelectors.getTransmitters(state, automationId);
    const now = await dispatch(installationsAsync.getBoardusers({ automationId, data })).unwrap();
    return !!now.data?.some((held) => isSameCode(held, learnt) && held.name && held.name !== learnt.name);
  };

  /** With `mark`, only from the board that had it: another gate may know the same remote control. */
  return async (learnt: Transmitter, mark?: ReturnType<typeof readBoardMark>) => {
    setLoader(true, BOARD_USER_CHANGE_SECONDS);
    try {
      if (mark && (await mark) !== (await readBoardMark(getState(), automationId))) throw NOT_CONNECTED_ON_SITE;
      if (!(await wasCompleted(learnt))) {
        await dispatch(installationsAsync.deleteTransmitter({ ...learnt, automationId })).unwrap();
      }
    } catch (failure) {
      const { code, message } = failure as ThunkError;
      openErrorToast(code, message);
    }
    setLoader(false);
  };
};
