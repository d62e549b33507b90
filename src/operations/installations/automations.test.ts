/*
 * Runs the operations on automations against a simulated phone and cloud, and compares up to three
 * things: the outcome of the dispatched operation, what the store then holds and what the
 * simulated cloud holds or has received. A new phone starts before each test and fetches its
 * installations first, because the operations look devices up in the store. Refusals and odd
 * answers are armed on `phone.cloud.faults` before the dispatch that has to meet them.
 * `phone.outcomeOf` gives the result or the refusal as a value, where `unwrap` would throw.
 */
import type { Automation } from '../../../simulator/cloud/access';
import { AutomationCommandsEnum } from '../../domain/enumerations/automations';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { fetchAutomationSettings } from '../../local/qiroKey/settings.thunks';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const {
  connectedAutomationsDiscover,
  deleteAutomationErrorsList,
  editAutomationSafetyInput,
  editTerminalVirtualAutomation,
  executeAutomationCommand,
  fetchAdditionalAutomationInfo,
  fetchAutomationCommands,
  fetchAutomationErrors,
  fetchAutomationErrorsList,
  fetchAutomationFeatures,
  fetchAutomationSafetyInputs,
  fetchAutomationStateGeneral,
  fetchInstallations,
  fetchTransmitterInfo,
  modifyAutomation,
  readAutomationPassword,
  writeAutomationPassword,
} = installationsAsync;

/**
 * Identifiers of devices in the simulated cloud. The tests rely on their differences: BARRIER is
 * offline, YARD_LIGHTS is virtual, and the board of GARDEN_GATE starts with a password.
 */
const FRONT_GATE = 1002;
const GARAGE_DOOR = 1003;
const GARDEN_GATE = 1004;
const BARRIER = 1013;
const YARD_LIGHTS = 1014;
const YARD_CONTROL = 1015;

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
  await phone.dispatch(fetchInstallations(true)).unwrap();
  // Drops the requests of the set-up, so that a test that expects an empty `sent` sees only its
  // own.
  phone.sent.length = 0;
});
afterEach(() => phone.stop());

const held = () => phone.getState().installations;
/**
 * Reads the simulated board itself, not the store's copy, to show that a change has arrived there.
 * The identifier must exist in the cloud, because the cast hides the `undefined` that `find` can
 * return.
 */
const boardOf = (automationId: number) =>
  (phone.cloud.devices.find(({ id }) => id === automationId) as Automation).board;

describe('a command', () => {
  const { OPEN } = AutomationCommandsEnum;

  test('is sent to the automation, and its result is in the store', async () => {
    await phone.dispatch(fetchAutomationCommands(FRONT_GATE)).unwrap();
    expect(held().automationCommands.data[FRONT_GATE]).toContainEqual(
      expect.objectContaining({ id: OPEN, description: 'Open' }),
    );
    await phone.dispatch(executeAutomationCommand({ automationId: FRONT_GATE, commandId: OPEN })).unwrap();
    expect(phone.cloud.commandsReceived).toEqual([OPEN]);
    expect(held().executeCommand).toMatchObject({ loader: false, data: { CommandId: OPEN } });
  });

  test('for a virtual automation switches a terminal', async () => {
    // The cloud sends null for an empty label, and needs it back.
    const lights = phone.cloud.devices.find(({ id }) => id === YARD_LIGHTS);
    // Changes the simulated device before it is fetched, so that the edit below carries an empty
    // timed label through both directions.
    Object.assign(lights?.terminals?.[1] ?? {}, { CommandLabelTimed: '' });
    const { data } = await phone.dispatch(fetchAdditionalAutomationInfo(YARD_LIGHTS)).unwrap();
    // The edit sends the whole terminal, with one field changed. The store's form writes
    // `commandLabelActivate`, while the simulated cloud holds the same text as
    // `CommandLabelActivate`.
    const terminal = { ...data.terminals?.[1], commandLabelActivate: 'Light up' };
    expect(await phone.dispatch(editTerminalVirtualAutomation({ automationId: YARD_LIGHTS, terminal })).unwrap()).toBe(
      true,
    );

    // `fetchAdditionalAutomationInfo` also starts the fetch of the commands, but does not wait for it.
    while (held().automationCommands.loader) await new Promise((resolve) => setTimeout(resolve, 5));
    // The identifier of the command comes from the fetched list, so the wait above must end first.
    // The first command is expected to switch the terminal at index 1, the one just edited.
    const [{ id: commandId }] = held().automationCommands.data[YARD_LIGHTS];
    const command = { automationId: YARD_LIGHTS, commandId, isVirtualAutomation: true };
    await phone.dispatch(executeAutomationCommand(command)).unwrap();
    expect(phone.cloud.devices.find(({ id }) => id === YARD_LIGHTS)?.terminals?.[1]).toMatchObject({
      isActive: true,
      CommandLabelActivate: 'Light up',
    });
  });

  test('is refused when the automation is offline', async () => {
    expect(await phone.outcomeOf(executeAutomationCommand({ automationId: BARRIER, commandId: OPEN }))).toMatchObject({
      code: 120,
    });
  });
});

describe('the errors on a board', () => {
  beforeEach(async () => {
    // The catalogue must be in the store before the list is fetched, because the descriptions are
    // filled in during that fetch and not when the list is read.
    await phone.dispatch(fetchAutomationErrors()).unwrap();
    // 99 is a code that the catalogue lacks. It stands between two known ones to show that the
    // order of the board is kept.
    boardOf(GARAGE_DOOR).errors = [5, 99, 3];
    await phone.dispatch(fetchAutomationErrorsList({ automationId: GARAGE_DOOR })).unwrap();
  });

  test('get their descriptions from the catalogue, and one that it lacks is "Unknown"', () => {
    expect(held().automationErrorsList.data[GARAGE_DOOR]).toEqual([
      { id: 5, name: 'BATTERY_LOW', description: 'Battery low', errorLevel: 1 },
      { id: 99, name: 'unknown', description: 'Unknown', errorLevel: 0 },
      { id: 3, name: 'ENCODER_FAULT', description: 'Encoder fault', errorLevel: 2 },
    ]);
  });

  test('are cleared on the board and in the store, unless the cloud refuses', async () => {
    // Only the next matching request is refused, so the second deletion below gets through without
    // any reset.
    phone.cloud.faults.refuseNext('/commands/135', 53, 'not now');
    expect(await phone.outcomeOf(deleteAutomationErrorsList({ automationId: GARAGE_DOOR }))).toEqual({
      message: '{"message":"not now","code":53}',
      code: 53,
    });
    expect(held().automationErrorsList.data[GARAGE_DOOR]).toHaveLength(3);

    await phone.dispatch(deleteAutomationErrorsList({ automationId: GARAGE_DOOR })).unwrap();
    // The store drops the whole entry of the automation, while the board keeps an empty list.
    expect(held().automationErrorsList.data[GARAGE_DOOR]).toBeUndefined();
    expect(boardOf(GARAGE_DOOR).errors).toEqual([]);
  });
});

test('the features, the state and the firmware version of an automation are fetched', async () => {
  const { data: features } = await phone.dispatch(fetchAutomationFeatures({ automationId: GARAGE_DOOR })).unwrap();
  expect(features.map(({ name }) => name)).toEqual(expect.arrayContaining(['settings', 'boardUsers']));
  // These two come from the app and not from the cloud. They are appended after the fetched
  // features, hence the look at the end of the list.
  expect(features.slice(-2)).toEqual([{ name: 'quickSetup' }, { name: 'cloud' }]);

  await phone.dispatch(fetchAutomationStateGeneral({ automationId: GARAGE_DOOR })).unwrap();
  expect(held().standaloneAutomationsStateGeneral.states[GARAGE_DOOR]).toMatchObject({ needMaintenance: true });
  await phone.dispatch(fetchAdditionalAutomationInfo(GARAGE_DOOR)).unwrap();
  expect(held().additionalAutomationInfo.data[GARAGE_DOOR]).toMatchObject({ fwVersion: '2.4.0', bvqAddress: 1 });
});

// Each row holds a function, because its fetch is dispatched twice: once to fill the store and
// once to meet the answer without data.
test.each([
  { name: 'commands', read: () => fetchAutomationCommands(FRONT_GATE) },
  { name: 'features', read: () => fetchAutomationFeatures({ automationId: FRONT_GATE }) },
  { name: 'information', read: () => fetchAdditionalAutomationInfo(FRONT_GATE) },
  { name: 'settings', read: () => fetchAutomationSettings({ automationId: FRONT_GATE }) },
  { name: 'kinds of board users', read: () => fetchTransmitterInfo(FRONT_GATE) },
])('a success without data is a failure, and the store keeps the $name', async ({ read }) => {
  // This first fetch must succeed. With an empty store, the comparison at the end would hold even
  // if nothing had been kept.
  expect(await phone.outcomeOf(read())).toMatchObject({ data: expect.anything() });
  // Gathers the data of all five kinds, so that a failed fetch of one kind can't change another
  // unnoticed. Only `data` is compared, since other fields of these entries may change with a
  // failure.
  const stored = () => {
    const { additionalAutomationInfo, allTransmittersData, automationCommands, automationFeatures } = held();
    const { automationParams } = phone.getState().technician_qiro_key;
    return [
      automationCommands,
      automationFeatures,
      additionalAutomationInfo,
      automationParams,
      allTransmittersData.transmittersInfo,
    ].map(({ data }) => data);
  };
  const before = stored();
  phone.cloud.faults.answerNextWith('/1002/', 200, '{"Success":true}');
  expect(await phone.outcomeOf(read())).not.toHaveProperty('data');
  // Shows that the armed answer was used, so the failure comes from the answer without data and
  // not from a step before the request.
  expect(phone.cloud.faults.haveMet()).toBe(true);
  expect(stored()).toEqual(before);
});

test('the selected safety input is renamed, and an empty name restores its default name', async () => {
  // Fetches from the cloud on each call, so the names compared are those that the cloud holds, not
  // only those that the rename has put into the store.
  const names = async () => {
    const { data } = await phone.dispatch(fetchAutomationSafetyInputs(FRONT_GATE)).unwrap();
    return data[0].safetyInputs.map(({ name }) => name);
  };
  const rename = (inputName: string) => editAutomationSafetyInput({ automationId: FRONT_GATE, inputName });
  // The operation takes no position. It works on the selection in the store, and without one it
  // refuses before it sends anything.
  expect(await phone.outcomeOf(rename('Driveway'))).toEqual({ message: 'NO DATA' });

  expect(await names()).toEqual(['Photocells', 'Safety edge']);
  const [{ category, safetyInputs }] = held().automationSafetyInputs.data[FRONT_GATE];
  // Selects the second input, "Safety edge". The selection stays after a rename, so it serves both
  // renames below.
  phone.dispatch(installationsActions.setAutomationSelectedSafetyinput({ category, input: safetyInputs[1] }));
  await phone.dispatch(rename('Driveway')).unwrap();
  expect(await names()).toEqual(['Photocells', 'Driveway']);
  await phone.dispatch(rename('')).unwrap();
  expect(await names()).toEqual(['Photocells', 'Safety edge']);
});

test('an automation is renamed in the cloud and in the store, unless the cloud refuses', async () => {
  const device = () => installationsSelectors.getDeviceById(phone.getState(), FRONT_GATE);
  const change = { deviceId: FRONT_GATE, siteId: 101, name: 'Main gate', description: 'At the road' };
  phone.cloud.faults.refuseNext(`/devices/${FRONT_GATE}`, 53, 'invalid parameter');
  // The whole outcome is compared: the cloud's text becomes the message, and its code 53 is not
  // passed on.
  expect(await phone.outcomeOf(modifyAutomation(change))).toEqual({ message: 'invalid parameter' });
  expect(device()?.name).toBe('Front gate');

  await phone.dispatch(modifyAutomation({ ...change, iconName: 'gate' })).unwrap();
  const renamed = { name: 'Main gate', description: 'At the road', iconName: 'gate' };
  // The model was not part of the change. Its presence shows that the stored device is merged with
  // the new texts, not replaced by them.
  expect(device()).toMatchObject({ ...renamed, modelId: 210 });
  expect(phone.cloud.devices.find(({ id }) => id === FRONT_GATE)).toMatchObject(renamed);
});

describe('the password of a board', () => {
  const board = { siteId: 101, automationId: GARDEN_GATE };
  const check = async (password?: string) =>
    (await phone.dispatch(readAutomationPassword({ ...board, password })).unwrap()).connectedResponse;

  test('is checked, changed and removed', async () => {
    const write = (passwordOld?: number, passwordNew?: number) =>
      phone.dispatch(writeAutomationPassword({ ...board, passwordOld, passwordNew }));
    // Without a password the cloud still reports that the board has one, and `valid` is false
    // because nothing was compared.
    expect(await check()).toEqual({ supported: true, enabled: true, valid: false });
    expect((await write(1234, 0)).meta.requestStatus).toBe('rejected');

    // Zero is a real password here, not a missing one: it is sent as "0", and the check accepts
    // "0000". Only an undefined new password removes it, as in the next write.
    await write(5823, 0).unwrap();
    expect(await check('0000')).toMatchObject({ enabled: true, valid: true });
    await write(0).unwrap();
    expect(await check()).toMatchObject({ enabled: false });
    // The number 77 is sent as "77" and matches "0077", so leading zeros lost in the number don't
    // matter.
    await write(undefined, 77).unwrap();
    expect(await check('0077')).toMatchObject({ enabled: true, valid: true });
  });

  // The rows follow the order of the checks: first the installation, then the automation's
  // identifier, then the connection. Site 9 fails on the first check although its identifier is
  // missing too.
  test.each([
    { place: 'online', asked: { siteId: 9 }, message: 'No installation with siteId 9' },
    { place: 'online', asked: { siteId: 101 }, message: 'AUTOMATION ID IS UNDEFINED' },
    { place: 'offline', asked: board, message: 'ERROR NO CONNECTED TO INTERNET' },
    { place: 'on a pocket device', asked: board, message: 'ERROR NO CONNECTED TO INTERNET' },
    { place: 'online', asked: { siteId: 201, automationId: 7 }, message: 'ERROR NO CONNECTED TO LOCAL SITE' },
  ] as const)('can be neither read nor written $place: "$message"', async ({ place, asked, message }) => {
    // Site 201 exists only on the phone. As a local installation it needs its board on site, so
    // being online doesn't help.
    phone.hold({ id: 201, name: 'Schmitz Farm', isLocal: true, devices: [{ id: 7 }] });
    phone.goTo(place);
    expect(await phone.outcomeOf(readAutomationPassword(asked))).toMatchObject({ message });
    expect(await phone.outcomeOf(writeAutomationPassword({ ...asked, passwordNew: 1 }))).toMatchObject({ message });
    expect(phone.sent).toEqual([]);
  });
});

test('a board searches for connected automations, one search at a time', async () => {
  const search = () => phone.dispatch(connectedAutomationsDiscover(YARD_CONTROL));
  expect(await search().unwrap()).toBe(true);
  expect(held().connectedAutomationsDiscover).toMatchObject({ inProgress: true, done: false });
  // The first search is still in progress, so the cloud's refusal leaves this one rejected.
  expect((await search()).meta.requestStatus).toBe('rejected');

  // A bare success is enough for this operation, unlike for the fetches above, because it returns
  // no data from the answer.
  phone.cloud.faults.answerNextWith('/discover', 200, '{"Success":true}');
  expect(await search().unwrap()).toBe(true);
});
