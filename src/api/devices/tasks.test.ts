/*
 * Follows long-running tasks in a simulated cloud, from their start to success, failure or
 * abortion. The tests advance the cloud's clock themselves, so work of many seconds is seen in
 * steps without waiting. They start and list tasks through the API, and look at the simulated
 * board directly to see what a task really changed.
 */
import type { Automation } from '../../../simulator/cloud/access';
import { FAILURES, startTestCloud, type TestCloud } from '../../../simulator/testCloud';
import { TaskState, TaskType } from '../../domain/enumerations/tasks';
import { createBoardUserListsApi } from './lists';
import { createTasksApi } from './tasks';

const GATEWAY = 1001;
const FRONT_GATE = 1002;
const GARAGE_DOOR = 1003;

let served: TestCloud;
let api: ReturnType<typeof createTasksApi>;
// Each test gets a cloud of its own, because the tests start tasks and alter boards.
beforeEach(async () => {
  served = await startTestCloud();
  api = createTasksApi(served);
});
afterEach(async () => {
  await served.stop();
  expect(served.world.complaints).toEqual([]);
});

/**
 * Relies on the order of the list, in which the newest task stands first.
 */
const newest = async () => (await api.getTasks()).data[0];
/**
 * Reads the device inside the simulation, past the API, so a test can inspect or change its board.
 * The cast is needed because `find` may return nothing and the devices are not all automations.
 */
const garageDoor = () => served.cloud.devices.find(({ id }) => id === GARAGE_DOOR) as Automation;

test('a synchronisation is pending, running and done, and then the cloud has all board users', async () => {
  const { data: id } = await api.createTask(GARAGE_DOOR);
  const task = { id, userId: 1, deviceId: GARAGE_DOOR, siteId: 101, type: TaskType.SYNC_BOARDUSERS };
  expect(await newest()).toMatchObject({ ...task, status: TaskState.PENDING, progress: 0, endedAt: null });

  // After 9 seconds the task is more than half done and has no result yet. Another 9 seconds, 18
  // in all, complete it.
  served.world.clock.advance(9_000);
  const running = await newest();
  expect(running.status).toBe(TaskState.RUNNING);
  expect(running.progress).toBeGreaterThan(50);
  expect(running.result).toBeUndefined();

  served.world.clock.advance(9_000);
  expect(await newest()).toMatchObject({
    status: TaskState.OK,
    progress: 100,
    endedAt: expect.stringMatching(/^\d{4}-/),
    result: { ended: true, success: true, errorCode: null, errorMessage: null },
  });
  expect(garageDoor().board.boardUsers.some(({ isOnlyOnBoard }) => isOnlyOnBoard)).toBe(false);
});

test('an aborted task stops, and changes nothing', async () => {
  // The number is optional in the type, and the default makes it usable in the array for
  // `abortTasks`.
  const { data: id = 0 } = await api.createTask(GARAGE_DOOR);
  served.world.clock.advance(5_000);
  expect(await api.abortTasks([id], 2)).toMatchObject({ success: true });
  // An abortion takes time: the task is first ABORTING, and becomes ABORTED only after the clock
  // has moved on.
  expect(await newest()).toMatchObject({ status: TaskState.ABORTING });
  served.world.clock.advance(20_000);
  expect(await newest()).toMatchObject({ status: TaskState.ABORTED });
  // Some board users are still only on the board, which shows that the synchronisation did not
  // take effect.
  expect(garageDoor().board.boardUsers.some(({ isOnlyOnBoard }) => isOnlyOnBoard)).toBe(true);
  // A task that has ended cannot be aborted again. The refusal comes as an answer with code 66,
  // not as a rejection.
  expect(await api.abortTasks([id])).toMatchObject({ success: false, errorCode: 66 });
});

test('a failed task names the board user that it could not write', async () => {
  // With only 3 places on the board, the import of list 601 cannot be completed. The places have
  // to be lowered before the import starts.
  garageDoor().board.boardUserPlaces = 3;
  await createBoardUserListsApi(served).importBoardusersList(GARAGE_DOOR, 601);
  served.world.clock.advance(20_000);
  expect(await newest()).toMatchObject({
    type: TaskType.ADD_BOARDUSERS,
    status: TaskState.ERROR,
    result: {
      success: false,
      errorCode: 131,
      lastTaskOpFailed: {
        success: false,
        errorCode: 131,
        data: { name: 'Ines Roth', typeDescription: 'VEX44DWL', deviceId: GARAGE_DOOR },
      },
    },
  });
});

// The filter holds the arguments of `getTasks` in order: user, site, device, running. A 0 leaves
// its filter open, so `[0, 0, GATEWAY]` finds the same four tasks as no filter. Three of them
// exist from the start, and the test adds the one for the garage door.
test.each([
  { asked: 'all tasks', filter: [], found: [GARAGE_DOOR, FRONT_GATE, FRONT_GATE, FRONT_GATE] },
  { asked: "a customer's running tasks", filter: [2, 101, 0, true], found: [GARAGE_DOOR] },
  { asked: 'tasks below a gateway', filter: [0, 0, GATEWAY], found: [GARAGE_DOOR, FRONT_GATE, FRONT_GATE, FRONT_GATE] },
  { asked: 'tasks of another site', filter: [0, 102], found: [] },
] as { asked: string; filter: Parameters<typeof api.getTasks>; found: number[] }[])(
  'the newest task comes first in a list of $asked',
  async ({ filter, found }) => {
    await api.createTask(GARAGE_DOOR);
    expect((await api.getTasks(...filter)).data.map(({ deviceId }) => deviceId)).toEqual(found);
  },
);

test('ended tasks stay in the list, with their progress in whole percent', async () => {
  const { data } = await api.getTasks(0, 0, FRONT_GATE);
  // Tasks that did not succeed keep the progress they had reached, here 57 and 35.
  expect(data.map(({ status, progress }) => [status, progress])).toEqual([
    [TaskState.ERROR, 57],
    [TaskState.ABORTED, 35],
    [TaskState.OK, 100],
  ]);
});

test('the states have names in the language asked for', async () => {
  const { data } = await api.getTasksStates('de-DE');
  expect(data).toContainEqual({ id: TaskState.RUNNING, name: 'RUNNING', description: 'Wird ausgeführt...' });
  expect(data).toHaveLength(7);
});

test('a task that the cloud refuses to start has the number 0', async () => {
  // The fault hits the next call to this path, so it must be set before the task is created.
  served.cloud.faults.refuseNext('/synctask', 57, 'not ready');
  expect(await api.createTask(GARAGE_DOOR)).toEqual({
    success: false,
    data: 0,
    errorCode: 57,
    errorMessage: 'not ready',
  });
});

// Each entry brings both the way to cause a failure and the error expected from it.
test.each(FAILURES)('a call fails when it is $failure', async ({ cause, error }) => {
  cause(served, '/tasks');
  await expect(api.getTasks()).rejects.toMatchObject({ name: 'CustomError', error });
});
