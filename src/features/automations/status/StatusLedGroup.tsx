/*
 * Draws terminal states as rows of coloured dots. A group takes an array of states and passes each
 * one, with the shared size and colours, to a single light, which looks up its measurements by
 * size and its colour by state. Both components are memoized, so a group whose array keeps its
 * reference between renders is not drawn again.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { COLORS, type Color, MARGIN, Text } from '../../../ui';
import { LedStatusCircleSizeNum, LedStatusSizeNum, LedStatusSizeTypes, LedStatusTypes } from './leds';

interface LedLook {
  size?: LedStatusSizeTypes;
  customColorOn?: Color;
  customColorOff?: Color;
  customColorUnknown?: Color;
}

/**
 * Keyed by the values of LedStatusSizeTypes. A size added there needs a row here too, since both
 * components index this table without a fallback.
 */
const SIZES = {
  small: { cell: LedStatusSizeNum.SMALL, dot: LedStatusCircleSizeNum.SMALL, label: 'TEXT_L11' },
  medium: { cell: LedStatusSizeNum.MEDIUM, dot: LedStatusCircleSizeNum.MEDIUM, label: 'TEXT_L9' },
  big: { cell: LedStatusSizeNum.BIG, dot: LedStatusCircleSizeNum.BIG, label: 'TEXT_L7' },
} as const;

export const StatusLed = memo(
  ({
    status = LedStatusTypes.UNKNOWN,
    size = LedStatusSizeTypes.SMALL,
    customColorOn: on = COLORS.GREEN_DARK,
    customColorOff: off = COLORS.RED_DARK,
    customColorUnknown: unknown = COLORS.GREY_NORMAL,
  }: LedLook & { status?: LedStatusTypes }) => {
    // A small light is a dot of 10 centred in a cell of 16, which leaves 3 on each side and so 6
    // between neighbouring dots.
    const { cell, dot } = SIZES[size];
    // The state's own string is the key: 'off' gives RED_DARK unless customColorOff is set.
    const backgroundColor = { on, off, unknown }[status];

    return (
      <View testID={`led-${status}`} style={[styles.cell, { width: cell, height: cell }]}>
        <View style={{ width: dot, height: dot, borderRadius: dot / 2, backgroundColor }} />
      </View>
    );
  },
);
// memo wraps an anonymous function, so the name for the developer tools has to be set by hand.
StatusLed.displayName = 'StatusLed';

interface StatusLedGroupProps extends LedLook {
  statusArray?: LedStatusTypes[];
  label?: string;
}

/** A row of status lights, starting with the first terminal on the left. */
export const StatusLedGroup = memo(
  ({ statusArray = [], label, size = LedStatusSizeTypes.SMALL, ...colors }: StatusLedGroupProps) => (
    <View style={styles.group}>
      {!!label && <Text type={SIZES[size].label}>{label}</Text>}
      <View style={styles.lights}>
        {statusArray.map((status, position) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: a light is identified by its position
          <StatusLed key={position} status={status} size={size} {...colors} />
        ))}
      </View>
    </View>
  ),
);
StatusLedGroup.displayName = 'StatusLedGroup';

const styles = StyleSheet.create({
  group: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: MARGIN.SMALL },
  lights: { flexDirection: 'row' },
  cell: { alignItems: 'center', justifyContent: 'center' },
});
