/*
 * Runs the TFTP client against a simulated device over real UDP sockets, but with a fake clock.
 * `upload` writes a file, starts a client and records what it reports, while a hook in the server
 * decides the fate of each datagram. The clock moves only where a test or a lost datagram moves
 * it, so the time-outs can be checked to the millisecond.
 */
import { randomBytes } from 'node:crypto';
import { createTftpServer, type Fate, type TftpServer } from '../../../simulator/onSite/tftpServer';
import { files } from '../../platform/files';
import { TftpError, TftpLogLevel, TftpState, type TftpStatus } from './tftp.types';
import { createTftpClient } from './tftpClient';

const { TFTP_STATE_TRANSMISSION_COMPLETED: COMPLETED, TFTP_STATE_TRANSMISSION_ERROR: FAILED } = TftpState;

let server: TftpServer;
let client: ReturnType<typeof createTftpClient>;

// The fake clock only moves on when a datagram is lost, so a slow machine causes no time-outs.
beforeEach(() => {
  // The functions that stay real keep the sockets and `until` going while the clock stands still.
  // Starting at 0 makes `sentAt` hold the milliseconds since the beginning of the test.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'], now: 0 });
  server = createTftpServer();
});
afterEach(() => {
  client.close();
  server.close();
  jest.useRealTimers();
});

const until = async (isSo: () => unknown) => {
  // Each round gives the event loop a turn, in which datagrams can arrive. A wait with
  // `setTimeout` would hang, since that one is fake.
  while (!isSo()) await new Promise(setImmediate);
};

type Options = { fateOf?: (count: number) => Fate; isTestMode?: boolean; path?: string; host?: string };

const upload = async (
  content: Uint8Array,
  { fateOf, isTestMode = false, path = 'fw/image.2', host = '127.0.0.1' }: Options = {},
) => {
  await files.makeFolder('fw');
  // This file is written whatever `path` says, so a test gets a missing file by asking for another
  // path.
  await files.write('fw/image.2', content);
  // The caller gets this same object, and its lists go on growing after `upload` has returned. The
  // test that sends a file twice relies on that.
  const seen = { statuses: [] as TftpStatus[], ends: [] as TftpState[], sentAt: [] as number[], first: Buffer.of() };
  server.fateOf = (count, datagram) => {
    if (count === 1) seen.first = Buffer.from(datagram);
    seen.sentAt.push(Date.now());
    const fate = fateOf?.(count);
    // Matches a lost datagram as well as a lost acknowledgement, as in both cases the client waits
    // for an answer that does not come. The jump is put off until the current callback has ended.
    if (fate?.includes('lost')) setImmediate(() => jest.advanceTimersToNextTimer());
    return fate;
  };
  client = createTftpClient({
    path,
    host,
    port: await server.listen(),
    logLevel: TftpLogLevel.WARNING,
    isTestMode,
    onChange: (status) => seen.statuses.push(status),
    onEnd: (state) => seen.ends.push(state),
  });
  const status = () => seen.statuses[seen.statuses.length - 1];
  // A missing file causes no end, so its state has to stop the wait too. The client must report a
  // first status before `createTftpClient` returns, or `status()` would be undefined here.
  await until(() => seen.ends.length || status().tftpState === TftpState.TFTP_STATE_FILE_NOT_FOUND);
  return Object.assign(seen, { status });
};

/**
 * Hits the datagrams 1, 6, 11 and so on, so the write request is among them.
 */
const everyFifth = (fate: Fate) => (count: number) => (count % 5 === 1 ? fate : undefined);

// `datagrams` counts the write request, all blocks and all repeats. 1024 bytes take 1 request, 2
// full blocks and an empty one, which makes 4. 10,000 bytes take 1 + 20 = 21; with the losses at
// 1, 6, 11, 16, 21 and 26 it takes 27 to get 21 through.
test.each<{ label: string; size: number; fateOf?: Options['fateOf']; datagrams: number }>([
  { label: 'an empty file', size: 0, datagrams: 2 },
  { label: 'a multiple of 512 bytes', size: 1024, datagrams: 4 },
  { label: 'several megabytes', size: 3_000_000, datagrams: 5861 },
  { label: 'with doubled acknowledgements', size: 10_000, fateOf: () => 'acknowledgement doubled', datagrams: 21 },
  { label: 'with every fifth datagram lost', size: 10_000, fateOf: everyFifth('lost'), datagrams: 27 },
  {
    label: 'with every fifth acknowledgement lost',
    size: 10_000,
    fateOf: everyFifth('acknowledgement lost'),
    datagrams: 27,
  },
])('sends a file byte for byte: $label', async ({ size, fateOf, datagrams }) => {
  const content = randomBytes(size);
  const { ends, status, statuses } = await upload(content, { fateOf });

  expect(server.files.map((file) => [file.name, file.content.equals(content)])).toEqual([['image.2', true]]);
  expect(server.datagrams).toBe(datagrams);
  expect(ends).toEqual([COMPLETED]);
  expect(status()).toMatchObject({
    tftpError: TftpError.TFTP_NO_ERROR,
    tftpUploadingPercentage: 100,
    tftpUploadingInProgress: false,
  });
  // The large file has 5860 blocks, so this fails if the client reports a status for each of them.
  expect(statuses.length).toBeLessThan(30);
});

// 2000 bytes take the request and 4 blocks. The third datagram is block 2; its repeat is the sixth
// and last one, although the server acknowledges that block twice.
test('a late acknowledgement of a repeated block does not make the client repeat the next blocks', async () => {
  const content = randomBytes(2000);
  const { ends } = await upload(content, {
    fateOf: (count) => {
      // The client's time-out comes before the server's answer to this datagram.
      if (count === 3) jest.advanceTimersByTime(1000);
      return undefined;
    },
  });
  expect([ends, server.datagrams, server.files[0].content.equals(content)]).toEqual([[COMPLETED], 6, true]);
});

test('the write request has the name and the size of the file, which can then be sent again', async () => {
  const { first, ends, statuses, status } = await upload(new Uint8Array(700));
  expect(first.toString('latin1')).toBe('\x00\x02image.2\x00octet\x00tsize\x00700\x00');
  expect([...new Set(statuses.map((each) => each.tftpUploadingPercentage.toFixed(2)))]).toEqual([
    '0.00',
    '73.14',
    '100.00',
  ]);

  // With the file gone, the second transfer can only use the content that the client already
  // holds. The second `start` is refused because the first has just begun one.
  await files.delete('fw');
  expect([client.start(), client.start(), status().tftpUploadingPercentage]).toEqual([true, false, 0]);
  await until(() => ends.length === 2);
  expect(server.files.map(({ content }) => content.length)).toEqual([700, 700]);
});

// Each datagram goes out once and is repeated three times before the client gives up. The first
// wait for the write request is 20 s and its repeats wait 1 s, a block waits 1 s each time, and
// the last block 5 s.
test.each([
  { label: 'the write request', silentFrom: 1, sentAt: [0, 20_000, 21_000, 22_000], failsAt: 23_000 },
  { label: 'a block', silentFrom: 2, sentAt: [0, 0, 1000, 2000, 3000], failsAt: 4000 },
  { label: 'the last block', silentFrom: 3, sentAt: [0, 0, 0, 5000, 10_000, 15_000], failsAt: 20_000 },
])('gives up on a device that falls silent at $label', async ({ silentFrom, sentAt, failsAt }) => {
  const seen = await upload(new Uint8Array(700), { fateOf: (count) => (count >= silentFrom ? 'lost' : undefined) });
  expect([seen.sentAt, Date.now(), seen.ends]).toEqual([sentAt, failsAt, [FAILED]]);
  expect(seen.status()).toMatchObject({ tftpError: TftpError.TFTP_MAX_RETRY_REACHED, tftpUploadingInProgress: false });
  expect(jest.getTimerCount()).toBe(0);
});

test('takes no acknowledgement from another address than the file went to', async () => {
  const { ends } = await upload(new Uint8Array(700), {
    // The answers come from 127.0.0.1, which is not the same text.
    host: 'localhost',
    // `void` leaves the fate undefined, so the server does answer, and the clock still runs on to
    // the next time-out.
    fateOf: () => void setImmediate(() => jest.advanceTimersToNextTimer()),
  });
  expect([ends, server.files.length]).toEqual([[FAILED], 0]);
});

// No end is reported because no transfer has begun, which the count of 0 datagrams confirms.
test('a missing file reports an error but no end, and the upload cannot be started', async () => {
  const { ends, status } = await upload(new Uint8Array(1), { path: 'fw/other' });
  expect([ends, status().tftpError, client.start(), server.datagrams]).toEqual([
    [],
    TftpError.TFTP_ERROR_FILE_NOT_FOUND,
    false,
    0,
  ]);
});

// The transfer counts as completed in both cases; a copy that differs shows only in `tftpError`.
test.each([
  { copy: [1, 2], tftpError: TftpError.TFTP_NO_ERROR },
  { copy: [1, 3], tftpError: TftpError.TFTP_TEST_MODE_ERROR },
])('test mode compares with the copy $copy', async ({ copy, tftpError }) => {
  await files.write('copied.bin', Uint8Array.from(copy));
  const { status } = await upload(Uint8Array.of(1, 2), { isTestMode: true });
  expect(status()).toMatchObject({ tftpState: COMPLETED, tftpError });
});
