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
