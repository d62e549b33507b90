export enum StateCategory {
  STATE_CATEGORY_UNKNOWN = 0,
  STATE_CATEGORY_CLOSED = 1,
  STATE_CATEGORY_MOVING = 2,
  STATE_CATEGORY_OPENED = 3,
}

/** The `openingState` of a connected automation that is offline. */
export const AUTOMATION_CONNECTED_OFFLINE_STATE = 255;

export enum AutomationLabelStatusType {
  AUTOMATION_TYPE = 0,
  INPUT_OUTPUT_TYPE = 1,
  CONNECTED_AUTOMATION_TYPE = 2,
}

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

/** Identifies a connected automation on its board. */
export enum BvqItemIdEnum {
  BVQ_ITEM_ID_1 = 1,
  BVQ_ITEM_ID_2 = 2,
  BVQ_ITEM_ID_3 = 3,
  BVQ_ITEM_ID_4 = 4,
  /** One above the highest number */
  BVQ_ITEM_ID_MAX = 5,
}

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

export const AccessRightsEnum = { READ: 'R', READ_WRITE: 'RW', WRITE: 'W' } as const;
export type AccessRightsEnum = (typeof AccessRightsEnum)[keyof typeof AccessRightsEnum];

/** The number of digits of a board's password when the board does not report it. */
export const DEFAULT_PASSWORD_AUTOMATION_SIZE = 4;

/** Parts of the names of a board's settings, which tell what a setting is for. */
export const SETTING_SUBSTRING = {
  dvu4: 'dvu4',
  input: 'input',
  output: 'output',
  bus_selector: 'bus_selector',
  bus_selector_key: 'bus_selector_key',
  right: 'right',
  left: 'left',
  automation: 'automation',
  polarization: 'polarization',
} as const;
export type SETTING_SUBSTRING = (typeof SETTING_SUBSTRING)[keyof typeof SETTING_SUBSTRING];

/** How a setting, or the function of a board user, is edited. */
export const ControlItemEnum = {
  SLIDER: 'slider',
  COMBO: 'combo',
  COLOR_PICKER: 'color_picker',
  BITMASK: 'bitmask',
} as const;
export type ControlItemEnum = (typeof ControlItemEnum)[keyof typeof ControlItemEnum];

export const SafetyInputsCategoriesList = { WIRED: 'wired', RIO: 'rio', BUS: 'bus' } as const;
export type SafetyInputsCategoriesList = (typeof SafetyInputsCategoriesList)[keyof typeof SafetyInputsCategoriesList];

export enum SafetyInputsEnabled {
  ENABLED = 1,
  DISABLED = 0,
}

export enum SafetyInputsState {
  OK = 0,
  OBSTACLE_DETECTED = 1,
}

/** How an output of a virtual automation is driven: bit 0 stable, bit 1 timed. */
export enum CommandType {
  COMMAND_TYPE_NONE = 0,
  COMMAND_TYPE_STABLE = 1,
  COMMAND_TYPE_TIMED = 2,
  COMMAND_TYPE_TIMED_AND_STABLE = 3,
}

export const VirtualAutomationActionType = { INPUT: 'input', OUTPUT: 'output', COMMANDS: 'commands' } as const;
export type VirtualAutomationActionType =
  (typeof VirtualAutomationActionType)[keyof typeof VirtualAutomationActionType];

export enum VirtualAutomationIOStateType {
  INACTIVE = 0,
  ACTIVE = 1,
}

/** Whether a terminal's contact is normally closed or normally open. */
export enum VirtualAutomationStateActiveValue {
  STATE_ACTIVE_NC = 0,
  STATE_ACTIVE_NO = 1,
}
