/*
 * Tests the contacts, templates and board-user lists of a user, each of which is stored together
 * with a version. One table gives the three lists the same functions, so that the same tests run
 * for each: accepted and refused changes, answers that arrive late, and work done offline. Further
 * tests cover the files that belong to board-user lists and the lists of a customer. Each test
 * starts a phone with a simulated cloud, whose faults and clock determine when and how requests
 * are answered.
 */
import type { Installation } from '../../domain/records/installations';
import { listFilesOf } from '../../operations/files/listFiles';
import { installationsAsync } from '../../operations/installations';
import { files } from '../../platform/files';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { getBoardusersListsAsUser, getBoardusersListsVersionAsUser, getUserInfo } from '../auth.selectors';
import * as lists from './boardusersLists.thunks';
import { createContact, deleteContact, editContact, fetchContactsList } from './contacts.thunks';
import { sendLogout } from './session.thunks';
import { createTemplate, deleteTemplate, fetchAllTemplates, renameTemplate } from './templates.thunks';
import { getLocalDataVersioning } from './versions.thunks';

// An automation of a local installation, which the cloud knows too.
const SITE = { id: 201, isLocal: true, devices: [{ id: 2001, siteId: 201, modelId: 210 }] } as Installation;

/**
 * An ID that none of the seeded lists contains, as if another phone had deleted the entry.
 */
const DELETED = 999;

const OUT_OF_REACH = { message: 'ERROR NO CONNECTED TO INTERNET', code: 998 };

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
  // Offline entries take their board name from the model of their device, so the models must be
  // there before a test goes offline.
  await phone.dispatch(installationsAsync.fetchDeviceModels()).unwrap();
  phone.hold(SITE);
});
afterEach(async () => {
  // The files are not part of the phone's state, so they are deleted here to keep them out of the
  // next test.
  await files.delete('users');
  await phone.stop();
});

/**
 * Checks at once and then every 5 ms. After 200 waits, which is at least one second, it throws, so
 * that a missing event fails with a clear message.
 */
const waitFor = async (isSo: () => boolean | Promise<boolean>) => {
  for (let attempt = 0; !(await isSo()); attempt++) {
    if (attempt === 200) throw new Error('What was waited for did not happen');
    await new Promise((resolve) => setTimeout(resolve, 5));
  }
};

/**
 * Reads the state anew at each call; a value kept in a constant would not show later changes.
 */
const user = () => getUserInfo(phone.getState());
const auth = () => phone.getState().auth;

const person = (FirstName: string, Version: string) => ({
  FirstName,
  LastName: 'Moser',
  Email: 'ida@example.com',
  Phone: '+4922155511',
  Address: '',
  Version,
});
const ofAutomation = { LocaldeviceId: 2001 };
const ofBoard = { LocalsiteId: 201, BvqClassName: 'SLG24', BvqClassId: 1, BvqBoardId: 1 };
const boardUser = { Code: '0000000000A90B62F8', Name: 'Ines', Type: 64, TypeDesc: 'VEX44DWL', Position: 0 };

const exportList = (Name: string, Version = '', onlyOnlineMode = false) =>
  phone.dispatch(
    lists.createExportedBoardusersList({
      payload: { Name, Version, ...ofAutomation, ...ofBoard, Boardusers: [boardUser] },
      onlyOnlineMode,
    }),
  );

/**
 * The parameters of the create, rename and remove functions have the same order in all entries,
 * although the operations below them expect different payloads. Everything that depends on the
 * state is a function, because this table is built before any phone has started.
 */
const LISTS = [
  {
    list: 'contacts' as const,
    path: '/v1/local/users',
    seededIds: [301, 302, 303],
    loader: () => auth().fetchContacts.loader,
    versionInCloud: () => auth().localDataVersioning.data?.localUsersVersion,
    fetch: () => phone.dispatch(fetchContactsList()),
    create: (name: string, version = '', onlyOnlineMode = false) =>
      phone.dispatch(createContact({ payload: person(name, version), onlyOnlineMode })),
    rename: (contactId: number, name: string, version = '') =>
      phone.dispatch(editContact({ contactId, contact: person(name, version) })),
    remove: (contactId: number, version = '') => phone.dispatch(deleteContact({ contactId, version })),
    refusal: OUT_OF_REACH,
    nameOf: (entry: object) => (entry as { firstName: string }).firstName,
    madeOffline: { lastName: 'Moser', email: 'ida@example.com', phone: '+4922155511', address: '', language: '' },
  },
  {
    list: 'templates' as const,
    path: '/v1/devices/templates',
    seededIds: [851],
    loader: () => auth().fetchTemplates.loader,
    versionInCloud: () => auth().localDataVersioning.data?.templatesVersion,
    fetch: () => phone.dispatch(fetchAllTemplates()),
    create: (Name: string, Version = '', onlyOnlineMode = false) =>
      phone.dispatch(
        createTemplate({
          payload: { Name, Version, ...ofAutomation, SettingsData: [{ RegId: 11, Value: 3 }] },
          onlyOnlineMode,
        }),
      ),
    rename: (templateId: number, Name: string, Version = '') =>
      phone.dispatch(renameTemplate({ templateId, payload: { Name, Version } })),
    remove: (templateId: number, version = '') => phone.dispatch(deleteTemplate({ templateId, version })),
    refusal: OUT_OF_REACH,
    nameOf: (entry: object) => (entry as { name: string }).name,
    madeOffline: { localdeviceId: 2001, bvqClassName: 'SLG24', settingsData: [{ regId: 11, value: 3 }] },
  },
  {
    list: 'boardusersLists' as const,
    path: '/v1/devices/boardusers',
    seededIds: [601],
    loader: () => auth().fetchBoardusersLists.loader,
    versionInCloud: () => auth().localDataVersioning.data?.boardusersListsVersion,
    fetch: () => phone.dispatch(lists.getAllExportedBoardusersList()),
    create: exportList,
    rename: (buListId: number, Name: string, Version = '') =>
      phone.dispatch(lists.renameExportedBuList({ buListId, payload: { Name, Version } })),
    remove: (buListId: number, version = '') =>
      phone.dispatch(lists.deleteExportedBoardusersList({ buListId, version })),
    refusal: OUT_OF_REACH,
    nameOf: (entry: object) => (entry as { name: string }).name,
    madeOffline: {
      localdeviceId: 2001,
      localSiteId: 201,
      localBoardName: 'SLG24',
      boardClass: 1,
      boardId: 1,
      boardusers: [expect.objectContaining({ name: 'Ines', typeDescription: 'VEX44DWL' })],
    },
  },
];

// The rest, named "of", holds the loader, the version in the cloud, the expected refusal and the
// fields of an offline entry.
describe.each(LISTS)('$list', ({ list, path, seededIds, create, fetch, nameOf, rename, remove, ...of }) => {
  // Before the first fetch there is no list, which counts as empty here.
  const held = () => user()?.[list] ?? [];
  const heldIds = () => held().map(({ id }) => id);
  // The key is put together from the list's name, for example contactsVersion.
  const version = () => user()?.[`${list}Version`];

  test('are updated together with their version after each accepted change', async () => {
    // Loads the versions that versionInCloud reads, so that the test can compare them with the
    // user's own at the end.
    await phone.dispatch(getLocalDataVersioning()).unwrap();
    await fetch().unwrap();
    expect(heldIds()).toEqual(seededIds);

    // Collects the version after the fetch, the renaming, the creation and the deletion. Each
    // change sends the version left by the one before, which the cloud requires.
    const versions = [version()];
    await rename(seededIds[0], 'Renamed', version()).unwrap();
    expect(nameOf(held()[0])).toBe('Renamed');
    versions.push(version());
    await create('New', version()).unwrap();
    versions.push(version());
    await remove(seededIds[0], version()).unwrap();
    // The new entry may be in the list already, so only seeded IDs are compared: 301, 302 and 303
    // become 302 and 303, and the single template 851 leaves nothing.
    expect(heldIds().filter((id) => seededIds.includes(id))).toEqual(seededIds.slice(1));
    versions.push(version());

    // Four different values show that each of the three changes brought a new version.
    expect(new Set(versions).size).toBe(4);
    expect(of.versionInCloud()).toEqual({ version: version(), updatedAt: user()?.[`${list}UpdatedAt`] });
    // A created template or list comes with the next fetch; a contact is there already, and only once.
    await fetch().unwrap();
    expect(
      held()
        .map(nameOf)
        .filter((name) => name === 'New'),
    ).toHaveLength(1);
    // Fetching alone must not change the version.
    expect(version()).toBe(versions[3]);
  });

  // An outdated version gives 330, but an entry that no longer exists gives 64 even though its
  // version is outdated too.
  test.each([
    { change: 'a creation', send: () => create('New', 'older'), code: 330 },
    { change: 'a new name', send: () => rename(seededIds[0], 'Renamed', 'older'), code: 330 },
    { change: 'a deletion', send: () => remove(seededIds[0], 'older'), code: 330 },
    { change: 'a new name for an entry deleted elsewhere', send: () => rename(DELETED, 'Renamed', 'older'), code: 64 },
    { change: 'the deletion of an entry deleted elsewhere', send: () => remove(DELETED, 'older'), code: 64 },
  ])('are fetched again when the cloud refuses $change', async ({ send, code }) => {
    const { payload } = await send();
    expect(payload).toMatchObject({ code });
    // The new fetch must have started by the time the refused change ends, so this is checked
    // without waiting.
    expect(of.loader()).toBe(true);
    await waitFor(() => !of.loader());
    expect(heldIds()).toEqual(seededIds);
    expect(held().map(nameOf)).not.toContain('Renamed');
  });

  test.each([
    { news: 'a later fetch', overtake: () => [phone.cloud.listVersions.renew(1, list), fetch()][1] },
    { news: 'a change', overtake: () => rename(seededIds[0], 'Renamed', version()) },
  ])('are not replaced by an older answer that arrives after $news', async ({ overtake }) => {
    // The first fetch also requests the files of the lists, under the same path.
    for (const _ of ['first', 'second']) await fetch().unwrap();
    phone.cloud.faults.delayAnswerTo(path, 60_000);
    const overtaken = fetch();
    // The delayed request must have reached the cloud before the next one is sent, otherwise the
    // delay could hit the wrong request.
    await waitFor(phone.cloud.faults.haveMet);
    await overtake();
    // Taken after the overtaking request, so it holds the newer state that the late answer must
    // leave alone.
    const before = [version(), held()];
    // Releases the delayed answer without a real wait of a minute.
    phone.cloud.clock.advance(60_000);
    await overtaken.unwrap();
    expect([version(), held()]).toEqual(before);
  });

  test('are fetched again for their version when the cloud answers a change with only "OK"', async () => {
    await fetch().unwrap();
    const before = version();
    // Matches the deletion of the first entry, for example /v1/local/users/301?version. The
    // prepared answer takes the place of the deletion, so the entry stays in the cloud.
    phone.cloud.faults.answerNextWith(`${path}/${seededIds[0]}?version`, 200, 'OK');
    await remove(seededIds[0], before).unwrap();
    await waitFor(() => !of.loader());
    // The text "OK" carries no version, so the value can only come from the new fetch, and nothing
    // has changed in the cloud.
    expect(version()).toBe(before);
  });

  test('keep entries that were created offline until they are uploaded', async () => {
    phone.goTo('offline');
    // Emptied after going offline, so that any request found later was sent during the offline
    // work.
    phone.sent.length = 0;
    // The phone has not received the list yet.
    await create('Unsent').unwrap();
    // The ID of an offline entry is its creation time in milliseconds, so the two must not be created in the same one.
    await new Promise((resolve) => setTimeout(resolve, 2));
    await create('Discarded').unwrap();
    // Two entries are needed: one is renamed and must survive the next online fetch, the other is
    // deleted and must not come back.
    const [unsent, discarded] = held();
    expect(unsent).toMatchObject({ ...of.madeOffline, createdOffline: true });
    await rename(unsent.id, 'Kept').unwrap();
    await remove(discarded.id).unwrap();
    expect((await fetch()).payload).toMatchObject({ offline: true });
    // Creating, renaming, deleting and fetching must all have worked without a single request.
    expect(phone.sent).toEqual([]);

    phone.goTo('online');
    await fetch().unwrap();
    // The fetched entries come first and the offline one follows, still under the ID that the
    // phone gave it.
    expect(heldIds()).toEqual([...seededIds, unsent.id]);
    expect(nameOf(held().at(-1) ?? {})).toBe('Kept');
  });

  test('refuse an online-only creation on a pocket device', async () => {
    phone.goTo('on a pocket device');
    expect((await create('New', '', true)).payload).toEqual(of.refusal);
    // The refusal has to come before the entry is stored, so nothing may be left behind.
    expect(held()).toEqual([]);
  });

  test('are unchanged in the store when they cannot be fetched', async () => {
    phone.goTo('offline');
    // Gives the store a list. Without one, held() would return a new empty array at each call, and
    // the comparison by identity below could not succeed.
    await create('Unsent').unwrap();
    phone.goTo('online');
    const before = held();
    phone.cloud.faults.refuseNext(path, 53, 'invalid parameter', 400);
    expect((await fetch()).payload).toEqual({ message: 'invalid parameter', code: 53 });
    // Compares the identity of the array, not just its contents: a failed fetch must not even
    // replace it with an equal copy.
    expect(held()).toBe(before);
    expect(of.loader()).toBe(false);
  });
});

test('a list is also fetched again when the cloud sends the error code 330 as a text', async () => {
  phone.cloud.faults.answerNextWith('/v1/local/users', 409, '{"Success":false,"ErrorCode":"330"}');
  await phone.dispatch(deleteContact({ contactId: 301, version: '' }));
  // The cloud sends "330" in quotes here, so a strict comparison with the number alone would start
  // no fetch.
  expect(auth().fetchContacts.loader).toBe(true);
  await waitFor(() => !auth().fetchContacts.loader);
});

describe('files of board-user lists', () => {
  // File names are texts, so they are converted and sorted as numbers; sorted as texts, 10001
  // would come before 601.
  const savedIds = async () =>
    (await listFilesOf(phone.getState()).getExportedbuListFileName()).map(Number).sort((a, b) => a - b);
  const fetch = (removesStaleFiles?: boolean) =>
    phone.dispatch(lists.getAllExportedBoardusersList(removesStaleFiles)).unwrap();
  // A fetch can end before the files of its lists are written, so the tests wait for them. The IDs
  // are compared as joined texts such as "601,10001", because two arrays are never equal by ===.
  const areSaved = (ids: number[]) => waitFor(async () => `${await savedIds()}` === `${ids}`);

  test('exist for each list, and are deleted with it', async () => {
    await fetch();
    await areSaved([601]);
    const { id } = await exportList('New', user()?.boardusersListsVersion).unwrap();
    // Unlike after a fetch, there is no waiting here: a creation ends only when its file exists.
    expect(await savedIds()).toEqual([601, id]);
    await phone.dispatch(
      lists.deleteExportedBoardusersList({ buListId: 601, version: user()?.boardusersListsVersion ?? '' }),
    );
    expect(await savedIds()).toEqual([id]);
    await phone.dispatch(sendLogout()).unwrap();
    // No list was created offline, so the logout removes all files.
    expect(await savedIds()).toEqual([]);
  });

  test('can be missing after a creation, but then the stored version is not updated', async () => {
    await fetch();
    await areSaved([601]);
    const version = user()?.boardusersListsVersion;
    // The path is the beginning of the one for the new list, 10001, so only the request for that
    // list's contents fails, not the creation itself.
    phone.cloud.faults.refuseNext('/v1/devices/boardusers/10', 70, 'server error', 500);
    expect((await exportList('New', version)).payload).toMatchObject({ id: 10001 });
    // The old version shows that the phone does not have everything yet; with the new one, the
    // missing file would look up to date.
    expect(user()?.boardusersListsVersion).toBe(version);
  });

  test('are kept after their list is deleted in the cloud, until a fetch removes stale files', async () => {
    await fetch();
    await areSaved([601]);
    phone.goTo('offline');
    const { id: offlineId } = await exportList('Unsent').unwrap();
    phone.goTo('online');
    // Empties the cloud's own array in place, as if another phone had deleted the list.
    phone.cloud.boardUserLists.length = 0;
    // Without the argument, the file of list 601 has to outlast its list.
    await fetch();
    expect(await savedIds()).toEqual([601, offlineId]);
    // Now the stale file goes, but the offline list has a file that exists nowhere else, so it
    // must stay although the cloud does not know it.
    await fetch(true);
    expect(await savedIds()).toEqual([offlineId]);
  });

  test('are kept when an older answer without their list arrives late', async () => {
    await fetch();
    await areSaved([601]);
    phone.cloud.faults.delayAnswerTo('/v1/devices/boardusers', 60_000);
    // This fetch may delete files, and its answer dates from before the new list. If it were
    // applied late, the file of the new list would look stale.
    const overtaken = fetch(true);
    await waitFor(phone.cloud.faults.haveMet);
    const { id } = await exportList('New', user()?.boardusersListsVersion).unwrap();
    phone.cloud.clock.advance(60_000);
    await overtaken;
    expect(await savedIds()).toEqual([601, id]);
  });

  test('cannot be made for an automation that the phone does not know', async () => {
    phone.goTo('offline');
    // Device 1 is not part of the held installation, so neither its board nor its model can be
    // found.
    const payload = { Name: 'New', Version: '', LocaldeviceId: 1, Boardusers: [] };
    const { payload: error } = await phone.dispatch(
      lists.createExportedBoardusersList({ payload, onlyOnlineMode: false }),
    );
    expect(error).toEqual({ message: 'error localdevice or deviceModels are undefined' });
    // Neither a file nor an entry may remain; undefined shows that not even an empty list was
    // stored.
    expect([await savedIds(), user()?.boardusersLists]).toEqual([[], undefined]);
  });
});

test("a customer's lists are stored apart from the user's own, and updated after each change", async () => {
  const otto = { userId: 2, modelId: 210 };
  const version = () => getBoardusersListsVersionAsUser(phone.getState()) ?? '';
  const names = () => getBoardusersListsAsUser(phone.getState()).map(({ name }) => name);

  await phone.dispatch(lists.getAllExportedBoardusersListAsUser(otto)).unwrap();
  expect(names()).toEqual(['Family']);
  // The lists of another customer are refused, and the next check makes sure that Otto's are not
  // shown in their place.
  phone.cloud.faults.refuseNext('userId=4', 126);
  await phone.dispatch(lists.getAllExportedBoardusersListAsUser({ ...otto, userId: 4 }));
  expect(names()).toEqual([]);

  // Otto's lists have to be fetched again, because the refused fetch has emptied them.
  await phone.dispatch(lists.getAllExportedBoardusersListAsUser(otto)).unwrap();
  // Takes the version as a parameter, so that the same renaming can be sent with the current
  // version and with an outdated one.
  const renaming = (Version: string) =>
    lists.renameExportedBuListAsUser({ ...otto, buListId: 602, payload: { Name: 'Neighbours', Version } });
  await phone.dispatch(renaming(version())).unwrap();
  expect(names()).toEqual(['Neighbours']);
  expect((await phone.dispatch(renaming('older'))).payload).toMatchObject({ code: 330 });
  await phone
    .dispatch(lists.deleteExportedBoardusersListAsUser({ ...otto, buListId: 602, version: version() }))
    .unwrap();
  expect(names()).toEqual([]);
  // The customer's lists must not have touched the user's own, which were never fetched in this
  // test.
  expect(user()?.boardusersLists).toBeUndefined();

  phone.goTo('offline');
  // Changes to a customer's lists are refused offline, whereas the user's own lists can be changed
  // on the phone.
  expect((await phone.dispatch(renaming(version()))).payload).toEqual(OUT_OF_REACH);
});
