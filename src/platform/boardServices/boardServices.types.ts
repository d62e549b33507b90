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
 * The maker's closed library, which speaks to automation boards through the QIRO KEY; any call may throw. The calls that
 * answer at once do so from the board-definition data, and need no board.
 */
export interface BVQServices {
  init(): Promise<void>;
  setVerboseLogging(isVerbose: boolean): void;
  setLanguage(tag: string): void;
  setCloudEnvironment(environment: ValueOf<typeof BVQDefines.CloudEnvironment>): void;
  setUserRole(role: ValueOf<typeof BVQDefines.UserRole>): void;
  /** Takes the cloud's whole answer as text. */
  setupDataXmlDownload(answer: string): Promise<ValueOf<typeof BVQDefines.DataXmlDownloadResultType>>;
  doDataXmlDownload(): Promise<void>;
  getCurrDataXmlVersion(): string;

  autodetectAutomation(bvqAddress: number): Promise<BoardIdentity>;
  /** Whether the library knows such a board. All later calls are for it. */
  setAutomationData(automationClass: number, automationBoardId: number, bvqAddress: number): boolean;
  getAutomationData(): BoardSelection;
  getAvailableAutomationClasses(): LibraryResult<{ Classes: BoardClassEntry[] }>;
  scanConnectedAutomations(): Answer;
  abortAllRequests(): void;

  /** All without a list. The first answer holds them. */
  readSettings(settings?: { id: number }[], isStructureOnly?: boolean): Promise<LibraryResult<BoardSettings>[]>;
  /** The last answer tells what became of each. */
  writeSettings(settings: SettingValue[]): Promise<LibraryResult<WrittenSettings>[]>;

  getState(category: ValueOf<typeof BVQDefines.StateCategoryId>): Promise<BoardState>;
  /** The last one is the current one. */
  getStatus(): Promise<BoardStatus[]>;
  getCommands(): LibraryResult<BoardCommands>;
  getFeatures(): LibraryResult<{ Features: BoardFeature[] }>;
  getAvailableGateStates(): LibraryResult<{ States: GateState[] }>;
  getAvailableGateErrors(): LibraryResult<{ Errors: GateError[] }>;
  /** Class and board are those of the connected automation that the command is for, if it is for one. */
  executeCommand(command: number, boardClass?: number, boardId?: number): Answer<unknown>;

  getBoardUsers(): Answer<{ Items?: BoardUserRecord[] }>;
  getBoardUsersInfo(): Answer<BoardUsersInfo>;
  addBoardUser(boardUser: BoardUserRecord, connected?: ConnectedAutomationData[]): Answer<{ Position: number }>;
  modifyBoardUser(boardUser: BoardUserRecord, connected?: ConnectedAutomationData[]): Answer;
  /** All of them without a position */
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
  /** One of `ExportedBuListCompatibility` */
  checkBoardUsersImportCompatibility(boardClass?: number, boardId?: number): LibraryResult<number>;

  readPassword(): Answer<{ Enabled: boolean; Password?: number }>;
  writePassword(isEnabled: boolean, password?: number): Answer;

  getTimersInfo(): Answer<MemoryInfo>;
  getTimers(): Answer<{ Items: BoardTimer[] }>;
  addTimer(timer: Omit<BoardTimer, 'Position'>): Answer<BoardTimer>;
  modifyTimer(timer: BoardTimer): Answer;
  /** All of them without a position */
  removeTimers(position?: number): Answer;
  getTimersSpecialDaysInfo(): Answer<MemoryInfo>;
  getTimersSpecialDays(): Answer<{ Items: BoardSpecialDay[] }>;
  addTimersSpecialDay(day: Omit<BoardSpecialDay, 'Position'>): Answer<BoardSpecialDay>;
  modifyTimersSpecialDay(day: BoardSpecialDay): Answer;
  /** All of them without a position */
  removeTimersSpecialDays(position?: number): Answer;
  setCurrentClock(): Answer;

  doFwUpgrade(path: string, currentVersion: string, onProgress: ProgressListener): Answer;
  abortFwUpgrade(): void;
}
