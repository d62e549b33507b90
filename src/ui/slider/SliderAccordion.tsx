/*
 * Shows a setting as a row with its title and current value, and mounts a `Slider` below while the
 * row is expanded. The caller owns the value: changes go from the slider straight to its
 * `onValueChange`, and the row shows them when the new `value` comes back. The only state here is
 * whether the row is expanded.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Chip } from '../controls/Chip';
import { Touchable } from '../controls/Touchable';
import { Icon } from '../icons';
import { Text } from '../texts/Text';
import { COLORS, MARGIN, PADDING } from '../theme';
import { Slider, type SliderProps } from './Slider';
import { tidy } from './sliderScale';

interface SliderAccordionProps extends SliderProps {
  title: string;
  /** In displayed units, like the slider's bounds. */
  min?: number;
  /**
   * If a bound is left out, the slider's own default of 0 applies.
   */
  max?: number;
  /** Defaults to false. */
  disabled?: boolean;
  /**
   * Styles the outer box, whereas `style` is passed on to the slider.
   */
  containerStyle?: StyleProp<ViewStyle>;
}

/** A titled row with a value, which expands to show its slider. */
export const SliderAccordion = ({
  title,
  min,
  max,
  disabled = false,
  containerStyle,
  ...slider
}: SliderAccordionProps) => {
  // Collapsing unmounts the slider, so a half-typed number in its field is not kept.
  const [isExpanded, setExpanded] = useState(false);

  // The chip turns transparent when expanded instead of being removed, so the title keeps its
  // width. `slider` is spread last, so a `customLabels` or `accessibilityLabel` from the caller
  // wins.
  return (
    <View style={[styles.block, containerStyle]}>
      <Touchable aria-expanded={isExpanded} onPress={() => setExpanded(!isExpanded)} style={styles.header}>
        <Text type="TEXT_L7" customStyle={styles.title}>
          {title}
        </Text>
        <Chip aria-hidden={isExpanded} style={isExpanded && styles.unseen}>
          {tidy(slider.value * (slider.scale ?? 1))}
        </Chip>
        <Icon name="dropdown" size="big" color="black" style={isExpanded && styles.up} />
      </Touchable>
      {isExpanded && (
        <Slider
          minimumValue={min}
          maximumValue={max}
          customLabels={min && max ? [String(min), String(max)] : undefined}
          disabled={disabled}
          accessibilityLabel={title}
          style={styles.slider}
          {...slider}
        />
      )}
    </View>
  );
};

const styles = StyleSheet.create({
  block: { borderRadius: 8, borderWidth: 1, borderColor: COLORS.SEPARATOR },
  header: { minHeight: 56, flexDirection: 'row', alignItems: 'center', gap: MARGIN.SMALL, padding: PADDING.DEFAULT },
  title: { flex: 1 },
  unseen: { opacity: 0 },
  up: { transform: [{ rotate: '180deg' }] },
  slider: { paddingHorizontal: PADDING.DEFAULT, paddingBottom: PADDING.DEFAULT },
});
