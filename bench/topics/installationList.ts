/*
 * Measures the installations tab with 20 and with 2,000 installations: how long the list takes to
 * show and, for the long one alone, how fast a typed letter shows and how smoothly the list
 * scrolls. Each visit logs in anew and hands over its open page, which the caller has to close.
 */
import type { Browser, Page } from 'playwright-core';
import { median } from '../measures/times';
import { logIn, openFolder } from '../openFolder';
import { ms, ratio, type Topic } from '../topic';

const PASSES = 3;
/**
 * In milliseconds. At 60 frames a second a frame takes about 16.7, so a late one took half as long
 * again.
 */
const LATE_FRAME = 25;

/** Milliseconds from the press on the tab until the first installation shows. */
const timeToList = (page: Page) =>
  page.evaluate(async () => {
    const start = performance.now();
    for (const tab of document.querySelectorAll<HTMLElement>('[role=tab]')) {
      if (tab.textContent === 'Installations') tab.click();
    }
    while (
      ![...document.querySelectorAll('[role=button]')].some(
        (row) => row.textContent?.includes('Autohaus Keller') && row.getBoundingClientRect().height > 0,
      )
    ) {
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - start;
  });

/** The share of late frames while the list scrolls from top to bottom. */
const lateFrames = (page: Page) =>
  page.evaluate(async (lateFrame) => {
    // The list is recognised by its style and its height: 2,000 rows exceed 50,000 pixels once
    // they are higher than 25 each.
    const list = [...document.querySelectorAll('div')].find(
      (element) => getComputedStyle(element).overflowY === 'auto' && element.scrollHeight > 50_000,
    );
    if (!list) throw new Error('No long list');
    let frames = 0;
    let late = 0;
    let last = performance.now();
    // The height is read anew in each turn, so a list that grows while scrolling is still followed
    // to its end. The one pixel allows for fractional positions, which may never reach the end
    // exactly.
    while (list.scrollTop < list.scrollHeight - list.clientHeight - 1) {
      list.scrollTop += 100;
      const now = await new Promise<number>((resolve) => requestAnimationFrame(() => resolve(performance.now())));
      frames += 1;
      if (now - last > lateFrame) late += 1;
      last = now;
    }
    return late / frames;
  }, LATE_FRAME);

/** Milliseconds until the last typed letter is visible. */
const timeToLetter = async (page: Page) => {
  const times: number[] = [];
  for (const text of ['v', 'vi', 'vil', 'vill', 'villa', '']) {
    times.push(
      await page.evaluate(async (typed) => {
        const field = document.querySelector<HTMLInputElement>('input[aria-label=Search]');
        const start = performance.now();
        // React tracks the value through a property on the field itself. The prototype's setter
        // bypasses it, so the event below counts as a change; after a plain assignment React would
        // see nothing new and call no handler.
        Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, typed);
        field?.dispatchEvent(new Event('input', { bubbles: true }));
        // The timer is set within the frame's callback, so it fires after that callback and not
        // before the frame.
        await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
        return performance.now() - start;
      }, text),
    );
    await page.waitForTimeout(200);
  }
  // The slowest of six entries. The last one empties the field, so the full list is back when
  // `lateFrames` scrolls it.
  return Math.max(...times);
};

const visitList = async (browser: Browser, app: string, installations: number) => {
  const { page, close } = await openFolder(browser, app, { installations });
  await logIn(page);
  return { page, close, time: await timeToList(page) };
};

/** How long the installations tab takes for a technician with few installations, and with 2,000. */
export const measure: Topic = async ({ browser, built }) => {
  const app = await built('app');
  const few: number[] = [];
  const many: number[] = [];
  const late: number[] = [];
  const letters: number[] = [];
  for (let pass = 0; pass < PASSES; pass += 1) {
    const short = await visitList(browser, app, 20);
    few.push(short.time);
    await short.close();

    const long = await visitList(browser, app, 2000);
    many.push(long.time);
    letters.push(await timeToLetter(long.page));
    late.push(await lateFrames(long.page));
    await long.close();
  }
  return [
    [
      `list with 2,000 installations (${ms(median(many))}) : with 20 (${ms(median(few))})`,
      ratio(median(many), median(few)),
      '1.5',
    ],
    ['late frames while 2,000 installations scroll past', `${(median(late) * 100).toFixed(1)} %`, '1 %'],
    ['typed letter shows in the search over 2,000 installations', ms(median(letters)), '50 ms'],
  ];
};
