import { deviceAt, openAccessPoint } from '../../../simulator/onSite/accessPoints';
import type { WifiDevice } from '../../../simulator/onSite/wifiDevice';
import { serveWorld } from '../../../simulator/server';
import { createWorld, type World } from '../../../simulator/world';
import { chooseEnvironment, QIRO_ENV } from '../../app/environment';
import { settingsActions } from '../../app/settings';
import { type AppStore, createStore } from '../../app/store';
import { settings } from '../../platform/settings';
import { simulatedWorldSettings } from '../../platform/simulatedWorld';
import { technicianQiroKeySelectors } from '../qiroKey';
import { ETHERNETCONFIGMODE, localAsync, localSelectors } from '.';

const KEY = { modelId: -1 };
const SSID = 'QIRO_KEY_1234';

let world: World;
let stopWorld: () => Promise<void>;
let store: AppStore;
let key: WifiDevice;

const join = ({ accessPoint }: WifiDevice) => {
  world.phone.join(accessPoint.ssid, accessPoint.password);
  store.dispatch(settingsActions.setCurrentWifiSsid(accessPoint.ssid));
};
const knownKeys = () => technicianQiroKeySelectors.getLocalQiroKeys(store.getState());

beforeEach(async () => {
  world = createWorld();
  const { address, stop } = await serveWorld(world);
  stopWorld = stop;
  Object.assign(settings, simulatedWorldSettings(address));
  store = createStore().store;
  key = deviceAt(world.phone, SSID);
  join(key);
});
afterEach(async () => {
  await stopWorld();
  expect(world.complaints).toEqual([]);
});

test("the KEY's answers are recorded under its own SSID, even if the phone has left it meanwhile", async () => {
  await store.dispatch(localAsync.fetchWifiInfo(KEY));
  const reading = store.dispatch(localAsync.fetchDeviceInfo(KEY));
  await new Promise(setImmediate);
  store.dispatch(settingsActions.setCurrentWifiSsid('QIRO_GEQ_0042'));
  await reading;

  expect(knownKeys()).toEqual({
    [SSID]: {
      ssid: SSID,
      password: '12345678',
      deviceInfo: {
        fwVersion: '2.4.0',
        partition: 1,
        updateSts: 0,
        keycode: 'KEY01234',
        radioSN: '0A001234',
        macAP: '02:A0:0A:00:12:34',
        macSTA: '02:A1:0A:00:12:34',
        macBLE: '02:A2:0A:00:12:34',
        manufacturer: 'QIRO',
        product: 'QIRO KEY',
        ssid: SSID,
      },
      wifiInfo: {
        ap: {
          ssid: SSID,
          password: '12345678',
          channel: 1,
          authmode: 3,
          ip: '192.168.1.10',
          mask: '255.255.255.0',
          gw: '192.168.1.10',
        },
        station: { ssid: '', password: '', channel: 6, authmode: 3 },
        countryCode: 'DE',
      },
    },
  });
});

test("the KEY's record follows its password through a refusal, a change and a factory reset", async () => {
  const change = localAsync.setApPassword({ gwData: KEY, password: 'new secret' });
  await store.dispatch(localAsync.fetchWifiInfo(KEY));
  key.faults.answerNextWith('ap_cfg', 500, '{"ErrorCode":7,"ErrorMessage":"busy"}');
  expect((await store.dispatch(change)).payload).toEqual({ code: 7, message: 'busy' });
  expect(knownKeys()[SSID].password).toBe('12345678');

  await store.dispatch(change);
  await store.dispatch(localAsync.reboot(KEY));
  expect(localSelectors.isRebootEnd(store.getState())).toBe(true);
  expect([knownKeys()[SSID].password, key.accessPoint.password]).toEqual(['new secret', 'new secret']);

  join(key);
  await store.dispatch(localAsync.factoryReset(KEY));
  expect(key.accessPoint.password).toBe('12345678');
  expect(knownKeys()[SSID]).toMatchObject({
    password: '12345678',
    wifiInfo: { ap: { password: '12345678', channel: 1 }, station: { ssid: SSID, password: '12345678', channel: 6 } },
  });
});

test.each([
  { label: 'a Wi-Fi gateway', modelId: 23, serial: '20908', environment: QIRO_ENV.STAGING, cloud: 0 },
  { label: 'an HYL gateway', modelId: 15, serial: '00020907', environment: QIRO_ENV.DEV2, cloud: 2 },
  {
    label: 'the other HYL, with a long serial',
    modelId: 18,
    serial: '7f00aaFEDCBA9871',
    environment: QIRO_ENV.PROD,
    cloud: 1,
  },
])('sets up $label, which is never taken for a KEY', async ({ modelId, serial, environment, cloud }) => {
  const gateway = openAccessPoint(world, { modelId, serial, keycode: 'KÖ01', firmwareVersion: '1.0.0' });
  const gwData = { modelId, serialNumber: serial, keycode: 'KÖ01' };
  const ethernet = {
    mode: ETHERNETCONFIGMODE.STATIC,
    ip: '10.0.0.2',
    mask: '255.0.0.0',
    gw: '10.0.0.1',
    dns: '10.0.0.3',
  };
  join(gateway);
  store.dispatch(chooseEnvironment[environment]());

  await store.dispatch(localAsync.fetchDeviceInfo(gwData)).unwrap();
  await store.dispatch(localAsync.wifiScan(gwData));
  await store.dispatch(localAsync.setStationMode({ gwData, payload: { ssid: 'Office', pwd: 'office77' } }));
  await store.dispatch(localAsync.setEthConfig({ gwData, payload: ethernet }));
  await store.dispatch(localAsync.setCloudEnv(gwData));
  await store.dispatch(localAsync.fetchLog(gwData));

  expect(gateway.configuration).toMatchObject({ station: { ssid: 'Office', pwd: 'office77' }, ethernet, cloud });
  expect(localSelectors.getLocalWifiList(store.getState())).toEqual([
    { ssid: 'Office', rssi: -48, security: 'WPA2' },
    { ssid: 'Guests', rssi: -63, security: 'OPEN' },
    { ssid: 'Neighbour', rssi: -86, security: 'WPA2' },
  ]);
  expect(localSelectors.getLocalStationModeEnabled(store.getState())).toBe(true);
  expect(localSelectors.getLocalGetCurrentLog(store.getState())?.syslog).toContain('command sta_cfg');
  expect(knownKeys()).toEqual({});

  // The simulated KEY records a complaint if the request has a token.
  join(key);
  await store.dispatch(localAsync.fetchDeviceInfo(KEY)).unwrap();
});

test('a gateway that answers a request meant for the KEY is not recorded as a KEY', async () => {
  join(deviceAt(world.phone, 'QIRO_GWWIFI_0815'));
  await store.dispatch(localAsync.fetchDeviceInfo(KEY)).unwrap();
  await store.dispatch(localAsync.fetchWifiInfo(KEY)).unwrap();
  expect(knownKeys()).toEqual({});
});

test.each([undefined, '0004711', 'X0004711', '00004712'])(
  'an HYL gateway refuses the serial %s',
  async (serialNumber) => {
    join(deviceAt(world.phone, 'HYL_0x4711'));
    const outcome = await store.dispatch(localAsync.wifiScan({ modelId: 15, keycode: 'HYL04711', serialNumber }));
    expect(outcome).toMatchObject({ meta: { requestStatus: 'rejected' }, payload: { code: undefined } });
  },
);

test.each<{ label: string; cause: () => void }>([
  { label: 'a network that is gone', cause: () => world.phone.leave() },
  { label: 'an answer that is no JSON', cause: () => key.faults.answerNextWith('command', 200, '<html>', 3) },
  { label: 'an answer of another shape', cause: () => key.faults.answerNextWith('command', 200, '{}', 3) },
])('after $label the store keeps the Wi-Fi settings and the recorded KEY', async ({ cause }) => {
  const readAll = () =>
    Promise.all([
      store.dispatch(localAsync.fetchDeviceInfo(KEY)),
      store.dispatch(localAsync.fetchWifiInfo(KEY)),
      store.dispatch(localAsync.wifiScan(KEY)),
    ]);
  await readAll();
  const recorded = knownKeys();
  cause();

  expect((await readAll()).map(({ payload }) => payload)).toMatchObject([{ code: 500 }, { code: 500 }, { code: 500 }]);
  expect(store.getState().local).toMatchObject({
    deviceInfo: { loader: false, info: undefined },
    wifiInfo: { loader: false, info: { countryCode: 'DE' } },
    wifiScan: { loader: false, wifiList: [] },
  });
  expect(knownKeys()).toBe(recorded);
});

test('a Wi-Fi password that could not be sent is in neither the store nor the log', async () => {
  const log = jest.spyOn(console, 'log');
  world.phone.leave();
  await store.dispatch(localAsync.setStationMode({ gwData: KEY, payload: { ssid: 'Office', pwd: 'office77' } }));
  expect(localSelectors.getLocalStationModeIsOk(store.getState())).toBe(false);
  expect(JSON.stringify([store.getState(), log.mock.calls])).not.toContain('office77');
  log.mockRestore();
});
