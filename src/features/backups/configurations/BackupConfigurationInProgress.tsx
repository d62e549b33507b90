/*
 * Shows the progress of a restore and lets the user stop it. The hook gets the route props and
 * returns the stage, the progress and the actions, while this component turns them into texts.
 * Stage and type are built into the translation keys, so a new value of either needs its own
 * texts.
 */
import { authSelectors } from '../../../account';
import type { BackupConfigurationStackScreen } from '../../../app/navigation/featureRoutes';
import { useAppSelector } from '../../../app/storeHooks';
import { useTranslation } from '../../../i18n/i18n';
import { automationNameOf } from '../automation.selectors';
import { TaskProgressScreen } from '../shared/TaskProgressScreen';
import type { BackupConfigurationStackProps } from './routes';
import { useBackupConfigurationInProgress } from './useBackupConfigurationInProgress';

/** Lets the cloud write a backup or a template to an automation, and shows the progress. */
export const BackupConfigurationInProgress = (
  props: BackupConfigurationStackProps<BackupConfigurationStackScreen.BACKUP_CONFIGURATION_IN_PROGRESS>,
) => {
  const { t } = useTranslation();
  const { type, id, deviceId } = props.route.params;
  const automationName = useAppSelector((state) => automationNameOf(state, deviceId));
  // Empty while the templates are not loaded or when none has this id.
  const templateName = useAppSelector(
    (state) => authSelectors.getTemplates(state)?.find((template) => template.id === id)?.name ?? '',
  );
  const { stage, progress, isAborting, isLongWait, stop, goToInstallation } = useBackupConfigurationInProgress(props);
  // Built on each render but passed on only during a long wait, when it offers a link to the
  // installation.
  const notice = {
    title: t('BACKUP_CONFIGURATION_IN_PROGRESS.MESSAGE_TITLE'),
    linkText: t('GATEWAY_ERROR_INIT_OR_CONNECTION.BUTTON'),
    onLinkPress: goToInstallation,
  };

  // Title and description follow the stage: PROGRESS, for instance, leads to keys under
  // BACKUP_CONFIGURATION_IN_PROGRESS. The text of the stop button is taken from those keys at
  // every stage.
  return (
    <TaskProgressScreen
      title={t(`BACKUP_CONFIGURATION_IN_${stage}.${type}_TITLE`)}
      description={t(`BACKUP_CONFIGURATION_IN_${stage}.${type}_DESCRIPTION`, { automationName, templateName })}
      progress={progress}
      notice={isLongWait ? notice : undefined}
      stopText={t(`BACKUP_CONFIGURATION_IN_PROGRESS.${type}_BUTTONTEXT`)}
      isAborting={isAborting}
      onStopPress={stop}
    />
  );
};
