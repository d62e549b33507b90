/*
 * Keeps one table of settings per module type and derives three things from it: the list of
 * settings offered, the factory Config of a new module, and the schema for changes to that Config.
 * A setting added to the table therefore appears in all three. Buttons, layout and welcome rows
 * are not in the table; newModule and configChange each add them and must agree on their names and
 * sizes. A module type without an entry gets an empty Config, and its schema accepts no setting.
 */
import { z } from 'zod';
import { VykModuleType } from '../wire/accessControl';

// The hardware modules of an entry panel, and the settings that each kind of module offers.

type Setting = {
  Name: string;
  Type: 'int' | 'intset' | 'bool' | 'str' | 'tzlist';
  /**
   * In stored units, not displayed ones. For a setting with Values it is the number of the chosen
   * value, not its label.
   */
  Default: number | string;
  /**
   * The greatest number of characters, for settings that hold text.
   */
  Length?: number;
  Min?: number;
  Max?: number;
  StepSize?: number;
  /**
   * The factor from the stored to the displayed number. TLock is stored as 30 and shown as 3
   * seconds; its limits of 5 and 100 mean 0.5 and 10 seconds.
   */
  DisplayScale?: number;
  /**
   * When present, these values alone decide what a change may contain; Min, Max and Length are
   * then ignored.
   */
  Values?: { Label: string; Value: number }[];
};

/**
 * Both limits are themselves allowed values.
 */
const number = (Name: string, Min: number, Max: number, Default: number): Setting => ({
  Name,
  Type: 'int',
  Default,
  Min,
  Max,
  StepSize: 1,
  DisplayScale: 1,
});

/** A time stored in tenths of a second, displayed in seconds, and set in steps of half a second */
const seconds = (Name: string, Default: number): Setting => ({
  ...number(Name, 5, 100, Default),
  StepSize: 5,
  DisplayScale: 0.1,
});

/**
 * A label's position is its stored value, so the order matters. With LedLevel, 3 stands for
 * {Normal}; a label inserted before it would shift the meaning of values already stored.
 */
const choice = (Name: string, Default: number, labels: string[]): Setting => ({
  Name,
  Type: 'intset',
  Default,
  Values: labels.map((Label, Value) => ({ Label, Value })),
});

/**
 * Despite the type 'bool', the stored value is 0 or 1. The Values from choice remain, so a change
 * that sends true or false fails the schema.
 */
const onOff = (Name: string, Default = 1): Setting => ({
  ...choice(Name, Default, ['{Disabled}', '{Enabled}']),
  Type: 'bool',
});

const text = (Name: string, Length: number, Default: string): Setting => ({ Name, Type: 'str', Default, Length });

const color = (name: string) => choice(name, 0, ['{White}', '{Blue}']);
const ledLevel = choice('LedLevel', 3, ['{Off}', '{VeryLow}', '{Low}', '{Normal}', '{High}', '{Max}']);

const SETTINGS = new Map<VykModuleType, Setting[]>([
  [
    VykModuleType.VYK_MODULE_TYPE_MAIN,
    [
      number('TCall', 10, 180, 60),
      number('TRing', 5, 60, 30),
      seconds('TLock', 30),
      seconds('TRelay', 20),
      number('TSwitch', 1, 60, 10),
      color('LedColor'),
      ledLevel,
      number('SpkLevel', 0, 10, 6),
      number('MicLevel', 0, 10, 5),
      onOff('EnTonesKeypad'),
      onOff('EnTonesElectricLock'),
      onOff('EnTonesVoiceMessages', 0),
      onOff('EnTonesCall'),
      onOff('EnTonesReport'),
      text('NtpServer', 64, 'pool.ntp.org'),
      { Name: 'Timezone', Type: 'tzlist', Default: 'Europe/Berlin', Length: 40 },
      choice('In1Func', 0, ['{GenericEntry}', '{CallButton1}', '{AuxRelayActionButton}', '{TwilightOpen}']),
      onOff('EnableLogAccess'),
      onOff('EnableLogCall', 0),
      onOff('EnableLogSystem', 0),
    ],
  ],
  [VykModuleType.VYK_MODULE_TYPE_VYK8C, [color('LedColor'), ledLevel]],
  [
    VykModuleType.VYK_MODULE_TYPE_VYKKB,
    [choice('UseMode', 0, ['{KbClassic}', '{KbControlAccess}']), number('CodeLen', 4, 8, 6), ledLevel],
  ],
  [
    VykModuleType.VYK_MODULE_TYPE_VYKRFID,
    [onOff('EnProtection', 0), text('Key', 12, '0123456789AB'), number('Sector', 0, 15, 1), ledLevel],
  ],
  [
    VykModuleType.VYK_MODULE_TYPE_VYKDY,
    [
      choice('Lang', 0, ['{SystemLanguage}', 'English', 'Deutsch', 'Italiano', 'Français']),
      color('LcdColor'),
      number('LcdLevel', 1, 10, 7),
      onOff('EnStandby'),
      number('StandbyLevel', 0, 10, 2),
      onOff('EnAlphaSearch'),
      number('SearchInt', 1, 20, 5),
      number('SearchIntLimit', 1, 20, 10),
    ],
  ],
  [VykModuleType.VYK_MODULE_TYPE_VYKMI, [ledLevel]],
]);

/** The settings of each module type, which are the same for all gateways */
export const MODULE_SETTINGS = [...SETTINGS].map(([ModuleType, ListSettings]) => ({ ModuleType, ListSettings }));

/**
 * Marks a button to which nothing is assigned. It has the 24 digits of an identifier, so a list
 * that still contains empty buttons passes the pattern in configChange.
 */
export const EMPTY_BUTTON = '0'.repeat(24);
/**
 * Module types that are missing here get neither Layout nor Buttons.
 */
const BUTTONS = new Map([
  [VykModuleType.VYK_MODULE_TYPE_MAIN, 2],
  [VykModuleType.VYK_MODULE_TYPE_VYK8C, 8],
]);
/**
 * A new display gets exactly this many rows. A change may send fewer, but not more.
 */
const WELCOME_ROWS = 16;

export type PanelModule = {
  Id: number;
  Name: string;
  Description: string;
  Type: VykModuleType;
  FWVersion: string;
  FWVersionBL: string;
  Config: Record<string, unknown> & { Buttons?: string[]; WelcomeMsg?: string[] };
};

/** A module with its factory settings */
export const newModule = (Id: number, Type: VykModuleType): PanelModule => {
  const buttons = BUTTONS.get(Type);
  // Spreading undefined or false adds nothing, so the optional parts vanish for other types. A
  // VYK8C module gets LedColor 0, LedLevel 3, Layout 0 and eight empty buttons.
  return {
    Id,
    Name: '',
    Description: '',
    Type,
    FWVersion: '1.2.0',
    FWVersionBL: '1.0.1',
    Config: {
      ...Object.fromEntries((SETTINGS.get(Type) ?? []).map(({ Name, Default }) => [Name, Default])),
      ...(buttons && { Layout: 0, Buttons: Array(buttons).fill(EMPTY_BUTTON) }),
      ...(Type === VykModuleType.VYK_MODULE_TYPE_VYKDY && { WelcomeMsg: Array(WELCOME_ROWS).fill('') }),
    },
  };
};

const valueFor = ({ Values, Type, Min = 0, Max = 0, Length = 0 }: Setting) => {
  // This test must come first: a 'bool' or 'intset' setting would otherwise fall through to the
  // text schema below and refuse its own numbers.
  if (Values) return z.literal(Values.map(({ Value }) => Value));
  // Numbers are checked against the range but not against StepSize. A time zone is treated as text
  // of limited length.
  return Type === 'int' ? z.number().min(Min).max(Max) : z.string().max(Length);
};

/** The settings that a request may change. It may send any part of them. */
export const configChange = (type: VykModuleType) => {
  const buttons = BUTTONS.get(type);
  // Since the object is strict, a setting of another module type is refused. Partial applies to
  // whole fields: Buttons may be left out, but if sent it must hold all 8 entries for a VYK8C
  // module.
  return z
    .strictObject({
      ...Object.fromEntries((SETTINGS.get(type) ?? []).map((setting) => [setting.Name, valueFor(setting)])),
      ...(buttons && {
        Layout: z.int().min(0).max(3),
        Buttons: z.array(z.string().regex(/^[\da-f]{24}$/i)).length(buttons),
      }),
      ...(type === VykModuleType.VYK_MODULE_TYPE_VYKDY && {
        WelcomeMsg: z.array(z.string().max(64)).max(WELCOME_ROWS),
      }),
    })
    .partial();
};
