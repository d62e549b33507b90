/*
 * Filters the contacts by the typed text and draws them as rows under the search field. The caller
 * decides through `matches` what counts as a hit, and the props not used here are passed on to
 * each row. The typed text is the only state; the rows shown are derived from it.
 */
import { useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { Contact } from '../../../domain/records/people';
import { useTranslation } from '../../../i18n/i18n';
import { FlashList, type FlashListProps, type FlashListRef } from '../../../platform/flashList';
import { EmptySearch, Inputs, InputTypes, PADDING, RowSeparator, Text } from '../../../ui';
import { AddressBookItem, type AddressBookItemProps } from './AddressBookItem';

interface SearchableContactsProps extends Omit<AddressBookItemProps, 'item'> {
  /** Undefined until the address book was fetched for the first time; an empty one is an empty list. */
  contacts?: Contact[];
  searchId: string;
  /**
   * Should be the same function from render to render. A new one makes the memo below filter the
   * whole list again.
   */
  matches: (contact: Contact, text: string) => boolean;
  refreshControl?: FlashListProps<Contact>['refreshControl'];
}

/** The address book as a list under a search field. */
export const SearchableContacts = ({
  contacts,
  searchId,
  matches,
  refreshControl,
  ...row
}: SearchableContactsProps) => {
  const { t } = useTranslation();
  const list = useRef<FlashListRef<Contact>>(null);
  const [text, setText] = useState('');
  // An empty text skips the filter and hands over the list itself. While `contacts` is undefined,
  // `shown` is undefined too.
  const shown = useMemo(
    () => (text ? contacts?.filter((contact) => matches(contact, text)) : contacts),
    [contacts, matches, text],
  );

  // Goes back to the top on each change, without animation: an offset from the former, perhaps
  // longer, list means nothing in the new result.
  const search = (typed: string) => {
    setText(typed);
    list.current?.scrollToOffset({ offset: 0, animated: false });
  };

  // Tests the address book, not the result of the search. A text without hits keeps the search
  // field on screen, so that it can be changed, and a list not fetched yet does not count as
  // empty.
  if (contacts?.length === 0) {
    return (
      <View style={styles.empty}>
        <EmptySearch text={t('CONTACTS_LIST.NO_CLIENT_SUBTITLE')} style={styles.picture} />
        <Text type="TEXT_L8">{t('CONTACTS_LIST.NO_CLIENT_DESCRIPTION')}</Text>
      </View>
    );
  }

  return (
    <>
      <View style={styles.search}>
        <Inputs
          id={searchId}
          type={InputTypes.SEARCH}
          placeholder={t('CONTACTS_LIST.PLACEHOLDER')}
          value={text}
          setValue={search}
        />
        {!!text && <Text type="TEXT_L8">{t('CONTACTS_LIST.RESULT')}</Text>}
      </View>
      <FlashList
        ref={list}
        data={shown}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <AddressBookItem {...row} item={item} />}
        ItemSeparatorComponent={RowSeparator}
        refreshControl={refreshControl}
        maintainVisibleContentPosition={{ disabled: true }}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.rows}
      />
    </>
  );
};

const styles = StyleSheet.create({
  search: { gap: PADDING.DEFAULT, padding: PADDING.DEFAULT, paddingBottom: PADDING.SMALL },
  rows: { paddingHorizontal: PADDING.DEFAULT },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  picture: { flex: 0, flexBasis: 'auto', paddingBottom: PADDING.SMALL },
});
