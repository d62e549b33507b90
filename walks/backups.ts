import { TaskState } from '../simulator/wire/tasks';
import { back, tapInSheet, untilIdle } from './controls';
import type { WalkedApp } from './openApp';

export const BACKUP = 'AUTOMATION_SETUP_AND_CONFIG.BACKUP';
export const BOARD_USERS = 'AUTOMATION_SETUP_AND_CONFIG.TRANSMITTERS_KEYPADS_TRANSPONDER';
export const PARAMETERS = 'AUTOMATION_SETUP_AND_CONFIG.CONFIGURATION_PARAMETERS';
export const TO_AUTOMATION = 'GENERIC_ERROR_DRAWER.AUTOMATION';
export const RENAME = 'MODIFY_AUTOMATION_SAFETY_INPUTS.TITLE';
export const LISTS = 'IMPORT_EXPORT_BU_LIST';

/** From the automation's screen, once its information drawer has been turned off */
export const openBackups = async (app: WalkedApp, entry: string) => {
  await app.tap(BACKUP);
  await tapInSheet(app, entry);
};

/** From the parameters, through the information drawer */
export const openTemplates = async (app: WalkedApp, entry: string) => {
  await app.tap('CONFIG_AUTOMATION_PARAMS.BUTTON');
  await app.sees('INFO_BACKUP_OR_CONFIG.CONFIG.BUTTON');
  await app.tap('INFO_BACKUP_OR_CONFIG.CONFIG.BUTTON');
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

/** The cloud's next task stays as the walk sets it, however slow the machine is; it can still be stopped. */
export const holdTask = async ({ cloud, until }: WalkedApp, start: () => Promise<unknown>) => {
  const count = cloud.tasks.length;
  await start();
  await until(() => cloud.tasks.length > count);
  const task = cloud.tasks[count];
  task.callOff?.();
  task.status = TaskState.PENDING;
  return task;
};

/** On a task's screen: only the phone's clock moves, so that the task does not end before the notice is read. */
export const untilLongWait = async (app: WalkedApp, stopButton: string, notice: string) => {
  await app.sees(stopButton);
  await untilIdle(app);
  await app.page.clock.fastForward(10_000);
  await app.sees(notice);
};

export const barnGateInCloud = (app: WalkedApp) => app.cloud.localSites[0].LocalDevices?.[0];

/** Lets the phone upload what it has done on the KEY. */
export const goOnline = async (app: WalkedApp) => {
  const { Version } = app.cloud.localSites[0];
  await app.sees('AUTOMATION_DETAILS.SUBDESCRIPTION');
  await back(app);
  await app.misses('AUTOMATION_DETAILS.SUBDESCRIPTION');
  await back(app);
  await app.sees('Tennis club');
  app.leaveKey();
  await app.until(() => app.cloud.localSites[0].Version !== Version);
};
