/*
 * Runs the calls for stored lists of board users against a simulated cloud: reading, creating,
 * renaming, deleting and importing them, both for the technician and for a customer. The setup
 * starts a new cloud and reads the current `version`, because each change must name the version it
 * builds on and answers with the next one. Tests that make several changes therefore pass the
 * version from answer to call. The teardown stops the cloud and fails the test if the simulated
 * world noted complaints.
 */
import type { Automation } from '../../../simulator/cloud/access';
import { startTestCloud, type TestCloud } from '../../../simulator/testCloud';
import { createBoardUserListsApi } from './lists';

/**
 * These numbers must match the data that the simulated cloud starts with. The list `CARETAKERS`
 * belongs to the technician and `FAMILY` to the customer `OTTO`.
 */
const FRONT_GATE = 1002;
const GARAGE_DOOR = 1003;
const OTTO = 2;
const CARETAKERS = 601;
const FAMILY = 602;

let served: TestCloud;
let api: ReturnType<typeof createBoardUserListsApi>;
let version: string;
beforeEach(async () => {
  served = await startTestCloud();
  api = createBoardUserListsApi(served);
  version = (await api.getAllExportedBuList()).data.version;
});
afterEach(async () => {
  await served.stop();
  expect(served.world.complaints).toEqual([]);
});

/**
 * Without a `userId` it reads the technician's own lists. The order is that of the answer, and the
 * tests rely on it.
 */
const names = async (userId?: number) =>
  (await api.getAllExportedBuList(userId)).data.boardusersLists.map(({ name }) => name);

test('the lists have the numbers of their board users, and their compatibility with a model', async () => {
  const { data } = await api.getAllExportedBuList(undefined, 210);
  // `toEqual` compares the whole array, so this also proves that the customer's list does not show
  // up among the technician's. The pattern for the version asks only for some text, as its form
  // does not matter to a client.
  expect(data).toEqual({
    version: expect.stringMatching(/./),
    updatedAt: expect.stringMatching(/^\d{4}-/),
    boardusersLists: [
      {
        id: CARETAKERS,
        name: 'Caretakers',
        createdAt: '2025-01-19T07:30:00.000Z',
        updatedAt: '2025-01-19T07:30:00.000Z',
        boardClass: 1,
        boardId: 1,
        remoteControls: 2,
        keyboards: 1,
        transponders: 0,
        compatibility: 1,
      },
    ],
  });
  // The same list is held against two models, to show that the compatibility depends on the model:
  // 1 for 211, but 3 for 250. `Promise.all` keeps the order of the models.
  const forOthers = await Promise.all([211, 250].map((modelId) => api.getAllExportedBuList(OTTO, modelId)));
  expect(forOthers.map((answer) => answer.data.boardusersLists[0])).toMatchObject([
    { name: 'Family', compatibility: 1 },
    { name: 'Family', compatibility: 3 },
  ]);
});

test('a single list has its board users', async () => {
  const { data } = await api.getSingleExportedBuList(CARETAKERS);
  expect(data).toMatchObject({ id: CARETAKERS, boardClass: 1, boardId: 1 });
  // Three entries match the counts in the overview of the lists, 2 remote controls and 1 keyboard.
  // A board user without a type description comes back with undefined.
  expect(data.boardusers.map(({ name, typeDescription }) => [name, typeDescription])).toEqual([
    ['Karl Busch', 'VEX44DWL'],
    ['Ines Roth', 'VEX44DWL'],
    ['Cleaning', undefined],
  ]);
});

test('every change gives the lists a new version, which the next change needs', async () => {
  // A list made from a `DeviceId` is filled from that automation's board, which has two board
  // users here.
  const created = await api.createBoardusersList({ Name: 'Garage', DeviceId: GARAGE_DOOR, Version: version });
  expect(created).toMatchObject({ success: true, data: { id: expect.any(Number) } });
  expect((await api.getSingleExportedBuList(created.data.id)).data.boardusers).toHaveLength(2);

  // From here on the version of the setup is out of date, so the one in the answer to the creation
  // is used, and the deletion below uses the one from this renaming.
  const renamed = await api.editExportedBuList(created.data.id, { Name: 'Cars', Version: created.data.version ?? '' });
  expect(renamed).toMatchObject({ success: true, updatedAt: expect.stringMatching(/^\d{4}-/) });
  expect(await names()).toEqual(['Caretakers', 'Cars']);

  const deleted = await api.deleteExportedBuList(created.data.id, renamed.version ?? '');
  expect(deleted).toMatchObject({ success: true });
  expect(deleted.version).not.toBe(renamed.version);
  expect(await names()).toEqual(['Caretakers']);
});

test('a list created on the phone is uploaded with its board users', async () => {
  const boardUser = { Position: 0, Code: '000000000001020304', Type: 4, TypeDesc: 'Code', Name: 'Postman', Mode: 9 };
  // This upload names no `DeviceId` and brings its board users along. It gives only the class name
  // of the board, yet the stored list has a board class and a board id.
  const list = { Name: 'Cottage', LocalsiteId: 9, BvqClassName: 'SLG24', Version: version, Boardusers: [boardUser] };
  const { data } = await api.createBoardusersList(list);
  expect((await api.getSingleExportedBuList(data.id)).data).toMatchObject({
    boardClass: 1,
    boardId: 1,
    keyboards: 1,
    boardusers: [{ code: boardUser.Code, typeDescription: 'Code', name: 'Postman', mode: 9 }],
  });
});

test("a technician works on a customer's lists", async () => {
  // The customer's version is read separately, because the one from the setup was read with the
  // technician's lists.
  const { data } = await api.getAllExportedBuList(OTTO);
  const created = await api.createBoardusersList({ Name: 'Gate', DeviceId: FRONT_GATE, Version: data.version }, OTTO);
  const renamed = await api.editExportedBuList(FAMILY, { Name: 'Home', Version: created.data.version ?? '' }, OTTO);
  expect(await names(OTTO)).toEqual(['Home', 'Gate']);
  await api.deleteExportedBuList(FAMILY, renamed.version ?? '', OTTO);
  expect(await names(OTTO)).toEqual(['Gate']);
  // The changes for the customer must leave the technician's own lists alone.
  expect(await names()).toEqual(['Caretakers']);
});

test('an import is a task that writes the list to the board', async () => {
  // Keeps a reference to the board's own array, so the check at the end sees what the tasks have
  // written into it in the meantime.
  const { boardUsers } = (served.cloud.devices.find(({ id }) => id === GARAGE_DOOR) as Automation).board;
  const started = await api.importBoardusersList(GARAGE_DOOR, FAMILY, OTTO);
  expect(started).toMatchObject({ success: true, data: served.cloud.tasks.at(-1)?.id });
  await api.importBoardusersList(GARAGE_DOOR, CARETAKERS);
  // The calls only start the tasks. Moving the simulated clock on lets them finish without real
  // waiting, and the board must not be checked before that.
  served.world.clock.advance(20_000);
  // The three names from `CARETAKERS` come last, in the order of their list.
  expect(boardUsers.map(({ Name }) => Name)).toEqual(['Otto', '', 'Karl Busch', 'Ines Roth', 'Cleaning']);
});

test.each([
  {
    when: 'the cloud holds newer lists',
    // Any text other than the current version will do here, as the cloud refuses a change that is
    // based on another one.
    call: () => api.deleteExportedBuList(CARETAKERS, 'older'),
    error: { success: false, errorCode: 330 },
  },
  {
    when: 'the list is of somebody else',
    call: () => api.getSingleExportedBuList(FAMILY),
    error: { success: false, errorCode: 64 },
  },
])('a call fails when $when', async ({ call, error }) => {
  await expect(call()).rejects.toMatchObject({ error });
  // The refused call must have changed nothing, so the list is still there.
  expect(await names()).toEqual(['Caretakers']);
});

test('neither a page of a proxy nor another status passes for an empty list', async () => {
  // Status 200 alone is not enough: this body is no envelope with lists, so the call must reject.
  // An empty result would make the user's lists seem deleted.
  served.cloud.faults.answerNextWith('/boardusers', 200, '<html>Sign in to this network</html>');
  await expect(api.getAllExportedBuList()).rejects.toMatchObject({ error: { success: false } });
  // With status 202 the call does resolve, but `success` must be false, so callers cannot rely on
  // a rejection alone.
  served.cloud.faults.answerNextWith('/boardusers', 202, '{}');
  expect(await api.getAllExportedBuList()).toMatchObject({ success: false });
});
