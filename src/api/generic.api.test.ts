import { FAILURES, startTestCloud, type TestCloud } from '../../simulator/testCloud';
import { createGenericApi } from './generic.api';

let cloud: TestCloud;
let api: ReturnType<typeof createGenericApi>;
beforeEach(async () => {
  cloud = await startTestCloud();
  api = createGenericApi(cloud);
});
afterEach(async () => {
  await cloud.stop();
  expect(cloud.world.complaints).toEqual([]);
});

test('the board definitions are returned exactly as the cloud sent them', async () => {
  expect(await api.getDataXml()).toMatchObject({ Success: true, Data: { Version: expect.any(String) } });
  // `makeReadable` must not change these definitions: only the board library knows what their fields mean.
  const definitions = {
    Success: true,
    Data: { Version: 5, Name: null, Url: { Path: 1 }, Boards: [null, { Text: 7 }] },
  };
  cloud.cloud.faults.answerNextWith('/dataxml', 200, JSON.stringify(definitions));
  expect(await api.getDataXml()).toEqual(definitions);
});

test('notices arrive in the order of the cloud', async () => {
  const { success, data } = await api.getNotifications('com.example.app', 'de-DE');
  expect(success).toBe(true);
  expect(data.map(({ notificationId }) => notificationId)).toEqual([601, 602, 603, 604, 605, 606, 607, 608]);
  expect(data[0]).toEqual({
    notificationId: 601,
    language: 'de-DE',
    title: 'Welcome to your installations',
    text: expect.stringContaining('<p>'),
    startAt: expect.stringMatching(/^\d{4}-.*Z$/),
    endAt: expect.stringMatching(/^\d{4}-.*Z$/),
  });
});

test.each(FAILURES)('notices cannot be read when the request is $failure', async ({ cause, error }) => {
  cause(cloud, '/notifications');
  await expect(api.getNotifications('com.example.app', 'en-EN')).rejects.toMatchObject({ error });
});
