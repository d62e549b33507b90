import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import type { VykaContactRequest } from '../../../domain/records/accessControl';
import { vykaAsync, vykaSelectors } from '../data';
import { useActionsOf } from '../shared/actions';
import { checkPhone } from '../shared/codeRules';
import { byName, useSearch } from '../shared/search';
import { useListChanges } from '../shared/useChange';
import { useDeleteDrawers } from '../shared/useDeleteDrawers';

/** The telephone numbers that a gateway knows. */
export const useContact = ({ deviceId: gatewayId }: { deviceId: number }) => {
  const dispatch = useThunkDispatch();
  const [contactList, onFilterList] = useSearch(useAppSelector(vykaSelectors.contact.getContactList), byName);
  const { refresh, apply } = useListChanges(() => dispatch(vykaAsync.fetchContacts({ gatewayId })));

  const onSavePress = (body: VykaContactRequest, contactId?: string, onFinally?: () => void) =>
    apply(
      contactId
        ? dispatch(vykaAsync.editContact({ gatewayId, contactId, body }))
        : dispatch(vykaAsync.addContact({ gatewayId, body })),
      onFinally,
    );

  /** All contacts without an identifier. */
  const deleteContact = (contactId?: string, onFinally?: () => void) =>
    apply(
      contactId === undefined
        ? dispatch(vykaAsync.deleteContacts({ gatewayId }))
        : dispatch(vykaAsync.deleteContact({ gatewayId, contactId })),
      onFinally,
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
