import { startTestCloud } from '../testCloud';
import { mailboxSection } from './mailbox';

const OFFICE_GATEWAY = 1011;

test('the link of an invitation makes a final user of somebody with an account, once', async () => {
  const { world, client, stop } = await startTestCloud();
  const follow = (to: string) => () =>
    mailboxSection
      .rows(world)
      .find(({ name }) => name.endsWith(to))
      ?.controls?.[0].run({});
  const invite = (Email: string) =>
    client.post('/devices/share', { Email, FirstName: 'A', LastName: 'B', RemotesMax: 1, DeviceId: OFFICE_GATEWAY });
  await invite('carla@example.com');
  await invite('nobody@example.com');

  follow('carla@example.com')();
  const { data } = await client.get(`/users/final-users/by-device/${OFFICE_GATEWAY}`);
  await stop();
  expect(data.Data).toContainEqual(expect.objectContaining({ Id: 4, Email: 'carla@example.com' }));
  expect(follow('carla@example.com')).toThrow('used or withdrawn');
  expect(follow('nobody@example.com')).toThrow('has no account');
  expect(mailboxSection.rows(world).map(({ name }) => name)).toEqual([
    'Earlier, to paul@example.com',
    'Earlier, to nina@example.com',
    '1. to carla@example.com',
    '2. to nobody@example.com',
  ]);
});
