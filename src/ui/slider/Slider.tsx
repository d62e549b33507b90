import { memo, useState } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Touchable } from '../controls/Touchable';
import { Text } from '../texts/Text';
import { COLORS, MARGIN } from '../theme';
import { SliderField } from './SliderField';
import { SliderTrack } from './SliderTrack';
import { clamp, formatValue, parseTyped, tidy, typedValue } from './sliderScale';

/** `value` and the argument of `onValueChange` are in stored units; bounds, step and marks are in displayed units. */
export interface SliderProps extends ViewProps {
  value: number;
  onValueChange?: (value: number) => void;
  step?: number;
  minimumValue?: number;
  maximumValue?: number;
  /** The displayed value is the stored value times `scale`. */
  scale?: number;
  /** Defaults to true. */
  disabled?: boolean;
  /** Disables only the track, not the buttons and the field. */
  disableTouch?: boolean;
  customLabels?: string[];
  trackMarks?: number[];
  /** A tap on the track moves the thumb there. */
  trackClickable?: boolean;
  /** Hides the buttons and the field. */
  isOnlySlider?: boolean;
}

/** The texts under the two ends of a track. */
export const CustomLabels = ({ customLabels }: { customLabels?: string[] }) =>
  customLabels?.length === 2 && (
    <View style={styles.labels}>
      <Text type="TEXT_L11">{customLabels[0]}</Text>
      <Text type="TEXT_L11">{customLabels[1]}</Text>
    </View>
  );

const StepButton = ({ sign, disabled, onPress }: { sign: '−' | '+'; disabled: boolean; onPress: () => void }) => (
  <Touchable
    testID={sign === '+' ? 'slider-plus' : 'slider-minus'}
    disabled={disabled}
    onPress={onPress}
    style={[styles.button, disabled && styles.disabled]}
  >
    <Text type="TEXT_H2" customStyle={styles.sign}>
      {sign}
    </Text>
  </Touchable>
);

/** A number within bounds: dragged, stepped or typed. */
export const Slider = memo(
  ({
    value,
    onValueChange,
    step = 0,
    minimumValue = 0,
    maximumValue = 0,
    scale = 1,
    disabled = true,
    disableTouch = false,
    customLabels,
    trackMarks = [],
    trackClickable = true,
    isOnlySlider = false,
    accessibilityLabel,
    ...others
  }: SliderProps) => {
    const [dragged, setDragged] = useState<number>();
    const [typed, setTyped] = useState<string>();
    const range = { minimumValue, maximumValue, step };
    const shown = dragged ?? tidy(value * scale);

    const report = (chosen?: number) => {
      setDragged(undefined);
      setTyped(undefined);
      if (chosen !== undefined) onValueChange?.(tidy(chosen / scale));
    };
    // A press on "Save" doesn't blur the field, so a number that needs no correction is reported while it is typed.
    const type = (text: string) => {
      setTyped(text);
      const number = typedValue(text, range);
      if (number === parseTyped(text)) onValueChange?.(tidy(number / scale));
    };
    const endTyping = () => {
      if (typed === undefined) return;
      const number = typedValue(typed, range);
      report(number === parseTyped(typed) ? undefined : number);
    };
    const stepBy = (distance: number) =>
      report(clamp((typed === undefined ? shown : typedValue(typed, range)) + distance, range));

    return (
      <View {...others}>
        {!isOnlySlider && (
          <View style={styles.row}>
            <StepButton sign="−" disabled={disabled || shown <= minimumValue} onPress={() => stepBy(-step)} />
            <SliderField
              text={typed ?? formatValue(shown)}
              label={accessibilityLabel ?? `${minimumValue} – ${maximumValue}`}
              disabled={disabled}
              onType={type}
              onEnd={endTyping}
            />
            <StepButton sign="+" disabled={disabled || shown >= maximumValue} onPress={() => stepBy(step)} />
          </View>
        )}
        <SliderTrack
          value={shown}
          range={range}
          marks={trackMarks}
          disabled={disabled || disableTouch}
          isClickable={trackClickable}
          isSliding={dragged !== undefined}
          onSlide={setDragged}
          onRelease={report}
        />
        <CustomLabels customLabels={customLabels} />
      </View>
    );
  },
);
Slider.displayName = 'Slider';

const styles = StyleSheet.create({
  row: { flexDirection: 'row', justifyContent: 'center', gap: MARGIN.DEFAULT, marginBottom: MARGIN.DEFAULT },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 8,
    backgroundColor: COLORS.BG_LIGHT_BLUE,
  },
  sign: { color: COLORS.BLUETTE },
  disabled: { opacity: 0.4 },
  labels: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: MARGIN.SMALL },
});
