/*
 * Renders a StatusPill as a small badge in one of two looks. The variant picks a pair of colours
 * from a table as defaults, and a colour given by the caller replaces only its own half of the
 * pair.
 */
import { StyleSheet } from 'react-native';
import { COLORS, type Color, StatusPill, type StatusPillProps } from '../../../ui';

const LOOKS = {
  on: { ground: COLORS.BG_LIGHT_BLUE, ink: COLORS.BLUETTE },
  off: { ground: COLORS.RED_LIGHT, ink: COLORS.RED_DARK },
};

export interface ColoredButtonIOStatusProps extends Pick<StatusPillProps, 'text' | 'disabled' | 'onPress' | 'style'> {
  variant: keyof typeof LOOKS;
  colorText?: Color;
  colorContainer?: Color;
}

/** The state of a terminal. */
export const ColoredButtonIOStatus = ({
  variant,
  colorText = LOOKS[variant].ink,
  colorContainer = LOOKS[variant].ground,
  style,
  ...others
}: ColoredButtonIOStatusProps) => (
  <StatusPill {...others} color={colorText} backgroundColor={colorContainer} style={[styles.badge, style]} />
);

/**
 * The caller's style stands after this one in the array, so it wins where both set the same
 * property.
 */
const styles = StyleSheet.create({ badge: { minWidth: 44, minHeight: 22, maxWidth: '55%', alignSelf: 'center' } });
