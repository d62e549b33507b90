/*
 * Picks colours for an invitation's state and passes everything else on to the shared pill.
 */
import { COLORS, StatusPill } from '../../ui';
import type { ColoredButtonSupportRequestStatusProps } from './ColoredButtonSupportRequestStatus';

/**
 * The keys double as the allowed variants, so a new entry here widens the `variant` type as well.
 */
const LOOKS = {
  progress: { backgroundColor: COLORS.YELLOW_LIGHT, color: COLORS.YELLOW_DARK },
  accepted: { backgroundColor: COLORS.BG_GREEN, color: COLORS.GREEN_DARK },
};

interface ColoredButtonShareRequestStatusProps extends Omit<ColoredButtonSupportRequestStatusProps, 'variant'> {
  /**
   * The inherited `variant` is omitted first, because "accepted" does not fit the type it has
   * there.
   */
  variant: keyof typeof LOOKS;
}

/** The pill that tells whether a final user has accepted the invitation to a gateway. */
export const ColoredButtonShareRequestStatus = ({
  variant,
  colorContainer = LOOKS[variant].backgroundColor,
  colorText = LOOKS[variant].color,
  ...others
}: ColoredButtonShareRequestStatusProps) => (
  <StatusPill {...others} backgroundColor={colorContainer} color={colorText} />
);
