/*
 * Lets the user pick one contact as a radio choice and carries its id, with the siteId from the
 * route, to the screen that associates them. The selection is kept as an id and looked up again in
 * the store on each render, so it lapses when the contact is gone. What the footer offers depends
 * on whether the contacts are loaded, empty or present.
 */
import { useCallback, useState } from 'react';
import { StyleSheet } from 'react-native';
import { authSelectors } from '../../../account';
import { ContactsStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import type { Contact } from '../../../domain/records/people';
import { useTranslation } from '../../../i18n/i18n';
import { ButtonFooter, ButtonText, PADDING, ScreenContainer, SimpleHeader, Text } from '../../../ui';
import { matchesName } from './contactRules';
import type { ContactsStackProps } from './routes';
import { SearchableContacts } from './SearchableContacts';
import { useInfoDrawer } from './useInfoDrawer';

/** An installer chooses the customer of an installation. */
export const ContactsList = ({ navigation, route }: ContactsStackProps<ContactsStackScreen.CONTACTS_LIST>) => {
  const { siteId } = route.params;
  const { t } = useTranslation();
  const openInfoDrawer = useInfoDrawer();
  const contacts = useAppSelector(authSelectors.getContacts);
  const [selectedId, setSelectedId] = useState<number>();
  // The selected contact may be gone: one that was created offline gets another identifier when it is uploaded.
  const contactId = contacts?.find(({ id }) => id === selectedId)?.id;

  // A second press clears the choice: pressing 5 selects 5, pressing 5 again selects nothing, and
  // pressing 8 while 5 is selected moves the choice to 8. The updater form reads the current
  // selection itself, so the callback needs no dependencies and keeps its identity for the
  // memoised rows.
  const select = useCallback(({ id }: Contact) => setSelectedId((selected) => (selected === id ? undefined : id)), []);

  const addAndGoOn = {
    text: t('CONTACTS_LIST.NO_CLIENT_BUTTON'),
    leftIcon: 'add',
    // With the siteId the form knows that it serves an installation, so it offers to continue and
    // shows a link back to this list.
    onPress: () => navigation.navigate(ContactsStackScreen.CREATE_NEW_ASSOCIATE_CONTACT, { siteId }),
  };

  // The footer has three cases. Contacts that are undefined show only the continue button, which
  // is disabled because there is no contactId. An empty list shows only the button to add a
  // contact. Otherwise the continue button appears with the add link. The test for a length of
  // exactly 0 keeps the first two cases apart.
  return (
    <ScreenContainer
      disableScroll
      header={
        <SimpleHeader
          onBackPress={navigation.goBack}
          onLinkPress={openInfoDrawer}
          infoText={t('GLOBAL.INFO_TRANSFER')}
          hasBottomBorder
        />
      }
      stickyFooter={
        <ButtonFooter link={contacts?.length ? addAndGoOn : undefined}>
          {contacts?.length === 0 ? (
            <ButtonText
              leftIcon="add"
              onPress={() => navigation.navigate(ContactsStackScreen.CREATE_NEW_ASSOCIATE_CONTACT)}
            >
              {t('CONTACTS_LIST.NO_CLIENT_BUTTON')}
            </ButtonText>
          ) : (
            <ButtonText
              rightIcon="arrow-right"
              disabled={contactId === undefined}
              onPress={() => navigation.navigate(ContactsStackScreen.CONTACT_ASSOCIATE_DETAIL, { siteId, contactId })}
            >
              {t('GLOBAL.CONTINUE')}
            </ButtonText>
          )}
        </ButtonFooter>
      }
    >
      <Text type="TEXT_H4" role="heading" customStyle={styles.title}>
        {t('CONTACTS_LIST.TITLE')}
      </Text>
      <SearchableContacts
        contacts={contacts}
        searchId="searchContact"
        matches={matchesName}
        showCreatedOffline={false}
        showSelectedCheckbox
        selectedItemId={contactId}
        onPressed={select}
      />
    </ScreenContainer>
  );
};

const styles = StyleSheet.create({ title: { paddingTop: PADDING.DEFAULT, paddingHorizontal: PADDING.DEFAULT } });
