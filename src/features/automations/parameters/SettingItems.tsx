/*
 * Renders settings as selects, sliders or groups of bit buttons, depending on the control type of
 * each. `SettingItems` passes the same handlers to each `SettingControl`, which picks the matching
 * control. The controls hold no values of their own: they display `setting.value` and report
 * changes upwards, so the caller has to supply the updated setting. Scaling concerns just the
 * slider, which displays scaled numbers but reports stored ones.
 */
import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { ControlItemEnum, SETTING_SUBSTRING } from '../../../domain/enumerations/automations';
import type { AutomationSetting } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { Inputs, InputTypes, PADDING, SliderAccordion, Text } from '../../../ui';
import { tidy } from '../../../ui/slider/sliderScale';
import { MultiSelectButtons } from './MultiSelectButtons';

/** The values are in the board's units, without `displayScale`. */
interface Handlers {
  /**
   * Gets the whole setting and no new value, because the choice is made elsewhere, after the
   * press.
   */
  onPressCombo: (setting: AutomationSetting) => void;
  onSliderChange: (id: number, value: number) => void;
  onBitmaskChange: (id: number, value: number) => void;
  isReadOnlyModeAutomation?: boolean;
}

type ControlProps = Handlers & { setting: AutomationSetting };

/**
 * A text of exactly 30 characters is shown whole; one of 31 is cut to 30 and gets three dots.
 */
const LONGEST_CHOICE = 30;
/** With more marks than this, a slider's marks would overlap. */
const MOST_MARKS = 20;

const ComboControl = ({ setting, onPressCombo, isReadOnlyModeAutomation }: ControlProps) => {
  // A value that matches no item gives an empty text instead of failing.
  const choice = setting.controlItem.items?.find(({ value }) => value === setting.value)?.description ?? '';
  return (
    <Inputs
      type={InputTypes.SELECT}
      placeholder={setting.description}
      value={choice.length > LONGEST_CHOICE ? `${choice.slice(0, LONGEST_CHOICE)}...` : choice}
      disabled={isReadOnlyModeAutomation}
      onPress={isReadOnlyModeAutomation ? undefined : () => onPressCombo(setting)}
    />
  );
};

const SliderControl = ({ setting, onSliderChange, isReadOnlyModeAutomation = false }: ControlProps) => {
  const { min, max, stepSize, displayScale } = setting.controlItem;
  // The scale may be a number or a text such as '0.1'. Text that is no number gives NaN, and NaN
  // and 0 both become 1, since a scale of 0 would collapse the whole range to 0.
  const scale = Number.parseFloat(String(displayScale)) || 1;
  // Limits and step are converted to displayed units: 0 to 200 in steps of 1 at scale 0.1 becomes
  // 0 to 20 in steps of 0.1. `||` also replaces a step of 0, which would make the division below
  // meaningless.
  const [lowest, highest, step] = [min ?? 0, max ?? 0, stepSize || 1].map((stored) => tidy(stored * scale));
  // Rounded because fractions divide inexactly: 0.3 / 0.1 gives 2.9999999999999996, which has to
  // count as 3 steps.
  const steps = Math.round((highest - lowest) / step);
  // Both ends get a mark, hence one more than there are steps: 0 to 5 in steps of 0.5 makes 10
  // steps and 11 marks. With 200 steps there are none.
  const marks = steps > MOST_MARKS ? [] : Array.from({ length: steps + 1 }, (_mark, n) => tidy(lowest + n * step));

  return (
    <SliderAccordion
      title={setting.description ?? ''}
      value={setting.value ?? 0}
      scale={scale}
      step={step}
      minimumValue={lowest}
      maximumValue={highest}
      customLabels={[String(lowest), String(highest)]}
      trackMarks={marks}
      trackClickable={false}
      disabled={isReadOnlyModeAutomation}
      // The board stores whole numbers, but a typed value divided by the scale may not be one.
      onValueChange={(stored) => onSliderChange(setting.id, Math.round(stored))}
    />
  );
};

const BitmaskControl = ({ setting, onBitmaskChange, isReadOnlyModeAutomation }: ControlProps) => {
  const { t } = useTranslation();
  // The output check comes first, so a name that contains both substrings gets the output title.
  const titleOf = ({ name, description }: AutomationSetting) => {
    if (name.includes(SETTING_SUBSTRING.output)) return t('AUTOMATION_DETAILS.ACTION_OUTPUT');
    return name.includes(SETTING_SUBSTRING.automation) ? t('FIRMWARE_UPGRADE.DEVICES.AUTOMATIONS') : description;
  };
  const bits = setting.controlItem.items ?? [];

  return (
    <View style={styles.bitmask}>
      <Text type="TEXT_B2">{titleOf(setting)}</Text>
      <MultiSelectButtons
        buttonsInfo={bits.map(({ value, description }, id) => ({ id, value, name: description.toUpperCase() }))}
        initialValue={setting.value ?? 0}
        readonly={isReadOnlyModeAutomation}
        onValueChange={(value) => onBitmaskChange(setting.id, value)}
      />
    </View>
  );
};

/**
 * `memo` skips a control whose props are all unchanged, so an edit must produce a new setting
 * object; changing the old one in place would not show.
 */
const SettingControl = memo((props: ControlProps) => {
  switch (props.setting.controlItem.type) {
    case ControlItemEnum.COMBO:
    case ControlItemEnum.COLOR_PICKER:
      return <ComboControl {...props} />;
    case ControlItemEnum.SLIDER:
      return <SliderControl {...props} />;
    case ControlItemEnum.BITMASK:
      return <BitmaskControl {...props} />;
    // An unknown type renders nothing, so one unfamiliar setting does not stop the others from
    // appearing.
    default:
      return null;
  }
});
SettingControl.displayName = 'SettingControl';

interface SettingItemsProps extends Handlers, ViewProps {
  title?: string;
  settings: AutomationSetting[];
}

/** A control for each setting. The screen around it must scroll and keep the focused field above the keyboard. */
export const SettingItems = ({
  title,
  settings,
  onPressCombo,
  onSliderChange,
  onBitmaskChange,
  isReadOnlyModeAutomation,
  style,
  ...others
}: SettingItemsProps) => {
  // A new object on each render, but it is spread into the props below, so `memo` compares the
  // separate handlers and not this object.
  const handlers = { onPressCombo, onSliderChange, onBitmaskChange, isReadOnlyModeAutomation };

  return (
    <View {...others} style={[styles.list, style]}>
      {!!title && (
        <Text type="TEXT_H4" role="heading">
          {title}
        </Text>
      )}
      {settings.map((setting) => (
        <SettingControl key={`${setting.id}-${setting.name}`} setting={setting} {...handlers} />
      ))}
    </View>
  );
};

const styles = StyleSheet.create({ list: { gap: PADDING.DEFAULT }, bitmask: { gap: PADDING.SMALL } });
