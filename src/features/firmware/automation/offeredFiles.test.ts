/*
 * Checks which files of one fixed list `offeredFiles` lets through for boards with current, older
 * and unreadable versions, and for the test stage.
 */
import { FwStage } from '../../../domain/enumerations/firmware';
import type { DownloadFileData } from '../../../domain/records/firmware';
import { type BoardVersions, offeredFiles } from './offeredFiles';

/**
 * Pairs of file name and release. 1.10.0 against 1.2.0 shows that the parts are compared as
 * numbers, and `guires_vX.bin` has no number after its prefix. `fw_other.bin` differs from the
 * firmware prefix in case, so it passes despite its unreadable release.
 */
const FILES = [
  ['FW_older', '1.1.9'],
  ['FW_same', '1.2.0'],
  ['FW_newer', '1.10.0'],
  ['FW_testBuild', '1.2.0b4'],
  ['FW_unreadable', 'latest'],
  ['lngres_v7.bin', '1.2.0'],
  ['guires_v12.tar.gz', '1.2.0'],
  ['guires_vX.bin', '1.2.0'],
  ['fw_other.bin', 'latest'],
].map(([filename, fwRelease]) => ({ filename, fwRelease }) as DownloadFileData);

const CURRENT = { fwVersion: '1.2.0', langResVersion: 7, guiResVersion: 12 };

test.each<{ label: string; board: BoardVersions; stage?: FwStage; offered: string }>([
  { label: 'a board with the current resources', board: CURRENT, offered: 'FW_newer fw_other.bin' },
  {
    label: 'a board with older resources',
    board: { fwVersion: '1.10.0', langResVersion: 6, guiResVersion: 9 },
    offered: 'lngres_v7.bin guires_v12.tar.gz fw_other.bin',
  },
  {
    label: 'a board without a readable version',
    board: { fwVersion: '?' },
    offered: 'FW_older FW_same FW_newer FW_testBuild lngres_v7.bin guires_v12.tar.gz fw_other.bin',
  },
  {
    label: 'the test stage',
    board: CURRENT,
    stage: FwStage.TEST,
    offered: 'FW_older FW_same FW_newer FW_testBuild lngres_v7.bin guires_v12.tar.gz guires_vX.bin fw_other.bin',
  },
])('the files offered for $label are "$offered"', ({ board, stage = FwStage.PROD, offered }) => {
  // `filter` keeps the order of `FILES`, so the expected names must be in that order too. They are
  // split at spaces.
  expect(offeredFiles(FILES, board, stage).map(({ filename }) => filename)).toEqual(offered.split(' '));
});
