/*
 * Saves a new contact and then leaves the form in one of two ways. With a `siteId` the contact
 * list is fetched and the screen for associating the contact replaces the form; without one the
 * user returns to the previous screen. Failures of the unwrapped requests are thrown up to
 * `awaitOperation`, which surrounds the whole sequence.
 */
import { useState } from 'react';
import { authAsync } from '../../../account';
import { ContactsStackScreen } from '../../../app/navigation/featureRoutes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import type { ContactRequest } from '../../../domain/records/people';
import type { ContactsStackProps } from './routes';

export const useCreateContact = ({
  navigation,
  route,
}: ContactsStackProps<ContactsStackScreen.CREATE_NEW_ASSOCIATE_CONTACT>) => {
  const siteId = route.params?.siteId;
  const dispatch = useThunkDispatch();
  const awaitOperation = useAwaitedOperation({ byCodeOnly: true });
  const { genericSuccessToast, noConnenctionErrorToast } = useHelperToast();
  const [createdId, setCreatedId] = useState<number>();

  /** If only the fetch of the list has failed, the next press edits the new contact and does not add a second one. */
  const save = async (payload: ContactRequest) => {
    if (createdId !== undefined) {
      await dispatch(authAsync.editContact({ contactId: createdId, contact: payload })).unwrap();
      return createdId;
    }
    // With `onlyOnlineMode: false` a contact can also be created without a network.
    const { localUserId } = await dispatch(authAsync.createContact({ payload, onlyOnlineMode: false })).unwrap();
    setCreatedId(localUserId);
    return localUserId;
  };

  const goOnToAssociation = async (siteId: number, contactId: number) => {
    const { fetchContacts } = await dispatch(authAsync.fetchContactsList()).unwrap();
    // The next screen finds the contact by its id in the stored list, so the form is left only
    // once the list contains it.
    if (fetchContacts.localUsers.some(({ id }) => id === contactId)) {
      return navigation.replace(ContactsStackScreen.CONTACT_ASSOCIATE_DETAIL, { siteId, contactId });
    }
    // Without a network this is still the list from before the creation.
    noConnenctionErrorToast();
  };

  // Leaves first and fetches afterwards. The fetch is not unwrapped: the contact is already saved,
  // so the success toast is right even if the list could not be renewed.
  const goBackToList = async () => {
    navigation.goBack();
    await dispatch(authAsync.fetchContactsList());
    genericSuccessToast();
  };

  return {
    createdId,
    create: (payload: ContactRequest) =>
      awaitOperation(async () => {
        const contactId = await save(payload);
        await (siteId ? goOnToAssociation(siteId, contactId) : goBackToList());
      }),
  };
};
