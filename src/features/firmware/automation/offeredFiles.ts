/*
 * Decides by the start of a file's name which version of the board it is compared with: firmware
 * by its release, resources by the number in the name.
 */
import { AutomationFileType, FwStage } from '../../../domain/enumerations/firmware';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { compareVersions, isValidVersion } from '../compareVersions';

export type BoardVersions = { fwVersion?: string; langResVersion?: number; guiResVersion?: number };

const { FW_VERSION, LANG_RES_VERSION, GUI_RES_VERSION } = AutomationFileType;

/** The files that are newer than the board's versions. In the test stage older files are offered too. */
export const offeredFiles = (
  files: DownloadFileData[],
  { fwVersion, langResVersion, guiResVersion }: BoardVersions,
  stage: FwStage,
) => {
  const isTest = stage === FwStage.TEST;
  // With 0.0.0 as the installed version, a board whose version can't be read is offered any higher
  // readable release.
  const installed = isValidVersion(fwVersion) ? fwVersion : '0.0.0';

  return files.filter(({ filename, fwRelease }) => {
    // For `guires_v12.tar.gz` the part before the first dot ends in 12. Text that isn't a number
    // gives NaN, which is greater than nothing, so the file is dropped outside the test stage.
    const resourceNumber = (prefix: string) => Number(filename.split('.')[0].slice(prefix.length));
    if (filename.startsWith(FW_VERSION))
      return isValidVersion(fwRelease) && (isTest || compareVersions(fwRelease, installed) > 0);
    if (filename.startsWith(LANG_RES_VERSION))
      return isTest || resourceNumber(LANG_RES_VERSION) > (langResVersion ?? 0);
    if (filename.startsWith(GUI_RES_VERSION)) return isTest || resourceNumber(GUI_RES_VERSION) > (guiResVersion ?? 0);
    return true;
  });
};
