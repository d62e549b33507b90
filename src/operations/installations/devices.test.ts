/*
 * Runs the device and gateway operations against a test phone with a simulated cloud. Before a
 * test, a fresh phone fetches the installations as a technician, so the store and the cloud start
 * from the same data, and the list of sent requests is then emptied. The tests dispatch an
 * operation and compare its payload with the cloud's records and with the places in the store that
 * should have changed. Refusals are planted in the cloud beforehand, to check which message and
 * code reach the caller.
 */
import { handlerQrGateway } from '../../domain/gateways/qrLabel';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const {
  createGateway,
  createSubGateway,
  deleteDevice,
  fetchAdditionalGatewayInfo,
  fetchAdditionalSubGatewayInfo,
  fetchAllStatesForAllInstallations,
  fetchGatewaySignal,
  fetchInstallations,
  fetchSubGatewaySignal,
  getGatewayInfo,
  getRegistryCheck,
  getSubGatewayInfo,
  modifyGateway,
} = installationsAsync;

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
  await phone.dispatch(fetchInstallations(true)).unwrap();
  // The fetch above has sent requests of its own. Without this, the deletion test, which compares
  // the whole list of requests, would find them too.
  phone.sent.length = 0;
});
afterEach(() => phone.stop());

const inCloud = (deviceId?: number) => phone.cloud.devices.find(({ id }) => id === deviceId);
const heldDevice = (deviceId: number) => installationsSelectors.getDeviceById(phone.getState(), deviceId);

// Both rows must lead to the same gateway: the label carries the key code in its `kc:` line, next
// to other values, and the typed code is the bare key code.
test.each([
  { label: 'typed key code', scannedQr: 'ETH0000100000000' },
  { label: 'label', scannedQr: handlerQrGateway('mi:15\r\nkc:ETH0000100000000\r\nwp:12345678') },
])('a gateway is added by its $label', async ({ scannedQr }) => {
  const { gatewayId, installationId } = await phone.dispatch(createGateway({ scannedQr, siteId: 105 })).unwrap();
  expect(installationId).toBe(105);
  expect(inCloud(gatewayId)).toMatchObject({
    keycode: 'ETH0000100000000',
    siteId: 105,
    name: 'Gateway ETH0000100000000',
    description: 'Gateway description ETH0000100000000',
  });
  expect(phone.getState().installations.deviceCreated.createdGateway).toBe(gatewayId);
});

test.each([
  { label: 'whose installation is in the store', installationId: 102 },
  { label: 'whose installation is not in the store', installationId: undefined },
])('a sub-gateway is added below its gateway, $label', async ({ installationId }) => {
  // Once installation 102 is gone from the store, looking it up through gateway 1011 finds
  // nothing. The result then has no installation id, yet the cloud still files the sub-gateway
  // under site 102, as checked below.
  if (!installationId) phone.dispatch(installationsActions.deleteInstallationAct(102));
  const add = () => phone.dispatch(createSubGateway({ gatewayId: 1011, scannedQr: 'SLAVE00100000000' }));
  const added = await add().unwrap();
  expect(added.installationId).toBe(installationId);
  expect(inCloud(added.gatewayId)).toMatchObject({
    parentId: 1011,
    siteId: 102,
    name: 'Slave module SLAVE00100000000',
  });

  // The second try uses the same key code, so the cloud refuses it with its own message and code.
  // The store must go on naming the sub-gateway of the first try.
  expect((await add()).payload).toEqual({ message: 'keycode already claimed', code: 403 });
  expect(phone.getState().installations.deviceCreated.createdSubGateway).toBe(added.gatewayId);
});

test('a gateway is renamed in the cloud and everywhere in the store, unless the cloud refuses', async () => {
  // Puts an entry for gateway 1011 into `additionalGatewayInfo`, so that the rename has something
  // to change there. The `modelId` checked further down shows that the rest of that entry
  // survives.
  await phone.dispatch(fetchAdditionalGatewayInfo({ gatewayId: 1011 })).unwrap();
  const rename = { deviceId: 1011, siteId: 102, name: 'Attic', description: 'Under the roof' };
  await phone.dispatch(modifyGateway(rename)).unwrap();

  const renamed = { name: 'Attic', description: 'Under the roof' };
  expect(inCloud(1011)).toMatchObject(renamed);
  expect(heldDevice(1011)).toMatchObject({ ...renamed, keyCode: 'KC001011' });
  // The tree holds the same device a second time, with capitalised field names, so it has to
  // follow the rename as well as the flat list of devices.
  expect(phone.held(102)?.devicesTree?.Children?.[0]).toMatchObject({ Id: 1011, Name: 'Attic' });
  expect(phone.getState().installations.additionalGatewayInfo.data[1011]).toMatchObject({ ...renamed, modelId: 11 });

  phone.cloud.faults.refuseNext('/devices/1011', 53, 'invalid parameter');
  // The cloud refuses with code 53, but `modifyGateway` passes on the message alone, so the
  // payload has no code. The store must still say "Attic", not "Cellar".
  expect(await phone.outcomeOf(modifyGateway({ ...rename, name: 'Cellar' }))).toEqual({ message: 'invalid parameter' });
  expect(heldDevice(1011)).toMatchObject(renamed);
});

test('a deleted device disappears with the next list of installations, which is fetched at once', async () => {
  const device = { Id: 1013, SiteId: 102 };
  expect(await phone.dispatch(deleteDevice({ device, isTechnician: true })).unwrap()).toBe(1013);
  // The operation resolves before its follow-up fetch is done, so the device is still held at this
  // point.
  expect(heldDevice(1013)).toBeDefined();
  // The operation does not hand out the promise of that fetch, so the test polls the loader every
  // 5 ms until the fetch has ended.
  while (phone.getState().installations.installations.loader) await new Promise((resolve) => setTimeout(resolve, 5));
  expect(heldDevice(1013)).toBeUndefined();
  // One deletion, then one fetch: the cloud confirmed the deletion, so no extra fetch was needed
  // to find out whether the device still exists.
  expect(phone.sent).toEqual(['delete /devices/1013', 'get /sites-ext-techacl']);
});

test('the states of the given devices are fetched, or those of all', async () => {
  // The states are expected in the order of the ids asked for, 1012 before 1001.
  expect(await phone.dispatch(fetchAllStatesForAllInstallations([1012, 1001])).unwrap()).toMatchObject([
    { id: 1012, online: false },
    { id: 1001, online: true },
  ]);
  await phone.dispatch(fetchAllStatesForAllInstallations()).unwrap();
  const { allStatus } = phone.getState().installations.installationsDevicesStatus;
  // `Object.keys` yields integer-like keys in ascending order, whatever order they were stored in.
  // The comparison therefore also relies on the selector listing the devices by ascending id.
  expect(Object.keys(allStatus).map(Number)).toEqual(
    installationsSelectors.getAllUserDevices(phone.getState()).map(({ id }) => id),
  );
});

test('the registry check says whether the gateway of a key code has an owner', async () => {
  expect(await phone.dispatch(getRegistryCheck({ keycode: 'ETHTAKEN00000000' })).unwrap()).toMatchObject({
    keycode: 'ETHTAKEN00000000',
    hasOwner: true,
    belongsToMe: false,
  });
});

test('the information and the signal level of gateways are fetched', async () => {
  expect(await phone.dispatch(getGatewayInfo(1011)).unwrap()).toMatchObject({ id: 1011, modelId: 11 });
  expect(await phone.dispatch(getSubGatewayInfo(1012)).unwrap()).toMatchObject({ id: 1012, modelId: 10 });
  expect(await phone.dispatch(fetchGatewaySignal({ gatewayId: 1011 })).unwrap()).toEqual({
    signalLevel: expect.any(Number),
  });
});

// The first four operations replace the cloud's answer with a fixed message and drop the code. The
// last one sets no message of its own, so "not here" and 64 come through unchanged.
test.each([
  { run: () => getGatewayInfo(5), payload: { message: 'ERROR ON FETCH GATEWAY INFO. GATEWAY ID: 5' } },
  { run: () => getSubGatewayInfo(5), payload: { message: 'ERROR ON FETCH SUBGATEWAY INFO. SUBGATEWAY ID: 5' } },
  {
    run: () => fetchAdditionalGatewayInfo({ gatewayId: 5 }),
    payload: { message: 'ERROR ON FETCH GATEWAY ADDITIONAL INFO' },
  },
  {
    run: () => fetchAdditionalSubGatewayInfo({ gatewayId: 5 }),
    payload: { message: 'ERROR ON FETCH SUBGATEWAY ADDITIONAL INFO' },
  },
  { run: () => fetchSubGatewaySignal({ subgatewayId: 5 }), payload: { message: 'not here', code: 64 } },
])('a refused request for a gateway fails with "$payload.message"', async ({ run, payload }) => {
  phone.cloud.faults.refuseNext('gateways/5/', 64, 'not here');
  expect(await phone.outcomeOf(run())).toEqual(payload);
});
