import type { Contact, ContactRequest } from '../../../domain/records/people';
import { testEmail } from '../../../domain/validation';

/** The fields of a contact form. */
export type ContactInfo = { email: string; firstName: string; lastName: string; cellphone: string };

export const contactInfoOf = (contact?: Contact): ContactInfo => ({
  email: contact?.email ?? '',
  firstName: contact?.firstName ?? '',
  lastName: contact?.lastName ?? '',
  cellphone: contact?.phone ?? '',
});

// Not `toLocaleLowerCase`: in Turkish it turns a capital I into a letter that no e-mail address has.
export const normalizeEmail = (typed: string) => typed.toLowerCase().trim();

/** The names are trimmed when a contact is edited, but not when it is created. */
export const contactRequestOf = (info: ContactInfo, isEdit: boolean, version = ''): ContactRequest => ({
  Email: normalizeEmail(info.email),
  FirstName: isEdit ? info.firstName.trim() : info.firstName,
  LastName: isEdit ? info.lastName.trim() : info.lastName,
  Phone: info.cellphone,
  Address: '',
  Version: version,
});

const DECIMAL = /^\s*[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?\s*$/i;

/** Whether a name field refuses a text: it does so for every number except zero. */
export const isRefusedName = (typed: string) => DECIMAL.test(typed) && Number(typed) !== 0;

type EmailFault = 'duplicate' | 'own' | 'invalid';

/** A contact needs no e-mail, so an empty one has no fault. */
export const emailFaultOf = (email: string, others: Contact[], ownEmail?: string): EmailFault | undefined => {
  if (!email) return undefined;
  const isContactAlreadyInMemory = others.some((other) => other.email === email);
  if (isContactAlreadyInMemory) return 'duplicate';
  if (email === ownEmail) return 'own';
  return testEmail(email) ? 'invalid' : undefined;
};

export const matchesName = ({ firstName, lastName }: Contact, text: string) =>
  [firstName, lastName].some((name) => name?.toLowerCase().includes(text.toLowerCase()));

export const matchesAnything = (contact: Contact, text: string) =>
  matchesName(contact, text) || !!contact.email?.includes(text.toLowerCase()) || !!contact.phone?.includes(text);
