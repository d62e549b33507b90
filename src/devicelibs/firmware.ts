import { boardServices, type LibraryResult, type ProgressListener } from '../platform/boardServices';
import { keepAwake } from '../platform/keepAwake';
import type { EntryPanel, JNDefines } from './jn';
import { jnServices } from './jn/jnServices';
import { asAnswer, type Failure, failureOf } from './libraryAnswers';

/** A phone that falls asleep drops the link, and leaves the device with half a firmware. Never throws. */
const uploadAwake = async (
  upload: () => Promise<LibraryResult<unknown>>,
): Promise<{ success: true; data: true; errorCode?: undefined; errorMessage?: undefined } | Failure> => {
  // Both are started at once, so that an abort right after the start finds the upload running.
  const staysAwake = keepAwake.activate();
  try {
    const answer = await upload();
    return answer.Success ? { success: true, data: true } : failureOf(answer);
  } catch (thrown) {
    return { success: false, errorMessage: asAnswer(thrown).ErrorMessage };
  } finally {
    await staysAwake;
    await keepAwake.deactivate();
  }
};

/** Sends a firmware file to the selected board. Its current version may be empty. */
export const updatedFirmware = (path: string, currentVersion: string, onProgress: ProgressListener) =>
  uploadAwake(() => boardServices.doFwUpgrade(path, currentVersion, onProgress));

export const abortFwUpdate = () => boardServices.abortFwUpgrade();

let lastPanelJob: Promise<unknown> = Promise.resolve();

/** A cancelled upload waits for its last answer and then restarts the panel. The next job must not be under way yet. */
const afterLastPanelJob = <Result>(job: () => Promise<Result>) => {
  const result = lastPanelJob.then(job);
  lastPanelJob = result.catch(() => {});
  return result;
};

let panelUpload = { isAborted: false };

/** Sends a firmware file to the entry panel behind the KEY. A recovery has both modes set, an update neither. */
export const updatedFirmwareVyka = (
  entryPanel: EntryPanel,
  path: string,
  bootloaderMode: boolean,
  recoveryMode: boolean,
  onProgress: ProgressListener,
) => {
  const upload = { isAborted: false };
  panelUpload = upload;
  return afterLastPanelJob(() =>
    uploadAwake(async () => {
      if (upload.isAborted) return { Success: false };
      await jnServices.entryPanelFwUpdate(entryPanel, path, bootloaderMode, recoveryMode, onProgress);
      // This library tells every failure by rejecting.
      return { Success: true };
    }),
  );
};

/** False when an abort is pending already. */
export const abortFwUpdateVyka = () => {
  panelUpload.isAborted = true;
  return jnServices.abortEntryPanelFwUpdate();
};

/** Of the panel's main unit, unless another module is named. Rejects on failure. The version ends at " - ". */
export const getFwVersion = (deviceType?: JNDefines.ModularBusDevType) =>
  afterLastPanelJob(() => jnServices.entryPanelFwVersionGet(deviceType));
