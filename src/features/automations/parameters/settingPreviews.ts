import { getBitAtBitValue } from '../../../domain/bits';
import { ControlItemEnum, SETTING_SUBSTRING } from '../../../domain/enumerations/automations';
import type { AutomationSetting, SettingsCategory } from '../../../domain/records/devices';
import type { Translate } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import { LedStatusTypes } from '../status/leds';
import { getCategorySettingsFiltered, type TerminalSettingsFilter } from '../status/terminalSettings';

export type PreviewEntry = {
  label: string;
  /** The terminal's settings, with its label as their `description` */
  automationParamsSetting: SettingsCategory;
  filterParams: TerminalSettingsFilter;
};
export type PreviewIoEntry = PreviewEntry & { status: LedStatusTypes };
/** The outputs and the connected automations that an input or a selector commands */
export type PreviewBitmaskEntry = PreviewEntry & {
  statusGroupOutputCmd: LedStatusTypes[];
  statusGroupConnectedAutomCmd: LedStatusTypes[];
};

const { dvu4, input, output, automation, bus_selector, bus_selector_key, left, right } = SETTING_SUBSTRING;
const { COMBO, SLIDER, BITMASK } = ControlItemEnum;

/** One state for each item of a bitmask setting. */
export const getStatusGroup = (setting?: AutomationSetting): LedStatusTypes[] =>
  setting?.controlItem.type === BITMASK
    ? (setting.controlItem.items ?? []).map(({ value }) =>
        getBitAtBitValue(setting.value ?? 0, value) ? LedStatusTypes.ON : LedStatusTypes.OFF,
      )
    : [];

const isOfKey = ({ name }: AutomationSetting) => name.includes(bus_selector_key);

/** Leaves key selectors out for a plain selector, whose prefix is also part of their names. */
export const settingsOfTerminal = (filter: TerminalSettingsFilter, category: SettingsCategory): SettingsCategory => {
  const filtered = getCategorySettingsFiltered(filter, category);
  if (filter.prefix !== bus_selector) return filtered;
  return { ...filtered, settings: filtered.settings.filter((setting) => !isOfKey(setting)) };
};

const entryOf = (category: SettingsCategory, word: string, filterParams: TerminalSettingsFilter): PreviewEntry => {
  const label = `${word} ${filterParams.id}`;
  const automationParamsSetting = { ...settingsOfTerminal(filterParams, category), description: label };
  return { label, automationParamsSetting, filterParams };
};

const bitmaskEntryOf = (
  category: SettingsCategory,
  word: string,
  filter: TerminalSettingsFilter,
): PreviewBitmaskEntry => {
  const entry = entryOf(category, word, { ...filter, controlTypes: [BITMASK] });
  const marksOf = (target: string) =>
    getStatusGroup(entry.automationParamsSetting.settings.find(({ name }) => name.includes(target)));
  return { ...entry, statusGroupOutputCmd: marksOf(output), statusGroupConnectedAutomCmd: marksOf(automation) };
};

export const terminalEntries = (
  t: Translate,
  category: SettingsCategory,
  prefix: typeof input | typeof output,
  lights: LedStatusTypes[],
): PreviewIoEntry[] => {
  const word = t(prefix === input ? 'PREVIEW_SETTING_PAGE.INPUT' : 'PREVIEW_SETTING_PAGE.OUTPUT');
  return lights.map((status, index) => ({
    ...entryOf(category, word, { id: index + 1, prefix, controlTypes: [COMBO, SLIDER] }),
    status,
  }));
};

export const inputBitmaskEntries = (t: Translate, category: SettingsCategory, numberOfInputs: number) =>
  Array.from({ length: numberOfInputs }, (_input, index) =>
    bitmaskEntryOf(category, t('PREVIEW_SETTING_PAGE.INPUT'), { id: index + 1, prefix: input }),
  );

/** The selectors' numbers: the first digit after "dvu4" in each name. Names without one are left out. */
const numbersOf = (settings: AutomationSetting[], ...words: string[]) =>
  settings
    .filter(({ name }) => words.every((word) => name.includes(word)))
    .flatMap(({ name }) => name.split(dvu4)[1]?.match(/\d/)?.map(Number) ?? []);

/** The bus selectors by number. Under the same number, a plain selector comes before the left and the right key. */
export const selectorEntries = (t: Translate, category: SettingsCategory) => {
  const selectors = category.settings.filter((setting) => setting.name.includes(bus_selector) && !isOfKey(setting));
  const keys = category.settings.filter(isOfKey);
  // A selector has a setting for the outputs and one for the automations; a key selector has both for each side.
  const selectorNumbers = numbersOf(selectors, output).slice(0, Math.ceil(selectors.length / 2));
  const keyNumbers = numbersOf(keys, output, left).slice(0, Math.ceil(keys.length / 4));
  const entry = (word: TranslationKey, filter: TerminalSettingsFilter) => bitmaskEntryOf(category, t(word), filter);

  return [
    ...selectorNumbers.map((id) => entry('PREVIEW_SETTING_PAGE.SELECTOR', { id, prefix: bus_selector })),
    ...keyNumbers.flatMap((id) => [
      entry('PREVIEW_SETTING_PAGE.KEY_SELECTOR_LEFT', { id, prefix: bus_selector_key, substring: left }),
      entry('PREVIEW_SETTING_PAGE.KEY_SELECTOR_RIGHT', { id, prefix: bus_selector_key, substring: right }),
    ]),
  ].sort((one, other) => one.filterParams.id - other.filterParams.id);
};
