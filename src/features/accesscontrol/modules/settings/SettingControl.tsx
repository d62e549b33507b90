/*
 * Draws the input for one setting according to its type: a slider for integers, a choice drawer
 * for integer sets and booleans, and a text field for the rest. `SettingControl` finds the label
 * and hands it on with its own props. These components hold no value themselves: they show `value`
 * and report an edit through `onChange`, so the form has to pass the new value back.
 */
import type { VykaModuleSetting } from '../../../../domain/records/accessControl';
import { i18n, useTranslation } from '../../../../i18n/i18n';
import type { TranslationKey } from '../../../../i18n/resources';
import { Inputs, InputTypes, SliderAccordion, useChoiceDrawer } from '../../../../ui';
import { formatValue, tidy } from '../../../../ui/slider/sliderScale';
import { ModuleSettingItemEnum } from '../../data/vyka.constants';
import { translateCloudLabel } from '../../shared/actions';
import type { SettingValue } from './settingRules';

interface SettingControlProps {
  setting: VykaModuleSetting;
  value: SettingValue;
  isError: boolean;
  disabled: boolean;
  onChange: (value: SettingValue) => void;
}

type LabelledProps = SettingControlProps & { label: string };

const NumberSetting = ({ setting, label, value, disabled, onChange }: LabelledProps) => {
  // A missing scale and a scale of 0 both count as 1. With a scale of 0.1, stored limits of 0 and
  // 50 become 0 and 5 on the slider.
  const scale = setting.displayScale || 1;
  // The limits in the schema are in stored units, those of the slider in displayed ones.
  const [min, max, step] = [setting.min, setting.max, setting.stepSize].map((stored) => tidy((stored ?? 0) * scale));

  // Unlike the limits, the value is passed on unscaled, next to `scale`. A setting without a value
  // starts at its stored minimum.
  return (
    <SliderAccordion
      title={label}
      value={Number(value ?? setting.min ?? 0)}
      min={min}
      max={max}
      step={step}
      scale={scale}
      customLabels={[formatValue(min), formatValue(max)]}
      trackClickable={false}
      disabled={disabled}
      onValueChange={onChange}
    />
  );
};

/** Selected when no option matches the value: the list opens with no option marked, but with its button enabled. */
const NO_OPTION = { id: '', description: '' };

const ChoiceSetting = ({ setting, label, value, disabled, onChange }: LabelledProps) => {
  const openChoice = useChoiceDrawer();
  const options = setting.values ?? [];
  const items = options.map((option) => ({
    id: String(option.value ?? ''),
    description: translateCloudLabel(option.label),
  }));
  // `items` has the order of `options`, so an index found in one fits the other. The search
  // compares the stored values strictly; without a match the index is -1, which gives undefined
  // and so `NO_OPTION`.
  const current = items[options.findIndex((option) => option.value === value)] ?? NO_OPTION;

  // The drawer works with text ids, so the choice is turned back into a number: option 1 has the
  // id '1' and is reported as 1. The rules compare EnProtection with the number 1 strictly, and a
  // text would never match.
  return (
    <Inputs
      type={InputTypes.SELECT}
      id={setting.name}
      placeholder={label}
      value={current.description}
      disabled={disabled}
      pointerEvents={disabled ? 'none' : undefined}
      onPress={() =>
        openChoice({ title: label, options: items, selected: current, onChoice: ({ id }) => onChange(Number(id)) })
      }
    />
  );
};

const TextSetting = ({ setting, label, value, isError, disabled, onChange }: LabelledProps) => {
  const { t } = useTranslation();
  // Built from the name at run time, for example MESSAGE_INPUT_KEY for Key, hence the cast below.
  // The hint appears only if such a text exists.
  const hint = `VYKA_MODULE_SETTINGS.MESSAGE_INPUT_${setting.name.toUpperCase()}`;

  return (
    <Inputs
      type={setting.type === ModuleSettingItemEnum.TZLIST ? InputTypes.TZLIST : InputTypes.DEFAULT}
      id={setting.name}
      placeholder={label}
      value={value ?? ''}
      setValue={onChange}
      autoCapitalize="none"
      autoCorrect={false}
      disabled={disabled}
      pointerEvents={disabled ? 'none' : undefined}
      isError={isError}
      showErrorWhenFocusToo
      showSupportingText={isError && i18n.exists(hint)}
      supportingText={t(hint as TranslationKey, { num: setting.length })}
    />
  );
};

/** The control for the type of a setting. */
export const SettingControl = (props: SettingControlProps) => {
  const { t } = useTranslation();
  const { name, type } = props.setting;
  // A newer module may have settings that the app has no text for.
  const key = `VYKA_MODULE_SETTINGS.${name}`;
  const label = i18n.exists(key) ? t(key) : name;

  switch (type) {
    case ModuleSettingItemEnum.INT:
      return <NumberSetting {...props} label={label} />;
    case ModuleSettingItemEnum.INTSET:
    case ModuleSettingItemEnum.BOOL:
      return <ChoiceSetting {...props} label={label} />;
    // Types that the app doesn't know would end here too, but `isShown` keeps them out of the
    // form.
    default:
      return <TextSetting {...props} label={label} />;
  }
};
