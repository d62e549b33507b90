/*
 * Checks the catalogue calls against a simulated cloud that is started for each test. One table
 * pairs calls with the answers they must give, another pairs injected faults with the way the call
 * must settle, and single tests cover translations and an empty body. The tests share `cloud` and
 * `api`, which the setup replaces each time. The teardown also fails a test when the simulated
 * world has collected complaints.
 */
import { startTestCloud, type TestCloud } from '../../../simulator/testCloud';
import { createCatalogueApi } from './catalogue';

let cloud: TestCloud;
let api: ReturnType<typeof createCatalogueApi>;
beforeEach(async () => {
  cloud = await startTestCloud();
  api = createCatalogueApi(cloud);
});
// Stopping comes before the check, so a failed expectation cannot leave the cloud running.
afterEach(async () => {
  await cloud.stop();
  expect(cloud.world.complaints).toEqual([]);
});

test.each([
  {
    what: 'the categories',
    // `ask` is a function because the table is built before the setup runs, when `api` has no
    // value yet.
    ask: () => api.getDeviceCategories(),
    answer: { success: true, items: expect.arrayContaining([{ id: 7, name: 'Automation' }]) },
  },
  {
    what: 'the errors of models',
    ask: () => api.getDeviceModelsErrorCodes('de-DE'),
    answer: {
      success: true,
      errorCodes: expect.arrayContaining([{ errorCodeId: 2, name: 'OBSTACLE', description: 'Hindernis erkannt' }]),
    },
  },
  {
    what: 'the configuration states of a model',
    ask: () => api.getDeviceModelsConfiguration(210, 'it-IT'),
    answer: {
      success: true,
      data: expect.arrayContaining([{ id: 255, name: 'UNCONFIGURED', description: 'Non configurato' }]),
    },
  },
  {
    what: 'the errors of automations',
    ask: () => api.getAutomationModelsErrors('en-EN'),
    answer: {
      success: true,
      errors: expect.arrayContaining([{ id: 3, name: 'ENCODER_FAULT', description: 'Encoder fault', errorLevel: 2 }]),
    },
  },
  {
    what: 'the states of automations',
    ask: () => api.getAutomationModelsStates('fr-FR'),
    answer: {
      success: true,
      states: expect.arrayContaining([
        { id: 1, name: 'CLOSED', description: 'Fermé', errorLevel: 0, statusCategory: 1 },
      ]),
    },
  },
  {
    what: 'the errors of services',
    ask: () => api.getServiceErrors('en-EN'),
    answer: {
      success: true,
      data: {
        language: 'en-EN',
        items: expect.arrayContaining([{ id: 120, name: 'NO_REPLY', description: 'The device does not answer' }]),
      },
    },
  },
  {
    what: 'a gateway of the technician',
    // With a keycode present, the serial number must not influence the result.
    ask: () => api.getRegistry('KC001011', 'ignored'),
    answer: {
      success: true,
      data: { keycode: 'KC001011', modelId: 11, hasOwner: true, belongsToMe: true, online: true },
    },
  },
  {
    what: 'a gateway of a customer, by its serial number',
    ask: () => api.getRegistry(undefined, '100003E9', 2),
    answer: { success: true, data: { keycode: 'KC001001', belongsToMe: true } },
  },
  {
    what: 'a gateway without an owner',
    ask: () => api.getRegistry('VYKADARK00000000'),
    answer: { success: true, data: { hasOwner: false, belongsToMe: false, online: false } },
  },
])('fetches $what', async ({ ask, answer }) => {
  // `toMatchObject` lets the answer have more fields than the table names, and `arrayContaining`
  // lets a list have more entries.
  expect(await ask()).toMatchObject(answer);
});

test('describes models by their translations, or by the key of a missing one', async () => {
  const { success, data: translations } = await api.getTranslations('de-de');
  expect(success).toBe(true);
  // Without this entry, the model whose description is `BARRIER` has no translation, while the one
  // with `SLIDING_GATE` still has its own.
  const { BARRIER, ...fewer } = translations;

  const models = await api.getDeviceModels({ page: 3, size: 5, language: 'de-DE' }, fewer);
  // Page 3 was asked for, but page 1 with all models comes back. The paging keeps its capital
  // initials, since the transformer passes it on without renaming.
  expect(models.pagingData).toMatchObject({ PageNumber: 1, TotalCount: models.items.length });
  expect(models.items.find(({ id }) => id === 210)).toMatchObject({
    categoryId: 7,
    boardClass: 1,
    boardId: 1,
    boardName: 'SLG24',
    seriesName: 'Aare',
    productName: 'Aare 400',
    description: 'Schiebetor',
  });
  expect(models.items.find(({ id }) => id === 260)?.description).toBe('BARRIER');

  // Without translations the description stays the raw key.
  const untranslated = await api.getDeviceModels();
  expect(untranslated.items.find(({ id }) => id === 210)?.description).toBe('SLIDING_GATE');
});

const REFUSAL = { success: false, errorMessage: 'refused', errorCode: 64 };

test.each([
  {
    what: 'refuses',
    // A refusal inside an ordinary answer resolves, so callers must look at `success`. The same
    // refusal with status 500, in the next case, rejects.
    fault: () => cloud.cloud.faults.refuseNext('gatestates', 64),
    outcome: { resolved: { ...REFUSAL, states: undefined } },
  },
  {
    what: 'refuses with an error status',
    fault: () => cloud.cloud.faults.refuseNext('gatestates', 64, 'refused', 500),
    outcome: { rejected: REFUSAL },
  },
  {
    what: 'does not answer in time',
    // The short timeout keeps the test quick. It is set here and not in the table itself, because
    // the client exists only after the setup.
    fault: () => {
      cloud.client.defaults.timeout = 50;
      cloud.cloud.faults.ignoreNext('gatestates');
    },
    outcome: { rejected: { success: false, errorCode: 998, errorMessage: 'ERROR NO CONNECTED TO INTERNET' } },
  },
  {
    what: 'sends no list',
    // `Data` is there but `States` is not, so the transformer's `map` throws and the call rejects.
    // An empty list would have looked like a valid catalogue. The number 7 in the next case fails
    // in the same way, as it has no `map`.
    fault: () => cloud.cloud.faults.answerNextWith('gatestates', 200, '{"Success":true,"Data":{}}'),
    outcome: { rejected: { success: false } },
  },
  {
    what: 'sends something else than a list',
    fault: () => cloud.cloud.faults.answerNextWith('gatestates', 200, '{"Success":true,"Data":{"States":7}}'),
    outcome: { rejected: { success: false } },
  },
])('reports a failure when the cloud $what', async ({ fault, outcome }) => {
  fault();
  // Both ways of settling are folded into an object with one key, so a single comparison checks
  // whether the call resolved or rejected, and with what.
  const settled = await api.getAutomationModelsStates('en-EN').then(
    (resolved) => ({ resolved }),
    ({ error }) => ({ rejected: error }),
  );
  expect(settled).toEqual(outcome);
});

test('reads an answer without a body as an empty catalogue', async () => {
  cloud.cloud.faults.answerNextWith('v1/devices/models', 200);
  expect(await api.getDeviceModels()).toEqual({ success: true, items: [], pagingData: undefined });
});
