/*
 * Follows the sharing of a gateway from invitation to removal, against a simulated cloud. Before
 * each test the users of gateway 1011 are fetched, so the store starts with one user and one
 * invitation. The tests then change the sharing and compare the store, the cloud or the request
 * sent.
 */
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const {
  deletePendingShareRequest,
  deleteRemoteClient,
  deleteShareDeviceToFinalUser,
  editRemoteClient,
  fetchGatewaysRemoteClients,
  getFinalUsers,
  manageRemoteMaxEnabled,
  shareDeviceToFinalUser,
} = installationsAsync;

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
});
afterEach(() => phone.stop());

describe('a shared gateway', () => {
  // Gives pairs of id and address, where a null id marks an invitation, or undefined if the store
  // has nothing for that gateway.
  const users = (deviceId = 1011) =>
    phone.getState().installations.sharedUsersOnDevice[deviceId]?.map(({ id, email }) => [id, email]);
  beforeEach(() => phone.dispatch(getFinalUsers(1011)).unwrap());

  test('has its users and invitations in the store until those of another gateway are fetched', async () => {
    expect(users()).toEqual([
      [2, 'otto@example.com'],
      [null, 'nina@example.com'],
    ]);
    await phone.dispatch(getFinalUsers(1031)).unwrap();
    // The whole record is compared, so the entry for 1011 must be gone and not just joined by an
    // empty one for 1031.
    expect(phone.getState().installations.sharedUsersOnDevice).toEqual({ 1031: [] });
  });

  test.each([
    { label: 'raw', written: 'ida+gate@example.com' },
    { label: 'encoded', written: 'ida%2Bgate%40example.com' },
  ])('takes back an invitation whose address is given $label', async ({ written }) => {
    const invitation = { Email: 'ida+gate@example.com', FirstName: 'Ida', LastName: 'Moser', RemotesMax: 2 };
    await phone.dispatch(shareDeviceToFinalUser({ ...invitation, DeviceId: 1011 })).unwrap();
    expect(users()).toContainEqual([null, 'ida+gate@example.com']);

    await phone.dispatch(deletePendingShareRequest({ deviceId: 1011, email: written })).unwrap();
    // Both spellings must lead to the same request, with the address encoded once. Encoding the
    // second one again would turn %2B into %252B.
    expect(phone.sent.at(-1)).toMatch(/&email=ida%2Bgate%40example.com$/);
    expect(phone.cloud.shares.map(({ email }) => email)).toEqual(['otto@example.com', 'nina@example.com']);
    expect(users()).toHaveLength(2);
  });

  test('cannot be shared twice with a user, and loses the user when the sharing ends', async () => {
    const again = { Email: 'otto@example.com', FirstName: 'Otto', LastName: 'Brandt', RemotesMax: 2, DeviceId: 1011 };
    expect(await phone.outcomeOf(shareDeviceToFinalUser(again))).toEqual({
      message: 'already shared with this user',
      code: 66,
    });
    expect(users()).toHaveLength(2);

    const endSharing = () => phone.outcomeOf(deleteShareDeviceToFinalUser({ deviceId: 1011, userId: 2 }));
    // The first attempt is refused and must leave both entries in the store. Only the second one
    // removes the user.
    phone.cloud.faults.refuseNext('/share', 50);
    expect(await endSharing()).toMatchObject({ code: 50 });
    expect(users()).toHaveLength(2);
    await endSharing();
    expect(users()).toEqual([[null, 'nina@example.com']]);
  });

  test('has slots for the phones of each user, which can be locked, deleted and increased', async () => {
    const quota = () => phone.dispatch(fetchGatewaysRemoteClients({ selectedDeviceId: 1011, userId: 2 })).unwrap();
    const { claimedSlots = [], maxSlots } = (await quota()) ?? {};
    expect(maxSlots).toBe(3);
    const [{ id: slotId, locked }] = claimedSlots;

    await phone.dispatch(editRemoteClient({ deviceId: 1011, slotId, locked: !locked })).unwrap();
    expect((await quota())?.claimedSlots[0]).toMatchObject({ id: slotId, locked: !locked });
    await phone.dispatch(deleteRemoteClient({ deviceId: 1011, slotId })).unwrap();
    const change = { deviceId: 1011, userId: 2, remoteMax: 5 };
    expect(await phone.dispatch(manageRemoteMaxEnabled(change)).unwrap()).toEqual({ deviceId: 1011 });
    // The remaining slots are compared with those of the first read. That works because the lock
    // was changed only on the first slot, which is deleted, while the maximum rises from 3 to 5.
    expect(await quota()).toEqual({ maxSlots: 5, claimedSlots: claimedSlots.slice(1) });
  });
});
