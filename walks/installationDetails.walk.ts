/*
 * Checks that the page of an installation follows the connection, both when one device in the
 * simulated cloud goes offline and when the browser loses its network. The first must show without
 * a refresh, the second must leave the page readable.
 */
import { openApp, type WalkedApp } from './openApp';
import { openInstallations } from './openAutomation';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
  await openInstallations(app);
});
afterEach(() => app.close());

const YARD_CONTROL = 1015;

test('a device that goes offline shows it without a refresh, and can be opened from the list of errors', async () => {
  await app.tap('Autohaus Keller');
  await app.sees('IO device');
  const device = app.cloud.devices.find(({ id }) => id === YARD_CONTROL);
  if (device) device.isOnline = false;
  await app.misses('IO device');

  await app.tap('Yard control');
  await app.sees('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY_NOT_AVAILABLE');
  await app.tapIcon('close');
  await app.misses('AUTOMATION_READ_ONLY_DRAWER.READ_ONLY_NOT_AVAILABLE');

  await app.tap('INSTALLATION_DETAIL_PAGE.BUTTON_LINK');
  await app.sees('INSTALLATION_LIST_ERROR_PAGE.TITLE');
  await app.tap('Yard control');
  await app.sees('AUTOMATION_SETUP_AND_CONFIG.COMMANDS');
  await app.tapIcon('arrow-left');
  await app.sees('Customer car park');
});

test('without a network an installation can still be viewed', async () => {
  await app.tap('Autohaus Keller');
  await app.sees('IO device');
  await app.context.setOffline(true);
  // The add button disappears once the app has noticed the missing network. Without this wait, the
  // next checks could pass on the page as it was online.
  await app.page.getByTestId('add').filter({ visible: true }).waitFor({ state: 'detached' });
  await app.sees('IO device');
  await app.tap('Yard control');
  await app.sees('AUTOMATION_READ_ONLY_DRAWER.TITLE_REMOTE_INSTALLATION');
});
