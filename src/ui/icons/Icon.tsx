/*
 * Draws a named icon as SVG, optionally on a coloured disc and with a badge. The name picks a
 * drawing, size and colour are resolved to a number and a colour value, and `Paths` fills in the
 * shapes. Without a drawing nothing is rendered, not even an empty box, so the layout around it
 * closes up.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import Svg from 'react-native-svg';
import { COLORS, type Color } from '../theme';
import { signal } from './drawings/signal';
import { ICONS } from './icons';
import { Paths } from './Paths';

const ICON_SIZES = {
  statusSmall: 13,
  small: 18,
  medium: 20,
  big: 24,
  statusMedium: 30,
  statusBig: 40,
  statusXL: 48,
  statusXXXL: 90,
} as const;

export type IconSize = keyof typeof ICON_SIZES;

/**
 * Names for `color`. A value that is not a key here is used as a colour itself.
 */
export const ICON_COLORS = {
  black: COLORS.PRIMARY_DARK_BLUE_6,
  gray: COLORS.PRIMARY_DARK_BLUE_4,
  'light-gray': COLORS.GREY_NORMAL,
  disabled: COLORS.PRIMARY_DARK_BLUE_2,
  bluette: COLORS.BLUETTE,
  blue: COLORS.LIGHT_BLUE,
  red: COLORS.RED_DARK,
  green: COLORS.GREEN_DARK,
  white: COLORS.WHITE,
  'yellow-normal': COLORS.YELLOW_NORMAL,
} as const;

export type IconColor = keyof typeof ICON_COLORS;

export interface IconProps extends Omit<ViewProps, 'children' | 'style'> {
  /** Any string, as the cloud's data contains icon names too. An unknown name renders nothing. */
  name?: string | null;
  /**
   * The width of the drawing, without the disc. A number is used as it is.
   */
  size?: IconSize | number;
  color?: IconColor | Color;
  /** Puts the icon on a disc of this colour. The disc is 10 wider than the icon unless `style` sets its size. */
  backgroundColor?: Color;
  hasBadge?: boolean;
  badgeColor?: Color;
  /** The signal strength that the icon "signal" shows, from 0 to 4. */
  level?: number;
  style?: StyleProp<ViewStyle>;
}

const DISC_MARGIN = 10;

/**
 * "signal" is built for its `level`, so it is handled before the table. `Object.hasOwn` keeps
 * inherited names such as "constructor" from passing as drawings, which matters because names may
 * come from outside data.
 */
const drawingOf = (name: string, level?: number) => {
  if (name === 'signal') return signal(level);
  return Object.hasOwn(ICONS, name) ? ICONS[name as ICONS] : undefined;
};

export const Icon = memo(function Icon({
  name,
  size = 'medium',
  color = 'blue',
  backgroundColor,
  hasBadge = false,
  badgeColor = COLORS.RED_DARK,
  level,
  style,
  accessibilityLabel,
  ...viewProps
}: IconProps) {
  const drawing = name ? drawingOf(name, level) : undefined;
  if (!drawing) return null;

  const points = typeof size === 'number' ? size : ICON_SIZES[size];
  const ink = Object.hasOwn(ICON_COLORS, color) ? ICON_COLORS[color as IconColor] : color;
  // With a disc, "statusBig" gives 40 + 10 = 50, while the drawing inside stays 40.
  const side = backgroundColor ? points + DISC_MARGIN : points;
  // An icon without a label, or with an empty one, is decoration and hidden from screen readers.
  // The caller's view props are spread after these and can override them.
  const spoken = accessibilityLabel
    ? ({ accessible: true, role: 'img', 'aria-label': accessibilityLabel } as const)
    : { 'aria-hidden': true };

  return (
    <View {...spoken} {...viewProps} style={[styles.holder, { width: side, height: side, backgroundColor }, style]}>
      <Svg width={points} height={points} viewBox="0 0 24 24">
        <Paths drawing={drawing} ink={ink} />
      </Svg>
      {hasBadge && (
        <View style={[styles.badge, backgroundColor ? styles.badgeOnDisc : null, { backgroundColor: badgeColor }]} />
      )}
    </View>
  );
});

/**
 * The radius of 999 exceeds half of any usual side, so a square holder becomes round at every
 * size. A disc adds 5 around the drawing and its corners are empty, so there the badge moves in
 * from 4 outside to the edge.
 */
const styles = StyleSheet.create({
  holder: { alignItems: 'center', justifyContent: 'center', borderRadius: 999 },
  badge: { position: 'absolute', top: -4, right: -4, width: 12, height: 12, borderRadius: 6 },
  badgeOnDisc: { top: 0, right: 0 },
});
