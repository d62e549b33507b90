/*
 * Compares how long the address book takes to open with 2,000 contacts and with 20. Each visit
 * opens the built app anew, fills the simulated cloud before the login, times the press inside the
 * page and closes again. The medians of both series give one ratio, set against 1.5.
 */
import type { Browser, Page } from 'playwright-core';
import { generateContacts } from '../../simulator/cloud/addressBook';
import { median } from '../measures/times';
import { logIn, openFolder } from '../openFolder';
import { ms, ratio, type Topic } from '../topic';

const PASSES = 5;

/** Milliseconds from the press on the shortcut until the first contact shows and the page answers again. */
const timeToAddressBook = (page: Page) =>
  page.evaluate(async () => {
    const shortcut = [...document.querySelectorAll<HTMLElement>('[role=button]')].find(
      (button) => button.textContent === 'Customer contacts',
    );
    const start = performance.now();
    shortcut?.click();
    while (
      ![...document.querySelectorAll('[role=button]')].some(
        (row) => row.textContent === 'Greta Hahn' && row.checkVisibility({ opacityProperty: true }),
      )
    ) {
      // Waiting for a frame between two looks lets the app render. A loop without it would block
      // the page and never end.
      await new Promise(requestAnimationFrame);
    }
    // The timer gets its turn only when the page's thread is free, so work that still blocks after
    // the row appears counts too.
    await new Promise((resolve) => setTimeout(resolve));
    return performance.now() - start;
  });

const visit = async (browser: Browser, app: string, count: number) => {
  const { world, page, close } = await openFolder(browser, app);
  const { contacts } = world.clouds.prod;
  // The contacts already there count towards the total: with 3 of them and a count of 20, 17 are
  // generated.
  contacts.push(...generateContacts(count - contacts.length));
  await logIn(page);
  const time = await timeToAddressBook(page);
  await close();
  return time;
};

export const measure: Topic = async ({ browser, built }) => {
  const app = await built('app');
  const few: number[] = [];
  const many: number[] = [];
  for (let pass = 0; pass < PASSES; pass += 1) {
    few.push(await visit(browser, app, 20));
    many.push(await visit(browser, app, 2000));
  }
  return [
    [
      `address book with 2,000 contacts (${ms(median(many))}) : with 20 (${ms(median(few))})`,
      ratio(median(many), median(few)),
      '1.5',
    ],
  ];
};
