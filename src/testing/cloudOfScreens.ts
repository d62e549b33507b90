import { createClock } from '../../simulator/clock';
import { cloudRoutes, createCloud } from '../../simulator/cloud/cloud';
import { qiroHttpClient } from '../api/httpClients';

const CHANGES = /^(post|put|patch|delete) /;

/**
 * Answers the app's requests by a simulated cloud in the same process. This is for tests that render screens, which
 * cannot open sockets.
 */
export const connectCloud = (username = 'tina@example.com') => {
  const clock = createClock();
  const cloud = createCloud(clock);
  const complaints: string[] = [];
  const routes = cloudRoutes(cloud, (complaint) => complaints.push(complaint));
  const account = cloud.accounts.find((held) => held.username === username);
  if (!account) throw new Error(`Nobody is called ${username}`);
  const Authorization = `Bearer ${cloud.sessions.open(account).accessToken}`;

  const sent: string[] = [];
  const lost = { change: false, readAfterChange: false };
  const isLost = (request: string) => {
    const isChange = CHANGES.test(request);
    const isHit = isChange ? lost.change : lost.readAfterChange && CHANGES.test(sent.at(-1) ?? '');
    if (isHit) lost[isChange ? 'change' : 'readAfterChange'] = false;
    return isHit;
  };

  qiroHttpClient.defaults.adapter = async (config) => {
    const { method = 'get', url = '', data: body } = config;
    const request = `${method} ${url}`;
    if (isLost(request)) throw new Error('Network Error');
    sent.push(request);
    const answer = await routes.request(`/${url.replace(/^\//, '')}`, {
      method: method.toUpperCase(),
      headers: { Authorization, ...(body && { 'Content-Type': 'application/json' }) },
      body,
    });
    const text = await answer.text();
    const response = { config, status: answer.status, statusText: '', headers: {}, data: text && JSON.parse(text) };
    if (!answer.ok) throw Object.assign(new Error(`Status ${answer.status}`), { isAxiosError: true, config, response });
    return response;
  };

  return {
    cloud,
    /** The requests that have reached the cloud */
    sent,
    /** The next request that would change something does not reach the cloud. */
    loseNextChange: () => {
      lost.change = true;
    },
    /** The next change succeeds, but the request after it does not reach the cloud. */
    loseReadAfterChange: () => {
      lost.readAfterChange = true;
    },
    /** Also fails the test if the app has sent an invalid request. */
    disconnect: () => {
      clock.stop();
      expect(complaints).toEqual([]);
    },
  };
};
