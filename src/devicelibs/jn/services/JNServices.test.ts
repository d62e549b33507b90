import type { MessageName } from '../../../../simulator/onSite/entryPanel/messages';
import { bytesOf, startTestPanel, type TestPanel, until } from '../../../testing/testPanel';
import { EntryPanel, type JNResult, JNServices } from '..';
import { Device } from '../models/Device';
import type { InternalDevice } from '../models/InternalDevice';
import { stringToHexString } from '../utils';
import { buttonGroups } from './plantProgramming';

const PROVISIONING = {
  BrokerHost: 'broker.example.com',
  BrokerPort: 8883,
  Username: 'panel',
  Password: 'open-sesame',
  AppId: 'app',
  ClientId: 'client',
  AccountName: 'account',
  ClientCert: 'é'.repeat(65),
  ServerCert: '',
  ClientPrivateKey: 'PRIVATE'.repeat(100),
};

let site: TestPanel;
let services: JNServices;

beforeEach(async () => {
  site = await startTestPanel();
  services = new JNServices();
});
afterEach(() => site.stop());

const programming = (name: MessageName): MessageName[] => ['TOOL_PROG_ENTER', name, 'TOOL_PROG_EXIT'];
const logged = () => services.progLogs.map(({ Packet }) => Packet).join();

// biome-ignore format: one operation a line
test.each<[string, () => Promise<JNResult>, MessageName[], JNResult]>([
  ['the serial number', () => services.entryPanelAutodetect(), [], { SerialNumber: 'd1020304' }],
  ['the version', () => services.entryPanelFwVersionGet(), ['FW_VERSION_REQ'], { FwVersion: '1.2.0 - 4711' }],
  ['the Bluetooth version', () => services.entryPanelBtFwVersionGet(), ['FW_VERSION_REQ'], { FwVersion: '3.1.0' }],
  ['the video sensor', () => services.entryPanelVideoSensorTypeGet(), ['VIDEO_SENSOR_TYPE_REQ'], { VideoSensorType: 'PCB030KA' }],
  ['the network codes', () => services.entryPanelMccMncGet(), programming('MCC_MNC_READ'), { Mcc: 262, Mnc: 2 }],
  ['the state of the SIM', () => services.entryPanelSimPinStatusGet(), programming('SIM_PIN_READ'), { Status: 1 }],
])('reads %s in a session of its own', async (_, operation, messages, fields) => {
  expect(await operation()).toEqual({ Success: true, ...fields });
  expect(await site.receivedInTheEnd()).toEqual(['WELCOME', ...messages, 'GOODBYE']);
});

// biome-ignore format: one step a line
test.each<[MessageName, string, () => Promise<JNResult>]>([
  ['WELCOME', 'sessionProgramStart', () => services.rfidCollectStart(() => {})],
  ['FW_VERSION_REQ', 'sendFwVersionReqPacket', () => services.entryPanelFwVersionGet()],
  ['APN', 'sendJnApnPacket', () => services.entryPanelApnSet('web')],
  ['RESOURCE_END', 'sendJnResourceEndPacket', () => services.entryPanelProvisioningPackageSet(PROVISIONING)],
  ['Q5_SERIAL_NUMBER', 'sendSerialNumberPacket', () => services.plantProgram(new EntryPanel(bytesOf('d1020304')), () => {})],
])('a refused %s ends the operation there', async (message, step, operation) => {
  site.panel.failAt(message, 'refusal');
  await expect(operation()).rejects.toMatchObject({ Success: false, ErrorMessage: `ERROR: ${step}` });
  expect((await site.receivedInTheEnd()).at(-1)).toBe(message);
});

test('without a panel, with too long a text, or after an abort, an operation fails and names its step', async () => {
  await expect(services.entryPanelApnSet('a'.repeat(255))).rejects.toMatchObject({
    ErrorMessage: 'ERROR: sendJnApnPacket',
  });

  const [running, waiting] = [services.entryPanelAutodetect(), services.entryPanelFwVersionGet()];
  services.abortAllRequests();
  await expect(waiting).rejects.toEqual({ Success: false, ErrorMessage: 'ERROR: sessionProgramStart' });
  expect(await running).toMatchObject({ Success: true });

  site.world.phone.leave();
  await expect(services.entryPanelFwVersionGet()).rejects.toMatchObject({ ErrorMessage: 'ERROR: sessionProgramStart' });
});

test('a manual session can have several operations, whose secrets reach the panel but not the log', async () => {
  const print = jest.spyOn(console, 'log');
  services.setVerboseLogging(true);
  await services.entryPanelToolProgEnterManual();
  await services.entryPanelToolProgEnterManual();
  await services.entryPanelApnSet('web');
  await services.entryPanelSimPinSet('90210');
  expect(services.progLogs.map(({ Label }) => Label)).toEqual(['sendJnSimPinPacket', 'Response']);
  let logs = logged();
  await services.entryPanelProvisioningPackageSet(PROVISIONING);
  logs += logged() + print.mock.calls.join();
  await services.entryPanelToolProgExitManual();

  expect([...new Set(await site.receivedInTheEnd())].join(' ')).toBe(
    'WELCOME TOOL_PROG_ENTER APN SIM_PIN_WRITE BROKER_INFO RESOURCE_INIT RESOURCE_WRITE RESOURCE_END TOOL_PROG_EXIT GOODBYE',
  );
  expect(site.panel).toMatchObject({
    apn: 'web',
    sim: { status: 2, pin: '90210' },
    broker: { ...['broker.example.com', '8883', 'panel', 'open-sesame', 'app', 'client', 'account'] },
    resources: { 3: PROVISIONING.ClientCert, 4: '', 5: PROVISIONING.ClientPrivateKey },
  });
  expect(logs).toContain(stringToHexString('broker.example.com'));
  for (const secret of ['90210', 'open-sesame', 'PRIVATE']) {
    expect(logs).not.toMatch(new RegExp(`${secret}|${stringToHexString(secret)}`));
  }
  print.mockRestore();
});

test('devices that announce themselves together are each reported', async () => {
  const heard: string[] = [];
  await services.devicesCollectStart((serialNumber) => heard.push(serialNumber));
  await until(() => site.panel.isCollectingDevices);
  site.panel.announceDevices('40001b83', '41000002');
  await until(() => heard.length === 2);
  await services.devicesCollectStop();
  expect(heard).toEqual(['40001b83', '41000002']);
  expect(await site.receivedInTheEnd()).toEqual(['WELCOME', 'ID_COLLECT', 'ID_COLLECT', 'GOODBYE']);
});

test('each tag is reported once and whole, and another operation meanwhile cannot block the stop', async () => {
  const heard: string[] = [];
  await services.rfidCollectStart((code) => heard.push(code));
  site.panel.holdTag('aabbccddee');
  site.panel.holdTag('0102030405');
  await until(() => heard.length === 2);
  expect(heard).toEqual(['aabbccddee', '0102030405']);
  expect(logged()).not.toMatch(/bbaa|ddcc/);

  await expect(services.entryPanelFwVersionGet()).rejects.toMatchObject({ Success: false });
  await services.rfidCollectStop();
  expect(await site.receivedInTheEnd()).toEqual(['WELCOME', 'WELCOME', 'GOODBYE']);
});

describe('plant programming', () => {
  const internalDevice = (serial: string, abilities: string[], fields: Partial<InternalDevice>): InternalDevice =>
    Object.assign(new Device(bytesOf(serial), '', ''), {
      ...{ mainCallAddress: 0, callAddress2: 0, callAddress3: 0, intercomAddress: 9, callFwdAddress: 8 },
      ...{ master: true, enableLatch: false, enableAutoDoorOpen: false, ...fields },
      useOldStyleProgramming: () => abilities.includes('old'),
      supportsIntercom: () => abilities.includes('intercom'),
      supportsLatch: () => abilities.includes('latch'),
      canBeMasterSlave: () => false,
    });

  const RESET = [5, 0, 0];
  const sys01 = (...steps: number[][]) => steps.map((step) => [127, ...step]);
  const wx = (command: number, values: number[]) => values.map((value, index) => [command, index, value]);

  test('writes the devices that answer, then the buttons, settings and tags of the panel', async () => {
    const model = new EntryPanel(bytesOf('d1020304'));
    model.usedPanelLayoutIndex = 3;
    model.internalDevices = [
      internalDevice('40000001', ['old'], { mainCallAddress: 1 }),
      internalDevice('40000002', ['intercom', 'latch'], { mainCallAddress: 7, callAddress3: 2 }),
      internalDevice('40000003', [], { mainCallAddress: 7 }),
      internalDevice('4000dead', [], { enableLatch: true }),
    ];
    model.rfidUsers.push({ Code: '0A0B0C0D0E0F', Actions: [16, 1] }, { Code: 'no code', Actions: [16] });
    site.panel.internalDevices = { '40000001': 0x0342, '40000002': 2, '40000003': 3 };

    const progress: number[] = [];
    const programmed = services.plantProgram(model, (percentage) => progress.push(percentage));
    await until(() => site.panel.received.filter((name) => name === 'Q5_SERIAL_NUMBER').length === 4);
    site.timers.timeOut();

    expect(await programmed).toEqual({ Success: true, SnFailedList: ['4000dead'] });
    await site.receivedInTheEnd();
    expect(progress).toEqual([0, 0, 20, 40, 60, 80, 100]);
    expect(model.internalDevices.map(({ modified }) => modified)).toEqual([false, false, false, true]);
    // biome-ignore format: one stage a line
    expect(site.panel.busCommands).toEqual([
      RESET, [4, 0, 0x0342], [6, 0, 1],
      RESET, ...wx(17, [7, 0, 2, 9, 8, 0b1010, 0]),
      RESET, ...wx(26, [7, 0, 0, 0, 8]),
      RESET,
      RESET, [126, 0x42, 1], [126, 0x81, 0],
      ...sys01([5, 1], [8, 2], [45, 0x4000], [78, 4], [79, 0], [66, 0x35], [9, 0x0f3c]),
      ...sys01([68, 0x0211], [69, 0x3ff1], [70, 0], [10, 0]),
      ...sys01([68, 0x0220], [82, 0x0a0b], [82, 0x0c0d], [82, 0x0e00], [83, 0], [83, 0]),
      RESET,
    ]);
    expect(logged()).not.toContain('0b0a');
  });

  test('with relay modules, their relays and tags are written too, where a time is known', async () => {
    const model = Object.assign(new EntryPanel(bytesOf('d1020304')), { wib2Configuration: true, wib2Relay2Time: 3 });
    model.rfidUsers.push({ Code: '0A0B', Actions: [3, 1] });
    await services.plantProgram(model, () => {});
    await site.receivedInTheEnd();
    expect(site.panel.busCommands.slice(9, -1)).toEqual(
      sys01([69, 0x01f1], [70, 0], [68, 0x10], [68, 0x31], [10, 0], [68, 0x31], [82, 0x0a0b], [83, 0]),
    );
  });

  test.each([
    { layout: [1, 1, 0, 0], groups: ['1,2,1', '0,2,1'] },
    { layout: [1, 1, 2, 2], groups: ['1,2,1', '2,2,1'] },
    { layout: [1, 2, 3, 4], groups: ['1,1,4'] },
    { layout: [0, 2, 0, 4], groups: ['0,1,1', '2,1,1', '0,1,1', '4,1,1'] },
  ])('groups the buttons $layout', ({ layout, groups }) => {
    expect(buttonGroups(layout).map(({ address, size, count }) => [address, size, count].join())).toEqual(groups);
  });
});
