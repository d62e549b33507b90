import type { Browser } from 'playwright-core';
import { serveWorld } from '../simulator/server';
import { createWorld } from '../simulator/world';
import { run } from '../tools/run.mts';
import { launchBrowser } from '../walks/browser';
import { median } from './measures/times';

const STARTS = 9;

/** Opens what a folder holds, as a phone that has never seen it. */
const open = async (browser: Browser, appFolder: string) => {
  const { address, stop } = await serveWorld(createWorld(), { appFolder });
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, locale: 'en-GB' });
  const page = await context.newPage();
  const start = performance.now();
  await page.goto(address, { waitUntil: 'commit' });
  return {
    page,
    elapsed: () => performance.now() - start,
    close: async () => {
      await context.close();
      await stop();
    },
  };
};

const timeToLogin = async (browser: Browser) => {
  const { page, elapsed, close } = await open(browser, 'dist/web');
  await page.getByText('Log in', { exact: true }).click();
  await page.getByLabel('E-mail or username').fill('tina@example.com');
  const time = elapsed();
  await close();
  return time;
};

const timeToOneScreen = async (browser: Browser) => {
  const { page, elapsed, close } = await open(browser, 'dist/bench/bareApp');
  await page.getByLabel('Name').fill('tina@example.com');
  const time = elapsed();
  await close();
  return time;
};

const row = (what: string, measured: string, limit: string) =>
  console.log(`${what.padEnd(64)} ${measured.padEnd(16)} ${limit}`);
const ratio = (value: number, yardstick: number) => (value / yardstick).toFixed(2);
const ms = (value: number) => `${value.toFixed(1)} ms`;

await run('expo export --platform web --output-dir dist/web');
for (const app of ['bareApp', 'measures']) {
  await run(`expo export --platform web --output-dir ../../dist/bench/${app}`, { folder: `bench/${app}` });
}

const browser = await launchBrowser();
await timeToLogin(browser);
await timeToOneScreen(browser);
const starts = [];
const bareStarts = [];
for (let time = 0; time < STARTS; time += 1) {
  starts.push(await timeToLogin(browser));
  bareStarts.push(await timeToOneScreen(browser));
}

const { page, close } = await open(browser, 'dist/bench/measures');
const measured = await page.evaluate(() => globalThis.measured);
await close();
await browser.close();

console.log();
row('measured', 'here', 'limit');
row(
  `start to a usable login (${ms(median(starts))}) : bare app (${ms(median(bareStarts))})`,
  ratio(median(starts), median(bareStarts)),
  '1.5',
);
row('longest block while 10,000 devices are written', ms(measured.longestBlockWhileWriting), '16 ms');
row(
  `unchanged poll of 10,000 devices (${ms(measured.samePoll)}) : comparison (${ms(measured.comparison)})`,
  ratio(measured.samePoll, measured.comparison),
  '2',
);
row('rows drawn again by an unchanged poll', String(measured.drawingsAfterSamePoll), '0');
row('rows drawn again by one changed device', String(measured.drawingsAfterOneChange), '1');
row('device found among 2,000 installations : among 20', ratio(measured.treeAmongMany, measured.treeAmongFew), '1');
