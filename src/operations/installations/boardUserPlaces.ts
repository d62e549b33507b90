import { ResponseCodes } from '../../api/responseCodes';
import type { RootState } from '../../app/store';
import { getAutomationBoardUsersInfo } from '../../devicelibs';
import { installationsSelectors } from '../../domain/installations';
import type { Transmitter, TransmitterInfo } from '../../domain/records/boardUsers';
import { accepted, refuse, type StoreAccess } from '../operation';
import { getBoardusers } from './boardUserReading';

const { getSelectedBoard, getTransmitters, getTransmittersVersion } = installationsSelectors;

/**
 * On site a board user is addressed by its place on the board, and the held list tells whose place it is. That list is the
 * board's while both have the same version. Older boards have none: there the list has to be of this connection, and no
 * place may have been taken or freed since.
 */
const isListCurrent = (state: RootState, automationId: number, { version, used }: TransmitterInfo) =>
  version
    ? version === getTransmittersVersion(state, automationId)
    : !!getSelectedBoard(state)?.hasReadBoardUsers && used === getTransmitters(state, automationId).length;

/** The place of the board user that the user saw. Ends the operation if the board no longer holds it. */
export const findPlaceOnBoard = async (
  { automationId, code, position }: Pick<Transmitter, 'code' | 'position'> & { automationId: number },
  { dispatch, getState }: StoreAccess,
) => {
  const info = accepted(await getAutomationBoardUsersInfo()).data;
  if (!isListCurrent(getState(), automationId, info)) {
    const data = getTransmitters(getState(), automationId);
    const outcome = await dispatch(getBoardusers({ automationId, data }));
    if (getBoardusers.rejected.match(outcome)) return refuse(outcome.payload ?? {});
  }
  const places = getTransmitters(getState(), automationId)
    .filter((held) => held.code?.toUpperCase() === code?.toUpperCase())
    .map((held) => held.position);
  const place = places.includes(position) ? position : places[0];
  return place ?? refuse({ message: 'BOARD_USER_GONE', code: ResponseCodes.RESP_CODE_NOT_FOUND });
};

/** Nothing where the board does not say */
const readInfo = async () => {
  const answer = await getAutomationBoardUsersInfo().catch(() => undefined);
  return answer?.success ? answer.data : undefined;
};

/** Whether a new board user will be the only difference between the held list and the board's */
export const isListOfBoard = async (automationId: number, { getState }: Pick<StoreAccess, 'getState'>) => {
  const info = await readInfo();
  return !!info && isListCurrent(getState(), automationId, info);
};

/**
 * The board's version right after a change of our own, which took or freed `places`. Nothing if somebody else has changed
 * the board meanwhile: then the old version stays with the list, which is read again before it is relied on.
 */
export const versionAfterChange = async (
  automationId: number,
  places: number,
  { getState }: Pick<StoreAccess, 'getState'>,
) => {
  const info = await readInfo();
  return info?.used === getTransmitters(getState(), automationId).length + places ? info.version : undefined;
};
