export const VYKAFeaturesEnum = {
  MODULE_MANAGER: 'moduleManager',
  KEYBOARD_CODE: 'keyboardCode',
  TONE_DTMF: 'toneDTMF',
  MANAGMENT_CARD: 'cardManagment',
  ADDRESS_BOOK: 'addressBook',
  UNIT_MANAGMENT: 'unitManagment',
  TIMESLICES: 'timeslices',
  ACCESS_RULES: 'accessRules',
  SPECIAL_PERIODS: 'specialPeriods',
} as const;
export type VYKAFeaturesEnum = (typeof VYKAFeaturesEnum)[keyof typeof VYKAFeaturesEnum];

/** The hardware modules of the panel. */
export enum VykModuleType {
  VYK_MODULE_TYPE_UNKNOWN = -1,
  VYK_MODULE_TYPE_MAIN = 0,
  /** Buttons */
  VYK_MODULE_TYPE_VYK8C = 1,
  /** Keypad */
  VYK_MODULE_TYPE_VYKKB = 4,
  /** RFID reader */
  VYK_MODULE_TYPE_VYKRFID = 5,
  /** Display */
  VYK_MODULE_TYPE_VYKDY = 6,
  /** Information */
  VYK_MODULE_TYPE_VYKMI = 7,
  /** Hearing aid */
  VYK_MODULE_TYPE_VYKBFVS = 9,
}

export enum VykaUpdateType {
  UNKNOWN = -1,
  MAIN = 100,
  LTE_MODULE = 101,
}

/** The status of a programming task. */
export const VykaStatus = {
  NEW: 'new',
  RUNNING: 'running',
  WAIT: 'wait',
  ABORTING: 'aborting',
  ABORTED: 'aborted',
  DONE: 'done',
  ERROR: 'error',
  ERASING: 'erasing',
} as const;
export type VykaStatus = (typeof VykaStatus)[keyof typeof VykaStatus];

/** An access-control gateway with an older firmware has to be updated before it can be added. */
export const MIN_FW_VER_FOR_AUTO_UNCLAIMED = '1.9.4';
