/*
 * Restores a backup or imports a template into an automation, from the list that the route brings.
 * The screen picks an entry with `setChosenId`, and `restore` then decides the way. For an
 * automation outside the local installation it only opens the progress screen with the entry's id.
 * For a local one it writes to the board, reads the settings back into the store, and then shows a
 * result screen or an error toast.
 */
import { useState } from 'react';
import { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsActions } from '../../../domain/installations';
import { isEqual } from '../../../domain/installations/installations.equality';
import type { ConfigurationTemplate, LocalBackup } from '../../../domain/records/backups';
import { technicianQiroKeyAsync } from '../../../local/qiroKey';
import { installationsAsync } from '../../../operations/installations';
import { isConnectedOnSite } from '../../../operations/roadTo';
import { useLoader } from '../../../ui';
import { isInLocalInstallation } from '../../automations/status/automationStatus.selectors';
import { isRequestFulfilled } from '../isRequestFulfilled';
import { settingsOf } from './automationContents';
import type { Backup, BackupConfigurationStackProps } from './routes';

/** How long the busy overlay may last while all board users and then all settings are written to the board */
const RESTORING_SECONDS = 600;

export const useRestoreBackupConfiguration = ({
  route: { params },
  navigation,
}: BackupConfigurationStackProps<BackupConfigurationStackScreen.RESTORE_BACKUP_CONFIGURATION>) => {
  const { dispatch, getState } = useAppStore();
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();
  // -1 means that nothing is chosen: `choices[-1]` is undefined, so `restore` returns at once.
  const [chosenPlace, setChosenPlace] = useState(-1);
  const { type, deviceId, impersonificationUser } = params;
  const automation = { deviceId, impersonificationUser };
  // Tests `params.type` rather than the destructured `type`, because only that narrows `params` to
  // the variant with `backups` or `templates`.
  const choices: (Backup | ConfigurationTemplate)[] = params.type === 'BACKUP' ? params.backups : params.templates;
  // Kept by index, because an upload may change a template's `id` in the route's params.
  const chosen: (typeof choices)[number] | undefined = choices[chosenPlace];
  // An undefined or unknown id gives -1 and so clears the choice. For ids 7, 9 and 12, choosing 9
  // stores index 1.
  const setChosenId = (chosenId?: number) => setChosenPlace(choices.findIndex(({ id }) => id === chosenId));

  const markEdited = () => dispatch(installationsActions.setEditedOfflineInLocalInstallation({ deviceId }));

  /**
   * Fetches the settings after a restore, because the next upload and the next backup take them from the store. Even
   * when the board has not answered, it may have taken some of them.
   */
  const readSettingsBack = async () => {
    if (!isConnectedOnSite(getState(), deviceId)) return;
    // Has to be taken before the fetch, which can replace these settings in the store.
    const before = settingsOf(getState(), deviceId);
    await dispatch(technicianQiroKeyAsync.fetchAutomationSettings({ automationId: deviceId }));
    // Marks the installation as edited only if a value differs. If a setting went from 0 to 1 it
    // is marked, but a failed write that changed nothing leaves the mark alone.
    if (!isEqual(before, settingsOf(getState(), deviceId))) markEdited();
  };

  const restoreToBoard = async (backup: LocalBackup) => {
    setLoader(true, RESTORING_SECONDS);
    // The outcome is not unwrapped, so a failure does not throw and the lines below still read the
    // settings back and remove the overlay. `localdeviceId` comes after the spread so that this
    // automation is the target, whatever id the backup holds.
    const outcome = await dispatch(installationsAsync.writeLocalBackup({ ...backup, localdeviceId: deviceId }));
    await readSettingsBack();
    setLoader(false);
    if (isRequestFulfilled(outcome)) {
      const result = { ...automation, backupId: backup.id };
      navigation.replace(MainStackScreen.RESULTS_STACK, {
        screen: ResultsStackScreen.RESTORE_BACKUP_RESULT,
        params: result,
      });
    } else {
      openErrorToast(
        undefined,
        undefined,
        'RESTORE_BACKUP_CONFIGURATION.BACKUP_ERROR',
        'RESTORE_BACKUP_CONFIGURATION.RESTORING_BACKUP_ERROR_DESCRIPTION',
      );
    }
  };

  // Takes the same steps as `restoreToBoard`, but writes settings only, so it sets no longer
  // duration for the overlay.
  const importToBoard = async ({ id, settingsData }: ConfigurationTemplate) => {
    setLoader(true);
    const outcome = await dispatch(
      installationsAsync.writeLocalSettings({ automationId: deviceId, settings: settingsData }),
    );
    await readSettingsBack();
    setLoader(false);
    if (isRequestFulfilled(outcome)) {
      const result = { ...automation, templateId: id };
      navigation.replace(MainStackScreen.RESULTS_STACK, {
        screen: ResultsStackScreen.IMPORT_TEMPLATE_RESULT,
        params: result,
      });
    } else {
      openErrorToast(
        undefined,
        undefined,
        'RESTORE_BACKUP_CONFIGURATION.TEMPLATE_ERROR',
        'RESTORE_BACKUP_CONFIGURATION.RESTORING_TEMPLATE_ERROR_DESCRIPTION',
      );
    }
  };

  const restore = () => {
    // Also covers an index that no longer points to an entry.
    if (!chosen) return;
    // Outside the local installation nothing is written from here: the next screen receives the
    // kind of task and the entry's id.
    if (!isInLocalInstallation(getState(), deviceId)) {
      navigation.replace(BackupConfigurationStackScreen.BACKUP_CONFIGURATION_IN_PROGRESS, {
        ...automation,
        type: type === 'BACKUP' ? 'RESTORE_BACKUP' : 'IMPORT_TEMPLATE',
        id: chosen.id,
      });
    } else if (type === 'BACKUP') restoreToBoard(chosen as LocalBackup);
    else importToBoard(chosen);
  };

  return { choices, chosen, setChosenId, restore };
};
