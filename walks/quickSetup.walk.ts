/*
 * Walks the quick setup, which leads through pages of settings to a calibration or to a page of
 * times. The app is opened with a movable clock, so that `time` can jump over the long waits of a
 * calibration. The tests prepare the board and the cloud, press their way through the pages, and
 * check the settings and commands that have arrived. The last group first adds a new automation
 * with a password, because the quick setup then follows directly after unlocking it.
 */
import { chooseKind } from './addGateway';
import { choose, dismissError } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { boardOf, deviceOf, isDisabled, openAutomation, openInstallations, unlock } from './openAutomation';
import { timeOf } from './passTime';

jest.setTimeout(90_000);

let app: WalkedApp;
let time: ReturnType<typeof timeOf>;
// This runs before the `beforeEach` of the group below, which already needs both variables. `time`
// belongs to one app and has to be made anew with it.
beforeEach(async () => {
  app = await openApp({ hasMovableClock: true });
  time = timeOf(app);
});
afterEach(() => app.close());

const text = (key: string) => `CONFIGURATION_DEVICE.QUICK_SETUP.${key}`;

test('the quick setup saves page by page, stays on a page that fails, and can repeat the calibration', async () => {
  const board = boardOf(app, 'Garden gate');
  // The board starts with 1 and must hold 3 after the first page, so the check below can't pass on
  // an old value.
  board.settings[220] = 1;
  await openAutomation(app, { automation: 'Garden gate' });
  await unlock(app, '5823');
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.QUICK_SETUP');
  await app.tap('GLOBAL.OK_UNDERSTOOD');

  await choose(app, 'Motor type', 'Fast');
  // The save is refused once. Retry must send the same choices again, without the user making them
  // a second time.
  app.cloud.faults.refuseNext('/settings', 120);
  await app.tap('GLOBAL.CONTINUE');
  await app.tap('GLOBAL.RETRY');
  await app.sees(text('SAFETY_SETUP'));
  expect(board.settings).toMatchObject({ 210: 2, 220: 3 });

  // The board now refuses a setting of this page. The app names it and stays on the page, and the
  // second press on Continue leads on although the lock is still there.
  board.lockedSettings = [2, 3];
  await choose(app, 'Safety input 2', 'Safety edge');
  await app.tap('GLOBAL.CONTINUE');
  await app.sees(read('CONFIG_AUTOMATION_PARAMS.REFUSED_SETTINGS', { names: 'Safety input 2' }));
  await app.sees(text('SAFETY_SETUP'));
  await app.tap('GLOBAL.CONTINUE');

  // This has to be prepared before the start, as it applies to the next calibration.
  await app.byHand('Garden gate [1004]', 'Fail the next calibration');
  await app.tapIcon('play');
  await app.sees(text('CALIBRATION_IN_PROGRESS_TITLE'));
  // The clock moves only after the command has arrived, so that the 5 and 40 seconds count from a
  // calibration that is really running. `passUntil` then covers the rest of the way to the title.
  await app.until(() => app.cloud.commandsReceived.length === 1);
  await time.leap(5000);
  await time.leap(40_000);
  await time.passUntil(text('CALIBRATION_ERROR_TITLE'), 6);

  await app.tap('GLOBAL.RETRY');
  // The first command belongs to the failed calibration, so the retry makes it two.
  await app.until(() => app.cloud.commandsReceived.length === 2);
  await time.leap(5000);
  // Five seconds into the second calibration, the user must not be able to go on yet.
  expect(await isDisabled(app, 'GLOBAL.CONTINUE')).toBe(true);
  await time.leap(40_000);
  await time.passUntil(text('CALIBRATION_SUCCESS_TITLE'), 6);
  await app.tap('GLOBAL.CONTINUE');
  await app.sees('Closed');
  // The comparison is exact: the same command twice, once for each attempt, and nothing else.
  expect(app.cloud.commandsReceived).toEqual([1, 1]);
});

test('a choice on the first page decides between a calibration and a page of times', async () => {
  deviceOf(app, 'Front gate').modelId = 215;
  await openAutomation(app, { automation: 'Garage door' });
  // The settings can't be fetched, so the first press ends with an error instead of the quick
  // setup. The second press must work as if nothing had happened.
  app.cloud.faults.refuseNext('/settings', 120);
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.QUICK_SETUP');
  await dismissError(app, 'AUTOMATION_COMMANDS.ERROR');
  // A drawer with the error that is over would cover these buttons.
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.QUICK_SETUP');
  await app.tap('GLOBAL.OK_UNDERSTOOD');
  await app.tap('GLOBAL.CLOSE');
  await app.tapIcon('arrow-left');

  await app.tap('Front gate');
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.QUICK_SETUP');
  // The effect is checked at the end of the test, when the quick setup is opened again.
  await app.tap('GLOBAL.DONT_SHOW_AGAIN');
  await app.tap('GLOBAL.CONTINUE');
  await app.sees(text('SAFETY_SETUP'));
  await app.tap('GLOBAL.CONTINUE');
  // With the travel control left as it is, the page after the safety setup asks for times.
  await app.sees('Work time');

  // The arrow on the page and the phone's own way back must both go back by one page: from the
  // times to the safety setup, and from there to the first page.
  await app.tapIcon('arrow-left');
  await app.sees(text('SAFETY_SETUP'));
  await app.goBack();
  // From here the same steps as before lead to the calibration instead of the times, so this
  // choice alone makes the difference.
  await choose(app, 'Travel control', 'Learned time');
  await app.tap('GLOBAL.CONTINUE');
  await app.sees(text('SAFETY_SETUP'));
  await app.tap('GLOBAL.CONTINUE');
  await app.sees(text('CALIBRATION_TITLE'));
  await app.tap('GLOBAL.CLOSE');

  await app.tap('AUTOMATION_SETUP_AND_CONFIG.QUICK_SETUP');
  // Waiting for the first page comes before the check, or the disclaimer could be missing just
  // because nothing had opened yet.
  await app.sees(text('PLANT_SETUP'));
  expect(await app.shows('DISCLAIMER.TITLE')).toBe(false);
});

describe('a new automation with a password', () => {
  const FIRST_TRANSMITTER = 'CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.TITLE';
  const adding = (key: string) => `CONFIGURATION_DEVICE.ADD_AUTOMATION.${key}`;
  // `item` may be a text key or a plain name. The name must match exactly, as a name that is part
  // of a longer one would otherwise find both. The last line waits until the drawer is gone, so
  // that it can't cover the next field.
  const pick = async (field: string, item: string) => {
    await app.page.getByRole('button', { name: read(adding(field)) }).click();
    await app.page.getByRole('radio', { name: read(item), exact: true }).click();
    await app.tap('GLOBAL.CHOOSE');
    await app.misses('GLOBAL.CHOOSE');
  };

  beforeEach(async () => {
    await openInstallations(app);
    await app.tap('Autohaus Keller');
    await app.sees('IO device');
    await app.tapIcon('add');
    await chooseKind(app, 'ADD_NEW_DEVICE_DRAWER.AUTOMATION');
    await app.page.getByRole('radio', { name: 'Office gateway' }).click();
    await app.tap('GLOBAL.ADD');
    await pick('PRODUCT', 'DEVICES.SWING_GATE');
    await pick('MODEL', 'Reuss 300');
    await pick('BOARD', 'Control board SWG12');
    await app.tap('GLOBAL.ADD');
    await app.type(adding('NAME'), 'Staff gate');
    await app.tap('GLOBAL.ADD');
    await time.passUntil('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_AUTOMATION');
    // The board exists only after the automation has been added, and it needs its password before
    // the confirmation opens the automation. That is why the password is set between these two
    // steps.
    boardOf(app, 'Staff gate').password = 4711;
    await app.tap('CONFIGURATION_DEVICE.CONFIRM_CONFIGURATION.CONFIRMED_BUTTON');
    await app.sees('AUTOMATION_DETAILS.DRAWER_TITLE');
  });

  test('is unlocked, set up and calibrated, and then asks for its first transmitter', async () => {
    // Cancelling the password first asks whether to skip the setup. Closing that question leads
    // back to the password, which can still be entered.
    await app.tap('GLOBAL.CANCEL');
    await app.sees(text('SKIP_SETUP_DRAWER_TITLE'));
    await app.tapIcon('close');
    await unlock(app, '4711');
    await app.tap('GLOBAL.OK_UNDERSTOOD');
    await app.tap('GLOBAL.CONTINUE');
    await app.sees(text('SAFETY_SETUP'));
    await app.tap('GLOBAL.CONTINUE');
    await app.tapIcon('play');
    await time.leap(5000);
    await time.leap(35_000);
    await time.passUntil(text('CALIBRATION_SUCCESS_SUBTITLE'), 11);
    await app.tap('GLOBAL.CONTINUE');
    await app.sees(FIRST_TRANSMITTER);
  });

  test('asks for its first transmitter when the quick setup is skipped', async () => {
    await unlock(app, '4711');
    await app.tap('GLOBAL.OK_UNDERSTOOD');
    await time.leap(10_000);
    // The first Skip only opens the question, and the second one confirms it.
    await app.tap('GLOBAL.SKIP');
    await app.sees(text('SKIP_SETUP_DRAWER_TITLE'));
    await app.tap('GLOBAL.SKIP');
    await app.sees(FIRST_TRANSMITTER);
  });

  test('does not open when its password is skipped', async () => {
    await app.tap('GLOBAL.CANCEL');
    await app.sees(text('SKIP_SETUP_DRAWER_TITLE'));
    await app.tap('GLOBAL.SKIP');
    // The user is back in the installation and the details stay closed. Opening another automation
    // afterwards shows that skipping has not blocked the page.
    await app.sees('Customer car park');
    await app.misses('AUTOMATION_DETAILS.DRAWER_TITLE');
    await app.tap('Yard control');
    await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  });
});
