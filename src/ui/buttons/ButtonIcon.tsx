/*
 * Draws one icon in a round touch target and gives it a spoken label, a test id and an enlarged
 * press area. The icon's name drives the label and test id, while the look decides the disc behind
 * it and the icon's colour. The caller can override nearly all of these through props or style.
 */
import { StyleSheet } from 'react-native';
import { useTranslation } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { Touchable, type TouchableProps, touchSlop } from '../controls/Touchable';
import { Icon, type IconColor, type IconSize } from '../icons';
import { COLORS, type Color } from '../theme';
import { type ButtonLook, defineIconColor } from './buttonColors';

interface ButtonIconProps extends ButtonLook, Omit<TouchableProps, 'disabled' | 'children'> {
  iconName: string;
  iconSize?: IconSize;
  /**
   * Replaces the look's colour in every state, so a disabled button keeps it as well.
   */
  iconColorCustom?: IconColor | Color;
  backgroundColor?: Color;
}

/**
 * Used for the style and also as the fallback size when the press area is worked out, so the two
 * stay in step.
 */
const DIAMETER = 40;

/** The default accessibility labels by icon name. An icon that is missing here is read out by its name. */
const SPOKEN: Record<string, TranslationKey | undefined> = {
  add: 'GLOBAL.ADD',
  'arrow-left': 'VYKA_MODULE_SETTINGS.{Back}',
  'arrow-right': 'GLOBAL.GO_ON',
  close: 'GLOBAL.CLOSE',
  copy: 'GLOBAL.COPY',
  delete: 'GLOBAL.DELETE',
  edit: 'GLOBAL.EDIT',
  'filter-list': 'INSTALLATIONS_FILTERS.TITLE',
  forward: 'GLOBAL.GO_ON',
  more: 'AUTOMATION_DETAILS.ACTIONS',
  notifications: 'GLOBAL.NOTIFICATIONS',
  play: 'GLOBAL.START',
  profile: 'USER_PROFILE_DETAILS.TITLE',
  search: 'GLOBAL.SEARCH',
};

/**
 * Only the primary variant has a disc; the others stay bare and show the disabled state by fading.
 * An undefined variant would count as not primary here, so the component's default has to be
 * applied first.
 */
const groundOf = ({ variant, disabled, darkTheme }: ButtonLook) => {
  if (variant !== 'primary') return disabled ? styles.faded : undefined;
  if (disabled) return styles.discDisabled;
  return darkTheme ? styles.discOnDark : styles.disc;
};

/** A round icon button. Its default `testID` is the icon's name. */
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
  const { t } = useTranslation();
  // Undefined for an unlisted icon, in which case the name is spoken with its hyphens as spaces:
  // "arrow-down" becomes "arrow down".
  const spoken = SPOKEN[iconName];
  const look = { variant, disabled, darkTheme };
  // Flattening lets a size in the caller's style win over the 40 of the base style. A width of 24
  // is used as it is, but "50%" turns into NaN in Number() and falls back to DIAMETER, as does a
  // missing size.
  const { width, height } = StyleSheet.flatten([styles.button, style]);

  // The label, testID and hitSlop come before the spread, so the caller's props replace them. In
  // the style list a given backgroundColor covers the disc's colour, also when disabled, and the
  // caller's style has the last word.
  return (
    <Touchable
      accessibilityLabel={spoken ? t(spoken) : iconName.replaceAll('-', ' ')}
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
