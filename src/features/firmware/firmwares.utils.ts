import type { DownloadFileData, FwCategory, FwRelease, FwReleaseFile } from '../../domain/records/firmware';
import { isSafeName } from '../../platform/filePaths';
import { debug, error } from '../../platform/logger';

/** Where the firmware files lie, within the folder that the phone gives the app. */
export const firmwaresRoothPath = 'DownloadedFirmwares';

type Place = Pick<DownloadFileData, 'category' | 'device' | 'hwVersion'>;

/** Nothing for a file that cannot be kept on the phone. */
const readFile = (place: Place, release: FwRelease, { url, md5, headers }: FwReleaseFile): DownloadFileData[] => {
  const log = { file: 'firmwares.utils', functionName: 'getDownloadFileDataList' };
  if (!url) {
    debug({ ...log, message: `error filename not found in url ${url}!` });
    return [];
  }

  const filename = url.slice(url.lastIndexOf('/') + 1);
  const folders = [place.category, place.device, place.hwVersion, release.fwReleaseVersion];
  const path = [firmwaresRoothPath, ...folders].join('/');
  // The names come from the cloud and become folders and files.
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
