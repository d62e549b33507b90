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

/** How well an exported list fits a board. */
export enum ExportedBuListCompatibility {
  UNKNOWN = -1,
  COMPATIBLE = 1,
  ALMOST = 2,
  INCOMPATIBLE = 3,
}
