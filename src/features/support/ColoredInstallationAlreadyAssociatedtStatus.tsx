/*
 * Shows a fixed yellow pill with wider padding than its siblings. There is one variant only, so
 * the colours are plain defaults instead of a table.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS, type Color, PADDING, StatusPill, type StatusPillProps } from '../../ui';

interface ColoredInstallationAlreadyAssociatedtStatusProps
  extends Pick<StatusPillProps, 'text' | 'disabled' | 'onPress' | 'style'> {
  /**
   * Does not affect the look. It is taken out of the props under another name so that it is not
   * passed on to `StatusPill`.
   */
  variant: 'associated';
  colorContainer?: Color;
  colorText?: Color;
}

/** The pill that names the technician who looks after an installation already. */
export const ColoredInstallationAlreadyAssociatedtStatus = memo(
  ({
    variant: _onlyOne,
    colorContainer = COLORS.YELLOW_LIGHT,
    colorText = COLORS.YELLOW_DARK,
    ...others
  }: ColoredInstallationAlreadyAssociatedtStatusProps) => (
    <StatusPill {...others} backgroundColor={colorContainer} color={colorText} contentStyle={styles.content} />
  ),
);
ColoredInstallationAlreadyAssociatedtStatus.displayName = 'ColoredInstallationAlreadyAssociatedtStatus';

/**
 * Goes in as `contentStyle`, separate from the caller's `style`, so the two do not overwrite each
 * other.
 */
const styles = StyleSheet.create({ content: { paddingHorizontal: PADDING.DEFAULT, paddingVertical: 6 } });
