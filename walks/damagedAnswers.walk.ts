/*
 * Runs the app against a simulated cloud whose answers are damaged or failing, and checks what the
 * user can still see and tap. Each test gets its own app through the shared variable. The faults
 * are set before the login or the opening of a screen, because they have to be in place when the
 * app fetches its data.
 */
import { openApp, type WalkedApp } from './openApp';
import { goToInstallation, openAutomation, openInstallations } from './openAutomation';
import { enter } from './people';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

const lookAround = async () => {
  await app.tapIcon('notifications');
  await app.sees('GLOBAL.NOTIFICATIONS');
  await app.tapIcon('arrow-left');
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.type('GLOBAL.SEARCH', 'keller');
  await app.tap('Autohaus Keller');
  await app.sees('INSTALLATION_DETAIL_PAGE.BUTTON_LINK');
};

test.each([{ text: null }, { text: undefined }, { text: 7 }, { text: { Some: 'thing' } }, { text: '26/12/2026' }])(
  'the app works with $text in place of every text, also after a restart without a network',
  async ({ text }) => {
    app.cloud.faults.damageAnswers((_, value) => {
      // A list that starts with an object gets a null entry in front, so [a, b] becomes [null, a,
      // b]; an empty list stays as it is. The installation's name is spared below because the walk
      // has to search for it and tap it.
      if (Array.isArray(value) && typeof value[0] === 'object') return [null, ...value];
      return typeof value === 'string' && value !== 'Autohaus Keller' ? text : value;
    });
    await enter(app);
    await lookAround();

    app.phone.leave();
    app.phone.hasMobileData = false;
    await app.restart('"isFirstLogin":false', 'Autohaus Keller');
    await app.logIn();
    await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
    await app.type('GLOBAL.SEARCH', 'keller');
    await app.sees('Autohaus Keller');
    // Controls whose text is missing in the answers have no name either.
    app.screenFaults.clear();
  },
);

test('settings without a name close neither their board nor its installation, also after a restart', async () => {
  // Damages only fields called Name whose value starts like "input_2". The names of the
  // installation and the automation stay, as the walk needs them to get there.
  app.cloud.faults.damageAnswers((name, value) => (name === 'Name' && /^input_\d/.test(String(value)) ? null : value));
  await openAutomation(app, { installation: 'Autohaus Keller', automation: 'Yard control' });
  await app.tap('AUTOMATION_SETUP_AND_CONFIG.CONFIGURATION_PARAMETERS');
  await app.tap('GLOBAL.OK_UNDERSTOOD');
  await app.tap('Inputs');
  await app.sees('Input 2');

  await app.restart('Contact type');
  await app.logIn();
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await goToInstallation(app, 'Autohaus Keller');
  await app.sees('IO device');
  await app.tap('Yard control');
  await app.sees('AUTOMATION_SETUP_AND_CONFIG.COMMANDS');
});

test("an answer without the user's data ends the login with an error, and the next login works", async () => {
  // The status is 200 and the body reports success, so only the missing data can tell the app that
  // this login failed.
  app.cloud.faults.answerNextWith('/users/', 200, '{"Success":true}');
  await app.logIn();
  await app.sees('GLOBAL.GENERIC_ERROR_TOAST');
  await app.tapIcon('login');
  await app.sees('GLOBAL.SKIP');
});

test('the list does not say that there are no installations if they could not be fetched', async () => {
  app.cloud.localSites.length = 0;
  app.cloud.faults.answerNextWith('/sites-ext-techacl', 500, '', 9);
  await openInstallations(app);
  await app.page.getByRole('alert').waitFor();
  await app.sees('INSTALLATIONS.ADD_INSTALLATION_TITLE');
  // An absence proves something only once the page is drawn, so the alert and the title are
  // awaited first.
  await app.misses('INSTALLATIONS.EMPTY_STATE_TITLE');
  await app.misses('HEADERS.SUBTITLE_INSTALLATION.zero');
});
