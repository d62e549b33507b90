/*
 * Works out what the user card shows and where a press on it leads. The details come from a helper
 * that combines the installation, the logged-in user, the contacts, the tickets and the transfer
 * requests, and they name an action that is looked up in a table of handlers. Some handlers first
 * look a person up asynchronously and navigate afterwards. Apart from the card, an effect fetches
 * the address book when a technician's installation refers to a contact that is not in it.
 */
import { isRejected } from '@reduxjs/toolkit';
import { useEffect, useEffectEvent } from 'react';
import { authAsync, authSelectors } from '../../../account';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { ContactsStackScreen, TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { installationsSelectors } from '../../../domain/installations';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { Contact, Customer } from '../../../domain/records/people';
import { useBottomSheet } from '../../../ui';
import { ticketsSelectors } from '../../support';
import { useReferredPeople } from '../../support/useReferredPeople';
import { installationHelper, UserCardBannerAction } from '../relations';
import type { InstallationDetailsContext } from './details.types';

/**
 * Shapes a customer like an address book entry, for a screen that expects a contact. Missing texts
 * become empty strings, and the customer's id serves as both `id` and `remoteuserId`. The defaults
 * cover undefined only; a null would pass through.
 */
const toContact = ({
  id,
  firstName = '',
  lastName = '',
  phone = '',
  email = '',
  language = '',
}: Customer): Omit<Contact, 'address'> => ({
  id,
  firstName,
  lastName,
  phone,
  email,
  language,
  remoteuserId: id,
  createdOffline: false,
});

/** What the user card of an installation says, and where it leads. */
export const useUserCard = ({ siteId, impersonificationUser, navigation }: InstallationDetailsContext) => {
  const { dispatch, getState } = useAppStore();
  const tellFailure = useTellFailure({ comesByItself: true });
  const { findCustomer, findTechnician } = useReferredPeople();
  const { isTechnician } = useRoleProvider();
  const { close } = useBottomSheet();
  const { selectedInstallation: installation } = useInstallation(siteId);
  const userInfo = useAppSelector(authSelectors.getUserInfo);
  const contacts = useAppSelector(authSelectors.getContacts);
  const tickets = useAppSelector(ticketsSelectors.getTickets);
  const transferRequests = useAppSelector((state) => installationsSelectors.getRequest(state).data);

  // The contact may have been created on another phone, and the address book may not have been fetched since.
  const contactId = isTechnician ? installation?.localUserId : undefined;
  // Contacts that are not loaded yet count as missing too, whereas an installation without a
  // linked contact never does, nor does one seen by a user who is not a technician.
  const isContactMissing = !!contactId && !contacts?.some(({ id }) => id === contactId);
  // Without the busy overlay, whose end would also end that of a save which has begun meanwhile.
  const readContacts = useEffectEvent(async () => {
    const outcome = await dispatch(authAsync.fetchContactsList());
    if (isRejected(outcome)) tellFailure(outcome.payload);
  });
  // The effect depends on the boolean, not on the contacts themselves. If the fetched list still
  // lacks the contact, the value stays true and no further fetch follows, which keeps this from
  // looping.
  useEffect(() => {
    if (isContactMissing && !settingsSelectors.isOffline(getState())) readContacts();
  }, [isContactMissing, getState]);

  // Stays undefined until both the installation and the user are there, and until then a press on
  // the card does nothing.
  const details =
    installation && userInfo
      ? installationHelper.getDetail({
          item: installation,
          isLoggedUserTechnician: isTechnician,
          loggedUserInfo: userInfo,
          contacts,
          tickets,
          transferRequests,
        })
      : undefined;

  // Either argument may be undefined: the id is passed for a known contact, and the customer is
  // converted only if there is one.
  const showContact = (contactId?: number, customer?: Customer) =>
    navigation.navigate(MainStackScreen.CONTACTS_STACK, {
      screen: ContactsStackScreen.CONTACT_ASSOCIATE_DETAIL,
      params: { siteId, contactId, contactFromCustomer: customer && toContact(customer) },
    });

  const showInvitedContact = () => {
    const request = installationHelper.getTransferRequest(siteId, transferRequests);
    const invited = contacts?.find(({ email }) => email === request?.invitedEmail);
    if (invited) showContact(invited.id);
  };

  // A missing ticket, a ticket without a technician and a technician who cannot be found all end
  // the press without navigation.
  const showTechnician = async () => {
    const ticket = installationHelper.getTicket(siteId, tickets);
    const technician = ticket?.technicianId && (await findTechnician(ticket.technicianId));
    if (!technician) return;
    navigation.navigate(MainStackScreen.TICKETS_STACK, {
      screen: TicketsStackScreen.TECHNICIAN_DETAIL,
      params: { technician, hideButtons: true, requestStatus: ticket?.flagClosed },
    });
  };

  const showAssociatedContact = async () => {
    const customer = impersonificationUser && (await findCustomer(impersonificationUser.id));
    // The id is taken from the contact that was found rather than straight from `localUserId`, so
    // an id absent from the address book is passed as undefined. If the customer lookup yields
    // nothing, the impersonated user's own data stands in.
    showContact(contacts?.find(({ id }) => id === installation?.localUserId)?.id, customer ?? impersonificationUser);
  };

  // The `Record` type demands a handler for each member of the enumeration, so a new action does
  // not compile until it is given one here.
  const actions: Record<UserCardBannerAction, () => void> = {
    [UserCardBannerAction.NO_ACTION]: () => {},
    [UserCardBannerAction.DISASSOCIATE_CUSTOMER]: showAssociatedContact,
    [UserCardBannerAction.USER_INFO]: showAssociatedContact,
    [UserCardBannerAction.ASSOCIATE_CUSTOMER]: () =>
      navigation.navigate(MainStackScreen.CONTACTS_STACK, {
        screen: ContactsStackScreen.CONTACTS_LIST,
        params: { siteId },
      }),
    [UserCardBannerAction.TRANSFER_REQUEST]: showInvitedContact,
    [UserCardBannerAction.TECHNICIAN_USER_INFO]: showTechnician,
  };

  // The menu's transfer entry calls this too, hence the `close` before navigating. The
  // asynchronous handlers are not awaited, so the sheet is gone while they still look someone up.
  const onUserCardAction = () => {
    if (!details) return;
    close();
    actions[details.actionUserCardBanner]();
  };

  return { installation, userInfo, details, onUserCardAction };
};
