import { ResponseCodes } from '../../../api/responseCodes';
import { isEqual } from '../../../domain/installations/installations.equality';
import type { Transmitter } from '../../../domain/records/boardUsers';
import type { ThunkError } from '../../../operations/returnError';
import { setTransmitterState } from './setTransmitterState';

/** What a board user may do, and when: whoever edits one of these fields has chosen them all. */
const accessOf = ({ mode, autom1Cmd, autom2Cmd, autom3Cmd, autom4Cmd, dateFrom, dateTo }: Transmitter) => ({
  mode,
  autom1Cmd: autom1Cmd ?? null,
  autom2Cmd: autom2Cmd ?? null,
  autom3Cmd: autom3Cmd ?? null,
  autom4Cmd: autom4Cmd ?? null,
  dateFrom: dateFrom ?? null,
  dateTo: dateTo ?? null,
});

/**
 * The edited board user, with what others have changed since its form was opened. `now` is the board user as it is in
 * the cloud. Throws if it was deleted there: its place may belong to another one.
 */
export const keepOthersChanges = (edited: Transmitter, opened: Transmitter, now?: Transmitter): Transmitter => {
  if (!now) throw { message: 'BOARD_USER_GONE', code: ResponseCodes.RESP_CODE_NOT_FOUND } satisfies ThunkError;
  const isAccessEdited = !isEqual(accessOf(edited), accessOf(opened));
  return setTransmitterState({
    ...edited,
    ...accessOf(isAccessEdited ? edited : now),
    name: edited.name === opened.name ? now.name : edited.name,
    position: now.position,
    state: now.state,
  });
};
