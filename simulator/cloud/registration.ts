/*
 * Serves the account routes of the simulated cloud: signing up, asking for a password mail and
 * deleting an account. Signing up stores an unconfirmed account and queues a mail in `mails`; no
 * route here sets `isConfirmed`. Deleting reads `context.var.account`, which must be set before
 * the handler runs, and takes the account's sites, contacts and sessions along. The handlers work
 * directly on the lists of the `Cloud` that they are given.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { removeFrom } from '../removeFrom';
import { accepted, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';
import { removeSite } from './sites';

export type Mail = {
  to: string;
  about: 'registration' | 'password' | 'transfer' | 'invitation';
  /** The site that is transferred, or the gateway that is shared */
  subjectId?: number;
};

const HEADQUARTERS = [
  { Id: 1, Description: 'Hamburg, Speicherstadt' },
  { Id: 2, Description: 'Cologne, Ehrenfeld' },
  { Id: 3, Description: 'Munich, Giesing' },
];

export const userTerm = z.strictObject({
  Id: z.int(),
  Description: z.string().min(1),
  Value: z.enum(['accepted', 'not_accepted']),
});

/**
 * The lookaheads demand a lower-case letter, a capital and a digit, and the class at the end
 * limits which characters may occur. `Owner1234` passes, `owner1234` lacks a capital, and
 * `Owner-1234` fails because of the hyphen.
 */
export const newPassword = z.string().regex(/^(?=.*[a-z])(?=.*[A-Z])(?=.*\d)[A-Za-z\d@!$%&]{8,64}$/);

/**
 * `Adult` must be true and `Roles` an empty array. `Email` is put into lower case here, which the
 * comparison with the stored usernames relies on.
 */
const registration = z.strictObject({
  Email: z.email().lowercase(),
  Phone: z.string(),
  Language: z.string().regex(/^[a-z]{2}-[A-Z]{2}$/),
  Username: z.email(),
  FirstName: z.string().min(1),
  LastName: z.string().min(1),
  Adult: z.literal(true),
  CountryName: z.string(),
  CompanyName: z.string().optional(),
  Roles: z.tuple([]),
  UserTerms: z.array(userTerm),
  Password: newPassword,
  BirthDate: z.iso.datetime().optional(),
  HeadQuarterId: z.int().optional(),
});

/** The routes that create and delete accounts and replace lost passwords */
export const registrationRoutes = (cloud: Cloud) => {
  const { accounts, clock, contacts, mails, sessions, sites } = cloud;

  return new Hono()
    .get('/users/headquarters', () => accepted(HEADQUARTERS))
    .post('/oauth/signup/:type{technician|user}', async (context) => {
      const { Email, Password, ...person } = await readBody(context, registration);
      const held = accounts.find(({ username }) => username === Email);
      if (held?.isConfirmed) return refused(1005, 'e-mail already exists');
      // This stands before the account is created, so a first sign-up and a repeated one share it.
      // Confirmed accounts have already been refused and get no mail.
      mails.push({ to: Email, about: 'registration' });
      // Signing up again with the same password asks for another registration mail.
      if (held) return held.password === Password ? refused(1002, 'check your e-mail') : refused(1004, 'e-mail booked');

      const isTechnician = context.req.param('type') === 'technician';
      // The technician code is built from this number: 42 gives `T0000042`.
      const id = cloud.newId();
      const now = clock.iso();
      accounts.push({
        id,
        username: Email,
        password: Password,
        isConfirmed: false,
        firstName: person.FirstName,
        lastName: person.LastName,
        phone: person.Phone,
        language: person.Language,
        countryName: person.CountryName,
        companyName: person.CompanyName ?? '',
        birthDate: person.BirthDate ?? null,
        userTerms: person.UserTerms,
        createdAt: now,
        updatedAt: now,
        isTechnician,
        technicianCode: isTechnician ? `T${String(id).padStart(7, '0')}` : '',
        headQuarterId: person.HeadQuarterId ?? null,
        technicianIds: [],
      });
      return accepted();
    })
    .post('/oauth/password/reset', (context) => {
      const { email } = readQuery(context, z.strictObject({ email: z.email() }));
      if (!accounts.some(({ username }) => username === email.toLowerCase())) return refused(64, 'unknown e-mail');
      mails.push({ to: email, about: 'password' });
      return accepted();
    })
    .post('/oauth/delete/user', async (context) => {
      const { account } = context.var;
      const { Password } = await readBody(context, z.strictObject({ Password: z.string() }));
      if (Password !== account.password) return refused(58, 'wrong password');
      // `filter` returns a new array, so `removeSite` can shrink `sites` during the loop. Sites
      // that the account only looks after as a technician stay.
      for (const { id } of sites.filter(({ ownerId }) => ownerId === account.id)) removeSite(cloud, id);
      removeFrom(contacts, ({ ownerId }) => ownerId === account.id);
      removeFrom(accounts, ({ id }) => id === account.id);
      sessions.closeAllOf(account);
      return accepted();
    });
};
