/*
 * Wraps the cloud calls for backups and templates as thunks. Each one awaits the API, passes the
 * reply through `accepted` and returns what its user needs: the list, the changed entry or the
 * task to follow. Where a `userId` is taken it is optional and goes to the API unchanged. The
 * delete and rename results are shaped for the slice, which updates its list from them without
 * fetching again.
 */
import { BACKUP_CONFIGURATION_ACTIONS } from '../../account/auth.actionTypes';
import { backupConfigurationApi } from '../../api';
import { accepted, operationsOf, refuse } from '../../operations/operation';

const operation = operationsOf('backup-configuration.thunks');

/** The customer on whose behalf a technician works */
type OfCustomer = { userId?: number };

/** A task without an identifier counts as refused, because the app could not follow it. */
const startedTask = ({ id }: { id?: number }) => (id ? { id } : refuse({ message: 'NO TASK ID' }));

/**
 * A reply without data becomes an empty list, so the slice can filter and loop over it without a
 * check.
 */
export const fetchBackups = operation(
  BACKUP_CONFIGURATION_ACTIONS.FETCH_BACKUPS,
  'fetchBackups',
  async ({ deviceId, userId }: { deviceId: number } & OfCustomer) =>
    accepted(await backupConfigurationApi.getBackups(deviceId, userId)).data ?? [],
);

export const exportAutomationBackup = operation(
  BACKUP_CONFIGURATION_ACTIONS.EXPORT_AUTOMATION_BACKUP,
  'exportAutomationBackup',
  async ({ payload, userId }: { payload: { Name: string; DeviceId: number } } & OfCustomer) =>
    accepted(await backupConfigurationApi.exportBackup(payload, userId)).data,
);

export const deleteBackup = operation(
  BACKUP_CONFIGURATION_ACTIONS.DELETE_BACKUP,
  'deleteBackup',
  async ({ backupId, userId }: { backupId: number } & OfCustomer) => {
    // The reply's data is not used, but the call still goes through `accepted` before the id is
    // returned as a success.
    accepted(await backupConfigurationApi.deleteBackup(backupId, userId));
    return backupId;
  },
);

export const renameBackup = operation(
  BACKUP_CONFIGURATION_ACTIONS.RENAME_BACKUPS,
  'renameBackup',
  async ({ backupId, payload, userId }: { backupId: number; payload: { Name: string } } & OfCustomer) => {
    accepted(await backupConfigurationApi.renameBackup(backupId, payload, userId));
    // Built from the request and not from the reply: the new name is the one that was sent, moved
    // from the API's `Name` to the `name` of the list entries.
    return { id: backupId, name: payload.Name };
  },
);

/**
 * Success here means that the cloud has started a task, not that the backup is restored. The
 * result holds only the task's id; a missing id or 0 goes to `refuse`.
 */
export const restoreBackup = operation(
  BACKUP_CONFIGURATION_ACTIONS.RESTORE_BACKUPS,
  'restoreBackup',
  async ({ backupId, userId }: { backupId: number } & OfCustomer) =>
    startedTask(accepted(await backupConfigurationApi.restoreBackup(backupId, userId)).data),
);

/**
 * Gives the same kind of result as restoreBackup, so a caller can follow both tasks alike. It
 * takes no `userId`.
 */
export const restoreTemplate = operation(
  BACKUP_CONFIGURATION_ACTIONS.RESTORE_TEMPLATE,
  'restoreTemplate',
  async (target: { deviceId: number; templateId: number }) =>
    startedTask(accepted(await backupConfigurationApi.restoreTemplate(target)).data),
);
