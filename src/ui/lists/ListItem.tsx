/*
 * Draws a row with an icon and a text on the left and a checkbox or radio mark on the right.
 * `selected` comes from the owner: the row keeps no state, and a press merely calls the handler
 * passed in.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ChoiceMark } from '../controls/ChoiceMark';
import { Touchable, type TouchableProps } from '../controls/Touchable';
import { Icon } from '../icons';
import { Text } from '../texts/Text';

/**
 * The remaining props are spread after `role` and `aria-checked`, so a caller can replace those
 * two.
 */
interface ListItemProps extends Omit<TouchableProps, 'children'> {
  text?: string;
  type?: 'checkbox' | 'radio';
  selected?: boolean;
  iconName?: string;
}

/** A selectable row of a list. */
export const ListItem = memo(
  ({ text, type = 'checkbox', selected = false, disabled, iconName, style, ...others }: ListItemProps) => (
    <Touchable role={type} aria-checked={selected} {...others} disabled={disabled} style={[styles.row, style]}>
      <View style={styles.left}>
        <Icon name={iconName} color={selected ? 'black' : 'disabled'} />
        <Text type={selected ? 'TEXT_L5' : 'TEXT_L7'} customStyle={styles.text}>
          {text}
        </Text>
      </View>
      <ChoiceMark type={type} selected={selected} disabled={disabled} />
    </Touchable>
  ),
);
// The component inside `memo` is an anonymous arrow function, so the name for developer tools is
// set by hand.
ListItem.displayName = 'ListItem';

/**
 * `left` takes the free width and pushes the mark to the edge; `text` may shrink, so a long text
 * leaves room for the icon.
 */
const styles = StyleSheet.create({
  row: { minHeight: 44, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', padding: 10 },
  left: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  text: { flexShrink: 1, marginLeft: 5 },
});
