import { updatedFirmware } from '../../devicelibs';
import type { ProgressListener } from '../../platform/boardServices';
import type { StoreAccess } from '../operation';
import { isConnectedOnSite, NOT_CONNECTED_ON_SITE } from '../roadTo';

type FirmwareFile = { automationId: number; path: string; currentVersion: string };

/** Sends a firmware file to an automation's board. Never throws. */
export const updateBoardFirmware = async (
  { automationId, path, currentVersion }: FirmwareFile,
  onProgress: ProgressListener,
  { getState }: Pick<StoreAccess, 'getState'>,
) => {
  if (isConnectedOnSite(getState(), automationId)) return updatedFirmware(path, currentVersion, onProgress);
  const { message: errorMessage, code: errorCode } = NOT_CONNECTED_ON_SITE;
  return { success: false as const, errorMessage, errorCode };
};
