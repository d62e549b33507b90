/*
 * Presents the state of a running import: `useImportBuListInProgress` supplies the stage, the
 * progress and the handlers, and this component maps them to texts for `TaskProgressScreen`.
 */
import type { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { useTranslation } from '../../../i18n/i18n';
import { TaskProgressScreen } from '../shared/TaskProgressScreen';
import type { ExportImportBUListStackProps } from './routes';
import { useImportBuListInProgress } from './useImportBuListInProgress';

/**
 * Prefix of the translation keys, completed by the stage: `PROGRESS` gives
 * `IMPORT_EXPORT_BU_LIST.IMPORT_BU_IN_PROGRESS.TITLE`. Each stage therefore needs a title and a
 * description under its own key.
 */
const TEXTS = 'IMPORT_EXPORT_BU_LIST.IMPORT_BU_IN';

/** Shows the progress while the cloud imports a list. */
export const ImportBuListInProgress = (
  props: ExportImportBUListStackProps<ExportImportBUListStackScreen.IMPORT_BU_LIST_IN_PROGRESS>,
) => {
  const { t } = useTranslation();
  const { stage, progress, isAborting, isLongWait, stop, goToAutomation } = useImportBuListInProgress(props);
  // Built on each render but shown only during a long wait. Its link calls `goToAutomation`, not
  // `stop`.
  const notice = {
    title: t(`${TEXTS}_PROGRESS.MESSAGE_TITLE`),
    linkText: t(`${TEXTS}_PROGRESS.RUN_IN_BACKGROUND_AND_GOTO_AUTOMATION`),
    onLinkPress: goToAutomation,
  };

  return (
    <TaskProgressScreen
      title={t(`${TEXTS}_${stage}.TITLE`)}
      description={t(`${TEXTS}_${stage}.DESCRIPTION`, { automationName: props.route.params.device.name })}
      progress={progress}
      notice={isLongWait ? notice : undefined}
      stopText={t(`${TEXTS}_PROGRESS.BUTTONTEXT`)}
      isAborting={isAborting}
      onStopPress={stop}
    />
  );
};
