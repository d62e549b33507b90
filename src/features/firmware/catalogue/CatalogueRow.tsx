/*
 * Draws one line of the firmware catalogue, either as a link to another screen or as a heading
 * that opens and closes. The row holds no state: the parent passes `isOpen` and changes it in
 * `onPress`.
 */
import { StyleSheet } from 'react-native';
import { COLORS, Icon, PADDING, RoundIcon, Text, Touchable } from '../../../ui';

interface CatalogueRowProps {
  icon: string;
  text: string;
  /** Only for a row that expands instead of opening a screen */
  isOpen?: boolean;
  /** Whether the row belongs to the expanded row above it */
  isNested?: boolean;
  onPress: () => void;
}

/**
 * `isOpen` has three cases: undefined gives the forward arrow, false the dropdown arrow, and true
 * the same arrow turned round. Passing false for a plain link would therefore make it look
 * expandable.
 */
export const CatalogueRow = ({ icon, text, isOpen, isNested, onPress }: CatalogueRowProps) => (
  <Touchable aria-expanded={isOpen} onPress={onPress} style={[styles.row, isNested && styles.nested]}>
    {isNested ? (
      <Icon name={icon} size="big" color="gray" />
    ) : (
      <RoundIcon name={icon} size="big" color="black" backgroundColor={COLORS.BG_LIGHT_BLUE} style={styles.disc} />
    )}
    <Text type={isNested ? 'TEXT_L7' : 'TEXT_L6'} numberOfLines={2} customStyle={styles.text}>
      {text}
    </Text>
    <Icon name={isOpen === undefined ? 'forward' : 'dropdown'} color="black" style={isOpen && styles.up} />
  </Touchable>
);

/**
 * In `nested`, `marginLeft` overrides the left half of `marginHorizontal`; the right margin stays.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 56,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    marginHorizontal: PADDING.DEFAULT,
    paddingVertical: 12,
    borderBottomWidth: 1,
    borderColor: COLORS.SEPARATOR,
  },
  nested: { marginLeft: 44 },
  disc: { width: 40, height: 40 },
  text: { flex: 1 },
  up: { transform: [{ rotate: '180deg' }] },
});
