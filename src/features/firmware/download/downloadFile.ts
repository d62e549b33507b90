/*
 * Downloads one firmware file, verifies it and then writes a small JSON file with details of the
 * release beside it. The order matters: the folder has to exist before the download, and the
 * details are written only once the file has passed its check.
 */
import type { DownloadFileData } from '../../../domain/records/firmware';
import { files } from '../../../platform/files';
import type { DownloadProgress } from '../../../platform/files.types';
import { writeFile } from '../../../platform/textFiles';
import { isOnPhone } from '../firmwares.utils';

const releaseInfoFileName = 'releaseInfo.json';
/**
 * In milliseconds; the step below is in percentage points.
 */
const PROGRESS_INTERVAL = 500;
const PROGRESS_STEP = 5;

/** Passes on only some of the progress events, and none when the length of the file is unknown. */
const sparingly = (onPercentage: (percentage: number) => void) => {
  let told = { at: 0, percentage: 0 };
  return ({ bytesWritten, contentLength }: DownloadProgress) => {
    const percentage = contentLength ? (bytesWritten / contentLength) * 100 : 0;
    // Both limits must be met. After a report at 20 %, 24 % two seconds later is dropped, and so
    // is 40 % after 200 ms.
    if (Date.now() - told.at < PROGRESS_INTERVAL || percentage - told.percentage < PROGRESS_STEP) return;
    told = { at: Date.now(), percentage };
    onPercentage(percentage);
  };
};

/** Throws unless the complete file is on the phone afterwards. */
export const downloadFile = async (
  file: DownloadFileData,
  signal: AbortSignal,
  onPercentage: (percentage: number) => void,
) => {
  await files.makeFolder(file.path);
  const result = await files.download({ ...file.downloadFileOptions, signal, onProgress: sparingly(onPercentage) });
  // Checked before the digest, so that an error status is reported as such and not as a wrong
  // digest.
  if (result.statusCode < 200 || result.statusCode > 299) throw new Error(`The status is ${result.statusCode}`);
  if (!(await isOnPhone(file))) throw new Error('The file has another digest than the catalogue gives');

  // `JSON.stringify` leaves out undefined fields, so a release without a date gives a file without
  // `date`.
  const data = JSON.stringify({ date: file.releaseDate, isTest: file.isTest, releaseNotes: file.fwReleaseNote });
  await writeFile({ path: `${file.path}/${releaseInfoFileName}`, data });
  return result;
};
