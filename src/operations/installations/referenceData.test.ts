/*
 * Loads the tables with the names of models, states and errors from the simulated cloud, and
 * checks the order of the requests and what the store keeps when one fails. Most tests run the
 * whole load that follows a login; the last one calls the operations for configuration states
 * directly. `phone.sent` shows what was really requested, `held()` what became of it.
 */
import { authAsync, authSelectors } from '../../account';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const { fetchAllDeviceModelsConfigurationSingleId, fetchAllDeviceModelsConfigurationStates } = installationsAsync;

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
});
afterEach(() => phone.stop());

const held = () => phone.getState().installations;
const isLoaded = () => authSelectors.isDataForElaborationLoaded(phone.getState());

test('after the login all tables are fetched, each after those that it depends on', async () => {
  const loading = phone.dispatch(authAsync.fetchDataForElaboration(true));
  // Looked at before the load is awaited: the flag may not be set while tables are still on their
  // way.
  expect(isLoaded()).toBe(false);
  await loading.unwrap();
  expect(isLoaded()).toBe(true);

  const configurationStates = phone.sent.filter((request) => request.includes('configurationstates'));
  // The comparison also fixes the order. The translations come first, as the names of the models
  // are built with them. The requests for configuration states are checked separately because
  // their number depends on the user's devices.
  expect(phone.sent.filter((request) => !request.includes('configurationstates'))).toEqual([
    'get /v1/devices/tr/en-en',
    'get /device-models/categories',
    'get v1/devices/models?size=0&language=en-EN',
    'get device-models/gateerrors?language=en-EN',
    'get device-models/gatestates?language=en-EN',
    'get /tasks/states?language=en-EN',
    'get device-models/errorcodes?language=en-EN',
    'get v1/notifications?appid=com.qiro.pavento&language=en-EN',
    'get /sites-ext-techacl',
    'get /device-models/serviceerrors?language=en-EN',
  ]);
  // The user doesn't have installation 106, so its devices must not cause requests. Several
  // devices may share a model, and the set reduces them to one request each.
  const models = phone.cloud.devices.filter(({ siteId }) => siteId !== 106).map(({ modelId }) => modelId);
  expect(configurationStates).toHaveLength(new Set(models).size);
  expect(Object.keys(held().deviceModels.configurationObjects).map(Number).sort()).toEqual([...new Set(models)].sort());

  // The cloud describes a model by a key, which the translations turn into words.
  const description = held().deviceModels.data?.[210].description;
  expect(Object.values(held().translations.data ?? {})).toContain(description);
  expect(held().allAutomationErrors).not.toEqual([]);
  expect(held().allAutomationStates).not.toEqual([]);
  expect(held().taskStates).not.toEqual([]);
  expect(held().allServiceErrors.data).not.toEqual([]);
  expect(held().deviceModels.errorCodes).not.toEqual([]);
  expect(held().deviceCategories.data).not.toEqual([]);
});

test('a table that cannot be fetched does not stop the others', async () => {
  phone.cloud.faults.refuseNext('/device-models/categories', 53);
  phone.cloud.faults.refuseNext('/v1/devices/tr/', 53, 'not now', 500);
  await phone.dispatch(authAsync.fetchDataForElaboration(true)).unwrap();
  expect(isLoaded()).toBe(true);
  // The two failures end differently: the categories get the fixed message of their operation, the
  // translations the message and code that came with status 500. In both cases the flag is set and
  // the installations are loaded.
  expect(held().deviceCategories).toEqual({ loader: false, error: { message: 'ERROR ON FETCH DEVICE CATEGORIES' } });
  expect(held().translations).toEqual({ loader: false, error: { message: 'not now', code: 53 } });
  expect(phone.heldIds()).toHaveLength(5);
});

// All of these arrive with status 200 and yet bring no table, so the status alone can't decide
// whether to replace what is held.
test.each([
  { path: 'v1/devices/tr/', answer: '{"Success":false}' },
  { path: 'v1/devices/models', answer: '{"Success":false}' },
  { path: 'v1/devices/models', answer: '{}' },
  { path: 'device-models/categories', answer: '{"Success":true}' },
])('devices keep their names when $path answers $answer', async ({ path, answer }) => {
  const load = () => phone.dispatch(authAsync.fetchDataForElaboration(true)).unwrap();
  await load();
  // Taken after the first, complete load; the faulty answer is set afterwards and so meets the
  // second one.
  const { deviceCategories, deviceModels, translations } = held();
  phone.cloud.faults.answerNextWith(path, 200, answer);
  await load();
  expect(held().deviceCategories.data).toEqual(deviceCategories.data);
  expect(held().deviceModels.data).toEqual(deviceModels.data);
  expect(held().translations.data).toEqual(translations.data);
});

test('the configuration states of a model are read once, until all are read again', async () => {
  const fetch = (modelId: number) => phone.dispatch(fetchAllDeviceModelsConfigurationSingleId(modelId));
  await fetch(210).unwrap();
  await fetch(250).unwrap();
  // Emptied in place, so that the comparison below sees only what the third call sends.
  phone.sent.length = 0;
  // The result is the whole table with both models, not just the one asked for.
  expect(Object.keys(await fetch(210).unwrap())).toEqual(['210', '250']);
  expect(phone.sent).toEqual([]);

  expect((await fetch(5)).payload).toEqual({ message: 'model not found', code: 64 });
  expect(Object.keys(held().deviceModels.configurationObjects)).toEqual(['210', '250']);

  await phone.dispatch(fetchAllDeviceModelsConfigurationStates()).unwrap();
  // No installations were loaded in this test, so there are no models to ask for. The result
  // replaces the table instead of being merged into it, and 210 and 250 disappear.
  expect(held().deviceModels.configurationObjects).toEqual({});
});
