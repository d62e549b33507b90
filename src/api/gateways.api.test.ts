import { FAILURES, startTestCloud, type TestCloud } from '../../simulator/testCloud';
import { createGatewaysApi } from './gateways.api';
import { HttpError } from './httpError';

const OFFICE_GATEWAY = 1011;
const SLAVE_MODULE = 1012;
const BARRIER = 1013;
const YARD_LIGHTS = 1014;
const TINA = 1;
const OTTO = 2;

let served: TestCloud;
let api: ReturnType<typeof createGatewaysApi>;
beforeEach(async () => {
  served = await startTestCloud();
  api = createGatewaysApi(served);
});
afterEach(async () => {
  await served.stop();
  expect(served.world.complaints).toEqual([]);
});

const device = (id: number) => {
  const found = served.cloud.devices.find((held) => held.id === id);
  if (!found) throw new Error(`No device ${id}`);
  return found;
};
const request = (keycode: string) => ({ Name: `Gateway ${keycode}`, Description: 'New', SiteId: 102 });

test.each([
  { keycode: 'NOSUCHKC', why: 'nobody knows', code: 404 },
  { keycode: 'ETHTAKEN00000000', why: 'somebody else owns', code: 403 },
  { keycode: 'SLAVE00100000000', why: 'belongs to a slave module', code: 402 },
])('a keycode that $why cannot be claimed', async ({ keycode, code }) => {
  expect(await api.createGateway(keycode, request(keycode))).toMatchObject({ success: false, error: { code } });
});

test('a claimed gateway refuses its initialisation until it is ready, and is then configured', async () => {
  const { data: gatewayId = 0 } = await api.createGateway('ETH0000100000000', request('ETH0000100000000'));
  const { info } = await api.getGatewayInfo(gatewayId);
  expect(info).toMatchObject({
    id: gatewayId,
    name: 'Gateway ETH0000100000000',
    siteId: 102,
    modelId: 11,
    serial: '20510',
  });
  expect(await api.createGateway('ETH0000100000000', request('ETH0000100000000'))).toMatchObject({
    error: { code: 403 },
  });

  expect(await api.doGatewayInit(gatewayId)).toMatchObject({ success: false, errorCode: 57 });
  expect(await api.doGatewayInit(gatewayId)).toMatchObject({ success: false, errorCode: 57 });
  expect(await api.doGatewayInit(gatewayId)).toMatchObject({ success: true });
  served.world.clock.advance(10_000);
  expect(device(gatewayId).configured).toBe(0);
  expect(await api.doGatewayInit(gatewayId)).toMatchObject({ success: false, errorCode: 66 });
});

test('a slave module is claimed for the gateway that it is connected to', async () => {
  const body = { ...request('SLAVE00100000000'), RootId: OFFICE_GATEWAY, ParentId: OFFICE_GATEWAY };
  const { data: subGatewayId = 0 } = await api.createSubGateway('SLAVE00100000000', body);
  expect(device(subGatewayId).parentId).toBe(OFFICE_GATEWAY);
  expect(await api.getSubGatewayInfo(subGatewayId)).toMatchObject({
    success: true,
    info: { keycode: 'SLAVE00100000000' },
  });
  device(subGatewayId).unreadyFor = 0;
  expect(await api.doSubGatewayInit(OFFICE_GATEWAY, subGatewayId)).toMatchObject({ success: true });
});

test('automations are configured through the gateway or slave module that they are connected to', async () => {
  for (const id of [SLAVE_MODULE, BARRIER, YARD_LIGHTS]) Object.assign(device(id), { isOnline: true, configured: 255 });
  expect(await api.doAutomationGatewayInit(SLAVE_MODULE, BARRIER)).toMatchObject({ success: true });
  expect(await api.doAutomationSubGatewayInit(OFFICE_GATEWAY, SLAVE_MODULE, BARRIER)).toMatchObject({ errorCode: 66 });

  // Terminal 1 is in use.
  const { info } = await api.getGatewayInfo(OFFICE_GATEWAY);
  expect(info).toMatchObject({ allowedInputs: [2], allowedOutputs: [2] });
  const Terminals = [{ InputId: 2 }, { OutputId: 2 }];
  expect(await api.doVirtualAutomationInit(YARD_LIGHTS, { Terminals })).toMatchObject({ success: true });
  expect(device(YARD_LIGHTS).terminals).toMatchObject(Terminals);
});

test('initialisations have a longer time-out, and fail with the error of the HTTP client', async () => {
  const timeouts: (number | undefined)[] = [];
  served.client.interceptors.request.use((config) => {
    timeouts.push(config.timeout);
    return config;
  });
  served.cloud.faults.answerNextWith('/', 503, '', 5);
  const failures = [
    api.doGatewayInit(1),
    api.doSubGatewayInit(1, 2),
    api.doAutomationGatewayInit(1, 2),
    api.doAutomationSubGatewayInit(1, 2, 3),
    api.doVirtualAutomationInit(1, { Terminals: [] }),
  ].map((call) => call.catch((failure: unknown) => failure));
  for (const failure of await Promise.all(failures)) {
    expect(failure).not.toBeInstanceOf(HttpError);
    expect(failure).toMatchObject({ response: { status: 503 } });
  }
  expect(timeouts).toEqual([60_000, 60_000, 60_000, 60_000, served.client.defaults.timeout]);
});

test.each([
  { modelId: 15, serial: '20501', shown: '00020501' },
  { modelId: 18, serial: 'A123456789', shown: '23456789' },
  { modelId: 11, serial: '20501', shown: '20501' },
  { modelId: 15, serial: null, shown: undefined },
])('the serial number $serial of model $modelId is $shown', async ({ modelId, serial, shown }) => {
  Object.assign(device(OFFICE_GATEWAY), { modelId, serial });
  expect((await api.getGatewayInfo(OFFICE_GATEWAY)).info.serial).toBe(shown);
});

test('the signal is 0 where none is measured', async () => {
  expect(await api.getGatewaySignal(1021)).toMatchObject({ success: true, data: { signalLevel: 21 } });
  expect(await api.getGatewaySignal(OFFICE_GATEWAY)).toMatchObject({ success: true, data: { signalLevel: 0 } });
  expect(await api.getSubgatewaySignal(SLAVE_MODULE)).toMatchObject({ success: false, errorCode: 120 });
});

test('a gateway is renamed', async () => {
  const change = { Name: 'Reception', Description: 'Ground floor', IconName: null };
  expect(await api.modifyGateway(OFFICE_GATEWAY, change)).toMatchObject({ success: true, data: OFFICE_GATEWAY });
  expect(device(OFFICE_GATEWAY)).toMatchObject({ name: 'Reception', description: 'Ground floor' });
});

describe('the phones of a final user', () => {
  const phones = async (userId = OTTO) => (await api.getRemoteClients(OFFICE_GATEWAY, userId)).data;

  test('are listed, locked and removed', async () => {
    expect(await phones()).toEqual({
      maxSlots: 3,
      claimedSlots: [
        { id: 701, clientId: 'phone-1', enabled: true, locked: false, clientInfo: 'Otto’s phone' },
        { id: 702, clientId: 'phone-2', enabled: true, locked: true, clientInfo: 'Tablet in the kitchen' },
      ],
    });
    expect(await api.editRemoteClients(OFFICE_GATEWAY, 701, { Lock: true })).toMatchObject({ Success: true });
    expect(await api.deleteRemoteClients(OFFICE_GATEWAY, 702)).toMatchObject({ Success: true });
    expect((await phones())?.claimedSlots).toMatchObject([{ id: 701, locked: true }]);
  });

  test('cannot be limited to fewer than are in use', async () => {
    const allow = (userId: number, RemotesMax: number) =>
      api.manageRemoteMaxDevicesEnabled(OFFICE_GATEWAY, userId, { RemotesMax });
    expect(await allow(OTTO, 1)).toMatchObject({ Success: false, ErrorCode: 69 });
    expect(await allow(OTTO, 2)).toMatchObject({ Success: true });
    expect(await allow(TINA, 4)).toMatchObject({ Success: true });
    expect([(await phones())?.maxSlots, (await phones(TINA))?.maxSlots]).toEqual([2, 4]);
  });

  test.each(FAILURES)('cannot be read when the request is $failure', async ({ cause, error }) => {
    cause(served, '/remoteclients');
    await expect(phones()).rejects.toMatchObject({ error });
  });
});

test('an invitation can be withdrawn only before it is accepted', async () => {
  const invited = () => served.cloud.shares.map(({ email }) => email);
  expect(await api.deletePendingShareRequest(OFFICE_GATEWAY, 'nina@example.com')).toMatchObject({ success: true });
  expect(invited()).toEqual(['otto@example.com']);
  await expect(api.deletePendingShareRequest(OFFICE_GATEWAY, 'otto@example.com')).rejects.toMatchObject({
    error: { errorCode: 64 },
  });
});
