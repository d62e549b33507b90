import { useRef } from 'react';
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
  const { genericSuccessToast } = useHelperToast();
  // When only the fetch of the list has failed, a second press must not create the customer once more.
  const createdId = useRef<number>(undefined);

  const goOnToAssociation = async (siteId: number, contactId: number) => {
    const { fetchContacts } = await dispatch(authAsync.fetchContactsList()).unwrap();
    if (fetchContacts.localUsers.some(({ id }) => id === contactId)) {
      navigation.replace(ContactsStackScreen.CONTACT_ASSOCIATE_DETAIL, { siteId, contactId });
    }
  };

  const goBackToList = async () => {
    navigation.goBack();
    await dispatch(authAsync.fetchContactsList());
    genericSuccessToast();
  };

  return (payload: ContactRequest) =>
    awaitOperation(async () => {
      if (createdId.current === undefined) {
        const created = await dispatch(authAsync.createContact({ payload, onlyOnlineMode: false })).unwrap();
        createdId.current = created.localUserId;
      }
      await (siteId ? goOnToAssociation(siteId, createdId.current) : goBackToList());
    });
};
