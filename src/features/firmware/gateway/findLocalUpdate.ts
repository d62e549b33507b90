import type { AppStore } from '../../../app/store';
import { localAsync } from '../../../local/localLink';
import { getDownloadFileData } from '../firmwares.selectors';
import { findFilesOnPhone, modelIdToGwLocalStr } from '../firmwares.utils';

/** A device writes new firmware to the partition that is not in use. */
const otherPartition = (partition?: number) => ({ 1: 2, 2: 1 })[Number(partition)];

/**
 * Asks the device on whose access point the phone is for its version, and finds the files that it can take now. Throws
 * when the device does not tell its version.
 */
export const findLocalUpdate = async (
  modelId: number,
  { dispatch, getState }: Pick<AppStore, 'dispatch' | 'getState'>,
) => {
  const { fwVersion, partition } = await dispatch(localAsync.fetchDeviceInfo({ modelId })).unwrap();
  if (!fwVersion) throw new Error('The answer has no firmware version');
  const newest = getDownloadFileData(getState(), {
    device: modelIdToGwLocalStr(modelId),
    partition: otherPartition(partition),
  });
  return {
    fwVersion,
    /** The newest release in the catalogue. Its files may not be on the phone. */
    fwRelease: newest[0]?.fwRelease,
    downloadFileDataList: await findFilesOnPhone(newest),
  };
};
