/*
 * Drives the Wi-Fi service against a simulated world that is created and served anew for each
 * test. Its address goes into the shared `settings`, so the cloud requests and the settings page
 * are asked of the same world. A test can act on the phone through the service, through
 * `world.phone` or through the settings page.
 */
import { serveWorld } from '../../simulator/server';
import { createWorld, type World } from '../../simulator/world';
import { onReachabilityChange } from './reachability';
import { settings } from './settings';
import { simulatedWorldSettings } from './simulatedWorld';
import { wifi } from './wifi';
import { AndroidWifiError, CommonWifiError, IosWifiError } from './wifiErrors';

const KEY = { ssid: 'QIRO_KEY_1234', password: '12345678' };

let world: World;
let stopWorld: () => Promise<void>;

beforeEach(async () => {
  world = createWorld();
  const { address, stop } = await serveWorld(world);
  stopWorld = stop;
  // Changes the shared object in place, because the imported modules hold a reference to that same
  // object.
  Object.assign(settings, simulatedWorldSettings(address));
});
afterEach(() => stopWorld());

// A row with a `code` expects a refusal, one without it a join. In the third row the later
// `password` replaces the one spread from `KEY`.
test.each<{ label: string; ssid: string; password?: string; code?: string }>([
  { label: 'joins a device with its password', ...KEY },
  { label: 'joins an open access point', ssid: 'HYL_0x4711' },
  { label: 'is refused with a wrong password', ...KEY, password: '87654321', code: 'authenticationErrorOccurred' },
  { label: 'is refused without a password', ssid: KEY.ssid, code: 'authenticationErrorOccurred' },
  { label: 'does not find a network out of reach', ssid: 'QIRO_KEY_9999', code: 'didNotFindNetwork' },
])('the simulated phone $label', async ({ ssid, password, code }) => {
  const joined = wifi.join(ssid, password);
  if (code) await expect(joined).rejects.toMatchObject({ code });
  else await joined;
  // A refused join must leave the phone on the network where a new world starts, `Office`.
  expect(await wifi.getCurrentSsid()).toBe(code ? 'Office' : ssid);
});

test('the simulated phone refuses the next join with any code, and reports when it is on no network', async () => {
  // String enums have no reverse mapping, so the values are just the codes: 9 + 8 + 1 = 18 refused
  // joins.
  for (const code of [IosWifiError, AndroidWifiError, CommonWifiError].flatMap((codes) => Object.values(codes))) {
    world.phone.failNextJoin(code);
    await expect(wifi.join(KEY.ssid, KEY.password)).rejects.toMatchObject({ code });
  }
  await wifi.leave();
  await expect(wifi.getCurrentSsid()).rejects.toMatchObject({ code: 'couldNotDetectSSID' });
});

test('on the access point of a device there is no internet', async () => {
  const askCloud = () => fetch(`${settings.clouds.prod.apiBaseUrl}/users/headquarters`).then(({ status }) => status);
  let isReachable: boolean | undefined;
  const stopListening = onReachabilityChange((now) => {
    isReachable = now;
  });
  // Reachability is reported some time after the network changes, so this looks again every 20 ms.
  // It has no limit of its own: a state that never comes ends in the test runner's time-out.
  const turnsTo = async (expected: boolean) => {
    while (isReachable !== expected) await new Promise((resolve) => setTimeout(resolve, 20));
  };

  await turnsTo(true);
  await wifi.join(KEY.ssid, KEY.password);
  // `fetch` rejects only when no response arrives; an error status from the cloud would resolve
  // and fail this line.
  await expect(askCloud()).rejects.toThrow();
  await turnsTo(false);
  await wifi.leave();
  expect(await askCloud()).toBe(200);
  await turnsTo(true);
  stopListening();
});

test('the user changes networks by hand on the settings page', async () => {
  const submit = async (form: Record<string, string>) => {
    const page = await fetch(`${settings.simulatedWorld}/phone/settings`, {
      method: 'POST',
      body: new URLSearchParams(form),
    });
    // Takes the text up to the next tag, or `undefined` if the page shows no status.
    return /role="status">([^<]*)/.exec(await page.text())?.[1];
  };
  expect(await submit({ ...KEY, password: 'wrong' })).toBe('Wrong password');
  expect(await submit(KEY)).toBe('Connected to QIRO_KEY_1234');
  expect(await submit({})).toBe('Not connected');
});
