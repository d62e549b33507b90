import { TaskState } from '../simulator/wire/tasks';
import { back, tapInSheet, untilIdle } from './controls';
import type { WalkedApp } from './openApp';

export const BACKUP = 'AUTOMATION_SETUP_AND_CONFIG.BACKUP';
export const BOARD_USERS = 'AUTOMATION_SETUP_AND_CONFIG.TRANSMITTERS_KEYPADS_TRANSPONDER';
export const PARAMETERS = 'AUTOMATION_SETUP_AND_CONFIG.CONFIGURATION_PARAMETERS';
export const TO_AUTOMATION = 'GENERIC_ERROR_DRAWER.AUTOMATION';
export const RENAME = 'MODIFY_AUTOMATION_SAFETY_INPUTS.TITLE';
export const LISTS = 'IMPORT_EXPORT_BU_LIST';

/** Starts at the automation's screen, where the information drawer must have been turned off before. */
export const openBackups = async (app: WalkedApp, entry: string) => {
  await app.tap(BACKUP);
  await tapInSheet(app, entry);
};

/** Starts at the parameters, and passes the information drawer. */
export const openTemplates = async (app: WalkedApp, entry: string) => {
  await app.tap('CONFIG_AUTOMATION_PARAMS.BUTTON');
  await app.sees('INFO_BACKUP_OR_CONFIG.CONFIG.BUTTON');
  await app.tap('INFO_BACKUP_OR_CONFIG.CONFIG.BUTTON');
  await tapInSheet(app, entry);
};

/** Types and saves a name in the open drawer. */
export const saveName = async (app: WalkedApp, name: string) => {
  await app.page.getByRole('dialog').getByRole('textbox').fill(name);
  await app.sees('MODIFY_NAME_GATEWAY.BUTTON');
  await app.tap('MODIFY_NAME_GATEWAY.BUTTON');
  await app.page.getByRole('dialog').waitFor({ state: 'detached' });
};

/** The texts of the visible rows that begin with one of these names, from top to bottom */
export const rowsAmong = ({ page }: WalkedApp, ...names: string[]) =>
  page
    .getByText(new RegExp(`^(${names.join('|')})`))
    .filter({ visible: true })
    .allTextContents();

/** Starts at the list of board users. */
export const openListMenu = async (app: WalkedApp, entry: string) => {
  await app.tapIcon('more');
  await tapInSheet(app, entry);
};

/** Starts a task in the cloud and stops its progress, so that the walk sets its status. The app can still abort it. */
export const holdTask = async ({ cloud, until }: WalkedApp, start: () => Promise<unknown>) => {
  const count = cloud.tasks.length;
  await start();
  await until(() => cloud.tasks.length > count);
  const task = cloud.tasks[count];
  task.callOff?.();
  task.status = TaskState.PENDING;
  return task;
};

/** Waits on a task's screen for the notice about a long wait. Only the phone's clock moves, so the task goes on. */
export const untilLongWait = async (app: WalkedApp, stopButton: string, notice: string) => {
  await app.sees(stopButton);
  await untilIdle(app);
  await app.page.clock.fastForward(10_000);
  await app.sees(notice);
};

export const barnGateInCloud = (app: WalkedApp) => app.cloud.localSites[0].LocalDevices?.[0];

/** Leaves the KEY, and waits until the phone has uploaded the changes made there. */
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
