import { joinKey } from '../../simulator/onSite/joinKey';
import { logIn, openFolder } from '../openFolder';
import { type Findings, pressAtRandom } from '../pressAtRandom';
import type { Topic } from '../topic';

const FIRST_SEED = Number(process.env.SEED ?? 1);
const ROUNDS = Number(process.env.ROUNDS ?? 24);
const SIDE_BY_SIDE = 6;
const PRESSES = 200;

const OWNER = { username: 'otto@example.com', password: 'Owner1234' };

/** Of every six rounds two have damaged answers, one is an owner's, and one begins on the QIRO KEY. */
export const measure: Topic = async ({ browser, built }) => {
  const app = await built('app');
  const findings: Findings = { presses: new Map(), screens: new Set(), faults: new Map() };
  const seeds = Array.from({ length: ROUNDS }, (_, round) => FIRST_SEED + round);

  const play = async (seed: number) => {
    const { page, world, close } = await openFolder(browser, app);
    await logIn(page, seed % 6 === 0 ? OWNER : undefined);
    // Most of the app lies behind the installations.
    const isOnKey = seed % 6 === 1;
    if (seed % 5 || isOnKey) await page.getByRole('tab', { name: 'Installations' }).click();
    if (isOnKey) {
      await page.getByText('Schmitz Farm').waitFor();
      joinKey(world);
    }
    await pressAtRandom({ page, world, seed, presses: PRESSES, damagesAnswers: seed % 3 === 2 }, findings);
    await close();
  };
  await Promise.all(
    Array.from({ length: SIDE_BY_SIDE }, async () => {
      for (let seed = seeds.shift(); seed !== undefined; seed = seeds.shift()) await play(seed);
    }),
  );

  for (const [fault, trail] of findings.faults) console.log(`${fault}\n    ${trail}`);
  const presses = [...findings.presses.values()].reduce((sum, count) => sum + count, 0);
  return [[`faults met in ${presses} random presses on ${findings.screens.size} screens`, findings.faults.size, '0']];
};
