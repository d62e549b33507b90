import type { CommandType, VirtualAutomationStateActiveValue } from './wire/automations';
import type { SpecialDay, Timer } from './wire/timers';

// The equipment on site. The cloud, a QIRO KEY and the phone all reach the same devices.

/** The identifier of an account, of an owner or a technician */
export type AccountId = number;

export type Site = {
  id: number;
  name: string;
  description: string;
  address: string;
  latitude: number;
  longitude: number;
  timezone?: string;
  ownerId: AccountId;
  technicianId?: AccountId;
  /** The contact in the owner's address book to which the site belongs */
  localUserId?: number;
};

/**
 * A board user with the field names that cloud and board share. Only the cloud stores names, groups and descriptions.
 */
export type BoardUser = {
  Position: number;
  /** Hexadecimal */
  Code: string;
  Type: number;
  /** The command that the board user triggers */
  Mode: number;
  State: number;
  Name: string;
  GroupName: string;
  TypeDescription: string;
  Used: boolean;
  /** The commands for the connected automations */
  Autom1Cmd: number | null;
  Autom2Cmd: number | null;
  Autom3Cmd: number | null;
  Autom4Cmd: number | null;
  DateFrom: string | null;
  DateTo: string | null;
  /** Added on site, and not yet known to the cloud */
  isOnlyOnBoard?: boolean;
};

/** An automation that a board controls in addition to its own terminals */
export type ConnectedBoard = {
  /** From 1 to 4 */
  bvqItemId: number;
  name: string;
  class: number;
  boardId: number;
  /** A state of the board library, or 255 if the automation is offline */
  state: number;
  error: number;
};

/** The board of an automation, with everything that can be read from it and written to it */
export type Board = {
  /** One of the board library's `AutomationClass` */
  class: number;
  /** The number of the board within its class */
  boardId: number;
  /** One of the board library's `AutomationStateId` */
  state: number;
  /** The current error first */
  errors: number[];
  /** The flags of its general state that are set, by their names in the answers of cloud and board */
  flags: string[];
  openings: number;
  closings: number;
  /** A 1 for each active terminal */
  inputs: number[];
  outputs: number[];
  boardUsers: BoardUser[];
  /** False for old boards, whose list of board users has no version */
  hasVersions?: boolean;
  /** The maximum number of board users */
  boardUserPlaces: number;
  timers: Timer[];
  specialDays: SpecialDay[];
  /** How far the clock is ahead, in milliseconds */
  clockError: number;
  /** The value of each register */
  settings: Record<number, number>;
  /** Registers that the board refuses to write */
  lockedSettings: number[];
  /** An input has the same index in all three lists. */
  safetyInputs: { category: string; names: string[]; enabled: number[]; states: number[] }[];
  password?: number;
  bvqAddress: number;
  connected: ConnectedBoard[];
  /** Automations that were connected after the last search */
  notYetFound: ConnectedBoard[];
  isSearching: boolean;
  /** The last search has changed the list of connected automations, which must be read again. */
  hasNewList?: boolean;
  failsNextCalibration?: boolean;
  /** The versions that the board reports on site. Behind a gateway, `firmware` is the version of the device. */
  versions: { firmware: string; hardware: number; guiResources: number; languageResources: number };
  /** False for boards without a clock, which run no timers */
  hasClock: boolean;
};

/** A terminal of a gateway that a virtual automation reads or switches, with the cloud's field names */
export type Terminal = {
  /** Zero for an output */
  InputId: number;
  /** Zero for an input */
  OutputId: number;
  CommandType: CommandType;
  /** In seconds */
  CommandDuration: number;
  CommandLabelActivate: string;
  CommandLabelDeactivate: string;
  CommandLabelTimed: string;
  StateActive: VirtualAutomationStateActiveValue;
  StateLabelActive: string;
  StateLabelInactive: string;
  isActive: boolean;
};

export type Device = {
  id: number;
  siteId: number;
  /** The device above this one. Undefined for a gateway at the top. */
  parentId?: number;
  name: string;
  description: string;
  modelId: number;
  keycode: string;
  serial: string;
  isOnline: boolean;
  /** Online, but not ready for the cloud yet */
  isInLimbo?: boolean;
  /** One of `AutodiscoverStates`. Only gateways that search for their automations themselves have one. */
  autodiscover?: number;
  configured: number;
  /** How many attempts to configure the device will still be refused because it is not ready */
  unreadyFor?: number;
  firmwareUpdate: number;
  firmwareVersion: string;
  /** The firmware version of the modem, if there is one */
  lteFirmwareVersion?: string;
  iconName?: string;
  /** The terminals of a virtual automation */
  terminals?: Terminal[];
  board?: Board;
};
