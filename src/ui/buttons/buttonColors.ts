import type { IconColor } from '../icons';
import { COLORS, type Color } from '../theme';

export type ButtonVariant = 'primary' | 'secondary' | 'tertiary';

export interface ButtonLook {
  disabled?: boolean;
  variant?: ButtonVariant;
  /** The button stands on a dark background. */
  darkTheme?: boolean;
}

const isLightOnDark = ({ variant = 'primary', darkTheme = false }: ButtonLook) =>
  variant === 'primary' ? !darkTheme : darkTheme;

export const defineTextColor = (look: ButtonLook): Color => {
  const isPrimary = (look.variant ?? 'primary') === 'primary';
  return isLightOnDark(look) || (look.disabled && !isPrimary) ? COLORS.WHITE : COLORS.PRIMARY_DARK_BLUE_6;
};

export const defineIconColor = (look: ButtonLook): IconColor => (isLightOnDark(look) ? 'white' : 'black');

// A disabled outlined button or link on a light ground would be white on white.
const isInvisible = ({ disabled, variant = 'primary', darkTheme }: ButtonLook) =>
  disabled && variant !== 'primary' && !darkTheme;

/** The label colour of buttons and links: `defineTextColor`, but grey where that would be white on white. */
export const labelColor = (look: ButtonLook): Color =>
  isInvisible(look) ? COLORS.PRIMARY_DARK_BLUE_2 : defineTextColor(look);

export const labelIconColor = (look: ButtonLook): IconColor => (isInvisible(look) ? 'disabled' : defineIconColor(look));
