/*
 * Draws a fixed SVG picture whose opacity fades out and in for as long as it is mounted. One
 * shared value drives the animated style, so the fade runs without rendering the component again.
 */
import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { G, Path, Rect } from 'react-native-svg';
import { COLORS } from '../../../ui';

/**
 * The time of one direction in milliseconds; a full pulse, out and back, takes 3000.
 */
const FADE = { duration: 1500 };

/** The pulsing picture of a card at the panel's reader. */
export const PulsingReader = () => {
  const opacity = useSharedValue(1);
  const pulse = useAnimatedStyle(() => ({ opacity: opacity.value }));

  useEffect(() => {
    // -1 repeats without end, and `true` plays every second run backwards: 1 to 0.1, then 0.1 to
    // 1, with no jump between.
    opacity.value = withRepeat(withTiming(0.1, FADE), -1, true);
    // An endless animation does not finish by itself, so the cleanup has to stop it.
    return () => cancelAnimation(opacity);
  }, [opacity]);

  return (
    <Animated.View style={pulse} aria-hidden>
      <Svg width={240} height={200} viewBox="0 0 240 200">
        <Rect x={20} y={10} width={150} height={150} rx={14} fill={COLORS.BG_GREY} />
        <Rect x={36} y={26} width={118} height={118} rx={8} fill={COLORS.PRIMARY_DARK_BLUE_5} />
        <Path
          d="M76 73a17 17 0 0 1 0 24M89 61a34 34 0 0 1 0 48M102 49a51 51 0 0 1 0 72"
          fill="none"
          stroke={COLORS.BG_QIRO}
          strokeWidth={6}
          strokeLinecap="round"
        />
        <G transform="rotate(-14 172 146)">
          <Rect x={120} y={113} width={104} height={66} rx={8} fill={COLORS.BG_QIRO} />
          <Rect x={132} y={127} width={20} height={15} rx={3} fill={COLORS.WHITE} />
          <Rect x={132} y={158} width={52} height={6} rx={3} fill={COLORS.LIGHT_BLUE_2} />
        </G>
      </Svg>
    </Animated.View>
  );
};
