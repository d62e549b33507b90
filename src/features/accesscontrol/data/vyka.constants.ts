import type { VykModuleType } from '../../../domain/enumerations/accessControl';

// Modules

/** How much of a panel's `SLOT_BUDGET` a module takes, by the name of its type. */
export const VykModuleWeight: Record<keyof typeof VykModuleType, number> = {
  VYK_MODULE_TYPE_UNKNOWN: -1,
  VYK_MODULE_TYPE_MAIN: 0,
  VYK_MODULE_TYPE_VYK8C: 1,
  VYK_MODULE_TYPE_VYKDY: 8,
  VYK_MODULE_TYPE_VYKKB: 2,
  VYK_MODULE_TYPE_VYKRFID: 2,
  VYK_MODULE_TYPE_VYKBFVS: 2,
  VYK_MODULE_TYPE_VYKMI: 1,
};

/** The `UseMode` of a keypad module. */
export enum VykKbMode {
  VYKKB_MODE_UNKNOWN = -1,
  VYKKB_MODE_VYKKB = 0,
  VYKKB_MODE_ACCESS_CONTROL_ONLY = 1,
}

/** The unit identifier of a button that calls no unit. */
export enum VykEmptyButton {
  EMPTY_BUTTON = '000000000000000000000000',
}

/** The limits of a module's welcome message */
export enum VykMessageLength {
  /** Characters in a row */
  MAX_LENGTH = 64,
  /** Rows on a page */
  MAX_ROWS = 4,
}

/** The types of a module's settings, as the cloud's schema names them. */
export enum ModuleSettingItemEnum {
  INTSET = 'intset',
  INT = 'int',
  BOOL = 'bool',
  STR = 'str',
  TZLIST = 'tzlist',
}

/** The settings that have rules of their own in the settings form. */
export enum KeyCustomConfig {
  EnProtection = 'EnProtection',
  Key = 'Key',
  Sector = 'Sector',
  CodeLen = 'CodeLen',
  UseMode = 'UseMode',
  NtpServer = 'NtpServer',
  EnableLogSystem = 'EnableLogSystem',
}

// Actions, tags and units

export enum VykAction {
  /** Fills an empty action slot. */
  NO_ACTION = 255,
}

/** Where the code of a new tag comes from. */
export enum VykAcquireType {
  /** The panel's reader */
  LOCAL = 'LOCAL',
  QRCODE = 'QRCODE',
  MANUAL = 'MANUAL',
}

/** The maximum length of a unit's call list. */
export const MAX_UNIT_NUMBER = 5;

// Rules and time slices

/** The `RuleId` of a record without a rule, which allows access at all times. */
export const ALWAYS_ENABLED_RULEID = 0;

export enum TimesliceType {
  Timeslice = 1,
  SpecialPeriod = 2,
}

export enum AccessModeType {
  Deny = 'DENY',
  Allow = 'ALLOW',
}

/** Bit positions in the `Flags` of a time slice. */
export enum TimesliceFlagsBitMask {
  /** Set where access is allowed, clear where it is denied */
  BitEnable = 0,
  BitTemporary = 1,
  BitMonthly = 2,
  BitAnnual = 3,
  BitEndMonth29 = 4,
  BitEndMonth30 = 5,
  BitEndMonth31 = 6,
}

/** Bit positions in the `Weekdays` of a time slice. */
export enum TimesliceWeekdaysBitMask {
  BitSunday = 0,
  BitMonday = 1,
  BitTuesday = 2,
  BitWednesday = 3,
  BitThursday = 4,
  BitFriday = 5,
  BitSaturday = 6,
}

export const allWeekdaysSelectedValue = 127;
export const noWeekdaysSelectedValue = 0;
