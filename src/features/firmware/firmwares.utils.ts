import { GatewayModelID } from '../../domain/enumerations/devices';
import { FirmwareGateway } from '../../domain/enumerations/firmware';
import type { DownloadFileData, FwCategory, FwRelease, FwReleaseFile } from '../../domain/records/firmware';
import { isSafeName } from '../../platform/filePaths';
import { files } from '../../platform/files';
import { debug, error } from '../../platform/logger';

const FILE = 'firmwares.utils';

/** The folder of the firmware files, relative to the app's own folder on the phone. */
export const firmwaresRoothPath = 'DownloadedFirmwares';

type Place = Pick<DownloadFileData, 'category' | 'device' | 'hwVersion'>;

/** What is needed to download a file. Empty for a file without an address or with an unsafe name. */
const readFile = (place: Place, release: FwRelease, { url, md5, headers }: FwReleaseFile): DownloadFileData[] => {
  const log = { file: FILE, functionName: 'getDownloadFileDataList' };
  if (!url) {
    debug({ ...log, message: `error filename not found in url ${url}!` });
    return [];
  }

  const filename = url.slice(url.lastIndexOf('/') + 1);
  const folders = [place.category, place.device, place.hwVersion, release.fwReleaseVersion];
  const path = [firmwaresRoothPath, ...folders].join('/');
  // The names come from the cloud and become a path on the phone: refuse unsafe ones.
  if (![...folders, filename].every(isSafeName)) {
    error({ ...log, message: `A file of ${path} is left out: its names make no safe path` });
    return [];
  }

  return [
    {
      ...place,
      fwRelease: release.fwReleaseVersion,
      filename,
      path,
      isTest: release.fwIsTest,
      releaseDate: release.fwReleaseDate,
      fwReleaseNote: release.fwReleaseNote,
      downloadFileOptions: { fromUrl: url, toFile: `${path}/${filename}`, headers },
      md5,
      downloaded: false,
    },
  ];
};

/** All files of the catalogue, in its order. */
export const getDownloadFileDataList = (categories: FwCategory[]) =>
  categories.flatMap((category) =>
    category.devices.flatMap((device) =>
      device.hwVersions.flatMap((hwVersion) => {
        const place = { category: category.name, device: device.name, hwVersion: hwVersion.name };
        return hwVersion.fwReleases.flatMap((release) =>
          (release.fwReleaseFilesData ?? []).flatMap((file) => readFile(place, release, file)),
        );
      }),
    ),
  );

/** Whether the file is on the phone and has the MD5 checksum of the catalogue. */
export const isOnPhone = async ({ filename, md5, downloadFileOptions: { toFile } }: DownloadFileData) => {
  const log = { file: FILE, functionName: 'checkFilesToDownload' };
  if (!(await files.exists(toFile))) {
    debug({ ...log, message: `File ${filename} doesn't exist and needs to be downloaded!` });
    return false;
  }
  const isWhole = (await files.md5(toFile)) === md5?.toLowerCase();
  if (isWhole) debug({ ...log, message: `File ${filename} is already been downloaded!` });
  else error({ ...log, message: `File ${filename} has wrong md5 and needs to be downloaded!` });
  return isWhole;
};

const LONGEST_TURN = 10;

/**
 * Checks which files are on the phone. Never throws: `result` is false when the list is empty or a file could not be
 * read. The files after that one are then unchecked.
 */
export const checkFilesToDownload = async (list: DownloadFileData[]) => {
  const data = list.map((file) => ({ ...file }));
  if (!data.length) return { result: false, data } as const;

  try {
    let turnStart = Date.now();
    for (const file of data) {
      // Some file operations of a phone resolve at once: awaiting them alone would block touches until the end.
      if (Date.now() - turnStart > LONGEST_TURN) {
        await new Promise((resolve) => setTimeout(resolve));
        turnStart = Date.now();
      }
      await files.makeFolder(file.path);
      file.downloaded = await isOnPhone(file);
    }
  } catch (failure) {
    error({ file: FILE, functionName: 'checkFilesToDownload', message: 'Error: ' }, failure);
    return { result: false, data } as const;
  }
  const dataForStore = data.map(({ downloadFileOptions, downloaded }) => ({
    url: downloadFileOptions.fromUrl,
    downloaded,
  }));
  return { result: true, data, dataForStore } as const;
};

/** Those of the files that are completely on the phone. Never throws. */
export const findFilesOnPhone = async (list: DownloadFileData[]) => {
  const { data } = await checkFilesToDownload(list);
  return data.filter(({ downloaded }) => downloaded);
};

const CATALOGUE_NAMES: [GatewayModelID, FirmwareGateway][] = [
  [GatewayModelID.QIROKEY_GATEWAY, FirmwareGateway.QIROKEYGW],
  [GatewayModelID.HYL, FirmwareGateway.HYLSH],
  [GatewayModelID.HYLDOVR7, FirmwareGateway.HYL],
  [GatewayModelID.VYKAC, FirmwareGateway.VYKAC],
  [GatewayModelID.VYKAC_US, FirmwareGateway.VYKACUS],
  [GatewayModelID.UNKNOWN, FirmwareGateway.QIROKEY],
];

/** The name of a gateway model in the catalogue. Empty for a model that the phone does not update. */
export const modelIdToGwLocalStr = (modelId?: number) => CATALOGUE_NAMES.find(([id]) => id === modelId)?.[1] ?? '';

export const gwLocalStrToModelId = (deviceName: string) =>
  CATALOGUE_NAMES.find(([, name]) => name === deviceName)?.[0] ?? GatewayModelID.UNKNOWN;
