/*
 * Runs the scenario calls against a simulated cloud that is started anew for each test, so a
 * rename or removal in one test cannot reach the next. Changes are checked by reading the list
 * again or by looking at the runs that the cloud has noted.
 */
import { FAILURES, startTestCloud, type TestCloud } from '../../simulator/testCloud';
import { createScenariosApi } from './scenarios.api';

let cloud: TestCloud;
let api: ReturnType<typeof createScenariosApi>;
beforeEach(async () => {
  cloud = await startTestCloud();
  api = createScenariosApi(cloud);
});
afterEach(async () => {
  await cloud.stop();
  expect(cloud.world.complaints).toEqual([]);
});

// The arguments are a user id and then an installation id. For [2, 105] no scenario has the siteId
// 105, so the result is an empty list and still a success.
test.each([
  { whose: 'her own scenarios', args: [], ids: [503] },
  { whose: "a customer's scenarios", args: [2], ids: [501, 502] },
  { whose: "the scenarios of a customer's installation", args: [2, 101], ids: [501, 502] },
  { whose: 'an empty list for an installation without scenarios', args: [2, 105], ids: [] },
])('a technician reads $whose', async ({ args, ids }) => {
  const { success, data } = await api.getScenariosList(...args);
  expect(success).toBe(true);
  expect(data.map(({ id }) => id)).toEqual(ids);
});

test('a scenario is renamed, run and removed', async () => {
  await api.editScenario({ id: 502, siteId: 101, name: 'Evening', descr: 'Closes the gate' });
  const { data } = await api.getScenariosList(2);
  expect(data[1]).toEqual({ id: 502, siteId: 101, name: 'Evening', descr: 'Closes the gate' });

  expect(await api.executeScenario(502)).toMatchObject({ success: true });
  expect(cloud.cloud.scenarioRuns).toEqual([502]);

  // Removal comes last, because afterwards the same id resolves with error 64 instead of running.
  expect(await api.removeScenario(502)).toMatchObject({ success: true });
  expect(await api.executeScenario(502)).toEqual({
    success: false,
    errorCode: 64,
    errorMessage: 'scenario not found',
  });
});

test.each(FAILURES)('the list cannot be read when the request is $failure', async ({ cause, error }) => {
  cause(cloud, '/sceneries');
  await expect(api.getScenariosList()).rejects.toMatchObject({ error });
});
