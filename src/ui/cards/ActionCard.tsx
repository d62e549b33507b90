/*
 * Draws a pressable card with an icon over a centred caption, optionally with a badge on the icon.
 * The caller's press handler and the remaining props go to Touchable, while `id` is held back.
 */
import { memo } from 'react';
import { StyleSheet } from 'react-native';
import { Touchable, type TouchableProps } from '../controls/Touchable';
import { Icon, type IconSize } from '../icons';
import { Text } from '../texts/Text';
import { COLORS, PADDING, type TextTypes } from '../theme';

/**
 * The inherited `id` is left out because this one may also be a number. The component removes it
 * from the rest props, so it does not reach Touchable.
 */
interface ActionCardProps extends Omit<TouchableProps, 'children' | 'disabled' | 'id' | 'onPress'> {
  /** The caller's own key; not shown. */
  id?: string | number;
  iconName: string;
  iconSize?: IconSize;
  text: string;
  type?: TextTypes;
  /**
   * Blocks the press and also halves the opacity of the whole card, icon included, unless the
   * caller's style sets its own opacity.
   */
  disabled?: boolean;
  hasBadge?: boolean;
  onCardPress?: () => void;
}

/** An icon above a short caption; the cards of a menu laid out in a grid. */
export const ActionCard = memo(
  ({
    id: _id,
    iconName,
    iconSize = 'big',
    text,
    type = 'TEXT_L10',
    disabled = false,
    hasBadge,
    onCardPress,
    style,
    ...others
  }: ActionCardProps) => (
    <Touchable
      {...others}
      disabled={disabled}
      onPress={onCardPress}
      style={[styles.card, disabled && styles.disabled, style]}
    >
      <Icon name={iconName} size={iconSize} color="black" hasBadge={hasBadge} />
      <Text type={type} customStyle={styles.caption}>
        {text}
      </Text>
    </Touchable>
  ),
);
ActionCard.displayName = 'ActionCard';

/**
 * The full width makes the card fill the cell it is put in, and as 100 is only a minimum height, a
 * long caption can make it taller.
 */
const styles = StyleSheet.create({
  card: {
    width: '100%',
    minHeight: 100,
    alignItems: 'center',
    justifyContent: 'center',
    gap: PADDING.SMALL,
    padding: PADDING.SMALL,
    borderRadius: 8,
    backgroundColor: COLORS.BG_TEXT_INPUTS,
  },
  disabled: { opacity: 0.5 },
  caption: { textAlign: 'center', color: COLORS.PRIMARY_DARK_BLUE_6 },
});
