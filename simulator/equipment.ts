import type { CommandType, VirtualAutomationStateActiveValue } from './wire/automations';
import type { SpecialDay, Timer } from './wire/timers';

// What stands on site. The cloud, a KEY and the phone all reach the same devices.

/** A person with an account; the owner of a site, or a technician. */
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
  /** The contact of the owner's address book that it is filed under */
  localUserId?: number;
};

/** As cloud and board both name it. Names, groups and descriptions are the cloud's: a board keeps none. */
export type BoardUser = {
  Position: number;
  /** Hexadecimal */
  Code: string;
  Type: number;
  /** What it makes the board do */
  Mode: number;
  State: number;
  Name: string;
  GroupName: string;
  TypeDescription: string;
  Used: boolean;
  /** Its commands for the connected automations */
  Autom1Cmd: number | null;
  Autom2Cmd: number | null;
  Autom3Cmd: number | null;
  Autom4Cmd: number | null;
  DateFrom: string | null;
  DateTo: string | null;
  /** Added on site, and not yet known to the cloud */
  isOnlyOnBoard?: boolean;
};

/** An automation that one board drives besides its own terminals. */
export type ConnectedBoard = {
  /** From 1 to 4 */
  bvqItemId: number;
  name: string;
  class: number;
  boardId: number;
  /** A state of the board library, or 255 while it is offline */
  state: number;
  error: number;
};

/** The board of an automation, with all that can be read from it and written to it. */
export type Board = {
  /** One of the board library's `AutomationClass` */
  class: number;
  /** Tells boards of one class apart */
  boardId: number;
  /** One of the board library's `AutomationStateId` */
  state: number;
  /** The current one first */
  errors: number[];
  /** Those of its general state that are set, by the names of cloud and board */
  flags: string[];
  openings: number;
  closings: number;
  /** A 1 for each active terminal */
  inputs: number[];
  outputs: number[];
  boardUsers: BoardUser[];
  /** False on old boards, which give their board users no version */
  hasVersions?: boolean;
  /** How many board users it can hold */
  boardUserPlaces: number;
  timers: Timer[];
  specialDays: SpecialDay[];
  /** How many milliseconds its clock is ahead */
  clockError: number;
  /** The value of each register */
  settings: Record<number, number>;
  /** Registers that the board refuses to write */
  lockedSettings: number[];
  /** Each input has its place in all three lists. */
  safetyInputs: { category: string; names: string[]; enabled: number[]; states: number[] }[];
  password?: number;
  bvqAddress: number;
  connected: ConnectedBoard[];
  /** Wired since the board last looked for connected automations */
  notYetFound: ConnectedBoard[];
  isSearching: boolean;
  /** The list of the connected automations has changed, and is to be read again. */
  hasNewList?: boolean;
  failsNextCalibration?: boolean;
  /** What it tells of itself on site. Behind a gateway, the firmware's is that of its device. */
  versions: { firmware: string; hardware: number; guiResources: number; languageResources: number };
  /** Some have none, and so run no timers. */
  hasClock: boolean;
};

/** A terminal of a gateway that a virtual automation watches or drives, with the cloud's names. */
export type Terminal = {
  /** Zero for an output */
  InputId: number;
  /** Zero for an input */
  OutputId: number;
  CommandType: CommandType;
  /** Seconds */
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
  /** The device that it hangs from; none for a gateway at the root */
  parentId?: number;
  name: string;
  description: string;
  modelId: number;
  keycode: string;
  serial: string;
  isOnline: boolean;
  /** Reachable, but not yet at the cloud's disposal */
  isInLimbo?: boolean;
  /** One of `AutodiscoverStates`; only gateways that look for their automations themselves have one */
  autodiscover?: number;
  configured: number;
  /** How often the cloud still finds it unready when it is to be configured */
  unreadyFor?: number;
  firmwareUpdate: number;
  firmwareVersion: string;
  /** Of the modem, in those that have one */
  lteFirmwareVersion?: string;
  iconName?: string;
  /** The terminals of a virtual automation */
  terminals?: Terminal[];
  board?: Board;
};
