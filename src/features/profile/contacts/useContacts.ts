import { useState } from 'react';
import { authSelectors } from '../../../account';
import { settingsSelectors } from '../../../app/settings';
import { useAppDispatch, useAppSelector } from '../../../app/storeHooks';
import { installationsActions, installationsSelectors } from '../../../domain/installations';
import { contactInfoOf, contactRequestOf, emailFaultOf } from './contactRules';

/** One contact of the address book, or a new one, with its form and what may be done with it now. */
export const useContacts = ({ contactId, isEdit = false }: { contactId?: number; isEdit?: boolean } = {}) => {
  const dispatch = useAppDispatch();
  const contacts = useAppSelector(authSelectors.getContacts);
  const localUsersVersion = useAppSelector(authSelectors.getLocalUsersVersion);
  const technicianEmail = useAppSelector((state) => authSelectors.getUserInfo(state)?.email);
  const transfers = useAppSelector((state) => installationsSelectors.getRequest(state).data);
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const contact = contacts?.find(({ id }) => id === contactId);
  // Filled once: a list that is fetched meanwhile must not take away what was typed.
  const [contactInfo, setContactInfo] = useState(() => contactInfoOf(contact));

  const request = contactRequestOf(contactInfo, isEdit, localUsersVersion);
  const others = contacts?.filter((other) => other !== contact) ?? [];
  const emailFault = emailFaultOf(contactInfo.email, others, technicianEmail);
  // Offline only what the cloud does not know yet can change.
  const deleteButtonDisabled = isOffline && !contact?.createdOffline;
  const buttonDisabled = !request.FirstName || !request.LastName || !!emailFault || (!!contact && deleteButtonDisabled);
  const stored = contactInfoOf(contact);
  const hasChanged = (['email', 'firstName', 'lastName', 'cellphone'] as const).some(
    (name) => contactInfo[name] !== stored[name],
  );

  return {
    contact,
    contactInfo,
    setContactInfo,
    /** The form as the cloud takes it */
    request,
    emailFault,
    buttonDisabled,
    editButtonDisabled: buttonDisabled || !hasChanged,
    deleteButtonDisabled,
    hasTranferRequestOpen:
      !!contact && !!transfers?.some(({ invitedEmail, accepted }) => invitedEmail === contact.email && !accepted),
    /** Takes a deleted contact away from its installations. */
    clearLocalUserId: (id: number) => dispatch(installationsActions.clearLocalUserIdOnDeleteContact(id)),
  };
};
