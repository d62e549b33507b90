import { createHash } from 'node:crypto';
import { Hono } from 'hono';
import type { Clock } from '../clock';
import { FirmwareCategory, FirmwareGateway } from '../wire/firmware';

// The firmware catalogue, and the server with its files

type Release = {
  category: FirmwareCategory;
  device: string;
  hwVersion: string;
  version: string;
  date: string;
  files: string[];
  isTest?: boolean;
};

const boardFiles = (board: string, version: string) => [
  `FW_${board}_${version}.bin`,
  'guires_v12.bin',
  'lngres_v8.bin',
];

/** The device runs from one partition while the other is written. */
const BOTH_PARTITIONS = ['image.1', 'image.2'];

const release = (
  category: FirmwareCategory,
  device: string,
  version: string,
  files: string[],
  more: Partial<Release> = {},
): Release => ({ category, device, hwVersion: '0', version, date: '2025-08-14', files, ...more });

const { AUTOMATIONS, GATEWAYS, VIDEOENTRYSYSTEMS } = FirmwareCategory;

const RELEASES = [
  ...['SLG24', 'SWG24', 'TLD24', 'BAR24', 'KDO24'].flatMap((board) =>
    ['2.4.0', '2.5.0'].map((version) => release(AUTOMATIONS, board, version, boardFiles(board, version))),
  ),
  release(AUTOMATIONS, 'SLG24', '3.0.1', boardFiles('SLG24', '3.0.1'), { hwVersion: '2' }),
  // Only a test release has the files that cause errors.
  release(AUTOMATIONS, 'SLG24', '2.6.0b3', ['slow.bin', 'damaged.bin', 'missing.bin'], { isTest: true }),
  release(GATEWAYS, FirmwareGateway.QIROKEY, '2.5.0', BOTH_PARTITIONS),
  release(GATEWAYS, FirmwareGateway.QIROKEYGW, '2.5.0', BOTH_PARTITIONS),
  release(GATEWAYS, FirmwareGateway.HYL, '2.5.0', BOTH_PARTITIONS),
  release(GATEWAYS, FirmwareGateway.HYLSH, '2.5.0', BOTH_PARTITIONS),
  release(VIDEOENTRYSYSTEMS, FirmwareGateway.VYKAC, '1.9.7', ['panel [a|b].bin']),
  release(VIDEOENTRYSYSTEMS, FirmwareGateway.VYKACUS, '1.9.7', ['panel.bin']),
];

const DOWNLOAD_HEADERS = { 'X-Download-Key': 'simulated' };
const FILE_HOST = '/firmware-files';

const pathOf = ({ device, hwVersion, version }: Release, file: string) =>
  `${FILE_HOST}/${device}/${hwVersion}/${version}/${file}`;
const contentOf = (path: string) => Buffer.alloc(40_000, path);
const md5Of = (content: string | Buffer) => createHash('md5').update(content).digest('hex');

/**
 * Finds the release of a file that a device has received. Undefined unless the content equals a file of the catalogue.
 */
export const releaseOf = (content: Uint8Array) =>
  RELEASES.flatMap((release) => release.files.map((file) => ({ ...release, file }))).find((found) =>
    contentOf(pathOf(found, found.file)).equals(content),
  );

const describe = (host: string) => (release: Release) => ({
  version: release.version,
  date: release.date,
  isTest: Boolean(release.isTest),
  releaseNotes: {
    'en-EN': `What is new in ${release.version}`,
    'it-IT': `Novità della versione ${release.version}`,
  },
  files: release.files.map((file) => ({
    url: host + pathOf(release, file),
    md5: md5Of(file === 'damaged.bin' ? file : contentOf(pathOf(release, file))),
    headers: DOWNLOAD_HEADERS,
  })),
});

/** Groups the releases by the first level, then by the next. The deepest level contains the releases. */
const grouped = (
  releases: Release[],
  [level, ...deeper]: ('category' | 'device' | 'hwVersion')[],
  read: (release: Release) => object,
): object => {
  if (!level) return releases.map(read);
  const names = new Set(releases.map((release) => release[level]));
  const below = (name: string) => releases.filter((release) => release[level] === name);
  return Object.fromEntries([...names].map((name) => [name, grouped(below(name), deeper, read)]));
};

/** The catalogue as the cloud sends it. `host` is the address of the file server. */
export const catalogue = (host: string, withTests: boolean) => {
  const releases = RELEASES.filter(({ isTest }) => withTests || !isTest);
  return grouped(releases, ['category', 'device', 'hwVersion'], describe(host));
};

/** The file server. A file behaves as its name says: slow.bin is slow, missing.bin is missing. */
export const fileHost = (clock: Clock) =>
  new Hono().get(`${FILE_HOST}/*`, async ({ req }) => {
    const isKnown = RELEASES.some((release) => release.files.some((file) => pathOf(release, file) === req.path));
    if (!isKnown || req.path.endsWith('missing.bin')) return new Response('<html>Not found</html>', { status: 404 });
    if (req.header('X-Download-Key') !== DOWNLOAD_HEADERS['X-Download-Key']) return new Response(null, { status: 403 });

    const content = contentOf(req.path);
    const parts = 10;
    const partSize = content.length / parts;
    let sent = 0;
    const stream = new ReadableStream({
      pull: async (controller) => {
        if (req.path.endsWith('slow.bin')) await clock.wait(2000);
        controller.enqueue(content.subarray(sent, sent + partSize));
        sent += partSize;
        if (sent >= content.length) controller.close();
      },
    });
    return new Response(stream, { headers: { 'Content-Length': String(content.length) } });
  });
