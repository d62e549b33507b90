/*
 * Renames or deletes one backup or template and then returns to the list. Each request goes one of
 * three ways: templates through the account, backups of a local installation through its local
 * operations, and other backups through the cloud. Both actions share `finish`, which waits for
 * the change, hands the new list of backups to the previous screen and only then goes back with a
 * success toast.
 */
import { authAsync, authSelectors } from '../../../account';
import type { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { backupFilesOf } from '../../../operations/files/backupFiles';
import { installationsAsync } from '../../../operations/installations';
import type { Dispatched } from '../../../operations/operation';
import { isInLocalInstallation } from '../../automations/status/automationStatus.selectors';
import { backupConfigurationAsync, backupConfigurationSelectors } from '..';
import type { BackupConfigurationStackProps } from './routes';

export const useEditBackupConfiguration = ({
  route: { params },
  navigation,
}: BackupConfigurationStackProps<BackupConfigurationStackScreen.EDIT_BACKUP_CONFIGURATION>) => {
  const { dispatch, getState } = useAppStore();
  const { genericSuccessToast } = useHelperToast();
  const awaitOperation = useAwaitedOperation({ byCodeOnly: true });
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  // False for templates at all times, since their params name no automation.
  const isLocal = useAppSelector((state) => params.type === 'BACKUP' && isInLocalInstallation(state, params.deviceId));

  // Gives the list screen its new backups, reversed like the list it was opened with. It has to
  // run after the change, because it reads the stored files or the store again. Templates need
  // none of this, as their list is read from the store directly.
  const handBackBackups = async () => {
    if (params.type !== 'BACKUP') return;
    const backupsRemote = backupConfigurationSelectors.getBackupsList(getState());
    const stored = isLocal ? await backupFilesOf(getState()).getBackups(params.deviceId) : backupsRemote;
    params.onGoBackBackup([...stored].reverse());
  };

  // Takes a change that is already under way. If it fails, `unwrap` rejects and the hand-back is
  // skipped, so the list screen keeps what it had.
  const finish = (change: Dispatched) =>
    awaitOperation(
      () => change.unwrap().then(handBackBackups),
      () => {
        navigation.goBack();
        genericSuccessToast();
      },
    );

  // Read when the request is made, not when the screen renders, so that an update in between is
  // taken into account.
  const templatesVersion = () => authSelectors.getTemplatesVersion(getState()) ?? '';

  // The check of `type` has to come first, because only the params of a backup have `deviceId` and
  // `backup`.
  const rename = (name: string): Dispatched => {
    if (params.type === 'CONFIGURATION') {
      const payload = { Name: name, Version: templatesVersion() };
      return dispatch(authAsync.renameTemplate({ templateId: params.template.id, payload }));
    }
    const { deviceId, backup, impersonificationUser } = params;
    if (isLocal) return dispatch(installationsAsync.renameLocalBackup({ deviceId, backupId: backup.id, name }));
    const userId = impersonificationUser?.id;
    return dispatch(backupConfigurationAsync.renameBackup({ backupId: backup.id, payload: { Name: name }, userId }));
  };

  const remove = (): Dispatched => {
    if (params.type === 'CONFIGURATION') {
      return dispatch(authAsync.deleteTemplate({ templateId: params.template.id, version: templatesVersion() }));
    }
    const { deviceId, backup, impersonificationUser } = params;
    if (isLocal) return dispatch(installationsAsync.deleteLocalBackup({ deviceId, backupId: backup.id }));
    return dispatch(backupConfigurationAsync.deleteBackup({ backupId: backup.id, userId: impersonificationUser?.id }));
  };

  // Read from the store, because the template may have been uploaded since the screen opened.
  const isOfflineTemplate = useAppSelector(
    (state) =>
      params.type === 'CONFIGURATION' &&
      !!authSelectors
        .getTemplates(state)
        ?.some(({ id, createdOffline }) => id === params.template.id && createdOffline),
  );

  // Online, the buttons are never disabled by this flag. Offline, they stay usable for a backup of
  // a local installation and for a template created offline, while a cloud backup or an uploaded
  // template has to wait for a connection.
  return {
    onEditPress: (name: string) => finish(rename(name)),
    onDeletePress: () => finish(remove()),
    deleteOrEditButtonDisabled: isOffline && !isLocal && !isOfflineTemplate,
  };
};
