import type { LocalBackup } from '../domain/records/backups';

// Stands where the backup files of local automations will be. As long as none can be written, there are none to read or
// to delete.

/** Whether the backup was written. */
export const createBackupFile = async (_deviceId: number, _backup: LocalBackup) => false;

export const getBackups = async (_deviceId: number): Promise<LocalBackup[]> => [];

/** Ends when they are gone. */
export const deleteAllBackups = async (_deviceId: number) => true;
