/*
 * Shows the contacts from the store in a searchable list, opens the detail screen of the one that
 * is pressed and offers a button to create another. The list reads the store only, so a refresh
 * becomes visible through the selector and not through the result of the request.
 */
import { useCallback } from 'react';
import { authAsync, authSelectors } from '../../../account';
import { ContactsStackScreen, UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import type { Contact } from '../../../domain/records/people';
import { useTranslation } from '../../../i18n/i18n';
import { RefreshControl } from '../../../platform/refreshControl';
import { ButtonFooter, ButtonText, ScreenContainer, SimpleHeader, useLoader } from '../../../ui';
import type { UserProfileStackProps } from '../routes';
import { matchesAnything } from './contactRules';
import { SearchableContacts } from './SearchableContacts';

/** An installer's customers. */
export const AddressBook = ({ navigation }: UserProfileStackProps<UserProfileStackScreen.ADDRESS_BOOK>) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { loader } = useLoader();
  const awaitOperation = useAwaitedOperation({ byCodeOnly: true });
  const contacts = useAppSelector(authSelectors.getContacts);

  // The request has already started when awaitOperation receives its promise. The spinner follows
  // the loader flag, not a state of this screen.
  const refresh = () => awaitOperation(dispatch(authAsync.fetchContactsList()));

  // Keeps its identity while navigation stays the same, because AddressBookItem is memoised and a
  // new function on each render would defeat that. Only the id is passed on: the detail screen
  // looks up the contact itself and so does not show an outdated copy.
  const showContact = useCallback(
    ({ id }: Contact) => navigation.push(UserProfileStackScreen.CONTACT_DETAIL, { contactId: id }),
    [navigation],
  );

  // The form belongs to another stack, so it is named as a screen inside it. Without a siteId it
  // offers to save, not to continue with an installation.
  const addContact = () =>
    navigation.navigate(MainStackScreen.CONTACTS_STACK, { screen: ContactsStackScreen.CREATE_NEW_ASSOCIATE_CONTACT });

  return (
    <ScreenContainer
      disableScroll
      header={<SimpleHeader title={t('HEADERS.CARD_CONTACTS')} onBackPress={navigation.goBack} hasBottomBorder />}
      stickyFooter={
        <ButtonFooter>
          <ButtonText leftIcon="add" onPress={addContact}>
            {t('ADDRESS_BOOK.BUTTON')}
          </ButtonText>
        </ButtonFooter>
      }
    >
      <SearchableContacts
        contacts={contacts}
        searchId="searchcontact"
        matches={matchesAnything}
        onPressed={showContact}
        refreshControl={<RefreshControl refreshing={loader} onRefresh={refresh} />}
      />
    </ScreenContainer>
  );
};
