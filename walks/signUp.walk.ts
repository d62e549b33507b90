/*
 * Walks the registration of a new user and the reset of a forgotten password. The helpers each
 * fill in one step of the registration, or two for the company, and press Next, so they must be
 * called in the order of the pages: account, name, for technicians the company, and then the
 * terms. The cloud is prepared with faults, and its accounts and mails show what a walk has led
 * to.
 */
import type { Route } from 'playwright-core';
import { button } from './controls';
import { openApp, read, type WalkedApp } from './openApp';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

const NORA = { username: 'nora@example.com', password: 'Welcome123' };

const createAccount = async ({ username, password }: typeof NORA) => {
  await app.type('SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_MAIL', username);
  await app.type('SIGNUP.CREATE_ACCOUNT.PLACEHOLDER_PASSWORD', password);
  await app.tap('GLOBAL.NEXT');
};

const tellName = async () => {
  await app.type('SIGNUP.ANAGRAPHIC_DATA.NAME_PLACEHOLDER', 'Nora');
  await app.type('SIGNUP.ANAGRAPHIC_DATA.SURNAME_PLACEHOLDER', 'Neumann');
  // 29 February 1981 does not exist, as 1981 was not a leap year, so Next must stay disabled. With
  // the field empty it works again, because the date of birth is optional.
  await app.type('SIGNUP.ANAGRAPHIC_DATA.BITHDATE_PLACEHOLDER', '29021981');
  expect(await button(app, 'GLOBAL.NEXT').isDisabled()).toBe(true);
  await app.type('SIGNUP.ANAGRAPHIC_DATA.BITHDATE_PLACEHOLDER', '');
  await app.tap('GLOBAL.NEXT');
};

const openPointsOfSale = () =>
  app.page.getByRole('button', { name: read('SIGNUP.QIRO_POINT_LOCATION.PLACEHOLDER') }).click();

const tellCompany = async () => {
  await app.type('SIGNUP.COMPANY_NAME.PLACEHOLDER', 'Neumann Gates');
  await app.tap('GLOBAL.NEXT');
  await openPointsOfSale();
  await app.tap('Cologne, Ehrenfeld');
  await app.tap('GLOBAL.CHOOSE');
  await app.tap('GLOBAL.NEXT');
};

const acceptTerms = async () => {
  await app.tick('SIGNUP.TERMS_AND_CONDITION.TERMS_PLACEHOLDER');
  await app.tick('SIGNUP.TERMS_AND_CONDITION.LEGAL_POINT_PLACEHOLDER');
  await app.tick('SIGNUP.TERMS_AND_CONDITION.START_SERVICE_PLACEHOLDER');
  await app.tap('GLOBAL.NEXT');
};

// An owner never sees the company pages, so the account keeps an empty company name and no point
// of sale. A technician's values come from what `tellCompany` enters.
test.each([
  {
    kind: 'an owner',
    card: 'SIGNUP.CHOOSE_USER_TYPE.CARD_ADMINISTRATOR_TITLE',
    account: { isTechnician: false, companyName: '', headQuarterId: null },
  },
  {
    kind: 'a technician',
    card: 'SIGNUP.CHOOSE_USER_TYPE.CARD_INSTALLATOR_TITLE',
    account: { isTechnician: true, companyName: 'Neumann Gates', headQuarterId: 2 },
  },
])('a new user signs up as $kind, and can log in once the e-mail is confirmed', async ({ card, account }) => {
  await app.tap('SPLASH_PAGE.SUBTITLE_LINK');
  await app.tap(card);
  await createAccount(NORA);
  await tellName();
  if (account.isTechnician) await tellCompany();
  await acceptTerms();
  await app.sees('SIGNUP.MAIL_VERIFICATION.TITLE');
  expect(app.cloud.mails).toEqual([{ to: NORA.username, about: 'registration' }]);
  const created = app.cloud.accounts.find(({ username }) => username === NORA.username);
  // The country and the language are not asked for on any page of this walk, so the app has to
  // supply them itself.
  expect(created).toMatchObject({ ...account, firstName: 'Nora', countryName: 'United Kingdom', language: 'en-US' });

  await app.tap('SIGNUP.MAIL_VERIFICATION.BUTTON');
  // The account exists, but its address is not confirmed yet, so the right password must be
  // refused too.
  await app.submitLogin(NORA);
  await app.sees('LOGIN.LOGIN_ERROR');

  await app.byHand(`1. to ${NORA.username}`, 'Confirm');
  // The form still holds the address and the password after the refusal, and pressing the icon is
  // enough to send them again.
  await app.tapIcon('login');
  await app.sees('ONBOARDING.TITLE_1');
  await app.tap('GLOBAL.SKIP');
  await app.sees(read('HEADERS.TITLE_HOME', { name: 'Nora' }));
});

test('the busy overlay is shown until the points of sale are fetched', async () => {
  await app.tap('SPLASH_PAGE.SUBTITLE_LINK');
  await app.tap('SIGNUP.CHOOSE_USER_TYPE.CARD_INSTALLATOR_TITLE');
  await createAccount(NORA);
  await tellName();
  // The request fails as it would without a network. The route must be in place before the page
  // with the points of sale opens. The company name is left empty here, which Next allows.
  await app.page.route('**/users/headquarters', (route) => route.abort());
  await app.tap('GLOBAL.NEXT');
  await openPointsOfSale();
  await app.sees('NO_CONNECTION_TOAST');

  // A promise runs its function at once, so `hold` is already the real one when the route below is
  // set. The request is then kept waiting until the test lets it go.
  let hold = (_request: Route) => {};
  const held = new Promise<Route>((resolve) => {
    hold = resolve;
  });
  // Playwright asks the route that was added last first, so this one takes the place of the route
  // that aborts.
  await app.page.route('**/users/headquarters', (request) => hold(request));
  await openPointsOfSale();
  await app.page.getByTestId('loader').waitFor();
  // The inner `await` waits until the app has sent the request, and `continue` then passes it on
  // to the cloud. Until that moment the overlay must stay.
  await (await held).continue();
  await app.sees('Cologne, Ehrenfeld');
});

test('an e-mail address in use shows an error on its own page, and another address is accepted', async () => {
  await app.tap('SPLASH_PAGE.SUBTITLE_LINK');
  await app.tap('SIGNUP.CHOOSE_USER_TYPE.CARD_ADMINISTRATOR_TITLE');
  await createAccount({ ...NORA, username: 'otto@example.com' });
  await tellName();
  // The error code may be a text instead of a number.
  app.cloud.faults.answerNextWith('/oauth/signup/', 200, '{"Success":false,"ErrorCode":"1005"}');
  // The address is sent to the cloud only with the last page, so the app has to lead the user from
  // here back to the first one to show the error.
  await acceptTerms();
  await app.sees('SIGNUP.CREATE_ACCOUNT.ERROR_MAIL_ALREADY_EXIST');

  await createAccount(NORA);
  // The name and the accepted terms are still filled in, so two presses on Next lead through both
  // pages and send the registration again.
  await app.tap('GLOBAL.NEXT');
  await app.tap('GLOBAL.NEXT');
  await app.sees('SIGNUP.MAIL_VERIFICATION.TITLE');
  // The refused attempt must not have caused a mail.
  expect(app.cloud.mails).toEqual([{ to: NORA.username, about: 'registration' }]);
});

test('a forgotten password is reset by e-mail, but only for a registered address', async () => {
  await app.tap('SPLASH_PAGE.BUTTON');
  await app.tap('LOGIN.RECOVERY_TEXT');
  // The login has a field of the same name.
  await app.sees('FORGOT_PASSWORD.SUBTITLE');
  await app.type('LOGIN.PLACEHOLDER_MAIL', NORA.username);
  // An error with another code must be shown as that error, and not as an unknown address. The
  // next press gets the cloud's real answer.
  app.cloud.faults.answerNextWith('/oauth/password/reset', 500, '{"Success":false,"ErrorCode":"70"}');
  await app.tap('GLOBAL.SEND');
  await app.sees('GLOBAL.ERRORS.70');
  await app.misses('FORGOT_PASSWORD.EMAIL_NOT_REGISTRED');
  await app.tap('GLOBAL.SEND');
  await app.sees('FORGOT_PASSWORD.EMAIL_NOT_REGISTRED');
  expect(app.cloud.mails).toEqual([]);

  await app.type('LOGIN.PLACEHOLDER_MAIL', 'otto@example.com');
  await app.tap('GLOBAL.SEND');
  await app.sees(read('FORGOT_PASSWORD.SEND_EMAIL.SUBTITLE', { mail: 'otto@example.com' }));
  await app.tap('FORGOT_PASSWORD.SEND_EMAIL.SEND_AGAIN');
  await app.sees('FORGOT_PASSWORD.SEND_EMAIL.RESEND_SUCCESS');
  // One mail comes from the first request and one from sending it again. The unknown address above
  // has added none.
  expect(app.cloud.mails).toEqual(Array(2).fill({ to: 'otto@example.com', about: 'password' }));
  await app.tap('LOGIN.TITLE');
  await app.sees('LOGIN.SUBTITLE');
});
