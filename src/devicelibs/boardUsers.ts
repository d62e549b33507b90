import { transformerTransmitterInfo } from '../api/devices/boardUsers.transformers';
import { resetLessSignificantBits } from '../domain/boardUsers/codes';
import { giveNameToTransmitter, giveTypedescriptionToTransmitter } from '../domain/boardUsers/transmitterHelpers';
import {
  CodeBoardusersFromName,
  ExportedBuListCompatibility,
  SLICE,
  typesToGroup,
  WAITING_TRANSMITTER_SECONDS,
} from '../domain/enumerations/boardUsers';
import type { BoardUserEntry, ExportedBuList, Transmitter } from '../domain/records/boardUsers';
import type { CloudPaging } from '../domain/records/paging';
import { i18n } from '../i18n/i18n';
import {
  type BoardUserRecord,
  boardServices,
  type ConnectedAutomationData,
  type LibraryResult,
  type ProgressListener,
} from '../platform/boardServices';
import { parseAcquiredLocalTransmitter, parseTransmitter, toBoardRecord } from './boardUserRecords';
import { asAnswer, type Failure, failureOf, INCOMPLETE, logFailure } from './libraryAnswers';

type Outcome<Data> = { success: true; errorCode?: number; errorMessage?: string; data: Data } | Failure;

/** After a failure, `position` and `type` are those of the board user that caused it. */
type OutcomeWithClash = Outcome<Transmitter> & { position?: number; type?: number };

const clashOf = (answer: LibraryResult<unknown>): OutcomeWithClash => ({
  ...failureOf(answer),
  position: answer.ErrorParams?.Position,
  type: answer.ErrorParams?.Type,
});

/** All board users in one page. Boards store no names, so these are taken from the `known` board users. */
export const getAutomationBoardUsers = async (
  known: Transmitter[],
  automationId: number,
): Promise<Outcome<{ paging: CloudPaging; items: Transmitter[] }>> => {
  const answer = await boardServices.getBoardUsers();
  if (!answer.Success) return failureOf(answer);
  // A board user without a code could not be found again, nor uploaded.
  if (!answer.Data?.Items?.every(({ Code }) => Code)) return INCOMPLETE;

  // Reversed, so that of two known board users with the same code the first one counts.
  const knownByCode = new Map([...known].reverse().map((entry) => [entry.code?.toUpperCase(), entry]));
  const items = answer.Data.Items.map((record) => {
    const code = record.Code?.toUpperCase();
    const entry = knownByCode.get(code);
    return {
      ...parseTransmitter(record),
      code,
      name: entry?.name ?? giveNameToTransmitter(record.Type),
      groupName: entry?.groupName ?? i18n.t('NO_NAME_DEVICE.GROUP'),
      typeDescription: entry?.typeDescription ?? giveTypedescriptionToTransmitter(record.Type),
      automationId,
    };
  });
  const paging = { totalCount: items.length, totalPages: 1, pageNumber: 1, pageSize: items.length };
  return { success: true, errorCode: 0, errorMessage: '', data: { paging, items } };
};

export const getAutomationBoardUsersInfo = async () =>
  transformerTransmitterInfo(await boardServices.getBoardUsersInfo());

/** Never throws. */
export const createTransmitterLocally = async (
  automationId: number,
  transmitter: Transmitter,
  connectedAutomations?: ConnectedAutomationData[],
): Promise<OutcomeWithClash> => {
  const { code, mode, name, type, typeDescription } = transmitter;
  if (!code || !type || !mode) return { success: false, errorCode: 400, errorMessage: 'No data' };

  const record = toBoardRecord(transmitter);
  try {
    const answer = await boardServices.addBoardUser(record, connectedAutomations);
    if (!answer.Success) {
      logFailure('createTransmitterLocally', answer);
      return clashOf(answer);
    }
    return {
      success: true,
      errorCode: answer.ErrorCode,
      errorMessage: answer.ErrorMessage,
      type: answer.ErrorParams?.Type,
      data: { ...parseTransmitter(record), name, typeDescription, automationId, position: answer.Data?.Position },
    };
  } catch (thrown) {
    logFailure('createTransmitterLocally catch', asAnswer(thrown));
    return clashOf(asAnswer(thrown));
  }
};

type BoardUserChange = {
  /** The part that the board stores */
  boarduser: BoardUserRecord;
  /** The part that only the app stores */
  edit: Pick<Transmitter, 'name' | 'groupName' | 'typeDescription' | 'automationId'>;
  connectedAutomationsData?: ConnectedAutomationData[];
};

export const editAutomationBoardUser = async ({
  boarduser,
  edit,
  connectedAutomationsData,
}: BoardUserChange): Promise<Outcome<Transmitter>> => {
  const answer = await boardServices.modifyBoardUser(boarduser, connectedAutomationsData);
  if (!answer.Success) return failureOf(answer);
  return { success: true, errorCode: 0, errorMessage: '', data: { ...parseTransmitter(boarduser), ...edit } };
};

/** Lets the board learn the next transmitter that is pressed near it. Never throws. */
export const acquireBoardUser = async (mode: number): Promise<OutcomeWithClash> => {
  try {
    const answer = await boardServices.acquireBoardUser(mode, WAITING_TRANSMITTER_SECONDS);
    if (!answer.Success || !answer.Data) return clashOf(answer);
    const { ErrorCode: errorCode, ErrorMessage: errorMessage } = answer;
    return { success: true, errorCode, errorMessage, data: parseAcquiredLocalTransmitter(answer.Data) };
  } catch (thrown) {
    return clashOf(asAnswer(thrown));
  }
};

/** Changes `transmitters` in place: all get the type description, but only the group's members get the group name. */
export const editGroup = (
  transmitters: Transmitter[],
  groupCode: string,
  groupName: string,
  typeDescription: string,
) => {
  for (const transmitter of transmitters) {
    const { code, type } = transmitter;
    if (!code || !type) continue;
    const shared = type === CodeBoardusersFromName['New Fixed Code'] ? resetLessSignificantBits(code) : code;
    if (typesToGroup.includes(type) && shared.slice(SLICE.EIGHT).toUpperCase() === groupCode.toUpperCase()) {
      transmitter.groupName = groupName;
    }
    transmitter.typeDescription = typeDescription;
  }
  return { success: true, data: transmitters.filter((transmitter) => transmitter.groupName === groupName) };
};

/** How well an exported list fits the selected board; undefined when the library cannot tell. */
export const checkExportedLocalBuList = ({
  boardClass,
  boardId,
}: Pick<ExportedBuList, 'boardClass' | 'boardId'>): ExportedBuListCompatibility | undefined => {
  const answer = boardServices.checkBoardUsersImportCompatibility(boardClass, boardId);
  return answer.Success ? (answer.Data ?? ExportedBuListCompatibility.UNKNOWN) : undefined;
};

/** `boardClass` and `boardId` are those of the board that the board users come from. */
export const importBuList = async (
  boardUsers: BoardUserEntry[],
  boardClass: number | undefined,
  boardId: number | undefined,
  connectedAutomations?: ConnectedAutomationData[],
  isRestore?: boolean,
  onProgress: ProgressListener = () => {},
): Promise<{ success: true } | Failure> => {
  const records = boardUsers.map(toBoardRecord);
  const answer = await boardServices.importBoardUsersList(
    boardClass,
    boardId,
    records,
    onProgress,
    connectedAutomations,
    isRestore,
  );
  if (answer.Success) return { success: true };
  logFailure('importBuList', answer);
  return failureOf(answer);
};

export const abortImportBuList = () => boardServices.abortImportBoardUsersList();
