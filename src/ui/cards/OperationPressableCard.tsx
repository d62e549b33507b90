/*
 * Renders a pressable row with an optional icon, a text that takes the free width, an optional
 * status pill and a dropdown icon turned a quarter to the left. The press handler is not named
 * here: it arrives with the other Touchable props through the spread.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import type { StateCategory } from '../../domain/enumerations/automations';
import { ColoredButtonAutomationStatus } from '../buttons/ColoredButtonAutomationStatus';
import { Touchable, type TouchableProps } from '../controls/Touchable';
import { Icon, type IconColor } from '../icons';
import { Text } from '../texts/Text';
import { COLORS, type TextTypes } from '../theme';

/**
 * The pill depends on statusLabel alone: a category without a label, or with an empty one, shows
 * nothing.
 */
export type OperationCardLabel = {
  statusLabel?: string;
  statusCategory?: StateCategory;
};

interface OperationPressableCardProps extends Omit<TouchableProps, 'children'> {
  text?: string;
  textType?: TextTypes;
  leftIcon?: string;
  leftIconColor?: IconColor;
  label?: OperationCardLabel;
}

/** A list row that opens another page. */
export const OperationPressableCard = memo(
  ({
    text,
    textType = 'TEXT_L9',
    leftIcon,
    leftIconColor = 'black',
    label,
    disabled = false,
    style,
    ...others
  }: OperationPressableCardProps) => (
    <Touchable {...others} disabled={disabled} style={[styles.row, style, disabled && styles.disabled]}>
      {!!leftIcon && <Icon name={leftIcon} size="big" color={leftIconColor} style={styles.apart} />}
      <Text type={textType} customStyle={styles.text}>
        {text}
      </Text>
      {!!label?.statusLabel && (
        <View style={[styles.pill, styles.apart]}>
          <ColoredButtonAutomationStatus text={label.statusLabel} state={label.statusCategory} />
        </View>
      )}
      <Icon name="dropdown" color="black" style={styles.chevron} />
    </Touchable>
  ),
);
OperationPressableCard.displayName = 'OperationPressableCard';

/**
 * The limit on the pill keeps a long status from taking more than half of the row away from the
 * text. The disabled style is applied after the caller's style, so its opacity wins.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 12,
    backgroundColor: COLORS.PRIMARY_DARK_BLUE_6_OPACITY,
  },
  disabled: { opacity: 0.5 },
  apart: { marginRight: 12 },
  text: { flex: 1, marginVertical: 20, marginRight: 10 },
  pill: { maxWidth: '50%' },
  chevron: { transform: [{ rotate: '-90deg' }] },
});
