/*
 * Holds the rules of the settings form as pure functions over the schema and a record of values by
 * setting name. They decide what is shown, what is invalid, what else changes with an edit, and
 * how the main module's settings are grouped. Values are compared strictly with numbers, so
 * choices must arrive as numbers and not as text.
 */
import type { VykaModuleSetting } from '../../../../domain/records/accessControl';
import type { TranslationKey } from '../../../../i18n/resources';
import { KeyCustomConfig, ModuleSettingItemEnum, VykKbMode } from '../../data/vyka.constants';

const { CodeLen, EnableLogSystem, EnProtection, Key, NtpServer, Sector, UseMode } = KeyCustomConfig;

export type SettingValue = VykaModuleSetting['default'];
export type SettingValues = Record<string, SettingValue>;

const KNOWN_TYPES: string[] = Object.values(ModuleSettingItemEnum);
const PROTECTION_FIELDS: string[] = [Key, Sector, CodeLen];

/** Whether the form shows a setting. Hidden settings are saved too. */
export const isShown = ({ name, type }: VykaModuleSetting, values: SettingValues) => {
  if (name === EnableLogSystem || !KNOWN_TYPES.includes(type)) return false;
  // Either condition is enough: with EnProtection 0, Key, Sector and CodeLen still appear if
  // UseMode is access control only.
  const showsProtection = values[EnProtection] === 1 || values[UseMode] === VykKbMode.VYKKB_MODE_ACCESS_CONTROL_ONLY;
  return showsProtection || !PROTECTION_FIELDS.includes(name);
};

const DEPENDENTS = new Map<string, string[]>([
  [EnProtection, [Key, Sector]],
  [UseMode, [CodeLen]],
]);

/** The changes that follow from setting one value: the settings that depend on it return to the schema's defaults. */
export const changesOf = (name: string, value: SettingValue, schema: VykaModuleSetting[]): SettingValues => {
  // The loose comparison with null skips settings without a default but keeps a default of 0.
  // Changing EnProtection to 1 with a Sector default of 0 gives EnProtection 1 and Sector 0.
  const resets = schema.filter((setting) => DEPENDENTS.get(name)?.includes(setting.name) && setting.default != null);
  return { ...valuesOf(resets), [name]: value };
};

export const valuesOf = (settings: VykaModuleSetting[]): SettingValues =>
  Object.fromEntries(settings.map((setting) => [setting.name, setting.default]));

const isIpAddress = (parts: string[]) =>
  parts.length === 4 && parts.every((part) => /^\d{1,3}$/.test(part) && Number(part) <= 255);

const isHostName = (labels: string[]) =>
  labels.length >= 2 &&
  labels.every((label) => /^[a-z\d]([a-z\d-]*[a-z\d])?$/i.test(label)) &&
  /^[a-z]/i.test(labels[labels.length - 1]);

/**
 * A `length` other than 0 demands exactly that many characters and overrides the limits: with
 * length 2 and max 9, 'abc' is refused. A `max` of 0 or none means no upper limit.
 */
const hasLength = ({ length: actual }: string, { length, min, max }: VykaModuleSetting) =>
  length ? actual === length : actual >= (min || 0) && actual <= (max || Number.POSITIVE_INFINITY);

/** Only texts can be invalid: the other controls offer valid values only. */
export const isInError = (setting: VykaModuleSetting, values: SettingValues) => {
  const { name, type } = setting;
  // Key is checked only while EnProtection is 1, so a key that is not in use can't block saving.
  if (type !== ModuleSettingItemEnum.STR || (name === Key && values[EnProtection] !== 1)) return false;
  if (values[name] == null) return true;
  const text = String(values[name]);
  // Returns before the length check: a schema length of 64 would otherwise demand exactly 64
  // characters and refuse 'pool.ntp.org'.
  if (name === NtpServer) return !isIpAddress(text.split('.')) && !isHostName(text.split('.'));
  return !hasLength(text, setting) || (name === Key && !/^[\da-f]*$/i.test(text));
};

/** The last section has no `names`: it takes all other settings. */
const MAIN_SECTIONS: { title: TranslationKey; names?: string[] }[] = [
  { title: 'VYKA_MODULE_SETTINGS.TSection', names: ['TCall', 'TRing', 'TLock', 'TRelay', 'TSwitch'] },
  { title: 'VYKA_MODULE_SETTINGS.LedSection', names: ['LedColor', 'LedLevel'] },
  { title: 'VYKA_MODULE_SETTINGS.VolumeSection', names: ['SpkLevel', 'MicLevel'] },
  {
    title: 'VYKA_MODULE_SETTINGS.{Tones}',
    names: ['EnTonesKeypad', 'EnTonesElectricLock', 'EnTonesVoiceMessages', 'EnTonesCall', 'EnTonesReport'],
  },
  { title: 'VYKA_MODULE_SETTINGS.OtherSection' },
];

/**
 * The first match wins, and a section without `names` matches everything, so it has to stay last
 * in the list.
 */
const sectionOf = ({ name }: VykaModuleSetting) => MAIN_SECTIONS.find(({ names }) => names?.includes(name) ?? true);

/** The settings of the main module, grouped into sections. */
export const inSections = (settings: VykaModuleSetting[]) =>
  MAIN_SECTIONS.map((section) => ({
    title: section.title,
    settings: settings.filter((setting) => sectionOf(setting) === section),
  }));
