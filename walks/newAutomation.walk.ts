/*
 * Walks a technician through adding automations in the running app, and compares what the form
 * offers with what arrives in the simulated cloud. Each test gets a freshly opened app, which
 * `afterEach` closes; closing also reports uncaught errors and screen faults. `startAdding` goes
 * from the tab bar to the form, and the tests fill in the rest and finally look up the result by
 * name in `app.cloud.devices`. A refusal by the cloud has to be queued before the tap that sends
 * the request.
 */
import { chooseKind } from './addGateway';
import { back, button, choose, dismissError, field } from './controls';
import { openAsTechnician } from './onSite';
import { read, type WalkedApp } from './openApp';

const ADD = 'CONFIGURATION_DEVICE.ADD_AUTOMATION';
const ADDED = 'CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_AUTOMATION';

let app: WalkedApp;
beforeEach(async () => {
  app = await openAsTechnician();
});
afterEach(() => app.close());

/**
 * Reads the state of the button at this moment and does not wait for it to change, so let the form
 * settle first, for example with `sees` or `misses`.
 */
const canAdd = () => button(app, 'GLOBAL.ADD').isEnabled();
/**
 * Returns all devices of that name, so comparing with a list of one entry also fails if the
 * automation was created twice.
 */
const added = (name: string) => app.cloud.devices.filter((device) => device.name === name);

const startAdding = async (kind: string, parent: string) => {
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.tap('Autohaus Keller');
  await app.sees('IO device');
  await app.tapIcon('add');
  await chooseKind(app, kind);
  // The sheet ignores taps at the moment in which its content changes.
  const radio = app.page.getByRole('radio', { name: parent });
  do await radio.click();
  while (!(await radio.isChecked()));
  await app.tap('GLOBAL.ADD');
};

test('a board is chosen step by step, added below a slave module and configured there', async () => {
  // Changes only the world of this test, and does so before the installation is opened, so that
  // the app finds all devices online.
  for (const device of app.cloud.devices) device.isOnline = true;
  await startAdding('ADD_NEW_DEVICE_DRAWER.AUTOMATION', 'Slave module');

  // Choosing a category with only one product fills in all other fields. Choosing another category clears them.
  await choose(app, `${ADD}.PRODUCT`, read('DEVICES.INDUSTRIAL_CLOSURE'));
  await app.sees('Control board IND400');
  expect(await canAdd()).toBe(true);
  await choose(app, `${ADD}.PRODUCT`, read('DEVICES.SWING_GATE'));
  await app.sees('Reuss');
  await app.misses('Control board IND400');
  await choose(app, `${ADD}.MODEL`, 'Reuss 500');
  // Product and model are chosen here, but the board is still open, so the form is incomplete.
  expect(await canAdd()).toBe(false);
  await choose(app, `${ADD}.BOARD`, 'Control board SWG230');

  await app.tap('GLOBAL.SEE_ALL');
  await app.type(`${ADD}.BVQ_ADDRESS`, '5x');
  await app.sees(read(`${ADD}.BVQ_ERROR`, { bvqAddrMin: '1', bvqAddrMax: '4' }));
  // The field drops the letter and keeps "5". That is above the maximum of 4, so the error appears
  // and the button stays disabled until the 3 is typed.
  expect([await field(app, `${ADD}.BVQ_ADDRESS`).inputValue(), await canAdd()]).toEqual(['5', false]);
  await app.type(`${ADD}.BVQ_ADDRESS`, '3');
  await app.tap('GLOBAL.ADD');

  const description = `${read(`${ADD}.DESCRIPTION`)} (*)`;
  expect(await field(app, description).inputValue()).toBe('Reuss 500');
  await app.type(`${ADD}.NAME`, 'Staff gate');
  // The second step is left twice, first with `back` and then through the browser's history. Each
  // time the add button must lead forward to it again.
  await back(app);
  await app.tap('GLOBAL.ADD');
  await app.goBack();
  await app.tap('GLOBAL.ADD');
  await app.type(description, '');
  expect(await canAdd()).toBe(false);
  await app.type(description, 'Behind the workshop');
  app.cloud.faults.refuseNext('/devices/automations', 53);
  await app.tap('GLOBAL.ADD');
  await dismissError(app, '');

  // The automation has been created. Further tries only configure it, with the corrected name.
  const count = app.cloud.devices.length;
  app.cloud.faults.refuseNext('/subgateways/1012/automations/', 53);
  await app.tap('GLOBAL.ADD');
  await dismissError(app, '');
  await app.type(`${ADD}.NAME`, 'Side gate');
  await app.tap('GLOBAL.ADD');
  await app.sees(ADDED);
  // The add button was tapped twice since `count` was taken, once refused and once accepted. A
  // second try that created the automation again would give `count + 2`.
  expect(app.cloud.devices).toHaveLength(count + 1);
  expect(added('Side gate')).toMatchObject([{ parentId: 1012, modelId: 225, board: { bvqAddress: 3 } }]);
  expect(added('Side gate')[0].configured).not.toBe(255);
}, 60_000);

test('a new board without a quick setup offers its first transmitter, even if the first check of its password fails', async () => {
  for (const device of app.cloud.devices) device.isOnline = true;
  await startAdding('ADD_NEW_DEVICE_DRAWER.AUTOMATION', 'Slave module');
  await choose(app, `${ADD}.PRODUCT`, read('DEVICES.INDUSTRIAL_CLOSURE'));
  // Once the board is shown, the form has filled itself in, so the next tap needs no choice of
  // model or board.
  await app.sees('Control board IND400');
  await app.tap('GLOBAL.ADD');
  await app.type(`${ADD}.NAME`, 'Loading bay');
  await app.tap('GLOBAL.ADD');
  await app.sees(ADDED);
  // Queued only after the automation has been added, so that it meets the check which the
  // confirmation starts.
  app.cloud.faults.refuseNext('/password/verify', 50);
  await app.tap('CONFIGURATION_DEVICE.CONFIRM_CONFIGURATION.CONFIRMED_BUTTON');
  await dismissError(app, 'GLOBAL.ERRORS.50');
  await app.tap('CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.RADIO_TITLE');
  await app.sees('GLOBAL.ADD');
}, 60_000);

test('a new virtual automation gets the terminals that are switched on', async () => {
  await startAdding('Virtual device', 'Office gateway');
  await app.page.getByRole('button', { name: read('VIRTUAL_DEVICE_PAGE.ICON_PLACEHOLDER') }).click();
  await app.tap('VIRTUAL_ICONS.allarme');
  await app.tap('GLOBAL.SELECT');
  // The last check looks for "Siren 2": the digit at the start does not reach the cloud, but the
  // one at the end does.
  await app.type(`${ADD}.NAME`, '1Siren 2');
  await app.type(`${read(`${ADD}.DESCRIPTION`)} (*)`, 'On the roof');
  // Icon, name and description are given, but no terminal is switched on yet.
  expect(await canAdd()).toBe(false);
  await app.page.getByRole('switch', { name: read('VIRTUAL_DEVICE_PAGE.OUTPUT', { count: '2' }) }).click();
  await app.page.getByRole('switch', { name: read('VIRTUAL_DEVICE_PAGE.INPUT', { count: '2' }) }).click();
  await app.tap('GLOBAL.ADD');
  await app.sees(ADDED);
  // The lengths of the lists count too, so terminals that stayed off must not be sent. The input
  // comes first although the output was switched on first.
  expect(added('Siren 2')).toMatchObject([{ iconName: 'allarme', terminals: [{ InputId: 2 }, { OutputId: 2 }] }]);
}, 60_000);
