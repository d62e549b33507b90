/*
 * Backs the screen that saves an automation under a name, as a backup or as a template depending
 * on the route's `type`. Both kinds take the same path: check the limit, run the save through
 * `awaitOperation`, then open a result screen. For an automation in the local installation, the
 * contents come from the store. For others, the request identifies the automation by its id and
 * carries no settings.
 */
import { useState } from 'react';
import { authAsync, authSelectors } from '../../../account';
import { ResponseCodes } from '../../../api/responseCodes';
import type { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import { isInLocalInstallation } from '../../automations/status/automationStatus.selectors';
import { backupConfigurationAsync } from '..';
import { dayInAppLanguage } from '../shared/dayInAppLanguage';
import { localBackupOf, settingsOf } from './automationContents';
import type { BackupConfigurationStackProps } from './routes';

/**
 * Compared with `>=` before saving: with 4 backups a fifth is still created, with 5 the next one
 * is refused.
 */
const MAX_BACKUPS = 5;
const MAX_TEMPLATES = 20;

export const useExecuteBackUpOrConfiguration = ({
  route,
  navigation,
}: BackupConfigurationStackProps<BackupConfigurationStackScreen.EXECUTE_BACKUP_OR_CONFIGURATION>) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { openErrorToast } = useHelperToast();
  const awaitOperation = useAwaitedOperation({ byCodeOnly: true });
  const { type, deviceId, impersonificationUser, backups = [] } = route.params;
  // `Date.now` is passed as the initialiser, so it runs once, on mount. The proposed name and a
  // local backup therefore share one moment, however long the user edits the name.
  const [moment] = useState(Date.now);
  const [name, setName] = useState(`${type === 'BACKUP' ? 'Backup' : 'Template'}_${dayInAppLanguage(moment)}`);
  const params = { deviceId, impersonificationUser };

  const tellLimit = (code?: number) => {
    const kind = t(`EXECUTE_BACKUP_OR_CONFIGURATION.TYPE_${type}`);
    openErrorToast(code, undefined, t('EXECUTE_BACKUP_OR_CONFIGURATION.ERROR_LENGTH', { type: kind }));
  };

  const saveBackup = async () => {
    // Checked when the save runs, not at render, so the choice follows the current store.
    if (isInLocalInstallation(getState(), deviceId)) {
      const backup = localBackupOf(getState(), deviceId, name, moment);
      return dispatch(installationsAsync.createLocalBackup({ deviceId, backup })).unwrap();
    }
    const payload = { Name: name, DeviceId: deviceId };
    const userId = impersonificationUser?.id;
    // `unwrap` turns a rejected thunk into a rejected promise. Without it, `awaitOperation` would
    // receive a resolved promise even after a failure.
    await dispatch(backupConfigurationAsync.exportAutomationBackup({ payload, userId })).unwrap();
  };

  const createBackup = () => {
    // Counts the backups that the route handed over, and a missing list counts as none.
    if (backups.length >= MAX_BACKUPS) return tellLimit();
    awaitOperation(saveBackup, () =>
      navigation.replace(MainStackScreen.RESULTS_STACK, { screen: ResultsStackScreen.EXECUTE_BACKUP_RESULT, params }),
    );
  };

  const templateRequest = () => {
    const named = { Name: name, Version: authSelectors.getTemplatesVersion(getState()) ?? '' };
    // Here `DeviceId` names the automation. The local request below uses `LocaldeviceId` instead
    // and has to bring the settings itself.
    if (!isInLocalInstallation(getState(), deviceId))
      return { payload: { ...named, DeviceId: deviceId }, onlyOnlineMode: true };
    const SettingsData = settingsOf(getState(), deviceId).map(({ regId, value }) => ({ RegId: regId, Value: value }));
    return { payload: { ...named, LocaldeviceId: deviceId, SettingsData }, onlyOnlineMode: false };
  };

  const saveTemplate = async () => {
    await dispatch(authAsync.createTemplate(templateRequest())).unwrap();
    // The store does not have the new template yet. The save counts as successful even if this fetch fails.
    await dispatch(authAsync.fetchAllTemplates());
  };

  const createTemplate = () => {
    // Read from the store at the press, so templates fetched since the last render count too.
    const templates = authSelectors.getTemplates(getState()) ?? [];
    if (templates.length >= MAX_TEMPLATES) return tellLimit(ResponseCodes.RESP_CODE_BAD_REQUEST);
    // Pushed, so this screen stays beneath the result, whereas the result of a backup replaces it.
    awaitOperation(saveTemplate, () =>
      navigation.push(MainStackScreen.RESULTS_STACK, { screen: ResultsStackScreen.CREATE_TEMPLATE_RESULT, params }),
    );
  };

  return { name, setName, create: type === 'BACKUP' ? createBackup : createTemplate };
};
