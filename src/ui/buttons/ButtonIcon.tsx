import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps, touchSlop } from '../controls/Touchable';
import { Icon, type IconColor, type IconSize } from '../icons';
import { COLORS, type Color } from '../theme';
import { type ButtonLook, defineIconColor } from './buttonColors';

export interface ButtonIconProps extends ButtonLook, Omit<TouchableProps, 'disabled' | 'children'> {
  iconName: string;
  iconSize?: IconSize;
  iconColorCustom?: IconColor | Color;
  backgroundColor?: Color;
}

const DIAMETER = 40;

const groundOf = ({ variant, disabled, darkTheme }: ButtonLook) => {
  if (variant !== 'primary') return disabled ? styles.faded : undefined;
  if (disabled) return styles.discDisabled;
  return darkTheme ? styles.discOnDark : styles.disc;
};

/** A round button that shows nothing but its icon; unless told otherwise it is announced and found by the icon's name. */
export const ButtonIcon = ({
  iconName,
  iconSize = 'big',
  iconColorCustom,
  backgroundColor,
  variant = 'primary',
  disabled = false,
  darkTheme = false,
  style,
  ...others
}: ButtonIconProps) => {
  const look = { variant, disabled, darkTheme };
  const { width, height } = StyleSheet.flatten([styles.button, style]);

  return (
    <Touchable
      accessibilityLabel={iconName.replaceAll('-', ' ')}
      testID={iconName}
      hitSlop={touchSlop(Number(width) || DIAMETER, Number(height) || DIAMETER)}
      {...others}
      disabled={disabled}
      style={[styles.button, groundOf(look), backgroundColor !== undefined && { backgroundColor }, style]}
    >
      <Icon name={iconName} size={iconSize} color={iconColorCustom ?? defineIconColor(look)} />
    </Touchable>
  );
};

const styles = StyleSheet.create({
  button: {
    width: DIAMETER,
    height: DIAMETER,
    borderRadius: 100,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disc: { backgroundColor: COLORS.BLUETTE },
  discOnDark: { backgroundColor: COLORS.BG_WHITE },
  discDisabled: { backgroundColor: COLORS.PRIMARY_DARK_BLUE_1 },
  faded: { opacity: 0.5 },
});
