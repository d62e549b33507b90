import type { ConfigurationTemplate } from './backups';
import type { ExportedBuList } from './boardUsers';

export type IdAndDescription = { id: number; description?: string };

/** A term that a person accepted or refused, with the cloud's names. */
export type UserTerm = { Id: number; Description: string; Value: 'accepted' | 'not_accepted' };

type CloudUser = {
  username?: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  phone?: string;
  language?: string;
  countryName?: string;
  companyName?: string;
  birthDate?: string | null;
  headQuarterId?: number | null;
  technicianCode?: string;
  registrationFlags?: IdAndDescription[];
  /** The first one tells a technician from an owner. */
  roles?: IdAndDescription[];
  userTerms?: UserTerm[];
  createdAt?: string;
  updatedAt?: string;
};

/** The user who is signed in, with the lists that the phone keeps for them. */
export type UserInfo = CloudUser & {
  id: number;
  technicianList?: Technician[];
  contacts?: Contact[];
  contactsVersion?: string;
  contactsUpdatedAt?: string;
  templates?: ConfigurationTemplate[];
  templatesVersion?: string;
  templatesUpdatedAt?: string;
  boardusersLists?: ExportedBuList[];
  boardusersListsVersion?: string;
  boardusersListsUpdatedAt?: string;
  lateChanges?: LateChange[];
  /**
   * Lists that still have to be fetched, although the phone may have their current version: it came with the cloud's
   * answer to a change of one entry, or the last fetch has failed.
   */
  listsToFetch?: LateChange['list'][];
};

/** A user with whom a gateway is shared. Without an `id` the invitation has not been accepted yet. */
export type FinalUser = CloudUser & { id?: number | null };

export type ShareDeviceRequest = {
  Email: string;
  FirstName: string;
  LastName: string;
  /** How many phones the final user may use */
  RemotesMax: number;
  DeviceId: number;
};

export type Customer = {
  id: number;
  email?: string;
  phone?: string;
  language?: string;
  username?: string;
  firstName?: string;
  lastName?: string;
  birthDate?: string | null;
  adult?: boolean;
  countryName?: string;
  companyName?: string;
  roles?: IdAndDescription[];
  registrationFlags?: IdAndDescription[];
  userTerms?: { id: number; description: string; value: string }[];
  updatedAt?: string;
  createdAt?: string;
};

export type Technician = {
  id: number;
  email?: string;
  phone?: string;
  language?: string;
  username?: string;
  firstName?: string;
  lastName?: string;
  birthDate?: string | null;
  countryName?: string;
  companyName?: string;
  headQuarterId?: number | null;
  technicianCode?: string;
  updatedAt?: string;
  createdAt?: string;
  betaFe?: boolean;
};

/** A point of sale, with the cloud's names. */
export type Headquarter = { Id: number; Description: string };

/** An entry of the installer's address book. */
export type Contact = {
  /** The moment when the contact was made, while it is `createdOffline` */
  id: number;
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
  address: string;
  language: string;
  /** The customer's own account */
  remoteuserId?: number;
  createdOffline?: boolean;
};

/** The person to whom an installation is offered. */
export type Invitee = Pick<Contact, 'email' | 'firstName' | 'lastName'>;

export type ContactRequest = {
  Email: string;
  FirstName: string;
  LastName: string;
  Phone: string;
  Address: string;
  /** The version of the whole address book; empty when none is known */
  Version: string;
  Language?: string;
};

/** An edit or deletion made while the entry, created offline, was being uploaded. The cloud has yet to get it. */
export type LateChange = { list: 'contacts' | 'templates' | 'boardusersLists'; id: number; isDeleted: boolean };
