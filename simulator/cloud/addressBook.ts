/*
 * Serves each account its own address book from the contacts held in the cloud object. An
 * account's contact list carries one version, and a write has to name the version it is based on.
 * If that differs from the current one, the answer is the 409 of `outdated` and nothing changes.
 * After a write, `changed` renews the version and sends it along, so the client can base its next
 * write on it.
 */
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import type { AccountId } from '../equipment';
import { removeFrom } from '../removeFrom';
import { answerWith, outdated, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';

/** A contact in an installer's address book */
export type Contact = {
  id: number;
  /**
   * The account whose address book holds the contact. For other accounts the contact does not
   * exist.
   */
  ownerId: AccountId;
  firstName: string;
  lastName: string;
  email: string;
  phone: string;
  address: string;
  language: string;
};

/**
 * The spread comes last so that known values replace the defaults. A contact belongs to account 1
 * unless it names another owner.
 */
const contact = (known: Pick<Contact, 'id' | 'firstName' | 'lastName'> & Partial<Contact>): Contact => ({
  ownerId: 1,
  email: '',
  phone: '',
  address: '',
  language: 'en-US',
  ...known,
});

/**
 * Builds new objects on every call, so changes to one seeded list do not show up in the next.
 */
export const seedAddressBook = (): { contacts: Contact[] } => ({
  contacts: [
    contact({ id: 301, firstName: 'Otto', lastName: 'Brandt', email: 'otto@example.com', phone: '+4922155502' }),
    contact({ id: 302, firstName: 'Greta', lastName: 'Hahn', phone: '+4922155510' }),
    contact({ id: 303, firstName: 'Paul', lastName: 'Winter', email: 'paul@example.com' }),
  ],
});

/** Further customers of the first technician, for performance measurements */
export const generateContacts = (count: number) =>
  Array.from({ length: count }, (_, index) =>
    contact({
      id: 500_000 + index,
      firstName: 'Customer',
      lastName: `No. ${index + 1}`,
      email: `customer${index + 1}@example.com`,
      phone: `+49221${100_000 + index}`,
    }),
  );

const contactRequest = z.strictObject({
  Email: z.union([z.literal(''), z.email().lowercase()]),
  FirstName: z.string().min(1),
  LastName: z.string().min(1),
  Phone: z.string(),
  Address: z.string(),
  Version: z.string(),
  Language: z.string().optional(),
});

/** The whole address book has one version. A change based on an older version is refused. */
export const addressBookRoutes = (cloud: Cloud) => {
  const { accounts, contacts, listVersions, localSites, sites } = cloud;
  // Tests for inequality, not for age, so a version that the list never had is refused too.
  const isOutdated = ({ var: { account } }: Context, version: string) =>
    version !== listVersions.current(account.id, 'contacts').Version;
  // The owner is part of the search, so another account's contact leads to the same 404 as an
  // unknown id.
  const find = ({ req, var: { account } }: Context) =>
    contacts.find(({ id, ownerId }) => id === Number(req.param('contactId')) && ownerId === account.id);
  // Undefined if no account has the email as its username, which `answerWith` sends as null.
  const remoteUserId = (email: string) => accounts.find(({ username }) => username === email)?.id;
  // Call this after the change has been made, because it renews the version that later writes are
  // compared with.
  const changed = ({ var: { account } }: Context, more = {}) =>
    answerWith({ ...more, ...listVersions.renew(account.id, 'contacts') });

  return new Hono()
    .get('/v1/local/users', ({ var: { account } }) =>
      answerWith({
        Localusers: contacts
          .filter(({ ownerId }) => ownerId === account.id)
          .map(({ id, firstName, lastName, email, phone, address, language }) => ({
            Id: id,
            FirstName: firstName,
            LastName: lastName,
            Email: email,
            Phone: phone,
            Address: address,
            Language: language,
            RemoteUserId: remoteUserId(email),
          })),
        ...listVersions.current(account.id, 'contacts'),
      }),
    )
    .post('/v1/local/users', async (context) => {
      const sent = await readBody(context, contactRequest);
      // From this check to the renewal in `changed` there is no await, so no other request can
      // alter the list in between.
      if (isOutdated(context, sent.Version)) return outdated();
      const added: Contact = {
        id: cloud.newId(),
        ownerId: context.var.account.id,
        firstName: sent.FirstName,
        lastName: sent.LastName,
        email: sent.Email,
        phone: sent.Phone,
        address: sent.Address,
        language: sent.Language ?? context.var.account.language,
      };
      contacts.push(added);
      return changed(context, { LocaluserId: added.id, RemoteuserId: remoteUserId(added.email) });
    })
    .patch('/v1/local/users/:contactId{[0-9]+}', async (context) => {
      const sent = await readBody(context, contactRequest);
      const held = find(context);
      // Checked before the version, so a contact that is gone gives 404 even if the sender's list
      // is also outdated.
      if (!held) return refused(64, 'contact not found', 404);
      if (isOutdated(context, sent.Version)) return outdated();
      // Changes the stored object in place and leaves its id and owner alone. Without a language
      // the contact keeps its own, whereas a new contact takes over the account's.
      Object.assign(held, {
        firstName: sent.FirstName,
        lastName: sent.LastName,
        email: sent.Email,
        phone: sent.Phone,
        address: sent.Address,
        language: sent.Language ?? held.language,
      });
      return changed(context);
    })
    .delete('/v1/local/users/:contactId{[0-9]+}', (context) => {
      // The version comes in the query here, not in a body as with the other writes.
      const { version } = readQuery(context, z.strictObject({ version: z.string() }));
      const held = find(context);
      if (!held) return refused(64, 'contact not found', 404);
      if (isOutdated(context, version)) return outdated();
      removeFrom(contacts, ({ id }) => id === held.id);
      // Sites refer to contacts by id, and the two lists spell the field differently. Both are
      // cleared so that no site points to a contact that is gone.
      for (const site of sites) if (site.localUserId === held.id) site.localUserId = undefined;
      for (const site of localSites) if (site.LocaluserId === held.id) site.LocaluserId = undefined;
      return changed(context);
    });
};
