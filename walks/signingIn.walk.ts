/*
 * Walks the login: automatic after a restart, refused while the user's data are being fetched, and
 * failing for different reasons. The tests start with a fresh app and log in through it. They then
 * look at the screen as well as at the app's log and the cloud's sessions, because a wrong screen
 * that is shown for a moment could be missed otherwise.
 */
import { openApp, type WalkedApp } from './openApp';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

test('a remembered user is signed in automatically after a restart', async () => {
  await app.logIn({ isRemembered: true });
  await app.sees('GLOBAL.SKIP');
  await app.tap('GLOBAL.SKIP');
  await app.sees('BOTTOM_TAB_BAR.INSTALLATIONS');

  await app.restart('"isFirstLogin":false', '"rememberLoginInfo":true');
  await app.sees('BOTTOM_TAB_BAR.INSTALLATIONS');
  // One login was made by hand and one by the app after the restart.
  expect(app.cloud.sessions.state.logins).toBe(2);

  const told = [...app.logs, ...app.requests].join('\n');
  expect(told).not.toContain('Technician1');
});

test("a session refused while the user's data are fetched opens the login, not the main screens", async () => {
  await app.logIn({ isRemembered: true });
  await app.tap('GLOBAL.SKIP');
  // The sessions end just before the request is passed on, so it is the cloud that refuses it. The
  // route must be set before the restart, and after the first login, which needs these data.
  await app.page.route('**/users/username/**', (route) => {
    app.cloud.sessions.revokeAll();
    return route.continue();
  });
  await app.restart('"isFirstLogin":false', '"rememberLoginInfo":true');
  // Emptying the array keeps it the same one that the app's lines are added to. Lines about the
  // main screens from the first login would otherwise fail the check below.
  app.logs.length = 0;
  await app.sees('LOGIN.SUBTITLE');
  // Once the loader is gone, a late change to the main screens would already be in the log.
  await app.page.getByTestId('loader').waitFor({ state: 'detached' });
  expect(app.logs.filter((log) => log.includes('MainStack'))).toEqual([]);
});

// A wrong password needs no prepared fault, because the cloud refuses it by itself. The two other
// cases have answers that the app can't read as data, one of them with the status 200.
test.each([
  { when: 'the password is wrong', password: 'guess', fault: () => {}, message: 'LOGIN.LOGIN_ERROR' },
  {
    when: 'the cloud answers with a page',
    fault: () => app.cloud.faults.answerNextWith('/oauth/token', 502, '<html>Bad gateway</html>'),
    message: 'GLOBAL.GENERIC_ERROR_TOAST',
  },
  {
    when: 'the answer is empty',
    fault: () => app.cloud.faults.answerNextWith('/oauth/token', 200, ''),
    message: 'GLOBAL.GENERIC_ERROR_TOAST',
  },
])('the login shows an error when $when', async ({ password, fault, message }) => {
  fault();
  await app.logIn({ password });
  await app.sees(message);
  // The user stays on the login and can try again.
  await app.sees('LOGIN.SUBTITLE');
});
