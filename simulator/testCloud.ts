/*
 * Gives a test both sides of a running cloud: an HTTP client that is already signed in, and the
 * server's own objects, which the test can change or inspect directly. A test lets an entry of
 * `FAILURES` arm its fault for a path, makes the API call, and compares the result with `error`.
 * The caller has to call `stop` to release the port.
 */
import axios from 'axios';
import { serveWorld } from './server';
import { createWorld } from './world';

/** Starts a separate cloud for a test, with a signed-in client that uses a real socket. */
export const startTestCloud = async ({ username = 'tina@example.com' } = {}) => {
  const world = createWorld();
  const { address, stop } = await serveWorld(world);
  const cloud = world.clouds.prod;
  const account = cloud.accounts.find((held) => held.username === username);
  if (!account) throw new Error(`Nobody is called ${username}`);
  // The session is opened directly on the cloud, so no login request is sent and no password is
  // needed.
  const client = axios.create({
    baseURL: `${address}/cloud/prod/api`,
    headers: { Authorization: `Bearer ${cloud.sessions.open(account).accessToken}` },
  });
  return { world, cloud, client, address, stop };
};

export type TestCloud = Awaited<ReturnType<typeof startTestCloud>>;

/** Faults that any request can meet, with the error that the API call must return */
export const FAILURES: { failure: string; cause: (cloud: TestCloud, path: string) => void; error: object }[] = [
  {
    failure: 'refused with an error status',
    cause: ({ cloud }, path) => cloud.faults.refuseNext(path, 53, 'invalid parameter', 400),
    error: { success: false, errorCode: 53, errorMessage: 'invalid parameter' },
  },
  {
    failure: 'answered by a proxy',
    cause: ({ cloud }, path) => cloud.faults.answerNextWith(path, 502, '<html>Bad gateway</html>'),
    error: { success: false },
  },
  {
    failure: 'never answered',
    cause: ({ cloud, client }, path) => {
      // Without a short timeout, the test would wait on a request that gets no answer. The new
      // default also applies to this client's later requests.
      client.defaults.timeout = 200;
      cloud.faults.ignoreNext(path);
    },
    error: { success: false },
  },
  {
    failure: 'answered with a number in place of a list',
    // The body is valid JSON and reports success, so only a check of the type of `Data` can detect
    // this fault.
    cause: ({ cloud }, path) => cloud.faults.answerNextWith(path, 200, '{"Success":true,"Data":7}'),
    error: { success: false },
  },
];
