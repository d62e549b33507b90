import { MIN_FW_VER_FOR_AUTO_UNCLAIMED } from '../../../domain/enumerations/accessControl';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { compareVersions, releaseNumberOf } from '../../firmware/compareVersions';

const isTooOld = (version: string) => compareVersions(releaseNumberOf(version), MIN_FW_VER_FOR_AUTO_UNCLAIMED) < 0;

/** An access-control gateway can be taken over from its owner only with a certain firmware or a newer one. */
export const firmwareGate = (fwVersion: string | undefined, [newest]: Pick<DownloadFileData, 'fwRelease'>[]) => ({
  registryFWVerNeedUpgrade: !!fwVersion && isTooOld(fwVersion),
  fwVerDownloadedIsAvailable: !!newest?.fwRelease && !isTooOld(newest.fwRelease),
});
