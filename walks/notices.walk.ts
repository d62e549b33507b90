/*
 * Checks in the running app that a notice which the user has confirmed leaves the home tab but
 * stays in the list of notifications, even when that list is loaded again.
 */
import { untilIdle } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { enter } from './people';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
  await enter(app);
});
afterEach(() => app.close());

/** Pulls the list down to refresh it. */
const pull = async () => {
  // The finger goes down first and then moves in ten steps, so the list receives a gradual drag
  // and not one jump.
  await app.page.mouse.move(180, 200);
  await app.page.mouse.down();
  await app.page.mouse.move(180, 350, { steps: 10 });
  await app.page.mouse.up();
};

test('a confirmed notice disappears from the home tab, also after a refresh', async () => {
  await app.tap('Maintenance done');
  await app.tapIcon('close');
  await app.tap('Maintenance done');
  await app.page.frameLocator('iframe[title=html]').getByText('Everything runs again.').waitFor();
  await app.tap('GLOBAL.OK_UNDERSTOOD');
  await app.misses('Maintenance done');
  await app.sees('Maintenance tonight');

  await app.tapIcon('notifications');
  await app.sees('Maintenance done');
  // The wait for the response starts before the pull, so a quick answer can't be missed.
  await Promise.all([app.page.waitForResponse(/notifications/), pull()]);
  await untilIdle(app);
  await app.tapIcon('arrow-left');
  await app.sees('Maintenance tonight');
  await app.misses('Maintenance done');
});
