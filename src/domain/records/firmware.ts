import type { VykaUpdateType, VykModuleType } from '../enumerations/accessControl';

export type FwReleaseFile = {
  url: string;
  /** Hexadecimal */
  md5: string;
  /** The HTTP headers for the download */
  headers?: Record<string, string>;
  /** Whether the phone has the complete file; absent until this was checked */
  downloaded?: boolean;
};

export type FwRelease = {
  fwReleaseVersion: string;
  fwReleaseDate?: string;
  fwIsTest?: boolean;
  /** By language, such as it-IT */
  fwReleaseNote?: Record<string, string>;
  fwReleaseFilesData?: FwReleaseFile[];
};

export type FwHwVersion = { name: string; fwReleases: FwRelease[] };

type FwDevice = { name: string; hwVersions: FwHwVersion[] };

export type FwCategory = { name: string; devices: FwDevice[] };

/** One file of the catalogue, and where it lies on the phone. */
export type DownloadFileData = {
  category: string;
  device: string;
  hwVersion: string;
  fwRelease: string;
  filename: string;
  /** The release's folder */
  path: string;
  isTest?: boolean;
  releaseDate?: string;
  fwReleaseNote?: Record<string, string>;
  downloadFileOptions: { fromUrl: string; toFile: string; headers?: Record<string, string> };
  md5: string;
  downloaded: boolean;
};

type FwAvailability = {
  availableUpdate?: boolean;
  canBeUpdated?: boolean;
  availableFWVersion?: string;
  deviceFWVersion?: string;
};

export type FwComponentVersion = FwAvailability & {
  /** One of `FwUpdateComponent` */
  component?: string;
  vykaUpdateTypeMap: [VykModuleType, VykaUpdateType];
};

/** The updates that the cloud offers for a device. */
export type FwUpdateAvailability = FwAvailability & { versions: FwComponentVersion[] };
