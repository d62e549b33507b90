/*
 * Fills the parent with slanted stripes and moves the whole row sideways in an endless loop. The
 * measured size of the area sets how many stripes are drawn and how long they are. The movement
 * runs through a shared value, apart from React's renders, and restarts only when the travel
 * distance changes.
 */
import { memo, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { COLORS, type Color } from '../theme';
import { hypotenuseHeightCalculation, hypotenuseWidthCalculation } from './stripes';

interface DiagonalStripesAnimationProps {
  stripeWidth?: number;
  stripeGap?: number;
  angle?: number;
  stripeColor?: Color;
  direction?: 'left' | 'right';
}

/** Slanted stripes that slide over their parent without end. */
export const DiagonalStripesAnimation = memo(
  ({
    stripeWidth = 10,
    stripeGap = 5,
    angle = 40,
    stripeColor = COLORS.YELLOW_STRONG,
    direction = 'right',
  }: DiagonalStripesAnimationProps) => {
    // Zero until the first layout arrives, so the first render draws no stripes and only measures.
    const [area, setArea] = useState({ width: 0, height: 0 });
    const shift = useSharedValue(0);

    // A stripe view is one pitch wide and has a margin of one pitch, so with the defaults it is 15
    // wide and the pattern repeats every 30.
    const pitch = stripeWidth + stripeGap;
    // For an area 160 wide with the defaults, 10 / cos 40° is about 13.05, plus 5 is 18.05, and
    // 160 / 18.05 rounds up to 9. Nine repeats of 30 take 270, which leaves slack at the edges for
    // the shift of 30.
    const count = Math.ceil(area.width / (hypotenuseWidthCalculation(stripeWidth, angle) + stripeGap));
    // The pattern repeats every two pitches, so the jump back to the start is not seen.
    const target = direction === 'right' ? 2 * pitch : -2 * pitch;

    // The reset matters when `target` changes: timing starts from the current value, so a leftover
    // shift would become the new loop's start and the jump would show. The count -1 repeats
    // without end, hence the cancel on cleanup.
    useEffect(() => {
      shift.value = 0;
      shift.value = withRepeat(withTiming(target, { duration: 1000, easing: Easing.linear }), -1);
      return () => cancelAnimation(shift);
    }, [shift, target]);

    // The style follows the shared value by itself, so no React render is needed while the stripes
    // move.
    const slide = useAnimatedStyle(() => ({ transform: [{ translateX: shift.value }] }));

    return (
      <View style={styles.area} onLayout={({ nativeEvent }) => setArea(nativeEvent.layout)}>
        <Animated.View style={[styles.stripes, slide]}>
          {Array.from({ length: count }, (_stripe, stripe) => (
            <View
              // biome-ignore lint/suspicious/noArrayIndexKey: the stripes are all alike
              key={stripe}
              style={{
                width: pitch,
                marginRight: pitch,
                height: hypotenuseHeightCalculation(area.height, angle),
                backgroundColor: stripeColor,
                transform: [{ rotate: `${-angle}deg` }],
              }}
            />
          ))}
        </Animated.View>
      </View>
    );
  },
);
DiagonalStripesAnimation.displayName = 'DiagonalStripesAnimation';

const styles = StyleSheet.create({
  area: { ...StyleSheet.absoluteFill, overflow: 'hidden' },
  stripes: { flex: 1, flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
