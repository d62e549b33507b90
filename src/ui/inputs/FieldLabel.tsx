import { useEffect, useState } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { Text } from '../texts/Text';
import type { Color } from '../theme';

interface FieldLabelProps {
  text: string;
  /** The label lies in the place of the value, not above it. */
  isResting: boolean;
  color: Color;
  place: ViewStyle;
  style?: StyleProp<TextStyle>;
}

const GLIDE = 10;

/** Hidden from screen readers: the field's control already has this text as its label. */
export const FieldLabel = ({ text, isResting, color, place, style }: FieldLabelProps) => {
  const [offset] = useState(() => new Animated.Value(0));

  useEffect(() => {
    Animated.timing(offset, { toValue: isResting ? GLIDE : -GLIDE, duration: 300, useNativeDriver: true }).start();
  }, [isResting, offset]);

  return (
    <Animated.View
      aria-hidden
      style={[
        styles.label,
        isResting ? styles.resting : styles.floating,
        place,
        { transform: [{ translateY: offset }] },
      ]}
    >
      <Text type="TEXT_L7" numberOfLines={1} customStyle={[!isResting && styles.small, { color }, style]}>
        {text}
      </Text>
    </Animated.View>
  );
};

const styles = StyleSheet.create({
  label: { position: 'absolute', pointerEvents: 'none' },
  resting: { top: 7 },
  floating: { top: 15 },
  small: { fontSize: 10 },
});
