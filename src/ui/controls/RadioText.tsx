import { StyleSheet } from 'react-native';
import { Icon } from '../icons';
import { Text } from '../texts/Text';
import { PADDING } from '../theme';
import { Touchable, type TouchableProps } from './Touchable';

export interface RadioTextProps extends Omit<TouchableProps, 'children'> {
  selected?: boolean;
  text: string;
}

export const RadioText = ({ selected = false, text, disabled, style, ...others }: RadioTextProps) => (
  <Touchable
    role="radio"
    aria-checked={selected}
    {...others}
    disabled={disabled}
    style={[styles.row, disabled && styles.disabled, style]}
  >
    <Icon name={selected ? 'selected-radio' : 'empty-radio'} color={selected ? 'bluette' : 'black'} />
    <Text type={selected ? 'TEXT_L8' : 'TEXT_L9'} customStyle={styles.label}>
      {text}
    </Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  disabled: { opacity: 0.5 },
  label: { flexShrink: 1 },
});
