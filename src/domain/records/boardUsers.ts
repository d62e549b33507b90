import type { ControlItemEnum } from '../enumerations/automations';
import type { ExportedBuListCompatibility } from '../enumerations/boardUsers';

/** A board user as backups and exported lists keep it. */
export type BoardUserEntry = {
  /** Hexadecimal */
  code?: string;
  name?: string | null;
  mode?: number;
  /** One of `CodeBoardusersFromName` */
  type?: number;
  used?: boolean;
  /** The state word: `UserStates` in the low byte, flags in the high one */
  state?: number;
  position?: number;
  typeDescription?: string;
  groupName?: string;
  autom1Cmd?: number | null;
  autom2Cmd?: number | null;
  autom3Cmd?: number | null;
  autom4Cmd?: number | null;
  dateFrom?: string | null;
  dateTo?: string | null;
};

/** A board user of an automation: a button of a remote control, a keypad code or a transponder. */
export type Transmitter = BoardUserEntry & { automationId?: number };

/** The board users that sit on one remote control. */
export type TransmitterGroup = {
  name: string;
  /** The last 16 digits of the code that they share */
  codeBase: string;
  items: Transmitter[];
  type: number;
  typeDescription?: string;
};

export type TransmitterGroupRequest = {
  CodeBase: string;
  GroupName: string;
  Type: number;
  TypeDescription?: string;
};

/** How many board users a board can hold, and of which types. */
export type TransmitterInfo = {
  language?: string;
  name?: string;
  minFwVer?: string;
  reverseTransponder?: boolean;
  accessRights?: string;
  controlItem?: {
    type?: ControlItemEnum;
    items?: { value: number; description: string }[];
    description?: string;
  };
  max?: number;
  /** Places taken on the board */
  used?: number;
  /** Places taken as the cloud knows them */
  usedDb?: number;
  avail?: number;
  /** Changes whenever the board users on the board do; 0 or absent when unknown */
  version?: number;
  /** `items` are the model names of the type. */
  types?: { id: number; name: string; items?: string[] }[];
};

export type ExportedBuList = {
  id: number;
  name?: string;
  createdAt?: string;
  updatedAt?: string;
  boardClass?: number;
  boardId?: number;
  remoteControls?: number;
  keyboards?: number;
  transponders?: number;
  compatibility?: ExportedBuListCompatibility;
  boardusers?: BoardUserEntry[];
  // Only in lists made offline
  localdeviceId?: number;
  localSiteId?: number;
  localBoardName?: string;
  createdOffline?: boolean;
};

/** A button of the remote control that is being added or edited. */
export type RadioControlButton = {
  /** The number of the button, from 1 */
  id: number;
  activated: boolean;
  /** -1 while no function is chosen */
  mode: number;
  state: number;
  /** Whether the button differs from the board user stored on the board */
  edited: boolean;
} & Pick<
  BoardUserEntry,
  'code' | 'name' | 'autom1Cmd' | 'autom2Cmd' | 'autom3Cmd' | 'autom4Cmd' | 'dateFrom' | 'dateTo'
>;

/** The board user that is being added or edited. */
export type AddAccessoryState = {
  isScannedByQr: boolean;
  /** The `id` of the button on screen */
  selected: number;
  radioControl: { buttons: RadioControlButton[]; isSetting?: boolean };
  accessory: Transmitter;
  /** The `id`s of the buttons that are new board users */
  indexCreated?: number[];
};
