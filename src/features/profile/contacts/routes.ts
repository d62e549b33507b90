import type { ContactsStackScreen } from '../../../app/navigation/featureRoutes';
import type { FeatureStackProps } from '../../../app/navigation/routeParams';
import type { Contact } from '../../../domain/records/people';

export type ContactsStackParams = {
  [ContactsStackScreen.CONTACTS_LIST]: { siteId: number };
  /** With `siteId`, the screen to associate the new contact with that installation follows. */
  [ContactsStackScreen.CREATE_NEW_ASSOCIATE_CONTACT]: { siteId?: number } | undefined;
  [ContactsStackScreen.CONTACT_ASSOCIATE_DETAIL]: {
    siteId: number;
    contactId?: number;
    /** The installation's owner, shown in place of the entry of the address book */
    contactFromCustomer?: Omit<Contact, 'address'>;
  };
  /** With `siteId` saving also transfers that installation to the contact. */
  [ContactsStackScreen.EDIT_CONTACT]: { contactId: number; siteId?: number };
};

export type ContactsStackProps<Screen extends ContactsStackScreen> = FeatureStackProps<ContactsStackParams, Screen>;
