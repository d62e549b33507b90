/*
 * Runs fetch, check and download in this order as the work of a drawer. A failed fetch ends the
 * work with its own message. Otherwise one toast tells the outcome: from the completion callback
 * when there was a download, or from the check when none was needed or possible.
 */
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { firmwaresAsync } from '..';
import { useDrawerWork } from '../update/useDrawerWork';
import { FwCheckStatus, FwDownloadStatus } from './downloadStatus';
import { useFirmwaresDownload } from './useFirmwaresDownload';

/** Fetches the catalogue and downloads its files that are not on the phone, as soon as the drawer is shown. */
export const useDownloadOfMissingFiles = (closeDrawer: () => void) => {
  const dispatch = useThunkDispatch();
  const toasts = useHelperToast();
  const tellFailure = useTellFailure();

  // The callback uses `download` before its declaration is complete, which works because it runs
  // only after a download, when the constant has its value.
  const download = useFirmwaresDownload(() => {
    const status = download.firmwaresDownloadStatus();
    const hasFailed = status === FwDownloadStatus.DOWNLOAD_ERROR || status === FwDownloadStatus.DOWNLOAD_ABORTED;
    toasts.open({ type: hasFailed ? 'error' : 'success', title: download.getFwsDownloadStatusMessage() });
  });

  useDrawerWork(async () => {
    const fetched = await dispatch(firmwaresAsync.fetchFirmwaresList());
    if (!firmwaresAsync.fetchFirmwaresList.fulfilled.match(fetched)) return tellFailure(fetched.payload);

    const { upgradeAvailable, data } = await download.onCheckFirmwaresToDownload(fetched.payload);
    if (upgradeAvailable) return download.onFirmwaresDownload(data);
    // `upgradeAvailable` is false when nothing is missing and also when the check failed, so the
    // status decides on the kind of toast.
    const hasFailed = download.firmwaresCheckStatus() === FwCheckStatus.ERROR_DURING_CHECK;
    toasts.open({ type: hasFailed ? 'error' : 'success', title: download.getCheckFwsToDownloadStatusMessage() });
  }, closeDrawer);

  return download;
};
