/*
 * Draws one contact as a pressable row with an icon, the full name and, on request, a radio
 * button. The row keeps no state: the caller says which id is selected and learns of a press
 * through onPressed.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { fullNameOf } from '../../../domain/people';
import type { Contact } from '../../../domain/records/people';
import { CircleIcon, COLORS, Icon, PADDING, Text, Touchable } from '../../../ui';

export interface AddressBookItemProps {
  item: Contact;
  onPressed: (contact: Contact) => void;
  /** Marks a contact that was created offline and is not uploaded yet. */
  showCreatedOffline?: boolean;
  showSelectedCheckbox?: boolean;
  /**
   * Undefined selects no row. It has a visible effect only together with showSelectedCheckbox.
   */
  selectedItemId?: number;
}

/**
 * The comparison of props is shallow, so item and onPressed must keep their identity between
 * renders for a row to be skipped.
 */
export const AddressBookItem = memo(
  ({
    item,
    onPressed,
    showCreatedOffline = true,
    showSelectedCheckbox = false,
    selectedItemId,
  }: AddressBookItemProps) => {
    const isSelected = item.id === selectedItemId;

    // The icon is red only if the contact was created offline and the caller wants that marked.
    // The double negation before the account text matters: React Native fails on a bare number or
    // string outside a Text, which a falsy remoteuserId could otherwise leave behind.
    return (
      <Touchable
        {...(showSelectedCheckbox && { role: 'radio', 'aria-checked': isSelected })}
        onPress={() => onPressed(item)}
        style={styles.row}
      >
        <CircleIcon
          name={item.remoteuserId ? 'profile-connected' : 'profile'}
          size={item.remoteuserId ? 'medium' : 'small'}
          color={showCreatedOffline && item.createdOffline ? 'red' : 'gray'}
          style={styles.icon}
        />
        <View style={styles.texts}>
          <Text type="TEXT_L7">{fullNameOf(item)}</Text>
          {!!item.remoteuserId && (
            <Text type="TEXT_L11" customStyle={styles.account}>
              QIROConnect
            </Text>
          )}
        </View>
        {showSelectedCheckbox && (
          <Icon name={isSelected ? 'selected-radio' : 'empty-radio'} size="big" color="bluette" />
        )}
      </Touchable>
    );
  },
);
// The component is an arrow function passed straight to memo, so it has no name of its own for
// developer tools and warnings.
AddressBookItem.displayName = 'AddressBookItem';

const styles = StyleSheet.create({
  row: { minHeight: 60, flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: PADDING.SMALL },
  icon: { width: 36, height: 36 },
  texts: { flex: 1 },
  account: { color: COLORS.PRIMARY_DARK_BLUE_4 },
});
