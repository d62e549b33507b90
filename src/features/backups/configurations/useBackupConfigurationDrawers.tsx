/*
 * Opens the bottom sheets through which the user reaches the backups and templates of an
 * automation, and prepares the data that the next screen needs. An info drawer leads to an actions
 * drawer, whose entries read or fetch data, close the sheet and navigate into the stack; restoring
 * or importing with nothing to choose from leads to a drawer that offers to create something
 * instead. Failed reads end in an error toast and stop the navigation. State is read through
 * `getState` at the time of a press, so the steps see what earlier awaits have stored.
 */
import type { NavigatorScreenParams } from '@react-navigation/native';
import { authSelectors } from '../../../account';
import { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation, OnBehalf } from '../../../app/navigation/routeParams';
import { BottomTabStackScreen, MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { AutomationFeaturesEnum } from '../../../domain/enumerations/automations';
import { BOARD_READING_SECONDS } from '../../../domain/enumerations/boardUsers';
import { installationsSelectors } from '../../../domain/installations';
import { useTranslation } from '../../../i18n/i18n';
import { technicianQiroKeyAsync, technicianQiroKeySelectors } from '../../../local/qiroKey';
import { backupFilesOf } from '../../../operations/files/backupFiles';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { isConnectedOnSite } from '../../../operations/roadTo';
import { error } from '../../../platform/logger';
import { BOTTOM_SHEET_ID, GenericDrawer, useBottomSheet, useLoader } from '../../../ui';
import { useGetAvailableAutomationFeatures } from '../../automations/details/useGetAvailableAutomationFeatures';
import { isInLocalInstallation } from '../../automations/status/automationStatus.selectors';
import { backupConfigurationActions, backupConfigurationAsync } from '..';
import { settingsOf } from './automationContents';
import { ExecuteOrRestoreBackup } from './ExecuteOrRestoreBackup';
import { InfoBackupOrConfiguration } from './InfoBackupOrConfiguration';
import type { Backup, BackupConfigurationStackParams, BackupConfigurationStackParamsType } from './routes';
import { useMakeTemplatesCurrent } from './useMakeTemplatesCurrent';

const { EXECUTE_BACKUP_OR_CONFIGURATION, RESTORE_BACKUP_CONFIGURATION, SHOW_BACKUP_CONFIGURATION } =
  BackupConfigurationStackScreen;

/**
 * `name` serves twice: as the key of the bottom sheet's id and as the start of its translation
 * keys, as in `NO_BACKUP_FOUND.TITLE`.
 */
const NOTHING_FOUND = {
  BACKUP: { name: 'NO_BACKUP_FOUND', button: 'GLOBAL.EXECUTE_BACKUP' },
  CONFIGURATION: { name: 'NO_TEMPLATE_FOUND', button: 'GLOBAL.EXPORT_TEMPLATE' },
} as const;

type Options = OnBehalf & { deviceId: number; navigation: Pick<MainStackNavigation, 'navigate' | 'goBack'> };

/** The drawers that open the backups and the templates of an automation. */
export const useBackupConfigurationDrawers = ({ deviceId, navigation, impersonificationUser }: Options) => {
  const { t } = useTranslation();
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();
  const makeTemplatesCurrent = useMakeTemplatesCurrent();
  const { hasFeature } = useGetAvailableAutomationFeatures(deviceId);
  // The part of the params that the routes opened from here have in common.
  const automation = { deviceId, impersonificationUser };

  // Closes the sheet before navigating, so that it does not stay open over the new screen.
  const goTo = (route: NavigatorScreenParams<BackupConfigurationStackParams>) => {
    close();
    navigation.navigate(MainStackScreen.BACKUP_CONFIGURATION_STACK, route);
  };

  // The button calls functions that are declared further down. This works because they run on a
  // press, after the whole hook body has been evaluated. `executeBackup` gets no list here, so the
  // next screen receives `backups` as undefined.
  const openNoItemsFoundDrawer = (type: BackupConfigurationStackParamsType) => {
    const { name, button } = NOTHING_FOUND[type];
    open({
      id: BOTTOM_SHEET_ID[name],
      content: (
        <GenericDrawer
          hasBadge
          circleIcon={{ name: 'backup' }}
          title={t(`${name}.TITLE`)}
          description={t(`${name}.DESCRIPTION`)}
          buttonText={t(button)}
          onButtonPress={() => (type === 'BACKUP' ? executeBackup() : exportTemplate())}
          linkText={t('GLOBAL.ASSISTANCE')}
          onLinkPress={() => {
            close();
            navigation.navigate(MainStackScreen.BOTTOM_TAB_STACK, { screen: BottomTabStackScreen.SUPPORT });
          }}
        />
      ),
    });
  };

  // Fetches the backups from the cloud. A failure is logged and shown as a toast and gives
  // undefined, which the caller must keep apart from an empty list, the answer for an automation
  // without backups.
  const getRemoteData = async () => {
    setLoader(true);
    const outcome = await dispatch(
      backupConfigurationAsync.fetchBackups({ deviceId, userId: impersonificationUser?.id }),
    );
    setLoader(false);
    if (backupConfigurationAsync.fetchBackups.fulfilled.match(outcome)) return outcome.payload;
    const log = { file: 'use-backup-configuration-drawers', functionName: 'getRemoteData' };
    error({ ...log, message: 'Error on fetchBackups!' }, outcome.payload);
    openErrorToast(outcome.payload?.code);
    return undefined;
  };

  // Reads the settings and the board users from the board, each only if the automation has the
  // feature. The requests run one after the other, and `unwrap` throws on the first failure, so
  // the remaining ones are skipped, the toast appears and the result is false. The loader is
  // removed in either case.
  const readFromBoard = async () => {
    setLoader(true, BOARD_READING_SECONDS);
    try {
      if (hasFeature(AutomationFeaturesEnum.SETTINGS)) {
        await dispatch(technicianQiroKeyAsync.fetchAutomationSettings({ automationId: deviceId })).unwrap();
      }
      if (hasFeature(AutomationFeaturesEnum.BOARDUSERS)) {
        // Taken from the store before the two requests below, so `getBoardusers` receives the list
        // as it was known until now.
        const data = installationsSelectors.getTransmitters(getState(), deviceId);
        await dispatch(installationsAsync.fetchTransmitterInfo(deviceId)).unwrap();
        await dispatch(installationsAsync.getBoardusers({ automationId: deviceId, data })).unwrap();
      }
      return true;
    } catch (failure) {
      const { code, message } = failure as ThunkError;
      openErrorToast(code, message);
      return false;
    } finally {
      setLoader(false);
    }
  };

  /**
   * Whether the store has the board's data. Restoring a backup with a list of board users that was never read would
   * delete the others on the board.
   */
  const hasBeenRead = () => {
    // For the board users, either a stored version or a board that reports none in use is enough.
    // With both features, 40 settings, no version and `used` 0 the result is true; with `used` 3
    // it is false, and so it is with no settings at all. A feature that the automation lacks is
    // not asked for.
    const state = getState();
    const hasBoardUsers =
      installationsSelectors.getTransmittersVersion(state, deviceId) !== undefined ||
      installationsSelectors.getTransmitterInfo(state, deviceId)?.used === 0;
    return (
      (settingsOf(state, deviceId).length > 0 || !hasFeature(AutomationFeaturesEnum.SETTINGS)) &&
      (hasBoardUsers || !hasFeature(AutomationFeaturesEnum.BOARDUSERS))
    );
  };

  /** Whether the store has the data for a backup, which is fetched first if possible. The cloud uses its own data. */
  const readContents = async () => {
    // Outside a local installation the result is true even if fetching the settings fails, and
    // they are fetched only when the store has none.
    const state = getState();
    if (!isInLocalInstallation(state, deviceId)) {
      if (!technicianQiroKeySelectors.getAutomationParamsSettings(state, deviceId).length) {
        await dispatch(technicianQiroKeyAsync.fetchAutomationSettings({ automationId: deviceId }));
      }
      return true;
    }
    // A connected board is read again even if the store already has its data, so that the backup
    // holds the present values. Without a connection, or in read-only mode, data from an earlier
    // read has to do.
    if (isConnectedOnSite(state, deviceId) && !installationsSelectors.isReadOnlyMode(state)) return readFromBoard();
    if (hasBeenRead()) return true;
    openErrorToast(undefined, undefined, undefined, 'EXECUTE_BACKUP_OR_CONFIGURATION.NOT_READ');
    return false;
  };

  // Prepares a backup and opens the screen that asks for its name. The safety inputs are fetched
  // only when the automation has the feature and the store has none, and a failure there does not
  // stop the backup. When `readContents` gives false, the user has already seen a toast, so
  // nothing more is said here.
  const executeBackup = async (backups?: Backup[]) => {
    close();
    const hasSafetyInputs = hasFeature(AutomationFeaturesEnum.SAFETY_INPUTS);
    if (hasSafetyInputs && !installationsSelectors.getAutomationSafetyInputs(getState(), deviceId)?.length) {
      await dispatch(installationsAsync.fetchAutomationSafetyInputs(deviceId));
    }
    if (!(await readContents())) return;
    goTo({ screen: EXECUTE_BACKUP_OR_CONFIGURATION, params: { ...automation, type: 'BACKUP', backups } });
  };

  const openActionsBackupDrawer = async () => {
    // Local installations keep their backups in files, others in the cloud. Only the cloud request
    // can give undefined here through its own error handling.
    const read: Backup[] | undefined = isInLocalInstallation(getState(), deviceId)
      ? await backupFilesOf(getState()).getBackups(deviceId)
      : await getRemoteData();
    // Copied first, because `reverse` changes an array in place and this one belongs to whoever
    // supplied it. Entries stored as 1, 2, 3 are shown as 3, 2, 1, and undefined stays undefined.
    const backups = read && [...read].reverse();
    const params = { ...automation, type: 'BACKUP' } as const;
    /** Backups that could not be fetched are not none: the press fetches them again. */
    const withBackups = (show: (backups: Backup[]) => void) => () =>
      backups ? show(backups) : openActionsBackupDrawer();

    open({
      id: BOTTOM_SHEET_ID.EXECUTE_OR_RESTORE_BACKUP,
      content: (
        <ExecuteOrRestoreBackup
          type="BACKUP"
          isReadOnlyMode={installationsSelectors.isReadOnlyMode(getState())}
          onInfoPress={openInfoBackupDrawer}
          onExecutePress={() => executeBackup(backups)}
          onShowBackupsPress={withBackups((backups) =>
            goTo({ screen: SHOW_BACKUP_CONFIGURATION, params: { ...params, backups } }),
          )}
          onRestorePress={withBackups((backups) =>
            backups.length
              ? goTo({ screen: RESTORE_BACKUP_CONFIGURATION, params: { ...params, backups } })
              : openNoItemsFoundDrawer('BACKUP'),
          )}
        />
      ),
    });
  };

  /** Offline, the templates in the store have to do. */
  const hasTemplates = async () => settingsSelectors.isOffline(getState()) || makeTemplatesCurrent();

  // Makes sure of the templates, then fetches the automation's settings anew, even if the store
  // has some, and opens the screen that asks for a name. If the settings cannot be fetched, it
  // shows a toast and leaves the current screen instead.
  const exportTemplate = async () => {
    close();
    if (!(await hasTemplates())) return;
    setLoader(true);
    const outcome = await dispatch(technicianQiroKeyAsync.fetchAutomationSettings({ automationId: deviceId }));
    setLoader(false);
    if (technicianQiroKeyAsync.fetchAutomationSettings.rejected.match(outcome)) {
      openErrorToast(outcome.payload?.code);
      navigation.goBack();
    } else goTo({ screen: EXECUTE_BACKUP_OR_CONFIGURATION, params: { ...automation, type: 'CONFIGURATION' } });
  };

  // Opens the import screen with the templates that fit this automation. The sheet stays open
  // while they are loaded: `goTo` closes it, or the drawer for no templates takes over.
  const importTemplate = async () => {
    if (!(await hasTemplates())) return;
    const boardName = installationsSelectors.getBoardNameOfDevice(getState(), deviceId);
    // Only templates made for the same board can be chosen. With stored templates for boards A, A
    // and B and an automation with board A, two are offered.
    const templates = authSelectors.getTemplates(getState())?.filter(({ bvqClassName }) => bvqClassName === boardName);
    if (templates?.length) {
      const params = { ...automation, type: 'CONFIGURATION', templates } as const;
      return goTo({ screen: RESTORE_BACKUP_CONFIGURATION, params });
    }
    // Offline, there may be templates that the phone has never received.
    if (await makeTemplatesCurrent()) openNoItemsFoundDrawer('CONFIGURATION');
  };

  // The info press is wrapped in a function of its own, so that an argument of the press cannot
  // arrive as `afterDismiss`.
  const openActionsConfigDrawer = () =>
    open({
      id: BOTTOM_SHEET_ID.EXECUTE_OR_RESTORE_BACKUP,
      content: (
        <ExecuteOrRestoreBackup
          type="CONFIGURATION"
          isReadOnlyMode={installationsSelectors.isReadOnlyMode(getState())}
          onInfoPress={() => openInfoConfigDrawer()}
          onExecutePress={exportTemplate}
          onRestorePress={importTemplate}
        />
      ),
    });

  // Both the button and the link lead on to the actions drawer; the link first stores that the
  // explanation is no longer wanted.
  const openInfoBackupDrawer = () => {
    const dontShowAgain = () => {
      dispatch(backupConfigurationActions.setShowBackUpInfo(false));
      openActionsBackupDrawer();
    };
    open({
      id: BOTTOM_SHEET_ID.INFO_BACKUP,
      content: (
        <InfoBackupOrConfiguration type="BACKUP" onPress={openActionsBackupDrawer} onLinkPress={dontShowAgain} />
      ),
    });
  };

  /** `afterDismiss` runs only when the user chooses not to see the drawer again. */
  const openInfoConfigDrawer = (afterDismiss?: () => void) => {
    // Unlike the link for backups, this one does not open the actions drawer. It stores the
    // choice, lets the caller act and then closes the sheet.
    const dontShowAgain = () => {
      dispatch(backupConfigurationActions.setShowConfigurationInfo(false));
      afterDismiss?.();
      close();
    };
    open({
      id: BOTTOM_SHEET_ID.INFO_BACKUP,
      content: (
        <InfoBackupOrConfiguration type="CONFIGURATION" onPress={openActionsConfigDrawer} onLinkPress={dontShowAgain} />
      ),
    });
  };

  return {
    openActionsBackupDrawer,
    openActionsConfigDrawer,
    openInfoBackupDrawer,
    openInfoConfigDrawer,
    openNoItemsFoundDrawer,
  };
};
