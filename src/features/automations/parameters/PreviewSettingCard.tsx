/*
 * Draws the pressable row that stands for one terminal in a preview list. The card type selects
 * what appears beside the label: a single state for an IO card, or up to two groups of dots for a
 * bitmask card, each drawn by `BitmaskStatus`. Both components are memoised and keep no state, so
 * what they show follows from their props.
 */
import { memo } from 'react';
import { type StyleProp, StyleSheet, View, type ViewProps, type ViewStyle } from 'react-native';
import { COLORS, type Color, Icon, Text, Touchable } from '../../../ui';
import { screenStyles } from '../screenStyles';
import { type LedStatusSizeTypes, LedStatusTypes } from '../status/leds';
import { StatusLedGroup } from '../status/StatusLedGroup';
import { ColoredButtonIOStatus } from '../virtual/ColoredButtonIOStatus';

/**
 * Without custom colours a set bit is light blue and an unset one grey. The remaining view props
 * go to the surrounding `View`, not to the dots.
 */
interface BitmaskStatusProps extends ViewProps {
  statusArray?: LedStatusTypes[];
  label?: string;
  size?: LedStatusSizeTypes;
  customColorOn?: Color;
  customColorOff?: Color;
}

/** Shows each bit of a bitmask as a dot. */
export const BitmaskStatus = memo(
  ({
    statusArray,
    label,
    size,
    customColorOn = COLORS.LIGHT_BLUE,
    customColorOff = COLORS.GREY_NORMAL,
    style,
    ...others
  }: BitmaskStatusProps) => (
    <View {...others} style={[styles.marks, style]}>
      <StatusLedGroup {...{ statusArray, label, size, customColorOn, customColorOff }} />
    </View>
  ),
);
// The component inside `memo` is an anonymous arrow function, so developer tools would have no
// name to show without this.
BitmaskStatus.displayName = 'BitmaskStatus';

/**
 * The constant and the type share one name, so a single import serves both as a value and as a
 * type. `as const` keeps the literals 'io' and 'bitmask'; without it the type would widen to
 * string.
 */
export const PreviewSettingCardType = { IO: 'io', BITMASK: 'bitmask' } as const;
export type PreviewSettingCardType = (typeof PreviewSettingCardType)[keyof typeof PreviewSettingCardType];

interface PreviewSettingCardProps {
  label: string;
  type: PreviewSettingCardType;
  /** Only for an IO card */
  status?: LedStatusTypes;
  // Only for a bitmask card
  statusGroup1?: LedStatusTypes[];
  statusGroup2?: LedStatusTypes[];
  disabled?: boolean;
  onPress?: () => void;
  customStyle?: StyleProp<ViewStyle>;
}

/** A terminal with its state, or with the outputs and automations that it commands. */
export const PreviewSettingCard = memo(
  ({
    label,
    type,
    status = LedStatusTypes.UNKNOWN,
    statusGroup1 = [],
    statusGroup2 = [],
    disabled = false,
    onPress,
    customStyle,
  }: PreviewSettingCardProps) => {
    // Props of the other card type are ignored. An IO card with `statusGroup1` shows no dots, and
    // a bitmask card with `status` shows no state. An IO card whose status is left out falls back
    // to UNKNOWN and shows just its label and arrow. A disabled card loses the arrow too.
    const isOfBitmask = type === PreviewSettingCardType.BITMASK;

    return (
      <Touchable
        disabled={disabled}
        onPress={onPress}
        style={[screenStyles.row, disabled && screenStyles.disabled, customStyle]}
      >
        <Text type="TEXT_L7" numberOfLines={3} ellipsizeMode="head" customStyle={screenStyles.rowText}>
          {label}
        </Text>
        {!isOfBitmask && status !== LedStatusTypes.UNKNOWN && <ColoredButtonIOStatus variant={status} text={status} />}
        {isOfBitmask && statusGroup1.length > 0 && <BitmaskStatus statusArray={statusGroup1} style={styles.ground} />}
        {isOfBitmask && statusGroup2.length > 0 && <BitmaskStatus statusArray={statusGroup2} style={styles.ground} />}
        {!disabled && <Icon name="forward" color="black" />}
      </Touchable>
    );
  },
);
PreviewSettingCard.displayName = 'PreviewSettingCard';

const styles = StyleSheet.create({
  marks: { alignItems: 'center', justifyContent: 'center', padding: 4, borderRadius: 12 },
  ground: { backgroundColor: COLORS.BG_LIGHT_BLUE },
});
