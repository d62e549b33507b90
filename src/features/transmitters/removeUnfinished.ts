import { ResponseCodes } from '../../api/responseCodes';
import { settingsSelectors } from '../../app/settings';
import type { AppStore } from '../../app/store';
import { isSameCode } from '../../domain/boardUsers/codes';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { Transmitter } from '../../domain/records/boardUsers';
import { installationsAsync } from '../../operations/installations';

const { deleteTransmitter, getBoardusers } = installationsAsync;

/**
 * Deletes a transmitter that its board has learnt, but that the user has not completed, and forgets it. That may be
 * days later: if somebody else has given it a name in the cloud meanwhile, it stays on the board.
 */
export const removeUnfinished = async (
  noted: Transmitter & { automationId: number },
  { dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>,
) => {
  const { automationId } = noted;
  const forget = () => dispatch(installationsActions.forgetUnfinishedTransmitter(automationId));
  let { position } = noted;

  // On site a board has no other user, and the deletion itself looks for the current position.
  if (!settingsSelectors.isLocalConnection(getState())) {
    const data = installationsSelectors.getTransmitters(getState(), automationId);
    const reading = await dispatch(getBoardusers({ automationId, data }));
    if (!getBoardusers.fulfilled.match(reading) || !reading.payload.data) return;
    const now = reading.payload.data.find((boardUser) => isSameCode(boardUser, noted));
    if (!now || now.name) return forget();
    position = now.position;
  }

  const outcome = await dispatch(deleteTransmitter({ ...noted, position }));
  const isGone =
    deleteTransmitter.fulfilled.match(outcome) || outcome.payload?.code === ResponseCodes.RESP_CODE_NOT_FOUND;
  if (isGone) forget();
};
