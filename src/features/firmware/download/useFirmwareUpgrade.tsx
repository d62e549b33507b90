/*
 * Supplies the actions of the firmware screen: switching the stage, opening the download drawer
 * and deleting all files after a confirmation. The drawers get their callbacks from here, and the
 * screen sees the results through the store.
 */
import { useRef } from 'react';
import { useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { FwStage } from '../../../domain/enumerations/firmware';
import { BOTTOM_SHEET_ID, useBottomSheet, useLoader } from '../../../ui';
import { firmwaresActions, firmwaresSelectors } from '..';
import { DeleteDrawerFiles } from './DeleteDrawerFiles';
import { DownloadDrawerFiles } from './DownloadDrawerFiles';
import { useFirmwaresDownload } from './useFirmwaresDownload';

const PRESSES_TO_SWITCH_STAGE = 10;

export const useFirmwareUpgrade = () => {
  const { dispatch, getState } = useAppStore();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const { genericErrorToast } = useHelperToast();
  const { onRemoveAllFirmwares, onCheckFirmwaresToDownload } = useFirmwaresDownload();
  // A ref, so that counting a press does not render the screen again.
  const titlePresses = useRef(0);

  /** Pressing the title several times switches to the test stage, whose releases are still being tested, and back. */
  const countTitlePress = () => {
    // Counts from 1 to 9 and then returns to 0, so the tenth press switches the stage and the next
    // round begins at once.
    titlePresses.current = (titlePresses.current + 1) % PRESSES_TO_SWITCH_STAGE;
    if (titlePresses.current) return;
    const isTest = firmwaresSelectors.getFwStage(getState()) === FwStage.TEST;
    dispatch(firmwaresActions.setFwStage(isTest ? FwStage.PROD : FwStage.TEST));
  };

  // A failed deletion is reported as `false` and not thrown, so the loader is hidden and the
  // drawer closed in that case too.
  const deleteAll = async () => {
    setLoader(true);
    // The catalogue is emptied only when the files are gone. After a failure it stays, and the new
    // check corrects its marks.
    if (await onRemoveAllFirmwares()) dispatch(firmwaresActions.clearFetchFirmwaresList());
    else {
      genericErrorToast();
      // Some of the files may have been deleted before the failure.
      await onCheckFirmwaresToDownload();
    }
    setLoader(false);
    close();
  };

  return {
    countTitlePress,
    download: () =>
      open({
        id: BOTTOM_SHEET_ID.DOWNLOAD_FIRMWARES_FILES,
        locked: true,
        exclusive: true,
        content: <DownloadDrawerFiles onClose={close} />,
      }),
    offerDeletion: () =>
      open({
        id: BOTTOM_SHEET_ID.DELETE_FIRMWARES_FILES,
        content: <DeleteDrawerFiles onConfirm={deleteAll} onCancel={close} />,
      }),
  };
};
