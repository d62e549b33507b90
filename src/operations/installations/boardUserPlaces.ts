import { ResponseCodes } from '../../api/responseCodes';
import type { RootState } from '../../app/store';
import { getAutomationBoardUsersInfo } from '../../devicelibs';
import { isSameCode } from '../../domain/boardUsers/codes';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { Transmitter, TransmitterInfo } from '../../domain/records/boardUsers';
import { accepted, refuse, type StoreAccess } from '../operation';
import { isConnectedOnSite } from '../roadTo';
import { readListOfBoard } from './boardUserReading';

const { getSelectedBoard, getTransmitters, getTransmittersVersion } = installationsSelectors;

/**
 * On site a board user is addressed by its position on the board, which the app takes from the list in the store. The
 * list is current while it has the board's version. Older boards have no version: there the list must have been read
 * during this connection, and must have as many board users as the board.
 */
const isListCurrent = (state: RootState, automationId: number, { version, used }: TransmitterInfo) =>
  version
    ? version === getTransmittersVersion(state, automationId)
    : !!getSelectedBoard(state)?.hasReadBoardUsers && used === getTransmitters(state, automationId).length;

/** The current position on the board of a board user shown on screen. Refuses if the board no longer has this user. */
export const findPlaceOnBoard = async (
  { automationId, code, position }: Pick<Transmitter, 'code' | 'position'> & { automationId: number },
  context: StoreAccess,
) => {
  const { dispatch, getState } = context;
  const info = accepted(await getAutomationBoardUsersInfo()).data;
  if (!isListCurrent(getState(), automationId, info)) {
    // Not by `getBoardusers`: its end would hide the busy overlay before the board user is changed.
    const data = getTransmitters(getState(), automationId);
    dispatch(installationsActions.setTransmitterList(await readListOfBoard({ automationId, data }, context)));
  }
  const places = getTransmitters(getState(), automationId)
    .filter((held) => isSameCode(held, { code }))
    .map((held) => held.position);
  const place = places.includes(position) ? position : places[0];
  return place ?? refuse({ message: 'BOARD_USER_GONE', code: ResponseCodes.RESP_CODE_NOT_FOUND });
};

/** Undefined if the board does not answer */
const readInfo = async () => {
  const answer = await getAutomationBoardUsersInfo().catch(() => undefined);
  return answer?.success ? answer.data : undefined;
};

/**
 * Tells apart the boards that a QIRO KEY is plugged into one after the other: they have no serial number. Undefined for
 * an automation in the cloud.
 */
export const readBoardMark = async (state: RootState, automationId: number) => {
  const info = isConnectedOnSite(state, automationId) ? await readInfo() : undefined;
  return info && `${info.version} ${info.used}`;
};

/** Whether the list in the store matches the board, so that a new board user will be the only difference */
export const isListOfBoard = async (automationId: number, { getState }: Pick<StoreAccess, 'getState'>) => {
  const info = await readInfo();
  return !!info && isListCurrent(getState(), automationId, info);
};

/**
 * The board's version right after this phone's own change, which added `places` board users (negative: deleted).
 * Undefined if somebody else has changed the board meanwhile: the list then keeps its old version, and is read again
 * before its positions are used.
 */
export const versionAfterChange = async (
  automationId: number,
  places: number,
  { getState }: Pick<StoreAccess, 'getState'>,
) => {
  const info = await readInfo();
  return info?.used === getTransmitters(getState(), automationId).length + places ? info.version : undefined;
};
