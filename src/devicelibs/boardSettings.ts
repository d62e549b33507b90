import { BVQDefines, boardServices, type SettingValue } from '../platform/boardServices';

const oneOrAll = (id?: number) => (id ? [{ id }] : undefined);

/** All settings unless one is named. The first answer holds them. */
export const readSettings = (id?: number) => boardServices.readSettings(oneOrAll(id));

/** The same without the values, and so without a board. */
export const readSettingsStructure = (id?: number) => boardServices.readSettings(oneOrAll(id), true);

/** The last answer tells what became of each setting. */
export const writeSettings = (settings: SettingValue[]) => boardServices.writeSettings(settings);

/** Whether the board took every setting. A negative value stands for none, and is left out. */
export const writeSettingsWithErrorManagement = async (settings: SettingValue[]) => {
  const last = (await writeSettings(settings.filter(({ value }) => value >= 0))).at(-1);
  if (last?.Success === false || !last?.Data?.Settings) return false;
  return last.Data.Settings.every(({ ResponseCode }) => ResponseCode === BVQDefines.CommandResult.OK);
};
