/*
 * Walks through downloading the firmware catalogue: from the toast that announces it, through
 * browsing and deleting, to cancelled and damaged downloads. The tests steer the simulated cloud
 * and the clock from outside the app and judge the result by screens, toasts and the requests that
 * were sent. Each test opens its own app, since some need the firmware notice and one starts
 * before the login.
 */
import { back, dismissError } from './controls';
import { openAsTechnician } from './onSite';
import { openApp, read, type WalkedApp } from './openApp';
import { watchToasts } from './toasts';

const DEVICES = 'FIRMWARE_UPGRADE.DEVICES';

let app: WalkedApp;
afterEach(() => app.close());

/**
 * Works on the requests recorded so far, so each call gives a fresh list that may have grown.
 */
const fetched = () => app.requests.filter((address) => address.includes('/firmware-files/'));

test('the firmware toast opens the download even while the main screens are still loading', async () => {
  app = await openApp({ showsFirmwareNotice: true });
  // The promise's callback runs at once, so `goOn` is already the real `resolve` when the route
  // below is set up.
  let goOn = () => {};
  const pressed = new Promise<void>((resolve) => {
    goOn = resolve;
  });
  // Holds back requests whose address contains MainStack until `goOn` is called. The toast is thus
  // tapped while those screens can't have loaded, and the progress bar proves it.
  await app.page.route(/MainStack/, (route) => pressed.then(() => route.continue()));
  await app.logIn();
  await app.tap('FIRMWARE_UPGRADE.TOAST_LINK');
  await app.page.getByRole('progressbar').waitFor();
  goOn();
  await app.sees('FIRMWARE_UPGRADE.BUTTON');
});

test('the firmware toast opens the download, and the downloaded catalogue can be browsed and deleted', async () => {
  app = await openAsTechnician({ showsFirmwareNotice: true });
  const toasts = await watchToasts(app);
  await app.sees('FIRMWARE_UPGRADE.TOAST_HOME');
  await app.tap('FIRMWARE_UPGRADE.TOAST_LINK');
  await app.sees('FIRMWARE_UPGRADE.BUTTON');
  await app.misses(`${DEVICES}.GATEWAYS`);
  await app.tap('FIRMWARE_UPGRADE.BUTTON');
  await toasts.untilTold('FIRMWARE_HOOK.DOWNLOAD_COMPLETED');
  await app.tap('FIRMWARE_UPGRADE.BUTTON');
  await toasts.untilTold('FIRMWARE_HOOK.CHECK_NO_FILE_TO_DOWNLOAD');
  // Equal to its own list without duplicates, so no file was fetched twice although the download
  // was started twice.
  expect(fetched()).toEqual([...new Set(fetched())]);

  await app.tap(`${DEVICES}.AUTOMATIONS`);
  await app.tap('DEVICES.SLIDING_GATE');
  await app.tap('Control board SLG24');
  await app.tap(`${read('FIRMWARE_VERSIONS_LIST.HARDWARE')} 2`);
  // The list depends on the hardware chosen: version 2 is offered 3.0.1 but not 2.5.0.
  await app.misses(`${read('FIRMWARE_VERSIONS_LIST.FIRMWARE')} 2.5.0`);
  await app.tap(`${read('FIRMWARE_VERSIONS_LIST.FIRMWARE')} 3.0.1`);
  await app.sees('2025-08-14');
  await app.sees('What is new in 3.0.1');
  // Returns to the page with the kinds of devices, where the gateways can be chosen next.
  for (let step = 0; step < 4; step += 1) await back(app);
  await app.tap(`${DEVICES}.GATEWAYS`);
  await app.sees('QIROKEY');
  await app.sees('HYL DOVR7');
  await back(app);

  await app.tap('FIRMWARE_UPGRADE.LINK');
  await app.sees('DELETE_DRAWER_FILES.TITLE');
  await app.tap('DELETE_DRAWER_FILES.BUTTON');
  await app.misses(`${DEVICES}.GATEWAYS`);
}, 60_000);

test('in the test stage a download can be cancelled, and a damaged file ends it with an error', async () => {
  app = await openAsTechnician();
  await app.tap('BOTTOM_TAB_BAR.QIRO_HUB');
  await app.tap('QIRO_HUB.FIRMWARE');
  app.cloud.faults.refuseNext('/firmwares', 53);
  await app.tap('FIRMWARE_UPGRADE.BUTTON');
  await dismissError(app, '');

  // Ten clicks on the title switch to the test stage, which the suffix in the title then confirms.
  await app.page.getByRole('heading', { name: read('FIRMWARE_UPGRADE.TITLE') }).click({ clickCount: 10 });
  await app.sees(`${read('FIRMWARE_UPGRADE.TITLE')} (test)`);
  await app.tap('FIRMWARE_UPGRADE.BUTTON');
  await app.sees('slow.bin');
  await app.tap('DOWNLOAD_DRAWER_FILES.BUTTON');
  await dismissError(app, 'FIRMWARE_HOOK.DOWNLOAD_ABORTED');

  await app.tap('FIRMWARE_UPGRADE.BUTTON');
  await app.sees('slow.bin');
  // Each try moves the world's clock on by two seconds, so that the slow file gets done and the
  // download reaches the damaged one. Without this it could stay at slow.bin.
  await app.until(() => {
    app.world.clock.advance(2000);
    return fetched().some((address) => address.endsWith('damaged.bin'));
  });
  await dismissError(app, 'FIRMWARE_HOOK.DOWNLOAD_ERROR');
  // The error does not leave the page empty: the devices can still be browsed.
  await app.sees(`${DEVICES}.AUTOMATIONS`);
}, 60_000);
