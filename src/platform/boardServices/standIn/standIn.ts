/*
 * Answers the board library's calls by sending orders to a simulated board or by looking up
 * definitions fetched earlier. Most calls that return a promise go through `ask`, which adds the
 * selected board and the language; the synchronous lookups of definitions fail until these have
 * arrived. The selection is shared, so `setAutomationData` has to come before calls that concern a
 * particular board. Imports and firmware upgrades are sent in steps, each with an `ask` of its
 * own.
 */
import { files } from '../../files';
import type { BoardCommands, BoardSelection, LibraryResult } from '../boardRecords';
import type { BVQServices } from '../boardServices.types';
import { BVQDefines } from './BVQDefines';
import { createDefinitions } from './definitions';
import { createLink, failure } from './link';
import { createTransfer } from './transfer';

const { AutomationClass, DataXmlDownloadResultType, BVQ_ADDRESS_MIN, BVQ_ADDRESS_MAX } = BVQDefines;

const BOARD_USERS_IN_A_STEP = 5;
const BYTES_IN_A_STEP = 4096;

/** The numbers of `ExportedBuListCompatibility` */
const Fit = { COMPATIBLE: 1, ALMOST: 2, INCOMPATIBLE: 3 };

/**
 * Only undefined counts as missing; an empty list is a success. Hence the callers' `Classes && {
 * Classes }`, which stays undefined until the definitions are there.
 */
const known = <Data>(Data: Data | undefined): LibraryResult<Data> =>
  Data === undefined ? failure(62, 'no definition of the board') : { Success: true, Data };

/**
 * Replaces the maker's library, which is not part of this project. It speaks to the simulated board behind the QIRO KEY
 * that the simulated phone has joined.
 */
export const createStandIn = (): BVQServices => {
  const link = createLink();
  const definitions = createDefinitions(link);
  const listImport = createTransfer();
  const upgrade = createTransfer();

  let offeredVersion = '';
  let version = '';
  let board: BoardSelection = { automationClass: AutomationClass.UNKNOWN, automationBoardId: 0, bvqAddress: 1 };
  /** Includes the commands of the connected automations, which only the board itself knows. */
  let commandsOfBoard: BoardCommands | undefined;

  // The order goes to the board selected at the time of the call, even if the selection changes
  // before the reply. Waiting for the definitions as well lets a lookup such as `getFeatures` work
  // right after the first reply. As `definitions.load` never rejects, a rejection comes from the
  // board request.
  const ask = async <Answer>(call: string, order: object = {}) => {
    const asked = board;
    const [reply] = await Promise.all([
      link.askBoard<{ answer: Answer; commands?: BoardCommands }>(call, {
        board: asked,
        language: definitions.language(),
        order,
      }),
      definitions.load(),
    ]);
    // A late reply for an earlier selection must not replace the current board's commands. A reply
    // without commands keeps those already held.
    if (asked === board) commandsOfBoard = reply.commands ?? commandsOfBoard;
    return reply.answer;
  };

  return {
    init: async () => {
      // Not awaited, so that the first screen doesn't wait for the answer.
      definitions.load();
    },
    setVerboseLogging: () => {},
    setLanguage: definitions.setLanguage,
    setCloudEnvironment: () => {},
    setUserRole: () => {},
    setupDataXmlDownload: async (answer) => {
      // Text that isn't JSON rejects the promise, while an answer without a version resolves with
      // ERROR. The version is only noted here; `doDataXmlDownload` makes it the current one.
      offeredVersion = JSON.parse(answer).Data?.Version ?? '';
      return offeredVersion ? DataXmlDownloadResultType.OK : DataXmlDownloadResultType.ERROR;
    },
    doDataXmlDownload: async () => {
      await definitions.load();
      version = offeredVersion;
    },
    getCurrDataXmlVersion: () => version,

    autodetectAutomation: (bvqAddress) => ask('autodetectAutomation', { bvqAddress }),
    setAutomationData: (automationClass, automationBoardId, bvqAddress) => {
      const isBoard = automationClass > 0 && automationClass in AutomationClass && automationBoardId > 0;
      // The negated range also refuses NaN. A refusal leaves the earlier selection and its
      // commands in place.
      if (!isBoard || !(bvqAddress >= BVQ_ADDRESS_MIN && bvqAddress <= BVQ_ADDRESS_MAX)) return false;
      // `ask` compares selections by identity, so this has to be a new object each time, even for
      // the same board.
      board = { automationClass, automationBoardId, bvqAddress };
      commandsOfBoard = undefined;
      return true;
    },
    getAutomationData: () => board,
    getAvailableAutomationClasses: () => {
      const Classes = definitions.all()?.Classes;
      return known(Classes && { Classes });
    },
    scanConnectedAutomations: () => ask('scanConnectedAutomations'),
    abortAllRequests: link.abortAll,

    // A request for the structure alone goes through `askLibrary`, so `abortAllRequests` doesn't
    // end it. Without `settings`, `ids` is undefined and JSON omits it, unlike an empty list.
    readSettings: (settings, isStructureOnly) => {
      const order = { ids: settings?.map(({ id }) => id) };
      return isStructureOnly
        ? link.askLibrary('settings', { board, language: definitions.language(), order })
        : ask('readSettings', order);
    },
    writeSettings: (settings) => ask('writeSettings', { settings }),

    getState: (category) => ask('getState', { category }),
    getStatus: () => ask('getStatus'),
    getCommands: () => known(commandsOfBoard ?? definitions.ofBoard(board)?.Commands),
    getFeatures: () => {
      const Features = definitions.ofBoard(board)?.Features;
      return known(Features && { Features });
    },
    getAvailableGateStates: () => {
      const States = definitions.all()?.States;
      return known(States && { States });
    },
    getAvailableGateErrors: () => {
      const Errors = definitions.all()?.Errors;
      return known(Errors && { Errors });
    },
    executeCommand: (command, boardClass, boardId) => ask('executeCommand', { command, boardClass, boardId }),

    getBoardUsers: () => ask('getBoardUsers'),
    getBoardUsersInfo: () => ask('getBoardUsersInfo'),
    addBoardUser: (boardUser, connected) => ask('addBoardUser', { boardUser, connected }),
    modifyBoardUser: (boardUser, connected) => ask('modifyBoardUser', { boardUser, connected }),
    removeBoardUsers: (position) => ask('removeBoardUsers', { position }),
    removeAllBoardUsersButLestra: () => ask('removeAllBoardUsersButLestra'),
    acquireBoardUser: (mode, seconds) => ask('acquireBoardUser', { mode, seconds }),
    importBoardUsersList: (boardClass, boardId, boardUsers, onProgress, connected, isRestore = false) =>
      listImport.run(
        () => ({
          length: boardUsers.length,
          step: BOARD_USERS_IN_A_STEP,
          // Only the step from 0 may clear the board. If the step from 5 to 10 did so too, a
          // restore would lose the first five board users.
          send: (from, to) =>
            ask('importBoardUsersList', {
              boardClass,
              boardId,
              boardUsers: boardUsers.slice(from, to),
              connected,
              clearsFirst: isRestore && from === 0,
            }),
        }),
        onProgress,
      ),
    abortImportBoardUsersList: listImport.abort,
    // With class 3 and board 7 selected, 3 and 7 give COMPATIBLE, 3 and 8 give ALMOST, and any
    // other class, or none, gives INCOMPATIBLE.
    checkBoardUsersImportCompatibility: (boardClass, boardId) => {
      if (board.automationClass === AutomationClass.UNKNOWN) return known<number>(undefined);
      if (boardClass !== board.automationClass) return known(Fit.INCOMPATIBLE);
      return known(boardId === board.automationBoardId ? Fit.COMPATIBLE : Fit.ALMOST);
    },

    readPassword: () => ask('readPassword'),
    writePassword: (isEnabled, password) => ask('writePassword', { isEnabled, password }),

    getTimersInfo: () => ask('getTimersInfo'),
    getTimers: () => ask('getTimers'),
    addTimer: (timer) => ask('addTimer', timer),
    modifyTimer: (timer) => ask('modifyTimer', timer),
    removeTimers: (position) => ask('removeTimers', { position }),
    getTimersSpecialDaysInfo: () => ask('getTimersSpecialDaysInfo'),
    getTimersSpecialDays: () => ask('getTimersSpecialDays'),
    addTimersSpecialDay: (day) => ask('addTimersSpecialDay', day),
    modifyTimersSpecialDay: (day) => ask('modifyTimersSpecialDay', day),
    removeTimersSpecialDays: (position) => ask('removeTimersSpecialDays', { position }),
    setCurrentClock: () => ask('setCurrentClock'),

    doFwUpgrade: (path, _currentVersion, onProgress) =>
      upgrade.run(async () => {
        // Whatever the reason a read fails, the caller gets a `LibraryResult`, as from a failed
        // board request.
        const image = await files.readBytes(path).catch(() => Promise.reject(failure(83, 'no such firmware file')));
        return {
          length: image.length,
          step: BYTES_IN_A_STEP,
          // The spread makes a plain array, which JSON writes as a list; it would write a typed
          // array as an object with an entry per index.
          send: (offset, to) =>
            ask('doFwUpgrade', { offset, size: image.length, bytes: [...image.subarray(offset, to)] }),
        };
      }, onProgress),
    abortFwUpgrade: upgrade.abort,
  };
};
