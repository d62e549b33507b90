import { Pressable, type PressableProps, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { IS_IOS, IS_WEB } from '../../platform/phone';

export interface TouchableProps extends PressableProps {
  style?: StyleProp<ViewStyle>;
}

/** What every pressable piece of the app is made of: it dims while a finger rests on it. */
export const Touchable = ({ style, ...others }: TouchableProps) => (
  <Pressable role="button" {...others} style={({ pressed }) => [style, pressed && styles.pressed]} />
);

/**
 * For a touchable with other controls inside. VoiceOver never enters an accessible element; it reaches the parts of this
 * one, and its press by a double tap on any text that has no press of its own. In a browser a button holds no other.
 */
export const aroundControls = IS_WEB ? ({ role: 'group' } as const) : { accessible: !IS_IOS };

const SMALLEST_TOUCH_AREA = 44;

/** Widens the touch area of something drawn smaller than a fingertip. */
export const touchSlop = (width: number, height = width) => {
  const horizontal = Math.max(0, (SMALLEST_TOUCH_AREA - width) / 2);
  const vertical = Math.max(0, (SMALLEST_TOUCH_AREA - height) / 2);
  return { left: horizontal, right: horizontal, top: vertical, bottom: vertical };
};

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
