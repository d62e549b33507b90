/*
 * Runs the maintenance lookup against a small local HTTP server. Tests set the answer and status
 * that the server gives next, and read the last request from `asked`.
 */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { settings } from '../../platform/settings';
import { QIRO_ENV } from '../environment/qiroEnv';
import { saveQiroEnvInSecureStore } from '../environment/secureStoreFunctions';
import { isMaintenanceMode } from './maintenance';

let document = '';
let status = 200;
let asked: IncomingMessage;
const host = createServer((request, answer) => {
  asked = request;
  answer.writeHead(status).end(document);
});

beforeAll(async () => {
  jest.spyOn(console, 'log').mockImplementation();
  // Port 0 lets the system choose a free port, which is known only after the server listens.
  await new Promise<void>((resolve) => host.listen(0, resolve));
  settings.serviceStatusHost = `http://localhost:${(host.address() as AddressInfo).port}`;
});
afterAll(() => {
  // Connections that are kept alive would otherwise delay the closing.
  host.closeAllConnections();
  host.close();
});

// Only the number 1 counts, not the string "1". The HTTP status has no influence: a 503 with 1 is
// still maintenance.
test.each([
  { answer: '{"Status":1}', expected: true },
  { answer: '{"Status":1}', httpStatus: 503, expected: true },
  { answer: '{"Status":0}', expected: false },
  { answer: '{"Status":"1"}', expected: false },
  { answer: 'null', expected: false },
  { answer: '<h1>Not found</h1>', httpStatus: 404, expected: false },
])(
  'reads from the answer of the status host whether there is maintenance: %j',
  async ({ answer, httpStatus = 200, expected }) => {
    document = answer;
    status = httpStatus;
    expect(await isMaintenanceMode()).toBe(expected);
  },
);

test.each([
  { env: QIRO_ENV.PROD, name: 'prod' },
  { env: QIRO_ENV.STAGING, name: 'staging' },
  { env: QIRO_ENV.DEV, name: 'develop' },
  { env: QIRO_ENV.DEV2, name: 'develop2' },
])('the stored environment $env requests the status of $name, without a cache', async ({ env, name }) => {
  await saveQiroEnvInSecureStore(env);
  await isMaintenanceMode();
  expect(asked.url).toBe(`/servicestatus/gates/${name}.json`);
  expect(asked.headers['cache-control']).toBe('no-store');
});

test('a host that cannot be reached means no maintenance', async () => {
  // This stays set for the rest of the file, so tests that need the local server have to come
  // before.
  settings.serviceStatusHost = 'http://localhost:1';
  expect(await isMaintenanceMode()).toBe(false);
});
