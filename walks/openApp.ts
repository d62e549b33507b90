import type { Browser, BrowserContext, Page } from 'playwright-core';
import type { Board } from '../simulator/equipment';
import { joinKey, leaveKey } from '../simulator/onSite/joinKey';
import { createPhone } from '../simulator/phone';
import { serveWorld } from '../simulator/server';
import { createWorld, type World } from '../simulator/world';
import type { Language } from '../src/i18n/languages';
import { launchBrowser } from './browser';
import { SCREEN_FAULTS } from './screenFaults';
import { readIn } from './texts';

let browser: Promise<Browser> | undefined;

const SMALL_PHONE = { width: 360, height: 640 };

/** A wait ends sooner than its test, so that the failure tells what did not come. */
const PATIENCE = 15_000;

const HIDE_FIRMWARE_NOTICE = `{
  const sheet = new CSSStyleSheet();
  sheet.insertRule('[data-testid=firmware-notice] { display: none !important }');
  document.adoptedStyleSheets.push(sheet);
}`;

/** The text that a key stands for; what is no key is the text itself. */
export const read = readIn('en');

/** Whether the app's database holds a text for somebody who has signed in; before that it stores the same for nobody. */
const isStored = (page: Page, text: string) =>
  page.evaluate(
    (wanted) =>
      new Promise<boolean>((resolve) => {
        const opening = indexedDB.open('pavento');
        opening.onsuccess = () => {
          const entries = opening.result.transaction('entries').objectStore('entries');
          const keys = entries.getAllKeys();
          const values = entries.getAll();
          values.onsuccess = () => {
            opening.result.close();
            resolve(
              values.result.some((value, at) => !/nobody/.test(String(keys.result[at])) && value.includes(wanted)),
            );
          };
        };
      }),
    text,
  );

/**
 * The whole app in a browser, against a world of its own. Controls are found by what the user reads.
 *
 * With `secondPhoneIn: first.world` it runs on another phone in that world, with a storage and a radio of its own.
 * Closing either app stops the world's clock, so close both at the end.
 */
export const openApp = async ({
  viewport = SMALL_PHONE,
  locale = 'en-GB' as `${Language}-${string}`,
  appFolder = 'dist/walks/app',
  timezoneId = undefined as string | undefined,
  secondPhoneIn = undefined as World | undefined,
  /** The page's clock can be moved forward: see `timeOf`. */
  hasMovableClock = false,
  /** After each login it lies over the headers for ten seconds, so other walks do without it. */
  showsFirmwareNotice = false,
} = {}) => {
  const read = readIn(locale.slice(0, 2) as Language);
  browser ??= launchBrowser();
  const world: World = secondPhoneIn
    ? { ...secondPhoneIn, phone: createPhone(secondPhoneIn.phone.networks) }
    : createWorld();
  const { address, stop } = await serveWorld(world, { appFolder });
  const context: BrowserContext = await (await browser).newContext({ viewport, locale, timezoneId, hasTouch: true });
  if (hasMovableClock) await context.clock.install();
  if (!showsFirmwareNotice) await context.addInitScript(HIDE_FIRMWARE_NOTICE);
  const page: Page = await context.newPage();
  page.setDefaultTimeout(PATIENCE);
  const logs: string[] = [];
  const requests: string[] = [];
  const failures: string[] = [];
  page.on('console', (message) => logs.push(message.text()));
  page.on('request', (request) => requests.push(request.url()));
  page.on('pageerror', (failure) => failures.push(String(failure.stack)));
  await page.goto(address);

  const visible = (text: string) => page.getByText(read(text), { exact: true }).filter({ visible: true }).last();
  const screenFaults = new Set<string>();
  const sees = async (text: string) => {
    await visible(text).waitFor();
    for (const fault of await page.evaluate<string[]>(SCREEN_FAULTS)) screenFaults.add(`Beside "${text}": ${fault}`);
  };
  const tap = (text: string) => visible(text).click();
  const tapIcon = (testId: string) => page.getByTestId(testId).filter({ visible: true }).last().click();
  /** As a finger would: taps the field, then types over what it holds. */
  const type = async (label: string, text: string) => {
    await page.getByLabel(read(label), { exact: true }).filter({ visible: true }).last().click();
    await page.keyboard.press('ControlOrMeta+A');
    if (text) await page.keyboard.type(text);
    else await page.keyboard.press('Backspace');
  };
  const submitLogin = async ({
    username = 'tina@example.com',
    password = 'Technician1',
    isRemembered = false,
  } = {}) => {
    await type('LOGIN.PLACEHOLDER_MAIL', username);
    await type('LOGIN.PLACEHOLDER_PASSWORD', password);
    if (isRemembered) await tap('LOGIN.ACCESS_REMEMBER');
    await tapIcon('login');
  };

  return {
    world,
    cloud: world.clouds.prod,
    phone: world.phone,
    page,
    context,
    /** What the app wrote to the console, which addresses it asked for, and what it threw uncaught. */
    logs,
    requests,
    failures,
    /** Now, without waiting for it */
    shows: (text: string) => visible(text).isVisible(),
    /** Also looks over the whole screen; what is wrong there fails the walk at its end. */
    sees,
    screenFaults,
    misses: (text: string) =>
      page.getByText(read(text), { exact: true }).filter({ visible: true }).waitFor({ state: 'detached' }),
    tap,
    tapIcon,
    type,
    /** Ticks a box, or takes the tick away. */
    tick: (text: string) => page.getByRole('checkbox', { name: read(text).replaceAll('**', ''), exact: true }).click(),
    /** On the login page; as a technician unless told otherwise. */
    submitLogin,
    /** The same from the splash page */
    logIn: async (credentials?: Parameters<typeof submitLogin>[0]) => {
      await tap('SPLASH_PAGE.BUTTON');
      await submitLogin(credentials);
    },
    /** Presses a control in a row of the world's page, as the person on site. */
    byHand: async (row: string, control: string, fields: Record<string, string> = {}) => {
      const worldPage = await context.newPage();
      await worldPage.goto(`${address}/world`);
      const form = worldPage
        .getByRole('row')
        .filter({ has: worldPage.getByRole('rowheader', { name: row }) })
        .locator('form')
        .filter({ has: worldPage.getByRole('button', { name: control, exact: true }) });
      for (const [name, value] of Object.entries(fields)) {
        const field = form.getByLabel(name, { exact: true });
        await ((await field.locator('option').count()) ? field.selectOption(value) : field.fill(value));
      }
      const answer = worldPage.waitForResponse((response) => response.request().method() === 'POST');
      await form.getByRole('button').click();
      if (!(await answer).ok()) throw new Error(await (await answer).text());
      await worldPage.close();
    },
    /**
     * Joins the QIRO KEY as in the phone's settings, and gives the board behind it: that of the barn gate of "Schmitz
     * Farm" unless another is plugged in. The app notices at its next look at the Wi-Fi, within three seconds.
     */
    joinKey: (plugged?: Board) => joinKey(world, plugged),
    leaveKey: () => leaveKey(world),
    /** Waits for what happens in the world, where the user sees nothing of it. */
    until: async (isSo: () => unknown) => {
      for (const start = Date.now(); !isSo(); await page.waitForTimeout(20)) {
        if (Date.now() - start > PATIENCE) throw new Error(`It never came to ${isSo}`);
      }
    },
    /** Now, without waiting for it */
    isStored: (text: string) => isStored(page, text),
    /** The browser's back button, which stands for the phone's key */
    goBack: () => page.goBack(),
    /**
     * Ends the app and starts it again on the same phone. A phone gives an app the time to store what has changed, a
     * browser does not: name texts that have to be stored by then.
     */
    restart: async (...stored: string[]) => {
      for (const text of stored) {
        for (const start = Date.now(); !(await isStored(page, text)); await page.waitForTimeout(50)) {
          if (Date.now() - start > PATIENCE) throw new Error(`The app never stored ${text}`);
        }
      }
      await page.goto(address);
    },
    close: async () => {
      await context.close();
      await stop();
      expect([...failures, ...screenFaults, ...logs.filter((line) => line.includes('crash-guard'))]).toEqual([]);
      expect(world.complaints).toEqual([]);
    },
  };
};

export type WalkedApp = Awaited<ReturnType<typeof openApp>>;

afterAll(async () => {
  await (await browser)?.close();
});
