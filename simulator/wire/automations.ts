export enum AutomationCommandsEnum {
  CMD_DISABLED = 0,
  CALIBRATE = 1,
  OPEN = 2,
  OPEN_TOTAL = 3,
  OPEN_PARTIAL = 4,
  CLOSE = 5,
  OPEN_FORCED = 6,
  OPEN_AUTO = 7,
  OPEN_CLOSE = 8,
  SEQUENTIAL = 9,
  ALIGN = 10,
  FREE = 11,
  RESUME = 12,
  B1B2 = 16,
  OPEN_PEDESTRIAN = 64,
  NOP = 128,
  STOP = 129,
  // From here up to OUT1 the commands are dangerous and ask for a confirmation.
  SW_RESET = 130,
  HW_RESET = 131,
  FACTORY = 133,
  COUNTERS_RESET = 134,
  ERRORS_RESET = 135,
  PARTIAL_COUNTERS_RESET = 136,
  OUT1 = 144,
  OUT2 = 145,
  OUT3 = 146,
  OUT4 = 147,
  AUTOM1_CMD1 = 256,
  AUTOM1_CMD2 = 257,
  AUTOM1_CMD3 = 258,
  AUTOM1_CMD4 = 259,
  AUTOM2_CMD1 = 260,
  AUTOM2_CMD2 = 261,
  AUTOM2_CMD3 = 262,
  AUTOM2_CMD4 = 263,
  AUTOM3_CMD1 = 264,
  AUTOM3_CMD2 = 265,
  AUTOM3_CMD3 = 266,
  AUTOM3_CMD4 = 267,
  AUTOM4_CMD1 = 268,
  AUTOM4_CMD2 = 269,
  AUTOM4_CMD3 = 270,
  AUTOM4_CMD4 = 271,
  CONNECTED_AUTOMS_DISCOVER = 1024,
}

/** How a setting, or the function of a board user, is edited. */
export const ControlItemEnum = {
  SLIDER: 'slider',
  COMBO: 'combo',
  COLOR_PICKER: 'color_picker',
  BITMASK: 'bitmask',
} as const;
export type ControlItemEnum = (typeof ControlItemEnum)[keyof typeof ControlItemEnum];

export const AccessRightsEnum = { READ: 'R', READ_WRITE: 'RW', WRITE: 'W' } as const;
export type AccessRightsEnum = (typeof AccessRightsEnum)[keyof typeof AccessRightsEnum];

export const AutomationFeaturesEnum = {
  SETTINGS: 'settings',
  FIRMWARE_UPDATE: 'fwUpgrade',
  SAFETY_INPUTS: 'safetyInputs',
  COMMANDS: 'commands',
  BOARDUSERS: 'boardUsers',
  PASSWORD: 'password',
  TIMERS: 'timers',
  ERROR_LIST: 'errorsList',
  INPUTS: 'inputs',
  OUTPUTS: 'outputs',
  BUS_SELECTORS: 'bus_selectors',
  CLOUD: 'cloud',
  QUICK_SETUP: 'quickSetup',
  BACKUP: 'backup',
} as const;
export type AutomationFeaturesEnum = (typeof AutomationFeaturesEnum)[keyof typeof AutomationFeaturesEnum];

/** The `openingState` of a connected automation that is offline. */
export const AUTOMATION_CONNECTED_OFFLINE_STATE = 255;

export const SafetyInputsCategoriesList = { WIRED: 'wired', RIO: 'rio', BUS: 'bus' } as const;
export type SafetyInputsCategoriesList = (typeof SafetyInputsCategoriesList)[keyof typeof SafetyInputsCategoriesList];

export enum StateCategory {
  STATE_CATEGORY_UNKNOWN = 0,
  STATE_CATEGORY_CLOSED = 1,
  STATE_CATEGORY_MOVING = 2,
  STATE_CATEGORY_OPENED = 3,
}

/** How an output of a virtual automation is driven: bit 0 stable, bit 1 timed. */
export enum CommandType {
  COMMAND_TYPE_NONE = 0,
  COMMAND_TYPE_STABLE = 1,
  COMMAND_TYPE_TIMED = 2,
  COMMAND_TYPE_TIMED_AND_STABLE = 3,
}

/** Whether a terminal's contact is normally closed or normally open. */
export enum VirtualAutomationStateActiveValue {
  STATE_ACTIVE_NC = 0,
  STATE_ACTIVE_NO = 1,
}
