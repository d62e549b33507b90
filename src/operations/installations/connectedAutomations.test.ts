/*
 * Tests adding an automation below a parent device, from the data collected in the store to the
 * records in the cloud and on the phone. Each test starts a fresh test phone, loads the
 * installations and device models that the operation looks things up in, and fills in the choices
 * with `choose`. The refusals also check that the installations in the store stay untouched.
 */
import { installationsActions, installationsSelectors } from '../../domain/installations';
import type { NewAutomationData } from '../../domain/records/devices';
import { BVQDefines } from '../../platform/boardServices';
import { startTestPhone, type TestPhone } from '../../testing/testPhone';
import { installationsAsync } from '.';

const { createConnectedAutomation, fetchDeviceModels, fetchInstallations } = installationsAsync;

let phone: TestPhone;
beforeEach(async () => {
  phone = await startTestPhone();
  await phone.dispatch(fetchInstallations(true)).unwrap();
  await phone.dispatch(fetchDeviceModels()).unwrap();
  // Empties the list in place, so the requests of the setup don't count as those of a test.
  phone.sent.length = 0;
});
afterEach(() => phone.stop());

const choose = (chosen: Partial<NewAutomationData>) => {
  // `Object.entries` loses the link between a key and the type of its value, hence the cast to one
  // arbitrary key.
  for (const [key, value] of Object.entries(chosen))
    phone.dispatch(installationsActions.setAutomationData({ key, value } as { key: 'automationName'; value: string }));
};

const NAMES = { automationName: 'Side door', automationDescription: 'Deliveries' };
/**
 * A complete choice that leads to model 280. The `bvqItemId` is text here and reaches the cloud as
 * a number, which is why the board is expected at address 2.
 */
const DOOR = {
  automationClass: BVQDefines.AutomationClass.AUTOMATIC_DOOR,
  automationSeriesName: 'Saane',
  automationModelName: 'Saane 2',
  automationBoardName: 'DOR24',
  bvqItemId: '2',
};

// The virtual automation chooses no model at all: its model id is fixed, so `chosen` can stay
// empty.
test.each([
  { kind: 'a board', parentId: 1011, chosen: DOOR, modelId: 280, modelName: 'Saane 2' },
  { kind: 'a board below a slave module', parentId: 1012, chosen: DOOR, modelId: 280, modelName: 'Saane 2' },
  { kind: 'a virtual automation', parentId: 1011, isVirtual: true, chosen: {}, modelId: 26, modelName: 'Virtual' },
])('$kind is added in the cloud and in the store', async ({ parentId, isVirtual, chosen, modelId, modelName }) => {
  choose({ ...NAMES, ...chosen });
  const { automationId, installationId } = await phone
    .dispatch(createConnectedAutomation({ parentId, isVirtual }))
    .unwrap();

  expect(installationId).toBe(102);
  expect(phone.getState().installations.deviceCreated.createdAutomation).toBe(automationId);
  const added = { name: 'Side door', description: 'Deliveries', siteId: 102, parentId, modelId, iconName: '' };
  expect(phone.cloud.devices.find(({ id }) => id === automationId)).toMatchObject({
    ...added,
    ...(isVirtual ? { terminals: [] } : { board: { bvqAddress: 2 } }),
  });
  expect(installationsSelectors.getDeviceById(phone.getState(), automationId)).toMatchObject({
    ...added,
    modelName,
    categoryId: 7,
    ownerId: 1,
    firstName: 'Tina',
  });
  // The key is given as an array, so the numeric model id is taken as a single property name.
  expect(installationsSelectors.getDeviceModelsConfiguration(phone.getState())).toHaveProperty([modelId]);
});

// The cases fail at successive stages: the parent is unknown, the choice is incomplete, no model
// matches it, the cloud refuses, and finally the cloud reports success but leaves out the new id.
test.each([
  { parentId: 5, chosen: DOOR, message: 'CANNOT FIND GW WITH ID 5' },
  { parentId: 1011, chosen: { ...DOOR, automationBoardName: '' }, message: 'DATA MISSING IN AUTOMATION DATA' },
  { parentId: 1011, chosen: { ...DOOR, automationBoardName: 'SLG24' }, message: 'MISSING MODEL' },
  { parentId: 1032, chosen: DOOR, message: 'The gateway takes no further automation' },
  { parentId: 1011, chosen: DOOR, message: 'INCOMPLETE ANSWER', answer: '{"Success":true,"Data":{}}' },
])('no automation is added: "$message"', async ({ parentId, chosen, message, answer }) => {
  choose({ ...NAMES, ...chosen });
  if (answer) phone.cloud.faults.answerNextWith('/devices/automations', 200, answer);
  const { data } = phone.getState().installations.installations;
  expect(await phone.outcomeOf(createConnectedAutomation({ parentId }))).toEqual({ message });
  // `toBe` compares the reference, so even replacing the list with an equal copy would fail.
  expect(phone.getState().installations.installations.data).toBe(data);
});
