/*
 * Draws a pressable row with an icon, a text that takes the remaining width and an arrow. Press
 * handling and other touch props go on to `Touchable`, while `disabled` is also used here to fade
 * the row. The caller's `style` comes last and so wins over both.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { COLORS, Icon, type IconSize, PADDING, Text, Touchable, type TouchableProps } from '../../../ui';

/**
 * `children` is left out because the card fills the row itself.
 */
interface OperationPressableCardProps extends Omit<TouchableProps, 'children'> {
  text?: string;
  iconName?: string;
  iconSize?: IconSize;
}

/** A category of the firmware catalogue. */
export const OperationPressableCard = memo(
  ({ text, iconName, iconSize = 'big', disabled, style, ...others }: OperationPressableCardProps) => (
    <Touchable {...others} disabled={disabled} style={[styles.row, disabled && styles.disabled, style]}>
      <Icon name={iconName} size={iconSize} color="gray" />
      <Text type="TEXT_L6" customStyle={styles.text}>
        {text}
      </Text>
      <Icon name="forward" color="black" />
    </Touchable>
  ),
);
// The arrow function given to `memo` has no name that developer tools could show.
OperationPressableCard.displayName = 'OperationPressableCard';

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: PADDING.DEFAULT,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  disabled: { opacity: 0.3 },
  text: { flex: 1 },
});
