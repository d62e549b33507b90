/*
 * Draws a button whose colours follow from its variant, the theme and whether it is disabled.
 * `lookOf` picks the box and `defineTextColor` the label from the same three inputs, so a new
 * variant has to be handled in both. The caller's `style` comes last and can override the look,
 * which is how a picture positions its buttons.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS, defineTextColor, Text, Touchable, type TouchableProps } from '../../../../ui';

interface ButtonVykaProps extends Omit<TouchableProps, 'children' | 'disabled'> {
  variant?: 'primary' | 'secondary';
  disabled?: boolean;
  darkTheme?: boolean;
  /**
   * Only a string gets the label's text style and its limit of two lines. Other content is
   * rendered as it is, so a number should be turned into a string first.
   */
  children?: ReactNode;
}

/**
 * The order of the checks matters: a disabled secondary button looks the same in both themes,
 * because `disabled` is tested before `darkTheme`.
 */
const lookOf = (isPrimary: boolean, darkTheme: boolean, disabled: boolean) => {
  if (isPrimary && darkTheme) return { backgroundColor: disabled ? COLORS.BG_GREY : COLORS.BG_WHITE };
  if (isPrimary) return { backgroundColor: disabled ? COLORS.PRIMARY_DARK_BLUE_1 : COLORS.BLUETTE };
  if (disabled) return { borderWidth: 2, borderColor: COLORS.BLUETTE };
  if (darkTheme) return { borderWidth: 2, borderColor: COLORS.BG_WHITE };
  return { borderWidth: 2, borderColor: COLORS.BLUETTE, backgroundColor: COLORS.BG_GREY };
};

/** A call button on the picture of a module. */
export const ButtonVyka = ({
  variant = 'primary',
  disabled = false,
  darkTheme = false,
  style,
  children,
  ...others
}: ButtonVykaProps) => (
  <Touchable
    {...others}
    disabled={disabled}
    style={[styles.button, lookOf(variant === 'primary', darkTheme, disabled), style]}
  >
    {typeof children === 'string' ? (
      <Text
        type="TEXT_L10"
        numberOfLines={2}
        // The buttons have fixed positions on the picture: with larger text they would overlap.
        maxFontSizeMultiplier={1.2}
        customStyle={[styles.label, { color: defineTextColor({ disabled, variant, darkTheme }) }]}
      >
        {children}
      </Text>
    ) : (
      children
    )}
  </Touchable>
);

/**
 * The label may shrink, so that a long name wraps inside the row instead of running past the
 * button's edges.
 */
const styles = StyleSheet.create({
  button: {
    minHeight: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 10,
    paddingHorizontal: 6,
    borderRadius: 8,
  },
  label: { flexShrink: 1, textAlign: 'center' },
});
