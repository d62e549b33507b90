import { AutomationFeaturesEnum, ControlItemEnum, SETTING_SUBSTRING } from '../../../domain/enumerations/automations';
import type { SettingsCategory } from '../../../domain/records/devices';

/** Selects the settings of one terminal by their names. */
export type TerminalSettingsFilter = {
  /** The terminal's number, starting with 1 */
  id: number;
  /** The part of the name before the terminal's number */
  prefix: SETTING_SUBSTRING;
  /** Defaults to all types. */
  controlTypes?: ControlItemEnum[];
  substring?: string;
};

const TERMINAL_CATEGORIES: (string | undefined)[] = [
  AutomationFeaturesEnum.INPUTS,
  AutomationFeaturesEnum.OUTPUTS,
  AutomationFeaturesEnum.BUS_SELECTORS,
];

export const isTerminalCategory = (category?: SettingsCategory) => TERMINAL_CATEGORIES.includes(category?.category);

/** The number may be anywhere after the prefix, so terminal 1 also gets the settings of terminals 10 to 19. */
export const getCategorySettingsFiltered = (
  { id, prefix, controlTypes = [], substring = '' }: TerminalSettingsFilter,
  category?: SettingsCategory,
): SettingsCategory => ({
  category: category?.category ?? '',
  description: category?.description ?? '',
  settings: (category && isTerminalCategory(category) ? category.settings : []).filter(
    ({ name, controlItem }) =>
      name.split(prefix)[1]?.includes(String(id)) &&
      (!controlTypes.length || controlTypes.some((type) => type === controlItem.type)) &&
      name.includes(substring),
  ),
});

const NO_POLARIZATION_SETTING = -1;

const polarizationOf = (prefix: SETTING_SUBSTRING) => (id: number, category?: SettingsCategory) => {
  const filter = { id, prefix, controlTypes: [ControlItemEnum.COMBO], substring: SETTING_SUBSTRING.polarization };
  const [setting] = getCategorySettingsFiltered(filter, category).settings;
  return setting ? setting.value : NO_POLARIZATION_SETTING;
};

export const getInputPolarizationValue = polarizationOf(SETTING_SUBSTRING.input);
export const getOutputPolarizationValue = polarizationOf(SETTING_SUBSTRING.output);
