import { memo } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { COLORS } from '../theme';
import { Touchable, touchSlop } from './Touchable';

interface ToggleSwitchProps extends ViewProps {
  value?: boolean;
  disabled?: boolean;
  /**
   * A switch with `onValueChange` needs an `aria-label`: a screen reader doesn't connect it with the text beside it.
   */
  onValueChange?: (value: boolean) => void;
}

const WIDTH = 48;
const HEIGHT = 28;
const GAP = 3;
const KNOB = HEIGHT - 2 * GAP;

/**
 * Always shows `value`. The native switch would move at a press and jump back where the change is refused. Without
 * `onValueChange` the switch is not pressable, and touches reach the row around it.
 */
export const ToggleSwitch = memo(
  ({ value = false, disabled = false, onValueChange, style, ...others }: ToggleSwitchProps) => {
    const track = [styles.track, value && styles.on, disabled && styles.disabled, style];
    const knob = <Animated.View style={[styles.knob, value && styles.knobOn]} />;

    if (!onValueChange)
      return (
        <View
          role="switch"
          aria-checked={value}
          aria-disabled={disabled}
          {...others}
          style={[track, styles.untouchable]}
        >
          {knob}
        </View>
      );
    return (
      <Touchable
        role="switch"
        aria-checked={value}
        hitSlop={touchSlop(WIDTH, HEIGHT)}
        {...others}
        disabled={disabled}
        onPress={() => onValueChange(!value)}
        style={track}
      >
        {knob}
      </Touchable>
    );
  },
);
ToggleSwitch.displayName = 'ToggleSwitch';

const styles = StyleSheet.create({
  track: {
    width: WIDTH,
    height: HEIGHT,
    padding: GAP,
    borderRadius: HEIGHT / 2,
    backgroundColor: COLORS.PRIMARY_DARK_BLUE_2,
  },
  on: { backgroundColor: COLORS.BLUETTE },
  disabled: { opacity: 0.4 },
  untouchable: { pointerEvents: 'none' },
  knob: {
    width: KNOB,
    height: KNOB,
    borderRadius: KNOB / 2,
    backgroundColor: COLORS.WHITE,
    transform: [{ translateX: 0 }],
    transitionProperty: 'transform',
    transitionDuration: 150,
  },
  knobOn: { transform: [{ translateX: WIDTH - KNOB - 2 * GAP }] },
});
