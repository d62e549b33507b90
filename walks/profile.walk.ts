/*
 * Walks through the user's profile: personal data, password, consent, app language, logout and the
 * deletion of the account. Each test opens a fresh app and signs in through `openProfile`, which
 * ends on the profile's home screen. The results are checked on three sides: on screen and in
 * toasts, in the accounts of the simulated cloud, and in what is left on the phone. Faults set on
 * the cloud make single requests fail, to show what the app keeps or gives up then. A restart
 * shows what it remembers.
 */
import { button, dismissError, field, untilIdle, untilSynchronised } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { CARLA, enter, goOffline, OTTO, TINA } from './people';
import { SUCCEEDED, watchToasts } from './toasts';

jest.setTimeout(90_000);

let app: WalkedApp;
let toasts: Awaited<ReturnType<typeof watchToasts>>;
beforeEach(async () => {
  app = await openApp();
  toasts = await watchToasts(app);
});
afterEach(() => app.close());

const BIRTH_DATE = 'SIGNUP.ANAGRAPHIC_DATA.BITHDATE_PLACEHOLDER';

/**
 * Looks the account up on each call, so it reflects the latest change, and gives undefined once
 * the account is deleted.
 */
const accountOf = ({ username }: typeof TINA) => app.cloud.accounts.find((account) => account.username === username);

const openProfile = async (person: Parameters<typeof enter>[1]) => {
  await enter(app, person);
  await app.tapIcon('profile');
};

/**
 * Web pages are shown in an iframe, whose text has to be looked up in its own frame.
 */
const seesWebPage = (text: string) =>
  app.page.locator('iframe').filter({ visible: true }).contentFrame().getByText(text).waitFor();

/**
 * Starts and ends on the profile's home screen. The toast is awaited before going back, so the
 * change is complete when this returns.
 */
const changePassword = async () => {
  await app.tap('USER_PROFILE_HOME.CHANGE_PASSWORD');
  await app.type('CHANGE_PASSWORD.PLACEHOLDER_NEW_PASSWORD', 'Gates2030');
  await app.type('CHANGE_PASSWORD.PLACEHOLDER_CONFIRM_NEW_PASSWORD', 'Gates2030');
  await app.tap('GLOBAL.SAVE');
  await toasts.untilTold(SUCCEEDED);
  await app.tapIcon('arrow-left');
};

/**
 * Finds the switch by its state, anew at each use. Waiting for `consent(false)` therefore means
 * waiting until the switch is off.
 */
const consent = (checked: boolean) => app.page.getByRole('switch', { checked });

test('the profile, the password and the consent are changed, and a refused edit stays in the form', async () => {
  await openProfile({ ...TINA, isRemembered: true });
  await app.tap('USER_PROFILE_HOME.USER_PROFILE');
  await app.sees('17/05/1984');
  await app.tap('USER_PROFILE_DETAILS.EDIT_PROFILE');
  expect(await button(app, 'GLOBAL.SAVE').isDisabled()).toBe(true);
  // April has no 31st day, so the date is refused although it has the right form. The slashes are
  // added by the field.
  await app.type(BIRTH_DATE, '31041980');
  await app.type('SIGNUP.COMPANY_NAME.PLACEHOLDER', 'Keller and Sons ');
  await app.sees('SIGNUP.ANAGRAPHIC_DATA.BIRTHDATE_NOT_VALID');
  // The company name has changed, but one invalid field is enough to block saving.
  expect(await button(app, 'GLOBAL.SAVE').isDisabled()).toBe(true);
  await app.type(BIRTH_DATE, '07011980');
  await button(app, 'Language, English').click();
  await app.tap('Italiano');
  await app.tap('GLOBAL.CHOOSE');

  // The refusal applies to one request. The second tap on save sends the same form again and
  // succeeds.
  app.cloud.faults.refuseNext('/users/1', 50);
  await app.tap('GLOBAL.SAVE');
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  expect(await field(app, BIRTH_DATE).inputValue()).toBe('07/01/1980');
  await app.tap('GLOBAL.SAVE');
  await toasts.untilTold(SUCCEEDED);
  await app.sees('USER_PROFILE_DETAILS.SUBTITLE');
  await app.sees('07/01/1980');
  await app.sees('Italiano');
  // The date was entered with the day first, so 07/01/1980 is 7 January. The space typed after the
  // company name is gone, and the password must survive an edit of the other data.
  expect(accountOf(TINA)).toMatchObject({
    birthDate: expect.stringMatching(/^1980-01-07T/),
    companyName: 'Keller and Sons',
    language: 'it-IT',
    password: TINA.password,
  });

  await app.tapIcon('arrow-left');
  await app.tap('USER_PROFILE_HOME.NOTIFICATIONS_AND_PERMISSIONS');
  // A consent that the cloud has accepted stays on screen, even if the user's record can't be fetched afterwards.
  app.cloud.faults.answerNextWith('/users/username/', 500, '', Infinity);
  app.cloud.faults.refuseNext('/users/1', 50);
  await consent(true).click();
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  // The switch is found as checked again, so the refused change has been undone on screen. This
  // second attempt is accepted.
  await consent(true).click();
  await toasts.untilTold(SUCCEEDED);
  await consent(false).waitFor();
  await app.tap('here');
  await seesWebPage('informativa_dati_registrati_en.html');
  await app.tapIcon('arrow-left');

  await app.tapIcon('arrow-left');
  await app.tap('USER_PROFILE_HOME.CHANGE_PASSWORD');
  // The confirmation is typed first and differs only in the case of one letter, which must count
  // as a mismatch.
  await app.type('CHANGE_PASSWORD.PLACEHOLDER_CONFIRM_NEW_PASSWORD', 'gates2030');
  await app.type('CHANGE_PASSWORD.PLACEHOLDER_NEW_PASSWORD', 'Gates2030');
  await app.sees('CHANGE_PASSWORD.PASSWORDS_NOT_MATCH');
  expect(await button(app, 'GLOBAL.SAVE').isDisabled()).toBe(true);
  await app.type('CHANGE_PASSWORD.PLACEHOLDER_CONFIRM_NEW_PASSWORD', 'Gates2030');
  await app.tap('GLOBAL.SAVE');
  await toasts.untilTold(SUCCEEDED);

  // Only the newsletter term has changed. The other term and the company name must outlast the
  // changes of consent and password.
  expect(accountOf(TINA)).toMatchObject({
    userTerms: [{ Value: 'accepted' }, { Description: 'NewsletterSubscription', Value: 'not_accepted' }],
    companyName: 'Keller and Sons',
    password: 'Gates2030',
  });
  // The fault on the user's record was set without an end, and would still apply after the
  // restart.
  app.cloud.faults.clear();

  // The login is remembered with the new password.
  await app.restart('"companyName":"Keller and Sons"');
  await app.sees('BOTTOM_TAB_BAR.INSTALLATIONS');
});

test('an owner without a company and a birth date changes the consent, the password and the profile', async () => {
  const sent: Record<string, unknown>[] = [];
  // The listener is added before the first change, to catch the body of each PUT request from then
  // on.
  app.page.on('request', (request) => {
    if (request.method() === 'PUT') sent.push(request.postDataJSON());
  });
  await openProfile(OTTO);
  await app.tap('USER_PROFILE_HOME.NOTIFICATIONS_AND_PERMISSIONS');
  await consent(false).click();
  await toasts.untilTold(SUCCEEDED);
  await consent(true).waitFor();
  await app.tapIcon('arrow-left');

  await changePassword();

  await app.tap('USER_PROFILE_HOME.USER_PROFILE');
  await app.tap('USER_PROFILE_DETAILS.EDIT_PROFILE');
  await app.type('SIGNUP.ANAGRAPHIC_DATA.SURNAME_PLACEHOLDER', 'Brandt-Vogt');
  await app.tap('GLOBAL.SAVE');
  await toasts.untilTold(SUCCEEDED);
  await app.sees('Otto Brandt-Vogt');
  // One request each for the consent, the password and the profile. The length is compared too, so
  // a fourth PUT would fail here. The missing values must be sent as null, not left out or sent as
  // empty text.
  expect(sent).toMatchObject(Array(3).fill({ CompanyName: null, BirthDate: null }));
  expect(accountOf(OTTO)).toMatchObject({ password: 'Gates2030', lastName: 'Brandt-Vogt' });
});

test('the profile of an owner hides the entries of technicians and, offline, those that need the cloud', async () => {
  await openProfile(CARLA);
  await app.tap('USER_PROFILE_HOME.TERMS_AND_CONDITION');
  await seesWebPage('condizioni_generali_user_en.html');
  await app.tapIcon('arrow-left');
  await app.sees('USER_PROFILE_HOME.SYNC_DATA');
  for (const entry of ['ADDRESS_BOOK', 'TEMPLATES', 'TRAINING']) await app.misses(`USER_PROFILE_HOME.${entry}`);

  // The user's record has no newsletter term, so the cloud could not store a consent.
  await app.tap('USER_PROFILE_HOME.NOTIFICATIONS_AND_PERMISSIONS');
  await consent(false).click();
  await dismissError(app, 'GLOBAL.STATUS_ERROR');
  // The error comes from the app itself: no request for this user's record has been sent.
  expect(app.requests.filter((address) => address.endsWith('/users/4'))).toEqual([]);
  await app.tapIcon('arrow-left');
  await changePassword();
  expect(accountOf(CARLA)?.password).toBe('Gates2030');

  // The synchronisation needs the connection, so it has to finish before the phone goes offline.
  await untilSynchronised(app);
  await goOffline(app);
  await app.misses('HOME.DASHBOARD_CARD.ANSWERED_TICKETS');
  for (const entry of ['CHANGE_PASSWORD', 'NOTIFICATIONS_AND_PERMISSIONS', 'TERMS_AND_CONDITION', 'PRIVACY_POLICY']) {
    await app.misses(`USER_PROFILE_HOME.${entry}`);
  }
  // The details can still be read offline, but not edited.
  await app.tap('USER_PROFILE_HOME.USER_PROFILE');
  await app.sees('USER_PROFILE_DETAILS.SUBTITLE');
  await app.misses('USER_PROFILE_DETAILS.TECHNICIAN_CODE');
  await app.misses('USER_PROFILE_DETAILS.EDIT_PROFILE');
});

test('a new app language applies to screens and web pages, not to the account, and outlasts a restart and a logout', async () => {
  await openProfile({ ...TINA, isRemembered: true });
  await app.tap('USER_PROFILE_HOME.LANGUAGE');
  await app.tap('Deutsch');
  await app.tap('GLOBAL.CHOOSE');
  await app.sees('Benutzerprofil');
  // The list of requests is complete only when none is under way.
  await untilIdle(app);
  expect(app.requests.some((address) => address.includes('de-DE'))).toBe(true);
  // The account keeps its own language: the choice made here is for the app on this phone.
  expect(accountOf(TINA)?.language).toBe('en-US');
  await app.tapIcon('arrow-left');
  await app.sees('Anlagen');

  await app.restart('"appLanguageCode":"de"');
  await app.tap('Support');
  await seesWebPage('/maker/app-support');
  await app.tap('Tools');
  const calculator = app.page.getByText(/^BUS-Verbrauchs/).filter({ visible: true });
  await calculator.click();
  await app.tap('Nicht mehr anzeigen');
  await seesWebPage('busCalculation');
  expect(app.requests.some((address) => address.endsWith('busCalculation?qiroInfo=false&language=de-DE'))).toBe(true);
  await app.tapIcon('arrow-left');
  // The notice was dismissed for good, so the page opens directly. The explanation is now reached
  // through its info button, without the option to hide it.
  await calculator.click();
  await app.tap('Info');
  await app.sees('Was ist die BUS-Verbrauchsberechnung?');
  await app.misses('Nicht mehr anzeigen');

  // Going back closes the explanation first. The arrow is then needed to leave the web page.
  await app.goBack();
  await app.misses('Was ist die BUS-Verbrauchsberechnung?');
  await app.tapIcon('arrow-left');
  await app.tapIcon('profile');
  await app.tap('Abmelden');
  // The profile below the dialog has an entry with the same text, so the search is limited to the
  // dialog.
  await app.page.getByRole('dialog').getByText('Abmelden', { exact: true }).click();
  await app.sees('Sie haben noch kein Konto?');
  await untilIdle(app);
  // Nobody is signed in any more, and the welcome page must still be in German.
  await app.restart();
  await app.sees('Willkommen bei Pavento');
});

describe('logout and account deletion:', () => {
  const logOut = async () => {
    await app.tap('USER_PROFILE_HOME.LOGOUT');
    await app.page.getByRole('dialog').getByText(read('LOGOUT_DRAWER.BUTTON'), { exact: true }).click();
  };

  test('a login without "remember me" forgets the remembered user, even if the app is ended during it', async () => {
    await openProfile({ ...TINA, isRemembered: true });
    await logOut();
    await app.sees('LOGIN.SUBTITLE');
    await untilIdle(app);
    // The login gets no answer to this request and stays unfinished. The restart must come after
    // the request has met the fault, or the app would be ended too early to test this case.
    app.cloud.faults.ignoreNext('/users/username/');
    await app.submitLogin();
    await app.until(app.cloud.faults.haveMet);
    await app.restart();
    await app.sees('SPLASH_PAGE.BUTTON');
    await untilIdle(app);
    // Checked again once all requests are done, since an automatic login could still replace the
    // start page. The two logins are the remembered one and the unfinished one, so the restart has
    // added none.
    expect(await app.shows('SPLASH_PAGE.BUTTON')).toBe(true);
    expect(app.cloud.sessions.state.logins).toBe(2);
  });

  test('a logout warns of changes that are not uploaded, and forgets the user', async () => {
    await openProfile({ ...TINA, isRemembered: true });
    await untilSynchronised(app);
    await goOffline(app);
    // The entry vanishes when the profile has noticed the lost connection. The contact added after
    // that can't be uploaded.
    await app.misses('USER_PROFILE_HOME.CHANGE_PASSWORD');
    await app.tap('USER_PROFILE_HOME.ADDRESS_BOOK');
    await app.tap('ADDRESS_BOOK.BUTTON');
    await app.type('*Name', 'Ida');
    await app.type('*Surname', 'Roth');
    await app.tap('GLOBAL.SAVE');
    await app.sees('Ida Roth');
    await app.tapIcon('arrow-left');
    await app.tap('USER_PROFILE_HOME.LOGOUT');
    await app.sees('LOGOUT_DRAWER.INFO_LOCAL_DATA_NOT_SYNCHRONYZED');
    // The link closes the drawer and leads away from the profile, so the logout has to be started
    // again afterwards.
    await app.tap('LOGOUT_DRAWER.LINK_SHOW_SYNC_STATUS');
    await app.misses('USER_PROFILE_HOME.LOGOUT');
    await app.tapIcon('arrow-left');
    await logOut();
    await app.sees('LOGIN.ACCESS_REMEMBER');
    await untilIdle(app);

    // The next user signs in on the same phone with a connection, which would give a leftover
    // contact the chance to be uploaded.
    await app.context.setOffline(false);
    await app.restart();
    await openProfile(OTTO);
    await app.sees('Otto Brandt');
    await app.tap('USER_PROFILE_HOME.NOTIFICATIONS_AND_PERMISSIONS');
    app.cloud.faults.refuseNext('/users/2', 50);
    await consent(false).click();
    await app.sees('GLOBAL.STATUS_ERROR');
    await untilIdle(app);
    await app.goBack();
    // The user stays signed in if the cloud refuses the logout.
    app.cloud.faults.answerNextWith('/oauth/revoke', 500);
    await logOut();
    // The first logout must have met the fault before the second one starts. The second can only
    // be tapped because the user is still signed in.
    await app.until(app.cloud.faults.haveMet);
    await logOut();
    await app.sees('LOGIN.ACCESS_REMEMBER');
    await app.misses('GLOBAL.STATUS_ERROR');
    expect(await field(app, 'LOGIN.PLACEHOLDER_MAIL').inputValue()).toBe('');
    // One login by each user: the refused logout did not force another.
    expect(app.cloud.sessions.state.logins).toBe(2);
    // The first user's contact was discarded at the logout and not uploaded in the second user's
    // session.
    expect(app.cloud.contacts.map(({ lastName }) => lastName)).not.toContain('Roth');
    await untilIdle(app);
    expect((await storedNames()).flat().filter((name) => /last_.*_login/.test(name))).toEqual([]);
  });

  /** The names of all entries and files stored on the phone */
  const storedNames = () =>
    app.page.evaluate(() => {
      // This function runs in the page, so it can't use variables of the test. Each database must
      // have a store named `entries`, and keys are turned into text because IndexedDB also allows
      // other types.
      const keysOf = ({ name = '' }: IDBDatabaseInfo) =>
        new Promise<string[]>((resolve) => {
          const opening = indexedDB.open(name);
          opening.onsuccess = () => {
            const keys = opening.result.transaction('entries').objectStore('entries').getAllKeys();
            keys.onsuccess = () => resolve(keys.result.map(String));
          };
        });
      // Gives one list of names per database, which is why the callers flatten the result.
      return indexedDB.databases().then((all) => Promise.all(all.map(keysOf)));
    });
  // Used twice in the test below: first to wait until a backup file is stored, then to expect
  // nothing. Without that wait, the empty list at the end could also mean that nothing had been
  // stored yet.
  const storedOfTina = async () =>
    (await storedNames()).flat().filter((name) => /tina|prod\.1|last_.*_login/.test(name));

  test("deleting the account needs the password, and erases the phone's data even if the logout fails", async () => {
    const deleteWith = async (password: string) => {
      await app.tap('USER_PROFILE_DETAILS.LINK');
      // On the second call this also shows that the wrong password is not kept in the field.
      expect(await button(app, 'REMOVE_ACCOUNT_DRAWER.BUTTON').isDisabled()).toBe(true);
      await app.type('LOGIN.PLACEHOLDER_PASSWORD', password);
      await button(app, 'REMOVE_ACCOUNT_DRAWER.BUTTON').click();
    };
    await openProfile(TINA);
    await app.tap('USER_PROFILE_HOME.USER_PROFILE');
    await deleteWith('Wrong1234');
    await dismissError(app, 'GLOBAL.ERRORS.58');
    // The synchronisation downloads the backup files of the user's local installations.
    while (!(await storedOfTina()).some((name) => name.endsWith('.json'))) await app.page.waitForTimeout(100);

    // The account is deleted but the logout that follows is refused. The app must still erase its
    // data and return to the start page.
    app.cloud.faults.answerNextWith('/oauth/revoke', 500);
    await deleteWith(TINA.password);
    await toasts.untilTold('REMOVE_ACCOUNT_DRAWER.SUCCESS_DELETE_TOAST');
    await app.sees('SPLASH_PAGE.TITLE');
    expect(accountOf(TINA)).toBeUndefined();
    expect(await storedOfTina()).toEqual([]);
  });
});
