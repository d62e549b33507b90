import type { Browser, Page } from 'playwright-core';
import { serveWorld } from '../simulator/server';
import { createWorld } from '../simulator/world';

type Options = Parameters<typeof createWorld>[0] & { beforeStart?: string };

/** Opens the app that a folder holds, as a phone that has never seen it. */
export const openFolder = async (browser: Browser, appFolder: string, { beforeStart = '', ...size }: Options = {}) => {
  const world = createWorld(size);
  const { address, stop } = await serveWorld(world, { appFolder });
  const context = await browser.newContext({ viewport: { width: 360, height: 640 }, locale: 'en-GB' });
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

/** As the technician unless told otherwise, up to the home tab */
export const logIn = async (page: Page, { username = 'tina@example.com', password = 'Technician1' } = {}) => {
  const press = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).last().click();
  await press('Log in');
  await page.getByLabel('E-mail or username').fill(username);
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByTestId('login').click();
  await press('Skip');
  await page.getByText('Your dashboard').waitFor();
};
