import { read, type WalkedApp } from './openApp';

export const BACKUP = 'AUTOMATION_SETUP_AND_CONFIG.BACKUP';
export const BOARD_USERS = 'AUTOMATION_SETUP_AND_CONFIG.TRANSMITTERS_KEYPADS_TRANSPONDER';
export const DONE = 'GLOBAL.GENERIC_SUCCESS_TOAST';
export const TO_AUTOMATION = 'GENERIC_ERROR_DRAWER.AUTOMATION';
export const LISTS = 'IMPORT_EXPORT_BU_LIST';

/** Taps in the open sheet what also stands on the screen beneath. */
export const tapInSheet = ({ page }: WalkedApp, text: string) =>
  page.getByRole('dialog').getByText(read(text), { exact: true }).last().click();

/** From the automation's screen, once its information drawer has been turned off */
export const openBackups = async (app: WalkedApp, entry: string) => {
  await app.tap(BACKUP);
  await tapInSheet(app, entry);
};

/** In the drawer for a name */
export const saveName = async (app: WalkedApp, name: string) => {
  await app.page.getByRole('dialog').getByRole('textbox').fill(name);
  await app.sees('MODIFY_NAME_GATEWAY.BUTTON');
  await app.tap('MODIFY_NAME_GATEWAY.BUTTON');
  await app.page.getByRole('dialog').waitFor({ state: 'detached' });
};

/** The names of the rows on screen that begin with one of these, from top to bottom */
export const rowsAmong = ({ page }: WalkedApp, ...names: string[]) =>
  page
    .getByText(new RegExp(`^(${names.join('|')})`))
    .filter({ visible: true })
    .allTextContents();

/** From the list of board users */
export const openListMenu = async (app: WalkedApp, entry: string) => {
  await app.tapIcon('more');
  await tapInSheet(app, entry);
};

/** Until the banner has told the end of a synchronisation and gone back to telling the network */
export const untilSynchronised = async ({ page }: WalkedApp) => {
  const banner = page.getByTestId('connection-bar');
  await banner.getByText(read('INFO_CONNECTION.ONLINE_TITLE')).waitFor({ state: 'attached' });
};
