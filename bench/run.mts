import type { Browser } from 'playwright-core';
import { run } from '../tools/run.mts';
import { launchBrowser } from '../walks/browser';
import { measureInstallationList } from './installationList';
import { median } from './measures/times';
import { openFolder } from './openFolder';

const STARTS = 15;

/** Milliseconds from opening the page until the field can be typed into. On the way "Log in" is pressed as soon as it shows. */
const timeToField = async (browser: Browser, appFolder: string, label: string) => {
  const { page, close } = await openFolder(browser, appFolder, {
    beforeStart: `globalThis.usable = new Promise((resolve) => {
      let isPressed = false;
      const look = () => {
        if (document.querySelector('[aria-label="${label}"]')) requestAnimationFrame(() => resolve(performance.now()));
        const button = [...document.querySelectorAll('[role=button]')].find((found) => found.textContent === 'Log in');
        if (!button || isPressed) return;
        isPressed = true;
        button.click();
      };
      new MutationObserver(look).observe(document, { childList: true, subtree: true });
    });`,
  });
  const time = await page.evaluate<number>('usable');
  await close();
  return time;
};

const row = (what: string, measured: string, limit: string) =>
  console.log(`${what.padEnd(76)} ${measured.padEnd(10)} ${limit}`);
const ratio = (value: number, yardstick: number) => (value / yardstick).toFixed(2);
const ms = (value: number) => `${value.toFixed(1)} ms`;

await run('expo export --platform web --output-dir dist/web');
for (const app of ['bareApp', 'emptyShell', 'measures']) {
  await run(`expo export --platform web --output-dir ../../dist/bench/${app}`, { folder: `bench/${app}` });
}

const browser = await launchBrowser();
const starts: number[] = [];
const bareStarts: number[] = [];
const shellStarts: number[] = [];
for (let time = 0; time < STARTS; time += 1) {
  starts.push(await timeToField(browser, 'dist/web', 'E-mail or username'));
  bareStarts.push(await timeToField(browser, 'dist/bench/bareApp', 'Name'));
  shellStarts.push(await timeToField(browser, 'dist/bench/emptyShell', 'Name'));
}

const { page, close } = await openFolder(browser, 'dist/bench/measures');
const measured = await page.evaluate(() => globalThis.measured);
await close();
const list = await measureInstallationList(browser);
await browser.close();

console.log();
row('measured', 'here', 'at most');
row(
  `start to a usable login (${ms(median(starts))}) : bare app with one screen (${ms(median(bareStarts))})`,
  ratio(median(starts), median(bareStarts)),
  '1.5',
);
row('the same with navigation and store alone : bare app', ratio(median(shellStarts), median(bareStarts)), '');
row('longest block while 10,000 devices are written', ms(measured.longestBlockWhileWriting), '16 ms');
row(
  `unchanged poll of 10,000 devices (${ms(measured.samePoll)}) : deep comparison (${ms(measured.comparison)})`,
  ratio(measured.samePoll, measured.comparison),
  '2',
);
row('rows drawn again by an unchanged poll', String(measured.drawingsAfterSamePoll), '0');
row('rows drawn again by one changed device', String(measured.drawingsAfterOneChange), '1');
row(
  'device found in its tree among 2,000 installations : among 20',
  ratio(measured.treeAmongMany, measured.treeAmongFew),
  '1',
);
row(
  `list with 2,000 installations (${ms(list.manyInstallations)}) : with 20 (${ms(list.fewInstallations)})`,
  ratio(list.manyInstallations, list.fewInstallations),
  '1.5',
);
row('late frames while 2,000 installations scroll past', `${(list.lateFrames * 100).toFixed(1)} %`, '1 %');
row('typed letter shows in the search over 2,000 installations', ms(list.letter), '50 ms');
process.exit();
