import type { Board } from '../simulator/equipment';
import { untilIdle } from './controls';
import type { WalkedApp } from './openApp';
import { boardOf, openAutomation } from './openAutomation';

export const FIELD = {
  name: 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.NAME',
  buttonName: 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.BUTTON_NAME',
  groupName: 'CONFIGURATION_DEVICE.ACCESSORY_FUNCTION.GROUP_NAME',
};

export const BOARD_USERS_CARD = 'AUTOMATION_SETUP_AND_CONFIG.TRANSMITTERS_KEYPADS_TRANSPONDER';

/** Goes from the splash page to the board users of an automation in the cloud. Returns its simulated board. */
export const openBoardUsers = async (
  app: WalkedApp,
  { installation = 'Villa Brandt', automation = 'Front gate' } = {},
  credentials?: Parameters<WalkedApp['logIn']>[0],
) => {
  await openAutomation(app, { installation, automation }, credentials);
  await app.tap(BOARD_USERS_CARD);
  return boardOf(app, automation);
};

/** Waits until the list shows these names, and as many board users as the board has. */
export const seesList = async (app: WalkedApp, board: Board, names: string[]) => {
  await app.sees(`${board.boardUsers.length} stored`);
  for (const name of names) await app.sees(name);
  await untilIdle(app);
};

/** Starts at the list of board users. */
export const startAdding = async (app: WalkedApp, kind: 'Remote control' | 'Transponder keycard' | 'Keypad code') => {
  await app.tapIcon('add');
  await app.sees('CONFIGURATION_DEVICE.CHOOSE_TRANSMITTER.TITLE');
  await app.tap(kind);
};

export const selectButton = (app: WalkedApp, id: number) =>
  app.page.getByRole('tab', { name: String(id), exact: true }).click();

export const switchButton = (app: WalkedApp) => app.page.getByRole('switch', { name: 'Activate button' }).click();

export const save = (app: WalkedApp) => app.tap('GLOBAL.SAVE_AND_MOVE_ON');

export const saveAndGoOn = async (app: WalkedApp) => {
  await save(app);
  await app.sees('CONFIGURATION_DEVICE.CONFIGURATION_RESULT.SUCCESS_ADD_ACCESSORY_SUBTITLE');
  await app.tap('GLOBAL.CONTINUE');
};

export const confirmDeletion = async (app: WalkedApp) => {
  await app.sees('DELETE_INSTALLATION_AND_DEVICE_DRAWER.DESCRIPTION');
  await app.tap('GLOBAL.DELETE');
};

/** The board users whose codes end with `end` */
export const withCode = (board: Board, end: string) => board.boardUsers.filter(({ Code }) => Code.endsWith(end));

/** Codes of board users open gates, so they must not be logged. */
export const expectNoCodeInLogs = (app: WalkedApp, ...codes: string[]) =>
  expect(app.logs.filter((line) => codes.some((code) => line.toUpperCase().includes(code)))).toEqual([]);
