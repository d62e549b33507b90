import { BVQDefines, boardServices, type SettingValue } from '../platform/boardServices';

const oneOrAll = (id?: number) => (id ? [{ id }] : undefined);

/** Reads one setting, or all of them without an `id`. The first result contains them. */
export const readSettings = (id?: number) => boardServices.readSettings(oneOrAll(id));

/** The settings without their values. This needs no connection to the board. */
export const readSettingsStructure = (id?: number) => boardServices.readSettings(oneOrAll(id), true);

/** The last result contains the response code of each setting. */
export const writeSettings = (settings: SettingValue[]) => boardServices.writeSettings(settings);

/** Whether the board accepted every setting. Negative values mean "no value" and are not written. */
export const writeSettingsWithErrorManagement = async (settings: SettingValue[]) => {
  const last = (await writeSettings(settings.filter(({ value }) => value >= 0))).at(-1);
  if (last?.Success === false || !last?.Data?.Settings) return false;
  return last.Data.Settings.every(({ ResponseCode }) => ResponseCode === BVQDefines.CommandResult.OK);
};
