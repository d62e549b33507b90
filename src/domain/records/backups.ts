import type { SafetyInputsCategoriesList } from '../enumerations/automations';
import type { BoardUserEntry } from './boardUsers';

export type RegisterSetting = {
  regId: number;
  value: number | string;
};

/** A setting of a device of a local installation, kept for the installation's next upload. */
export type SettingForSync = {
  regId: number;
  value: number;
  edited?: boolean;
};

export type CloudBackup = {
  id: number;
  name?: string;
  note?: string;
  /** Milliseconds since 1970 */
  date: number;
  bvqClassId?: number;
  bvqBoardId?: number;
  deviceId?: number;
  localdeviceId?: number;
  modelId?: number;
  boardusersData?: BoardUserEntry[];
  safetyinputsData?: { busLabels?: string[]; tioLabels?: string[]; wiredLabels?: string[] };
  settingsData?: RegisterSetting[];
};

/** A backup of an automation of a local installation: a file on the phone. */
export type LocalBackup = {
  /** The moment when the backup was made, like `date` */
  id: number;
  name?: string;
  note?: string;
  /** Milliseconds since 1970 */
  date: number;
  localdeviceId?: number;
  boardusersData?: BoardUserEntry[];
  /** The names of the safety inputs by category, each at the index of its input */
  safetyinputsData?: Partial<Record<SafetyInputsCategoriesList, string[]>>;
  settingsData?: RegisterSetting[];
};

/** The settings of one kind of board, under a name. */
export type ConfigurationTemplate = {
  id: number;
  name?: string;
  /** Milliseconds since 1970 */
  date: number;
  /** The board's name */
  bvqClassName?: string;
  settingsData?: RegisterSetting[];
  // Only in templates made offline
  localdeviceId?: number;
  createdOffline?: boolean;
};
