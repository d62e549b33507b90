/*
 * Draws a ring whose line grows from nothing to a full circle in one second and then starts again.
 * A faint full circle forms the track; above it lies a circle with a single dash as long as the
 * circumference, and the shared value shifts that dash into view. `endlessly` builds the loop and
 * is exported for other indicators.
 */
import { memo, useEffect } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedProps,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { COLORS, type Color } from '../theme';

interface CircularProgressIndicatorProps extends ViewProps {
  size?: number;
  strokeWidth?: number;
  fillColor?: Color;
  strokeColor?: Color;
  /** Puts the indicator on a white disc. */
  hasBackGound?: boolean;
}

/**
 * Created once for the module: a new component type on each render would make React remount the
 * circle.
 */
const AnimatedCircle = Animated.createAnimatedComponent(Circle);

// The animation is the only sign of activity, so it also runs on a phone that is set to reduced motion.
export const endlessly = () =>
  withRepeat(
    withTiming(1, { duration: 1000, easing: Easing.linear, reduceMotion: ReduceMotion.Never }),
    -1,
    false,
    undefined,
    ReduceMotion.Never,
  );

export const CircularProgressIndicator = memo(
  ({
    size = 70,
    strokeWidth = 6,
    fillColor = COLORS.defaultTransparent,
    strokeColor = COLORS.BLUETTE,
    hasBackGound = false,
    style,
    ...others
  }: CircularProgressIndicatorProps) => {
    const drawn = useSharedValue(0);
    // Half of the stroke lies outside the radius. With a size of 70 and a stroke of 6 the radius
    // is 32, and the outer edge at 35 just fits.
    const radius = (size - strokeWidth) / 2;
    const length = 2 * Math.PI * radius;
    const line = { cx: size / 2, cy: size / 2, r: radius, strokeWidth, stroke: strokeColor };

    useEffect(() => {
      drawn.value = endlessly();
      // The repetition has no end of its own, so it must be stopped here.
      return () => cancelAnimation(drawn);
    }, [drawn]);

    // With the default size `length` is about 201. At 0 the dash is shifted out completely, at
    // 0.25 the offset is about 151 and a quarter shows, at 1 the circle is closed.
    const animatedProps = useAnimatedProps(() => ({ strokeDashoffset: length * (1 - drawn.value) }));

    return (
      <View
        accessible
        role="progressbar"
        aria-busy
        {...others}
        style={[styles.ring, hasBackGound && [styles.disc, { padding: 2 * strokeWidth }], style]}
      >
        <Svg width={size} height={size}>
          <Circle {...line} fill={fillColor} strokeOpacity={0.2} />
          <AnimatedCircle
            {...line}
            fill="none"
            strokeDasharray={[length, length]}
            animatedProps={animatedProps}
            transform={`rotate(-90 ${size / 2} ${size / 2})`}
          />
        </Svg>
      </View>
    );
  },
);
// The function given to `memo` is anonymous, so React's tools need the name from here.
CircularProgressIndicator.displayName = 'CircularProgressIndicator';

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center' },
  disc: { alignSelf: 'center', borderRadius: 1000, backgroundColor: COLORS.WHITE },
});
