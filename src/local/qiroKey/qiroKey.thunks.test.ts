/*
 * Runs the QIRO KEY thunks on a simulated phone that has a store, a cloud and a link to a board.
 * Each test starts with the device models loaded and one local installation held, then moves the
 * phone onto a KEY, off it or into read-only mode, since that place decides whether a thunk uses
 * the board, the cloud or the store. Results are checked on several sides: the outcome of the
 * thunk, the store, the simulated board or cloud, and the list of what the phone sent.
 */
import { boardOfModel } from '../../../simulator/cloud/models';
import { changeFromOtherPhone } from '../../../simulator/cloud/otherPhone';
import { getAutomationData } from '../../devicelibs';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { NewAutomationData } from '../../domain/records/devices';
import type { Installation } from '../../domain/records/installations';
import { installationsAsync } from '../../operations/installations';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { technicianQiroKeyActions, technicianQiroKeyAsync, technicianQiroKeySelectors } from '.';

const {
  autodetectQiroKey,
  createAutomation,
  deleteInstallation,
  editAutomation,
  editGateway,
  editInstallation,
  fetchAutomationSettings,
  writeAutomationSettings,
} = technicianQiroKeyAsync;

/** An automation in the cloud */
const GATE = 1002;
/**
 * The only device of the local installation below, so its settings are read from the board and not
 * from the cloud.
 */
const BARN_DOOR = 7;
/**
 * The same device stands in the flat list and in the tree, which spells its keys with capitals. A
 * creation has to extend both.
 */
const FARM: Installation = {
  id: 201,
  name: 'Schmitz Farm',
  isLocal: true,
  version: 'a41f',
  devices: [{ id: BARN_DOOR, siteId: 201, name: 'Barn door', description: 'Old' }],
  devicesTree: { Id: 0, Children: [{ Id: BARN_DOOR, SiteId: 201, ParentId: 201, Name: 'Barn door' }] },
};

let phone: TestPhone;
// The models are fetched first because a new automation is matched against them. Emptying the sent
// list comes last, so that a later check for an empty list counts only what the test itself sent.
beforeEach(async () => {
  phone = await startTestPhone();
  await phone.dispatch(installationsAsync.fetchDeviceModels()).unwrap();
  phone.hold(FARM);
  phone.sent.length = 0;
});
afterEach(() => phone.stop());

// A known board gives its model, an unknown one an error, and a board link that answers with null
// gives neither, so the outcome is undefined.
test.each([
  { board: 210, outcome: { id: 210, boardName: 'SLG24' } },
  { board: 131, outcome: { message: 'No model found', code: 0 } },
  { board: 210, isMute: true, outcome: undefined },
])('the board $board is detected as $outcome', async ({ board, isMute, outcome }) => {
  await phone.joinKey(boardOfModel(board));
  if (isMute) phone.world.boardLink.answerNextWith('autodetectAutomation', null);
  const detected = await phone.outcomeOf(autodetectQiroKey());
  // toMatchObject needs an object to compare with, so the undefined outcome has its own check.
  if (outcome) expect(detected).toMatchObject(outcome);
  else expect(detected).toBeUndefined();
});

// The dispatch is not unwrapped, so the rejection does not throw here and the store can be
// examined. The error in the store carries the message without the code 120, and the loader has to
// be off again after the failure.
test('a failed detection leaves its error in the store', async () => {
  await phone.joinKey();
  phone.world.boardLink.throwNext('autodetectAutomation', 120, 'no reply');
  await phone.dispatch(autodetectQiroKey());
  expect(technicianQiroKeySelectors.getErrorCreateAutomation(phone.getState())).toEqual({ message: 'no reply' });
  expect(technicianQiroKeySelectors.getLoaderCreateAutomation(phone.getState())).toBe(false);
});

describe('a new automation', () => {
  // A complete set of form choices. Tests override single fields, and an empty string stands for a
  // field that was not filled in.
  const SWING_GATE: Partial<NewAutomationData> = {
    automationName: 'Side gate',
    automationDescription: 'Deliveries',
    automationClass: 2,
    automationSeriesName: 'Reuss',
    automationModelName: 'Reuss 300',
    automationBoardName: 'SWG24',
    bvqItemId: 1,
  };
  // The form data is set field by field, one action each. Object.entries loses the link between a
  // key and the type of its value, so the cast names one valid pair to satisfy the compiler.
  const choose = (chosen: Partial<NewAutomationData>) => {
    for (const [key, value] of Object.entries({ ...SWING_GATE, ...chosen }))
      phone.dispatch(
        installationsActions.setAutomationData({ key, value } as { key: 'automationName'; value: string }),
      );
  };

  // Also covers the data handed to the device library, the offline mark, and the device in both
  // the list and the tree.
  test('is added to the installation on the phone, with an unused identifier', async () => {
    choose({});
    phone.goTo('on a pocket device');
    const creation = createAutomation({ siteId: 201, bvqAddress: 2 });
    const random = jest.spyOn(Math, 'random');
    // The three prepared numbers are armed at the first store change after the dispatch. Random
    // numbers drawn earlier, such as the request identifier that Redux Toolkit makes for a thunk,
    // would otherwise use them up. Unsubscribing first makes this happen once.
    const unsubscribe = phone.subscribe(() => {
      unsubscribe();
      // The draws stand for 7, 201 and 500. The first is taken by a device and the second by the
      // installation itself, so the creation has to go on to 500. Subtracting a half keeps each
      // draw away from a rounding edge: 499.5 out of 100,000 leads to 500.
      for (const id of [BARN_DOOR, FARM.id, 500]) random.mockReturnValueOnce((id - 0.5) / 100_000);
    });
    const created = await phone.dispatch(creation).unwrap();
    random.mockRestore();
    expect(created).toEqual({ automationId: 500, installationId: 201 });
    const board = { automationClass: 2, automationBoardId: 2, bvqAddress: 2 };
    expect(getAutomationData()).toEqual(board);
    const { editedOffline, devices, devicesTree } = phone.held(201) ?? {};
    expect(editedOffline).toBe(true);
    // The model, owner and category identifiers are not among the form choices; the creation has
    // to supply them. The parent is the installation itself, as no parentId was given.
    const device = { name: 'Side gate', siteId: 201, parentId: 201, modelId: 221, ownerId: 1, categoryId: 7, ...board };
    expect(devices).toMatchObject([{ id: BARN_DOOR }, { id: 500, ...device }]);
    expect(devicesTree).toMatchObject({
      Name: '',
      Children: [{ Id: BARN_DOOR }, { Id: 500, Name: 'Side gate', Description: 'Deliveries', ParentId: 201, ...board }],
    });
    // The new automation exists only on the phone so far; editedOffline is what records the
    // change.
    expect(phone.sent).toEqual([]);
  });

  // Each case spoils one input and leaves the others valid: the callback fills in no overrides,
  // installation 201 and address 3. The model case uses a name that the loaded models do not
  // offer, and installation 9 is not held by the phone. An address that the library rejects ends
  // without a result and without an error.
  test.each([
    {
      missing: 'a board',
      chosen: { automationBoardName: '' },
      outcome: { message: 'No automationBoardId or automationClass', code: 0 },
    },
    {
      missing: 'a series',
      chosen: { automationSeriesName: '' },
      outcome: { message: 'DATA MISSING IN AUTOMATION DATA' },
    },
    { missing: 'a model', chosen: { automationModelName: 'Reuss 500' }, outcome: { message: 'MISSING MODEL' } },
    { missing: 'an installation', siteId: 9, outcome: { message: 'No installation', code: 0 } },
    { missing: 'an address that the library takes', bvqAddress: 9, outcome: undefined },
  ])('is not made without $missing', async ({ chosen = {}, siteId = 201, bvqAddress = 3, outcome }) => {
    choose(chosen);
    await phone.joinKey();
    expect(await phone.outcomeOf(createAutomation({ siteId, bvqAddress }))).toEqual(outcome);
    // Neither the requested 3 nor 9 may remain in the library after a failed creation, and the
    // installation has to be exactly as before.
    expect(getAutomationData().bvqAddress).toBe(1);
    expect(phone.held(201)).toEqual(FARM);
  });

  // The place of the phone has to fit the kind of installation. The first attempt runs before the
  // phone joins the KEY and the second after it, so the order of these steps is what makes each
  // attempt wrong.
  test('is created neither on a KEY for a connected installation, nor without the KEY for a local one', async () => {
    const cloudSite = { id: 101, name: 'Villa Brandt', devices: [{ id: 1001 }] };
    phone.hold(cloudSite);
    choose({});
    const away = createAutomation({ siteId: FARM.id, parentId: FARM.id });
    expect(await phone.outcomeOf(away)).toMatchObject({ message: 'ERROR NO CONNECTED TO LOCAL SITE' });
    await phone.joinKey();
    const onKey = createAutomation({ siteId: cloudSite.id, parentId: 1001 });
    expect(await phone.outcomeOf(onKey)).toMatchObject({ message: 'ERROR NO CONNECTED TO INTERNET' });
    expect([phone.held(FARM.id), phone.held(cloudSite.id)]).toEqual([FARM, cloudSite]);
    expect(phone.sent).toEqual([]);
  });

  // The installations are fetched first so that the store knows the parent devices. The second
  // call names only parent 1011, and the automation still lands in installation 102, so the
  // installation follows from the parent.
  test('is created in the cloud when the phone is online, but only below another device', async () => {
    await phone.dispatch(installationsAsync.fetchInstallations(true)).unwrap();
    choose({});
    expect(await phone.outcomeOf(createAutomation({ siteId: 102 }))).toEqual({ message: 'No device', code: 0 });
    // If the creation returned nothing, the identifier 0 would match no device and the check below
    // would fail.
    const { automationId = 0 } = (await phone.dispatch(createAutomation({ parentId: 1011 })).unwrap()) ?? {};
    expect(phone.cloud.devices.find(({ id }) => id === automationId)).toMatchObject({ name: 'Side gate', siteId: 102 });
  });
});

describe('the settings', () => {
  const PAUSE = 20;
  const SPEED = 30;
  const FORCE = 31;
  // Joining the KEY and connecting to the device are separate steps, and the settings tests on
  // site need both. The board is returned so that a test can change its settings directly.
  const joinKey = async () => {
    const board = await phone.joinKey();
    phone.connect(BARN_DOOR);
    return board;
  };
  const fetch = (automationId: number) => phone.dispatch(fetchAutomationSettings({ automationId })).unwrap();
  const edit = (automationId: number, settingId: number, settingValue: number) =>
    phone.dispatch(technicianQiroKeyActions.updateSettingAutomationValue({ automationId, settingId, settingValue }));
  // Reads what the quick setup shows, including edits that are not written yet. It is undefined
  // for a setting that is not shown.
  const value = (automationId: number, settingId: number) =>
    technicianQiroKeySelectors.getQuickSetupSettings(phone.getState(), automationId).find(({ id }) => id === settingId)
      ?.value;
  // Reads the separate list kept for the next upload, which can differ from what the quick setup
  // shows.
  const forUpload = (settingId: number) =>
    technicianQiroKeySelectors
      .getAutomationParamsSettingsDataForSync(phone.getState(), BARN_DOOR)
      .find(({ regId }) => regId === settingId);
  // Seeds that list without an edited mark, as the starting point for a comparison with the board.
  const holdForUpload = (regId: number, held: number) =>
    phone.dispatch(
      technicianQiroKeyActions.addSettingsDataForSyncAct([{ deviceId: BARN_DOOR, setting: [{ regId, value: held }] }]),
    );

  // The upload list holds speed 70. A board that also reports 70 gives no mark, and one that
  // reports 85 marks both the setting and its installation.
  test.each([
    { board: 'has not changed since the last upload are not marked for upload', speed: 70, isEdited: undefined },
    { board: 'has changed since the last upload are marked for upload', speed: 85, isEdited: true },
  ])('of a board that $board', async ({ speed, isEdited }) => {
    holdForUpload(SPEED, 70);
    (await joinKey()).settings[SPEED] = speed;
    await fetch(BARN_DOOR);
    expect(value(BARN_DOOR, SPEED)).toBe(speed);
    // The setting carries an explicit false after the comparison, while the installation has no
    // mark at all, hence the conversion of undefined to false.
    expect(forUpload(SPEED)).toEqual({ regId: SPEED, value: speed, edited: !!isEdited });
    expect(phone.held(201)?.editedOffline).toBe(isEdited);
  });

  // The value held for upload, 65, has to survive the interrupted read without even an edited
  // flag, which shows that no comparison with the board took place.
  test('are not stored when the phone joins another KEY while they are read', async () => {
    holdForUpload(SPEED, 65);
    await joinKey();
    const reading = phone.world.boardLink.holdNext('readSettings');
    const outcome = phone.outcomeOf(fetchAutomationSettings({ automationId: BARN_DOOR }));
    // The phone may move only once the read has reached the board. Moving earlier would test the
    // check before the read instead of the one after it.
    await reading.arrived;
    phone.goTo('on a pocket device');
    reading.release();
    expect(await outcome).toMatchObject({ message: 'ERROR NO CONNECTED TO LOCAL SITE' });
    expect(forUpload(SPEED)).toEqual({ regId: SPEED, value: 65 });
  });

  // Three settings are edited and the board locks one of them, so a single write brings both
  // accepted and refused settings. The write as a whole still succeeds.
  test('that were edited are written to the board on site, and marked for upload if it accepts them', async () => {
    const board = await joinKey();
    await fetch(BARN_DOOR);
    board.lockedSettings = [SPEED];
    edit(BARN_DOOR, PAUSE, 500);
    edit(BARN_DOOR, SPEED, 90);
    edit(BARN_DOOR, FORCE, 50);
    const { data } = await phone.dispatch(writeAutomationSettings(BARN_DOOR)).unwrap();

    const refused = { id: SPEED, errorCode: 1, responseCode: 1 };
    expect(data).toMatchObject({ success: true, data: { Settings: [{ id: PAUSE }, refused, { id: FORCE }] } });
    expect(technicianQiroKeySelectors.getWriteSettingsErrorList(phone.getState())).toEqual([refused]);
    expect(board.settings).toMatchObject({ [PAUSE]: 500, [FORCE]: 50 });
    // Speed keeps the 70 that the fetch brought in and has no mark, because the board refused the
    // 90. Only accepted values may go into the next upload.
    expect([PAUSE, SPEED, FORCE].map(forUpload)).toEqual([
      { regId: PAUSE, value: 500, edited: true },
      { regId: SPEED, value: 70 },
      { regId: FORCE, value: 50, edited: true },
    ]);
    expect(phone.held(201)?.editedOffline).toBe(true);
    expect(phone.sent).toEqual([]);

    // A failed read leaves no edited settings behind: the write that follows finds nothing to
    // send, although speed was refused a moment ago.
    phone.world.boardLink.refuseNext('readSettings');
    const unread = await phone.outcomeOf(fetchAutomationSettings({ automationId: BARN_DOOR }));
    expect(unread).toMatchObject({ code: 126 });
    expect(await phone.outcomeOf(writeAutomationSettings(BARN_DOOR))).toEqual({ message: 'No settings', code: 0 });
  });

  // Here the cloud stands in for the board, and no KEY is joined. The first write reaches the
  // board behind the cloud and leaves an empty error list.
  test('of a connected installation are read and written through the cloud', async () => {
    await fetch(GATE);
    edit(GATE, SPEED, 90);
    await phone.dispatch(writeAutomationSettings(GATE)).unwrap();
    expect(phone.cloud.devices.find(({ id }) => id === GATE)?.board?.settings[SPEED]).toBe(90);
    expect(technicianQiroKeySelectors.getWriteSettingsErrorList(phone.getState())).toEqual([]);

    // This time the cloud refuses the whole request rather than a single setting, so the thunk
    // fails and the error is stored. The edited 50 stays in the store and can be written again.
    edit(GATE, SPEED, 50);
    phone.cloud.faults.refuseNext('/settings', 53, 'invalid parameter', 400);
    const refusal = { message: 'invalid parameter', code: 53 };
    expect(await phone.outcomeOf(writeAutomationSettings(GATE))).toEqual(refusal);
    expect(technicianQiroKeySelectors.getWriteSettingsError(phone.getState())).toEqual(refusal);
    expect(value(GATE, SPEED)).toBe(50);
  });

  // The data is captured before speed is edited to 90, and the read-only fetch has to return that
  // captured state, so edits do not show through. For the local device, just the one setting with
  // a held value is shown.
  test('are read from the store in read-only mode, and cannot be written', async () => {
    await fetch(GATE);
    const { data } = technicianQiroKeySelectors.getAutomationParamsState(phone.getState());
    edit(GATE, SPEED, 90);
    holdForUpload(SPEED, 65);
    await phone.joinKey();
    phone.leaveKey();
    // The fetch above went through the cloud. Clearing the list again lets the last check prove
    // that nothing is sent in read-only mode.
    phone.sent.length = 0;
    phone.dispatch(installationsActions.setReadOnlyMode(true));

    expect((await fetch(GATE)).data).toMatchObject(data[GATE]);
    await fetch(BARN_DOOR);
    const shown = technicianQiroKeySelectors.getQuickSetupSettings(phone.getState(), BARN_DOOR);
    expect(shown).toMatchObject([{ id: SPEED, value: 65 }]);
    edit(GATE, SPEED, 50);
    const readOnly = { message: 'READ_ONLY_MODE', code: 0 };
    expect(await phone.outcomeOf(writeAutomationSettings(GATE))).toEqual(readOnly);
    expect(phone.sent).toEqual([]);
  });
});

describe('an edit', () => {
  const rename = (siteId: number, name: string) => editInstallation({ installationEdited: { siteId, name } });
  // Local and connected installations are kept in two lists with differently spelled keys, so both
  // are searched. Undefined means that the installation is in neither.
  const inCloud = (siteId: number) => {
    const { localSites, sites } = phone.cloud;
    return localSites.find(({ Id }) => Id === siteId)?.Name ?? sites.find(({ id }) => id === siteId)?.name;
  };

  // The same sequence runs for a connected installation, 103, and a local one, 201. A refused
  // rename to 'Barn' still resolves, with the error in the payload, so a caller that only waits
  // for a rejection would miss it. The phone has to keep 'Mill' then. The deletion at the end has
  // to clear both sides.
  test('of an installation changes the phone and the cloud, and resolves even if the cloud refuses it', async () => {
    phone.hold({ id: 103, name: 'Residenz am Park' });
    for (const siteId of [103, 201]) {
      await phone.dispatch(rename(siteId, 'Mill')).unwrap();
      expect([phone.held(siteId)?.name, inCloud(siteId)]).toEqual(['Mill', 'Mill']);

      phone.cloud.faults.refuseNext('/sites', 330, 'newer version on cloud', 409);
      const outcome = await phone.dispatch(rename(siteId, 'Barn')).unwrap();
      expect(outcome).toMatchObject({ payload: { message: 'newer version on cloud', code: 330 } });
      expect(phone.held(siteId)?.name).toBe('Mill');

      await phone.dispatch(deleteInstallation({ installationId: siteId })).unwrap();
      expect([phone.held(siteId), inCloud(siteId)]).toEqual([undefined, undefined]);
    }
  });

  // The edit carries the values the form was opened with, so a field counts as changed only where
  // it differs from those. The description went from empty to 'Two barns' and wins. Name, address
  // and latitude were left alone in the form, so the downloaded 'Mill', 'Feldweg 2' and 51 stay,
  // although the form still submits the older values.
  test('of a local installation keeps what was downloaded while its form was open', async () => {
    const opened = { name: 'Schmitz Farm', description: '', address: 'Feldweg 1', latitude: 50, longitude: 7 };
    const downloaded = { ...FARM, ...opened, name: 'Mill', address: 'Feldweg 2', latitude: 51 };
    phone.dispatch(installationsActions.updateInstallation(downloaded));
    const installationEdited = { ...opened, siteId: 201, description: 'Two barns', opened };
    await phone.dispatch(editInstallation({ installationEdited })).unwrap();
    const edited = { name: 'Mill', description: 'Two barns', address: 'Feldweg 2', latitude: 51 };
    expect(phone.held(201)).toMatchObject(edited);
    expect(inCloud(201)).toBe('Mill');
  });

  // The other phone renames the installation in the cloud after this phone has opened its form.
  // The download is started first and the edit while it is under way, so the store changes between
  // the two. Both changes have to end up on the phone and in the cloud.
  test('of a local installation keeps what a running download brings', async () => {
    const download = () => phone.dispatch(installationsAsync.getLocalInstallationDataById(201));
    await download();
    const opened = { name: 'Schmitz Farm', ...phone.held(201) };
    changeFromOtherPhone(phone.cloud, phone.cloud.localSites[0], { Name: 'Mill' });
    const { name, description, address, latitude, longitude, timezone } = opened;
    const place = { name, description, address, latitude, longitude, timezone };
    const edit = { ...place, siteId: 201, description: 'Two barns', opened: place };
    await Promise.all([download(), phone.dispatch(editInstallation({ installationEdited: edit }))]);
    expect(phone.cloud.localSites[0]).toMatchObject({ Name: 'Mill', Description: 'Two barns' });
    expect(phone.held(201)).toMatchObject({ name: 'Mill', description: 'Two barns' });
  });

  // For the local automation the description is trimmed and the name stays as typed. An unknown
  // device, 8, gives no outcome and no error. The connected automation and the gateway are
  // compared with the text as typed, in the cloud as well as in the store.
  test('of a local automation changes only the phone, and that of a connected one also the cloud', async () => {
    const change = { name: ' New ', description: ' At the back ' };
    const edited = { name: ' New ', description: 'At the back' };
    const local = { ...change, deviceId: BARN_DOOR, siteId: 201 };
    expect(await phone.dispatch(editAutomation({ automationEdited: local })).unwrap()).toMatchObject(edited);
    expect(phone.held(201)).toMatchObject({ editedOffline: true, devices: [edited] });
    expect(await phone.outcomeOf(editAutomation({ automationEdited: { ...local, deviceId: 8 } }))).toBeUndefined();
    expect(phone.sent).toEqual([]);

    // Fetching brings the connected devices into the store. It comes after the check that nothing
    // was sent, because it sends requests itself.
    await phone.dispatch(installationsAsync.fetchInstallations(true)).unwrap();
    await phone.dispatch(editAutomation({ automationEdited: { ...change, deviceId: GATE, siteId: 101 } })).unwrap();
    await phone.dispatch(editGateway({ gatewayEdited: { ...change, deviceId: 1001, siteId: 101 } })).unwrap();
    for (const id of [GATE, 1001]) {
      expect(phone.cloud.devices.find((device) => device.id === id)).toMatchObject(change);
      expect(installationsSelectors.getDeviceById(phone.getState(), id)).toMatchObject(change);
    }

    phone.dispatch(installationsActions.setReadOnlyMode(true));
    const readOnly = { message: 'READ_ONLY_MODE', code: 0 };
    expect(await phone.outcomeOf(editAutomation({ automationEdited: local }))).toEqual(readOnly);
  });
});
