/*
 * Plays rounds of random presses and reports how many different faults they met. The seed of a
 * round picks its language, its starting point and whether answers are damaged. Six workers take
 * the seeds from one list and add to the same `findings`, which are printed and summed up when all
 * have ended.
 */
import { joinKey } from '../../simulator/onSite/joinKey';
import { LANGUAGES } from '../../src/i18n/languages';
import { readIn } from '../../walks/texts';
import { logIn, openFolder } from '../openFolder';
import { type Findings, pressAtRandom } from '../pressAtRandom';
import type { Topic } from '../topic';

/**
 * One round can be played alone: SEED=30 and ROUNDS=1 start at the timer, as 30 % 11 = 8, with
 * damaged answers, as 30 is even.
 */
const FIRST_SEED = Number(process.env.SEED ?? 1);
const ROUNDS = Number(process.env.ROUNDS ?? 24);
const SIDE_BY_SIDE = 6;
const PRESSES = 200;

const OWNER = { username: 'otto@example.com', password: 'Owner1234' };

/**
 * A key of the app's texts, which `play` turns into the round's language. Names such as "Villa
 * Brandt" pass through the same call.
 */
const INSTALLATIONS = 'BOTTOM_TAB_BAR.INSTALLATIONS';
const FRONT_GATE = [INSTALLATIONS, 'Villa Brandt', 'Front gate'];
const ENTRANCE = [INSTALLATIONS, 'Residenz am Park', 'Main entrance'];

/** Where the rounds begin, in turn: chance alone seldom gets far from the home tab. */
const STARTS = [
  { taps: [] },
  { taps: [INSTALLATIONS], isOnKey: true },
  { taps: FRONT_GATE },
  { taps: ENTRANCE },
  { taps: [INSTALLATIONS, 'Villa Brandt'], person: OWNER },
  { taps: [...FRONT_GATE, 'AUTOMATION_SETUP_AND_CONFIG.TRANSMITTERS_KEYPADS_TRANSPONDER'] },
  { taps: [INSTALLATIONS, 'Autohaus Keller', 'Office gateway'] },
  { taps: ['BOTTOM_TAB_BAR.QIRO_HUB'] },
  { taps: [...FRONT_GATE, 'AUTOMATION_SETUP_AND_CONFIG.TIMER'] },
  { taps: [...ENTRANCE, 'VYKA.MANAGEMENT_PLANNING.ACCESS_RULES'] },
  { taps: ['BOTTOM_TAB_BAR.SUPPORT'] },
];

/** In every second round the cloud's answers are damaged. The rounds use the app's languages in turn. */
export const measure: Topic = async ({ browser, built }) => {
  const app = await built('app');
  const findings: Findings = { presses: new Map(), screens: new Set(), faults: new Map() };
  const seeds = Array.from({ length: ROUNDS }, (_, round) => FIRST_SEED + round);

  const play = async (seed: number) => {
    const language = LANGUAGES[seed % LANGUAGES.length];
    // With 11 starts, an odd number, each start meets both kinds of answers in turn: seeds 2 and
    // 13 both begin at the front gate, the first with damaged answers, the second without.
    const { taps, person, isOnKey } = STARTS[seed % STARTS.length];
    const { page, world, close } = await openFolder(browser, app, { locale: language });
    for (const site of world.clouds.prod.sites) site.timezone ||= 'Europe/Berlin';
    await logIn(page, person, language);
    for (const text of taps) {
      await page.getByText(readIn(language)(text), { exact: true }).filter({ visible: true }).last().click();
      // An automation counts as offline until its status was fetched.
      await page.waitForTimeout(1000);
    }
    // Comes after the taps, so the installations tab is already open when this runs.
    if (isOnKey) joinKey(world);
    await pressAtRandom({ page, world, seed, presses: PRESSES, damagesAnswers: seed % 2 === 0 }, findings);
    await close();
  };
  await Promise.all(
    Array.from({ length: SIDE_BY_SIDE }, async () => {
      // Taking a seed involves no waiting, so no two workers get the same one. The comparison with
      // undefined lets a seed of 0 through.
      for (let seed = seeds.shift(); seed !== undefined; seed = seeds.shift()) await play(seed);
    }),
  );

  for (const [fault, trail] of findings.faults) console.log(`${fault}\n    ${trail}`);
  const presses = [...findings.presses.values()].reduce((sum, count) => sum + count, 0);
  return [[`faults met in ${presses} random presses on ${findings.screens.size} screens`, findings.faults.size, '0']];
};
