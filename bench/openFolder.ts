import type { Browser, Page } from 'playwright-core';
import { serveWorld } from '../simulator/server';
import { createWorld } from '../simulator/world';
import type { Language } from '../src/i18n/languages';
import { readIn } from '../walks/texts';

type Options = Parameters<typeof createWorld>[0] & { beforeStart?: string; locale?: string };

/** Opens the app that was built into a folder, with empty storage, as on a new phone. */
export const openFolder = async (
  browser: Browser,
  appFolder: string,
  { beforeStart = '', locale = 'en-GB', ...size }: Options = {},
) => {
  const world = createWorld(size);
  const { address, stop } = await serveWorld(world, { appFolder });
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, locale });
  const page = await context.newPage();
  await page.addInitScript(beforeStart);
  await page.goto(address);
  return {
    world,
    page,
    close: async () => {
      await context.close();
      await stop();
    },
  };
};

/**
 * Logs in, by default as the technician, and waits for the home tab. After that, the data that the login fetches still
 * re-render the screens. `isSettled` resolves when the notice of new firmware, which comes last, has disappeared.
 */
export const logIn = async (
  page: Page,
  { username = 'tina@example.com', password = 'Technician1' } = {},
  language: Language = 'en',
) => {
  const read = readIn(language);
  const press = (text: string) => page.getByText(read(text), { exact: true }).filter({ visible: true }).last().click();
  await press('SPLASH_PAGE.BUTTON');
  await page.getByLabel(read('LOGIN.PLACEHOLDER_MAIL')).fill(username);
  await page.getByLabel(read('LOGIN.PLACEHOLDER_PASSWORD'), { exact: true }).fill(password);
  await page.getByTestId('login').click();
  await press('GLOBAL.SKIP');
  await page.getByText(read('HOME.DASHBOARD_TITLE')).waitFor();
  const notice = page.getByTestId('firmware-notice');
  const isSettled = notice.waitFor().then(() => notice.waitFor({ state: 'detached' }));
  // A benchmark that doesn't await `isSettled` may close the page before.
  isSettled.catch(() => {});
  return { isSettled };
};
