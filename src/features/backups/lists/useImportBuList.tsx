/*
 * Starts the import of a chosen list, after a warning if it is almost compatible. `start` depends
 * on `isLocalInstallation`: the cloud way just creates a task and passes its id to the progress
 * screen, while the on-site way opens a locked drawer and waits for its outcome. An abort on site
 * does not end the import by itself; `complete` still receives the outcome and decides what to
 * tell the user.
 */
import { ExportImportBUListStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen, ResultsStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { abortImportBuList } from '../../../devicelibs';
import { ExportedBuListCompatibility } from '../../../domain/enumerations/boardUsers';
import type { ExportedBuList } from '../../../domain/records/boardUsers';
import { useTranslation } from '../../../i18n/i18n';
import { installationsAsync } from '../../../operations/installations';
import { BOTTOM_SHEET_ID, COLORS, GenericDrawer, useBottomSheet } from '../../../ui';
import { useStoppedToast } from '../shared/useStoppedToast';
import { ImportLocalBuListDrawer, type ImportOutcome } from './ImportLocalBuListDrawer';
import type { ExportImportBUListStackProps } from './routes';

/** The returned function imports a list into the automation: through the QIRO KEY, or as a task of the cloud. */
export const useImportBuList = ({
  route,
  navigation,
}: ExportImportBUListStackProps<ExportImportBUListStackScreen.IMPORT_BU_LIST>) => {
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { open, close } = useBottomSheet();
  const { open: openToast, genericErrorToast, openErrorToast } = useHelperToast();
  const tellStopped = useStoppedToast();
  const awaitOperation = useAwaitedOperation({ byCodeOnly: true });
  const { device, impersonificationUser, isLocalInstallation } = route.params;

  const importInCloud = (buList: ExportedBuList) => {
    // Closes the warning drawer if the import was started from there.
    close();
    const request = { automationId: device.id, buList, isLocalInstallation: false, userId: impersonificationUser?.id };
    awaitOperation(dispatch(installationsAsync.importBoardusersList(request)), (id) => {
      // Without an id there is no task to follow, so the progress screen would have nothing to
      // show.
      if (!id) return genericErrorToast();
      // `navigate` keeps this screen below the progress screen, which goes back to it after a
      // stopped task. The new `id` comes after the spread, so it wins over one in the route's
      // params.
      navigation.navigate(ExportImportBUListStackScreen.IMPORT_BU_LIST_IN_PROGRESS, { ...route.params, buList, id });
    });
  };

  const importOnSite = (buList: ExportedBuList) => {
    // Belongs to this one import and is shared by `abort` and `complete` through their closures,
    // so a later import starts again with false.
    let isAbortRequested = false;
    const abort = () => {
      // Asks for the stop and closes the drawer at once. The message follows later, when
      // `complete` learns how the import really ended.
      abortImportBuList();
      isAbortRequested = true;
      close();
    };
    const complete = ({ success, error }: ImportOutcome) => {
      // `abort` has already closed the drawer, and another one may be open.
      if (!isAbortRequested) close();
      // The same failure reads differently: after an abort it is the expected stop, otherwise an
      // error with its code. An abort followed by `success: true` passes this line and is reported
      // as a success.
      if (!success) return isAbortRequested ? tellStopped('GLOBAL.IMPORT_STOPPED') : openErrorToast(error?.code);
      // After an abort that came too late, the user may be on another screen, which the result page would replace.
      if (!navigation.isFocused())
        return openToast({ type: 'success', title: 'IMPORT_EXPORT_BU_LIST.IMPORT_BU_RESULT.SUCCESS.TITLE' });
      navigation.replace(MainStackScreen.RESULTS_STACK, {
        screen: ResultsStackScreen.EXPORT_IMPORT_BU_LIST_RESULT,
        params: { isError: false, isImportResult: true },
      });
    };
    open({
      id: BOTTOM_SHEET_ID.LOCAL_IMPORT_BU_PROGRESS,
      locked: true,
      exclusive: true,
      content: (
        <ImportLocalBuListDrawer
          buList={buList}
          deviceId={device.id}
          onAbortPressed={abort}
          onImportCompleted={complete}
        />
      ),
    });
  };

  const start = isLocalInstallation ? importOnSite : importInCloud;

  return (buList: ExportedBuList) => {
    // ALMOST alone leads to the warning. Any other compatibility value starts the import at once,
    // with no further check here.
    if (buList.compatibility !== ExportedBuListCompatibility.ALMOST) return start(buList);
    open({
      content: (
        <GenericDrawer
          circleIcon={{ name: 'warning-icon', color: 'white', backgroundColor: COLORS.YELLOW_NORMAL }}
          title={t('IMPORT_EXPORT_BU_LIST.BU_LIST_ALMOST_COMPATIBLE')}
          description={t('IMPORT_EXPORT_BU_LIST.BU_LIST_ALMOST_COMPATIBLE_WARNING_DESCRIPTION')}
          leftButtonIcon="download"
          onButtonPress={() => start(buList)}
          onLinkPress={() => {
            // The link declines the import: it closes the warning and leaves the screen without
            // calling `start`.
            close();
            navigation.goBack();
          }}
        />
      ),
    });
  };
};
