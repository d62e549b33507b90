/*
 * Checks two kinds of refusal over HTTP against a freshly started cloud for each case. The first
 * table sends changes as a user without the right to make them and expects a 404. The second sends
 * requests that the app should never make and counts the complaints that the cloud records.
 */
import type { AxiosRequestConfig } from 'axios';
import { startTestCloud } from '../testCloud';

/**
 * A complete body for a new site. The cases below each spoil it in one way.
 */
const PLACE = { Name: 'Kiosk', Description: '', Address: '', Latitude: 50.9, Longitude: 6.9, Timezone: '' };
const BASIC = `Basic ${btoa('simulated-client:simulated-secret')}`;
/**
 * The body is a form, but the content type says plain text.
 */
const LOGOUT = {
  url: '/oauth/revoke',
  data: 'token=1&token_type_hint=refresh_token',
  headers: { Authorization: BASIC, 'Content-Type': 'text/plain' },
};
const OPEN = '/automations/1002/commands/1';
const NEW_TAG = { Code: 'letters', Description: 'Visitor', Actions: [1, 255] };
const NEW_LIST = { Name: 'Visitors', Version: '', LocaldeviceId: 2001, Boardusers: [] };

/** Otto is a final user of the gateway 1011 and its automations. */
test.each<AxiosRequestConfig>([
  { method: 'get', url: '/automations/1015/boardusers/acquire?mode=1&timeout=1' },
  { method: 'patch', url: '/automations/1015/password', data: { PasswordOld: '' } },
  { method: 'delete', url: '/automations/1015/timers?position=0' },
  { method: 'post', url: '/v1/devices/1011/updates?stage=prod' },
  { method: 'post', url: '/v1/vyka/1021/writeconfig', data: {} },
])('the cloud refuses a final user the change $method $url', async (config) => {
  const { client, cloud, stop } = await startTestCloud({ username: 'otto@example.com' });
  // Repeats the first share for device 1021, so that the `writeconfig` case also concerns a shared
  // device.
  cloud.shares.push({ ...cloud.shares[0], deviceId: 1021 });
  // Without `validateStatus`, axios would reject on the 404 and the status could not be compared.
  const { status } = await client.request({ ...config, validateStatus: () => true });
  // Stops before the expectation, so that a failed comparison leaves no server running.
  await stop();
  expect(status).toBe(404);
});

// A `Name` of undefined disappears when the body becomes JSON, which makes it the case of the
// missing key.
test.each<{ request: string; config: AxiosRequestConfig }>([
  { request: 'to an unknown path', config: { url: '/v2/sites' } },
  { request: 'by another method', config: { method: 'patch', url: '/sites', data: PLACE } },
  {
    request: 'without one of the keys',
    config: { method: 'post', url: '/sites', data: { ...PLACE, Name: undefined } },
  },
  { request: 'with a key too many', config: { method: 'post', url: '/sites', data: { ...PLACE, name: 'Kiosk' } } },
  { request: 'with a query where none belongs', config: { url: '/sites?userid=1' } },
  { request: 'with a body where none belongs', config: { method: 'post', url: OPEN, data: { Command: 1 } } },
  { request: 'with JSON under another name', config: { method: 'post', url: '/sites', data: JSON.stringify(PLACE) } },
  { request: 'with a form under another name', config: { method: 'post', ...LOGOUT } },
  { request: 'for a tag of no kind', config: { method: 'post', url: '/v1/vyka/1021/tags', data: NEW_TAG } },
  {
    request: 'for a list from an unnamed board',
    config: { method: 'post', url: '/v1/devices/boardusers/export', data: NEW_LIST },
  },
])('the cloud complains of a request $request', async ({ config }) => {
  const { client, stop, world } = await startTestCloud();
  await client.request({ ...config, validateStatus: () => true });
  await stop();
  // Exactly one: a request that is both refused and reported again on its way out would fail here.
  expect(world.complaints).toHaveLength(1);
});
