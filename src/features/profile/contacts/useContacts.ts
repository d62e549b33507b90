import { useState } from 'react';
import { authSelectors } from '../../../account';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { keepUnedited } from '../../../domain/keepUnedited';
import { contactInfoOf, contactRequestOf, emailFaultOf } from './contactRules';

/** One contact of the address book, or a new one: its form, and which buttons are enabled. */
export const useContacts = ({ contactId, isEdit = false }: { contactId?: number; isEdit?: boolean } = {}) => {
  const { dispatch, getState } = useAppStore();
  const contacts = useAppSelector(authSelectors.getContacts);
  const localUsersVersion = useAppSelector(authSelectors.getLocalUsersVersion);
  const technicianEmail = useAppSelector((state) => authSelectors.getUserInfo(state)?.email);
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const contact = contacts?.find(({ id }) => id === contactId);
  // Initialised once: fetching the list again must not discard what was typed.
  const [opened, setOpened] = useState(() => contactInfoOf(contact));
  const [contactInfo, setContactInfo] = useState(opened);
  const stored = contactInfoOf(contact);
  // The cloud refuses a change to an outdated list, which is then fetched again: the next try must not undo the changes
  // that came with it.
  const edited = contact ? keepUnedited(contactInfo, opened, stored) : contactInfo;

  const request = contactRequestOf(edited, isEdit, localUsersVersion);
  const others = contacts?.filter((other) => other !== contact) ?? [];
  const email = isEdit ? request.Email : contactInfo.email;
  const emailFault = emailFaultOf(email, others, technicianEmail);
  // Offline, only a contact that was not uploaded yet can be changed or deleted.
  const deleteButtonDisabled = isOffline && !contact?.createdOffline;
  const buttonDisabled = !request.FirstName || !request.LastName || !!emailFault || (!!contact && deleteButtonDisabled);
  const hasChanged =
    email !== stored.email ||
    (['firstName', 'lastName', 'cellphone'] as const).some((name) => edited[name] !== stored[name]);

  return {
    contact,
    contactInfo,
    setContactInfo,
    /** For a form that stays open after a save: what was saved can be taken back. */
    noteSaved: () => setOpened(contactInfo),
    /** The form as a request for the cloud */
    request,
    emailFault,
    buttonDisabled,
    editButtonDisabled: buttonDisabled || !hasChanged,
    deleteButtonDisabled,
    /** Reads the store when it is called, because the requests may have been fetched since the last render. */
    hasTranferRequestOpen: () =>
      !!contact &&
      installationsSelectors
        .getRequest(getState())
        .data.some(({ invitedEmail, accepted }) => invitedEmail === contact.email && !accepted),
    /** Removes a deleted contact from its installations. */
    clearLocalUserId: (id: number) => dispatch(installationsActions.clearLocalUserIdOnDeleteContact(id)),
  };
};
