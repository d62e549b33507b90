/*
 * Runs the ticket thunks and the slice together against a simulated cloud, so that request, answer
 * and store are tested as one path. Each test gets a new cloud and a new store, and starts from
 * the requests 401 to 403. Checked are the order of the list, the effect of a change, when the
 * list counts as outdated, and what a failure leaves behind.
 */
import { configureStore } from '@reduxjs/toolkit';
import { startTestCloud, type TestCloud } from '../../../simulator/testCloud';
import { qiroHttpClient } from '../../api/httpClients';
import { settingsInitialState } from '../../app/settings';
import type { AppStore } from '../../app/store';
import { ticketsAsync, ticketsInitialState, ticketsSelectors } from '.';

const { closeTicket, createTicket, fetchTickets, seenTicket } = ticketsAsync;

let owner: TestCloud;
let store: AppStore;
beforeEach(async () => {
  owner = await startTestCloud({ username: 'otto@example.com' });
  // The app's shared client takes over the defaults of the test client, so that the thunks' calls
  // go to this test's cloud.
  Object.assign(qiroHttpClient.defaults, owner.client.defaults);
  // The settings are needed too, because `areTicketsCurrent` reads from them whether the phone is
  // offline. The cast stands in for the rest of the app's state, which these tests do not use.
  const reducer = { tickets: ticketsInitialState, settings: settingsInitialState };
  store = configureStore({ reducer }) as unknown as AppStore;
});
afterEach(async () => {
  await owner.stop();
  // Checked after each test, so a complaint of the simulated cloud fails a test whose own
  // expectations were met.
  expect(owner.world.complaints).toEqual([]);
});

const held = () => ticketsSelectors.getCurrentState(store.getState()).tickets;
const heldIds = () => ticketsSelectors.getTickets(store.getState()).map(({ id }) => id);

const request = (siteId: number) => ({
  FlagClosed: false as const,
  Note: 'No remote control works.',
  SiteId: siteId,
  StartDate: '2026-12-26T09:00:00.000Z',
  TotalAccess: true as const,
  TotalAccessExpDate: '2027-01-09T09:00:00.000Z',
});

test('the newest request comes first, and marking a request as seen changes only that one', async () => {
  await store.dispatch(fetchTickets());
  // The cloud sends 401 first, and the slice reverses the list.
  expect(heldIds()).toEqual([403, 402, 401]);

  const [newest, , oldest] = held().data;
  await store.dispatch(seenTicket(402));
  // The slice leaves `error` as undefined, which `toEqual` treats like a missing key.
  expect(held()).toEqual({ data: [newest, expect.objectContaining({ id: 402, seen: true }), oldest], loader: false });
});

test('a closed request is closed in the store at once, and an opened one is there after the next fetch', async () => {
  const isCurrent = () => ticketsSelectors.areTicketsCurrent(store.getState());
  await store.dispatch(fetchTickets());
  expect(await store.dispatch(closeTicket({ ticketId: 403, closingNote: 'New battery' })).unwrap()).toBe(403);
  expect(held().data).toMatchObject([{ id: 403, flagClosed: true, closingNote: 'New battery' }, { id: 402 }, {}]);
  // Closing changes the held request itself, so the list stays current without a fetch.
  expect(isCurrent()).toBe(true);

  await store.dispatch(createTicket(request(105))).unwrap();
  // The new request is not in the store yet, so the list is outdated until the next fetch.
  expect(isCurrent()).toBe(false);
  await store.dispatch(fetchTickets());
  // The fetch has replaced the whole list, so the note on 403 now comes from the cloud and no
  // longer from the change made in the store.
  expect(held().data).toMatchObject([{ siteId: 105 }, { id: 403, closingNote: 'New battery' }, { id: 402 }, {}]);
});

// `run` is a function because `store` is assigned in `beforeEach`, after this table has been
// built.
test.each([
  { change: 'opened', run: () => store.dispatch(createTicket(request(105))) },
  { change: 'closed', run: () => store.dispatch(closeTicket({ ticketId: 403, closingNote: '' })) },
])('a request that was $change without an answer makes the list outdated', async ({ run }) => {
  await store.dispatch(fetchTickets());
  // Without an answer the thunk is rejected, although the cloud may have made the change. The held
  // list can then no longer count as current.
  owner.cloud.faults.loseAnswerTo('/support/tickets');
  expect((await run()).meta.requestStatus).toBe('rejected');
  expect(ticketsSelectors.areTicketsCurrent(store.getState())).toBe(false);
});

// `isRecorded` tells whether the slice also keeps the error: it does for a rejected fetch or
// `seenTicket`, but not for opening or closing, where only the payload carries it.
test.each([
  {
    failure: 'a refused list',
    run: () => {
      owner.cloud.faults.refuseNext('/support/tickets', 53, 'invalid parameter');
      return store.dispatch(fetchTickets());
    },
    error: { message: 'invalid parameter' },
    isRecorded: true,
  },
  {
    failure: 'a list answered with an error status',
    run: () => {
      // With the status 400 the payload has the code 53 as well; the refusal above yields the
      // message alone.
      owner.cloud.faults.refuseNext('/support/tickets', 53, 'invalid parameter', 400);
      return store.dispatch(fetchTickets());
    },
    error: { message: 'invalid parameter', code: 53 },
    isRecorded: true,
  },
  {
    failure: 'marking an unknown request as seen',
    run: () => store.dispatch(seenTicket(1)),
    error: { message: 'request not found' },
    isRecorded: true,
  },
  {
    failure: 'a second request for an installation',
    run: () => store.dispatch(createTicket(request(101))),
    error: { message: 'request already exists' },
    isRecorded: false,
  },
  {
    failure: 'closing an unknown request',
    run: () => store.dispatch(closeTicket({ ticketId: 1, closingNote: '' })),
    error: { message: 'request not found' },
    isRecorded: false,
  },
])('$failure leaves the requests in the store unchanged', async ({ run, error, isRecorded }) => {
  await store.dispatch(fetchTickets());
  const { data } = held();

  expect((await run()).payload).toEqual(error);
  // `data` was read before the failure, so this also shows that a failed fetch does not empty the
  // list.
  expect(held()).toEqual({ data, loader: false, error: isRecorded ? error : undefined });
});
