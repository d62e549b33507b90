import type { Board } from '../simulator/equipment';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { button, untilIdle, untilSynchronised } from './controls';
import { read, type WalkedApp } from './openApp';
import { enter } from './people';

/** The text of a card on an automation's screen */
export const card = (key: string) => `AUTOMATION_SETUP_AND_CONFIG.${key}`;

/** Signs in and goes to the list of installations. */
export const openInstallations = async (app: WalkedApp, credentials?: Parameters<WalkedApp['logIn']>[0]) => {
  await enter(app, credentials);
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
};

/** Starts at the list of installations. Waits for the status of the devices, which count as offline before. */
export const goToInstallation = async (app: WalkedApp, installation: string) => {
  const status = app.page.waitForResponse(
    (response) => response.url().includes('/devices/status') && response.request().method() === 'GET',
  );
  await app.tap(installation);
  await (await status).finished();
};

/** Goes from the list of installations to an automation's screen. A board with a password then asks for it. */
export const goToAutomation = async (
  app: WalkedApp,
  { installation = 'Villa Brandt', automation = 'Front gate' } = {},
) => {
  await goToInstallation(app, installation);
  await app.tap(automation);
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
};

/** Signs in on the splash page, and goes to an automation's screen. */
export const openAutomation = async (
  app: WalkedApp,
  place?: Parameters<typeof goToAutomation>[1],
  credentials?: Parameters<WalkedApp['logIn']>[0],
) => {
  await openInstallations(app, credentials);
  await goToAutomation(app, place);
};

export const deviceOf = (app: WalkedApp, automation: string) => {
  const device = app.cloud.devices.find(({ name }) => name === automation);
  if (!device) throw new Error(`There is no ${automation}`);
  return device;
};

export const boardOf = (app: WalkedApp, automation: string) => {
  const { board } = deviceOf(app, automation);
  if (!board) throw new Error(`${automation} has no board`);
  return board;
};

/** Signs in, joins the KEY and opens the automation of the local installation. Returns the board behind the KEY. */
export const openAutomationOnKey = async (app: WalkedApp, plugged?: Board) => {
  await openInstallations(app);
  await app.sees('Schmitz Farm');
  await untilSynchronised(app);
  const board = app.joinKey(plugged);
  await app.sees(KEY_SSID);
  await app.tap('Schmitz Farm');
  await app.tap('Barn gate');
  await app.tap('AUTOMATION_READ_ONLY_DRAWER.CONNECT');
  return board;
};

/** Types a board's password into the drawer that asks for it. */
export const unlock = async (app: WalkedApp, password: string) => {
  await app.sees('AUTOMATION_DETAILS.DRAWER_TITLE');
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', password);
  await app.tap('GLOBAL.ACCESS');
};

/** Starts and ends at the automation's screen. */
export const protectBoard = async (app: WalkedApp, password: string) => {
  await app.tap(card('MANAGE_PASSWORD'));
  await app.page.getByRole('switch', { name: /password protection/i }).click();
  await app.type('LOGIN.PLACEHOLDER_PASSWORD', password);
  await app.tap('MANAGE_PASSWORD_AUTOMATION.BUTTON');
  await app.sees(card('COMMANDS'));
  await untilIdle(app);
};

/** Whether the button with this text is disabled */
export const isDisabled = (app: WalkedApp, text: string) => button(app, text).isDisabled();

/** Opens a setting's slider, and types a value into the field beside it. */
export const typeValue = async (app: WalkedApp, setting: string, value: string) => {
  await app.tap(setting);
  // `fill` enters all keys at once: the field selects its text a moment after the tap, and would lose the first keys.
  await app.page.getByRole('textbox', { name: read(setting), exact: true }).fill(value);
  await app.page.keyboard.press('Enter');
};
