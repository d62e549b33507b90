import { boardServices, type LibraryResult, type ProgressListener } from '../platform/boardServices';
import { keepAwake } from '../platform/keepAwake';
import type { EntryPanel, JNDefines } from './jn';
import { jnServices } from './jn/jnServices';
import { asAnswer, type Failure, failureOf } from './libraryAnswers';

/**
 * Keeps the phone awake: in standby it would drop the connection and leave the device with half a firmware. Never
 * throws.
 */
const uploadAwake = async (
  upload: () => Promise<LibraryResult<unknown>>,
): Promise<{ success: true; data: true; errorCode?: undefined; errorMessage?: undefined } | Failure> => {
  // `upload` starts without waiting for `keepAwake`, so that an abort right after the start finds it running.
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

/** Sends a firmware file to the selected board. `currentVersion` may be empty. */
export const updatedFirmware = (path: string, currentVersion: string, onProgress: ProgressListener) =>
  uploadAwake(() => boardServices.doFwUpgrade(path, currentVersion, onProgress));

export const abortFwUpdate = () => boardServices.abortFwUpgrade();

let lastPanelJob: Promise<unknown> = Promise.resolve();

/**
 * After an abort, the upload waits for its last answer and then restarts the panel. The next job has to wait for both.
 */
const afterLastPanelJob = <Result>(job: () => Promise<Result>) => {
  const result = lastPanelJob.then(job);
  lastPanelJob = result.catch(() => {});
  return result;
};

let panelUpload = { isAborted: false };

/** Sends a firmware file to the entry panel behind the KEY. A recovery sets both modes, a normal update neither. */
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
      // `entryPanelFwUpdate` rejects on every failure.
      return { Success: true };
    }),
  );
};

/** False when an abort was already requested. */
export const abortFwUpdateVyka = () => {
  panelUpload.isAborted = true;
  return jnServices.abortEntryPanelFwUpdate();
};

/** The version of the main unit, or of the given module, followed by " - " and further text. Rejects on failure. */
export const getFwVersion = (deviceType?: JNDefines.ModularBusDevType) =>
  afterLastPanelJob(() => jnServices.entryPanelFwVersionGet(deviceType));
