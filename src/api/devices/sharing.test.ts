/*
 * Shares a gateway and ends a share in a simulated cloud, then compares the answers with the
 * shares that the cloud really holds.
 */
import { startTestCloud, type TestCloud } from '../../../simulator/testCloud';
import { createSharingApi } from './sharing';

const OFFICE_GATEWAY = 1011;
const OTTO = 2;

let served: TestCloud;
let api: ReturnType<typeof createSharingApi>;
beforeEach(async () => {
  served = await startTestCloud();
  api = createSharingApi(served);
});
afterEach(async () => {
  await served.stop();
  // Complaints recorded by the simulated world fail a test even if its own expectations held.
  expect(served.world.complaints).toEqual([]);
});

const sharedWith = () => served.cloud.shares.map(({ email }) => email);

test('a gateway is shared and unshared, and the answers keep the field names of the cloud', async () => {
  const share = {
    Email: 'paul@example.com',
    FirstName: 'Paul',
    LastName: 'Winter',
    RemotesMax: 2,
    DeviceId: OFFICE_GATEWAY,
  };
  expect(await api.shareDeviceToUser(share)).toMatchObject({ Success: true });
  expect(sharedWith()).toContain('paul@example.com');
  // The repeated share is refused in a normal answer, so the promise still resolves.
  expect(await api.shareDeviceToUser(share)).toMatchObject({ Success: false, ErrorCode: 66 });

  expect(await api.delateShareDeviceToUser(OFFICE_GATEWAY, OTTO)).toMatchObject({ Success: true });
  expect(sharedWith()).not.toContain('otto@example.com');
  // A repeated removal rejects instead, and its code is found under `error`.
  await expect(api.delateShareDeviceToUser(OFFICE_GATEWAY, OTTO)).rejects.toMatchObject({ error: { errorCode: 64 } });
});
