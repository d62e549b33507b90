/*
 * Maps a request's state to a pair of colours for the shared pill. `memo` skips the render while
 * the props stay the same, which helps in long lists.
 */
import { memo } from 'react';
import { COLORS, type Color, StatusPill, type StatusPillProps } from '../../ui';

const LOOKS = {
  progress: { backgroundColor: COLORS.YELLOW_LIGHT, color: COLORS.YELLOW_DARK },
  closed: { backgroundColor: COLORS.BG_RED, color: COLORS.RED_DARK },
};

export interface ColoredButtonSupportRequestStatusProps
  extends Pick<StatusPillProps, 'text' | 'textType' | 'disabled' | 'onPress' | 'style'> {
  variant: keyof typeof LOOKS;
  /**
   * Overrides the variant's background; when absent, the colour comes from `LOOKS`. The text
   * colour works the same way and independently.
   */
  colorContainer?: Color;
  colorText?: Color;
}

/** The pill that tells the state of a support request. */
export const ColoredButtonSupportRequestStatus = memo(
  ({
    variant,
    colorContainer = LOOKS[variant].backgroundColor,
    colorText = LOOKS[variant].color,
    ...others
  }: ColoredButtonSupportRequestStatusProps) => (
    <StatusPill {...others} backgroundColor={colorContainer} color={colorText} />
  ),
);
// An arrow function inside `memo` has no name of its own; this gives it one for developer tools.
ColoredButtonSupportRequestStatus.displayName = 'ColoredButtonSupportRequestStatus';
