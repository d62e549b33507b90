import type { Browser, BrowserContext, Locator, Page } from 'playwright-core';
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

/** Shorter than the timeout of a test, so that the error says what did not appear. */
const PATIENCE = 30_000;

const HIDE_FIRMWARE_NOTICE = `{
  const sheet = new CSSStyleSheet();
  sheet.insertRule('[data-testid=firmware-notice] { display: none !important }');
  document.adoptedStyleSheets.push(sheet);
}`;

/** Whether no toast has moved during two frames */
const DO_TOASTS_REST = `new Promise((resolve) => {
  const places = () =>
    [...document.querySelectorAll('[role=alert]')].map((toast) => Math.round(toast.getBoundingClientRect().y)).join();
  const before = places();
  requestAnimationFrame(() => requestAnimationFrame(() => resolve(places() === before)));
})`;

/** Returns the English text of a key. Any other text is returned unchanged. */
export const read = readIn('en');

/**
 * Whether the app's database contains a text in the data of a signed-in user. Before the login, the app stores the same
 * data without a user.
 */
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
 * Opens the whole app in a browser, with a separate simulated world. Walks find controls by the texts that users read.
 * With `secondPhoneIn: first.world`, the app runs on another phone in the same world, with its own storage and Wi-Fi.
 * Closing either app stops the world's clock, so close both at the end.
 */
export const openApp = async ({
  viewport = SMALL_PHONE,
  locale = 'en-GB' as `${Language}-${string}`,
  appFolder = 'dist/walks/app',
  timezoneId = undefined as string | undefined,
  secondPhoneIn = undefined as World | undefined,
  /** Whether the walk can move the page's clock forward: see `timeOf`. */
  hasMovableClock = false,
  /** The notice covers the headers for ten seconds after each login, so it is hidden by default. */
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
  /** Adds to the failure of a step what covers the screen, and what the app did last. */
  const explained = (step: () => Promise<void>) =>
    step().catch(async (failure: Error) => {
      const covers = await page.locator('[role=dialog], [role=alert]').allTextContents();
      // Jest prints the stack, which begins with the message as it was when the step failed.
      failure.stack = `Sheet and toasts: ${covers.join(' | ')}\n${logs.slice(-10).join('\n')}\n${failure.stack}`;
      throw failure;
    });
  const press = async (control: Locator) => {
    // A toast that slides over the control between mouse down and mouse up would take the click.
    while (!(await page.evaluate(DO_TOASTS_REST).catch(() => true)));
    await explained(() => control.click());
  };
  const screenFaults = new Set<string>();
  const sees = async (text: string) => {
    await explained(() => visible(text).waitFor());
    for (const fault of await page.evaluate<string[]>(SCREEN_FAULTS)) screenFaults.add(`Beside "${text}": ${fault}`);
  };
  const tap = (text: string) => press(visible(text));
  const tapIcon = (testId: string) => press(page.getByTestId(testId).filter({ visible: true }).last());
  /** Taps the field and replaces its text, as a user does. */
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
    /** The lines that the app wrote to the console, the URLs that it requested, and its uncaught errors */
    logs,
    requests,
    failures,
    /** Whether the text is visible now, without waiting */
    shows: (text: string) => visible(text).isVisible(),
    /**
     * Waits for a text, and checks the whole screen. Faults on the screen make the walk fail when the app is closed.
     */
    sees,
    screenFaults,
    misses: (text: string) =>
      page.getByText(read(text), { exact: true }).filter({ visible: true }).waitFor({ state: 'detached' }),
    tap,
    tapIcon,
    type,
    /** Ticks or unticks a checkbox. */
    tick: (text: string) => page.getByRole('checkbox', { name: read(text).replaceAll('**', ''), exact: true }).click(),
    /** Signs in on the login page, by default as a technician. */
    submitLogin,
    /** Signs in from the splash page. */
    logIn: async (credentials?: Parameters<typeof submitLogin>[0]) => {
      await tap('SPLASH_PAGE.BUTTON');
      await submitLogin(credentials);
    },
    /** Presses a control in a row of the simulated world's page. */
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
     * Joins the QIRO KEY as in the phone's settings, and returns the board behind the KEY. This is the barn gate of
     * "Schmitz Farm", unless another board is plugged in. The app notices the new Wi-Fi within three seconds.
     */
    joinKey: (plugged?: Board) => joinKey(world, plugged),
    leaveKey: () => leaveKey(world),
    /** Waits for a change that the user can't read, such as one in the simulated world. */
    until: (isSo: () => unknown) =>
      explained(async () => {
        for (const start = Date.now(); !(await isSo()); await page.waitForTimeout(20)) {
          if (Date.now() - start > PATIENCE) throw new Error(`It never came to ${isSo}`);
        }
      }),
    /** Whether the app has stored the text now, without waiting */
    isStored: (text: string) => isStored(page, text),
    /** Presses the browser's back button, which stands for the phone's back key. */
    goBack: () => page.goBack(),
    /**
     * Ends the app and starts it again on the same phone. A phone gives the app time to save its changes first, but a
     * browser does not. So pass texts that must be stored before the restart.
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
