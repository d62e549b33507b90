import { StyleSheet, View, type ViewProps } from 'react-native';
import { getBitAtBitValue, resetBitAtBitValue, setBitAtBitValue } from '../../../domain/bits';
import { COLORS, PADDING, Text, Touchable } from '../../../ui';

interface MultiSelectButtonsProps extends ViewProps {
  /** `value` is the bit, or the bits, that a button switches. */
  buttonsInfo: { id: number; value: number; name: string }[];
  /** The bitmask. Despite the name, the buttons also follow later changes. */
  initialValue: number;
  readonly?: boolean;
  onValueChange: (value: number) => void;
}

/** Switches `bits` and leaves all other bits as they are. */
const flipped = (bitmask: number, bits: number) => {
  const signed = (getBitAtBitValue(bitmask, bits) ? resetBitAtBitValue : setBitAtBitValue)(bitmask, bits);
  // `>>> 0`, because setting the highest bit must not make the value negative.
  return bitmask < 0 || bits < 0 ? signed : signed >>> 0;
};

/** Edits a bitmask, with a button for each of its bits. */
export const MultiSelectButtons = ({
  buttonsInfo,
  initialValue,
  readonly = false,
  onValueChange,
  style,
  ...others
}: MultiSelectButtonsProps) => (
  <View {...others} style={[styles.row, style]}>
    {buttonsInfo.map(({ id, value, name }) => {
      const isOn = getBitAtBitValue(initialValue, value);
      const [on, off] = readonly ? [COLORS.LIGHT_BLUE_0_3, COLORS.BG_GREY_0_5] : [COLORS.LIGHT_BLUE, COLORS.BG_GREY];
      return (
        <Touchable
          key={id}
          role="checkbox"
          aria-checked={isOn}
          disabled={readonly}
          onPress={() => onValueChange(flipped(initialValue, value))}
          style={[styles.button, { backgroundColor: isOn ? on : off }]}
        >
          <Text type="TEXT_L8" customStyle={{ color: isOn ? COLORS.WHITE : COLORS.PRIMARY_DARK_BLUE_6 }}>
            {name}
          </Text>
        </Touchable>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: PADDING.SMALL },
  button: {
    minWidth: 64,
    minHeight: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderRadius: 8,
  },
});
