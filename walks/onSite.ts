import { deviceAt } from '../simulator/onSite/accessPoints';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { back, holdBack, showApp } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { enter, TINA } from './people';
import { watchToasts } from './toasts';

/** Signs in as a technician. */
export const openAsTechnician = async (options?: Parameters<typeof openApp>[0]) => {
  const app = await openApp(options);
  await enter(app, TINA);
  return app;
};

export const keyOf = (app: WalkedApp) => deviceAt(app.phone, KEY_SSID);

/** Hides the app while the user changes something in the phone's settings. */
export const inSettings = async (app: WalkedApp, act: () => unknown) => {
  await showApp(app, 'hidden');
  await act();
  await showApp(app, 'visible');
};

/** Joins the KEY, and goes from the home tab to the KEY's own screen. */
export const openKey = async (app: WalkedApp) => {
  app.joinKey();
  await app.tap('QIRO Key');
  await app.page
    .getByRole('button', { name: KEY_SSID })
    .filter({ has: app.page.locator('svg') })
    .last()
    .click();
  await app.sees('GATEWAY_INFO.QIRO_KEY_CONNECTION.STATUS.CONNECTED');
  await app.sees('02:A0:0A:00:12:34');
};

/** Starts at any tab, and ends at the tools tab. */
export const downloadFirmware = async (app: WalkedApp) => {
  await app.tap('BOTTOM_TAB_BAR.QIRO_HUB');
  await app.tap('QIRO_HUB.FIRMWARE');
  const toasts = await watchToasts(app);
  await app.tap('FIRMWARE_UPGRADE.BUTTON');
  await toasts.untilTold('FIRMWARE_HOOK.DOWNLOAD_COMPLETED');
  await app.misses('FIRMWARE_HOOK.DOWNLOAD_COMPLETED');
  await back(app);
};

/**
 * What must not end an upload: some seconds in the background, after which the phone can't read its network's name at
 * first, and a press of the back key.
 */
export const disturbUpload = async (app: WalkedApp) => {
  const network = holdBack(app, '/phone/ssid');
  network.fail();
  await showApp(app, 'hidden');
  await showApp(app, 'visible');
  await network.arrived;
  // The network is checked again after three seconds. After five, a panel's reply would be too late.
  await app.page.clock.fastForward(4000);
  await app.goBack();
  await app.sees('UPLOAD_DRAWER_FILE.TITLE');
};

/** Starts an upload by TFTP and disturbs it while the device erases its memory, for which the phone waits. */
export const uploadDisturbed = async (app: WalkedApp, { tftp }: ReturnType<typeof keyOf>) => {
  const before = tftp.datagrams;
  tftp.fateOf = (count) => (count === before + 1 ? 'lost' : undefined);
  await app.tap('GLOBAL.UPDATE');
  await app.until(() => tftp.datagrams > before);
  await disturbUpload(app);
  await app.page.clock.fastForward(20_000);
};
