import { installationsActions, installationsSelectors } from '../../domain/installations';
import { findInstallationByDeviceId } from '../../domain/installations/finders';
import type { LocalBackup } from '../../domain/records/backups';
import { type BackupFiles, backupFileName, backupFilesOf } from '../files/backupFiles';
import { type OperationContext, operationsOf, refuse } from '../operation';
import { boundToSession, inTurn } from '../session';
import { FILE } from './installationsOperation';
import { changeInventory, NOT_WRITTEN } from './localSiteInventory';

const operation = operationsOf(FILE);

/** Marks and saves the installation before its backup files change: without the mark, they would not be uploaded. */
const changeBackups = (
  deviceId: number,
  unbound: OperationContext,
  change: (files: BackupFiles) => Promise<boolean>,
  { addedId, removedId }: { addedId?: number; removedId?: number } = {},
) => {
  const context = boundToSession(unbound);
  const { dispatch, getState, extra } = context;
  const held = () => findInstallationByDeviceId(installationsSelectors.getInstallations(getState()), deviceId);

  return inTurn(context, async () => {
    const before = held() ?? refuse({ message: `No device with id ${deviceId}` });
    const listBackups = (edit: (ids: number[]) => number[]) =>
      changeInventory(before.id, deviceId, (listed) => ({ ...listed, backupIds: edit(listed.backupIds) }), context);

    dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId }));
    // The inventory must never name a backup without a file, even if the app is killed halfway. So a deleted backup
    // leaves the inventory before its file goes, and a new one enters it after its file is written.
    if (removedId !== undefined) listBackups((ids) => ids.filter((id) => id !== removedId));
    const marked = held();
    if (!((await extra.save()) && (await change(backupFilesOf(getState()))))) {
      if (held() === marked) dispatch(installationsActions.updateInstallation(before));
      refuse(NOT_WRITTEN);
    }
    if (addedId !== undefined) listBackups((ids) => [...ids, addedId]);
  });
};

export const createLocalBackup = operation(
  'installations/create-local-backup',
  'createLocalBackup',
  ({ deviceId, backup }: { deviceId: number; backup: LocalBackup }, context) =>
    changeBackups(deviceId, context, (files) => files.createBackupFile(deviceId, backup), { addedId: backup.id }),
);

export const renameLocalBackup = operation(
  'installations/rename-local-backup',
  'renameLocalBackup',
  ({ deviceId, backupId, name }: { deviceId: number; backupId: number; name: string }, context) =>
    changeBackups(deviceId, context, (files) => files.renameBackupName(backupId, name, deviceId)),
);

export const deleteLocalBackup = operation(
  'installations/delete-local-backup',
  'deleteLocalBackup',
  ({ deviceId, backupId }: { deviceId: number; backupId: number }, context) =>
    changeBackups(deviceId, context, (files) => files.deleteBackupFile(backupFileName(backupId), deviceId), {
      removedId: backupId,
    }),
);
