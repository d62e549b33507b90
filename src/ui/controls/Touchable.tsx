import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { IS_IOS, IS_WEB } from '../../platform/phone';

export interface TouchableProps extends PressableProps {
  style?: StyleProp<ViewStyle>;
}

/** The base of every pressable element; it is dimmed while pressed. */
export const Touchable = ({ style, ...others }: TouchableProps) => (
  <Pressable role="button" {...others} style={({ pressed }) => [style, pressed && styles.pressed]} />
);

/**
 * Props for a Touchable that contains other controls. VoiceOver can't reach controls inside an accessible element, so
 * on iOS the Touchable is not accessible: a double tap on one of its texts presses it. In a browser a button must not
 * contain another button, so the Touchable is a group there.
 */
export const aroundControls = IS_WEB ? ({ role: 'group' } as const) : { accessible: !IS_IOS };

const SMALLEST_TOUCH_AREA = 44;

/** The `hitSlop` that widens the touch area of a small element to `SMALLEST_TOUCH_AREA`. */
export const touchSlop = (width: number, height = width) => {
  const horizontal = Math.max(0, (SMALLEST_TOUCH_AREA - width) / 2);
  const vertical = Math.max(0, (SMALLEST_TOUCH_AREA - height) / 2);
  return { left: horizontal, right: horizontal, top: vertical, bottom: vertical };
};

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
