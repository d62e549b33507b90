/*
 * Draws an underlined text with optional icons as a pressable link. One colour is worked out
 * first, from customColor or else from the look, and then shared by text, underline and both
 * icons. That colour also decides whether a disabled link needs fading.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { Touchable, type TouchableProps, touchSlop } from '../controls/Touchable';
import { Icon, type IconColor } from '../icons';
import { ICON_COLORS } from '../icons/Icon';
import { Text } from '../texts/Text';
import { textStyles } from '../texts/textStyles';
import { COLORS, type Color, PADDING } from '../theme';
import { type ButtonLook, labelColor } from './buttonColors';

export interface ButtonLinkProps extends ButtonLook, Omit<TouchableProps, 'disabled' | 'children'> {
  text?: string;
  /**
   * Picks only the text style; both types are underlined, since the underline is set separately.
   */
  type?: 'underlined-bold' | 'underlined';
  /** Overrides the colour of the variant. */
  customColor?: IconColor | Color;
  /** The link's own colour and underline override this style. */
  textStyle?: StyleProp<TextStyle>;
  leftIcon?: string;
  rightIcon?: string;
}

/**
 * A text link. By default it is white, for a dark background. Either `darkTheme` or the variant "secondary" makes it
 * dark, for a white page.
 */
export const ButtonLink = ({
  text,
  type = 'underlined-bold',
  variant = 'primary',
  disabled = false,
  darkTheme = false,
  customColor,
  textStyle,
  leftIcon,
  rightIcon,
  style,
  ...others
}: ButtonLinkProps) => {
  // A name that is a key of ICON_COLORS is turned into its colour; anything else is taken as a
  // colour itself. Without customColor, a disabled secondary link on a light ground gets the grey
  // PRIMARY_DARK_BLUE_2.
  const color = customColor
    ? (ICON_COLORS[customColor as IconColor] ?? customColor)
    : labelColor({ variant, disabled, darkTheme });
  // That grey already marks the link as disabled, so fading it too would cost legibility. A
  // disabled primary link on the default ground is white and therefore drops to half opacity, as
  // does a disabled link with another custom colour.
  const needsFading = disabled && color !== COLORS.PRIMARY_DARK_BLUE_2;

  return (
    <Touchable
      role="link"
      hitSlop={touchSlop(20)}
      {...others}
      disabled={disabled}
      style={[styles.link, needsFading && styles.faded, style]}
    >
      {leftIcon && <Icon name={leftIcon} color={color} />}
      <Text
        style={[
          type === 'underlined' ? textStyles.text_l9 : textStyles.text_l8,
          textStyle,
          styles.text,
          { color, textDecorationColor: color },
        ]}
      >
        {text}
      </Text>
      {rightIcon && <Icon name={rightIcon} color={color} />}
    </Touchable>
  );
};

const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL / 2 },
  faded: { opacity: 0.5 },
  text: { flexShrink: 1, textDecorationLine: 'underline' },
});
