import { deviceAt } from '../simulator/onSite/accessPoints';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { back, showApp } from './controls';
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
