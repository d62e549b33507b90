import type { Browser, Page } from 'playwright-core';
import { newObjId } from '../../simulator/cloud/panels';
import { median } from '../measures/times';
import { logIn, openFolder } from '../openFolder';
import { ms, ratio, type Topic } from '../topic';

const PASSES = 3;
const MAIN_ENTRANCE = 1021;

/** React reports each commit to its developer tools, in a release build too. */
const COUNT_COMMITS = `
  globalThis.commits = 0;
  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: () => { globalThis.commits += 1; },
  };`;

const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).last();

/** Milliseconds from a press on a text until the row of the first tag is visible. */
const timeToRows = async (page: Page, text: string, role: 'button' | 'checkbox') => {
  await shown(page, text).click({ trial: true });
  return shown(page, text).evaluate(async (control: HTMLElement, rowRole) => {
    const start = performance.now();
    control.click();
    while (
      ![...document.querySelectorAll(`[role=${rowRole}]`)].some(
        (row) => row.textContent?.startsWith('Card 1Code') && row.checkVisibility({ opacityProperty: true }),
      )
    ) {
      await new Promise(requestAnimationFrame);
    }
    return performance.now() - start;
  }, role);
};

/** The number of React commits on the gateway's details during one round of polls in which nothing changes. */
const commitsWhileIdle = async (page: Page) => {
  const round = async () => {
    await page.waitForResponse((response) => response.url().endsWith('/tasks/active'));
    await page.waitForTimeout(1000);
    return page.evaluate<number>('globalThis.commits');
  };
  // The toast of the login has to be gone first.
  await page.getByRole('alert').waitFor({ state: 'detached' });
  const before = await round();
  return (await round()) - before;
};

const visit = async (browser: Browser, app: string, tags: number) => {
  const { world, page, close } = await openFolder(browser, app, { beforeStart: COUNT_COMMITS });
  const cloud = world.clouds.prod;
  for (const site of cloud.sites) site.timezone ||= 'Europe/Berlin';
  const held = cloud.panels.get(MAIN_ENTRANCE)?.lists.Tags ?? [];
  held.length = 0;
  for (let index = 0; index < tags; index += 1) {
    // "Card 1" comes first in both lists. The cloud sends the other tags unsorted.
    const number = 1 + ((index * 7919) % tags);
    const Code = number.toString(16).padStart(8, '0');
    held.push({ ObjId: newObjId(), Description: `Card ${number}`, Code, Actions: [1, 255] });
  }

  const { isSettled } = await logIn(page);
  await page.getByRole('tab', { name: 'Installations' }).click();
  const status = page.waitForResponse((response) => response.url().includes('/devices/status'));
  await shown(page, 'Residenz am Park').click();
  await (await status).finished();
  await shown(page, 'Main entrance').click();

  const list = await timeToRows(page, 'Cards', 'button');
  await page.goBack();
  await shown(page, 'Access rules').click();
  await shown(page, 'Staff').click();
  const picker = await timeToRows(page, 'No cards', 'checkbox');
  return { page, close, list, picker, isSettled };
};

/** How long few and many tags of an entrance take to show, and how often an idle gateway's screen re-renders. */
export const measure: Topic = async ({ browser, built }) => {
  const app = await built('app');
  const times = { few: { list: [0], picker: [0] }, many: { list: [0], picker: [0] } };
  let commits = 0;
  for (let pass = 0; pass < PASSES; pass += 1) {
    for (const size of ['few', 'many'] as const) {
      const { page, close, list, picker, isSettled } = await visit(browser, app, size === 'few' ? 20 : 1000);
      times[size].list[pass] = list;
      times[size].picker[pass] = picker;
      if (pass === 0 && size === 'many') {
        for (const screen of ['Edit access rule', 'Staff', 'Program system']) {
          await page.goBack();
          await shown(page, screen).waitFor();
        }
        await isSettled;
        commits = await commitsWhileIdle(page);
      }
      await close();
    }
  }

  const compare = (screen: 'list' | 'picker') => {
    const [many, few] = [median(times.many[screen]), median(times.few[screen])];
    return [`${screen} with 1,000 tags (${ms(many)}) : with 20 (${ms(few)})`, ratio(many, few)] as const;
  };
  return [
    [...compare('list'), '1.5'],
    [...compare('picker'), '1.5'],
    ['drawings after unchanged checks of a gateway and its programming', commits, '0'],
  ];
};
