/*
 * Starts the restore of a backup or the import of a template as soon as the screen mounts, and
 * follows the cloud task that results. The id of the started task goes to `follow`, and the
 * callback given to `useCloudTask` then decides where the user ends up: on a result screen, or
 * back on the previous one if the task was aborted. A failure on the way also leads to the result
 * screen, marked as an error.
 */
import { useEffect, useEffectEvent } from 'react';
import type { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import { routesToInstallation, useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { TaskState } from '../../../domain/enumerations/tasks';
import { technicianQiroKeyActions, technicianQiroKeyAsync } from '../../../local/qiroKey';
import { error } from '../../../platform/logger';
import { useLoader } from '../../../ui';
import { getInstallationOfAutomation } from '../../automations/status/automationStatus.selectors';
import { restoreBackup, restoreTemplate } from '../backupConfiguration.thunks';
import { useCloudTask } from '../shared/useCloudTask';
import { useStoppedToast } from '../shared/useStoppedToast';
import type { BackupConfigurationStackProps } from './routes';

export const useBackupConfigurationInProgress = ({
  route,
  navigation,
}: BackupConfigurationStackProps<BackupConfigurationStackScreen.BACKUP_CONFIGURATION_IN_PROGRESS>) => {
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const tellStopped = useStoppedToast();
  const rebuildStack = useRebuiltStack();
  const { type, id, deviceId, impersonificationUser } = route.params;
  const isBackup = type === 'RESTORE_BACKUP';

  // Replaces the progress screen instead of adding to it, because going back to it from the result
  // would make no sense once the task is over.
  const goToResult = (isError: boolean) => {
    const params = { deviceId, isError, impersonificationUser };
    navigation.replace(
      MainStackScreen.RESULTS_STACK,
      isBackup
        ? { screen: ResultsStackScreen.RESTORE_BACKUP_RESULT, params: { ...params, backupId: id } }
        : { screen: ResultsStackScreen.IMPORT_TEMPLATE_RESULT, params: { ...params, templateId: id } },
    );
  };

  const { follow, abort, ...task } = useCloudTask(deviceId, (status) => {
    // The screens with the settings may be open below: clear the old values in the store and fetch the new ones.
    dispatch(technicianQiroKeyActions.deleteAutomationParamsPerId(deviceId));
    // Not awaited, so the navigation below does not wait for the new settings.
    dispatch(technicianQiroKeyAsync.fetchAutomationSettings({ automationId: deviceId }));
    // ERROR gives `goToResult(true)` and a status other than ERROR or ABORTED gives
    // `goToResult(false)`.
    if (status !== TaskState.ABORTED) return goToResult(status === TaskState.ERROR);
    navigation.goBack();
    tellStopped(isBackup ? 'GLOBAL.RESTORE_STOPPED' : 'GLOBAL.IMPORT_STOPPED');
  });

  // The loader covers both the request and the call of `follow`. Only a backup is restored with
  // the `userId`; a template needs the `deviceId`, as it is not tied to an automation.
  const start = useEffectEvent(async () => {
    const userId = impersonificationUser?.id;
    setLoader(true);
    try {
      const started = await (isBackup
        ? dispatch(restoreBackup({ backupId: id, userId }))
        : dispatch(restoreTemplate({ deviceId, templateId: id }))
      ).unwrap();
      await follow(started.id, { userId, running: true });
    } catch (failure) {
      const functionName = isBackup ? 'restoreBackup' : 'restoreTemplate';
      error({ file: 'backup-configuration-in-progress', functionName, message: `Error on ${functionName}!` }, failure);
      goToResult(true);
    } finally {
      setLoader(false);
    }
  });
  // The empty dependency list keeps a new render from starting the restore a second time.
  useEffect(() => void start(), []);

  return {
    ...task,
    stop: () => {
      // Aborting takes the id of the installation's owner, not that of the impersonated user, and
      // without an owner nothing is sent.
      const ownerId = getInstallationOfAutomation(getState(), deviceId)?.userId;
      if (ownerId) abort(ownerId);
    },
    goToInstallation: () =>
      rebuildStack(
        routesToInstallation({ siteId: getInstallationOfAutomation(getState(), deviceId)?.id, impersonificationUser }),
      ),
  };
};
