/*
 * Picks one of three texts from two flags: a failed import, a successful import or a successful
 * export. A failure is shown by `OperationFailed`, a success by `SuccessPage`, and both get the
 * same button.
 */
import { useTranslation } from '../../i18n/i18n';
import type { ResultsStackProps } from '../navigation/routeParams';
import type { ResultsStackScreen } from '../navigation/routes';
import { OperationFailed } from './OperationFailed';
import { SuccessPage } from './SuccessPage';

/** The result page for an export or import of board users. Only an import can fail here. */
export const ExportBuListResult = ({
  route,
  navigation,
}: ResultsStackProps<ResultsStackScreen.EXPORT_IMPORT_BU_LIST_RESULT>) => {
  const { t } = useTranslation();
  const { isError, isImportResult } = route.params;
  // The button goes back instead of naming a target, so the page needs no automation in its
  // parameters.
  const button = {
    textButton: t('IMPORT_EXPORT_BU_LIST.EXPORT_BU_RESULT.GO_TO_TRANSMITTERSLIST'),
    onPress: navigation.goBack,
  };

  // `isError` is checked first, so after a failure `isImportResult` has no effect.
  return isError ? (
    <OperationFailed
      {...button}
      title={t('IMPORT_EXPORT_BU_LIST.IMPORT_BU_RESULT.ERROR.TITLE')}
      subtitle={t('IMPORT_EXPORT_BU_LIST.IMPORT_BU_RESULT.ERROR.SUBTITLE')}
    />
  ) : (
    <SuccessPage
      {...button}
      title={t(
        isImportResult
          ? 'IMPORT_EXPORT_BU_LIST.IMPORT_BU_RESULT.SUCCESS.TITLE'
          : 'IMPORT_EXPORT_BU_LIST.EXPORT_BU_RESULT.SUCCESS.TITLE',
      )}
      subtitle={t(
        isImportResult
          ? 'IMPORT_EXPORT_BU_LIST.IMPORT_BU_RESULT.SUCCESS.SUBTITLE'
          : 'IMPORT_EXPORT_BU_LIST.EXPORT_BU_RESULT.SUCCESS.SUBTITLE',
      )}
    />
  );
};
