/*
 * Measures how 20 and 200 local installations synchronise with the simulated cloud, then has jest
 * play random rounds and reads their report. `measureRun` holds back one answer of the cloud until
 * the page has calmed down, resets the probes, releases the answer and waits for the message of
 * success. The three runs of `synchronise` build on each other: what the first downloads, the
 * second updates in part and the third uploads.
 */
import { spawnSync } from 'node:child_process';
import { readFileSync, rmSync } from 'node:fs';
import type { Browser } from 'playwright-core';
import type { Cloud } from '../../simulator/cloud/cloud';
import { changeFromOtherPhone } from '../../simulator/cloud/otherPhone';
import { logIn, openFolder } from '../openFolder';
import { ms, ratio, type Topic } from '../topic';

const REPORT = 'dist/random-rounds.json';
/**
 * In milliseconds of the simulated clock, which is advanced by hand, so nobody waits that long.
 */
const HOUR = 3_600_000;

/** The screens that may re-render, as they show installations. The empty name stands for the banner. */
const SHOWING_IT = ['', 'Home', 'Installations'];

// React reports each commit to its developer tools, in a release build too. The lowest flag means "was rendered".
const PROBES = `
  globalThis.probe = { longestBlock: 0, drawn: [] };
  let last = performance.now();
  setInterval(() => {
    probe.longestBlock = Math.max(probe.longestBlock, performance.now() - last);
    last = performance.now();
  });
  const visit = (fiber, screen) => {
    for (; fiber; fiber = fiber.sibling) {
      const name = fiber.memoizedProps?.route?.name ?? screen;
      probe.store ??= fiber.memoizedProps?.store;
      if (fiber.flags & 1) probe.drawn.push(name);
      if (fiber.child !== fiber.alternate?.child) visit(fiber.child, name);
    }
  };
  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_, root) => visit(root.current, ''),
  };`;

const generateSites = (cloud: Cloud, count: number) => {
  // Empties the list and keeps its first installation only as a pattern for the copies.
  const [farm] = cloud.localSites.splice(0);
  const [gate] = farm.LocalDevices ?? [];
  for (let number = 1; number <= count; number += 1) {
    // The codes differ across all installations, as positions stay below the step of 1000:
    // installation 2 with position 5 gives 2005, in hexadecimal 7d5, padded to 18 digits.
    const Boardusers = Array.from({ length: 100 }, (_, Position) => ({
      ...gate.Boardusers[0],
      Position,
      Name: `User ${Position}`,
      Code: (number * 1000 + Position).toString(16).padStart(18, '0'),
    }));
    const LocalDevices = [{ ...gate, Id: cloud.newId(), Boardusers }];
    cloud.localSites.push({ ...farm, Id: cloud.newId(), Name: `Farm ${number}`, LocalDevices });
  }
};

/** Marks all local installations as changed offline, as changes on their boards do. By hand it would take an hour. */
const MARK_ALL = `
  for (const { id: siteId, isLocal } of probe.store.getState().installations.installations.data) {
    if (isLocal) probe.store.dispatch({ type: 'INSTALLATIONS/setEditedOfflineInLocalInstallation', payload: { siteId } });
  }`;

/**
 * Measures three synchronisations: a new phone downloads all installations while the hub is on screen; it downloads ten
 * again that another phone has changed; it uploads all of them after they were changed offline.
 */
const synchronise = async (browser: Browser, app: string, count: number) => {
  const { page, world, close } = await openFolder(browser, app, { beforeStart: PROBES });
  const cloud = world.clouds.prod;
  // Ten minutes, as a large synchronisation may outlast Playwright's usual 30 seconds.
  page.setDefaultTimeout(600_000);
  generateSites(cloud, count);

  const measureRun = async (begin: () => Promise<unknown>) => {
    // Has to be set before `begin`, which triggers the request. While the answer is held back, the
    // login and navigation can finish outside the measured time.
    cloud.faults.delayNext('/data/versions', HOUR);
    await begin();
    while (!cloud.faults.haveMet()) await page.waitForTimeout(50);
    await page.waitForTimeout(1000);
    // Sets both to 0, which empties the list in place. Otherwise the blocks and drawings of the
    // login would count.
    await page.evaluate('probe.longestBlock = probe.drawn.length = 0');
    const start = performance.now();
    cloud.clock.advance(HOUR);
    await page.getByText('Local data synchronised').waitFor({ state: 'attached' });
    const time = performance.now() - start;
    const { longestBlock, drawn } = await page.evaluate<{ longestBlock: number; drawn: string[] }>('probe');
    // An empty list would look like a perfect result, though it only means that the probe recorded
    // nothing.
    if (!drawn.length) throw new Error('Not even the banner was seen to be drawn');
    return { time, longestBlock, drawn: drawn.filter((screen) => !SHOWING_IT.includes(screen)) };
  };

  // Each of the three runs advances the clock by an hour. Tokens that last 24 hours do not expire
  // on the way.
  cloud.sessions.state.tokenLifetimeSeconds = 24 * 3600;
  const first = await measureRun(async () => {
    await logIn(page);
    await page.getByRole('tab').nth(2).click();
  });
  const afterOffline = (work: () => unknown) =>
    measureRun(async () => {
      await page.context().setOffline(true);
      // The work begins only when the app has noticed that it is offline, so the changes wait for
      // the next connection.
      await page.getByText('Offline mode').waitFor({ state: 'attached' });
      await work();
      await page.context().setOffline(false);
    });
  const second = await afterOffline(() => {
    for (const site of cloud.localSites.slice(0, 10)) changeFromOtherPhone(cloud, site, { Description: 'Changed' });
  });
  // An upload gives an installation a new version. If an old one is still there afterwards, that
  // installation was not uploaded, and the measured time would be too short.
  const versions = new Set(cloud.localSites.map(({ Version }) => Version));
  const upload = await afterOffline(() => page.evaluate(MARK_ALL));
  if (cloud.localSites.some(({ Version }) => versions.has(Version))) throw new Error('Not all were uploaded');
  await close();
  // The download's time is that of the first run alone, but its longest block is the worse of both
  // downloads.
  return {
    download: { time: first.time, longestBlock: Math.max(first.longestBlock, second.longestBlock) },
    upload,
    drawn: [...first.drawn, ...second.drawn, ...upload.drawn],
  };
};

const playRandomRounds = (): Record<string, number> => {
  // Without this, a report from an earlier run would be read if jest ended before writing one. Now
  // reading fails instead.
  rmSync(REPORT, { force: true });
  // The exit code does not matter: the report is written when a round fails, too.
  spawnSync('jest', ['src/operations/sync/randomRounds'], {
    stdio: 'inherit',
    env: { ...process.env, SYNC_ROUNDS: '100', SYNC_REPORT: REPORT },
    shell: process.platform === 'win32',
  });
  return JSON.parse(readFileSync(REPORT, 'utf8'));
};

export const measure: Topic = async ({ browser, built }) => {
  const app = await built('app');
  const few = await synchronise(browser, app, 20);
  const many = await synchronise(browser, app, 200);
  const { changes, lost, doubled, faults, endedApps, logouts, ...excused } = playRandomRounds();
  // The faults include the lost and the doubled changes, which have rows of their own: of 5 faults
  // with 2 lost and 1 doubled, 2 remain for the last row.
  return [
    ...(['download', 'upload'] as const).flatMap(
      (way): Awaited<ReturnType<Topic>> => [
        [
          `${way} of 200 local installations of 100 board users (${ms(many[way].time)}) : 20 (${ms(few[way].time)})`,
          ratio(many[way].time, few[way].time),
        ],
        ['longest block meanwhile', ms(many[way].longestBlock), '50 ms'],
      ],
    ),
    ['components drawn again meanwhile in screens that show nothing of it', many.drawn.length, '0'],
    [`lost of ${changes} random changes, with ${endedApps} ended apps and ${logouts} logouts`, lost, '0'],
    [`excused: facts given up in ${excused.conflicts} conflicts with another phone`, excused.givenUp],
    ['excused: conflicts with what an app had sent that was ended with no room to store', excused.conflictsOfFullPhone],
    ['doubled of them', doubled, '0'],
    ['excused: second copies after a first upload without an answer', excused.secondCopies],
    ['other promises broken meanwhile', faults - lost - doubled, '0'],
  ];
};
