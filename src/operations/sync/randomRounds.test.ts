import { writeFileSync } from 'node:fs';
import { i18n } from '../../i18n/i18n';
import { playRound } from '../../testing/randomRound/round.node';

jest.mock('../../platform/browserDatabase', () => require('../../testing/randomRound/disk.node'));

// SYNC_ROUNDS is the number of rounds, SYNC_SEED the first seed. The bench reads the sums from the file SYNC_REPORT.
const { SYNC_ROUNDS = 12, SYNC_SEED = 1, SYNC_REPORT } = process.env;
const CHANGES_IN_A_ROUND = 100;

const sums: Record<string, number> = {};

beforeAll(async () => {
  await i18n.changeLanguage('en');
  jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] });
});
afterAll(() => SYNC_REPORT && writeFileSync(SYNC_REPORT, JSON.stringify(sums)));

/*
 * The real store, operations, files and engine run against the simulated cloud. Random changes meet lost networks,
 * refusals, lost answers, a full disk, vanished files, another phone, logouts, and an app that is killed at any moment.
 *
 * 1. At rest no offline mark is left, phone and cloud have the same data, and another run writes nothing.
 * 2. Every saved change is in the cloud, unless it was replaced or deleted later, or a conflict toast named its
 *    installation.
 * 3. A conflict toast only follows another phone's change, or the end of an app that could not store what it had sent.
 * 4. Everything created offline exists once, plus at most one copy for each answer lost or app killed during an upload.
 *    No installation was created in the cloud while the phone could not store its identifier.
 * 5. No upload removed a device, intercom, board user or backup that the user had not removed.
 * 6. No request named the temporary identifier of an item that is still on the phone, and no item had two uploads under
 *    way at once.
 * 7. Nothing of one user or environment was read, uploaded or deleted under another.
 */
test.each(Array.from({ length: Number(SYNC_ROUNDS) }, (_, round) => Number(SYNC_SEED) + round))(
  'no offline work is lost or doubled, whatever goes wrong (seed %i)',
  async (seed) => {
    const { faults, counts } = await playRound(seed, CHANGES_IN_A_ROUND);
    for (const [name, count] of Object.entries({ ...counts, faults: faults.length }))
      sums[name] = (sums[name] ?? 0) + count;
    expect(faults).toEqual([]);
  },
  120_000,
);
