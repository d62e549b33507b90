/*
 * Adds saving and deleting to the form of `useContacts`. Saving sends the contact first and then,
 * if the route names an installation, transfers that to it. Deleting first makes sure that no open
 * transfer request invites the contact, and afterwards clears the contact from the installations
 * and rebuilds the navigation.
 */
import { isRejected } from '@reduxjs/toolkit';
import { authAsync, authSelectors } from '../../../account';
import { type ContactsStackScreen, UserProfileStackScreen } from '../../../app/navigation/featureRoutes';
import { useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import { BottomTabStackScreen, MainStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsAsync } from '../../../operations/installations';
import { useBottomSheet, useLoader } from '../../../ui';
import { useMakeTransfersCurrent, useTransfer } from '../../installations/transfers/useTransfer';
import type { ContactsStackProps } from './routes';
import { useContacts } from './useContacts';

export const useEditContact = ({ navigation, route }: ContactsStackProps<ContactsStackScreen.EDIT_CONTACT>) => {
  const { contactId, siteId } = route.params;
  const { dispatch, getState } = useAppStore();
  const { close } = useBottomSheet();
  const { setLoader } = useLoader();
  const toast = useHelperToast();
  const makeTransfersCurrent = useMakeTransfersCurrent();
  const transfer = useTransfer();
  const rebuildStack = useRebuiltStack();
  const form = useContacts({ contactId, isEdit: true });

  const save = async () => {
    // The request holds the e-mail in lower case and trimmed. The transfer below gets this form of
    // it, not the typed one, so that it matches the saved contact.
    const { Email: email } = form.request;
    setLoader(true);
    const outcome = await dispatch(authAsync.editContact({ contactId, contact: form.request }));
    if (isRejected(outcome)) {
      toast.openErrorToast(outcome.payload?.code);
    } else if (!siteId || !email || (await transfer(siteId, { ...form.contactInfo, email }))) {
      // Reached when no transfer was needed or when it succeeded. If it failed, the contact is
      // saved all the same, so the form stays open and `noteSaved` makes the saved values its new
      // starting point.
      toast.genericSuccessToast();
      navigation.goBack();
    } else form.noteSaved();
    setLoader(false);
  };

  const remove = async () => {
    close();
    // Nobody can have been invited before the cloud knows the contact.
    if (!form.contact?.createdOffline && !(await makeTransfersCurrent())) return;

    setLoader(true);
    // The request may have been accepted or withdrawn meanwhile, or its installation deleted.
    if (form.hasTranferRequestOpen()) await dispatch(installationsAsync.fetchPendingTransferInstallation());
    // Asks again because the fetch above may have changed the answer. If the fetch failed, the
    // request is still in the store and the deletion stays blocked.
    if (form.hasTranferRequestOpen()) {
      setLoader(false);
      return toast.open({ type: 'error', title: 'EDIT_CONTACT.CANT_DELETE' });
    }
    // Read only now, because the version from the last render may be outdated after the waits
    // above.
    const version = authSelectors.getLocalUsersVersion(getState()) ?? '';
    const outcome = await dispatch(authAsync.deleteContact({ contactId, version }));
    if (isRejected(outcome)) {
      toast.openErrorToast(outcome.payload?.code);
    } else {
      // Done only after the deletion has succeeded, otherwise installations would lose a contact
      // that still exists.
      form.clearLocalUserId(contactId);
      // Leaves just the home tab and the address book, so going back cannot reach a screen of the
      // deleted contact.
      rebuildStack([
        { name: MainStackScreen.BOTTOM_TAB_STACK, state: { routes: [{ name: BottomTabStackScreen.HOME }] } },
        {
          name: MainStackScreen.USER_PROFILE_STACK,
          state: { routes: [{ name: UserProfileStackScreen.ADDRESS_BOOK }] },
        },
      ]);
      toast.open({ type: 'success', title: 'EDIT_CONTACT.DELETE_SUCCESS' });
    }
    setLoader(false);
  };

  return { ...form, save, remove };
};
