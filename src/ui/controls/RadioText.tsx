/*
 * Renders one radio option and its label as a single pressable row. The caller holds the
 * selection, so it must also see to it that only one option of a group is selected.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../icons';
import { Text } from '../texts/Text';
import { COLORS } from '../theme';
import { markColor } from './ChoiceMark';
import { Touchable, type TouchableProps } from './Touchable';

interface RadioTextProps extends Omit<TouchableProps, 'children'> {
  selected?: boolean;
  text: string;
}

/**
 * markColor tests disabled first, so an option that is both selected and disabled gets the
 * disabled colour.
 */
export const RadioText = ({ selected = false, text, disabled, style, ...others }: RadioTextProps) => (
  <Touchable role="radio" aria-checked={selected} {...others} disabled={disabled} style={[styles.row, style]}>
    <Icon name={selected ? 'selected-radio' : 'empty-radio'} color={markColor(selected, !!disabled)} />
    <Text type={selected ? 'TEXT_L8' : 'TEXT_L9'} customStyle={[styles.label, disabled && styles.disabled]}>
      {text}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: 6 },
  disabled: { color: COLORS.PRIMARY_DARK_BLUE_1 },
  label: { flexShrink: 1, maxWidth: '90%' },
});
