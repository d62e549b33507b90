import { useEffect } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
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
export const FieldLabel = ({ text, isResting, color, place, style }: FieldLabelProps) => {
  const offset = useSharedValue(0);

  useEffect(() => {
    offset.value = withTiming(isResting ? GLIDE : -GLIDE, { duration: 300 });
  }, [isResting, offset]);

  const glide = useAnimatedStyle(() => ({ transform: [{ translateY: offset.value }] }));

  return (
    <Animated.View aria-hidden style={[styles.label, isResting ? styles.resting : styles.floating, place, glide]}>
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
