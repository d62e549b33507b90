import type { RootState } from '../../../app/store';
import { installationsSelectors } from '../../../domain/installations';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { getDownloadFileData } from '../../firmware/firmwares.selectors';
import { getModelOfAutomation } from '../status/automationStatus.selectors';

const NO_FILES: DownloadFileData[] = [];

/** Undefined until the board's information is known: without it, a firmware file could be for other hardware. */
export const getHardwareVersion = (state: RootState, automationId: number) => {
  const info = installationsSelectors.getAdditionalAutomationInfo(state, automationId);
  return info?.hwVersion?.toString() ?? (info?.fwVersion ? '0' : undefined);
};

/** The files of the newest release for an automation's board, downloaded or not. */
export const getNewestFirmware = (state: RootState, automationId: number) => {
  const device = getModelOfAutomation(state, automationId)?.boardName;
  const hwVersion = getHardwareVersion(state, automationId);
  return device && hwVersion ? getDownloadFileData(state, { device, hwVersion }) : NO_FILES;
};
