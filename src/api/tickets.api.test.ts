/*
 * Follows an owner's support request from opening to being seen, against a simulated cloud that is
 * started for each test. Changes are checked by reading the list again. A refused request resolves
 * with a reason, while a failed list request rejects, and the tests keep these two outcomes apart.
 */
import { FAILURES, startTestCloud, type TestCloud } from '../../simulator/testCloud';
import { createTicketsApi } from './tickets.api';

let owner: TestCloud;
let api: ReturnType<typeof createTicketsApi>;
beforeEach(async () => {
  owner = await startTestCloud({ username: 'otto@example.com' });
  api = createTicketsApi(owner);
});
afterEach(async () => {
  await owner.stop();
  expect(owner.world.complaints).toEqual([]);
});

const request = (siteId: number, deviceIds?: number[]) => ({
  DeviceIds: deviceIds,
  FlagClosed: false as const,
  Note: 'No remote control works.',
  SiteId: siteId,
  StartDate: '2026-12-26T09:00:00.000Z',
  TotalAccess: true as const,
  TotalAccessExpDate: '2027-01-09T09:00:00.000Z',
});

test('a support request is opened, closed and marked as seen', async () => {
  expect(await api.createTicket(request(105))).toMatchObject({ success: true });
  // The answer to createTicket is not used to find the new record; the test relies on the newest
  // request being last in the list.
  const created = (await api.getTickets()).data.at(-1);
  // closingNote is left out on purpose of the comparison: toEqual treats an undefined field like
  // an absent one, so an open request matches.
  expect(created).toEqual({
    id: expect.any(Number),
    note: 'No remote control works.',
    userId: 2,
    flagClosed: false,
    totalAccess: true,
    totalAccessExpDate: '2027-01-09T09:00:00.000Z',
    closingDate: null,
    siteId: 105,
    updatedAt: expect.any(String),
    createdAt: expect.any(String),
    userFirstName: 'Otto',
    userLastName: 'Brandt',
    userUsername: 'otto@example.com',
    userEmail: 'otto@example.com',
    technicianId: 1,
    technicianUsername: 'tina@example.com',
    technicianEmail: 'tina@example.com',
    technicianFirstName: 'Tina',
    technicianLastName: 'Keller',
    siteName: 'Holiday cottage',
    seen: false,
  });

  // The 0 only satisfies the type, since the comparison above fails first when there is no record.
  const id = created?.id ?? 0;
  expect(await api.closeTicket(id, 'New battery')).toMatchObject({ success: true });
  // Success has a capital here because seenTicket hands on the envelope unchanged, while
  // closeTicket renames its fields.
  expect(await api.seenTicket(id)).toMatchObject({ Success: true });
  expect((await api.getTickets()).data.at(-1)).toMatchObject({
    flagClosed: true,
    closingNote: 'New battery',
    seen: true,
  });
});

test.each([
  { when: 'another one is open', sent: request(101, [1002]), error: 'request already exists' },
  { when: 'the installation belongs to somebody else', sent: request(102), error: 'installation or device not found' },
])('a support request is refused while $when', async ({ sent, error }) => {
  expect(await api.createTicket(sent)).toEqual({ success: false, data: undefined, error });
});

// The answer succeeds but has no Data, which the transformer turns into [] so that callers can
// loop over it.
test('an answer without support requests is read as an empty list', async () => {
  owner.cloud.faults.answerNextWith('/support/tickets', 200, '{"Success":true}');
  expect(await api.getTickets()).toEqual({ success: true, data: [], errorMessage: undefined });
});

test.each(FAILURES)('the list cannot be read when the request is $failure', async ({ cause, error }) => {
  cause(owner, '/support/tickets');
  await expect(api.getTickets()).rejects.toMatchObject({ error });
});
