/*
 * Drives installation operations on a simulated phone and checks which source serves each one: the
 * cloud, the connected board or the store. A test puts data in the store, moves the phone to a
 * place and runs the operation. It then compares the result or refusal, and often the requests
 * recorded in `phone.sent`, where an empty list shows that the cloud was not asked. The tables of
 * named functions further down are combined in different ways, so that one operation can be
 * checked both for a silent board and for read-only mode.
 */
import { AutomationCommandsEnum } from '../../domain/enumerations/automations';
import { installationsActions } from '../../domain/installations';
import { type Place, startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const {
  acquireLocalTransmitter,
  checkLocalDataToMigrate,
  connectedAutomationsDiscover,
  createTransmitter,
  createTransmitterGroup,
  deleteAllTransmitters,
  deleteAutomationErrorsList,
  deleteTransmitter,
  editAutomationSafetyInput,
  editTransmitter,
  editTransmitterGroup,
  executeAutomationCommand,
  fetchAdditionalAutomationInfo,
  fetchAllStatesForAllInstallations,
  fetchAutomationCommands,
  fetchAutomationErrorsList,
  fetchAutomationFeatures,
  fetchAutomationSafetyInputs,
  fetchDeviceModels,
  fetchPendingTransferInstallation,
  fetchTransmitterInfo,
  getBoardusers,
  getLocalInstallationDataById,
  getRegistryCheck,
  startLocalDataMigration,
  uploadLocalInstallationData,
  writeLocalSettings,
} = installationsAsync;

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
});
afterEach(() => phone.stop());

/**
 * The cloud checks treat these three places alike, although a phone on a gateway can still reach
 * the cloud for some reads, as the last test shows.
 */
const OFFLINE: Place[] = ['offline', 'on a pocket device', 'on a gateway'];
const GATE = { id: 12, siteId: 1 };
/**
 * The device in this installation has the same id, 12, as `automationId` below, so the operations
 * on that automation concern a local installation that the phone holds.
 */
const LOCAL = { id: 1, name: 'Barn', isLocal: true, devices: [GATE] };

describe.each(OFFLINE)('%s', (place) => {
  test.each([
    { needsCloud: 'the registry check', run: () => getRegistryCheck({ keycode: 'VYKAFREE00000000' }) },
    { needsCloud: 'the check for older data', run: () => checkLocalDataToMigrate() },
    { needsCloud: 'the migration of older data', run: () => startLocalDataMigration() },
  ])('$needsCloud is refused', async ({ run }) => {
    phone.goTo(place);
    expect(await phone.outcomeOf(run())).toEqual({ message: 'ERROR NO CONNECTED TO INTERNET', code: 998 });
    expect(phone.sent).toEqual([]);
  });

  test('no local installation is uploaded or downloaded, and tables come from the store', async () => {
    await phone.dispatch(fetchDeviceModels()).unwrap();
    const models = phone.getState().installations.deviceModels.data;
    phone.hold(LOCAL);
    // Emptying the array in place drops the request for device models made online, so the final
    // check counts only what is sent after the move.
    phone.sent.length = 0;

    phone.goTo(place);
    // `toBe` compares identity: the operation must hand back the very object in the store, and an
    // equal table fetched again would fail.
    expect(await phone.dispatch(fetchDeviceModels()).unwrap()).toBe(models);
    expect(await phone.dispatch(getLocalInstallationDataById(1)).unwrap()).toBeUndefined();
    // Unlike the operations above, upload and download do not reject here. They resolve with
    // undefined and leave the held installation as it was.
    expect(await phone.dispatch(uploadLocalInstallationData(1)).unwrap()).toBeUndefined();
    expect(phone.held(1)).toEqual(LOCAL);
    expect(phone.sent).toEqual([]);
  });

  test('the pending transfers are still requested from the cloud', async () => {
    phone.goTo(place);
    // The prepared refusal works as a probe. Code 53 can come back only if the request reached the
    // cloud, since a refusal for lack of a connection would carry code 998.
    phone.cloud.faults.refuseNext('/transfer-sites', 53, 'invalid parameter', 400);
    expect(await phone.outcomeOf(fetchPendingTransferInstallation())).toEqual({
      message: 'invalid parameter',
      code: 53,
    });
  });
});

// An omitted list and an empty one must end alike. The messages are compared exactly, and two of
// them differ only in one underscore: 'NO_DEVICES_PRESENT' at the device and 'NO DEVICES_PRESENT'
// online.
test.each([
  { place: 'on a pocket device', installations: [LOCAL], asked: undefined, message: 'NO_DEVICES_PRESENT' },
  { place: 'on a pocket device', installations: [LOCAL], asked: [], message: 'NO_DEVICES_PRESENT' },
  { place: 'online', installations: [], asked: [12], message: 'NO INSTALLATION_PRESENT' },
  { place: 'online', installations: [{ id: 1, name: 'Barn' }], asked: [12], message: 'NO DEVICES_PRESENT' },
] as const)('$place no states are fetched for $asked: "$message"', async ({ place, installations, asked, message }) => {
  phone.hold(...installations);
  phone.goTo(place);
  // `as const` makes the lists in the table readonly, so a list is copied into a mutable one.
  // Undefined passes through as it is, while an empty list is truthy and is copied too.
  expect(await phone.outcomeOf(fetchAllStatesForAllInstallations(asked && [...asked]))).toEqual({ message });
  expect(phone.sent).toEqual([]);
});

const automationId = 12;
const info = { controlItem: { items: [-1, 9].map((value) => ({ value, description: '' })) } };

/**
 * The entries are functions, so each test creates its operation only when it runs. The keys become
 * the test titles. This group is used twice: with a board that does not answer, and in read-only
 * mode.
 */
const CHANGES_OF_BOARD = {
  executeAutomationCommand: () => executeAutomationCommand({ automationId, commandId: AutomationCommandsEnum.OPEN }),
  editAutomationSafetyInput: () => editAutomationSafetyInput({ automationId, inputName: 'Driveway' }),
  writeLocalSettings: () => writeLocalSettings({ automationId, settings: [{ regId: 11, value: 4 }] }),
  createTransmitter: () => createTransmitter({ automationId, data: { code: '00A1', mode: 9, type: 64 } }),
  acquireLocalTransmitter: () => acquireLocalTransmitter({ automationId, info }),
  editTransmitter: () =>
    editTransmitter({ automationId, code: '00A1', mode: 9, name: 'Tractor', type: 64, position: 0 }),
  deleteTransmitter: () => deleteTransmitter({ automationId, position: 0 }),
  deleteAllTransmitters: () => deleteAllTransmitters({ automationId }),
};

/**
 * These changes are also refused in read-only mode, but they are left out of the test with the
 * silent board.
 */
const OTHER_CHANGES = {
  deleteAutomationErrorsList: () => deleteAutomationErrorsList({ automationId }),
  createTransmitterGroup: () => createTransmitterGroup({ automationId }),
  editTransmitterGroup: () =>
    editTransmitterGroup({
      automationId,
      info: { name: '', typeDescription: '' },
      payloadNewGroup: { CodeBase: '', GroupName: '', Type: 64 },
    }),
};

/**
 * These reads fail when the board is silent, but they are not in the read-only table: in that mode
 * several of them answer from the store, as tested further down.
 */
const READ_FROM_BOARD = {
  fetchAdditionalAutomationInfo: () => fetchAdditionalAutomationInfo(automationId),
  fetchAutomationSafetyInputs: () => fetchAutomationSafetyInputs(automationId),
  connectedAutomationsDiscover: () => connectedAutomationsDiscover(automationId),
  getBoardusers: () => getBoardusers({ automationId, data: [] }),
  fetchTransmitterInfo: () => fetchTransmitterInfo(automationId),
};

test.each(Object.entries({ ...CHANGES_OF_BOARD, ...READ_FROM_BOARD }))(
  '%s fails on a pocket device whose board does not answer, and sends nothing to the cloud',
  async (_, run) => {
    phone.hold(LOCAL);
    const input = { enabled: 1, name: 'Photocells', position: 0, state: 0 };
    // The edit of a safety input is passed only the automation and a name, so the input itself is
    // selected in the store beforehand.
    phone.dispatch(installationsActions.setAutomationSelectedSafetyinput({ category: 'wired', input }));
    phone.goTo('on a pocket device');
    phone.connect(automationId);
    // Only the code is compared, which leaves the message free to differ between operations.
    expect(await phone.outcomeOf(run())).toMatchObject({ code: 120 });
    expect(phone.held(1)).toEqual(LOCAL);
    expect(phone.sent).toEqual([]);
  },
);

test.each(Object.entries({ ...CHANGES_OF_BOARD, ...OTHER_CHANGES }))(
  '%s is refused in read-only mode',
  async (_, run) => {
    phone.dispatch(installationsActions.setReadOnlyMode(true));
    // The same refusal in both places shows that read-only mode stops a change whether it would go
    // to the cloud or to the board.
    for (const place of ['online', 'on a pocket device'] as const) {
      phone.goTo(place);
      expect(await phone.outcomeOf(run())).toEqual({ message: 'READ_ONLY_MODE', code: 0 });
    }
    expect(phone.sent).toEqual([]);
  },
);

describe('an automation in read-only mode', () => {
  const FRONT_GATE = 1002;
  // The order of the calls fixes the positions in the result: four lists first, then two objects.
  // The expectation for an automation without stored data relies on it.
  const readAll = async (id: number) => {
    const results: { data?: unknown }[] = [
      await phone.dispatch(fetchAutomationFeatures({ automationId: id })).unwrap(),
      await phone.dispatch(fetchAutomationCommands(id)).unwrap(),
      await phone.dispatch(fetchAutomationErrorsList({ automationId: id })).unwrap(),
      await phone.dispatch(fetchAutomationSafetyInputs(id)).unwrap(),
      await phone.dispatch(fetchAdditionalAutomationInfo(id)).unwrap(),
      await phone.dispatch(fetchTransmitterInfo(id)).unwrap(),
    ];
    return results.map(({ data }) => data);
  };

  test('is read from the store', async () => {
    // This read happens before read-only mode is set and fills the store. The later read must give
    // equal data without a request, and automation 12, which was not read before, gives empty
    // values instead of an error.
    const read = await readAll(FRONT_GATE);
    phone.sent.length = 0;
    phone.dispatch(installationsActions.setReadOnlyMode(true));
    expect(await readAll(FRONT_GATE)).toEqual(read);
    expect(await readAll(automationId)).toEqual([[], [], [], [], {}, {}]);
    expect(phone.sent).toEqual([]);
  });

  test('gets its features from the board library, unless another automation is selected there', async () => {
    phone.hold(LOCAL);
    phone.dispatch(installationsActions.setReadOnlyMode(true));
    await phone.joinKey();
    const features = async () => {
      const read = fetchAutomationFeatures({ automationId, isLocalInstallation: true });
      // Only the last three names are compared. For an empty list `slice(-3)` is empty too, so the
      // second expectation proves that there are no features at all.
      return (await phone.dispatch(read).unwrap()).data.map(({ name }) => name).slice(-3);
    };
    phone.dispatch(installationsActions.setSelectedBoard({ automationId }));
    expect(await features()).toEqual(['fwUpgrade', 'quickSetup', 'cloud']);
    phone.dispatch(installationsActions.setSelectedBoard({ automationId: 13 }));
    // Dispatching the fulfilled action by hand stores an empty list for automation 12 without
    // running the operation. Features left from the first read could otherwise be mistaken for an
    // answer from the library.
    phone.dispatch(fetchAutomationFeatures.fulfilled({ id: automationId, data: [] }, '', { automationId }));
    expect(await features()).toEqual([]);
  });
});

test("board users are fetched from the cloud on a gateway's Wi-Fi, but not offline", async () => {
  const data = [{ code: '00A1', name: 'Tractor' }];
  phone.goTo('on a gateway');
  await phone.dispatch(getBoardusers({ automationId: 1002, data })).unwrap();
  await phone.dispatch(fetchTransmitterInfo(1002)).unwrap();
  // One request for each of the two reads. The count must still be two at the end, which shows
  // that the offline reads sent nothing.
  expect(phone.sent).toHaveLength(2);

  phone.goTo('offline');
  // Offline, the list passed in as `data` comes back itself, not a copy.
  expect((await phone.dispatch(getBoardusers({ automationId: 1002, data })).unwrap()).data).toBe(data);
  expect((await phone.dispatch(fetchTransmitterInfo(1002)).unwrap()).data).toMatchObject({ max: 500 });
  expect(phone.sent).toHaveLength(2);
});
