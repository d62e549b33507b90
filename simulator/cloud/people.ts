/*
 * Answers the routes for user records: the own profile, a technician's customers, a user's
 * technicians, and the final users of a device. Handlers take the signed-in account from the
 * context, check what it may do, and then read or change the account objects in place, so later
 * requests see the result. The link between user and technician is stored only in the user's
 * technicianIds; the customers are found by searching it in reverse.
 */
import { Hono } from 'hono';
import { z } from 'zod';
import { removeFrom } from '../removeFrom';
import { BVQDefines } from '../wire/boardLibrary';
import { managesDevice } from './access';
import { accepted, numeric, optionalText, readBody, readQuery, refused } from './answers';
import type { Cloud } from './cloud';
import { newPassword, userTerm } from './registration';
import type { Account } from './seed';

const { UserRole } = BVQDefines;

/**
 * The body carries the whole profile rather than single changes: first name, last name and
 * UserTerms must be there, while the password may be left out.
 */
const profile = z.strictObject({
  Phone: optionalText,
  Language: optionalText,
  FirstName: z.string().min(1),
  LastName: z.string().min(1),
  CountryName: optionalText,
  CompanyName: optionalText,
  UserTerms: z.array(userTerm),
  BirthDate: z.iso.datetime().nullable(),
  Password: newPassword.optional(),
});

/**
 * Picks the fields one by one instead of spreading the account, so the password and the accepted
 * terms do not slip into an answer. Routes that need the terms add them. The user name doubles as
 * the email address.
 */
const person = (account: Account) => ({
  Id: account.id,
  Username: account.username,
  Email: account.username,
  FirstName: account.firstName,
  LastName: account.lastName,
  Phone: account.phone,
  Language: account.language,
  CountryName: account.countryName,
  CompanyName: account.companyName,
  BirthDate: account.birthDate,
  HeadQuarterId: account.headQuarterId,
  TechnicianCode: account.technicianCode,
  RegistrationFlags: [{ Id: 1, Description: 'EmailConfirmed' }],
  Roles: [
    account.isTechnician
      ? { Id: UserRole.TECHNICIAN, Description: 'technician' }
      : { Id: UserRole.USER, Description: 'user' },
  ],
  CreatedAt: account.createdAt,
  UpdatedAt: account.updatedAt,
});

const technician = (account: Account) => ({ ...person(account), BetaFe: false });

/** The routes for the data of the signed-in user, and of the technicians and customers around that user */
export const peopleRoutes = (cloud: Cloud) => {
  const { accounts, clock, devices, shares } = cloud;
  // Gives undefined if nobody matches. An empty code finds no one, even if a technician's stored
  // code is empty as well.
  const technicianWithCode = (code: string) =>
    accounts.find(({ isTechnician, technicianCode }) => isTechnician && code && technicianCode === code);
  const unknownCode = () => refused(55, 'invalid user tech code', 400);

  return new Hono()
    .get('/users/username/:username', (context) => {
      const { account } = context.var;
      if (context.req.param('username') !== account.username) return refused(63, 'not your record', 403);
      // An account without accepted terms gets null here, not an empty list.
      return accepted({ ...person(account), UserTerms: account.userTerms.length ? account.userTerms : null });
    })
    .put('/users/:userId{[0-9]+}', async (context) => {
      const { account } = context.var;
      const changes = await readBody(context, profile);
      // The route's pattern admits digits only, so the conversion gives a number that can be
      // compared with the account's id.
      if (Number(context.req.param('userId')) !== account.id) return refused(63, 'not your record', 403);

      // Merges by Id, and the later term wins. Stored terms 1 and 2 with 2 and 3 sent give 1, the
      // new 2, and 3, so a term that the request leaves out is kept.
      const terms = new Map([...account.userTerms, ...changes.UserTerms].map((term) => [term.Id, term]));
      // Only the password falls back to its stored value. The other profile fields take what the
      // parsed body holds.
      Object.assign(account, {
        phone: changes.Phone,
        language: changes.Language,
        firstName: changes.FirstName,
        lastName: changes.LastName,
        countryName: changes.CountryName,
        companyName: changes.CompanyName,
        birthDate: changes.BirthDate,
        userTerms: [...terms.values()],
        password: changes.Password ?? account.password,
        updatedAt: clock.iso(),
      });
      return accepted();
    })

    .get('/users/customers', ({ var: { account } }) => {
      if (!account.isTechnician) return refused(63, 'only for technicians', 403);
      // Accounts do not list their customers, so this searches for those that name this
      // technician.
      const customers = accounts.filter(({ technicianIds }) => technicianIds.includes(account.id));
      return accepted(
        customers.map((customer) => ({
          ...person(customer),
          Adult: true,
          userTerms: customer.userTerms,
          // The cloud does send a digest here, which the phone must not store.
          Password: '$2b$10$digest',
        })),
      );
    })

    .get('/users/by/technician-code/:code', ({ req }) => {
      const found = technicianWithCode(req.param('code'));
      return found ? accepted(technician(found)) : unknownCode();
    })
    .get('/users/technicians', ({ var: { account } }) =>
      accepted(account.technicianIds.flatMap((chosen) => accounts.filter(({ id }) => id === chosen).map(technician))),
    )
    .post('/users/technicians/techcode', (context) => {
      const { technicianCode } = readQuery(context, z.strictObject({ technicianCode: z.string() }));
      const { technicianIds } = context.var.account;
      const found = technicianWithCode(technicianCode);
      if (!found) return unknownCode();
      // Keeps each technician at most once in the list, so that the list of technicians shows no
      // one twice.
      if (technicianIds.includes(found.id)) return refused(66, 'already your technician');
      // Changes the account's own array. The list of technicians later follows this order of
      // assignment.
      technicianIds.push(found.id);
      return accepted();
    })
    .post('/users/technicians/unassign', (context) => {
      const { technicianId } = readQuery(context, z.strictObject({ technicianId: numeric }));
      const { technicianIds } = context.var.account;
      // Checked before the removal, so that the caller learns when there was nothing to remove.
      if (!technicianIds.includes(technicianId)) return refused(64, 'not your technician');
      removeFrom(technicianIds, (id) => id === technicianId);
      return accepted();
    })

    .get('/users/final-users/by-device/:deviceId{[0-9]+}', ({ req, var: { account } }) => {
      const device = devices.find(({ id }) => id === Number(req.param('deviceId')));
      // A missing device and one that the account does not manage get the same answer, so the
      // caller cannot tell them apart.
      if (!device || !managesDevice(cloud, account, device)) return refused(64, 'device not found', 404);
      return accepted(
        shares
          .filter(({ deviceId }) => deviceId === device.id)
          .map((share) => {
            // A share can name someone without an account. The answer then falls back to the name
            // and email kept in the share, with a null Id and without fields such as Roles and
            // UserTerms.
            const finalUser = accounts.find(({ id }) => id === share.accountId);
            if (finalUser) return { ...person(finalUser), UserTerms: finalUser.userTerms };
            // The share's creation time serves as both CreatedAt and UpdatedAt.
            const createdAt = new Date(share.createdAt).toISOString();
            return {
              Id: null,
              Email: share.email,
              FirstName: share.firstName,
              LastName: share.lastName,
              CreatedAt: createdAt,
              UpdatedAt: createdAt,
            };
          }),
      );
    });
};
