/*
 * Times how long an automation's board users take to show, with 20 and with 1,000, and how fast
 * the filter chips answer. The users are put into the simulated board before the login;
 * `visitList` then walks to the automation and times the card and each chip with `timeToRow`. The
 * row names it waits for follow from the order of `TYPES`, so both have to change together.
 */
import type { Browser, Page } from 'playwright-core';
import { createBoardUser } from '../../simulator/boardMemory';
import { median } from '../measures/times';
import { logIn, openFolder } from '../openFolder';
import { ms, ratio, type Topic } from '../topic';

const PASSES = 5;
const CARD = 'Remote controls, keypad codes and keycards';

/** Of every five, two are the buttons of one remote control; then a fixed code, a keypad code and a transponder. */
const TYPES = [64, 64, 128, 4, 5];

const boardUsers = (length: number) =>
  Array.from({ length }, (_, Position) => {
    const kind = Position % TYPES.length;
    // Both buttons of a remote control get the same number: positions 5 and 6 give (5 - 0 + 1) * 4
    // = 24 and (6 - 1 + 1) * 4 = 24. Position 7 gives (7 - 2 + 2) * 4 = 28.
    const own = ((Position - kind + Math.max(kind, 1)) * 4).toString(16).padStart(16, '0');
    const Name = `User ${Position}`;
    // The second digit is 1 for the second button of a remote control and 0 otherwise. It alone
    // keeps the codes of the two buttons apart.
    const known = { Code: `0${kind === 1 ? 1 : 0}${own}`, Type: TYPES[kind], Mode: 9, Name, GroupName: Name };
    return { ...createBoardUser(known), Position };
  });

/** Milliseconds from a press on the control with this text until the row with that name can be pressed. */
const timeToRow = (page: Page, pressed: string, name: string) =>
  page.evaluate(
    async ([control, row]) => {
      const start = performance.now();
      [...document.querySelectorAll<HTMLElement>('[role=button]')]
        .findLast((button) => button.textContent === control)
        ?.click();
      // The loader has to be gone and the row has to be enabled and near the top. Without the
      // bound of 330 pixels, a row further down in the list from before the filter could end the
      // wait too early.
      while (
        document.querySelector('[data-testid=loader]') ||
        ![...document.querySelectorAll('[role=button]:not([aria-disabled=true])')].some(
          (button) => button.textContent?.startsWith(row) && button.getBoundingClientRect().top < 330,
        )
      ) {
        await new Promise(requestAnimationFrame);
      }
      await new Promise((resolve) => setTimeout(resolve));
      return performance.now() - start;
    },
    [pressed, name],
  );

const visitList = async (browser: Browser, app: string, count: number) => {
  const { world, page, close } = await openFolder(browser, app);
  const board = world.clouds.prod.devices.find(({ name }) => name === 'Front gate')?.board;
  Object.assign(board ?? {}, { boardUsers: boardUsers(count), boardUserPlaces: 1000 });
  const press = (text: string) => page.getByText(text, { exact: true }).filter({ visible: true }).last().click();

  await logIn(page);
  await press('Installations');
  // Listening starts before the press that leads to the request, so the answer cannot slip by.
  const status = page.waitForResponse(/devices\/status/);
  await press('Villa Brandt');
  await (await status).finished();
  await press('Front gate');
  await page.getByText(CARD).waitFor();
  await page.waitForTimeout(1000);

  // The letter is what follows the name in the row's text. Without it, "User 2" would match "User
  // 20" as well.
  const list = await timeToRow(page, CARD, 'User 0R');
  const chips: number[] = [];
  for (const [chip, row] of [
    ['Fixed code', 'User 2N'],
    ['Keypad code', 'User 3K'],
    ['Transponder', 'User 4T'],
    ['All', 'User 0R'],
  ]) {
    // A pause, so that work left over from the previous press is not counted with the next.
    await page.waitForTimeout(300);
    chips.push(await timeToRow(page, chip, row));
  }
  await close();
  // The slowest of the four chips stands for the visit.
  return { list, chip: Math.max(...chips) };
};

/** How long an automation's board users take to show, with few and with 1,000, when none are on the phone yet. */
export const measure: Topic = async ({ browser, built }) => {
  const app = await built('app');
  const few: number[] = [];
  const many: number[] = [];
  const chips: number[] = [];
  for (let pass = 0; pass < PASSES; pass += 1) {
    few.push((await visitList(browser, app, 20)).list);
    const { list, chip } = await visitList(browser, app, 1000);
    many.push(list);
    chips.push(chip);
  }
  return [
    [
      `list with 1,000 board users (${ms(median(many))}) : with 20 (${ms(median(few))})`,
      ratio(median(many), median(few)),
      '1.5',
    ],
    ['filter chip answers over 1,000 board users', ms(median(chips)), '100 ms'],
  ];
};
