/*
 * Walks an installer through adding a gateway by its code and an SMS: once with a messaging app,
 * and once with a gateway that has to be reset and an SMS that is copied. The setup leaves each
 * test at the scanner, with `time` bound to the freshly opened app. From there the steps on screen
 * alternate with changes to the simulated world, such as a sent SMS or a reset by hand. The
 * waiting that follows is not real: `time` moves the clocks until the gateway is claimed and the
 * app reports the outcome.
 */
import type { Locator } from 'playwright-core';
import { CONFIRMED, claimed, FAILED, labelFor, openGatewaysApp, openScanner, showCode, WAITING } from './addGateway';
import { showApp } from './controls';
import { read, type WalkedApp } from './openApp';
import { openInstallations } from './openAutomation';
import { timeOf } from './passTime';

const OFFLINE = 'VYKADARK00000000';
const TAKEN = 'VYKA019400000000';
const FIRST_STEP = 'VYKA_ONBOARDING_FIRST_STEP.DESCRIPTION';
const INSTRUCTIONS = 'VYKA_INSTALLER_INSTRUCTIONS_DRAWER.TITLE';
const SEND = 'VYKA_ONBOARDING_SECOND_STEP.BUTTON';
const NUMBER = 'SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_TELEPHONE';

let app: WalkedApp;
let time: ReturnType<typeof timeOf>;
beforeEach(async () => {
  app = await openGatewaysApp();
  // Requests are counted from this call on, so it comes before the next screens are opened. A
  // clock step would not wait for a request that began earlier.
  time = timeOf(app);
  await openInstallations(app);
  await openScanner(app);
});
afterEach(() => app.close());

const progress = () => app.page.getByRole('progressbar').filter({ visible: true }).last().getAttribute('aria-valuenow');

/** Right after its content has changed, the sheet treats a tap as part of a double tap. */
const tapInSheet = async (control: Locator) => {
  // The trial waits until the control can be clicked, without clicking it. If the clock leapt
  // before that, a later change of the content could still make the real click count as a second
  // tap.
  await control.click({ trial: true });
  await time.leap(400);
  await control.click();
};

test('a new gateway comes online after its SMS, and is claimed', async () => {
  await showCode(app, labelFor(app, OFFLINE), FIRST_STEP);
  // Half of two steps. With the reset in between there are three, so the other test expects 33 and
  // then 67.
  expect(await progress()).toBe('50');
  await app.misses('VYKA_ONBOARDING_FIRST_STEP.LIST.TITLE_0');
  await app.tap('GLOBAL.CONTINUE');

  // The space and the letter are dropped and the country code is put in front, so the SMS goes to
  // +393330020502.
  await app.type(NUMBER, '333 002x0502');
  expect(await progress()).toBe('100');
  expect(await app.page.getByRole('button', { name: read(SEND) }).isDisabled()).toBe(true);
  await app.type('APN', 'iot.example');
  await app.sees('APN:iot.example');

  // The wait starts before the tap, because the new page could open before a later wait began.
  const opened = app.context.waitForEvent('page');
  await app.tap(SEND);
  const messages = await opened;
  await showApp(app, 'hidden');
  await messages.getByRole('button', { name: 'Send' }).click();
  await messages.getByText('RECEIVED').waitFor();
  await messages.close();
  // The instructions are held back while the app is hidden, and open once it is visible again.
  expect(await app.shows(INSTRUCTIONS)).toBe(false);
  await showApp(app, 'visible');

  await tapInSheet(app.page.getByRole('dialog').getByRole('button', { name: 'OK' }));
  await app.sees(WAITING);
  expect(app.world.messages.sent).toEqual([{ to: '+393330020502', text: 'APN:iot.example', reply: 'RECEIVED' }]);
  await time.leap(30_000);
  await time.passUntil(() => claimed(app, OFFLINE));
  // This changes the simulated gateway itself, so the app runs into the failure although the claim
  // succeeded.
  Object.assign(claimed(app, OFFLINE) ?? {}, { unreadyFor: 3 });
  await time.passUntil(FAILED);

  // After another SMS, the app continues with the gateway that was already added.
  await app.goBack();
  const again = app.context.waitForEvent('page');
  await app.tap(SEND);
  await (await again).close();
  await showApp(app, 'hidden');
  await showApp(app, 'visible');
  await tapInSheet(app.page.getByRole('dialog').getByRole('button', { name: 'OK' }));
  await app.sees(WAITING);
  await time.passUntil(CONFIRMED);
}, 60_000);

test('a gateway with an owner is reset first, and without a messaging app the SMS can be copied', async () => {
  app.world.messages.hasMessagingApp = false;
  // Without these permissions the page could not read the clipboard back further down.
  await app.context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await showCode(app, labelFor(app, TAKEN), FIRST_STEP);
  expect(await progress()).toBe('33');
  await app.tap('GLOBAL.CONTINUE');
  await app.sees('VYKA_RESET_TO_DEFAULT.DESCRIPTION');
  expect(await progress()).toBe('67');
  await app.byHand(`SIM card of ${TAKEN}`, 'Reset to factory state');
  await app.tap('GLOBAL.CONTINUE');

  await app.tap('+39');
  // A part from the middle of the name finds Germany, whatever its case.
  await app.type('COUNTRY_SELECTION.SEARCH.PLACEHOLDER', 'ERMAN');
  await app.sees('1 found');
  await tapInSheet(app.page.getByRole('button', { name: 'Germany' }));
  await app.misses('1 found');
  await app.sees('+49');
  await app.type(NUMBER, '1705550123');
  await app.type('APN', 'iot');
  await app.tap(SEND);
  await app.sees('VYKA_ONBOARDING_SECOND_STEP.LINK');
  // The APN is changed after the failed attempt to send, so the copied text must follow the field
  // and not the first attempt.
  await app.type('APN', 'iot.example');
  await app.tap('VYKA_ONBOARDING_SECOND_STEP.ERROR_TOAST_LINK');
  await tapInSheet(app.page.getByRole('dialog').getByTestId('copy'));
  const Text = await app.page.evaluate(() => navigator.clipboard.readText());
  expect(Text).toBe('APN:iot.example');
  await app.goBack();
  await app.misses('VYKA_SEPARATELY_SMS_DRAWER.LIST.TITLE_2');
  await app.byHand(`SIM card of ${TAKEN}`, 'Send SMS', { Text });

  await app.tap('VYKA_ONBOARDING_SECOND_STEP.LINK');
  await tapInSheet(app.page.getByRole('dialog').getByTestId('close'));
  await app.sees(WAITING);
  await time.leap(30_000);
  await time.passUntil(CONFIRMED);
  expect(claimed(app, TAKEN)).toBeDefined();
  expect(app.logs.join()).not.toContain('1705550123');
}, 60_000);
