import type { WalkedApp } from './openApp';

/** Signs in and goes to the list of installations. */
export const openInstallations = async (app: WalkedApp, credentials?: Parameters<WalkedApp['logIn']>[0]) => {
  await app.logIn(credentials);
  await app.tap('GLOBAL.SKIP');
  await app.tap('BOTTOM_TAB_BAR.INSTALLATIONS');
};

/** From the splash page to an automation's screen; a board with a password then asks for it. */
export const openAutomation = async (
  app: WalkedApp,
  { installation = 'Villa Brandt', automation = 'Front gate' } = {},
  credentials?: Parameters<WalkedApp['logIn']>[0],
) => {
  await openInstallations(app, credentials);
  // Until its status has come, an automation counts as offline.
  const status = app.page.waitForResponse(
    (response) => response.url().includes('/devices/status') && response.request().method() === 'GET',
  );
  await app.tap(installation);
  await (await status).finished();
  await app.tap(automation);
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
};

/** The simulated board of an automation. */
export const boardOf = (app: WalkedApp, automation: string) => {
  const board = app.cloud.devices.find(({ name }) => name === automation)?.board;
  if (!board) throw new Error(`${automation} has no board`);
  return board;
};

/** The back key does nothing under the busy overlay. */
export const untilIdle = (app: WalkedApp) => app.page.getByTestId('loader').waitFor({ state: 'detached' });

/** Signs in, joins the KEY and opens the automation of the local installation. Gives the board behind the KEY. */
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
