import { openApp, type WalkedApp } from './openApp';
import { openAutomation } from './openAutomation';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
});
afterEach(() => app.close());

test('a board with a password shows its cards only to who knows it', async () => {
  await openAutomation(app, { automation: 'Garden gate' });
  await app.sees('AUTOMATION_DETAILS.DRAWER_TITLE');
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', '1111');
  await app.tap('GLOBAL.ACCESS');
  await app.sees('EDIT_AUTOMATION_PASSWORD.NOT_MATCH');
  await app.misses('AUTOMATION_SETUP_AND_CONFIG.COMMANDS');

  await app.type('LOGIN.PLACEHOLDER_PASSWORD', '5823');
  await app.tap('GLOBAL.ACCESS');
  await app.sees('GLOBAL.GENERIC_SUCCESS_TOAST');
  await app.sees('AUTOMATION_SETUP_AND_CONFIG.COMMANDS');
  await app.page.screenshot({ path: '/tmp/automations-a.png' });
});
