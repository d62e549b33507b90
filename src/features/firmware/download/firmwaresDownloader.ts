/*
 * Brings the firmware files on the phone in line with the catalogue in the store. The usual path
 * is a check, whose list goes to the download, which fetches file after file and marks each in the
 * store. Every downloader has its own statuses and abort controller, but all of them share one
 * queue for writing. Progress leaves through `onProgress` as partial changes, and the outcome can
 * be read from the status functions afterwards.
 */
import type { AppStore } from '../../../app/store';
import type { DownloadFileData, FwCategory } from '../../../domain/records/firmware';
import { i18n } from '../../../i18n/i18n';
import { files } from '../../../platform/files';
import * as logger from '../../../platform/logger';
import { firmwaresActions, firmwaresSelectors } from '..';
import { releaseFilesOf } from '../firmwares.state';
import { checkFilesToDownload, firmwaresRoothPath, getDownloadFileDataList } from '../firmwares.utils';
import { downloadFile } from './downloadFile';
import { CHECK_TEXTS, DOWNLOAD_TEXTS, FirmwareLogLevel, FwCheckStatus, FwDownloadStatus } from './downloadStatus';

/**
 * The values before a download; their type also defines which fields a progress change may carry.
 */
export const NO_PROGRESS = {
  firmwareFileName: '',
  firmwareDownloadPercentage: 0,
  firmwaresToDownload: 0,
  firmwaresDownloaded: 0,
};

type Options = {
  logLevel?: FirmwareLogLevel;
  onProgress?: (change: Partial<typeof NO_PROGRESS>) => void;
  /**
   * Called after a download that failed or was stopped as well, when the status is final but the
   * flag for missing files is not yet updated.
   */
  onDownloadCompleted?: () => void;
};

const { ERROR, WARNING, INFO, DEBUG } = FirmwareLogLevel;
const LOGGERS = { [ERROR]: logger.error, [WARNING]: logger.warning, [INFO]: logger.info, [DEBUG]: logger.debug };

// Downloads and deletions wait for each other: a stopped download may still be writing when the next one starts.
let lastWriter: Promise<unknown> = Promise.resolve();
/**
 * Starts `write` once the previous writer has settled, and passes its result or failure on to the
 * caller.
 */
const inTurn = <Result>(write: () => Promise<Result>) => {
  const writing = lastWriter.then(write);
  // The queue goes on from a promise whose failure is swallowed. Otherwise one failed deletion
  // would keep every later `write` from running.
  lastWriter = writing.catch(() => {});
  return writing;
};

/** Downloads, checks and deletes the firmware files on the phone, and marks in the store which files are downloaded. */
export const createFirmwaresDownloader = (
  { dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>,
  { logLevel = WARNING, onProgress = () => {}, onDownloadCompleted }: Options = {},
) => {
  let downloadStatus = FwDownloadStatus.DONWLOAD_NOT_STARTED;
  let checkStatus = FwCheckStatus.CHECK_NOT_STARTED;
  let stop = new AbortController();

  const log = (level: FirmwareLogLevel, functionName: string, message: string, ...failure: unknown[]) => {
    // Levels are compared as numbers: a message is dropped when its level is above the chosen one.
    if (level <= logLevel) LOGGERS[level]({ file: 'use-firmwares-download', functionName, message }, ...failure);
  };
  // Reads the store at each call, as the catalogue can be replaced during the life of a
  // downloader.
  const catalogue = () => firmwaresSelectors.getFirmwaresCategories(getState());

  // Relies on the marks in the store and reads no files. A file without a mark counts as missing,
  // and an address that occurs twice counts as present when one of its entries is marked.
  const isAnyMissing = () => {
    const present = new Set(releaseFilesOf(catalogue()).flatMap(({ url, downloaded }) => (downloaded ? url : [])));
    return getDownloadFileDataList(catalogue()).some(
      ({ downloadFileOptions }) => !present.has(downloadFileOptions.fromUrl),
    );
  };

  // Updates marks, flag and counters from the files on the phone. When the check fails, the store
  // keeps what it had and the answer looks like "nothing to download", so callers must ask
  // `firmwaresCheckStatus` to tell the two apart.
  const onCheckFirmwaresToDownload = async (categories: FwCategory[] = catalogue()) => {
    const functionName = 'onCheckFirmwaresToDownload';
    const checked = await checkFilesToDownload(getDownloadFileDataList(categories));
    if (!checked.result) {
      log(ERROR, functionName, 'Error during checking files downloaded');
      checkStatus = FwCheckStatus.ERROR_DURING_CHECK;
      return { upgradeAvailable: false, data: [] };
    }

    // With 5 entries of which 2 are downloaded, `missing` is 3. The returned list still has all 5;
    // `onFirmwaresDownload` leaves out the 2.
    const missing = checked.data.filter(({ downloaded }) => !downloaded).length;
    const upgradeAvailable = missing > 0;
    log(DEBUG, functionName, upgradeAvailable ? 'need to download firmwares!' : 'no file to download!');
    checkStatus = upgradeAvailable ? FwCheckStatus.FILE_TO_DOWNLOAD : FwCheckStatus.NO_FILE_TO_DOWNLOAD;
    downloadStatus = FwDownloadStatus.DONWLOAD_NOT_STARTED;
    onProgress({ firmwaresToDownload: missing, firmwaresDownloaded: 0, firmwareDownloadPercentage: 0 });
    dispatch(firmwaresActions.setFirmwareDownloadedByUrls(checked.dataForStore));
    dispatch(firmwaresActions.setFWUpgradeAvailable(upgradeAvailable));
    return { upgradeAvailable, data: checked.data };
  };

  // Sets only the status of a running download itself. The final status is returned, and the
  // caller stores it.
  const downloadListOfFiles = async (list: DownloadFileData[], signal: AbortSignal) => {
    const functionName = 'downloadListOfFiles';
    const mark = ({ downloadFileOptions: { fromUrl } }: DownloadFileData, downloaded: boolean) =>
      dispatch(firmwaresActions.setFirmwareDownloadedByUrls([{ url: fromUrl, downloaded }]));
    const aborted = () => {
      log(DEBUG, functionName, 'Download aborted!');
      return FwDownloadStatus.DOWNLOAD_ABORTED;
    };
    const showPercentage = (percentage: number) => {
      log(DEBUG, 'downloadProgress', `firmwareDownloadPercentage: ${percentage.toFixed(2)}!`);
      onProgress({ firmwareDownloadPercentage: percentage });
    };

    // The total is set again because this list can differ from the missing files that the check
    // counted, for example with `downloadAll`.
    onProgress({ firmwaresToDownload: list.length, firmwaresDownloaded: 0 });
    if (!list.length) {
      log(DEBUG, functionName, 'no file to downloaded!');
      return FwDownloadStatus.NO_FILE_TO_DOWNLOAD;
    }

    downloadStatus = FwDownloadStatus.DOWNLOAD_IN_PROGRESS;
    for (const [done, file] of list.entries()) {
      onProgress({ firmwareFileName: file.filename, firmwareDownloadPercentage: 0 });
      // Ends the loop between two files, or before the first one when the stop came while the
      // download waited for its turn.
      if (signal.aborted) return aborted();
      try {
        const result = await downloadFile(file, signal, showPercentage);
        log(DEBUG, functionName, `File ${file.filename} downloaded! ${JSON.stringify(result)}`);
      } catch (failure) {
        // With `downloadAll` the file may carry a mark from before, which must not outlast a
        // failed attempt.
        mark(file, false);
        // Stopping a transfer ends up here as an exception too; only the signal tells it from a
        // real failure.
        if (signal.aborted) return aborted();
        log(ERROR, functionName, `File ${file.filename} not downloaded! `, failure);
        return FwDownloadStatus.DOWNLOAD_ERROR;
      }
      // Marked file by file, so those finished before a failure or a stop stay marked and are not
      // fetched again next time.
      mark(file, true);
      // `downloadFile` may hold back the last percentages, so 100 is set here. For the first file
      // `done` is 0, which gives a count of 1.
      onProgress({ firmwareDownloadPercentage: 100, firmwaresDownloaded: done + 1 });
    }
    return FwDownloadStatus.DOWNLOAD_COMPLETED;
  };

  /** Downloads one file after the other until one fails. Resolves with whether all were downloaded. */
  const onFirmwaresDownload = async (list: DownloadFileData[] = [], downloadAll = false) => {
    // An aborted controller cannot be used again, so each download gets a new one.
    stop = new AbortController();
    // Taken before the turn comes, so that a stop during the wait is noticed as well.
    const { signal } = stop;
    downloadStatus = FwDownloadStatus.DONWLOAD_NOT_STARTED;
    onProgress({ firmwareDownloadPercentage: 0 });
    // An empty list means the same as none: the whole catalogue is taken. Files marked as
    // downloaded are left out unless `downloadAll` is set.
    const wanted = (list.length ? list : getDownloadFileDataList(catalogue())).filter(
      ({ downloaded }) => downloadAll || !downloaded,
    );

    downloadStatus = await inTurn(() => downloadListOfFiles(wanted, signal));
    onDownloadCompleted?.();
    // The files have changed since the last check, so its result no longer holds.
    checkStatus = FwCheckStatus.CHECK_NOT_STARTED;
    // Worked out from the whole catalogue, as the list may have been only a part of it and a
    // download may have ended early.
    dispatch(firmwaresActions.setFWUpgradeAvailable(isAnyMissing()));
    return (
      downloadStatus === FwDownloadStatus.DOWNLOAD_COMPLETED || downloadStatus === FwDownloadStatus.NO_FILE_TO_DOWNLOAD
    );
  };

  // Only gives the signal. The promise of `onFirmwaresDownload` settles later, when the loop has
  // noticed it.
  const onStopFirmwaresDownload = () => {
    log(DEBUG, 'onStopFirmwaresDownload', 'abort request received!');
    stop.abort();
  };

  // Touches the files only. Marks and catalogue stay in the store, so the caller has to clear them
  // after `true` and check again after `false`.
  const onRemoveAllFirmwares = async () => {
    try {
      await inTurn(() => files.delete(firmwaresRoothPath));
      return true;
    } catch (failure) {
      log(ERROR, 'onRemoveAllFirmwares', 'Error: ', failure);
      return false;
    }
  };

  return {
    onCheckFirmwaresToDownload,
    onFirmwaresDownload,
    onStopFirmwaresDownload,
    onRemoveAllFirmwares,
    // Functions and not values, because the statuses change after this object has been created.
    firmwaresDownloadStatus: () => downloadStatus,
    firmwaresCheckStatus: () => checkStatus,
    // Translated when called, so the text fits the status of that moment.
    getFwsDownloadStatusMessage: () => i18n.t(DOWNLOAD_TEXTS[downloadStatus]),
    getCheckFwsToDownloadStatusMessage: () => i18n.t(CHECK_TEXTS[checkStatus]),
  };
};
