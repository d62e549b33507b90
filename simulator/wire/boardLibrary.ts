// The numbers of the board library that the cloud and the boards also use

enum UserRole {
  TECHNICIAN = 1,
  USER = 2,
}

enum CloudEnvironment {
  PRODUCTION = 0,
  STAGING = 1,
  DEVELOP = 2,
}

enum DataXmlDownloadResultType {
  OK = 0,
  ERROR = 1,
}

enum AutomationClass {
  UNKNOWN = 0,
  SLIDING_GATE = 1,
  SWING_GATE = 2,
  TILTING_DOOR = 3,
  BARRIER = 4,
  INDUSTRIAL_CLOSURE = 5,
  AUTOMATIC_DOOR = 6,
  TURNSTILE = 7,
  SHUTTER = 8,
  IO = 9,
}

// A board is identified by its class and its number within that class.

const SlidingGatesBoardId = { SLG24: 1, SLG24F: 2, SLG36: 3, SLG115: 4, SLG230: 5, SLG230F: 6, SLG400: 7 } as const;

const SwingGatesBoardId = { SWG12: 1, SWG24: 2, SWG24F: 3, SWG36: 4, SWG115: 5, SWG230: 6, SWG230F: 7 } as const;

const TiltingDoorsBoardId = { TLD24: 1, TLD24F: 2, TLD36: 3, TLD115: 4, TLD230: 5 } as const;

const BarriersBoardId = { BAR24: 1, BAR24F: 2, BAR36: 3, BAR115: 4, BAR230: 5 } as const;

const TurnstilesBoardId = { TRN24: 1, TRN36: 2, TRN230: 3 } as const;

const ShuttersBoardId = { SHT24: 1, SHT115: 2, SHT230: 3, SHT400: 4 } as const;

const IOBoardId = { DVU4: 1, KDO24: 2, KDO230: 3, KYB8: 4 } as const;

/** The cloud uses the same numbers for its state categories. */
enum StateCategoryId {
  GENERAL = 1,
  INFORMATION = 2,
  ERRORS_LIST = 3,
  SAFETY_INPUTS = 4,
  CONNECTED_AUTOMATIONS_LIST = 5,
  DATE_TIME = 6,
}

enum AutomationStateId {
  UNKNOWN = 0,
  CLOSED = 1,
  OPENING = 2,
  OPENED = 3,
  CLOSING = 4,
  STOPPED = 5,
  TO_CALIBRATE = 6,
  CALIBRATING = 7,
}

/** Every number above `NONE` is an error. */
enum AutomationErrorId {
  NONE = 0,
}

/** The result of one setting in a write. */
enum CommandResult {
  OK = 0,
  ERROR = 1,
}

/** The low byte of a board user's state word. */
enum BoardUsersState {
  NOT_ACTIVE = 0,
  ACTIVE = 170,
}

/** Bit numbers within the high byte of a board user's state word. */
enum BoardUserStateByteMSBBits {
  LESTRA_USER = 0,
  TEMPORARY_USER = 1,
  USER_HAS_GROUPS = 2,
  CONNECTED_AUTOMATIONS_COMMANDS_AVAILABLE = 3,
}

enum BoardUsersCodeType {
  ROLLING = 64,
}

enum TimersState {
  NOT_ACTIVE = 0,
  ACTIVE = 1,
}

enum SpecialDaysMode {
  DISABLED = 0,
  ENABLED = 1,
  CUSTOM = 2,
}

export const BVQDefines = {
  UserRole,
  CloudEnvironment,
  DataXmlDownloadResultType,
  AutomationClass,
  SlidingGatesBoardId,
  SwingGatesBoardId,
  TiltingDoorsBoardId,
  BarriersBoardId,
  TurnstilesBoardId,
  ShuttersBoardId,
  IOBoardId,
  StateCategoryId,
  AutomationStateId,
  AutomationErrorId,
  CommandResult,
  BoardUsersState,
  BoardUserStateByteMSBBits,
  BoardUsersCodeType,
  TimersState,
  SpecialDaysMode,

  /** Addresses that a board may have on the board bus. */
  BVQ_ADDRESS_MIN: 1,
  BVQ_ADDRESS_MAX: 4,

  /** Bytes of a board user's record on the board, and what its flags add. */
  SINGLE_BU_PKG_LEN: 16,
  EXTENDED_BU_PKG_LEN_TEMPORARY_USER: 8,
  EXTENDED_BU_PKG_LEN_CONNECTED_AUTOMATIONS_COMMANDS_AVAILABLE: 8,
} as const;

/** From a board's name to its number within its class, whatever the class. */
export const CombinedBoardIdEnum: Readonly<Record<string, number | undefined>> = {
  ...SlidingGatesBoardId,
  ...SwingGatesBoardId,
  ...TiltingDoorsBoardId,
  ...BarriersBoardId,
  ...TurnstilesBoardId,
  ...ShuttersBoardId,
  ...IOBoardId,
};
