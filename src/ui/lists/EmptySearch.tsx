/*
 * Draws a centred picture of a list under a magnifying glass with a text below it. The drawing is
 * hidden from screen readers, which leaves the text to explain the empty list.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import Svg, { Circle, Path, Rect } from 'react-native-svg';
import { Text } from '../texts/Text';
import { COLORS, PADDING } from '../theme';

/**
 * Other view props go to the outer box. `style` is merged after the box's own style, so a caller
 * can override single values, such as the padding, without losing the centring.
 */
interface EmptySearchProps extends ViewProps {
  text?: string;
}

/** Shown in place of an empty list. */
export const EmptySearch = ({ text, style, ...others }: EmptySearchProps) => (
  <View {...others} style={[styles.box, style]}>
    <Svg width={160} height={120} viewBox="0 0 160 120" aria-hidden>
      <Rect x={24} y={12} width={96} height={24} rx={6} fill={COLORS.BG_LIGHT_BLUE} />
      <Rect x={24} y={44} width={96} height={24} rx={6} fill={COLORS.BG_LIGHT_BLUE} opacity={0.7} />
      <Rect x={24} y={76} width={96} height={24} rx={6} fill={COLORS.BG_LIGHT_BLUE} opacity={0.4} />
      <Circle cx={104} cy={68} r={22} fill={COLORS.WHITE} stroke={COLORS.BG_QIRO} strokeWidth={5} />
      <Path d="M120 84l16 16" stroke={COLORS.BG_QIRO} strokeWidth={8} strokeLinecap="round" />
    </Svg>
    <Text customStyle={styles.text}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  box: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
  text: { textAlign: 'center' },
});
