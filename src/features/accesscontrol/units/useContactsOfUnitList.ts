/*
 * Prepares the screen that edits a unit's call list: its rows and the actions to add, edit,
 * reorder and clear entries. The list is kept in the store and nothing here sends it to the cloud;
 * that happens when the unit's form is saved. Entries whose contact is not found get no row, but
 * they stay in the stored list.
 */
import { useMemo } from 'react';
import { VykaStackScreen } from '../../../app/navigation/featureRoutes';
import { settingsActions } from '../../../app/settings';
import { useAppDispatch } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { MAX_UNIT_NUMBER, vykaActions } from '../data';
import type { VykaStackProps } from '../routes';
import { ItemType, SelectionType } from '../selection/selection';
import { type CallRow, callRowsOf } from './callRows';
import { useUnit } from './useUnit';

export const useContactsOfUnitList = ({ navigation, route }: VykaStackProps<VykaStackScreen.CONTACTS_OF_UNIT_LIST>) => {
  const { device } = route.params;
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { tempContactsOfUnit, selectedContacts, addSelectedContacts, openDeleteContactOfUnitDrawer, openInfoDrawer } =
    useUnit({ deviceId: device.id });
  const rows = useMemo(() => callRowsOf(tempContactsOfUnit, selectedContacts), [tempContactsOfUnit, selectedContacts]);

  const add = () => {
    const room = MAX_UNIT_NUMBER - tempContactsOfUnit.length;
    const selectedItems = { type: ItemType.CONTACT_OF_UNIT, list: [] };
    // The selection is emptied before the screen opens, so that picks from an earlier visit are
    // not offered as chosen again.
    dispatch(settingsActions.setGenericListItemsSelected({ selectedItems, listId: device.id }));
    navigation.navigate(VykaStackScreen.SELECTION_ITEM, {
      deviceId: device.id,
      title: t('VYKA_UNIT.CONTACTS_TO_ADD_TO_UNIT'),
      tipText: room > 1 ? t('VYKA_UNIT.MESSAGE_CONTACTS', { num: room }) : t('VYKA_UNIT.MESSAGE_CONTACT'),
      selectionType: SelectionType.CHECKBOX,
      maxItems: room,
      confirmButtonText: t('GLOBAL.CONFIRM'),
      // The check on the type keeps a selection of other items out of the call list. A contact is
      // added with its identifier alone, so it starts without a rule.
      onConfirmButtonPress: ({ type, list }) => type === ItemType.CONTACT_OF_UNIT && addSelectedContacts(list),
      addNewItemButtonText: t('VYKA_CONTACT.ADD_TITLE'),
      onAddNewItemButtonPress: () => navigation.navigate(VykaStackScreen.CONTACT_ADD_EDIT, { device }),
    });
  };

  return {
    rows,
    add,
    isFull: rows.length >= MAX_UNIT_NUMBER,
    openInfoDrawer,
    // An undefined index stands for the whole list. The screen is left only after the list has
    // been cleared.
    openMenu: () => openDeleteContactOfUnitDrawer(undefined, navigation.goBack),
    edit: ({ contact, entry, index }: CallRow) =>
      navigation.navigate(VykaStackScreen.CONTACT_OF_UNIT_EDIT, { device, contact, contactOfUnit: entry, index }),
    reorder: (ordered: CallRow[]) => {
      const sorted = ordered.map(({ entry }) => entry);
      // Entries are compared as objects, so a contact that is in the list twice keeps both
      // entries. Entries without a row move to the end: if x has no row in a, x, b and b is
      // dragged to the top, the result is b, a, x.
      const withoutRow = tempContactsOfUnit.filter((entry) => !sorted.includes(entry));
      dispatch(vykaActions.setTempContactsOfUnit([...sorted, ...withoutRow]));
    },
  };
};
