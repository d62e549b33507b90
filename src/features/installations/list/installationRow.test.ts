/*
 * Checks what a row shows besides the name: the state of the support request for each role, and
 * the line under the name. The first test feeds the result of `findTicketSiteIds` into
 * `describeInstallation`, because the ids decide whether a request is shown and the ticket decides
 * whether it reads open or closed.
 */
import type { Installation } from '../../../domain/records/installations';
import type { Ticket } from '../../../domain/records/tickets';
import { i18n } from '../../../i18n/i18n';
import { describeInstallation, findTicketSiteIds } from './installationRow';

i18n.changeLanguage('en');

/**
 * Its `userId` equals the id of the user in both tests, which makes that user the owner.
 */
const own: Installation = { id: 10, name: 'Yard', userId: 1 };
const ticket = (flagClosed: boolean, seen: boolean): Ticket => ({ id: 1, siteId: 10, flagClosed, seen });

// A closed request that was seen stays visible to the technician but disappears for the owner.
test.each([
  { role: 'technician', tickets: [ticket(false, false)], request: 'open' },
  { role: 'technician', tickets: [ticket(true, true)], request: 'close' },
  { role: 'owner', tickets: [ticket(false, false)], request: 'open' },
  { role: 'owner', tickets: [ticket(true, false)], request: 'close' },
  { role: 'owner', tickets: [ticket(true, true)], request: undefined },
  { role: 'owner', tickets: [], request: undefined },
])('the $role sees a request as $request', ({ role, tickets, request }) => {
  const isTechnician = role === 'technician';
  const facts = { isTechnician, user: { id: 1 }, tickets, transferRequests: [] };
  const row = describeInstallation(own, findTicketSiteIds(tickets, isTechnician), facts);
  expect(row.hasSupportRequest).toBe(request);
});

// The description ends in a space because the space before the optional second part is written
// even when that part is missing. With no title, the whole line is undefined.
test.each([
  {
    item: { ...own, userId: 2, user: { firstName: 'Otto', lastName: 'Brandt' } },
    subtitle: 'Administrator : Otto Brandt',
  },
  { item: { ...own, description: 'Behind the house' }, subtitle: 'Behind the house ' },
  { item: own, subtitle: undefined },
])('the line under the name says "$subtitle"', ({ item, subtitle }) => {
  const facts = { isTechnician: false, user: { id: 1 }, tickets: [], transferRequests: [] };
  expect(describeInstallation(item, [], facts).subtitle).toBe(subtitle);
});
