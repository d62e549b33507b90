/*
 * Runs the real engine on a test phone against a simulated cloud and checks toasts, statuses,
 * requests and the data on both sides. The start helper builds a fresh phone and engine and waits
 * for the first run; afterEach stops both. Tests then make offline changes, arrange faults in the
 * cloud, and wait for the next end state. The variables below are shared, so a test must not read
 * them before start has filled them.
 */
import { changeFromOtherPhone, deleteFromOtherPhone } from '../../../simulator/cloud/otherPhone';
import { authActions, authAsync, authSelectors } from '../../account';
import { settingsActions } from '../../app/settings';
import { LocalDataSyncState } from '../../domain/enumerations/localData';
import { installationsActions } from '../../domain/installations';
import type { Installation } from '../../domain/records/installations';
import { files } from '../../platform/files';
import { keyValueStorage } from '../../platform/keyValueStorage';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { backupFilesOf } from '../files/backupFiles';
import { installationsAsync } from '../installations';
import { toSiteRequest } from '../installations/siteRequest';
import { getStatusList } from './statusList';
import { createSyncEngine, type SyncEngine } from './syncEngine';
import { isEndState, SyncState } from './syncState';

// The delays of the banner and of the start would only make the tests slow.
jest.mock('./syncState', () => ({
  ...jest.requireActual('./syncState'),
  DELAY_TO_START_SYNC_DEFAULT: 0,
  DELAY_TO_SHOW_COMPLETED_SYNC_MESSAGE: 0,
}));

let phone: TestPhone;
let engine: SyncEngine;
let stopEngine: () => void;
let toasts: string[];
let states: SyncState[];
let messages: string[];

/**
 * Looks at once and then every 2 ms. A condition that already holds resolves without waiting, so
 * whatever is awaited must have begun before the call.
 */
const until = (holds: () => unknown) =>
  new Promise<void>((resolve) => {
    const look = () => (holds() ? resolve() : void setTimeout(look, 2));
    look();
  });
const untilEnd = () => until(() => isEndState(engine.fields().currentSyncState));

/** Starts the engine and waits for the end of its first run. */
const start = async (username?: string, prepare = () => {}) => {
  // Files of the previous test would otherwise be found by the new phone.
  await files.delete('users');
  phone = await startTestPhone(username);
  // Faults for the first run have to be arranged here, after the cloud exists and before the
  // engine starts.
  prepare();
  // The seed of messages keeps an empty first message from being recorded as a change.
  [toasts, states, messages] = [[], [], ['']];
  engine = createSyncEngine(phone.store, (problem, name) => toasts.push(name ? `${problem} ${name}` : problem));
  engine.subscribe(() => {
    const { currentSyncState, localDataSyncMessage } = engine.fields();
    // Subscribers also hear of other fields, so a state is recorded only when it differs from the
    // last one.
    if (states.at(-1) !== currentSyncState) states.push(currentSyncState);
    if (messages.at(-1) !== localDataSyncMessage) messages.push(localDataSyncMessage);
  });
  stopEngine = engine.start();
  // The engine runs only with this data loaded and a user logged in, so both are dispatched by
  // hand.
  phone.dispatch(authAsync.fetchDataForElaboration.fulfilled(undefined, '', true));
  phone.dispatch(authActions.setIsLoggedIn(true));
  await untilEnd();
};
afterEach(() => {
  jest.restoreAllMocks();
  stopEngine();
  return phone.stop();
});

/**
 * Does the work without a network and forgets the requests recorded so far, so that uploads() then
 * counts what follows the reconnection. Going online starts a run by itself; the tests just wait
 * for its end.
 */
const offline = async (work: () => unknown) => {
  phone.goTo('offline');
  await work();
  phone.sent.length = 0;
  phone.goTo('online');
};
/**
 * Relies on the command leaving the end state before it returns. Otherwise untilEnd would be
 * content with the end of the previous run.
 */
const runAgain = () => {
  engine.commands.onRestartLocalDataSyncProcess(true);
  return untilEnd();
};

/**
 * Lists what is not OK, such as "Mill PENDING" for an installation or "AddressBook ERROR" for a
 * row without a siteName.
 */
const statuses = () =>
  getStatusList(phone.getState(), engine.fields())
    .filter(({ status }) => status !== LocalDataSyncState.OK)
    .map(({ siteName, type, status }) => `${siteName ?? type} ${LocalDataSyncState[status]}`);
const inCloud = (name: string) => phone.cloud.localSites.filter(({ Name }) => Name === name);
/**
 * Read anew at each call, because the tests compare the cloud's installation before and after a
 * change.
 */
const farm = () => phone.cloud.localSites[0];
const uploads = () => phone.sent.filter((request) => request.startsWith('post'));
/**
 * Sets the mark without changing data, which is enough to make the installation due for upload.
 */
const markAsEdited = (siteId: number) =>
  phone.dispatch(installationsActions.setEditedOfflineInLocalInstallation({ siteId }));

/**
 * Its identifier is one of the phone's own. The tests look for the uploaded installation by name.
 */
const MILL: Installation = { id: 70, name: 'Mill', isLocal: true, createdOffline: true };
const addContact = async (FirstName: string) => {
  const payload = { FirstName, LastName: 'Kern', Email: '', Phone: '', Address: '', Version: '' };
  const { localUserId } = await phone.dispatch(authAsync.createContact({ payload, onlyOnlineMode: false })).unwrap();
  // The identifier of a contact made offline is the current time, so the next one must be made later.
  await until(() => Date.now() > localUserId);
  return localUserId;
};

// The expected states hold 12 as often as the user has local installations: twice for 201 and 202,
// once for the others.
test.each([
  {
    user: 'tina@example.com',
    sites: [201, 202],
    passed: [-2, -1, 0, 1, 5, 6, 7, 8, 10, 11, 12, 11, 12, 11, 13, 16, 17, 19, 20, 22, 23, 25],
    banners: 2,
  },
  {
    user: 'otto@example.com',
    sites: [203],
    passed: [-2, -1, 0, 1, 5, 6, 7, 10, 11, 12, 11, 13, 16, 19, 20, 22, 23, 25],
    banners: 2,
  },
  {
    user: 'marco@example.com',
    sites: [204],
    passed: [-2, -1, 0, 1, 3, 5, 6, 7, 8, 10, 11, 12, 11, 13, 16, 17, 19, 20, 22, 23, 25],
    banners: 4,
  },
])('the first run of $user downloads the local installations', async ({ user, sites, passed, banners }) => {
  await start(user);
  expect(states).toEqual(passed);
  expect(phone.heldIds()).toEqual(sites);
  expect(messages.filter(Boolean)).toHaveLength(banners);
  expect([toasts, statuses()]).toEqual([[], []]);
});

// The refusal hits one request, so the second run finds a healthy cloud. The list of toasts is not
// cleared in between, hence the same value of told at the end shows that no further toast came.
test.each([
  { path: '/local/migrate', told: ['CHECK_LOCAL_DATA_TO_MIGRATE'], shown: [] },
  {
    path: '/data/versions',
    told: ['GENERIC_SYNC'],
    shown: ['AddressBook GETVERSION_ERROR', 'Template GETVERSION_ERROR', 'BoardusersList GETVERSION_ERROR'],
  },
  { path: '/local/users', told: ['LOCAL_USERS_SYNC'], shown: ['AddressBook ERROR'] },
  { path: '/local/sites/201', told: ['LOCAL_SITE_SYNC'], shown: [expect.stringMatching(/ OUTDATED$/)] },
  { path: '/devices/templates', told: ['TEMPLATES_SYNC'], shown: ['Template ERROR'] },
  { path: '/devices/boardusers', told: ['BOARDUSERS_LISTS_SYNC'], shown: ['BoardusersList ERROR'] },
])('a refusal of $path shows a toast, and the next run succeeds', async ({ path, told, shown }) => {
  await start(undefined, () => phone.cloud.faults.refuseNext(path, 70, 'server error', 500));
  expect(engine.fields().currentSyncState).toBe(SyncState.SYNC_WITH_ERROR);
  expect([toasts, statuses()]).toEqual([told, shown]);
  // A failed list or a failed download of 201 must not keep 202 from the phone. Without the
  // versions the phone does not know what to download, so that row is left out.
  if (path !== '/data/versions') expect(phone.heldIds()).toContain(202);

  engine.commands.onRestartLocalDataSyncProcess(false);
  await untilEnd();
  expect(engine.fields().currentSyncState).toBe(SyncState.SYNC_DONE);
  expect([toasts, statuses()]).toEqual([told, []]);
});

describe('after the first run', () => {
  beforeEach(() => start());

  // Three things depend on each other here: Mill needs its contact, and the list of board users
  // belongs to a device that exists only in Mill.
  test('an installation waits for the upload of its contact, and refers to that contact after a retry', async () => {
    await offline(async () => {
      const localUserId = await addContact('Ada');
      await addContact('Ben');
      const gate = { id: 7, siteId: 70, name: 'Gate', modelId: 210, categoryId: 7, bvqAddress: 1 };
      phone.hold({ ...MILL, localUserId, devices: [gate] });
      // LocaldeviceId is the Gate's identifier on the phone, which the cloud does not know until
      // Mill is uploaded.
      const payload = { Name: 'Crew', Version: '', LocaldeviceId: 7, BvqClassName: 'SLG24', Boardusers: [] };
      await phone.dispatch(authAsync.createExportedBoardusersList({ payload, onlyOnlineMode: false })).unwrap();
      phone.cloud.faults.refuseNext('/local/users', 70, 'server error', 500);
    });
    await untilEnd();
    // The refusal of Ada stops the address book, so Ben is not sent either. Mill waits for Ada,
    // and the list for Mill.
    expect(uploads()).toEqual(['post v1/local/users']);
    expect(statuses()).toEqual(['Mill PENDING', 'AddressBook ERROR', 'BoardusersList PENDING']);

    // Asking for one installation has to bring its contact along first, and the waiting list
    // afterwards.
    expect(engine.commands.startLocalInstallationsSync(70)).toBe(true);
    await untilEnd();
    const [mill] = inCloud('Mill');
    // Two contacts exist so that a mix-up would show: the reference has to lead to Ada, not to
    // Ben.
    expect(phone.cloud.contacts.find(({ id }) => id === mill.LocaluserId)?.firstName).toBe('Ada');
    expect(phone.cloud.boardUserLists.map(({ name }) => name)).toContain('Crew');
    expect(statuses()).toEqual([]);
  });

  test.each([
    { refetch: 'is fetched, and the upload repeated', isRefused: false, told: [], count: 2 },
    { refetch: 'cannot be fetched, and the upload fails', isRefused: true, told: ['LOCAL_USERS_SYNC'], count: 1 },
  ])('an address book that has a newer version in the cloud $refetch', async ({ isRefused, told, count }) => {
    await offline(async () => {
      await addContact('Ada');
      // Holding back this answer gives the test time to change the address book after the cloud
      // has answered with the old version.
      phone.cloud.faults.delayAnswerTo('/data/versions', 60_000);
    });
    await until(phone.cloud.faults.haveMet);
    // The phone will now upload with a version that the cloud has just replaced.
    phone.cloud.listVersions.renew(1, 'contacts');
    // The fault without a delay uses up the first request, the upload. The refusal below then
    // meets the second one, the fetch of the address book.
    phone.cloud.faults.delayNext('/local/users', 0);
    if (isRefused) phone.cloud.faults.refuseNext('/local/users', 70, 'server error', 500);
    phone.cloud.clock.advance(60_000);
    await untilEnd();
    expect(toasts).toEqual(told);
    // The first upload is refused for its version. It is repeated only if the fetch has brought a
    // new one, so the counts are 2 and 1.
    expect(uploads()).toHaveLength(count);
  });

  test.each([
    {
      other: 'changed',
      change: () => changeFromOtherPhone(phone.cloud, farm(), { Name: 'Theirs' }),
      told: 'EDITED',
      name: 'Theirs',
    },
    { other: 'deleted', change: () => deleteFromOtherPhone(phone.cloud, farm()), told: 'REMOVED', name: undefined },
  ])('a site that another phone $other loses its offline changes, with a toast', async ({ change, told, name }) => {
    // Both sides change while the phone is offline, so the conflict is found on reconnecting.
    await offline(() => [markAsEdited(201), change()]);
    await untilEnd();
    expect(toasts).toEqual([`LOCAL_SITE_WAS_${told} Schmitz Farm`]);
    expect(phone.held(201)?.name).toBe(name);
    // The backup files stay with an installation that was replaced, and go with one that was
    // deleted.
    expect(await backupFilesOf(phone.getState()).getBackups(2001)).toHaveLength(name ? 1 : 0);
    // The cloud's state wins, so the offline changes must not be sent.
    expect(uploads()).toEqual([]);
  });

  // Sends the version that the phone holds at that moment, as an edit made online.
  const rename = () => {
    const payload = { ...toSiteRequest({ name: 'Barn' }), Version: phone.held(201)?.version ?? '' };
    return phone.dispatch(installationsAsync.editLocalInstallation({ siteId: 201, payload }));
  };
  const upload = () => {
    markAsEdited(201);
    return runAgain();
  };

  // In these cases the cloud has taken the change, but the phone did not learn the new version.
  // The next comparison must not mistake the phone's own change for one of another phone.
  test.each([
    { change: 'a new name', answer: 'lost', send: rename },
    { change: 'a new name', answer: 'only "OK"', send: rename },
    { change: 'an upload', answer: 'lost', send: upload },
  ])('$change whose answer was $answer causes no conflict with later offline changes', async ({ answer, send }) => {
    const sentVersion = farm().Version;
    const path = send === rename ? '/local/sites/201' : '/sites/sync';
    if (answer === 'lost') phone.cloud.faults.loseAnswerTo(path);
    else phone.cloud.faults.answerPlainlyTo(path);
    await send();
    expect(farm().Version).not.toBe(sentVersion);
    // Together with the line above this proves the setting: the cloud has moved on, and the
    // phone's version is behind.
    expect(farm().Version).not.toBe(phone.held(201)?.version);

    // Toasts about the lost answer itself are not the subject, so they are dropped.
    toasts.length = 0;
    const remote = { code: '00A1', name: 'Remote', type: 64, position: 0 };
    await offline(() => [
      phone.dispatch(installationsActions.addTransmittersAct([{ deviceId: 2001, transmitters: [remote] }])),
      markAsEdited(201),
    ]);
    await untilEnd();
    expect([toasts, statuses()]).toEqual([[], []]);
    // Arrays have to match in length: the offline transmitter has arrived, and the one backup is
    // neither lost nor doubled.
    expect(farm().LocalDevices?.[0]).toMatchObject({ Boardusers: [{ Name: 'Remote' }], Backups: [{}] });
  });

  test('during a manual upload a restart is refused, and no other installation is uploaded after it', async () => {
    phone.hold(MILL, { ...MILL, id: 71, name: 'Forge' });
    expect(engine.commands.startLocalInstallationsSync(70)).toBe(true);
    expect(engine.commands.onRestartLocalDataSyncProcess(true)).toBe(false);
    expect(engine.commands.startLocalInstallationsSync(71)).toBe(false);
    // Nothing has been awaited since the command, so this looks at the upload while it is under
    // way.
    expect(statuses()).toEqual(['Mill RUNNING', 'Forge PENDING']);
    await until(() => !engine.fields().localSitesItemInFlight);
    // Forge is due as well, but a manual upload ends after its own installation.
    expect(statuses()).toEqual(['Forge PENDING']);
  });

  test('an installation that the cloud keeps refusing does not block the others for good', async () => {
    phone.hold(MILL, { ...MILL, id: 71, name: 'Forge' });
    // This failure is not among those of a single installation, so the loop stops at Mill and
    // Forge is not tried.
    phone.cloud.faults.refuseNext('/sites/sync', 53, 'invalid parameter', 400);
    await runAgain();
    expect(statuses()).toEqual(['Mill ERROR', 'Forge PENDING']);

    // Now Forge goes first, because Mill has failed before. The fault without a delay lets it
    // pass, and the refusal meets Mill again.
    phone.cloud.faults.delayNext('/sites/sync', 0);
    phone.cloud.faults.refuseNext('/sites/sync', 53, 'invalid parameter', 400);
    await runAgain();
    expect(statuses()).toEqual(['Mill ERROR']);
  });

  test.each([
    {
      fault: 'files that cannot be read',
      cause: () => jest.spyOn(files, 'readText').mockRejectedValueOnce(new Error('I/O')),
    },
    { fault: 'an empty answer', cause: () => phone.cloud.faults.answerNextWith('/sites/sync', 200, '{}') },
  ])('an installation with $fault fails alone, and can be retried', async ({ cause }) => {
    // The farm comes before Mill, so the single fault strikes the farm. Mill shows that the loop
    // went on.
    markAsEdited(201);
    phone.hold(MILL);
    cause();
    await runAgain();
    expect([toasts, statuses()]).toEqual([['LOCAL_SITE_SYNC'], ['Schmitz Farm ERROR']]);
    expect(inCloud('Mill')).toHaveLength(1);

    engine.commands.startLocalInstallationsSync(201);
    // Works because the flag is already set when the command returns. The retry is outside a full
    // run, so there is no end state to wait for.
    await until(() => !engine.fields().localSitesItemInFlight);
    expect(statuses()).toEqual([]);
    expect(farm().LocalDevices?.[0].Backups).toHaveLength(1);
  });

  // The folder that is deleted holds the new backup, which exists nowhere else. After one failure
  // the installation has to become uploadable without it.
  test('a lost backup that was never uploaded fails its installation once, and the others are uploaded', async () => {
    const backup = { id: 5, date: 5, name: 'Of today' };
    await phone.dispatch(installationsAsync.createLocalBackup({ deviceId: 2001, backup })).unwrap();
    await files.delete('users/prod.1/backups/2001');
    phone.hold(MILL);
    await runAgain();
    expect([toasts, statuses()]).toEqual([['LOCAL_SITE_SYNC'], ['Schmitz Farm ERROR']]);
    expect(inCloud('Mill')).toHaveLength(1);

    engine.commands.startLocalInstallationsSync(201);
    await until(() => !engine.fields().localSitesItemInFlight);
    expect(statuses()).toEqual([]);
    // The cloud keeps the backup it already had, and "Of today" is not sent as an empty one.
    expect(farm().LocalDevices?.[0].Backups).toMatchObject([{ Name: 'After the repair' }]);
  });

  test('nothing is created in the cloud while the phone could not store the new identifier', async () => {
    await phone.persistence.start(phone.store);
    await phone.persistence.save();
    // A bare spy still writes. It begins to fail only with the rejection set below, once the four
    // items are saved.
    const storage = jest.spyOn(keyValueStorage, 'set');
    await offline(async () => {
      await addContact('Ada');
      const template = { Name: 'Draft', Version: '', LocaldeviceId: 2001, SettingsData: [] };
      await phone.dispatch(authAsync.createTemplate({ payload: template, onlyOnlineMode: false })).unwrap();
      const list = { Name: 'Crew', Version: '', LocaldeviceId: 2001, BvqClassName: 'SLG24', Boardusers: [] };
      await phone.dispatch(authAsync.createExportedBoardusersList({ payload: list, onlyOnlineMode: false })).unwrap();
      phone.hold(MILL);
      // Everything is saved before the disk becomes full.
      await phone.persistence.save();
      storage.mockRejectedValue(new Error('The disk is full'));
    });
    await untilEnd();
    // Storage is checked before the request. An entry created now could not keep its cloud
    // identifier after a restart, and would be created again.
    expect(uploads()).toEqual([]);
    expect(statuses()).toEqual(['Mill ERROR', 'AddressBook ERROR', 'Template ERROR', 'BoardusersList ERROR']);

    storage.mockRestore();
    await runAgain();
    // The four posts are one for each item, so the failed run has left nothing half done and
    // nothing doubled.
    expect([statuses(), uploads()]).toEqual([[], expect.objectContaining({ length: 4 })]);
  });

  test.each(['Home', 'Installations', 'Support', 'QiroHub'])(
    'the synchronisation pauses while an installation is open, and resumes on the tab %s',
    async (tab) => {
      // Gives the run something to download, so that the changed name later proves it was resumed.
      changeFromOtherPhone(phone.cloud, farm(), { Name: 'Theirs' });
      phone.dispatch(settingsActions.setCurrentScreen('InstallationDetails'));
      phone.dispatch(settingsActions.setCurrentScreen('AutomationDetails'));
      expect(engine.commands.checkOnRestartLocalDataSyncProcess(phone.held(201))).toBe(true);
      // An action that has nothing to do with the screens must not end the pause.
      await phone.dispatch(installationsAsync.fetchTaskStates());
      expect(engine.fields().currentSyncState).toBe(SyncState.RESET_SYNC_PROCESS);
      // Commands for uploads are refused during the pause too.
      expect(engine.commands.startTemplateUploadSync()).toBe(false);

      // No command is given here: the change of screen alone has to resume the synchronisation.
      phone.dispatch(settingsActions.setCurrentScreen(tab));
      await untilEnd();
      expect(phone.held(201)?.name).toBe('Theirs');
    },
  );

  // Leaves a template that the cloud has created, whose answer is still held back, and which the
  // user has already deleted on the phone. Advancing the clock delivers the answer.
  const deleteTemplateDuringItsUpload = async () => {
    const payload = { Name: 'Draft', Version: '', LocaldeviceId: 2001, SettingsData: [] };
    await offline(async () => {
      await phone.dispatch(authAsync.createTemplate({ payload, onlyOnlineMode: false }));
      phone.cloud.faults.delayAnswerTo('/devices/templates', 60_000);
    });
    // The cloud starts with one template, so the second one means that the upload has arrived.
    await until(() => phone.cloud.templates.length === 2);
    // The phone still knows the draft by its temporary identifier, because the answer with the
    // cloud's one is outstanding.
    const templateId = Number(authSelectors.getTemplates(phone.getState())?.at(-1)?.id);
    await phone.dispatch(authAsync.deleteTemplate({ templateId, version: '' })).unwrap();
  };

  test('the deletion of a template during its upload is repeated in the next run when the cloud refuses', async () => {
    await deleteTemplateDuringItsUpload();
    // Meant for the deletion that follows the answer. The upload itself has already been received.
    phone.cloud.faults.refuseNext('/devices/templates/', 70, 'server error', 500);
    phone.cloud.clock.advance(60_000);
    await untilEnd();
    // The refused deletion stays in the store as a late change. The template is gone from the
    // phone, so that record is what the next run can go by.
    expect(statuses()).toEqual(['Template ERROR']);

    await runAgain();
    // The template that was there from the beginning remains, and the draft is gone from both
    // sides.
    expect(phone.cloud.templates.map(({ name }) => name)).toEqual(['Sliding gates, quiet']);
    expect(authSelectors.getTemplates(phone.getState())).toHaveLength(1);
  });

  test('the deletion of a template during its upload succeeds when the cloud has no such template', async () => {
    await deleteTemplateDuringItsUpload();
    // sendLateChange takes a not-found answer as the wanted result and removes the late change, so
    // no row is left with an error.
    phone.cloud.faults.answerNextWith('/devices/templates/', 404, '{"Success":false,"ErrorCode":"64"}');
    phone.cloud.clock.advance(60_000);
    await untilEnd();
    expect(statuses()).toEqual([]);
  });
});
