import type { Browser, BrowserContext, Page } from 'playwright-core';
import { serveWorld } from '../simulator/server';
import { createWorld } from '../simulator/world';
import english from '../src/i18n/resources/en.json';
import { launchBrowser } from './browser';

let browser: Promise<Browser> | undefined;

const SMALL_PHONE = { width: 360, height: 640 };

/** The text that a key stands for; what is no key is the text itself. */
export const read = (textOrKey: string, values: Record<string, string> = {}) => {
  const found = textOrKey
    .split('.')
    .reduce<unknown>((node, name) => (node as Record<string, unknown> | undefined)?.[name], english);
  const text = typeof found === 'string' ? found : textOrKey;
  return text.replace(/\{\{(\w+)\}\}/g, (placeholder, name) => values[name] ?? placeholder);
};

/** The whole app in a browser, against a world of its own. Controls are found by what the user reads. */
export const openApp = async ({ viewport = SMALL_PHONE, locale = 'en-GB' } = {}) => {
  browser ??= launchBrowser();
  const world = createWorld();
  const { address, stop } = await serveWorld(world, { appFolder: 'dist/web' });
  const context: BrowserContext = await (await browser).newContext({ viewport, locale, hasTouch: true });
  const page: Page = await context.newPage();
  const logs: string[] = [];
  const requests: string[] = [];
  const failures: string[] = [];
  page.on('console', (message) => logs.push(message.text()));
  page.on('request', (request) => requests.push(request.url()));
  page.on('pageerror', (failure) => failures.push(String(failure.stack)));
  await page.goto(address);

  const visible = (text: string) => page.getByText(read(text), { exact: true }).filter({ visible: true }).last();
  const tap = (text: string) => visible(text).click();
  const tapIcon = (testId: string) => page.getByTestId(testId).filter({ visible: true }).last().click();
  const type = (label: string, text: string) => page.getByLabel(read(label), { exact: true }).fill(text);

  return {
    world,
    cloud: world.clouds.prod,
    page,
    context,
    /** What the app wrote to the console, and which addresses it asked for. */
    logs,
    requests,
    sees: (text: string) => visible(text).waitFor(),
    misses: (text: string) =>
      page.getByText(read(text), { exact: true }).filter({ visible: true }).waitFor({ state: 'detached' }),
    tap,
    tapIcon,
    type,
    /** From the splash page; as a technician unless told otherwise. */
    logIn: async ({ username = 'tina@example.com', password = 'Technician1', isRemembered = false } = {}) => {
      await tap('SPLASH_PAGE.BUTTON');
      await type('LOGIN.PLACEHOLDER_MAIL', username);
      await type('LOGIN.PLACEHOLDER_PASSWORD', password);
      if (isRemembered) await tap('LOGIN.ACCESS_REMEMBER');
      await tapIcon('login');
    },
    /** Ends the app and starts it again on the same phone. */
    restart: () => page.goto(address),
    close: async () => {
      await context.close();
      await stop();
      expect(failures).toEqual([]);
      expect(world.complaints).toEqual([]);
    },
  };
};

export type WalkedApp = Awaited<ReturnType<typeof openApp>>;

afterAll(async () => {
  await (await browser)?.close();
});
