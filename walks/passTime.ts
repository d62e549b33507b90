import type { Request } from 'playwright-core';
import type { WalkedApp } from './openApp';

const STEP = 1000;

/** Moves the clocks of the simulated world and of the page together. The app must be opened with `hasMovableClock`. */
export const timeOf = ({ page, world, shows }: WalkedApp) => {
  const underWay = new Set<Request>();
  page.on('request', (request) => underWay.add(request));
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));

  // No time passes in the app while it waits for an answer, however slow the machine is.
  const step = async (ms: number) => {
    do await page.evaluate('new Promise(requestAnimationFrame)');
    while (underWay.size > 0);
    world.clock.advance(ms);
    await page.clock.fastForward(ms);
  };

  return {
    /** Moves the clocks in one step: each timer that falls due runs only once. */
    leap: step,
    /** Moves the clocks second by second, until a text is visible or a condition holds. */
    passUntil: async (awaited: string | (() => unknown), seconds = 60) => {
      const isSo = typeof awaited === 'string' ? () => shows(awaited) : awaited;
      for (let passed = 0; !(await isSo()); passed += STEP) {
        if (passed > seconds * 1000) throw new Error(`"${awaited}" did not show within ${seconds} seconds`);
        await step(STEP);
      }
    },
  };
};
