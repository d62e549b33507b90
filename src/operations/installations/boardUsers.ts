/*
 * Adds, edits, deletes and imports board users, either on the board itself or through the cloud.
 * `roadTo` picks the way: on the board road the board is changed first, and only once it has
 * accepted does the operation mark the installation as edited, so that the next upload takes the
 * change along. Changes of a single board user then ask `versionAfterChange` for a version, giving
 * it the difference in the number of board users (1, 0 or -1). On the cloud road the request goes
 * through `devicesApi`, and neither a mark nor a version is needed here. A refusal ends an
 * operation at once, so the steps after it can rely on success.
 */
import { devicesApi } from '../../api';
import type { NewTransmitterRequest } from '../../api/devices/boardUsers';
import { settingsSelectors } from '../../app/settings';
import { acquireBoardUser, createTransmitterLocally, editAutomationBoardUser, importBuList } from '../../devicelibs';
import { toBoardRecord } from '../../devicelibs/boardUserRecords';
import { acquisitionModeOf } from '../../domain/boardUsers/transmitterHelpers';
import { UserStates } from '../../domain/enumerations/boardUsers';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { BoardUserEntry, ExportedBuList, Transmitter, TransmitterInfo } from '../../domain/records/boardUsers';
import { i18n } from '../../i18n/i18n';
import { boardServices } from '../../platform/boardServices';
import { error } from '../../platform/logger';
import { accepted, acceptedByBoard, refuse, type StoreAccess } from '../operation';
import { roadTo } from '../roadTo';
import { findPlaceOnBoard, isListOfBoard, versionAfterChange } from './boardUserPlaces';
import { FILE, installationsOperation } from './installationsOperation';
import { gapsInStore } from './localSiteInventory';
import { refuseOffline, requireWriteAccess } from './requirements';

const { getConnectedAutomationsData } = installationsSelectors;

/** Marks the installation for the next upload, which brings changes made on site to the cloud. */
const markEdited = (deviceId: number) => installationsActions.setEditedOfflineInLocalInstallation({ deviceId });

/**
 * The fields that `acceptedBoardUser` reads from an answer. Its type parameter keeps the caller's
 * own answer type, so `data` stays typed for the board as well as for the cloud.
 */
type BoardUserAnswer = {
  success: boolean;
  errorMessage?: string;
  errorCode?: number;
  position?: number;
  type?: number;
};

/** A refusal has the position and type of the board user that is in the way. */
const acceptedBoardUser = <Answer extends BoardUserAnswer>(answer: Answer) => {
  const { errorMessage: message, errorCode: code, position, type } = answer;
  return accepted(answer, { message, code, position, type });
};

/**
 * Missing texts become empty strings and missing dates become null. The four commands are passed
 * on as they are, so an undefined one stays undefined; `editTransmitter` overrides these with
 * null.
 */
const toRequest = (boardUser: Transmitter): NewTransmitterRequest => ({
  Code: boardUser.code,
  Type: boardUser.type,
  TypeDescription: boardUser.typeDescription ?? '',
  Mode: boardUser.mode,
  State: boardUser.state,
  Name: boardUser.name ?? '',
  Autom1Cmd: boardUser.autom1Cmd,
  Autom2Cmd: boardUser.autom2Cmd,
  Autom3Cmd: boardUser.autom3Cmd,
  Autom4Cmd: boardUser.autom4Cmd,
  DateFrom: boardUser.dateFrom ?? null,
  DateTo: boardUser.dateTo ?? null,
});

export const createTransmitter = installationsOperation(
  'CREATE_TRANSMITTER',
  'createTransmitter',
  async ({ automationId, data }: { automationId: number; data?: Transmitter }, context) => {
    const { dispatch, getState } = context;
    const state = getState();
    requireWriteAccess(state);
    if (roadTo(state, automationId) === 'board') {
      // Without `data`, the board gets the accessory collected in the store. The cloud road below
      // doesn't look there and fills in defaults instead.
      const boardUser = data ?? installationsSelectors.getAddAccessory(state).accessory;
      const connected = getConnectedAutomationsData(state, automationId);
      // Has to be asked before the board changes, because the answer is about the list as it was.
      // Only if that list was current can a version be derived from it by counting one board user
      // more; otherwise `version` stays undefined.
      const isCurrent = await isListOfBoard(automationId, context);
      const { data: created } = acceptedBoardUser(await createTransmitterLocally(automationId, boardUser, connected));
      dispatch(markEdited(automationId));
      const version = isCurrent ? await versionAfterChange(automationId, 1, context) : undefined;
      return { automationId, data: created, version };
    }

    // While an automation is being added, its board users belong to the automation just created.
    const target = installationsSelectors.getCreatedAutomation(state) ?? automationId;
    const { code = '', type = 0, mode = 0, state: userState = UserStates.STATE_ACTIVE } = data ?? {};
    // The defaults come after the spread, so they also replace fields that `data` holds as
    // undefined. Without `data`, the request has code '', type 0, mode 0 and the active state.
    const request = toRequest({ ...data, code, type, mode, state: userState });
    return { automationId, data: acceptedBoardUser(await devicesApi.createTransmitter(target, request)).data };
  },
);

/** Makes the board add the next transmitter whose button is pressed. */
export const acquireLocalTransmitter = installationsOperation(
  'ACQUIRE_LOCAL_TRANSMITTER',
  'acquireLocalTransmitter',
  async ({ automationId, info }: { automationId: number; info: TransmitterInfo }, context) => {
    const { dispatch, getState } = context;
    const state = getState();
    requireWriteAccess(state);
    const mode = acquisitionModeOf(info);
    if (roadTo(state, automationId) === 'board') {
      // Only the board road insists on a mode, and a mode of 0 counts as missing too. The cloud
      // road passes on whatever `acquisitionModeOf` returned.
      if (!mode) return refuse({ message: 'NO DATA' });
      const isCurrent = await isListOfBoard(automationId, context);
      const { data } = acceptedBoardUser(await acquireBoardUser(mode));
      // The board has the new board user from here on, even if the app is killed before the user names it.
      dispatch(markEdited(automationId));
      const version = isCurrent ? await versionAfterChange(automationId, 1, context) : undefined;
      return { automationId, data, version };
    }
    return { automationId, data: acceptedBoardUser(await devicesApi.createLocalTransmitter(automationId, mode)).data };
  },
);

const editOnBoard = async (transmitter: Transmitter & { automationId: number }, context: StoreAccess) => {
  const { automationId, code, groupName, mode, name, position, type, typeDescription } = transmitter;
  // Empty texts and zeros count as missing: a board user with type 0 or mode 0 is refused before
  // the board is asked anything.
  if (!code || !mode || !name || !type) return refuse({ message: 'NO DATA' });
  // The position known to the phone is only a starting point for the search. The place found on
  // the board replaces it in the record below, where `Position` follows the spread for that
  // reason.
  const place = await findPlaceOnBoard({ automationId, code, position }, context);
  const answer = await editAutomationBoardUser({
    boarduser: { ...toBoardRecord(transmitter), Position: place },
    edit: {
      name,
      groupName: groupName ?? i18n.t('NO_NAME_DEVICE.GROUP'),
      typeDescription: typeDescription ?? '',
      automationId,
    },
    connectedAutomationsData: getConnectedAutomationsData(context.getState(), automationId),
  });
  return accepted(answer).data;
};

export const editTransmitter = installationsOperation(
  'EDIT_TRANSMITTER',
  'editTransmitter',
  async (transmitter: Transmitter, context) => {
    const { dispatch, getState } = context;
    const state = getState();
    requireWriteAccess(state);
    const { automationId, code, position } = transmitter;
    // An id of 0 counts as missing too. The operation then succeeds without a result, and nothing
    // is sent or stored.
    if (!automationId) return undefined;
    if (roadTo(state, automationId) === 'board') {
      const data = await editOnBoard({ ...transmitter, automationId }, context);
      dispatch(installationsActions.setSelectedTransmitter(data));
      dispatch(markEdited(automationId));
      // The difference is 0 because an edit leaves the number of board users as it was.
      return { automationId, data, version: await versionAfterChange(automationId, 0, context) };
    }
    // Overrides what `toRequest` has filled in: a code 'a1f' is sent as 'A1F', and a command that
    // is undefined goes out as null, so it is still present in the request.
    const request = {
      ...toRequest(transmitter),
      Code: code?.toUpperCase(),
      Position: position,
      Autom1Cmd: transmitter.autom1Cmd ?? null,
      Autom2Cmd: transmitter.autom2Cmd ?? null,
      Autom3Cmd: transmitter.autom3Cmd ?? null,
      Autom4Cmd: transmitter.autom4Cmd ?? null,
    };
    const { data } = accepted(await devicesApi.editTransmitter(automationId, request));
    // The selected transmitter gets the `automationId` added, since later edits and deletions read
    // it from the transmitter and do nothing without it.
    dispatch(installationsActions.setSelectedTransmitter({ ...data, automationId }));
    return { automationId, data };
  },
);

/** Refuses without a position: the request could be taken for one that deletes all board users. */
const requirePosition = (position = -1) => {
  // A missing position takes the default of -1 and is refused like any negative one, while 0
  // passes as a valid position.
  if (position >= 0) return position;
  const message = 'Position of boarduser cannot be undefined or < 0';
  error({ file: FILE, functionName: 'deleteTransmitter', message });
  return refuse({ message, code: 400 });
};

export const deleteTransmitter = installationsOperation(
  'DELETE_TRANSMITTER',
  'deleteTransmitter',
  async ({ automationId, code = '', ...transmitter }: Transmitter, context) => {
    const { dispatch, getState } = context;
    const state = getState();
    requireWriteAccess(state);
    if (!automationId) return undefined;
    // Checked before the road is chosen, so it protects the board as well as the cloud.
    const position = requirePosition(transmitter.position);
    if (roadTo(state, automationId) === 'board') {
      const place = await findPlaceOnBoard({ automationId, code, position }, context);
      // `place` must be a real position here: `deleteAllTransmitters` calls the same method
      // without an argument to remove all board users.
      acceptedByBoard(await boardServices.removeBoardUsers(place));
      dispatch(markEdited(automationId));
      // Returns the place found on the board, which may differ from the position passed in. The
      // cloud road returns the position passed in.
      return { automationId, position: place, version: await versionAfterChange(automationId, -1, context) };
    }
    accepted(await devicesApi.deleteTransmitter(automationId, position, code));
    return { automationId, position };
  },
);

export const deleteAllTransmitters = installationsOperation(
  'DELETE_ALL_TRANSMITTERS',
  'deleteAllTransmitters',
  /** `removeAllButLestra` only works on site; the cloud has no such option. */
  async (
    { automationId, removeAllButLestra }: { automationId: number; removeAllButLestra?: boolean },
    { dispatch, getState },
  ) => {
    const state = getState();
    requireWriteAccess(state);
    if (roadTo(state, automationId) === 'board') {
      // The removal already starts here; the `await` below only waits for the board's answer.
      const removal = removeAllButLestra
        ? boardServices.removeAllBoardUsersButLestra()
        : boardServices.removeBoardUsers();
      acceptedByBoard(await removal);
      dispatch(markEdited(automationId));
    } else accepted(await devicesApi.deleteAllTransmitters(automationId));
    // Only the id is returned, without a version, on both roads.
    return automationId;
  },
);

type ListImport = {
  automationId: number;
  /**
   * The cloud needs only the `id` of the list. An import on site reads the board users, the board
   * class and the board id from it.
   */
  buList: ExportedBuList;
  isLocalInstallation?: boolean;
  /** Only called on site: the cloud imports in a task, which has its own progress. */
  progressCallback?: (progress: number) => void;
  /** The user on whose behalf a technician imports */
  userId?: number;
};

/**
 * Stores the board users that a board has just imported: reading them back may fail. The board leaves those that it
 * already had unchanged.
 */
const holdImported = (automationId: number, imported: BoardUserEntry[], { dispatch, getState }: StoreAccess) => {
  // Without the board users from before, the imported ones would count as all that the board has.
  if (gapsInStore(getState(), automationId).boardUsers) return;
  const held = installationsSelectors.getTransmitters(getState(), automationId);
  // Codes are compared in upper case, so an imported 'a1f' counts as the 'A1F' that the phone
  // already holds, and the held entry stays.
  const codes = new Set(held.map(({ code }) => code?.toUpperCase()));
  const added = imported.filter(({ code }) => !codes.has(code?.toUpperCase()));
  // The action gets the complete list, held board users first. The added ones receive the
  // `automationId` of the board they are now on, whatever their export says.
  const transmitters = [...held, ...added.map((boardUser) => ({ ...boardUser, automationId }))];
  dispatch(installationsActions.addTransmittersAct([{ deviceId: automationId, transmitters }]));
};

export const importBoardusersList = installationsOperation(
  'IMPORT_BOARDUSERS_LIST',
  'importBoardusersList',
  async (
    { automationId, buList, isLocalInstallation, progressCallback, userId }: ListImport,
    { dispatch, getState },
  ) => {
    const state = getState();
    // Three outcomes: an installation that isn't local is imported by the cloud when online; a
    // local one is imported by the board if the road leads there; everything else is refused as
    // offline, even a local installation with a network but no board in reach.
    if (!isLocalInstallation && !settingsSelectors.isOffline(state)) {
      return accepted(await devicesApi.importBoardusersList(automationId, buList.id, userId)).data;
    }
    if (!isLocalInstallation || roadTo(state, automationId) !== 'board') return refuseOffline();

    const outcome = await importBuList(
      buList.boardusers ?? [],
      buList.boardClass,
      buList.boardId,
      getConnectedAutomationsData(state, automationId),
      undefined,
      progressCallback,
    );
    // Logged before `accepted`, which ends the operation if the import failed.
    if (!outcome.success) error({ file: FILE, functionName: 'importBoardusersList->importBuList' }, outcome);
    accepted(outcome);
    holdImported(automationId, buList.boardusers ?? [], { dispatch, getState });
    dispatch(markEdited(automationId));
    // The import on the board is complete at this point, so there is no task to report, and the
    // result is simply 0.
    return 0;
  },
);
