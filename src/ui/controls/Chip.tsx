import { memo, type ReactNode } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { Icon, type IconProps } from '../icons';
import { CircularProgressIndicator } from '../progress/CircularProgressIndicator';
import { Text } from '../texts/Text';
import { COLORS, type Color, PADDING, type TextTypes } from '../theme';

export type ChipVariant = 'full' | 'empty';

interface ChipProps extends ViewProps {
  variant?: ChipVariant;
  colorContainer?: Color;
  /** Colour of the label and the icons. */
  colorText?: Color;
  leftIcon?: IconProps;
  rightIcon?: IconProps;
  textType?: TextTypes;
  numberOfLines?: number;
  /** Shows a busy indicator in place of the icons and the label. */
  updating?: boolean;
  /** Only sets `aria-disabled`; the colours don't change. */
  disabled?: boolean;
  children?: ReactNode;
}

const LOOKS = {
  full: { ink: COLORS.BLUETTE, ground: COLORS.BG_LIGHT_BLUE },
  empty: { ink: COLORS.YELLOW_DARK, ground: COLORS.YELLOW_LIGHT },
};

/** A count of 0 is shown in yellow. */
export const chipVariantOf = (count: number): ChipVariant => (count > 0 ? 'full' : 'empty');

/** A small rounded label for a count or a short state. */
export const Chip = memo(
  ({
    variant = 'full',
    colorContainer = LOOKS[variant].ground,
    colorText = LOOKS[variant].ink,
    leftIcon,
    rightIcon,
    textType = 'TEXT_B5',
    numberOfLines,
    updating = false,
    disabled = false,
    style,
    children,
    ...others
  }: ChipProps) => (
    <View aria-disabled={disabled} {...others} style={[styles.chip, { backgroundColor: colorContainer }, style]}>
      {updating ? (
        <CircularProgressIndicator size={20} strokeWidth={2} strokeColor={colorText} />
      ) : (
        <>
          {leftIcon && <Icon size="small" color={colorText} {...leftIcon} />}
          <Text type={textType} numberOfLines={numberOfLines} customStyle={[styles.label, { color: colorText }]}>
            {children}
          </Text>
          {rightIcon && <Icon size="small" color={colorText} {...rightIcon} />}
        </>
      )}
    </View>
  ),
);
Chip.displayName = 'Chip';

const styles = StyleSheet.create({
  chip: {
    minWidth: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    paddingVertical: 4,
    paddingHorizontal: PADDING.SMALL,
    borderRadius: 8,
  },
  label: { flexShrink: 1, textAlign: 'center' },
});
