/*
 * Puts small pieces of HTML into a real page, runs the script `SCREEN_FAULTS` in it and counts the
 * faults it reports. One page serves all cases, because `setContent` replaces what the case before
 * has left.
 */
import type { Browser, Page } from 'playwright-core';
import { launchBrowser } from './browser';
import { SCREEN_FAULTS } from './screenFaults';

// Every other walk uses this check, and would also pass if the check never found anything.

let browser: Browser;
let page: Page;
beforeAll(async () => {
  browser = await launchBrowser();
  page = await browser.newPage();
});
afterAll(() => browser.close());

// Equal texts count once, so the numbers are for different faults. "Hello {{name}}, undefined" has
// two: the open placeholder and the word undefined. In the nested buttons, the outer one is named
// by its text "Gate" and the inner one has no name, which makes one. A switch inside a named
// button needs no name of its own, hence 0.
test.each([
  { html: 'GLOBAL.ERRORS.77', faults: 1 },
  { html: 'DEVICES.12', faults: 1 },
  { html: 'VYKA_MODULE_SETTINGS.NewSetting', faults: 1 },
  { html: 'NO_SUCH_GROUP.TITLE', faults: 1 },
  { html: 'READ_ONLY_MODE', faults: 1 },
  { html: 'Hello {{name}}, undefined', faults: 2 },
  { html: '<input aria-label="GLOBAL.SEARCH">', faults: 1 },
  { html: '<input value="Gate"><textarea>Gate</textarea>', faults: 2 },
  { html: '<div role="slider">12</div>', faults: 1 },
  { html: '<div role="switch"></div><div role="checkbox"></div><div role="radio"></div>', faults: 3 },
  { html: '<div tabindex="0"><svg></svg></div>', faults: 1 },
  { html: '<div role="button">Gate <div role="button"><svg></svg></div></div>', faults: 1 },
  { html: '<div role="button">Light <input role="switch"></div>', faults: 0 },
  { html: '<input aria-label="Name"> QIRO_KEY_0042 <div aria-hidden="true"><input></div>', faults: 0 },
])('$html has $faults faults', async ({ html, faults }) => {
  await page.setContent(html);
  expect(await page.evaluate(SCREEN_FAULTS)).toHaveLength(faults);
});
