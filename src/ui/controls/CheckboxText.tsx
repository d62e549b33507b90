/*
 * Renders a checkbox and its label as one pressable row. It keeps no state: the caller sets
 * selected and changes it in the handler that comes with the other props.
 */
import { StyleSheet } from 'react-native';
import { Icon } from '../icons';
import { Text } from '../texts/Text';
import { PADDING } from '../theme';
import { Touchable, type TouchableProps } from './Touchable';

interface CheckboxTextProps extends Omit<TouchableProps, 'children'> {
  selected?: boolean;
  text: string;
}

/**
 * disabled follows the spread, and the caller's style comes last, so it can override the dimming.
 */
export const CheckboxText = ({ selected = false, text, disabled, style, ...others }: CheckboxTextProps) => (
  <Touchable
    role="checkbox"
    aria-checked={selected}
    {...others}
    disabled={disabled}
    style={[styles.row, disabled && styles.disabled, style]}
  >
    <Icon name={selected ? 'selected-checkbox-big' : 'empty-checkbox-big'} size="big" color="bluette" />
    <Text customStyle={styles.label}>{text}</Text>
  </Touchable>
);

const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', gap: PADDING.SMALL },
  disabled: { opacity: 0.5 },
  label: { flexShrink: 1 },
});
