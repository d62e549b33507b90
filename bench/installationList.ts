/*
 * Measures the installations tab of the built web app in a browser. Each pass opens the app twice
 * with empty storage, first with 20 installations and then with 2,000, logs in and times the list.
 * Typing and scrolling are measured on the long list only. The timing runs inside the page, so the
 * messages between this process and the browser don't count.
 */
import type { Browser, Page } from 'playwright-core';
import { median } from './measures/times';
import { openFolder } from './openFolder';

const PASSES = 3;
/**
 * In milliseconds. At 60 frames a second a frame takes 16.7, so a single missed frame (33.3) is
 * late, while a small delay is not.
 */
const LATE_FRAME = 25;

const logIn = async (page: Page) => {
  // Several mounted screens can hold the same text. `last` picks one visible match, because
  // Playwright refuses to click when a locator matches more than one element.
  const press = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).last().click();
  await press('Log in');
  await page.getByLabel('E-mail or username').fill('tina@example.com');
  await page.getByLabel('Password', { exact: true }).fill('Technician1');
  await page.getByTestId('login').click();
  await press('Skip');
  await page.getByText('Your dashboard').waitFor();
};

/** Milliseconds from the press on the tab until the first installation shows. */
const timeToList = (page: Page) =>
  page.evaluate(async () => {
    const start = performance.now();
    for (const tab of document.querySelectorAll<HTMLElement>('[role=tab]')) {
      if (tab.textContent === 'Installations') tab.click();
    }
    // Looks once per frame. The height matters because a row can be in the document while its
    // screen is hidden, and then it measures 0.
    while (
      ![...document.querySelectorAll('[role=button]')].some(
        (row) => row.textContent?.includes('Autohaus Keller') && row.getBoundingClientRect().height > 0,
      )
    ) {
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - start;
  });

/** The share of frames that come late while the list runs from its beginning to its end. */
const lateFrames = (page: Page) =>
  page.evaluate(async (lateFrame) => {
    // Recognises the list by its size: the first `div` that scrolls and holds more than 50,000
    // pixels of content.
    const list = [...document.querySelectorAll('div')].find(
      (element) => getComputedStyle(element).overflowY === 'auto' && element.scrollHeight > 50_000,
    );
    if (!list) throw new Error('No long list');
    let frames = 0;
    let late = 0;
    let last = performance.now();
    // The height is read again in each round, as it can change while rows are drawn. The 1 pixel
    // allows for fractional scroll positions that never quite reach the end.
    while (list.scrollTop < list.scrollHeight - list.clientHeight - 1) {
      list.scrollTop += 100;
      const now = await new Promise<number>((resolve) => requestAnimationFrame(() => resolve(performance.now())));
      frames += 1;
      // Gaps of 17, 34 and 16 ms give one late frame of three, so a share of 0.33.
      if (now - last > lateFrame) late += 1;
      last = now;
    }
    return late / frames;
  }, LATE_FRAME);

/** Milliseconds until the letter typed last stands on the screen. */
const timeToLetter = async (page: Page) => {
  const times: number[] = [];
  for (const text of ['v', 'vi', 'vil', 'vill', 'villa', '']) {
    times.push(
      await page.evaluate(async (typed) => {
        const field = document.querySelector<HTMLInputElement>('input[aria-label=Search]');
        const start = performance.now();
        // React remembers the value set through the field itself and ignores an `input` event that
        // brings no change. The setter of the prototype goes round that memory.
        Object.getOwnPropertyDescriptor(HTMLInputElement.prototype, 'value')?.set?.call(field, typed);
        field?.dispatchEvent(new Event('input', { bubbles: true }));
        // A frame callback runs before the browser paints; the timeout set in it normally runs
        // after.
        await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
        return performance.now() - start;
      }, text),
    );
    // Lets work left by this letter end, so that it doesn't count towards the next.
    await page.waitForTimeout(200);
  }
  return Math.max(...times);
};

const visitList = async (browser: Browser, installations: number) => {
  const { page, close } = await openFolder(browser, 'dist/web', { installations });
  await logIn(page);
  return { page, close, time: await timeToList(page) };
};

/** The installations tab of a technician who looks after few sites, and of one with 2,000. */
export const measureInstallationList = async (browser: Browser) => {
  const few: number[] = [];
  const many: number[] = [];
  const late: number[] = [];
  const letters: number[] = [];
  for (let pass = 0; pass < PASSES; pass += 1) {
    const short = await visitList(browser, 20);
    few.push(short.time);
    await short.close();

    const long = await visitList(browser, 2000);
    many.push(long.time);
    letters.push(await timeToLetter(long.page));
    late.push(await lateFrames(long.page));
    await long.close();
  }
  return {
    fewInstallations: median(few),
    manyInstallations: median(many),
    lateFrames: median(late),
    letter: median(letters),
  };
};
