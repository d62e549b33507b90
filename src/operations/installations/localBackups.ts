import { installationsActions, installationsSelectors } from '../../domain/installations';
import { findInstallationByDeviceId } from '../../domain/installations/finders';
import type { LocalBackup } from '../../domain/records/backups';
import { type BackupFiles, backupFileName, backupFilesOf } from '../files/backupFiles';
import { type OperationContext, operationsOf, refuse } from '../operation';
import { boundToSession, inTurn } from '../session';
import { FILE } from './installationsOperation';

const operation = operationsOf(FILE);

/** The installation is marked and saved first: a file that changed without the mark would never reach the cloud. */
const changeBackups = (
  deviceId: number,
  unbound: OperationContext,
  change: (files: BackupFiles) => Promise<boolean>,
) => {
  const context = boundToSession(unbound);
  const { dispatch, getState, extra } = context;
  const held = () => findInstallationByDeviceId(installationsSelectors.getInstallations(getState()), deviceId);

  return inTurn(context, async () => {
    const before = held() ?? refuse({ message: `No device with id ${deviceId}` });
    dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId }));
    const marked = held();
    if ((await extra.save()) && (await change(backupFilesOf(getState())))) return;
    if (held() === marked) dispatch(installationsActions.updateInstallation(before));
    refuse({ message: 'ERROR ON WRITE BACKUP FILE' });
  });
};

export const createLocalBackup = operation(
  'installations/create-local-backup',
  'createLocalBackup',
  ({ deviceId, backup }: { deviceId: number; backup: LocalBackup }, context) =>
    changeBackups(deviceId, context, (files) => files.createBackupFile(deviceId, backup)),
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
    changeBackups(deviceId, context, (files) => files.deleteBackupFile(backupFileName(backupId), deviceId)),
);
