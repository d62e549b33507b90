import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { TransitionView } from '../../platform/transitionView';
import { Text } from '../texts/Text';
import type { Color } from '../theme';

interface FieldLabelProps {
  text: string;
  /** Stands in the place of the value, not above it. */
  isResting: boolean;
  color: Color;
  place: ViewStyle;
  style?: StyleProp<TextStyle>;
}

const GLIDE = 10;

/** A field's control is announced with this label, so the label itself is not. */
export const FieldLabel = ({ text, isResting, color, place, style }: FieldLabelProps) => (
  <TransitionView aria-hidden style={[styles.label, isResting ? styles.resting : styles.floating, place]}>
    <Text type="TEXT_L7" numberOfLines={1} customStyle={[!isResting && styles.small, { color }, style]}>
      {text}
    </Text>
  </TransitionView>
);

const styles = StyleSheet.create({
  label: { position: 'absolute', pointerEvents: 'none', transitionProperty: 'transform', transitionDuration: 300 },
  resting: { top: 7, transform: [{ translateY: GLIDE }] },
  floating: { top: 15, transform: [{ translateY: -GLIDE }] },
  small: { fontSize: 10 },
});
