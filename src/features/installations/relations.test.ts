/*
 * Checks what the user card of an installation shows and whether an installation counts as shared.
 * Each row of the first table combines a role, an installation and the lists that matter, and
 * gives the expected card. The base records share site id 10 and differ in owner, local flag or
 * state, so a row shows which single difference changes the outcome.
 */
import type { Installation, TransferRequest } from '../../domain/records/installations';
import type { Contact } from '../../domain/records/people';
import type { Ticket } from '../../domain/records/tickets';
import { i18n } from '../../i18n/i18n';
import { installationHelper } from './relations';

// The card texts are translated when the detail is requested, so the language must be set before
// the tests run.
i18n.changeLanguage('en');

/**
 * Owner of "own" and "local", whose userId is 1, but not of "foreign", whose userId is 2.
 */
const ME = { id: 1 };
const own: Installation = { id: 10, name: 'Yard', description: 'Behind the house', userId: 1, localUserId: 30 };
const foreign: Installation = { ...own, userId: 2, user: { firstName: 'Otto' } };
const local: Installation = { ...own, isLocal: true };

const people = { userFirstName: 'Otto', userLastName: 'Brandt', technicianFirstName: 'Tina', technicianLastName: 'K.' };
/**
 * The flag has three states: true is closed, false is open, and left out it is neither, which must
 * not be taken for open.
 */
const ticket = (flagClosed?: boolean): Ticket => ({ id: 1, siteId: 10, flagClosed, ...people });
const transfer = (accepted?: boolean): TransferRequest => ({ id: 1, siteId: 10, accepted, firstName: 'Paul' });
/**
 * Id 30 equals the localUserId of the installations, which makes Ida the associated customer.
 */
const contacts = [{ id: 30, firstName: 'Ida', lastName: 'Lang' }] as Contact[];

/**
 * The order is action, title, subtitle, and whether the card is visible.
 */
const NOTHING = ['NO_ACTION', undefined, undefined, true];
const ASSOCIATED = ['DISASSOCIATE_CUSTOMER', 'Customer associated', 'Ida Lang', true];
const DESCRIBED = ['NO_ACTION', 'Behind the house', undefined, false];

// In the row that has come back, the accepted request carries ownerId 1, the same as the
// installation's userId, so it is dropped and the pending one counts. The space in 'Paul ' is what
// remains of a missing last name. With several tickets for a site the first in the list decides,
// so swapping the same two changes the card.
test.each([
  {
    of: 'a local installation, even with a pending transfer',
    technician: true,
    item: local,
    transferRequests: [transfer(false)],
    shows: ASSOCIATED,
  },
  {
    of: 'an installation being transferred',
    technician: true,
    item: own,
    transferRequests: [transfer(false)],
    shows: ['TRANSFER_REQUEST', 'Transfer pending', 'Paul ', true],
  },
  {
    of: 'an installation that has come back and is transferred again',
    technician: true,
    item: own,
    transferRequests: [{ ...transfer(true), ownerId: 1 }, transfer(false)],
    shows: ['TRANSFER_REQUEST', 'Transfer pending', 'Paul ', true],
  },
  {
    of: 'a transferred installation',
    technician: true,
    item: own,
    transferRequests: [transfer(true)],
    shows: ASSOCIATED,
  },
  {
    of: 'an installation whose transfer has no state',
    technician: true,
    item: own,
    transferRequests: [transfer()],
    shows: ASSOCIATED,
  },
  {
    of: 'an installation without a known contact',
    technician: true,
    item: own,
    contacts: [],
    shows: ['ASSOCIATE_CUSTOMER', 'No customer associated', undefined, true],
  },
  {
    of: "a customer's installation after a closed request",
    technician: true,
    item: foreign,
    tickets: [ticket(true)],
    shows: ['USER_INFO', 'Administrator', 'Otto Brandt', true],
  },
  { of: "a customer's installation without a request", technician: true, item: foreign, shows: NOTHING },
  { of: 'a local installation', technician: false, item: local, tickets: [ticket(false)], shows: DESCRIBED },
  {
    of: 'a shared installation',
    technician: false,
    item: foreign,
    tickets: [ticket(false)],
    shows: ['NO_ACTION', 'Administrator', 'Otto ', true],
  },
  {
    of: 'a shared installation of an unknown owner',
    technician: false,
    item: { ...foreign, user: undefined },
    shows: ['NO_ACTION', 'Administrator', ' ', true],
  },
  {
    of: 'an installation with an open request',
    technician: false,
    item: own,
    tickets: [ticket(false), ticket(true)],
    shows: ['TECHNICIAN_USER_INFO', 'Technician', 'Tina K.', true],
  },
  {
    of: 'an installation whose latest request is closed',
    technician: false,
    item: own,
    tickets: [ticket(true), ticket(false)],
    shows: DESCRIBED,
  },
  {
    of: 'an installation whose request has no state',
    technician: false,
    item: own,
    tickets: [ticket()],
    shows: DESCRIBED,
  },
])('the user card of $of shows $shows (technician: $technician)', ({ technician, shows, of: _of, ...lists }) => {
  // The lists of a row are spread last, so a row with an empty contacts array overrides the shared
  // contacts.
  const detail = installationHelper.getDetail({
    isLoggedUserTechnician: technician,
    loggedUserInfo: ME,
    contacts,
    ...lists,
  });
  expect([detail.actionUserCardBanner, detail.title, detail.subtitle, detail.showUserCardBanner]).toEqual(shows);
});

// In the last row both the user and the owner id are undefined. Two missing values must not pass
// for a match, so the installation counts as shared.
test.each([
  { user: ME, item: own, isTechnician: false, isShared: false },
  { user: ME, item: foreign, isTechnician: false, isShared: true },
  { user: ME, item: foreign, isTechnician: true, isShared: false },
  { user: undefined, item: { ...own, userId: undefined }, isTechnician: false, isShared: true },
])(
  'an installation of user $item.userId is shared with $user (technician: $isTechnician): $isShared',
  ({ user, item, isTechnician, isShared }) => {
    expect(installationHelper.isShared(user, item, isTechnician)).toBe(isShared);
  },
);
