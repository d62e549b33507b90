/*
 * Checks what the back key, sheets, toasts and deletions do to the screen the user is on. The
 * tests open a screen, sometimes with a delayed or refused request behind it, leave it by one way
 * or another, and then look for a text that belongs to the expected screen. As the back key has no
 * effect while the app is busy, tests that press it after loading wait until the app is idle.
 * beforeEach opens an app of its own for every test, so deleted installations and changed sites do
 * not carry over.
 */
import { openTemplates, PARAMETERS, RENAME } from './backups';
import { button, untilIdle } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { openAutomation, openInstallations } from './openAutomation';
import { enter } from './people';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

describe('the back key', () => {
  test('closes the drawer first, and then the screen below it', async () => {
    await app.tap('SPLASH_PAGE.BUTTON');
    await app.tap('LOGIN.RECOVERY_TEXT');
    await app.tap('GLOBAL.CANCEL');
    await app.sees('FORGOT_PASSWORD.DRAWER.TITLE');
    await app.goBack();
    await app.misses('FORGOT_PASSWORD.DRAWER.TITLE');
    await app.sees('FORGOT_PASSWORD.DESCRIPTION');
    await app.goBack();
    await app.sees('LOGIN.SUBTITLE');
  });

  test('does nothing while the app is busy', async () => {
    // Keeps the login waiting, so that the loader is up when the back key is pressed. Once the
    // clock has moved by the same 10,000, the login goes on to the next screen, which shows that
    // the key has not cancelled it either.
    app.cloud.faults.delayNext('/oauth/token', 10_000);
    await app.logIn();
    await app.page.getByTestId('loader').waitFor();
    await app.goBack();
    await app.sees('LOGIN.SUBTITLE');
    app.world.clock.advance(10_000);
    await app.sees('GLOBAL.SKIP');
  });

  test('returns from each tool to the list of tools', async () => {
    await enter(app);
    await app.tap('BOTTOM_TAB_BAR.QIRO_HUB');
    for (const tool of [
      'QIRO_HUB.FIRMWARE',
      'TRANSFER_REQUESTS_HISTORY.TITLE',
      'QIRO_HUB.BUS_CONSUMPTION_CALCULATION',
      'QIRO_HUB.VYK_CONFIGURATOR',
      'QIRO_HUB.TEMPLATE',
      'QIRO_HUB.BU_LIST',
      'QIRO_HUB.LOCAL_DATA_SYNC',
    ]) {
      await app.tap(tool);
      // This tool begins with a page whose link has to be followed first. One press of the back
      // key must still lead to the list of tools.
      if (tool === 'QIRO_HUB.BUS_CONSUMPTION_CALCULATION') await app.tap('BUS_CONSUMPTION_CALCULATION.LINK_TEXT');
      await app.page.getByTestId('arrow-left').filter({ visible: true }).waitFor();
      // A back key pressed during loading would be ignored, and the test would wait for the list
      // in vain.
      await untilIdle(app);
      await app.goBack();
      await app.sees('QIRO_HUB.TOOLS');
    }
  });

  test('returns from a new template to its automation, even if the templates cannot be fetched', async () => {
    const PATH = '/v1/devices/templates';
    const count = app.cloud.templates.length;
    await openAutomation(app);
    await app.tap(PARAMETERS);
    await app.tap('GLOBAL.DONT_SHOW_AGAIN');
    await openTemplates(app, 'GLOBAL.EXPORT_TEMPLATE');
    await app.sees(RENAME);
    // The first request to this path creates the template and uses up the delay of 0, which leaves
    // it undisturbed. The refusal meets the second request, which fetches the templates.
    app.cloud.faults.delayNext(PATH, 0);
    app.cloud.faults.refuseNext(PATH, 53);
    await button(app, 'GLOBAL.EXPORT_TEMPLATE').click();
    await app.sees('CREATE_TEMPLATE_RESULT.SUCCESS.TITLE');
    // Proves that the refusal has really been used. Otherwise the test could pass without the
    // failed fetch it is about.
    expect(app.cloud.faults.haveMet()).toBe(true);
    await untilIdle(app);
    await app.goBack();
    await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
    // One more than before: the failed fetch must not lead to the template being created a second
    // time, or to its loss.
    expect(app.cloud.templates).toHaveLength(count + 1);
  });
});

describe('the sheet', () => {
  test('replaces the menu by the confirmation, and the back key closes both', async () => {
    await openInstallations(app);
    await app.tap('Villa Brandt');
    await app.tapIcon('more');
    await app.tap('EDIT_INSTALLATION.DELETE');
    await app.sees('DELETE_INSTALLATION_AND_DEVICE_DRAWER.DESCRIPTION');
    await app.misses('EDIT_INSTALLATION.MODIFY');
    await app.goBack();
    await app.misses('DELETE_INSTALLATION_AND_DEVICE_DRAWER.DESCRIPTION');
    // This tap gets through only if no sheet is left over the screen, so it also shows that the
    // menu did not come back.
    await app.tap('Front gate');
    await app.sees('AUTOMATION_SETUP_AND_CONFIG.COMMANDS');
    await untilIdle(app);
    await app.goBack();
    await app.sees('Garage door');
  });

  test('stays open while it is locked, until its button is pressed', async () => {
    // Without a time zone an installation can't be used until the warning has been confirmed. The
    // sites are changed before the app fetches them.
    for (const site of app.cloud.sites) site.timezone = undefined;
    await openInstallations(app);
    await app.tap('Residenz am Park');
    await app.sees('GLOBAL.TIMEZONE_MANDATORY_WARNING');
    await app.goBack();
    // By default a click goes to the middle of an element, which the sheet may cover. This
    // position is near the top of the backdrop. Neither this nor the back key may close the sheet.
    await app.page.getByTestId('sheet-backdrop').click({ position: { x: 180, y: 60 } });
    await app.sees('GLOBAL.TIMEZONE_MANDATORY_WARNING');
    await app.tap('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.BUTTON_INSTALLATION');
    await app.misses('GLOBAL.TIMEZONE_MANDATORY_WARNING');
    await app.sees('Workshop');
  });
});

test('an error toast stays until the user tries again, while other toasts disappear by themselves', async () => {
  await app.tap('SPLASH_PAGE.BUTTON');
  await app.tap('LOGIN.RECOVERY_TEXT');
  await app.type('LOGIN.PLACEHOLDER_MAIL', 'otto@example.com');
  await app.tap('GLOBAL.SEND');
  await app.sees('FORGOT_PASSWORD.SEND_EMAIL.TITLE');

  app.cloud.faults.refuseNext('/password/reset', 64);
  await app.tap('FORGOT_PASSWORD.SEND_EMAIL.SEND_AGAIN');
  await app.sees('GLOBAL.GENERIC_ERROR_TOAST');
  // The error toast has to survive leaving the screen and sending the form again. Only another tap
  // on the button that failed takes it away.
  await app.goBack();
  await app.tap('GLOBAL.SEND');
  await app.sees('FORGOT_PASSWORD.SEND_EMAIL.TITLE');
  await app.sees('GLOBAL.GENERIC_ERROR_TOAST');
  await app.tap('FORGOT_PASSWORD.SEND_EMAIL.SEND_AGAIN');
  await app.misses('GLOBAL.GENERIC_ERROR_TOAST');
  await app.sees('FORGOT_PASSWORD.SEND_EMAIL.RESEND_SUCCESS');
  // The same text is awaited twice on purpose, first its appearance and then its disappearance,
  // for which the user does nothing.
  await app.misses('FORGOT_PASSWORD.SEND_EMAIL.RESEND_SUCCESS');
});

describe('a deletion', () => {
  test('of an installation can be retried after a refusal, and the back key then opens the list', async () => {
    await openInstallations(app);
    await app.tap('Villa Brandt');
    await app.tapIcon('more');
    await app.tap('EDIT_INSTALLATION.DELETE');
    // Only the next request to this address is refused, so the retry below needs no further
    // preparation and succeeds.
    app.cloud.faults.refuseNext('/sites/101', 66);
    await app.tap('GLOBAL.DELETE');
    await app.sees('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.DESCRIPTION');
    await app.tap('DELETE_INSTALLATION_AND_DEVICE_RESULT.NOT_CONFIRMED.BUTTON');
    await app.sees('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.TITLE_INSTALLATION');
    // The screen of the deleted installation must be skipped on the way back, as there is nothing
    // left for it to show.
    await app.goBack();
    await app.sees('Holiday cottage');
    await app.misses('Villa Brandt');
  });

  // The table is built while the tests are being collected, before beforeEach has assigned app.
  // The functions read the variable only when they are called, so they get the app of the running
  // test.
  test.each([
    { way: 'its button', leave: () => app.tap('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.BUTTON_DEVICE') },
    { way: 'the back key', leave: () => app.goBack() },
  ])('of an automation returns to its installation by $way', async ({ leave }) => {
    await openInstallations(app);
    await app.tap('Autohaus Keller');
    await app.tap('Barrier');
    await app.tap('GLOBAL.DELETE_MODIFY');
    await app.tap('EDIT_DEVICE.DELETE_DEVICE');
    await app.sees('DELETE_INSTALLATION_AND_DEVICE_DRAWER.TITLE_AUTOMATION');
    await app.tap('GLOBAL.DELETE');
    await app.sees(
      read('DELETE_INSTALLATION_AND_DEVICE_RESULT.CONFIRMED.DESCRIPTION_AUTOMATION', { automation: 'Barrier' }),
    );
    // Both ways out must end at the installation, where another automation is still listed and
    // Barrier is gone, and not at the details of the deleted one.
    await leave();
    await app.sees('Yard control');
    await app.misses('Barrier');
  });
});
