/*
 * Checks tasks, notices and scenarios from the request to the store, against a simulated cloud.
 * The first tests follow normal use, where a change is often visible only after the next fetch.
 * The table at the end covers refusals, and which of them keep the cloud's own message and code.
 */
import { TaskState } from '../../domain/enumerations/tasks';
import { installationsActions, installationsSelectors } from '../../domain/installations';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const {
  abortTasks,
  editScenario,
  executeScenario,
  fetchScenariosList,
  fetchTaskStates,
  getNotifications,
  getTasks,
  removeScenario,
} = installationsAsync;

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
});
afterEach(() => phone.stop());

test('tasks are fetched by user, installation and device, and can be aborted', async () => {
  await phone.dispatch(getTasks({ siteId: 101, deviceId: 1001 })).unwrap();
  const held = () => phone.getState().installations.syncTask;
  // The order counts here: the highest id comes first.
  expect(held().map(({ id }) => id)).toEqual([503, 502, 501]);

  // Calling the client directly bypasses the operations, so the store learns of the running task
  // only through the next `getTasks`.
  await phone.client.get('/automations/1002/boardusers/synctask');
  const running = () => phone.dispatch(getTasks({ siteId: 101, userId: 0, running: true })).unwrap();
  const [{ id }] = (await running()).tasks;
  // A user id of 0 is left out of the query, while the id 1 used further down is sent.
  expect(phone.sent.at(-1)).toBe('get /tasks?running=true&reverseorder=true&size=0&siteid=101');
  const before = held();

  await phone.dispatch(abortTasks({ taskIds: [id], userId: 1 })).unwrap();
  expect(phone.sent.at(-1)).toBe('post /tasks/abort?userid=1');
  // Aborting leaves the very same list in the store. The new status arrives with the next fetch.
  expect(held()).toBe(before);
  await running();
  expect(held()).toMatchObject([{ id, status: TaskState.ABORTING }]);
  await phone.dispatch(getTasks({ siteId: 101, userId: 1 })).unwrap();
  expect(phone.sent.at(-1)).toContain('userid=1');
});

test('a notice that was read stays read when the notices are fetched again', async () => {
  const fetch = () => phone.dispatch(getNotifications({ appId: 'com.example.app' })).unwrap();
  const [{ notificationId }] = await fetch();
  // The mark is set on the phone alone, so the second fetch would lose it if the fetched notices
  // simply replaced the stored ones.
  phone.dispatch(installationsActions.setNotificationRead(notificationId));
  await fetch();
  const notices = installationsSelectors.getNotifications(phone.getState()) ?? [];
  expect(notices.filter(({ read }) => read).map((notice) => notice.notificationId)).toEqual([notificationId]);
  expect(notices[0].language).toBe('en-EN');
});

test('scenarios are listed, changed, run and removed', async () => {
  const list = async (filter: { siteId?: number; userId?: number } = {}) =>
    (await phone.dispatch(fetchScenariosList(filter)).unwrap()).map(({ name }) => name);
  const { sites } = phone.cloud;
  Object.assign(sites[0], { ownerId: 1 });
  expect(await list()).toEqual(['Coming home', 'Good night', 'Opening hours']);
  expect(await list({ siteId: 102, userId: 1 })).toEqual(['Opening hours']);
  expect(phone.getState().installations.scenariosList).toMatchObject({ siteId: 102, userId: 1 });

  // Without `opened` the edit is sent as it is. The store still holds the list filtered by site
  // 102, so the renamed scenario is its only entry, and it changes without another fetch.
  await phone.dispatch(editScenario({ id: 503, siteId: 102, name: 'Working hours', descr: '' })).unwrap();
  expect(installationsSelectors.getScenariosList(phone.getState())).toMatchObject([{ name: 'Working hours' }]);
  await phone.dispatch(executeScenario(503)).unwrap();
  await phone.dispatch(removeScenario(502)).unwrap();
  // A fetch without a filter shows the cloud's view: 503 has its new name and 502 is gone.
  expect(await list()).toEqual(['Coming home', 'Working hours']);
  expect(phone.cloud.scenarioRuns).toEqual([503]);
});

// The four fetches replace the cloud's message with their own and give no code. The last two rows
// pass on 'not now' and 53 unchanged. A missing `code` is undefined, which `toEqual` treats like
// an absent one.
test.each([
  { path: '/tasks', Data: { Items: [] }, run: () => getTasks({}), message: 'ERROR ON FETCH TASK STATES' },
  { path: '/tasks/states', Data: { Items: [] }, run: () => fetchTaskStates(), message: 'ERROR ON FETCH TASK STATES' },
  {
    path: '/notifications',
    Data: [],
    run: () => getNotifications({ appId: 'com.example.app' }),
    message: 'ERROR ON FETCH NOTIFICATIONS',
  },
  {
    path: '/sceneries',
    Data: [],
    run: () => fetchScenariosList({ siteId: 9 }),
    message: 'ERROR ON FETCH SCENARIOS LIST',
  },
  { path: '/abort', run: () => abortTasks({ taskIds: [1] }), message: 'not now', code: 53 },
  { path: '/schedule', run: () => executeScenario(503), message: 'not now', code: 53 },
])('a refusal at $path rejects with "$message"', async ({ path, Data, run, message, code }) => {
  // The HTTP status is 200, so the refusal has to be recognised from the body. Where a row has no
  // `Data`, `JSON.stringify` leaves the key out.
  const answer = { Success: false, ErrorCode: 53, ErrorMessage: 'not now', Data };
  phone.cloud.faults.answerNextWith(path, 200, JSON.stringify(answer));
  expect(await phone.outcomeOf(run())).toEqual({ message, code });
  // This matters for the row with site 9: a refused list must not leave its filter in the store.
  expect(installationsSelectors.getSiteIdForScenariosList(phone.getState())).toBeUndefined();
});
