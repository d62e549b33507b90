/*
 * Updates gateways in the two ways the app offers: by the cloud, and by the phone on the gateway's
 * own access point. Each test first gives the same simulated gateway the model it needs, then logs
 * in and opens the page with its firmware. From there the tests change the cloud's record or the
 * switched-on device and check that the app follows, including after refusals, lost answers and
 * failed joins.
 */
import { releaseOf } from '../simulator/cloud/firmwareFiles';
import { switchOnGateway } from '../simulator/onSite/gateways';
import { openGatewaysApp } from './addGateway';
import { back, button, dismissError, untilIdle } from './controls';
import { uploadDisturbed } from './onSite';
import { read, type WalkedApp } from './openApp';
import { timeOf } from './passTime';
import { enter, TINA } from './people';
import { DONE, SUCCEEDED, watchToasts } from './toasts';

const UPDATING = 'UPLOAD_DRAWER_FILE.TITLE';

let app: WalkedApp;
afterEach(() => app.close());

/** Gives the workshop's "New gateway" another model before the app fetches the devices. */
const openWithGateway = async (modelId: number, beforeLogin?: () => void) => {
  app = await openGatewaysApp();
  const [gateway] = app.cloud.devices.filter(({ id }) => id === 1031);
  // Changes the cloud's own record in place. The returned object is that same record, so tests can
  // set its state later and read from it what the cloud knows.
  Object.assign(gateway, { modelId, isOnline: true, configured: 0 });
  // Runs before the login so that a fault prepared here also hits the requests the app sends while
  // it starts.
  beforeLogin?.();
  await enter(app, TINA);
  return gateway;
};

/**
 * Finds the firmware button by the gateway's old version, 2.4.0, and taps the badge on it. It
 * therefore works only before the update.
 */
const openFirmware = async () => {
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
  await app.tap('Workshop');
  await app.tap('New gateway');
  await app.tap('GATEWAY_DETAILS.MANAGEMENT_CARDS.ANAGRAPHIC');
  await app.page.getByRole('button', { name: '2.4.0' }).getByTestId('badge').click();
};

const confirmUpdate = async () => {
  await app.tap('GLOBAL.UPDATE');
  await app.tap('GLOBAL.CONTINUE');
};

test('the cloud updates a gateway, and only a successful update shows the success toast', async () => {
  const gateway = await openWithGateway(14);
  const time = timeOf(app);
  await openFirmware();
  await app.sees(`${read('GLOBAL.VERSION')} 2.5.0`);
  app.cloud.faults.refuseNext('/updates', 120);
  await confirmUpdate();
  await dismissError(app, 'GLOBAL.ERRORS.120');

  // Sets the state the cloud will report, then lets five seconds pass so that the app asks again.
  // The wait for the answer is set up before the leap; otherwise a quick answer could be missed.
  const pollFinds = async (state: number) => {
    gateway.firmwareUpdate = state;
    const poll = app.page.waitForResponse(/devices\/status/);
    await time.leap(5000);
    await poll;
  };
  // The app shows state 2 as an update under way and state 4 as a failed one. State 0 afterwards
  // clears the way for a new start.
  await pollFinds(2);
  await app.sees(UPDATING);
  expect(await button(app, 'GLOBAL.UPDATE').isDisabled()).toBe(true);
  await pollFinds(4);
  await app.misses(UPDATING);
  await dismissError(app, 'FIRMWARE_UPDATE_TEMPLATE.TOAST_ERROR_UPDATE');
  await pollFinds(0);
  // The cloud gets the request but the app gets no answer, so the app can't tell at first whether
  // the update has begun.
  app.cloud.faults.loseAnswerTo('/updates');
  await confirmUpdate();
  // It is shown at once, so that nobody starts the update twice, and as no failure although the answer was lost.
  await untilIdle(app);
  expect(await app.shows(UPDATING)).toBe(true);
  expect(await app.shows('FIRMWARE_UPDATE_TEMPLATE.TOAST_ERROR_UPDATE')).toBe(false);
  expect(await app.shows(DONE)).toBe(false);

  await time.leap(30_000);
  await time.passUntil(DONE);
  await app.page.getByRole('button', { name: '2.5.0' }).waitFor();
}, 60_000);

test('without a firmware catalogue on the phone, no gateway is reset for a local update', async () => {
  // The refusal is prepared before the login, so that the app has no catalogue when the local
  // update is chosen.
  await openWithGateway(23, () => app.cloud.faults.refuseNext('firmwares', 53));
  await openFirmware();
  await app.tap('FIRMWARE_CHOOSE_UPDATE_TYPE.LOCAL');
  await app.sees('FIRMWARE_UPDATE_TEMPLATE.NO_RELEASE_KNOWN');
  // This button begins the join to the gateway's access point in the next test, so its absence
  // means that the local update can't go on.
  expect(await app.shows('GLOBAL.DONE')).toBe(false);
}, 60_000);

test("a gateway of the KEY's family is updated on its own access point, with the image for its other partition", async () => {
  const gateway = await openWithGateway(23);
  const toasts = await watchToasts(app);
  await openFirmware();
  const device = switchOnGateway(app.world, gateway);
  // The gateway runs from partition 2, so the app has to choose image.1 and must not offer
  // image.2.
  device.partition = 2;
  await app.tap('FIRMWARE_CHOOSE_UPDATE_TYPE.LOCAL');
  await app.sees('FIRMWARE_UPDATE_TEMPLATE.NO_RELEASE_KNOWN');
  await app.tap('FIRMWARE_UPGRADE.TOAST_LINK');
  await app.tap('FIRMWARE_UPGRADE.BUTTON');
  await toasts.untilTold('FIRMWARE_HOOK.DOWNLOAD_COMPLETED');
  // The toast has to be gone before going back.
  await app.misses('FIRMWARE_HOOK.DOWNLOAD_COMPLETED');
  await back(app);
  await app.sees('FIRMWARE_CHOOSE_UPDATE_TYPE.REMOTE_DESCRIPTION');
  await app.tap('FIRMWARE_CHOOSE_UPDATE_TYPE.LOCAL');
  // Applies to the next join alone: the first tap on the button ends in an error, and the second
  // gets through.
  app.phone.failNextJoin('didNotFindNetwork');
  await app.tap('GLOBAL.DONE');
  await dismissError(app, read('WIFI.ERROR_CONNENCTION', { ssid: device.accessPoint.ssid }));
  await app.tap('GLOBAL.DONE');

  await app.sees('image.1');
  expect(await app.shows('image.2')).toBe(false);
  await uploadDisturbed(app, device);
  await toasts.untilTold(SUCCEEDED);
  await app.until(() => gateway.firmwareVersion === '2.5.0');
  // The list has to match in length too, so exactly one file arrived, and its content identifies
  // it as made for this family.
  expect(device.tftp.files.map(({ content }) => releaseOf(content))).toMatchObject([{ device: 'qirokeygw' }]);
  expect(await button(app, 'GLOBAL.UPDATE').isDisabled()).toBe(true);
  // The gateway restarts, and the app notices that its network is gone.
  await app.misses(device.accessPoint.ssid);
  await back(app);
  await app.tap('GLOBAL.DONE');
  await app.sees('FIRMWARE_UPDATE_TEMPLATE.LATEST_VERSION');

  // Away from the access point the phone can reach the cloud again. After the next poll the new
  // version is shown there too, and the badge that announced the update disappears.
  app.leaveKey();
  for (let step = 0; step < 3; step += 1) await back(app);
  await timeOf(app).leap(5000);
  const firmware = app.page.getByRole('button', { name: '2.5.0' });
  await firmware.waitFor();
  await firmware.getByTestId('badge').waitFor({ state: 'detached' });
}, 90_000);
