/*
 * Draws a row of dots, one per page, with the current one wider and opaque. It keeps no state: a
 * press only reports the index.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import { COLORS, Touchable } from '../../../ui';

interface DotsIndicatorProps extends ViewProps {
  howManyDots: number;
  /**
   * If it is absent or out of range, no dot is highlighted.
   */
  currentDotIndex?: number;
  onPressed?: (index: number) => void;
}

// As large as possible without reaching into the neighbouring dots or the pages
const TOUCH_AREA = { top: 12, bottom: 12, left: 2, right: 2 };

/**
 * Positions count from 0, but the labels count from 1: index 3 of 4 reads '4 / 4'.
 */
export const DotsIndicator = ({ howManyDots, currentDotIndex, onPressed, style, ...others }: DotsIndicatorProps) => (
  <View {...others} style={[styles.row, style]}>
    {Array.from({ length: howManyDots }, (_, index) => (
      <Touchable
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is identified by its position
        key={index}
        aria-label={`${index + 1} / ${howManyDots}`}
        aria-selected={index === currentDotIndex}
        hitSlop={TOUCH_AREA}
        onPress={() => onPressed?.(index)}
        style={[styles.dot, index === currentDotIndex && styles.current]}
      />
    ))}
  </View>
);

/**
 * Two margins of 2 leave a gap of 4 between dots, which the touch areas share exactly. Their
 * height comes to 8 + 12 + 12 = 32.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  dot: {
    width: 8,
    height: 8,
    margin: 2,
    borderWidth: 1,
    borderRadius: 4,
    borderColor: COLORS.PRIMARY_DARK_BLUE_6,
    backgroundColor: COLORS.PRIMARY_DARK_BLUE_6,
    opacity: 0.2,
  },
  current: { width: 24, opacity: 1 },
});
