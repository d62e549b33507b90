/*
 * Measures how long the firmware check blocks the event loop when nothing is left to download. It
 * first writes every file of a made-up catalogue to the place where the downloader looks for it,
 * then runs the check several times and takes the median of the longest blocks. The preparation
 * stays outside the measured time.
 */
import { createStore } from '../../src/app/store';
import type { FwCategory } from '../../src/domain/records/firmware';
import { firmwaresAsync } from '../../src/features/firmware';
import { createFirmwaresDownloader } from '../../src/features/firmware/download/firmwaresDownloader';
import { getDownloadFileDataList } from '../../src/features/firmware/firmwares.utils';
import { files } from '../../src/platform/files';
import { longestBlockDuring, median } from './times';

const RUNS = 5;
const CONTENT = new Uint8Array(100_000);

const times = <Item>(count: number, create: (index: number) => Item) =>
  Array.from({ length: count }, (_, index) => create(index));

/** 25 boards with four releases of five files */
const catalogueOf = (md5: string): FwCategory[] => {
  // Board, release and file number together make each URL different: 25 × 4 × 5 = 500.
  const release = (board: number, minor: number) => ({
    fwReleaseVersion: `1.${minor}.0`,
    fwReleaseFilesData: times(5, (file) => ({ url: `https://files.example/${board}/${minor}/FW_${file}.bin`, md5 })),
  });
  const devices = times(25, (board) => ({
    name: `BOARD${board}`,
    hwVersions: [{ name: '0', fwReleases: times(4, (minor) => release(board, minor)) }],
  }));
  return [{ name: 'automations', devices }];
};

/** The longest time that a press waits while the check after a login reads 500 files that are all on the phone. */
export const measureFirmwareCheck = async () => {
  const { store } = createStore();
  await files.write('sample', CONTENT);
  // All files have the same content, so the checksum of one sample holds for the whole catalogue.
  const catalogue = catalogueOf(await files.md5('sample'));
  for (const { path, downloadFileOptions } of getDownloadFileDataList(catalogue)) {
    await files.makeFolder(path);
    await files.write(downloadFileOptions.toFile, CONTENT);
  }

  const check = async () => {
    // Puts the catalogue into the store as a finished request would, without a network call.
    store.dispatch({ type: firmwaresAsync.fetchFirmwaresList.fulfilled.type, payload: catalogue });
    const { data } = await createFirmwaresDownloader(store).onCheckFirmwaresToDownload(catalogue);
    // A check that misses files would do less work and give a figure that can't be compared.
    if (data.filter(({ downloaded }) => downloaded).length !== 500) throw new Error('The check did not find all files');
  };
  const blocks: number[] = [];
  // One run after the other, since overlapping runs would add to each other's blocks.
  for (let run = 0; run < RUNS; run += 1) blocks.push(await longestBlockDuring(check));
  return { longestBlock: median(blocks) };
};
