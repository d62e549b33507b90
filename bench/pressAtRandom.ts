/*
 * Tests the app by pressing controls that a seeded generator picks, while faults are set off in
 * the simulated cloud, phone and devices. Each step finds the controls in the page, presses one,
 * waits for any overlay to go and then checks the screen. The name of the current screen comes
 * from the app's console output, and it labels both the press counts and the faults. The caller
 * owns `findings`, which can collect the results of several rounds.
 */
import type { Page } from 'playwright-core';
import type { Damage } from '../simulator/cloud/faults';
import type { World } from '../simulator/world';
import { SCREEN_FAULTS } from '../walks/screenFaults';

type Control = { name: string; isField: boolean };

/** Finds the controls that a user can press, if need be after scrolling. They stay in `reachable` for the press. */
const FIND_CONTROLS = `(() => {
  const all = document.querySelectorAll('input, textarea, [tabindex="0"], [role=button], [role=link], [role=tab], [role=radio], [role=checkbox], [role=switch]');
  globalThis.reachable = [...all].filter((control) =>
    control.checkVisibility() && control.getBoundingClientRect().height > 0 && !control.readOnly &&
    !control.closest('[aria-hidden=true], [aria-disabled=true]'));
  return reachable.map((control) => ({
    name: (control.getAttribute('aria-label') || control.textContent).trim().slice(0, 40),
    isField: control.matches('input, textarea'),
  }));
})()`;

/**
 * The index counts in the `reachable` of the last search, so nothing may search again in between.
 * Scrolling comes first because it moves the control; the result is its centre, for example x 70
 * for a control at 20 that is 100 wide.
 */
const placeOf = (index: number) => `(() => {
  reachable[${index}].scrollIntoView({ block: 'nearest', inline: 'nearest' });
  const { x, y, width, height } = reachable[${index}].getBoundingClientRect();
  return { x: x + width / 2, y: y + height / 2 };
})()`;

const TYPED = [
  '1234',
  '12345678',
  'Gate',
  'ada@example.com',
  '',
  '0',
  '+4917012345',
  'ä/?"<',
  '192.168.1.77',
  '99999999',
];
/**
 * Replacements for a field of an answer: missing values and values of another type.
 */
const UNEXPECTED = [null, undefined, 7, 'text', [], {}];

/** Random numbers that are the same for the same seed. */
const createRandom = (seed: number) => {
  // The shifts below turn 0 into 0 for ever, so seed 0 starts from 1.
  let state = Math.imul(seed, 2654435761) || 1;
  const next = () => {
    state ^= state << 13;
    state ^= state >>> 17;
    state ^= state << 5;
    // `>>> 0` makes the number unsigned, so the result is at least 0 and below 1, and `oneOf`
    // stays within its list. For an empty list `oneOf` gives undefined.
    return (state >>> 0) / 2 ** 32;
  };
  return {
    chance: (share: number) => next() < share,
    oneOf: <Item>(items: Item[]) => items[Math.floor(next() * items.length)],
  };
};

export type Findings = {
  /** How often each control of each screen was pressed; the rarest comes next. */
  presses: Map<string, number>;
  /**
   * Names of the screens that the rounds have reached.
   */
  screens: Set<string>;
  /** The faults, each with the presses that led to it */
  faults: Map<string, string>;
};

type Round = { page: Page; world: World; seed: number; presses: number; damagesAnswers: boolean };

/** Presses random controls while the network, the cloud and the equipment fail at random. */
export const pressAtRandom = async ({ page, world, seed, presses, damagesAnswers }: Round, findings: Findings) => {
  const { chance, oneOf } = createRandom(seed);
  const { faults, devices } = world.clouds.prod;
  const trail: string[] = [];
  let screen = 'The first screen';
  const note = (fault: string) => {
    // Keeps only the first occurrence of a fault, with the last eight steps before it.
    if (!findings.faults.has(fault)) findings.faults.set(fault, `seed ${seed}: ${trail.slice(-8).join(' > ')}`);
  };

  page.on('pageerror', (failure) => note(`${screen}: uncaught ${failure.message}`));
  page.on('popup', (opened) => opened.close());
  page.on('console', (message) => {
    const line = message.text();
    // A line with `currentRouteName: Home` sets the screen to `Home`; any other line leaves it as
    // it is.
    screen = /currentRouteName: (\S+)/.exec(line)?.[1] ?? screen;
    findings.screens.add(screen);
    if (line.includes('crash-guard')) note(`${screen}: ${line}`);
  });

  // With few damaged fields an answer still reaches the screens. With many, rare fields are damaged too.
  const share = oneOf([0.02, 0.05, 0.2]);
  // Unnamed values and `Success` pass unchanged. Of the other fields, a share of 0.05 replaces
  // about one in 20.
  const damage: Damage = (name, value) => (name && name !== 'Success' && chance(share) ? oneOf(UNEXPECTED) : value);
  if (damagesAnswers) faults.damageAnswers(damage);

  // Functions, so that a mishap happens, and draws its random numbers, only when it is chosen.
  const mishaps = [
    () => faults.refuseNext('/', oneOf([40, 53, 66, 330])),
    () => faults.answerNextWith('/', oneOf([401, 500, 502])),
    () => faults.delayAnswerTo('/', 10_000),
    () => Object.assign(oneOf(devices) ?? {}, { isOnline: chance(0.7) }),
    () => Object.assign(world.phone, { hasMobileData: chance(0.5) }).leave(),
    () => world.phone.join('Office', 'office77'),
    () => world.clock.advance(30_000),
  ];

  const outlastOverlay = async () => {
    for (let waited = 0; await page.getByTestId('loader').count(); waited += 100) {
      // Longer than any request may take
      if (waited > 30_000) return note(`${screen}: the overlay stays`);
      // An overlay gets about 200 ms to go by itself. After that the simulated clock jumps 2
      // seconds for each 100 ms of real waiting, so long timeouts pass quickly.
      if (waited > 200) world.clock.advance(2000);
      await page.waitForTimeout(100);
    }
  };

  const press = async () => {
    const controls = await page.evaluate<Control[]>(FIND_CONTROLS);
    // Controls with the same name on one screen share a count.
    const countOf = ({ name }: Control) => findings.presses.get(`${screen}/${name}`) ?? 0;
    const fewest = Math.min(...controls.map(countOf));
    // Half of the time any control can be chosen, otherwise only the rarest: with counts of 3, 0
    // and 0, one of the last two. Without controls there is nothing to choose, and the step ends.
    const control = oneOf(chance(0.5) ? controls : controls.filter((other) => countOf(other) === fewest));
    if (!control) return;
    findings.presses.set(`${screen}/${control.name}`, countOf(control) + 1);
    trail.push(`${screen}/${control.name}`);
    // `controls` and `reachable` have the same order, so the index fits both.
    const { x, y } = await page.evaluate<{ x: number; y: number }>(placeOf(controls.indexOf(control)));
    await page.mouse.click(x, y, { clickCount: chance(0.05) ? 2 : 1 });
    if (!control.isField) return;
    // Selects what the field holds, so that the new text replaces it.
    await page.keyboard.press('ControlOrMeta+A');
    await page.keyboard.insertText(oneOf(TYPED));
  };

  // Ends early on the login or splash screen, where the user is no longer logged in.
  for (let count = 0; count < presses && !['Login', 'SplashPage'].includes(screen); count += 1) {
    if (chance(0.03)) oneOf(mishaps)();
    if (chance(0.03) && screen !== 'Home') {
      trail.push('back key');
      await page.goBack();
      // The back key has ended the app.
      if (!page.url().startsWith('http')) return;
    } else await press();
    await page.waitForTimeout(150);
    await outlastOverlay();
    if (!(await page.locator('#root :is([dir=auto], [role=button]):visible').count())) note(`${screen}: blank`);
    // Damaged answers can put wrong texts on a screen by themselves, so these checks need
    // undamaged ones.
    if (!damagesAnswers) for (const fault of await page.evaluate<string[]>(SCREEN_FAULTS)) note(`${screen}: ${fault}`);
  }
  if (!damagesAnswers) for (const complaint of world.complaints) note(complaint.slice(0, 300));
};
