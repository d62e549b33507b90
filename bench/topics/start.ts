/*
 * Compares the time from opening the page to a usable field in three builds: the app, a bare app
 * and an empty shell. A script set before the start watches the document and settles the global
 * promise `usable`, which `timeToField` awaits. The builds take turns within each pass, so a slow
 * spell of the machine touches all three.
 */
import type { Browser } from 'playwright-core';
import { median } from '../measures/times';
import { openFolder } from '../openFolder';
import { ms, ratio, type Topic } from '../topic';

const STARTS = 15;

/** Milliseconds from opening the page until the field can be used. "Log in" is pressed as soon as it shows. */
const timeToField = async (browser: Browser, appFolder: string, label: string) => {
  // The page's clock starts with its navigation, so no start time has to be noted. Once the
  // promise is resolved, later calls change nothing. The label is put between double quotes, so it
  // must not contain any.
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

export const measure: Topic = async ({ browser, built }) => {
  const [app, bareApp, emptyShell] = [await built('app'), await built('bareApp'), await built('emptyShell')];
  const starts: number[] = [];
  const bareStarts: number[] = [];
  const shellStarts: number[] = [];
  for (let time = 0; time < STARTS; time += 1) {
    starts.push(await timeToField(browser, app, 'E-mail or username'));
    bareStarts.push(await timeToField(browser, bareApp, 'Name'));
    shellStarts.push(await timeToField(browser, emptyShell, 'Name'));
  }
  const [start, bareStart] = [median(starts), median(bareStarts)];
  return [
    [`start to a usable login (${ms(start)}) : bare app with one screen (${ms(bareStart)})`, ratio(start, bareStart)],
    ['the same with navigation and store alone : bare app', ratio(median(shellStarts), bareStart)],
  ];
};
