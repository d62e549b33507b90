import { isFulfilled } from '@reduxjs/toolkit';
import { updatedFirmware } from '../../devicelibs';
import type { ProgressListener } from '../../platform/boardServices';
import type { StoreAccess } from '../operation';
import { isConnectedOnSite, NOT_CONNECTED_ON_SITE } from '../roadTo';
import { fetchAdditionalAutomationInfo } from './automations';

type FirmwareFile = { automationId: number; path: string; currentVersion: string };

const LONGEST_RESTART = 30_000;
const PAUSE = 2000;

/** After an update a board restarts, and does not answer for a moment. Until then, the store has its old versions. */
const readNewVersions = async (automationId: number, { dispatch, getState }: StoreAccess) => {
  const end = Date.now() + LONGEST_RESTART;
  while (isConnectedOnSite(getState(), automationId) && Date.now() < end) {
    if (isFulfilled(await dispatch(fetchAdditionalAutomationInfo(automationId)))) return;
    await new Promise((resolve) => setTimeout(resolve, PAUSE));
  }
};

/** Sends a firmware file to an automation's board, and waits for the board's restart. Never throws. */
export const updateBoardFirmware = async (
  { automationId, path, currentVersion }: FirmwareFile,
  onProgress: ProgressListener,
  store: StoreAccess,
) => {
  if (isConnectedOnSite(store.getState(), automationId)) {
    const outcome = await updatedFirmware(path, currentVersion, onProgress);
    if (outcome.success) await readNewVersions(automationId, store);
    return outcome;
  }
  const { message: errorMessage, code: errorCode } = NOT_CONNECTED_ON_SITE;
  return { success: false as const, errorMessage, errorCode };
};
