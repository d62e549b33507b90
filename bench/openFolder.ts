import type { Browser } from 'playwright-core';
import { serveWorld } from '../simulator/server';
import { createWorld } from '../simulator/world';

/** Opens the app that a folder holds, as a phone that has never seen it. */
export const openFolder = async (
  browser: Browser,
  appFolder: string,
  { installations, beforeStart = '' }: { installations?: number; beforeStart?: string } = {},
) => {
  const { address, stop } = await serveWorld(createWorld({ installations }), { appFolder });
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, locale: 'en-GB' });
  const page = await context.newPage();
  await page.addInitScript(beforeStart);
  await page.goto(address);
  return {
    page,
    close: async () => {
      await context.close();
      await stop();
    },
  };
};
