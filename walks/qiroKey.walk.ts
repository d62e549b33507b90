/*
 * Walks a technician through the page of a QIRO KEY, the device whose Wi-Fi network the phone
 * joins to talk to it. Before a test the app is opened and brought to that page, and afterwards it
 * is closed. The tests press controls by their text keys, make the KEY or the phone misbehave
 * through `keyOf(app)` and `app.phone`, and then compare what the screen shows with the state of
 * both. After work on the KEY, the phone must be back on the internet and no longer be forced to
 * use Wi-Fi.
 */
import { back, button, dismissError, untilIdle } from './controls';
import { keyOf, openAsTechnician, openKey } from './onSite';
import { read, type WalkedApp } from './openApp';
import { watchToasts } from './toasts';

const STATUS = 'GATEWAY_INFO.QIRO_KEY_CONNECTION.STATUS';
const MAINTENANCE = 'QIRO_KEY_MAINTENANCE';

let app: WalkedApp;
beforeEach(async () => {
  app = await openAsTechnician();
  await openKey(app);
});
afterEach(() => app.close());

/**
 * Works only while the status is NOT_CONNECTED, because it starts by pressing that status. It
 * doesn't wait for a result, since some callers expect a connection and others an error.
 */
const connect = async () => {
  await app.tap(`${STATUS}.NOT_CONNECTED`);
  await app.tap('CONNECTION_TO_QIRO_KEY.CONNECT');
};

/** All values in one of the browser's databases */
const contentOf = (database: string) =>
  app.page.evaluate<string>(`new Promise((resolve) => {
    const opening = indexedDB.open('${database}');
    opening.onsuccess = () => {
      const values = opening.result.transaction('entries').objectStore('entries').getAll();
      values.onsuccess = () => resolve(values.result.join());
    };
  })`);

test("the KEY's new password is saved only in the secure store, and a reset restores the first password", async () => {
  const toasts = await watchToasts(app);
  await app.tap('GATEWAY_INFO.MAINTENANCE');
  await app.tap(`${MAINTENANCE}.EDIT_PASSWORD`);
  // Both fields get the same seven characters, so it is the length and not a mismatch that keeps
  // Save disabled. With eight characters, the password is accepted below.
  await app.type('CHANGE_PASSWORD.PLACEHOLDER_NEW_PASSWORD', 'barn-ow');
  await app.type('CHANGE_PASSWORD.PLACEHOLDER_CONFIRM_NEW_PASSWORD', 'barn-ow');
  expect(await button(app, 'GLOBAL.SAVE').isDisabled()).toBe(true);
  // Only the first field changes, so it no longer matches the "barn-ow" that the second still
  // holds.
  await app.type('CHANGE_PASSWORD.PLACEHOLDER_NEW_PASSWORD', 'barn-owl');
  await app.sees('CHANGE_PASSWORD.PASSWORDS_NOT_MATCH');
  await app.type('CHANGE_PASSWORD.PLACEHOLDER_CONFIRM_NEW_PASSWORD', 'barn-owl');
  // The fault applies to one answer. The second press on Save then succeeds without the password
  // being typed again.
  keyOf(app).faults.answerNextWith('ap_cfg', 500);
  await app.tap('GLOBAL.SAVE');
  await dismissError(app, 'GATEWAY_INFO.PASSWORD_CHANGED_ERROR');
  await app.tap('GLOBAL.SAVE');
  await toasts.untilTold('GATEWAY_INFO.PASSWORD_CHANGED_SUCCESS');
  expect([keyOf(app).accessPoint.password, app.phone.hasInternet, app.phone.isWifiForced]).toEqual([
    'barn-owl',
    true,
    false,
  ]);

  // No password is typed here, so the app must use the new one it has kept.
  await connect();
  await app.sees(`${STATUS}.CONNECTED`);
  // The value may reach the database after the status has changed. Without this wait, the next
  // check could pass just because nothing had been written yet. The loop has no limit of its own
  // and ends at the latest with the time limit of the test.
  while (!(await contentOf('pavento-secure')).includes('barn-owl')) await app.page.waitForTimeout(50);
  expect([await contentOf('pavento'), ...app.logs].join()).not.toContain('barn-owl');

  await app.tap('GATEWAY_INFO.MAINTENANCE');
  await app.tap(`${MAINTENANCE}.RESET_SETTINGS`);
  await app.tap('GLOBAL.RESTORE');
  await toasts.untilTold(`${MAINTENANCE}.DRAWER_RESET_SETTINGS.TOAST_SUCCESS`);
  // The app had kept "barn-owl", which the KEY no longer accepts after the reset. This connection
  // shows that the app has gone back to the first password too.
  await connect();
  await app.sees(`${STATUS}.CONNECTED`);
  expect(keyOf(app).accessPoint.password).toBe('12345678');

  await back(app);
  await app.sees('QIRO_KEY_LIST.DESCRIPTION');
  await back(app);
  await back(app);
  await app.sees(read('HEADERS.TITLE_HOME', { name: 'Tina' }));
}, 90_000);

test('a failed reboot, a wrong password and a missing KEY each show an error', async () => {
  const toasts = await watchToasts(app);
  const key = keyOf(app);
  await app.tap('GLOBAL.ASK');
  await app.sees('82%');
  await app.sees('GATEWAY_SIGNAL_CARD.VERY_GOOD');

  await app.tap('GATEWAY_INFO.MAINTENANCE');
  await app.tap(`${MAINTENANCE}.REBOOT`);
  // The body is a piece of HTML instead of data, and the app must still show its own error for the
  // reboot.
  key.faults.answerNextWith('reboot', 503, '<html>');
  await button(app, 'GLOBAL.REBOOT').click();
  await dismissError(app, `${MAINTENANCE}.DRAWER_REBOOT.TOAST_ERROR`);
  // Somebody else has set a password on the KEY, which takes effect at this restart.
  key.configuration.accessPointPassword = 'not-told';
  await button(app, 'GLOBAL.REBOOT').click();
  await toasts.untilTold(`${MAINTENANCE}.DRAWER_REBOOT.TOAST_SUCCESS`);
  // The restart has cut the connection, so the maintenance can't open and a toast says why.
  await app.tap('GATEWAY_INFO.MAINTENANCE');
  await toasts.untilTold(`${MAINTENANCE}.TOAST_CONNECTION`);

  // A refused password and a network that can't be found lead to the same message, so one text
  // serves both checks.
  const notFound = read('WIFI.ERROR_CONNENCTION', { ssid: 'QIRO_KEY_1234' });
  await connect();
  await dismissError(app, notFound);
  // Takes the KEY's network out of those the phone can find. The attempt before this one failed
  // although the network was there.
  app.phone.networks.splice(app.phone.networks.indexOf(key.accessPoint), 1);
  await connect();
  await dismissError(app, notFound);
  expect([app.phone.hasInternet, app.phone.isWifiForced]).toEqual([true, false]);
}, 60_000);

test('a reset is not sent to another KEY, and joining a KEY asks for the location if it is off', async () => {
  const toasts = await watchToasts(app);
  await app.tap('GATEWAY_INFO.MAINTENANCE');
  await app.tap(`${MAINTENANCE}.RESET_SETTINGS`);
  // The phone changes to another KEY while the drawer for the reset is open. The test waits until
  // the app shows the new name, because the reset must be pressed after the app knows about the
  // change.
  app.phone.join('QIRO_GEQ_0042', '12345678');
  await app.sees('QIRO_GEQ_0042');
  await app.tap('GLOBAL.RESTORE');
  await toasts.untilTold(`${MAINTENANCE}.TOAST_CONNECTION`);
  // If the phone had no host, the value would be undefined and `toContain` would fail, so this
  // can't pass without a KEY to look at.
  expect(app.phone.host?.device?.commands).not.toContain('factory');

  await app.tap('GLOBAL.CANCEL');
  for (let step = 0; step < 3; step += 1) await back(app);
  await app.tap('HEADERS.CARD_ADD_INSTALLATION');
  await app.tap('CONFIGURATION_DEVICE.CHOOSE_CONNECTION.LOCAL_TITLE');
  await app.tap('GLOBAL.NEXT');
  // The KEY must already be selected, as the test doesn't choose it.
  await app.page.getByRole('radio', { name: 'QIRO_KEY_1234', checked: true }).waitFor();
  app.phone.failNextJoin('locationServicesOff');
  await app.tap('GLOBAL.CONNECT');
  await app.sees('LOCATION_SETTINGS_NOT_ENABLED.TITLE');
  // The title is checked again once the app is idle, so a later step of the failed join can't have
  // replaced it unnoticed.
  await untilIdle(app);
  expect(await app.shows('LOCATION_SETTINGS_NOT_ENABLED.TITLE')).toBe(true);
}, 60_000);
