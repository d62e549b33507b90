import { MIN_FW_VER_FOR_AUTO_UNCLAIMED } from '../../../domain/enumerations/accessControl';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { compareVersions, releaseNumberOf } from '../../firmware/compareVersions';

const isTooOld = (version: string) => compareVersions(releaseNumberOf(version), MIN_FW_VER_FOR_AUTO_UNCLAIMED) < 0;

/** An access-control gateway can be taken from its owner only from a certain firmware on. */
export const firmwareGate = (fwVersion: string | undefined, [newest]: Pick<DownloadFileData, 'fwRelease'>[]) => ({
  registryFWVerNeedUpgrade: !!fwVersion && isTooOld(fwVersion),
  fwVerDownloadedIsAvailable: !!newest?.fwRelease && !isTooOld(newest.fwRelease),
});
