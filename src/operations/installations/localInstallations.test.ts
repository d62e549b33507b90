/*
 * Runs the operations on local installations against a simulated phone, cloud and board, then
 * compares the phone's store, its backup files and the cloud's own records. The tests share one
 * variable for the phone, which is started anew before each of them. Typically an installation is
 * put in the store or downloaded, board data are kept under a device identifier, and an upload or
 * download follows. An upload gives the devices new identifiers in the cloud, and the phone takes
 * these over with the next download, so much of the checking is about data that must move from the
 * old identifier to the new one. Other tests make a request, a file or the network fail, and check
 * that neither side loses data.
 */
import { changeFromOtherPhone } from '../../../simulator/cloud/otherPhone';
import { authActions, authAsync, authSelectors } from '../../account';
import { deleteSynchronisedFiles } from '../../account/operations/synchronisedFiles';
import { loginStarted } from '../../app/requests/fetch.slice';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { Installation } from '../../domain/records/installations';
import { technicianQiroKeyActions, technicianQiroKeyAsync } from '../../local/qiroKey';
import { files } from '../../platform/files';
import { until } from '../../testing/testPanel';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { backupFilesOf } from '../files/backupFiles';
import type { OperationContext } from '../operation';
import { isConnectedOnSite } from '../roadTo';
import { getOutdatedSites } from '../sync/sync.selectors';
import { installationsAsync } from '.';
import { forgetLocalDevice } from './deleteLocalDevice';
import { toSiteRequest } from './siteRequest';

const {
  checkLocalDataToMigrate,
  createLocalInstallation,
  deleteDevice,
  deleteLocalInstallation,
  deleteTransmitter,
  editLocalInstallation,
  fetchAdditionalAutomationInfo,
  fetchAutomationCommands,
  fetchAutomationErrorsList,
  fetchAutomationFeatures,
  fetchAutomationSafetyInputs,
  fetchDeviceModels,
  fetchLocalInstallationsList,
  fetchTransmitterInfo,
  getBoardusers,
  getLocalInstallationDataById,
  startLocalDataMigration,
  uploadLocalInstallationData,
} = installationsAsync;

let phone: TestPhone;
// The backup files lie under 'users' and would outlive a phone, so they are deleted before the new
// one starts. The catalogue of models and the list of versions are fetched here because most
// operations below build on them. Clearing the sent requests comes last: tests that expect an
// empty list would otherwise count those of the preparation.
beforeEach(async () => {
  await files.delete('users');
  phone = await startTestPhone();
  await phone.dispatch(fetchDeviceModels()).unwrap();
  await phone.dispatch(authAsync.getLocalDataVersioning()).unwrap();
  phone.sent.length = 0;
});
// Spies on the file functions are undone first, so that none of them reaches the next test. The
// returned promise makes Jest wait until the phone has stopped.
afterEach(() => {
  jest.restoreAllMocks();
  return phone.stop();
});

/**
 * The versions that the phone remembers from the cloud's list. They are held apart from the
 * version in the installation itself, and several tests compare the two.
 */
const versions = () => authSelectors.getLocalSiteVersionsFromCloud(phone.getState());
const versionOf = (siteId: number) => versions()?.find((held) => held.siteId === siteId)?.version;
/**
 * Gives the cloud's own record and not a copy, so an Object.assign on the result changes what the
 * phone will download next.
 */
const inCloud = (siteId: number) => phone.cloud.localSites.find(({ Id }) => Id === siteId);

/** All data that the phone keeps of a device outside its installation */
const keptOf = async (deviceId: number) => {
  // Backups are files while the rest is in the store, so both have to be read. An empty list of
  // backups becomes undefined, but an empty list of safety inputs stays a list and counts as
  // something kept.
  const backups = await backupFilesOf(phone.getState()).getBackups(deviceId);
  const { allTransmittersData, automationFeatures, automationSafetyInputs } = phone.getState().installations;
  const { data, settingsDataForSync } = phone.getState().technician_qiro_key.automationParams;
  return {
    boardUsers: allTransmittersData.transmitters.data[deviceId]?.map(({ name }) => name),
    safetyInputs: automationSafetyInputs.data[deviceId]?.flatMap((held) => held.safetyInputs.map(({ name }) => name)),
    features: automationFeatures.data[deviceId],
    params: data[deviceId],
    settings: settingsDataForSync[deviceId],
    backups: backups.length ? backups.map(({ name }) => name) : undefined,
  };
};
/**
 * toEqual ignores properties that are undefined, so the result of keptOf equals this object
 * exactly when nothing is left under the identifier.
 */
const NOTHING = {};

const PLACE = { description: '', address: 'Feldweg 2', latitude: 50.85, longitude: 6.94, timezone: 'Europe/Berlin' };
/**
 * The identifiers 7 and 70 exist on the phone alone. Tests that upload this gate expect both to be
 * replaced.
 */
const GATE = { id: 7, siteId: 70, name: 'Gate', modelId: 210, categoryId: 7, bvqAddress: 1 };
const madeOnPhone: Installation = {
  ...PLACE,
  id: 70,
  name: 'Mill',
  isLocal: true,
  createdOffline: true,
  devices: [GATE],
};
/**
 * Fills three places under the device identifier 7: the board users and the settings in the store,
 * and one backup as a file. It does not look at the installation, so it serves any test whose
 * installation contains GATE.
 */
const keepDataOfGate = async () => {
  phone.dispatch(
    installationsActions.addTransmittersAct([
      { deviceId: 7, transmitters: [{ code: '00A1', name: 'Tractor', type: 64, position: 0 }] },
    ]),
  );
  phone.dispatch(
    technicianQiroKeyActions.addSettingsDataForSyncAct([{ deviceId: 7, setting: [{ regId: 11, value: 4 }] }]),
  );
  await backupFilesOf(phone.getState()).createBackupFile(7, { id: 1, date: 1, name: 'First', localdeviceId: 7 });
};

// The first upload moves the installation from 70 to the cloud's identifier, and the download then
// renumbers the gate. Whatever was kept under 7 has to be found under the new identifier, with
// nothing left behind under 7.
test("an offline installation is uploaded, downloaded with the cloud's identifiers, and uploaded again", async () => {
  phone.hold(madeOnPhone);
  await keepDataOfGate();
  await phone.joinKey();
  phone.connect(7);
  await phone.dispatch(fetchAutomationErrorsList({ automationId: 7 })).unwrap();
  // Taken before the upload, while the gate is still number 7, to be compared with the list under
  // its new identifier at the end.
  const errors = installationsSelectors.getAutomationErrorsList(phone.getState(), 7);
  phone.leaveKey();
  const uploaded = await phone.dispatch(uploadLocalInstallationData(70)).unwrap();
  const siteId = uploaded?.id ?? 0;
  // The record under 70 must go, or the phone would show the installation twice.
  expect(phone.held(70)).toBeUndefined();
  expect(phone.held(siteId)).toMatchObject({
    name: 'Mill',
    version: inCloud(siteId)?.Version,
    createdOffline: false,
    editedOffline: false,
    deletedOffline: false,
  });
  expect(versionOf(siteId)).toBe(inCloud(siteId)?.Version);

  expect(await phone.dispatch(getLocalInstallationDataById(siteId)).unwrap()).toMatchObject({ name: 'Mill' });
  const [device] = phone.held(siteId)?.devices ?? [];
  expect(device).toMatchObject({ name: 'Gate', siteId, automationClass: 1 });
  // If the identifier stayed 7, the two comparisons of kept data below would prove nothing about
  // the move.
  expect(device.id).not.toBe(7);
  expect(await keptOf(7)).toEqual(NOTHING);
  expect(await keptOf(device.id)).toEqual({
    boardUsers: ['Tractor'],
    safetyInputs: [],
    settings: [{ regId: 11, value: 4 }],
    backups: ['First'],
  });

  // The second upload starts from the downloaded state. It shows that the backup file moved with
  // the device and still reaches the cloud.
  await phone.dispatch(uploadLocalInstallationData(siteId)).unwrap();
  expect(inCloud(siteId)).toMatchObject({ Name: 'Mill', LocalDevices: [{ Backups: [{ Name: 'First' }] }] });
  expect(phone.held(siteId)?.version).toBe(inCloud(siteId)?.Version);

  // The read-only mode shows what was read on site.
  expect(errors).toBeDefined();
  expect(installationsSelectors.getAutomationErrorsList(phone.getState(), device.id)).toEqual(errors);

  // Back on the KEY, the user carries on with the same automation.
  await phone.joinKey();
  // The phone connected as number 7 and does not connect again here, so the connection must have
  // been carried over to the new identifier.
  expect(isConnectedOnSite(phone.getState(), device.id)).toBe(true);
});

/**
 * An object of the store whose keys may be anything, such as device identifiers.
 */
type Held = Record<string, unknown>;

/** All objects in the store with their paths, but no lists */
const objectsIn = (held: unknown, path: string): [string, Held][] =>
  typeof held !== 'object' || held === null || Array.isArray(held)
    ? []
    : [[path, held as Held], ...Object.entries(held).flatMap(([key, value]) => objectsIn(value, `${path}.${key}`))];

/** Everything that the store keeps under a device's identifier */
const recordsOf = (deviceId: number) =>
  Object.fromEntries(
    objectsIn(phone.getState(), 'store')
      // Of the safety inputs, the cloud keeps only the names. Their states are shown on site, and read again there.
      .filter(([path, held]) => deviceId in held && !path.endsWith('automationSafetyInputs.data'))
      .map(([path, held]) => [path, JSON.parse(JSON.stringify(held[deviceId]).replaceAll(String(deviceId), '0'))]),
  );

test('synchronising leaves what the phone has read from a board, until the device is deleted', async () => {
  // The digits must not occur by chance in other values, because recordsOf replaces them wherever
  // they stand. With 7 as the identifier, a value of 70 would become 00, which JSON.parse refuses.
  let id = 54_321;
  let siteId = 70;
  phone.hold({ ...madeOnPhone, devices: [{ ...GATE, id }] });
  await phone.joinKey();
  phone.connect(id);
  // The reads run one after the other over the same connection. outcomeOf hands back a refusal as
  // a value, so a failed read does not stop the test here; a record in the installations state
  // that it leaves empty shows up in the list of empty ones below.
  for (const read of [
    getBoardusers({ automationId: id, data: [] }),
    fetchTransmitterInfo(id),
    fetchAdditionalAutomationInfo(id),
    fetchAutomationFeatures({ automationId: id, isLocalInstallation: true }),
    fetchAutomationCommands(id),
    fetchAutomationErrorsList({ automationId: id }),
    fetchAutomationSafetyInputs(id),
    technicianQiroKeyAsync.fetchAutomationSettings({ automationId: id }),
  ])
    await phone.outcomeOf(read);
  phone.dispatch(
    installationsActions.setPersistentDeviceFlags({ deviceId: id, flags: { showSettingsDisclaimer: true } }),
  );
  phone.leaveKey();
  // The snapshot has 0 in place of the identifier. This is what makes it comparable with the
  // records under each later identifier.
  const before = recordsOf(id);
  // What is not read above is not compared below. Only records that no local installation keeps may be empty here.
  const empty = objectsIn(phone.getState().installations, '').filter(([, held]) => !Object.keys(held).length);
  // The paths start with a dot because the walk begins with an empty path, and they come in the
  // order of the store. A new record that is kept by device and stays empty fails here until it is
  // either read above or added to this list.
  expect(empty.map(([path]) => path)).toEqual([
    '.deviceModels.configurationObjects',
    '.installationsDevicesStatus.allStatus',
    '.standaloneAutomationsStateGeneral.states',
    '.additionalGatewayInfo.data',
    '.sharedUsersOnDevice',
    '.addAccessory.accessory',
  ]);

  // Reads siteId at the time of the call, so it follows the new identifier after an upload. The
  // result is the identifier of the first device, or 0 when there is none.
  const download = async () => {
    await phone.dispatch(getLocalInstallationDataById(siteId)).unwrap();
    return phone.held(siteId)?.devices?.[0]?.id ?? 0;
  };
  // The first round uploads an installation that the cloud does not know yet, the second one that
  // it has already numbered. The devices get new identifiers both times, so the data move twice
  // and must arrive complete.
  for (const _ of ['first', 'second']) {
    siteId = (await phone.dispatch(uploadLocalInstallationData(siteId)).unwrap())?.id ?? 0;
    const previousId = id;
    id = await download();
    expect(id).not.toBe(previousId);
    expect(recordsOf(id)).toEqual(before);
    // Records left under the old identifier would stay in the store with no device that they
    // belong to.
    expect(recordsOf(previousId)).toEqual({});
  }

  // Somebody else renames the installation, adds a gate with an upload, which renumbers the devices, and deletes all.
  const [inUse] = inCloud(siteId)?.LocalDevices ?? [];
  // The new version makes this a change from elsewhere, but the devices keep their identifiers.
  // The data must therefore stay where they are.
  Object.assign(inCloud(siteId) ?? {}, { Version: 'b1', Name: 'Old mill' });
  expect(await download()).toBe(id);
  expect(recordsOf(id)).toEqual(before);
  // Both entries are copies of the gate in use and differ in identifier and name. The renamed copy
  // stands first, so matching by position would give the records to 801, whereas they belong to
  // 802, which kept the name.
  const LocalDevices = [
    { ...inUse, Id: 801, Name: 'Yard gate' },
    { ...inUse, Id: 802 },
  ];
  Object.assign(inCloud(siteId) ?? {}, { Version: 'b2', LocalDevices });
  await download();
  expect(recordsOf(802)).toEqual(before);
  expect(recordsOf(id)).toEqual({});
  // Set by hand, since download returns the first device, which is 801 here.
  id = 802;
  // With no devices left in the cloud, the download has to clear what the phone read from the
  // board as well.
  Object.assign(inCloud(siteId) ?? {}, { Version: 'b3', LocalDevices: [] });
  await download();
  expect(recordsOf(id)).toEqual({});
});

// The board users are read once, as number 7, and must still count as read after the gate has been
// renumbered. Otherwise the deletion would have to fetch the list from the board first.
test('after an upload of own work, a deletion on the board does not read the whole list again', async () => {
  phone.hold(madeOnPhone);
  const board = await phone.joinKey();
  phone.connect(7);
  await phone.dispatch(getBoardusers({ automationId: 7, data: [] })).unwrap();
  phone.leaveKey();
  const { id: siteId = 0 } = (await phone.dispatch(uploadLocalInstallationData(70)).unwrap()) ?? {};
  await phone.dispatch(getLocalInstallationDataById(siteId)).unwrap();

  const [{ id: automationId }] = phone.held(siteId)?.devices ?? [];
  // Looked up under the new identifier, so this already needs the list to have moved with the
  // device.
  const [tractor] = installationsSelectors.getTransmitters(phone.getState(), automationId);
  await phone.joinKey();
  phone.connect(automationId);
  // Forgets the calls made while joining and connecting, so that the last check sees those of the
  // deletion alone.
  phone.world.boardLink.received.length = 0;
  await phone.dispatch(deleteTransmitter(tractor)).unwrap();
  expect(board.boardUsers).toEqual([]);
  expect(phone.world.boardLink.received.map(({ call }) => call)).not.toContain('getBoardUsers');
});

test('a device that was uploaded can be deleted on the phone although the download after it failed', async () => {
  // The tree holds the gate a second time beside the flat list of devices. Both must agree on the
  // device for the deletion to find it.
  const devicesTree = { Id: 0, Children: [{ Id: 7, SiteId: 70, ParentId: 70 }] };
  phone.hold({ ...madeOnPhone, devicesTree });
  const { id = 0 } = (await phone.dispatch(uploadLocalInstallationData(70)).unwrap()) ?? {};
  // Set after the upload has finished, so the refusal meets the download. The phone then knows the
  // new installation but has not received its devices from the cloud.
  phone.cloud.faults.refuseNext('/v1/local', 53, 'invalid parameter');
  await phone.dispatch(getLocalInstallationDataById(id));
  phone.sent.length = 0;

  const [device] = phone.held(id)?.devicesTree?.Children ?? [];
  await phone.dispatch(deleteDevice({ device, isTechnician: true }));
  expect(phone.sent).toEqual([]);
  phone.dispatch(installationsActions.deleteDeviceAct(device));
  // The device must be gone from the list and from the tree, and the mark tells the next upload
  // that there is something to send.
  expect(phone.held(id)).toMatchObject({ devices: [], devicesTree: { Children: [] }, editedOffline: true });
});

test('a refused upload leaves the installation on the phone unchanged', async () => {
  phone.hold(madeOnPhone);
  phone.cloud.faults.refuseNext('/v1/local', 53, 'invalid parameter');
  expect(await phone.outcomeOf(uploadLocalInstallationData(70))).toEqual({ message: 'invalid parameter', code: 53 });
  // Compares the whole record: neither a new identifier nor a changed flag may remain from the
  // attempt, so the user can simply try again.
  expect(phone.held(70)).toEqual(madeOnPhone);
});

test('a download replaces everything that the phone has stored of the same devices', async () => {
  const download = () => phone.dispatch(getLocalInstallationDataById(201)).unwrap();
  await download();
  const downloaded = await keptOf(2001);
  expect(downloaded).toEqual({
    boardUsers: ['Tractor'],
    safetyInputs: ['Photocell', 'Edge'],
    settings: [{ regId: 11, value: 3 }],
    backups: ['After the repair'],
  });

  // Three things now differ from the cloud: an additional backup on the phone, a newer version in
  // the cloud and the mark for own changes. The download must settle all of them in favour of the
  // cloud.
  await backupFilesOf(phone.getState()).createBackupFile(2001, { id: 5, date: 5, name: 'Of yesterday' });
  Object.assign(inCloud(201) ?? {}, { Version: 'a420' });
  phone.dispatch(installationsActions.setEditedOfflineInLocalInstallation({ siteId: 201 }));
  await download();
  // The backup 'Of yesterday' is gone. This differs from a download after a logout, tested below,
  // which keeps backups made since the login.
  expect(await keptOf(2001)).toEqual(downloaded);
  expect(phone.heldIds()).toEqual([201]);
  expect(phone.held(201)).toMatchObject({ version: 'a420', localUserId: 302, editedOffline: false });
});

test.each([
  { event: 'a logout', action: authActions.logoutOffline(), message: 'SESSION ENDED' },
  {
    event: 'a deletion',
    action: installationsActions.deleteInstallationAct(201),
    message: 'No installation with siteId 201',
  },
])('$event during the download of an installation discards what was downloaded', async ({ action, message }) => {
  await phone.dispatch(getLocalInstallationDataById(201)).unwrap();
  // The first download stored data under 2001. With a new identifier in the cloud, whatever
  // appears under 2002 can come only from the second one.
  Object.assign(inCloud(201)?.LocalDevices?.[0] ?? {}, { Id: 2002 });
  // The download renames files while it stores backups, so the event strikes in the middle of it,
  // after the data have arrived and before they are all in place.
  jest.spyOn(files, 'rename').mockImplementation(async () => void phone.dispatch(action));
  expect(await phone.outcomeOf(getLocalInstallationDataById(201))).toEqual({ message });
  expect(await keptOf(2002)).toEqual(NOTHING);
  expect(phone.heldIds()).toEqual([]);
});

test('automations that are downloaded before the catalogue of models still get their class and board', async () => {
  // This phone starts without fetching the catalogue, unlike the one from beforeEach.
  await phone.stop();
  phone = await startTestPhone();
  await phone.dispatch(getLocalInstallationDataById(201)).unwrap();
  expect(phone.held(201)?.devices?.[0]).toMatchObject({ automationClass: 1, automationBoardId: expect.any(Number) });
});

// The phone holds contact 302 as a mere number at this point. An upload that looked it up in the
// empty address book and sent nothing would remove the customer from the installation.
test("an upload before the address book is fetched keeps the installation's contact in the cloud", async () => {
  await phone.dispatch(getLocalInstallationDataById(201)).unwrap();
  await phone.dispatch(uploadLocalInstallationData(201)).unwrap();
  expect(inCloud(201)?.LocaluserId).toBe(302);

  // From here on, the phone has one contact of several.
  const Version = authSelectors.getLocalUsersVersionFromCloud(phone.getState())?.version ?? '';
  const payload = { FirstName: 'Ida', LastName: 'Roth', Email: '', Phone: '', Address: '', Version };
  await phone.dispatch(authAsync.createContact({ payload, onlyOnlineMode: false })).unwrap();
  // One contact is now known, but it is not 302. An address book that is not empty must not be
  // taken for a complete one.
  expect(authSelectors.getContacts(phone.getState())).toHaveLength(1);
  await phone.dispatch(uploadLocalInstallationData(201)).unwrap();
  expect(inCloud(201)?.LocaluserId).toBe(302);
});

test('a backup that cannot be written fails the download, and no upload removes it from the cloud', async () => {
  await phone.dispatch(getLocalInstallationDataById(201)).unwrap();
  // Rejects a single write. The download at the end of the test therefore succeeds again.
  jest.spyOn(files, 'write').mockRejectedValueOnce(new Error('The disk is full'));
  expect(await phone.outcomeOf(getLocalInstallationDataById(201))).toEqual({ message: 'ERROR ON WRITE BACKUP FILE' });
  expect(phone.held(201)).toMatchObject({ name: 'Schmitz Farm' });

  // The phone lacks the backup, so an accepted upload would replace the cloud's list with a
  // shorter one. The refusal carries the same code, 330, that a request with an outdated version
  // gets in the tests below.
  expect(await phone.outcomeOf(uploadLocalInstallationData(201))).toMatchObject({ code: 330 });
  expect(inCloud(201)?.LocalDevices?.[0].Backups).toHaveLength(1);

  await phone.dispatch(getLocalInstallationDataById(201)).unwrap();
  expect(phone.held(201)?.version).toBe(versionOf(201));
});

// In the second case another installation already holds a device 2001, so the downloaded one
// cannot keep that number on the phone. The backups have to be found under the number that it gets
// instead.
test.each([
  { device: 'under its own identifier', others: [] },
  {
    device: 'under another identifier',
    others: [{ id: 70, name: 'Mill', isLocal: true, createdOffline: true, devices: [{ id: 2001, siteId: 70 }] }],
  },
])('after a logout backups of a device $device are fetched again, and newer ones kept', async ({ others }) => {
  phone.hold(...(others as Installation[]));
  await phone.dispatch(getLocalInstallationDataById(201)).unwrap();
  const deviceId = Number(phone.held(201)?.devices?.[0].id);
  const { dispatch, getState } = phone;
  // The function takes the context of an operation and not an action. A small thunk is dispatched
  // to get hold of the extra argument that completes this context.
  await dispatch((_, __, extra) => deleteSynchronisedFiles({ dispatch, getState, extra } as OperationContext));
  // The installation itself stays, but without a version, which marks its files as missing until
  // the next download.
  expect([phone.held(201)?.version, await backupFilesOf(getState()).getBackups(deviceId)]).toEqual([undefined, []]);

  dispatch(loginStarted());
  // Made before the backups are fetched again. The download must add the cloud's backup beside it,
  // and the upload must then send both.
  const backup = { id: Date.now(), date: Date.now(), name: 'Since the login' };
  await dispatch(installationsAsync.createLocalBackup({ deviceId, backup })).unwrap();
  await dispatch(getLocalInstallationDataById(201)).unwrap();
  await dispatch(uploadLocalInstallationData(201)).unwrap();
  expect(inCloud(201)?.LocalDevices?.[0].Backups).toMatchObject([{ Name: 'After the repair' }, { Name: backup.name }]);
});

// The time of a backup is part of its file name, as BACKUP further down shows. Two equal or
// missing dates could thus lead to the same file, and one backup would overwrite the other.
test('backups without a date, or with the same date, are kept on the phone and in the cloud', async () => {
  const { dispatch, getState } = phone;
  const [device] = inCloud(201)?.LocalDevices ?? [];
  const [{ CreatedAt, ...undated }] = device.Backups;
  // Backups 0 and 1 share a date, 2 has no date at all, and 3 has null. The names tell them apart
  // at the end.
  const backups = [{ CreatedAt }, { CreatedAt }, {}, { CreatedAt: null }];
  Object.assign(device, { Backups: backups.map((date, place) => ({ ...undated, ...date, Name: `Backup ${place}` })) });

  await dispatch(getLocalInstallationDataById(201)).unwrap();
  await dispatch((_, __, extra) => deleteSynchronisedFiles({ dispatch, getState, extra } as OperationContext));
  dispatch(loginStarted());
  await dispatch(getLocalInstallationDataById(201)).unwrap();
  await dispatch(uploadLocalInstallationData(201)).unwrap();
  const names = inCloud(201)?.LocalDevices?.[0].Backups.map(({ Name }) => Name);
  // Sorted because the order in which they return does not matter here, just that all four do.
  expect(names?.sort()).toEqual(['Backup 0', 'Backup 1', 'Backup 2', 'Backup 3']);
});

test('after a logout a new name and a deletion reach the cloud at once, and backups are still downloaded', async () => {
  const { dispatch, getState } = phone;
  for (const siteId of [201, 202]) await dispatch(getLocalInstallationDataById(siteId)).unwrap();
  await dispatch((_, __, extra) => deleteSynchronisedFiles({ dispatch, getState, extra } as OperationContext));
  dispatch(loginStarted());

  // After the logout the phone holds no version, so an empty one is sent, and the cloud must
  // accept it.
  const payload = { ...toSiteRequest({ ...PLACE, name: 'Barn' }), Version: '' };
  await dispatch(editLocalInstallation({ siteId: 201, payload })).unwrap();
  await dispatch(deleteLocalInstallation({ siteId: 202, version: '' })).unwrap();
  expect([inCloud(201)?.Name, inCloud(202)]).toEqual(['Barn', undefined]);
  // The accepted edit gives the installation a version again, yet its backups are still missing.
  // It has to remain listed as outdated, or nothing would download them.
  expect(getOutdatedSites(getState())).toMatchObject([{ siteId: 201 }]);

  await dispatch(getLocalInstallationDataById(201)).unwrap();
  expect(await keptOf(2001)).toMatchObject({ backups: ['After the repair'] });
  expect(getOutdatedSites(getState())).toEqual([]);
});

describe('an upload', () => {
  // The path contains the device's identifier and the time of the backup in milliseconds. Date.UTC
  // counts months from 0, so 9 is October.
  const BACKUP = `users/prod.1/backups/2001/backup.${Date.UTC(2025, 9, 6, 7, 29)}.json`;
  const upload = () => phone.dispatch(uploadLocalInstallationData(201)).unwrap();
  // Leaves out the identifier, because an upload gives the device a new one even when its data are
  // unchanged.
  const gateInCloud = () => {
    const [{ Backups, Boardusers, Safetyinputs, Settings }] = inCloud(201)?.LocalDevices ?? [];
    return { Backups, Boardusers, Safetyinputs, Settings };
  };
  beforeEach(() => phone.dispatch(getLocalInstallationDataById(201)).unwrap());

  // In the second case there is no download after the upload. The cloud has renumbered the device,
  // while the phone still keeps its data under 2001 and has to match the two.
  describe.each([
    { when: 'after a download', before: async () => {} },
    { when: 'after an upload that gave the devices new identifiers', before: upload },
  ])('$when', ({ before }) => {
    test.each([
      { lost: 'a backup file has vanished', lose: () => files.delete(BACKUP) },
      { lost: 'a backup file is damaged', lose: () => files.write(BACKUP, '{"id":') },
      { lost: 'the store has lost the data of the board', lose: () => forgetLocalDevice(2001, phone) },
    ])('removes nothing from the cloud when $lost', async ({ lose }) => {
      await before();
      // Taken after the preparation and before the loss, which makes it the state that both sides
      // must return to.
      const [kept, gate] = [await keptOf(2001), gateInCloud()];
      await lose();
      await upload();
      expect(gateInCloud()).toEqual(gate);
      // The upload does more than spare the cloud's data: what the phone had lost is back under
      // 2001 afterwards.
      expect(await keptOf(2001)).toEqual(kept);
    });
  });

  // The counterpart to the losses above. Here the data are missing because the user deleted them,
  // so the upload must remove them from the cloud too.
  test('removes the backups and board users that the user has deleted, without a download', async () => {
    const [{ id: backupId }] = await backupFilesOf(phone.getState()).getBackups(2001);
    await phone.dispatch(installationsAsync.deleteLocalBackup({ deviceId: 2001, backupId })).unwrap();
    // The finished action is dispatched directly, which records the deletion in the store without
    // a connection to a board.
    phone.dispatch(installationsAsync.deleteAllTransmitters.fulfilled(2001, '', { automationId: 2001 }));
    phone.sent.length = 0;
    await upload();
    expect(gateInCloud()).toMatchObject({ Backups: [], Boardusers: [] });
    // A single request, the upload itself. A deletion that the phone knows about needs no look at
    // the cloud's data first.
    expect(phone.sent).toHaveLength(1);
  });
});

test('a backup whose file cannot be deleted fails the deletion, and marks nothing for upload', async () => {
  await phone.dispatch(getLocalInstallationDataById(201)).unwrap();
  const backups = backupFilesOf(phone.getState());
  const [backup] = await backups.getBackups(2001);
  // A second backup with a neighbouring identifier shows at the end that the deletion hits just
  // the one that was asked for.
  const other = { ...backup, id: backup.id + 1 };
  await backups.createBackupFile(2001, other);
  const remove = () => phone.outcomeOf(installationsAsync.deleteLocalBackup({ deviceId: 2001, backupId: backup.id }));
  jest.spyOn(files, 'delete').mockRejectedValueOnce(new Error('I/O'));
  expect(await remove()).toEqual({ message: 'ERROR ON WRITE BACKUP FILE' });
  // Were the installation marked now, the next upload would treat a backup as deleted that is
  // still on the phone.
  expect(phone.held(201)?.editedOffline).toBe(false);

  expect(await remove()).toBeUndefined();
  expect(phone.held(201)?.editedOffline).toBe(true);
  expect(await backups.getBackups(2001)).toEqual([other]);
});

describe('the new name of a local installation', () => {
  // An empty version is the default, which suffices where no request is sent.
  const rename = (siteId: number, Version = '') =>
    phone.dispatch(
      editLocalInstallation({ siteId, payload: { ...toSiteRequest({ ...PLACE, name: 'Barn' }), Version } }),
    );
  const fromCloud: Installation = {
    ...madeOnPhone,
    id: 201,
    version: 'a41f',
    updatedAt: 'then',
    createdOffline: false,
  };

  // In the last case the phone is online but already holds changes of its own. The name joins them
  // and waits for the upload. For the installation that was never uploaded, version and updatedAt
  // are both undefined in the result.
  test.each([
    { label: 'without a network', place: 'offline', held: fromCloud },
    { label: 'on site', place: 'on a pocket device', held: fromCloud },
    { label: 'before the first upload', place: 'online', held: madeOnPhone },
    { label: 'while other changes wait for the upload', place: 'online', held: { ...fromCloud, editedOffline: true } },
  ] as const)('is only in the store $label', async ({ place, held }) => {
    phone.hold(held);
    phone.goTo(place);
    const { version, updatedAt } = held;
    expect(await rename(held.id).unwrap()).toEqual({ version, updatedAt });
    expect(phone.held(held.id)).toEqual({ ...held, name: 'Barn', editedOffline: true });
    expect(phone.sent).toEqual([]);
  });

  test('is sent to the cloud at once when the phone is online', async () => {
    phone.hold(fromCloud);
    const { version } = await rename(201, 'a41f').unwrap();
    expect(inCloud(201)).toMatchObject({ Name: 'Barn', Version: version });
    // There is no mark for own changes, because the cloud has the name already. The version from
    // its answer is taken over in the installation and, as checked next, in the remembered list,
    // so the phone's own edit does not look like somebody else's.
    expect(phone.held(201)).toEqual({ ...fromCloud, name: 'Barn', version, updatedAt: expect.any(String) });
    expect(versionOf(201)).toBe(version);
  });
});

describe('a local installation that was changed on another phone', () => {
  const theirs = { Name: 'Theirs', Description: 'Two barns' };
  // This and the next two are functions because each request is built twice. The second attempt
  // must read the version that was fetched after the refusal.
  const version = () => phone.held(201)?.version ?? '';
  // What the phone holds overrides PLACE, and the new name overrides both. On the second attempt
  // the description is thus 'Two barns', and the edit does not undo the other phone's change to
  // it.
  const place = () => toSiteRequest({ ...PLACE, ...phone.held(201), name: 'Barn' });
  const association = () => ({ LocalsiteId: 201, LocaluserId: 301, Version: version() });
  beforeEach(async () => {
    await phone.dispatch(getLocalInstallationDataById(201)).unwrap();
    const site = inCloud(201);
    if (site) changeFromOtherPhone(phone.cloud, site, theirs);
  });

  test.each([
    {
      label: 'an edit',
      run: () => editLocalInstallation({ siteId: 201, payload: { ...place(), Version: version() } }),
      result: { Name: 'Barn', Description: 'Two barns' },
    },
    {
      label: 'the association of a customer',
      run: () => installationsAsync.associateContactToInstallation({ payload: association(), isLocal: true }),
      result: { ...theirs, LocaluserId: 301 },
    },
    {
      label: 'the removal of its customer',
      run: () => installationsAsync.removeAssociateContactToInstallation(201),
      result: { ...theirs, LocaluserId: undefined },
    },
    {
      label: 'its deletion',
      run: () => deleteLocalInstallation({ siteId: 201, version: version() }),
      result: undefined,
    },
  ])('refuses $label once, and is fetched for the next try', async ({ run, result }) => {
    expect(await phone.outcomeOf(run())).toMatchObject({ code: 330 });
    // The refusal alone has brought the other phone's state into the store, with no separate
    // download by the test.
    expect(phone.held(201)).toMatchObject({ name: 'Theirs', description: 'Two barns' });
    await phone.outcomeOf(run());
    if (result) expect(inCloud(201)).toMatchObject(result);
    else expect(inCloud(201)).toBeUndefined();
  });

  // After a refusal the phone normally fetches the installation. It must not do so over a change
  // that the user made in the meantime.
  test('keeps what was changed on this phone while the refused request was under way', async () => {
    phone.cloud.faults.delayNext('/local/sites/201', 60_000);
    const outcome = phone.outcomeOf(installationsAsync.removeAssociateContactToInstallation(201));
    // The change has to fall between sending and answer, so the test waits until the request has
    // run into the delay. Only then is the store changed and the clock moved on.
    await until(phone.cloud.faults.haveMet);
    phone.dispatch(installationsActions.setEditedOfflineInLocalInstallation({ siteId: 201 }));
    phone.world.clock.advance(60_000);
    expect(await outcome).toMatchObject({ code: 330 });
    // The name is still the old one and not 'Theirs', and the mark survives, so the user's change
    // is still there to be uploaded.
    expect(phone.held(201)).toMatchObject({ name: 'Schmitz Farm', editedOffline: true });
  });
});

describe('a deletion', () => {
  const other = { id: 1, name: 'Other' };
  const fromCloud: Installation = { ...madeOnPhone, id: 201, version: 'a41f', createdOffline: false };

  // The network makes no difference here: the cloud has no such installation, so it is removed
  // from the phone at once along with the data of its devices.
  test.each([
    { place: 'offline', held: madeOnPhone },
    { place: 'online', held: madeOnPhone },
  ] as const)('$place of an installation that was never uploaded sends no request', async ({ place, held }) => {
    phone.hold(held, other);
    await keepDataOfGate();
    phone.goTo(place);
    await phone.dispatch(deleteLocalInstallation({ siteId: 70, version: '' })).unwrap();
    expect(phone.heldIds()).toEqual([1]);
    expect(await keptOf(7)).toEqual(NOTHING);
    expect(phone.sent).toEqual([]);
  });

  test('waits for a network, then removes the installation from the phone and the cloud', async () => {
    phone.hold(fromCloud, other);
    await keepDataOfGate();
    const { backups } = await keptOf(7);
    phone.goTo('offline');
    // Offline the operation succeeds as well, but it just marks the installation. The record and
    // its data stay until the cloud has confirmed.
    await phone.dispatch(deleteLocalInstallation({ siteId: 201, version: 'a41f' })).unwrap();
    expect(phone.heldIds()).toEqual([1, 201]);
    expect(phone.held(201)).toEqual({ ...fromCloud, deletedOffline: true });
    expect(phone.sent).toEqual([]);

    phone.goTo('online');
    // An outdated version is refused and must cost nothing on the phone. The payload is read
    // directly, since unwrap would throw.
    const refused = await phone.dispatch(deleteLocalInstallation({ siteId: 201, version: 'old' }));
    expect(refused.payload).toMatchObject({ code: 330 });
    expect(phone.heldIds()).toEqual([1, 201]);
    expect(await keptOf(7)).toMatchObject({ backups });

    await phone.dispatch(deleteLocalInstallation({ siteId: 201, version: 'a41f' })).unwrap();
    expect(phone.heldIds()).toEqual([1]);
    expect(inCloud(201)).toBeUndefined();
    expect(versions()?.map(({ siteId }) => siteId)).toEqual([202]);
    expect(await keptOf(7)).toEqual(NOTHING);
  });

  test('whose answer was lost succeeds when it is repeated', async () => {
    phone.hold(fromCloud, other);
    const remove = () => phone.dispatch(deleteLocalInstallation({ siteId: 201, version: 'a41f' }));
    // The cloud carries out the deletion, but the phone does not learn of it. On the second
    // attempt the installation is already missing there, which must count as success, or it could
    // not be removed from the phone any more.
    phone.cloud.faults.loseAnswerTo('/local/sites/201');
    expect(deleteLocalInstallation.rejected.match(await remove())).toBe(true);
    expect(deleteLocalInstallation.fulfilled.match(await remove())).toBe(true);
    expect(phone.heldIds()).toEqual([1]);
  });

  // Unlike the deletion of an installation, this does not go to the cloud even when online. The
  // shorter list of devices travels with the next upload.
  test('of a device sends no request, and marks its installation for upload', async () => {
    phone.hold(fromCloud);
    await keepDataOfGate();
    const device = { Id: 7, SiteId: 201 };
    expect(await phone.dispatch(deleteDevice({ device, isTechnician: true })).unwrap()).toBe(7);
    expect(phone.held(201)).toMatchObject({ ...fromCloud, devices: [], editedOffline: true });
    expect(await keptOf(7)).toEqual(NOTHING);
    expect(phone.sent).toEqual([]);
  });
});

test('the fetched list replaces the uploaded local installations, or only the requested ones', async () => {
  // Three kinds side by side: 1 is not local, 70 has not been uploaded yet, and 71 counts as
  // uploaded although the cloud does not have it.
  phone.hold({ id: 1, name: 'Of the cloud' }, madeOnPhone, { ...madeOnPhone, id: 71, createdOffline: false });
  await phone.dispatch(fetchLocalInstallationsList({ sites: [202] })).unwrap();
  expect(phone.heldIds()).toEqual([1, 70, 71, 202]);

  // An empty list of sites asks for all of them. Then 71 goes, because the cloud does not know it,
  // while 70 stays, because the phone holds its only copy.
  const { removeAll, data } = await phone.dispatch(fetchLocalInstallationsList({ sites: [] })).unwrap();
  expect(phone.heldIds()).toEqual([1, 201, 202, 70]);
  expect(removeAll).toBe(true);
  expect(versions()).toEqual(data.localSiteVersion);
});

// Creation alone sends the place but leaves the devices as they are: the gate keeps its identifier
// 7, and just its siteId follows the new number.
test('an offline installation gets its identifier and version when it is created in the cloud', async () => {
  phone.hold(madeOnPhone);
  const { siteId } = await phone.dispatch(createLocalInstallation(70)).unwrap();
  expect(inCloud(siteId)).toMatchObject({ Name: 'Mill', Address: 'Feldweg 2' });
  expect(phone.held(siteId)).toMatchObject({
    version: versionOf(siteId),
    createdOffline: false,
    devices: [{ ...GATE, siteId }],
  });
});

const change = { ...toSiteRequest({ name: 'Barn' }), Version: '' };
// Installation 1 is held but not local, and 9 is not held at all. The texts are compared exactly,
// including the two spaces before the number in the first two.
test.each([
  { run: () => createLocalInstallation(1), text: 'Installation with siteId  1 is not local' },
  { run: () => uploadLocalInstallationData(1), text: 'Installation with siteId  1 is not local' },
  { run: () => editLocalInstallation({ siteId: 1, payload: change }), text: 'Installation with siteId 1 is not local' },
  { run: () => deleteLocalInstallation({ siteId: 1, version: '' }), text: 'Installation with siteId 1 is not local' },
  { run: () => uploadLocalInstallationData(9), text: 'No installation with siteId 9' },
])('an operation for local installations is refused with "$text"', async ({ run, text }) => {
  phone.hold({ id: 1, name: 'Of the cloud' });
  expect(await phone.outcomeOf(run())).toEqual({ message: text });
  // The refusal has to come before any request, as the cloud might otherwise act on an
  // installation of another kind.
  expect(phone.sent).toEqual([]);
});

test('the local data of the older app are migrated in the cloud', async () => {
  // The phone from beforeEach is replaced by one with another account, whose data still await the
  // migration. The second check must then find nothing more to migrate.
  await phone.stop();
  phone = await startTestPhone('marco@example.com');
  expect(await phone.dispatch(checkLocalDataToMigrate()).unwrap()).toBe(true);
  expect(await phone.dispatch(startLocalDataMigration()).unwrap()).toBe(true);
  expect(await phone.dispatch(checkLocalDataToMigrate()).unwrap()).toBe(false);
});
