/*
 * Turns a status into a disc colour and an icon name, and a size into a disc diameter, then hands
 * the result to `CircleIcon`. A missing or unlisted status or size gets a fallback, so a tag can
 * be drawn without any props.
 */
import { memo } from 'react';
import type { ViewProps } from 'react-native';
import { CircleIcon, type IconColor, type IconSize } from '../icons';
import { COLORS, type Color } from '../theme';

const LOOKS = {
  error: { color: COLORS.RED_NORMAL, icon: 'error-icon' },
  warning: { color: COLORS.YELLOW_NORMAL, icon: 'warning-icon' },
  success: { color: COLORS.GREEN_NORMAL, icon: 'success-icon' },
  info: { color: COLORS.PRIMARY_DARK_BLUE_2, icon: 'info-status' },
  maintenance: { color: COLORS.YELLOW_LIGHT, icon: 'maintenance' },
};
const OTHER = { color: COLORS.LIGHT_BLUE, icon: 'settings' };

/**
 * Diameters replace the disc size that `Icon` would choose: "statusSmall" has a 13 wide drawing,
 * for which `Icon` would make a disc of 23, and gets 24 here.
 */
const DIAMETERS: { [Size in IconSize]?: number } = { statusSmall: 24, big: 40, statusMedium: 50, statusBig: 70 };
const OTHER_DIAMETER = 36;

interface IconStatusTagProps extends ViewProps {
  /**
   * Without it the tag takes the look of `OTHER`.
   */
  status?: keyof typeof LOOKS;
  size?: IconSize;
  /**
   * Replaces the status's icon but keeps its colour; an empty string counts as missing.
   */
  iconName?: string;
  /** Applies only to a `size` that is missing in `DIAMETERS`. */
  customColor?: Color;
  customIconColor?: IconColor | Color;
}

/** A coloured disc with the icon of a status. */
export const IconStatusTag = memo(
  ({ status, size, iconName, customColor, customIconColor = 'white', style, ...others }: IconStatusTagProps) => {
    const { color, icon } = (status && LOOKS[status]) ?? OTHER;
    const ownDiameter = size && DIAMETERS[size];
    const diameter = ownDiameter ?? OTHER_DIAMETER;

    return (
      <CircleIcon
        {...others}
        name={iconName || icon}
        size={size}
        color={customIconColor}
        backgroundColor={ownDiameter ? color : customColor || color}
        style={[{ width: diameter, height: diameter }, style]}
      />
    );
  },
);
IconStatusTag.displayName = 'IconTag';
