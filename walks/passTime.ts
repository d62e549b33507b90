import type { Request } from 'playwright-core';
import type { WalkedApp } from './openApp';

const STEP = 1000;

/** Moves the clocks of an app that was opened with `hasMovableClock`, the world's and the page's together. */
export const timeOf = ({ page, world, shows }: WalkedApp) => {
  const underWay = new Set<Request>();
  page.on('request', (request) => underWay.add(request));
  page.on('requestfinished', (request) => underWay.delete(request));
  page.on('requestfailed', (request) => underWay.delete(request));

  // However slow the machine is, no time passes in the app while it waits for an answer.
  const step = async (ms: number) => {
    do await page.evaluate('new Promise(requestAnimationFrame)');
    while (underWay.size > 0);
    world.clock.advance(ms);
    await page.clock.fastForward(ms);
  };

  return {
    /** In one leap: each timer that falls due runs once. */
    leap: step,
    /** Second by second, until the user reads the text, or until something is so */
    passUntil: async (awaited: string | (() => unknown), seconds = 60) => {
      const isSo = typeof awaited === 'string' ? () => shows(awaited) : awaited;
      for (let passed = 0; !(await isSo()); passed += STEP) {
        if (passed > seconds * 1000) throw new Error(`"${awaited}" did not show within ${seconds} seconds`);
        await step(STEP);
      }
    },
  };
};
