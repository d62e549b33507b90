/*
 * Joins the contacts in the store with the operations that change them. The list, counters and
 * loader are read through selectors, while `onSavePress` and `deleteContact` wrap their dispatches
 * in functions and leave running them to `apply` or `applyEdit`. The id given to the hook goes
 * into each operation dispatched here, but the selectors read whichever gateway the store has
 * open, so both have to be the same one.
 */
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import type { VykaContact, VykaContactRequest } from '../../../domain/records/accessControl';
import { vykaAsync, vykaSelectors } from '../data';
import { useActionsOf } from '../shared/actions';
import { checkPhone } from '../shared/codeRules';
import { contactRequestOf } from '../shared/requests';
import { byName, useSearch } from '../shared/search';
import { useDeleteDrawers } from '../shared/useDeleteDrawers';
import { useRecordChanges } from '../shared/useRecordChanges';
import { mergeEdit } from '../validity/mergeEdit';

/** The contacts (telephone numbers) of an access-control gateway. */
export const useContact = ({ deviceId: gatewayId }: { deviceId: number }) => {
  const dispatch = useThunkDispatch();
  const [contactList, onFilterList] = useSearch(useAppSelector(vykaSelectors.contact.getContactList), byName);
  const { refresh, apply, applyEdit } = useRecordChanges('contact');

  /** `contact` is the contact as it was when the form was opened, or undefined for a new one. */
  const onSavePress = (form: VykaContactRequest, contact?: VykaContact, onSaved?: () => void) => {
    if (!contact) return apply(() => dispatch(vykaAsync.addContact({ gatewayId, body: form })), onSaved);
    // `held` is the record that `applyEdit` hands over, which may differ from the `contact` that
    // the form was opened with. `mergeEdit` therefore gets three versions in the shape of a
    // request: the entered one, the one before editing and the held one.
    const edit = (held: VykaContact) => {
      const body = mergeEdit(form, contactRequestOf(contact), contactRequestOf(held));
      return dispatch(vykaAsync.editContact({ gatewayId, contactId: contact.ObjId, body }));
    };
    return applyEdit(contact.ObjId, edit, onSaved);
  };

  /** Deletes one contact, or all of them when `contactId` is undefined. */
  const deleteContact = (contactId?: string) =>
    apply(() =>
      contactId === undefined
        ? dispatch(vykaAsync.deleteContacts({ gatewayId }))
        : dispatch(vykaAsync.deleteContact({ gatewayId, contactId })),
    );

  return {
    ...useActionsOf('contacts'),
    ...useDeleteDrawers(deleteContact, {
      all: 'VYKA_CONTACT.DELETE_ALL',
      confirmAll: 'VYKA_CONTACT.DELETE_ALL_CONFIRM',
    }),
    loader: useAppSelector(vykaSelectors.contact.getContactLoader),
    counters: useAppSelector(vykaSelectors.contact.getContactCounters),
    contactList,
    onFilterList,
    fetchContacts: refresh,
    checkCode: checkPhone,
    onSavePress,
    deleteContact,
  };
};
