import type {
  BoardClassEntry,
  BoardCommands,
  BoardFeature,
  BoardIdentity,
  BoardSelection,
  BoardSettings,
  BoardSpecialDay,
  BoardState,
  BoardStatus,
  BoardTimer,
  BoardUserRecord,
  BoardUsersInfo,
  ConnectedAutomationData,
  GateError,
  GateState,
  LibraryResult,
  MemoryInfo,
  SettingValue,
  WrittenSettings,
} from './boardRecords';
import type { BVQDefines } from './library';

type ValueOf<Table> = Table[keyof Table];

type Answer<Data = undefined> = Promise<LibraryResult<Data>>;

/** Whole percentages, from 0 to 100 */
export type ProgressListener = (percentage: number) => void;

/**
 * The maker's closed library, which speaks to automation boards through the QIRO KEY; any call may throw. The calls
 * that don't return a promise read the board definitions, and need no connection to a board.
 */
export interface BVQServices {
  init(): Promise<void>;
  setVerboseLogging(isVerbose: boolean): void;
  setLanguage(tag: string): void;
  setCloudEnvironment(environment: ValueOf<typeof BVQDefines.CloudEnvironment>): void;
  setUserRole(role: ValueOf<typeof BVQDefines.UserRole>): void;
  /** `answer` is the cloud's whole answer as text. */
  setupDataXmlDownload(answer: string): Promise<ValueOf<typeof BVQDefines.DataXmlDownloadResultType>>;
  doDataXmlDownload(): Promise<void>;
  getCurrDataXmlVersion(): string;

  autodetectAutomation(bvqAddress: number): Promise<BoardIdentity>;
  /** Selects the board for all later calls. Returns whether the library knows the board. */
  setAutomationData(automationClass: number, automationBoardId: number, bvqAddress: number): boolean;
  getAutomationData(): BoardSelection;
  getAvailableAutomationClasses(): LibraryResult<{ Classes: BoardClassEntry[] }>;
  scanConnectedAutomations(): Answer;
  abortAllRequests(): void;

  /** Reads all settings if `settings` is missing. The first result contains them. */
  readSettings(settings?: { id: number }[], isStructureOnly?: boolean): Promise<LibraryResult<BoardSettings>[]>;
  /** The last result contains the response code of each setting. */
  writeSettings(settings: SettingValue[]): Promise<LibraryResult<WrittenSettings>[]>;

  getState(category: ValueOf<typeof BVQDefines.StateCategoryId>): Promise<BoardState>;
  /** The last status is the current one. */
  getStatus(): Promise<BoardStatus[]>;
  getCommands(): LibraryResult<BoardCommands>;
  getFeatures(): LibraryResult<{ Features: BoardFeature[] }>;
  getAvailableGateStates(): LibraryResult<{ States: GateState[] }>;
  getAvailableGateErrors(): LibraryResult<{ Errors: GateError[] }>;
  /** `boardClass` and `boardId` identify the connected automation that the command is for, if there is one. */
  executeCommand(command: number, boardClass?: number, boardId?: number): Answer<unknown>;

  getBoardUsers(): Answer<{ Items?: BoardUserRecord[] }>;
  getBoardUsersInfo(): Answer<BoardUsersInfo>;
  addBoardUser(boardUser: BoardUserRecord, connected?: ConnectedAutomationData[]): Answer<{ Position: number }>;
  modifyBoardUser(boardUser: BoardUserRecord, connected?: ConnectedAutomationData[]): Answer;
  /** Removes all board users if `position` is missing. */
  removeBoardUsers(position?: number): Answer;
  removeAllBoardUsersButLestra(): Answer;
  acquireBoardUser(mode: number, seconds: number): Answer<BoardUserRecord>;
  /** A restore replaces the board users; any other import adds to them. */
  importBoardUsersList(
    boardClass: number | undefined,
    boardId: number | undefined,
    boardUsers: BoardUserRecord[],
    onProgress: ProgressListener,
    connected?: ConnectedAutomationData[],
    isRestore?: boolean,
  ): Answer;
  abortImportBoardUsersList(): void;
  /** The result is one of `ExportedBuListCompatibility`. */
  checkBoardUsersImportCompatibility(boardClass?: number, boardId?: number): LibraryResult<number>;

  readPassword(): Answer<{ Enabled: boolean; Password?: number }>;
  writePassword(isEnabled: boolean, password?: number): Answer;

  getTimersInfo(): Answer<MemoryInfo>;
  getTimers(): Answer<{ Items: BoardTimer[] }>;
  addTimer(timer: Omit<BoardTimer, 'Position'>): Answer<BoardTimer>;
  modifyTimer(timer: BoardTimer): Answer;
  /** Removes all timers if `position` is missing. */
  removeTimers(position?: number): Answer;
  getTimersSpecialDaysInfo(): Answer<MemoryInfo>;
  getTimersSpecialDays(): Answer<{ Items: BoardSpecialDay[] }>;
  addTimersSpecialDay(day: Omit<BoardSpecialDay, 'Position'>): Answer<BoardSpecialDay>;
  modifyTimersSpecialDay(day: BoardSpecialDay): Answer;
  /** Removes all special days if `position` is missing. */
  removeTimersSpecialDays(position?: number): Answer;
  setCurrentClock(): Answer;

  doFwUpgrade(path: string, currentVersion: string, onProgress: ProgressListener): Answer;
  abortFwUpgrade(): void;
}
