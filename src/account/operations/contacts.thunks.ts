/*
 * Reads and changes the user's contacts, in the cloud when the phone is online and in the store
 * when it is not. Changes share one helper, built from the list's name and its fetch operation,
 * which takes the request already started and the context of the operation. A contact created
 * offline is dispatched as a complete record with an ID made on the phone. Editing and deleting
 * leave out the request when the entry stays on the phone, and return the same result in both
 * cases.
 */
import { authApi } from '../../api';
import { settingsSelectors } from '../../app/settings';
import type { Contact, ContactRequest } from '../../domain/records/people';
import type { DataVersion } from '../../domain/records/versions';
import { refuseOffline } from '../../operations/installations/requirements';
import { accepted } from '../../operations/operation';
import { AUTH_ACTIONS } from '../auth.actionTypes';
import { getContacts, getLocalUsersVersionFromCloud } from '../auth.selectors';
import { operation } from './authOperation';
import { changesOf, entryCreatedOffline, staysOnPhone } from './versionedLists';

const { isOffline } = settingsSelectors;

type AddressBook = { fetchContacts: { localUsers: Contact[] } & DataVersion; offline: boolean };

export const fetchContactsList = operation<AddressBook>(
  AUTH_ACTIONS.FETCH_CONTACTS_LIST,
  'fetchContactsList',
  async (_, { getState }) => {
    const state = getState();
    if (!isOffline(state)) {
      const { data } = accepted(await authApi.getContactsList());
      return { fetchContacts: data, offline: false };
    }
    // Offline, the answer repeats what the store holds: a list that was never received becomes an
    // empty one, and its version may be undefined.
    const version = getLocalUsersVersionFromCloud(state)?.version;
    return { fetchContacts: { localUsers: getContacts(state) ?? [], version }, offline: true };
  },
);

const change = changesOf('contacts', fetchContactsList);

type CreatedContact = { localUserId: number; remoteUserId?: number } & DataVersion;

export const createContact = operation<CreatedContact, { payload: ContactRequest; onlyOnlineMode: boolean }>(
  AUTH_ACTIONS.CREATE_CONTACT,
  'createContact',
  async ({ payload, onlyOnlineMode }, context) => {
    if (!isOffline(context.getState())) return (await change(authApi.createContact(payload), context)).data;
    // This has to end the operation, or the contact would be stored below although the caller
    // accepts only an online creation. Online, the flag has no effect, because the line above has
    // already returned.
    if (onlyOnlineMode) refuseOffline();

    const entry: Contact = {
      id: Date.now(),
      firstName: payload.FirstName,
      lastName: payload.LastName,
      address: payload.Address,
      phone: payload.Phone,
      email: payload.Email,
      language: payload.Language ?? '',
      createdOffline: true,
    };
    context.dispatch(entryCreatedOffline({ list: 'contacts', entry }));
    // No cloud has assigned a new version, so the caller gets back the one it sent.
    return { localUserId: entry.id, version: payload.Version };
  },
);

type ContactChange = { contactId: number; contact: ContactRequest };

export const editContact = operation<ContactChange, ContactChange>(
  AUTH_ACTIONS.EDIT_CONTACT,
  'editContact',
  async ({ contactId, contact }, context) => {
    if (!staysOnPhone(context.getState(), 'contacts', contactId))
      await change(authApi.editContact(contactId, contact), context);
    return { contactId, contact };
  },
);

export const deleteContact = operation<number, { contactId: number; version: string }>(
  AUTH_ACTIONS.DELETE_CONTACT,
  'deleteContact',
  async ({ contactId, version }, context) => {
    if (!staysOnPhone(context.getState(), 'contacts', contactId))
      await change(authApi.deleteContact(contactId, version), context);
    return contactId;
  },
);
