import { deviceAt } from '../simulator/onSite/accessPoints';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { back, showApp } from './controls';
import { openApp, type WalkedApp } from './openApp';
import { enter, TINA } from './people';
import { watchToasts } from './toasts';

/** A technician on the home tab, in a world where no missing time zone gets in the way */
export const openAsTechnician = async (options?: Parameters<typeof openApp>[0]) => {
  const app = await openApp(options);
  for (const site of app.cloud.sites) site.timezone ||= 'Europe/Berlin';
  await enter(app, TINA);
  return app;
};

export const keyOf = (app: WalkedApp) => deviceAt(app.phone, KEY_SSID);

/** Puts the app behind the phone's settings for as long as the user is there. */
export const inSettings = async (app: WalkedApp, act: () => unknown) => {
  await showApp(app, 'hidden');
  await act();
  await showApp(app, 'visible');
};

/** From the home tab to the KEY's own screen, with the phone on the KEY */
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

/** From any tab, and back to the tools tab */
export const downloadFirmware = async (app: WalkedApp) => {
  await app.tap('BOTTOM_TAB_BAR.QIRO_HUB');
  await app.tap('QIRO_HUB.FIRMWARE');
  const toasts = await watchToasts(app);
  await app.tap('FIRMWARE_UPGRADE.BUTTON');
  await toasts.untilTold('FIRMWARE_HOOK.DOWNLOAD_COMPLETED');
  await app.misses('FIRMWARE_HOOK.DOWNLOAD_COMPLETED');
  await back(app);
};
