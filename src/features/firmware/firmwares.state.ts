import { FwStage } from '../../domain/enumerations/firmware';
import type { OperationState } from '../../domain/installations/installations.state';
import type { FwCategory } from '../../domain/records/firmware';

type FirmwaresState = OperationState & {
  /** The cloud's catalogue */
  fwCategories: FwCategory[];
  /** Whether files of the catalogue are missing on the phone */
  upgradeAvailable: boolean;
  /** Whether the phone is sending firmware to a device */
  isFwAutomationInPrograss: boolean;
  stage: FwStage;
  /** When the catalogue was last fetched */
  lastDateCheck?: string;
};

export const initialState: FirmwaresState = {
  loader: false,
  fwCategories: [],
  upgradeAvailable: false,
  isFwAutomationInPrograss: false,
  stage: FwStage.PROD,
};

export const releaseFilesOf = (categories: FwCategory[]) =>
  categories
    .flatMap(({ devices }) => devices)
    .flatMap(({ hwVersions }) => hwVersions)
    .flatMap(({ fwReleases }) => fwReleases)
    .flatMap(({ fwReleaseFilesData }) => fwReleaseFilesData ?? []);
