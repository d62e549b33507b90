/*
 * Draws a gear from rounded teeth and two circles, and rotates it endlessly while `isTurning` is
 * set.
 */
import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Circle, Rect } from 'react-native-svg';
import { COLORS } from '../../../ui';

const SIZE = 200;
const CENTRE = SIZE / 2;
/**
 * Ten teeth, 36 degrees apart: 0, 36, 72 and so on up to 324.
 */
const TEETH = Array.from({ length: 10 }, (_tooth, position) => position * 36);
const TURN_MILLISECONDS = 4000;

export const Gear = ({ isTurning, isGreyed }: { isTurning: boolean; isGreyed: boolean }) => {
  const angle = useSharedValue(0);
  const fill = isGreyed ? COLORS.BG_GREY : COLORS.LIGHT_BLUE_2;

  useEffect(() => {
    if (!isTurning) return;
    // Each repeat runs from the starting angle to 360. Starting from a leftover 90, the gear would
    // jump back to 90 on every turn.
    angle.value = 0;
    // -1 repeats without end, and the linear easing keeps the speed even where 360 passes into 0.
    angle.value = withRepeat(withTiming(360, { duration: TURN_MILLISECONDS, easing: Easing.linear }), -1);
    return () => cancelAnimation(angle);
  }, [angle, isTurning]);

  const turned = useAnimatedStyle(() => ({ transform: [{ rotate: `${angle.value}deg` }] }));

  return (
    <Animated.View testID={isGreyed ? 'gear-disabled' : 'gear'} style={turned}>
      <Svg width={SIZE} height={SIZE} aria-hidden>
        {TEETH.map((degrees) => (
          <Rect
            key={degrees}
            x={CENTRE - 14}
            y={2}
            width={28}
            height={36}
            rx={6}
            fill={fill}
            transform={`rotate(${degrees} ${CENTRE} ${CENTRE})`}
          />
        ))}
        <Circle cx={CENTRE} cy={CENTRE} r={76} fill={fill} />
        <Circle cx={CENTRE} cy={CENTRE} r={46} fill={COLORS.WHITE} />
      </Svg>
    </Animated.View>
  );
};
