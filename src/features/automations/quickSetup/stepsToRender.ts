import type { AutomationSetting } from '../../../domain/records/devices';
import type { Translate } from '../../../i18n/i18n';
import type { TranslationKey } from '../../../i18n/resources';
import type { QuickSetupFile, QuickSetupItem } from './quickSetupFile';

/** A step of the file with the settings of one board. */
export type StepToRender = {
  /** The step's index in the file */
  id: number;
  /** The step's index among the steps that are shown */
  index: number;
  type: string;
  /** The translated title */
  name_id: string;
  condition_exp?: string;
  items: AutomationSetting[];
  cmd_id?: number;
};

export const COMMAND_STEP = 'cmd';

const STR_ID_PLANT_SETUP = 'plant_setup';
const STR_ID_TIMES_SETUP = 'times_setup';
const STR_ID_SAFETY_SETUP = 'safety_setup';
const STR_ID_CALIBRATION = 'calibration';
const STR_ID_PLANT_TYPE = 'plant_type';
const STR_ID_SINGLE = 'single';

const TITLES: Record<string, TranslationKey | undefined> = {
  [STR_ID_PLANT_SETUP]: 'CONFIGURATION_DEVICE.QUICK_SETUP.PLANT_SETUP',
  [STR_ID_TIMES_SETUP]: 'CONFIGURATION_DEVICE.QUICK_SETUP.TIMES_SETUP',
  [STR_ID_SAFETY_SETUP]: 'CONFIGURATION_DEVICE.QUICK_SETUP.SAFETY_SETUP',
  [STR_ID_CALIBRATION]: 'CONFIGURATION_DEVICE.QUICK_SETUP.CALIBRATION',
  [STR_ID_PLANT_TYPE]: 'CONFIGURATION_DEVICE.QUICK_SETUP.PLANT_TYPE',
  [STR_ID_SINGLE]: 'CONFIGURATION_DEVICE.QUICK_SETUP.SINGLE',
};

/** A malformed condition counts as met. A condition on a setting that the board lacks is never met, not even "!=". */
const holds = (condition: string | undefined, settings: AutomationSetting[]) => {
  const [, register, operator, value] = condition?.match(/id\((\d+)\)(==|!=)(\d+)/) ?? [];
  if (!operator) return true;
  const setting = settings.find(({ id }) => id === Number(register));
  return !!setting && (setting.value === Number(value)) === (operator === '==');
};

const withOverrides = (setting: AutomationSetting, item: QuickSetupItem): AutomationSetting => {
  // The same object, so that its control does not re-render when another setting changes.
  if (!item.name_id && !item.def_value && !item.allowed_values) return setting;

  const value = item.def_value || setting.value;
  const { items } = setting.controlItem;
  const choices = item.allowed_values ? items?.filter((choice) => choice.value === value) : items;
  return {
    ...setting,
    name: item.name_id ?? setting.name,
    value,
    controlItem: { ...setting.controlItem, items: choices },
  };
};

/** The steps of a file that apply to a board's current settings, including unsaved edits. */
export const renderSteps = (t: Translate, file: QuickSetupFile | undefined, settings: AutomationSetting[]) =>
  (file?.steps ?? [])
    .map((step, id) => ({ step, id }))
    .filter(({ step }) => holds(step.condition_exp, settings))
    .map(({ step, id }, index): StepToRender => {
      const title = TITLES[step.name_id];
      return {
        id,
        index,
        type: step.type,
        name_id: title ? t(title) : '',
        condition_exp: step.condition_exp,
        cmd_id: step.type === COMMAND_STEP ? step.id : undefined,
        items: (step.items ?? []).flatMap((item) => {
          const setting = settings.find((held) => held.id === item.id);
          return setting ? withOverrides(setting, item) : [];
        }),
      };
    });
