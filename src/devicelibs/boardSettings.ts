import { BVQDefines, boardServices, type SettingValue, type WrittenSettings } from '../platform/boardServices';

const oneOrAll = (id?: number) => (id ? [{ id }] : undefined);

/** Reads one setting, or all of them without an `id`. The first result contains them. */
export const readSettings = (id?: number) => boardServices.readSettings(oneOrAll(id));

/** The settings without their values. This needs no connection to the board. */
export const readSettingsStructure = (id?: number) => boardServices.readSettings(oneOrAll(id), true);

/** The last result contains the response code of each setting. */
export const writeSettings = (settings: SettingValue[]) => boardServices.writeSettings(settings);

/**
 * Whether the board accepted every setting. Negative values mean "no value" and are not written. `onAnswer` gets the
 * written settings and the board's result for each.
 */
export const writeSettingsWithErrorManagement = async (
  settings: SettingValue[],
  onAnswer: (written: SettingValue[], results: NonNullable<WrittenSettings['Settings']>) => void = () => {},
) => {
  const written = settings.filter(({ value }) => value >= 0);
  const last = (await writeSettings(written)).at(-1);
  if (last?.Success === false || !last?.Data?.Settings) return false;
  onAnswer(written, last.Data.Settings);
  return last.Data.Settings.every(({ ResponseCode }) => ResponseCode === BVQDefines.CommandResult.OK);
};
