// The records of the board library. Where the cloud has the same record, the fields have the same names.

/** The result of a call to either device library. A failure is either returned or thrown in this form. */
export type LibraryResult<Data = undefined> = {
  Success: boolean;
  Data?: Data;
  ErrorCode?: number;
  ErrorMessage?: string;
  /** The board user that conflicts with the request. */
  ErrorParams?: { Position?: number; Type?: number };
};

export type BoardSelection = {
  /** One of `AutomationClass` */
  automationClass: number;
  automationBoardId: number;
  /** The board's address on the board bus. */
  bvqAddress: number;
};

export type BoardIdentity = { BoardClass: number; BoardId: number };

export type ConnectedAutomationData = { Class: number; BoardId: number; BvqAddress: number };

export type BoardUserRecord = {
  /** Hexadecimal */
  Code?: string;
  /** The function that the board user runs; 0 for none. */
  Mode?: number;
  Type?: number;
  /** The state word, which `BoardUsers` reads and changes */
  State?: number;
  Position?: number;
  Autom1Cmd?: number | null;
  Autom2Cmd?: number | null;
  Autom3Cmd?: number | null;
  Autom4Cmd?: number | null;
  DateFrom?: string | null;
  DateTo?: string | null;
};

type ControlItem = {
  Type?: 'slider' | 'combo' | 'color_picker' | 'bitmask';
  Description?: string;
  Min?: number;
  Max?: number;
  StepSize?: number;
  DisplayScale?: number;
  Items?: { Value: number; Description: string; Color?: string }[];
};

/** How many entries of a kind a board can hold, and the functions that they may run. */
export type MemoryInfo = { Name?: string; Max?: number; Used?: number; ControlItem?: ControlItem };

export type BoardUsersInfo = MemoryInfo & {
  Avail?: number;
  Version?: number;
  Types?: { Id: number; Name: string; Items?: string[] }[];
};

type TimeWindow = { Position: number; StartHour: number; StartMinute: number; EndHour: number; EndMinute: number };

export type BoardTimer = TimeWindow & { State?: number; Mode: number; WeekMask: number };

export type BoardSpecialDay = TimeWindow & { Mode: number; Year: number; Month: number; Day: number };

type Rights = 'R' | 'RW' | 'W';

export type BoardSettings = {
  SettingsCategories: {
    Category: string;
    Description?: string;
    Settings: {
      Id: number;
      Name: string;
      Description: string;
      AccessRights: Rights;
      Value: number | null;
      ControlItem: ControlItem;
    }[];
  }[];
};

export type SettingValue = { id: number; value: number };

export type WrittenSettings = { Settings?: { Id: number; ResponseCode: number }[] };

type Command = { Id: string; Name: string; Description: string; Default: boolean; Alias: string };

export type BoardCommands = {
  Language?: string;
  Commands: Command[];
  ConnectedAutomations?: { BvqItemId: number; Commands: Command[] }[];
};

export type BoardFeature = {
  Name: string;
  AccessRights: Rights;
  MinFwVer: string;
  Size?: number;
  Inputs?: number;
  Outputs?: number;
};

export type BoardClassEntry = { Id: number; Description: string };

export type GateError = { Id: number; Name: string; Description: string; ErrorLevel: number };

export type GateState = GateError & { StatusCategory: number };

/** The result of `getState`: beside `Success`, only the fields of the requested category. */
export type BoardState = LibraryResult &
  Partial<BoardIdentity> & {
    // INFORMATION
    FwVersion?: string;
    HwVersion?: number;
    GuiResVersion?: number;
    LangResVersion?: number;
    MotorBoardFwVersion?: string;
    // ERRORS_LIST
    ErrorsList?: { Code: number; Name?: string }[];
    // SAFETY_INPUTS
    SafetyInputsCategories?: {
      Category: 'wired' | 'rio' | 'bus';
      SafetyInputs: { Name: string; Position: number; Enabled: number; State: number }[];
    }[];
    // CONNECTED_AUTOMATIONS_LIST
    ConnectedAutomations?: { BvqItemId: number; BvqClassName: string; Class: number; BoardId: number }[];
    // DATE_TIME
    DateTime?: string;
  };

export type BoardStatus = {
  States?: {
    Automation?: { AutomationState?: number; AutomationStateName?: string };
    InputsBitmask?: number[];
    OutputsBitmask?: number[];
    ConnectedAutomations?: { Id: number; Connected: boolean; OpeningState: number; ErrorState: number }[];
    ConnectedAutomationsFlags?: { AutomsUpdate: boolean; AutomsSearch: boolean };
    Error?: { AutomationErrorCode?: number; AutomationErrorCodeName?: string };
    Maneuvers?: { OpeningManeuvers?: number; ClosingManeuvers?: number };
  };
};
