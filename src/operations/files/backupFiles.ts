import type { RootState } from '../../app/store';
import type { LocalBackup } from '../../domain/records/backups';
import { files } from '../../platform/files';
import { error, info } from '../../platform/logger';
import { DRAFT_ENDING, readFiles } from '../../platform/textFiles';
import {
  createRecordFile,
  deleteDirectory,
  deleteFile,
  FILE,
  logFailure,
  namesIn,
  parseRecord,
  recordNamesIn,
  saveData,
} from './recordFiles';
import { userFolderOf } from './userFolder';

type StoredBackup = Omit<LocalBackup, 'date'> & { date: string };

export const backupFileName = (backupId: number) => `backup.${backupId}.json`;

const toStored = (backup: LocalBackup): StoredBackup => ({ ...backup, date: new Date(backup.date).toJSON() });

const parseBackup = (text: string): LocalBackup => {
  const stored = parseRecord<StoredBackup>(text);
  const date = Date.parse(stored.date);
  const hasLists = [stored.boardusersData, stored.settingsData].every((list) => !list || Array.isArray(list));
  if (Number.isNaN(date) || !hasLists) throw new Error('The file is damaged');
  return { ...stored, date };
};

const isWhole = (text: string) => {
  try {
    return !!parseBackup(text);
  } catch {
    return false;
  }
};

/**
 * If the app was killed while it replaced a file, only the draft may be left. Nothing else may write in the folder
 * meanwhile.
 */
const finishInterruptedWrites = async (folder: string) => {
  const names = await namesIn(folder);
  for (const draft of names.filter((name) => name.endsWith(DRAFT_ENDING))) {
    const name = draft.slice(0, -DRAFT_ENDING.length);
    if (names.includes(name) || !isWhole(await files.readText(`${folder}/${draft}`))) continue;
    await files.rename(`${folder}/${draft}`, `${folder}/${name}`);
  }
};

/** The backup files of the user in the store, in one folder for each automation of a local installation */
export const backupFilesOf = (state: RootState) => {
  const root = `${userFolderOf(state)}/backups`;
  const folderOf = (deviceId: number) => `${root}/${deviceId}`;

  const logUnread = (deviceId: number, failure: unknown) =>
    logFailure('getBackups', `Error getBackups for ${deviceId}`, failure);

  const readFolder = async (deviceId: number, read: (path: string) => Promise<string>) => {
    const names = await recordNamesIn(folderOf(deviceId));
    const texts = await Promise.all(names.map((name) => read(`${folderOf(deviceId)}/${name}`)));
    const backups = texts.flatMap((text) => {
      try {
        return parseBackup(text);
      } catch (failure) {
        logUnread(deviceId, failure);
        return [];
      }
    });
    // A phone may list the files of a folder in any order.
    return backups.sort((one, other) => one.date - other.date);
  };

  const deleteAllBackups = async (deviceId?: number) => !!deviceId && deleteDirectory(folderOf(deviceId));
  const deleteBackupsDirectory = () => deleteDirectory(root);

  return {
    deleteAllBackups,
    deleteBackupsDirectory,

    /** Whether the backup was written. */
    createBackupFile: (deviceId: number, backup: LocalBackup) =>
      createRecordFile(folderOf(deviceId), backupFileName(backup.id), toStored(backup)),

    /** The oldest first, without those that can't be read. */
    getBackups: async (deviceId: number) => {
      try {
        return await readFolder(deviceId, readFiles);
      } catch (failure) {
        logUnread(deviceId, failure);
        return [];
      }
    },

    /** For an upload, which deletes in the cloud whatever it lacks: throws if a file can't be read. */
    readAllBackups: async (deviceId: number) => {
      await finishInterruptedWrites(folderOf(deviceId));
      return readFolder(deviceId, files.readText);
    },

    /** Whether the backup was renamed. */
    renameBackupName: async (backupId: number, name: string, deviceId: number) => {
      const log = { file: FILE, functionName: 'renameBackupName' };
      const path = `${folderOf(deviceId)}/${backupFileName(backupId)}`;
      try {
        if (!(await files.exists(path))) {
          error({ ...log, message: `Backup not found: ${backupId}` });
          return false;
        }
        const backup = parseBackup(await readFiles(path));
        if (!(await saveData(path, toStored({ ...backup, name })))) throw new Error('The file was not written');
        info({ ...log, message: `Backup name updated: ${backupId} -> ${name}` });
        return true;
      } catch (failure) {
        return logFailure(log.functionName, `Error on renaming backup ${backupId}`, failure);
      }
    },

    deleteBackupFile: async (fileName: string, deviceId: number) => {
      const path = `${folderOf(deviceId)}/${fileName}`;
      // A leftover draft would be taken for the backup, and bring it back.
      return (await deleteFile(`${path}${DRAFT_ENDING}`)) && deleteFile(path);
    },

    deleteBackupsOfAllBut: async (keptDeviceIds: number[]) => {
      if (!keptDeviceIds.length) return void (await deleteBackupsDirectory());
      const deviceIds = (await namesIn(root).catch(() => [])).map(Number);
      for (const deviceId of deviceIds) if (!keptDeviceIds.includes(deviceId)) await deleteAllBackups(deviceId);
    },
  };
};

export type BackupFiles = ReturnType<typeof backupFilesOf>;
