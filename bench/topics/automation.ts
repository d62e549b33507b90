/*
 * Counts what React renders on an automation's screens and times a slider's move. A hook set
 * before the app starts collects the props of rendered components in the page's global `rendered`.
 * Each step empties that list, lets polls or a press on plus go by, and reads it. The settings do
 * not come from the simulated cloud but from a route that answers with 200 sliders.
 */
import type { Page } from 'playwright-core';
import { median } from '../measures/times';
import { logIn, openFolder } from '../openFolder';
import { ms, type Topic } from '../topic';

const SETTINGS = 200;
const MOVES = 9;

/** React reports each commit to its developer tools. This records the props of each component that was rendered. */
const WATCH_RENDERS = `
  globalThis.rendered = [];
  const PERFORMED_WORK = 1;
  const visit = (first) => {
    for (let fiber = first; fiber; fiber = fiber.sibling) {
      if (fiber.flags & PERFORMED_WORK) rendered.push(fiber.memoizedProps);
      if (fiber.child !== fiber.alternate?.child) visit(fiber.child);
    }
  };
  globalThis.__REACT_DEVTOOLS_GLOBAL_HOOK__ = {
    supportsFiber: true,
    inject: () => 1,
    onCommitFiberRoot: (_renderer, root) => visit(root.current),
  };
`;

/**
 * The ids run from 1000 to 1199. From the value 10, nine moves of one step would end at 19, far
 * from either limit.
 */
const manySliders = Array.from({ length: SETTINGS }, (_, index) => ({
  Id: 1000 + index,
  Name: `setting_${index}`,
  Description: `Setting ${index}`,
  AccessRights: 'RW',
  Value: 10,
  ControlItem: { Type: 'slider', Min: 0, Max: 100, StepSize: 1, DisplayScale: 1 },
}));

/**
 * Waits for the whole body, not just the headers. It sees only responses that arrive after the
 * call, so it has to start before whatever triggers the poll.
 */
const statusPoll = async (page: Page) => (await page.waitForResponse(/\/devices\/status/)).finished();

/** Milliseconds from a press on plus until the frame that shows it, and how many settings' controls were rendered. */
const moveSlider = (page: Page) =>
  page.evaluate<{ time: number; controls: number }>(`(async () => {
    rendered.length = 0;
    const start = performance.now();
    document.querySelector('[data-testid=slider-plus]').click();
    await new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));
    const time = performance.now() - start;
    return { time, controls: new Set(rendered.flatMap((props) => props?.setting?.id ?? [])).size };
  })()`);

/** What re-renders on an automation's screen when nothing changes, and among many settings when one changes. */
export const measure: Topic = async ({ browser, built }) => {
  // React looks for the hook once, when it loads, so the script has to run before the app's own.
  const { page, close } = await openFolder(browser, await built('app'), { beforeStart: WATCH_RENDERS });
  const text = (shown: string) => page.getByText(shown, { exact: true }).filter({ visible: true }).last();
  await page.route(/\/automations\/\d+\/settings/, (route) =>
    route.fulfill({
      json: {
        Success: true,
        Data: { SettingsCategories: [{ Category: 'many', Description: 'Many', Settings: manySliders }] },
      },
    }),
  );

  const { isSettled } = await logIn(page);
  await text('Installations').click();
  // The wait begins before the press; the other way round, a quick first answer could be missed.
  await Promise.all([statusPoll(page), text('Villa Brandt').click()]);
  await text('Front gate').click();
  await text('Quick setup').waitFor();
  // After two polls the synchronisation that follows a login has ended.
  await isSettled;
  for (let poll = 0; poll < 2; poll += 1) await statusPoll(page);
  // Drops what the login, the navigation and the first polls rendered. After three more polls the
  // length of the list is the result.
  await page.evaluate('rendered.length = 0');
  for (let poll = 0; poll < 3; poll += 1) await statusPoll(page);
  const afterSamePolls = await page.evaluate<number>('rendered.length');

  await text('Parameter configuration').click();
  await text('OK, got it').click();
  await text('Many').click();
  await text('Setting 100').click();
  const moves = [];
  // One move after the other, as each empties the shared list and reads it again. A setting counts
  // once per move, however many components received it, because the ids go through a set.
  for (let move = 0; move < MOVES; move += 1) moves.push(await moveSlider(page));
  await close();

  // The controls take the worst of the nine moves, so a single superfluous render shows. The time
  // takes the median, so a single slow frame does not decide it.
  return [
    ["components rendered again by unchanged polls of an automation's screen", afterSamePolls, '0'],
    [
      `controls rendered again when one of ${SETTINGS} sliders moves`,
      Math.max(...moves.map(({ controls }) => controls)),
      '1',
    ],
    [`a slider's move shows among ${SETTINGS} settings`, ms(median(moves.map(({ time }) => time))), '50 ms'],
  ];
};
