import type { VykModuleType } from '../enumerations/accessControl';

// Units, contacts, keypad codes, tags, time slices and rules are held as the cloud sends them, under its names. Their
// dates are local times such as 2025-03-05T09:07.

export type VykaCounters = { current: number; max: number };

/** A hardware module of the panel. */
export type VykaModule = {
  id: number;
  name?: string;
  description?: string;
  type: VykModuleType;
  position: number;
  fwVersion?: string;
  fwVersionBL?: string;
  fwVersionLTE?: string;
  config: VykaModuleConfig;
};

export type VykaModuleConfig = {
  /** The units that the buttons call */
  Buttons: string[];
  Layout?: number;
  /** The rows of the welcome message */
  WelcomeMsg: string[];
  EnProtection?: number;
  /** Hexadecimal */
  Key?: string;
  Sector?: number;
  CodeLen?: number;
  UseMode?: number;
  NtpServer?: string;
  Timezone?: string;
  TCall?: number;
  TRing?: number;
  TLock?: number;
  TRelay?: number;
  TSwitch?: number;
  LedColor?: number;
  LedLevel?: number;
  SpkLevel?: number;
  MicLevel?: number;
  EnTonesKeypad?: number;
  EnTonesElectricLock?: number;
  EnTonesVoiceMessages?: number;
  EnTonesCall?: number;
  EnTonesReport?: number;
  Lang?: number | string;
  LcdColor?: number | string;
  LcdLevel?: number | string;
  EnStandby?: number | string;
  StandbyLevel?: number | string;
  EnAlphaSearch?: number | string;
  SearchInt?: number | string;
  SearchIntLimit?: number | string;
  In1Func?: number | string;
  Messages?: number | string;
  EnableLogAccess?: number | string;
  EnableLogCall?: number | string;
};

/** A change of a module: its place, its name, or some of its settings. */
export type VykaModuleChange = { position: number } | { name: string } | { config: Partial<VykaModuleConfig> };

export type VykaModuleSettingChoice = {
  default?: unknown;
  label: string;
  name?: string;
  value: number;
};

export type VykaModuleSetting = {
  /** The key of `VykaModuleConfig` that the setting changes */
  name: string;
  /** "int", "intset", "bool", "str" or "tzlist" */
  type: string;
  default?: number | string;
  length?: number;
  min?: number;
  max?: number;
  stepSize?: number;
  displayScale?: number;
  offset?: unknown;
  list?: unknown;
  values?: VykaModuleSettingChoice[];
};

/** The settings of one kind of module, in the order to show them. */
export type VykaModuleSettingsSchema = { moduleType: VykModuleType; listSettings: VykaModuleSetting[] };

export type VykaDtmfTone = {
  objId: string;
  description?: string;
  /** Digits, then "#" */
  code: string;
  action: number;
  fixed?: boolean;
};

export type VykaDtmfToneRequest = { Action: number; Code: string; Description: string };

/** What the gateway can do for a contact, a code, a tag or a tone. */
export type VykaAction = {
  id: number;
  /** The automation that the action commands; absent or 0 for none */
  automationId?: number;
  command?: number;
  description?: string;
  type?: unknown;
  // What the action may be assigned to
  contacts?: boolean;
  dtmfTones?: boolean;
  keypads?: boolean;
  tags?: boolean;
};

/** When the entry is valid: always if it has no rule. Only an entry with a rule can have dates. */
type Validity = { RuleId?: number; DtFrom?: string; DtTo?: string };

/** An entry of a unit's call list. */
export type VykaContactOfUnit = Validity & { ContactId: string };

/** What a button of the panel calls. */
export type VykaUnit = {
  ObjId: string;
  Name: string;
  Description?: string;
  KeyboardCode?: string;
  Contacts?: VykaContactOfUnit[];
};

export type VykaContact = Validity & {
  ObjId: string;
  Name: string;
  Phone: string;
  /** Always two actions */
  Actions: number[];
  Description?: string;
};

export type VykaKeypad = Validity & {
  ObjId: string;
  Description: string;
  Code: string;
  /** Always two actions */
  Actions: number[];
  RuleName?: string;
};

/** Here `Code` is hexadecimal. */
export type VykaTag = VykaKeypad;

/** A daily window on some weekdays, or a special period from one moment to another. */
export type VykaTimeslice = {
  Id: number;
  Name: string;
  /** 1 for a time slice, 2 for a special period */
  Type: number;
  Flags: number;
  /** Bit 0 is Sunday. */
  Weekdays: number;
  DtFrom: string;
  DtTo: string;
};

export type VykaRule = {
  /** Never 0, which stands for no rule */
  Id: number;
  Name: string;
  Flags?: number;
  RegistryId?: number;
  SiteId?: number;
  Timeslices?: VykaTimeslice[];
};

/** A rule with the contacts, codes and tags that it applies to. */
export type VykaRuleWithMembers = VykaRule & { Contacts: VykaContact[]; Keypads: VykaKeypad[]; Tags: VykaTag[] };

export type VykaRuleTitles = Record<'Contacts' | 'Keypads' | 'Tags', { ObjId: string }[]>;

// Requests for new and changed records

export type VykaUnitRequest = Omit<VykaUnit, 'ObjId' | 'Contacts'> & { Contacts: VykaContactOfUnit[] };

export type VykaContactRequest = Omit<VykaContact, 'ObjId'>;

export type VykaKeypadRequest = Omit<VykaKeypad, 'ObjId' | 'RuleName'>;

export type VykaTagRequest = VykaKeypadRequest;

export type VykaTimesliceRequest = Omit<VykaTimeslice, 'Id'>;

export type VykaRuleRequest = Pick<VykaRule, 'Name' | 'Flags' | 'Timeslices'>;

/** The cloud's task of writing its access-control data to a gateway. */
export type VykaTask = {
  id: string;
  userId: number;
  deviceId: number;
  keycode: string;
  /** One of `VykaStatus`, or empty */
  status: string;
  errorCode: number;
  errorMessage: string;
  /** Whole percent */
  progress: number;
  createdAt: string;
  updatedAt: string;
  endedAt: string | null;
  version: number;
};

export type VykaTagAcquireResult = {
  aborted?: boolean;
  /** Empty or absent when no tag was read in time */
  code?: string;
  timeout?: unknown;
};
