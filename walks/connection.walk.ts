/*
 * Checks how the app behaves when its connection or its session changes: no network, the KEY's
 * access point, a cloud in maintenance, the test cloud, and a refused session. The tests switch
 * the simulated phone or cloud while the app is running, then look at the screen, at the
 * connection bar, or at the requests recorded in `app.requests`. Counts of requests are taken
 * before and after a switch, since the record also holds earlier ones. `open` must come first in a
 * test, because the other helpers and the closing step use the shared `app`.
 */
import type { Route } from 'playwright-core';
import { field, untilSynchronised } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { openInstallations } from './openAutomation';
import { enter, OTTO } from './people';
import { watchToasts } from './toasts';

let app: WalkedApp;
/**
 * Called by the tests themselves instead of a `beforeEach`, because one of them needs another
 * language.
 */
const open = async (options?: Parameters<typeof openApp>[0]) => {
  app = await openApp(options);
};
afterEach(() => app.close());

/**
 * Both ways out have to be closed: a phone that only leaves the Wi-Fi still has mobile data. Tests
 * bring the network back by switching mobile data on again.
 */
const loseNetwork = () => {
  app.phone.leave();
  app.phone.hasMobileData = false;
};

/** The connection bar at the top, while it is visible */
const connectionBar = (text: string) =>
  app.page.locator('[data-testid=connection-bar]:not([aria-hidden=true])').filter({ hasText: text });

describe('without a network', () => {
  test('the last user of the phone can log in with the password used last', async () => {
    await open();
    await enter(app);
    loseNetwork();
    await app.restart('"isFirstLogin":false');

    await app.tap('SPLASH_PAGE.BUTTON');
    // The user did not ask to be remembered, so whoever holds the phone now does not get the password either.
    await app.tap('LOGIN.ACCESS_REMEMBER');
    await app.sees('LOGIN.LOGIN_OFFLINE_NOTIFICATION_TITLE');
    expect(await field(app, 'LOGIN.PLACEHOLDER_PASSWORD').inputValue()).toBe('');
    await app.tap('LOGIN.ACCESS_REMEMBER');
    await app.submitLogin({ password: 'guess' });
    await app.sees('LOGIN.LOGIN_ERROR');
    // A network without internet access may never answer requests, instead of failing them.
    await app.page.route('**/cloud/**', () => {});
    await app.submitLogin();
    await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
    await app.sees('Villa Brandt');
    // Still the one login from the beginning, so the password was checked on the phone and not by
    // the cloud.
    expect(app.cloud.sessions.state.logins).toBe(1);
    await app.tap('BOTTOM_TAB_BAR.SUPPORT');
    await app.sees('INFO_CONNECTION.OFFLINE_DESCRIPTION');

    // Data that the offline login could not fetch arrives as soon as there is a network, without a pull on the list.
    await app.page.unroute('**/cloud/**');
    // The route that never answers has to be gone by now, or the requests that start with the
    // network would hang as well.
    app.phone.hasMobileData = true;
    await app.misses('INFO_CONNECTION.OFFLINE_DESCRIPTION');
    await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
    await app.sees('SUPPORT_REQUEST_DRAWER.CLOSED');
    await app.tap('Holiday cottage');
    await app.sees('GLOBAL.INSTALLATION_WITH_CLOSED_REQUEST');
  });

  test('a phone without a previous user explains why nobody can log in', async () => {
    // Nobody has logged in on this phone before, so there is no earlier password to compare with.
    // Even correct login data must lead to the explanation.
    await open();
    loseNetwork();
    await app.tap('SPLASH_PAGE.BUTTON');
    await app.sees('LOGIN.LOGIN_OFFLINE_NOTIFICATION_TITLE');
    await app.submitLogin();
    await app.sees('LOGIN.LOGIN_OFFLINE_ERROR_TITLE');
    await app.tap('GLOBAL.CLOSE');
    await app.misses('LOGIN.LOGIN_OFFLINE_ERROR_TITLE');
  });

  test('a remembered user is not signed in while another user logs in', async () => {
    await open();
    await enter(app, { isRemembered: true });
    loseNetwork();
    await app.restart('"isFirstLogin":false', '"rememberLoginInfo":true');
    await app.tap('SPLASH_PAGE.BUTTON');
    await app.sees('LOGIN.LOGIN_OFFLINE_NOTIFICATION_TITLE');

    // The network returns while the login form is open. This is the moment when the app could sign
    // in the remembered user on its own.
    app.phone.hasMobileData = true;
    await app.misses('LOGIN.LOGIN_OFFLINE_NOTIFICATION_TITLE');
    await app.submitLogin(OTTO);
    await app.tap('GLOBAL.SKIP');
    await app.sees(read('HEADERS.TITLE_HOME', { name: 'Otto' }));
    // One login of the first user and one of Otto. A third would mean that the remembered user was
    // signed in silently in between.
    expect(app.cloud.sessions.state.logins).toBe(2);
  });
});

test("on the KEY's access point the app works locally, and with the cloud again after leaving it", async () => {
  await open();
  await openInstallations(app);
  // Counts how often the app has asked the phone for the name of its network. The number only
  // grows, so it is compared with the one from before joining.
  const looks = () => app.requests.filter((address) => address.endsWith('/phone/ssid')).length;

  const looksBefore = looks();
  app.phone.join('QIRO_KEY_1234', '12345678');
  await connectionBar(`${read('INFO_CONNECTION.LOCAL_TITLE')}: QIRO_KEY_1234`).waitFor();
  // One regular look, and one after a request that got no answer
  expect(looks() - looksBefore).toBeLessThanOrEqual(2);
  const dot = app.page.getByTestId('connection-dot');
  expect(await dot.evaluate((element) => getComputedStyle(element).backgroundColor)).toBe('rgb(83, 172, 122)');

  await app.tap('QIRO_KEY_1234');
  await app.tap('DISCONNECTION_TO_QIRO_KEY.DISCONNECT');
  // The hidden bar stays in the page and is only marked as hidden. `waitFor` waits for something
  // visible by default, so it would time out here without `attached`.
  await app.page.locator('[data-testid=connection-bar][aria-hidden=true]').waitFor({ state: 'attached' });
  // This installation is opened from the cloud, which shows that the app no longer works locally.
  await app.tap('Autohaus Keller');
  await app.sees('IO device');
});

test('after leaving an installation by the support link of the connection bar, the app synchronises again', async () => {
  await open();
  await openInstallations(app);
  await untilSynchronised(app);
  await app.tap('Villa Brandt');
  await app.sees('Front gate');
  app.phone.join('QIRO_KEY_1234', '12345678');
  await connectionBar('QIRO_KEY_1234').waitFor();
  await app.tap('QIRO_KEY_1234');
  await app.tap('GLOBAL.CONTACT_ASSISTANCE');
  // The link leaves the installation by switching tabs, not by going back. The test is about
  // whether the app still notices that the installation is no longer open.
  await app.page.getByRole('tab', { name: read('BOTTOM_TAB_BAR.SUPPORT'), selected: true }).waitFor();

  const runs = () => app.requests.filter((address) => address.endsWith('/local/data/versions')).length;
  // Taken before the phone changes to the other network, so that only a synchronisation started by
  // the change can end the wait.
  const runsBefore = runs();
  app.phone.join('Office', 'office77');
  await app.until(() => runs() > runsBefore);
});

test('a synchronisation interrupted by joining the KEY is repeated later and shows no error', async () => {
  await open();
  const toasts = await watchToasts(app);
  const held: Route[] = [];
  // The requests are collected without an answer, which keeps the synchronisation running until
  // the test ends it.
  await app.page.route('**/local/migrate', (route) => void held.push(route));
  await openInstallations(app);
  await app.until(() => held.length > 0);

  // The phone must be on the KEY before the request fails. Then the failure is a consequence of
  // the change of network, and no error may be shown for it.
  app.phone.join('QIRO_KEY_1234', '12345678');
  await held[0].abort();
  await connectionBar('QIRO_KEY_1234').waitFor();
  expect(toasts.timesTold('LOCAL_DATA_SYNC.ERROR_TOAST_TITLE')).toBe(0);
  app.phone.join('Office', 'office77');
  // A second request to the same address shows that the synchronisation was started again. It
  // stays unanswered, because its result doesn't matter here.
  await app.until(() => held.length > 1);
});

test('during maintenance the app waits for the cloud, and goes on once it is back', async () => {
  await open();
  app.cloud.isInMaintenance = true;
  await app.restart();
  await app.sees('GLOBAL.MAINTENANCE_MODE');
  // The cloud is still in maintenance, so trying again has to lead back to the same message.
  await app.tap('GLOBAL.MAINTENANCE_RETRY');
  await app.sees('GLOBAL.MAINTENANCE_MODE');

  app.cloud.isInMaintenance = false;
  await app.tap('GLOBAL.MAINTENANCE_RETRY');
  await app.logIn();
  await app.sees('GLOBAL.SKIP');
});

test('ten taps on the login title switch to the test cloud, which is marked by a coloured frame', async () => {
  await open();
  const colorOfEdge = () =>
    app.page.evaluate(() => {
      // Takes the elements under a point one pixel from the left edge, which lies inside a frame
      // two pixels wide. Without such a frame nothing matches, and the result is `undefined`.
      const styles = document.elementsFromPoint(1, 300).map((element) => getComputedStyle(element));
      return styles.find(({ borderLeftWidth }) => borderLeftWidth === '2px')?.borderLeftColor;
    });
  await app.tap('SPLASH_PAGE.BUTTON');
  const title = app.page.getByRole('heading', { name: read('LOGIN.TITLE') });
  // Nine clicks must change nothing yet. The single click after the check is the tenth.
  await title.click({ clickCount: 9 });
  expect(await colorOfEdge()).toBeUndefined();
  await title.click();
  await app.submitLogin();
  await app.sees('GLOBAL.SKIP');
  expect(await colorOfEdge()).toBe('rgb(0, 255, 255)');
  // The count belongs to the test cloud, so this login really went there and the frame isn't mere
  // decoration.
  expect(app.world.clouds.test.sessions.state.logins).toBe(1);
});

test('a refused session opens the login in the same language and closes the open sheet', async () => {
  await open({ locale: 'de-DE' });
  await openInstallations(app);
  await app.tap('Villa Brandt');
  await app.tapIcon('more');
  await app.sees('EDIT_INSTALLATION.DELETE');

  // The sheet is still open when the cloud drops the sessions. The login has to appear without a
  // tap, and in German like the rest of the app.
  app.cloud.sessions.revokeAll();
  await app.sees('LOGIN.SUBTITLE');
  await app.misses('EDIT_INSTALLATION.DELETE');
  // The cloud did answer, if only with a refusal, so the app must not report a missing connection.
  await app.misses('NO_CONNECTION_TOAST');
});
