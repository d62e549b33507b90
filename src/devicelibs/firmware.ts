import { boardServices, type LibraryResult, type ProgressListener } from '../platform/boardServices';
import { keepAwake } from '../platform/keepAwake';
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
