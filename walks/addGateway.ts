import { labelOf } from '../simulator/onSite/gateways';
import { openApp, read, type WalkedApp } from './openApp';

export const WAITING = 'CONFIGURATION_DEVICE.LOADING_SCAN.TITLE';
export const CONFIRMED = 'GATEWAY_CONNECTION_CONFIRMED.TITLE';
export const FAILED = 'CONFIGURATION_DEVICE.CONFIGURATION_RESULT.ERROR_CONNECTION_TITLE';

/** Adding a gateway takes some time, so the walk has to move the app's clock. */
export const openGatewaysApp = () => openApp({ hasMovableClock: true });

/** The default name of a gateway */
export const nameOf = (keyCode: string) => read('DEVICES_DEFAULT_DESCRIPTIONS.GATEWAY_NAME', { keyCode });

export const chooseKind = async (app: WalkedApp, kind: string) => {
  await app.sees('ADD_NEW_DEVICE_DRAWER.TITLE');
  await app.tap(kind);
  await app.tap('GLOBAL.ADD');
};

/** Starts at the list of installations, and ends at the camera. */
export const openScanner = async (app: WalkedApp, installation = 'Workshop') => {
  await app.tap(installation);
  await app.page.getByTestId('more').filter({ visible: true }).waitFor();
  await app.tapIcon('add');
  await chooseKind(app, 'ADD_NEW_DEVICE_DRAWER.GATEWAY');
  await app.sees('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_QR');
};

/** Shows a QR code to the camera until the app shows `follows`. */
export const showCode = async (app: WalkedApp, text: string, follows: string) => {
  app.phone.codeInView = text;
  await app.sees(follows);
  app.phone.codeInView = undefined;
};

export const labelFor = ({ cloud }: WalkedApp, keycode: string) => {
  const gateway = [...cloud.registry, ...cloud.devices].find((known) => known.keycode === keycode);
  if (!gateway) throw new Error(`No gateway has the keycode ${keycode}`);
  return labelOf(gateway);
};

export const typeKeycode = async (app: WalkedApp, keycode: string) => {
  await app.page.getByTestId('code-scanner').waitFor();
  await app.tap('CONFIGURATION_DEVICE.SCANNING_SECTION.TAB_MANUAL');
  await app.type('CONFIGURATION_DEVICE.SCANNING_SECTION.INPUT_PLACEHOLDER', keycode);
  await app.tap('GLOBAL.CONNECT');
};

/**
 * Chooses the network's row in the list. The connection bar may show the same name, while the phone is joining the
 * gateway's access point.
 */
export const chooseNetwork = (app: WalkedApp, ssid: string) => app.page.getByRole('radio', { name: ssid }).click();

export const claimed = ({ cloud }: WalkedApp, keycode: string) =>
  cloud.devices.find((device) => device.keycode === keycode);
