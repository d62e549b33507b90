import type { AxiosRequestConfig } from 'axios';
import { startTestCloud } from '../testCloud';

const PLACE = { Name: 'Kiosk', Description: '', Address: '', Latitude: 50.9, Longitude: 6.9, Timezone: '' };

test.each<{ request: string; config: AxiosRequestConfig }>([
  { request: 'to an unknown path', config: { url: '/v2/sites' } },
  { request: 'by another method', config: { method: 'patch', url: '/sites', data: PLACE } },
  {
    request: 'without one of the keys',
    config: { method: 'post', url: '/sites', data: { ...PLACE, Name: undefined } },
  },
  { request: 'with a key too many', config: { method: 'post', url: '/sites', data: { ...PLACE, name: 'Kiosk' } } },
])('the cloud complains of a request $request', async ({ config }) => {
  const { client, stop, world } = await startTestCloud();
  await client.request({ ...config, validateStatus: () => true });
  await stop();
  expect(world.complaints).toHaveLength(1);
});
