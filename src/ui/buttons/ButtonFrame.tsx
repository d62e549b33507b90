/*
 * Draws a pressable row holding a label with an optional icon on each side. The defaulted variant,
 * disabled state and background are gathered into one look object. From it groundOf picks the fill
 * or border, while buttonColors picks matching label and icon colours. All other props go on to
 * Touchable.
 */
import { Children, type ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '../controls/Touchable';
import { Icon } from '../icons';
import { Text } from '../texts/Text';
import { COLORS, PADDING } from '../theme';
import { type ButtonLook, labelColor, labelIconColor } from './buttonColors';

export interface ButtonFrameProps extends ButtonLook, Omit<TouchableProps, 'disabled' | 'children'> {
  iconLeft?: string;
  iconRight?: string;
  children?: ReactNode;
}

/**
 * Children.toArray drops null, undefined and booleans, and `every` is true for an empty list, so
 * no children also count as text. The parts "Step " and 3 are text too, but a single element among
 * them makes the whole content render as given, without the Text wrapper.
 */
const isText = (content: ReactNode) =>
  Children.toArray(content).every((part) => typeof part === 'string' || typeof part === 'number');

/**
 * Disabled is checked inside each variant because outlined and filled buttons have separate
 * disabled looks. A disabled secondary button gets outlinedDisabled on either ground, whereas a
 * disabled primary one still depends on darkTheme.
 */
const groundOf = ({ variant, disabled, darkTheme }: ButtonLook) => {
  if (variant === 'tertiary') return undefined;
  if (variant === 'secondary') {
    if (disabled) return styles.outlinedDisabled;
    return darkTheme ? styles.outlinedOnDark : styles.outlined;
  }
  if (disabled) return darkTheme ? styles.filledDisabledOnDark : styles.filledDisabled;
  return darkTheme ? styles.filledOnDark : styles.filled;
};

/** The body that the app's wide buttons share: a label between two optional icons. */
export const ButtonFrame = ({
  variant = 'primary',
  disabled = false,
  darkTheme = false,
  iconLeft,
  iconRight,
  style,
  children,
  ...others
}: ButtonFrameProps) => {
  // Built after the defaults are applied, so ground, label and icons are all decided from the same
  // values.
  const look = { variant, disabled, darkTheme };
  const iconColor = labelIconColor(look);

  return (
    <Touchable {...others} disabled={disabled} style={[styles.button, groundOf(look), style]}>
      {iconLeft && <Icon name={iconLeft} color={iconColor} />}
      {isText(children) ? (
        <Text type="TEXT_H6" customStyle={[styles.label, { color: labelColor(look) }]}>
          {children}
        </Text>
      ) : (
        children
      )}
      {iconRight && <Icon name={iconRight} color={iconColor} />}
    </Touchable>
  );
};

/**
 * The functions above read this constant only while rendering, when the module has finished
 * loading, so it may stand below them.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: PADDING.DEFAULT,
    paddingVertical: PADDING.SMALL,
    borderRadius: 8,
  },
  label: { flexShrink: 1, marginHorizontal: 10, textAlign: 'center' },
  filled: { backgroundColor: COLORS.BG_QIRO },
  filledOnDark: { backgroundColor: COLORS.BG_WHITE },
  filledDisabled: { backgroundColor: COLORS.PRIMARY_DARK_BLUE_1 },
  filledDisabledOnDark: { backgroundColor: COLORS.BG_GREY },
  outlined: { borderWidth: 2, borderColor: COLORS.BG_BLUE },
  outlinedOnDark: { borderWidth: 2, borderColor: COLORS.BG_WHITE },
  outlinedDisabled: { borderWidth: 2, borderColor: COLORS.PRIMARY_DARK_BLUE_2 },
});
