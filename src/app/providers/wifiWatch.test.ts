/*
 * Runs the Wi-Fi watch against a simulated world, whose address replaces the real one in the
 * settings. A test moves the phone with `goTo`, awaits one check with `look`, and then compares
 * the store with whether the world's phone has its traffic forced over Wi-Fi. Checks build on each
 * other, so a sequence has to stay with the store and the watch of a single `startWatch` call.
 * Each test gets a new world, which is stopped afterwards.
 */
import { deviceAt } from '../../../simulator/onSite/accessPoints';
import { serveWorld } from '../../../simulator/server';
import { createWorld, type World } from '../../../simulator/world';
import { firmwaresActions } from '../../features/firmware';
import { type LocalQiroKey, technicianQiroKeySelectors } from '../../local/qiroKey';
import { settings } from '../../platform/settings';
import { simulatedWorldSettings } from '../../platform/simulatedWorld';
import { wifi } from '../../platform/wifi';
import { settingsSelectors } from '../settings';
import { createStore } from '../store';
import { createWifiWatch } from './wifiWatch';

let world: World;
let stopWorld: () => Promise<void>;
let log: jest.SpyInstance;

beforeEach(async () => {
  log = jest.spyOn(console, 'log').mockImplementation();
  world = createWorld();
  const { address, stop } = await serveWorld(world);
  stopWorld = stop;
  Object.assign(settings, simulatedWorldSettings(address));
});
afterEach(async () => {
  log.mockRestore();
  await stopWorld();
});

const startWatch = () => {
  const { store } = createStore();
  const look = createWifiWatch(store);
  /** Resolves with the KEY's record when the watch has read the KEY. */
  const recordOf = (ssid: string) =>
    new Promise<LocalQiroKey>((resolve) => {
      const check = () => {
        const key = technicianQiroKeySelectors.getLocalQiroKeys(store.getState())[ssid];
        // The loader has to be finished too. Otherwise it could still change the store after a
        // test has kept the state for a comparison.
        if (key?.deviceInfo.fwVersion && !store.getState().local.deviceInfo.loader) resolve(key);
      };
      store.subscribe(check);
      // The record may be complete already, and then no further change of the store might come to
      // trigger the check.
      check();
    });
  const goTo = (ssid: string | null) => {
    // Null matches no network, so the phone leaves its current one.
    const network = world.phone.networks.find((inReach) => inReach.ssid === ssid);
    if (network) world.phone.join(network.ssid, network.password);
    else world.phone.leave();
  };
  return { store, look, goTo, recordOf };
};

/**
 * The name in the store is only given where it differs from the network. With null, true and a
 * gateway's name, the phone has no network, but the store still holds the gateway and Wi-Fi stays
 * forced.
 */
type Look = [network: string | null, isWifiForced: boolean, nameInStore?: string | null];

test.each<{ label: string; looks: Look[]; keys?: string[]; isUploading?: boolean }>([
  {
    label: 'pocket devices are recorded, and their networks force Wi-Fi, but not that of the office',
    looks: [
      ['Office', false],
      ['QIRO_KEY_1234', true],
      ['QIRO_GEQ_0042', true],
      ['Office', false],
    ],
    keys: ['QIRO_KEY_1234', 'QIRO_GEQ_0042'],
  },
  {
    label: 'the networks of gateways force Wi-Fi too',
    looks: [
      ['QIRO_GWWIFI_0815', true],
      ['Office', false],
      ['HYL_0x4711', true],
    ],
  },
  {
    label: 'a device is lost only with the second check in a row that finds no name',
    looks: [
      ['QIRO_GWWIFI_0815', true],
      [null, true, 'QIRO_GWWIFI_0815'],
      ['QIRO_GWWIFI_0815', true],
      [null, true, 'QIRO_GWWIFI_0815'],
      [null, false],
      ['QIRO_GWWIFI_0815', true],
      [null, true, 'QIRO_GWWIFI_0815'],
    ],
  },
  {
    label: 'during an upload a device is not lost, however long its name cannot be read',
    isUploading: true,
    looks: [
      ['QIRO_GWWIFI_0815', true],
      [null, true, 'QIRO_GWWIFI_0815'],
      [null, true, 'QIRO_GWWIFI_0815'],
    ],
  },
  {
    label: 'a lost office network forces nothing',
    looks: [
      ['Office', false],
      [null, false],
    ],
  },
])('$label', async ({ looks, keys = [], isUploading = false }) => {
  const { store, look, goTo } = startWatch();
  store.dispatch(firmwaresActions.setFwAutomationInPrograss(isUploading));
  const seen: Look[] = [];
  // Exactly one check per step, because the number of checks in a row decides when a device is
  // lost. One null between two visits of the gateway loses nothing, and the next null counts as
  // the first again.
  for (const [ssid] of looks) {
    goTo(ssid);
    await look();
    seen.push([settingsSelectors.getCurrentWifiSsid(store.getState()) ?? null, world.phone.isWifiForced]);
  }
  expect(seen).toEqual(looks.map(([ssid, isForced, name = ssid]) => [name, isForced]));
  // Cases without `keys` expect no records at all, so the networks of gateways and of the office
  // must not leave any.
  expect(Object.keys(technicianQiroKeySelectors.getLocalQiroKeys(store.getState()))).toEqual(keys);
});

test('the information of a KEY is read even if its Wi-Fi settings cannot be', async () => {
  const { look, goTo, recordOf } = startWatch();
  // Just the request for the Wi-Fi settings fails. The password and the keycode must arrive all
  // the same.
  deviceAt(world.phone, 'QIRO_KEY_1234').faults.answerNextWith('command=wifi', 500);
  goTo('QIRO_KEY_1234');
  await look();
  expect(await recordOf('QIRO_KEY_1234')).toMatchObject({ password: '12345678', deviceInfo: { keycode: 'KEY01234' } });
});

test('a KEY is read once, and a second check on its network changes nothing', async () => {
  const { store, look, goTo, recordOf } = startWatch();
  goTo('QIRO_KEY_1234');
  await look();
  expect((await recordOf('QIRO_KEY_1234')).wifiInfo.countryCode).toBe('DE');
  const state = store.getState();
  // Switched off by hand, so that a second attempt to force Wi-Fi would show. The state is
  // compared by identity, which also reveals a change that leaves equal values.
  world.phone.isWifiForced = false;
  await look();
  expect(store.getState()).toBe(state);
  expect(world.phone.isWifiForced).toBe(false);
});

test('a failed attempt to force the traffic over Wi-Fi is repeated by the next check', async () => {
  const { look, goTo } = startWatch();
  goTo('QIRO_KEY_1234');
  // Only the first attempt fails. The second check finds the same network, so it has to try again
  // without any change of the name.
  jest.spyOn(wifi, 'forceUsage').mockRejectedValueOnce(new Error('Not yet'));
  await look();
  await look();
  expect(world.phone.isWifiForced).toBe(true);
});

test('on mobile data the reason is logged once', async () => {
  const { look, goTo } = startWatch();
  goTo(null);
  for (let count = 0; count < 3; count++) await look();
  // Other code may log as well, so only messages from this source are counted: three checks, one
  // message.
  const own = log.mock.calls.filter(([source]) => source.includes('app-provider'));
  expect(own.map(([, message]) => message)).toEqual(['Error getting current wifi: Not connected or connecting.']);
});
