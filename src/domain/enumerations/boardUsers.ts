/** The `type` of a board user. */
export const CodeBoardusersFromName = {
  Uknown: -1,
  ZHW: 1,
  MelvanoZHW: 2,
  Keyboard: 4,
  Transponder: 5,
  Vex: 17,
  Bik: 18,
  'Rolling code': 64,
  'New Fixed Code': 128,
} as const;

/** The low byte of a board user's state word. */
export enum UserStates {
  STATE_NOT_ACTIVE = 0,
  STATE_ACTIVE = 170,
}

/** Arguments of `slice` that return the last digits of a board user's code. */
export enum SLICE {
  EIGHT = -8,
  TRANSPONDER_TEN = -10,
}

/** How long a board listens for a new transmitter. */
export const WAITING_TRANSMITTER_SECONDS = 20;

// How long the busy overlay may last

/** Reading a full board through the QIRO KEY takes minutes. */
export const BOARD_READING_SECONDS = 130;
/** A change of a board user may have to read the board first. */
export const BOARD_USER_CHANGE_SECONDS = BOARD_READING_SECONDS + 60;

/**
 * For boards without a version: from this number of board users on, the list is read again only when its length
 * differs.
 */
export const MAX_NUMBER_OF_TRANSMITTERS_TO_GET_WITHOUT_CHECK = 200;

export const TransmitterTypeEnum = {
  RADIO_CONTROL: 'radio_control',
  KEYBOARD: 'keyboard',
  TRANSPONDER: 'transponder',
  GROUP: 'Group',
} as const;
export type TransmitterTypeEnum = (typeof TransmitterTypeEnum)[keyof typeof TransmitterTypeEnum];

/** Kinds of model names of remote controls, which differ in the position of the number of buttons. */
export const RadioTypeButton = {
  VEX_EIGHT_CHAR: 'VEX_EIGHT_CHAR',
  LU0_FIVE_OR_SIX_CHAR: 'LU0_FIVE_OR_SIX_CHAR',
  VEX_SEVEN_CHAR: 'VEX_SEVEN_CHAR',
  QN_FIVE_CHAR: 'QN_FIVE_CHAR',
  UNKNOWN: 'UNKNOWN',
} as const;
export type RadioTypeButton = (typeof RadioTypeButton)[keyof typeof RadioTypeButton];

export const ROLLING_CODE = CodeBoardusersFromName['Rolling code'];
export const NEW_FIXED_CODE = CodeBoardusersFromName['New Fixed Code'];
export const FIXED_CODES: readonly number[] = [NEW_FIXED_CODE, CodeBoardusersFromName.Vex, CodeBoardusersFromName.Bik];

/** The types whose board users can belong to a group. */
export const typesToGroup: readonly number[] = [
  NEW_FIXED_CODE,
  ROLLING_CODE,
  CodeBoardusersFromName.Bik,
  CodeBoardusersFromName.Vex,
];

/** The model name of a board user whose model is not known. */
export const DefaultTypedescriptionRadiocontrol = {
  ROLLING: 'VEX44DWL',
  VEX: 'VEX-432KA',
  BIK: 'VEX-432KA',
  QONET_NEW_FIXED: 'VEX42MOJ',
  TRANSPONDER: 'KWV01',
  ZHW: 'TOLVIK',
  MELVANO_ZHW: 'MELVANO',
} as const;

export enum ExportedBuListCompatibility {
  UNKNOWN = -1,
  COMPATIBLE = 1,
  ALMOST = 2,
  INCOMPATIBLE = 3,
}
