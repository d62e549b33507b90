import type { Request } from 'playwright-core';
import { KEY_SSID } from '../simulator/onSite/joinKey';
import { untilIdle, untilSynchronised } from './controls';
import { openApp, read, type WalkedApp } from './openApp';
import { goToInstallation } from './openAutomation';
import { enter, TINA } from './people';
import { type Step, TOURS } from './tours';

let app: WalkedApp;
let underWay: Set<Request>;
beforeEach(async () => {
  app = await openApp();
  // The many error toasts would cover the controls to be tapped.
  await app.page.addStyleTag({ content: '[role=alert] { display: none !important }' });
  underWay = new Set();
  app.page.on('request', (request) => underWay.add(request));
  app.page.on('requestfinished', (request) => underWay.delete(request));
  app.page.on('requestfailed', (request) => underWay.delete(request));
});
afterEach(() => app.close());

/** Without these fields, there is no row to tap, or no screen behind it. */
const LEADING_FIELDS =
  /(Id|Type)$|^(Configured|AccessRights|Board(Name|Class|Inputs|Outputs)|Category|Mode|Value|Timezone|[Vv]ersion|url|md5|X-Download-Key)$/;
const LEADING_TEXTS = [
  ...TOURS.flatMap(({ from, ways }) => [from, ...ways].flat())
    .flatMap((step) => (typeof step === 'string' ? read(step) : Object.values(step)))
    .flatMap((text) => [text, ...text.split(' ')]),
  // The cloud's names for some of these texts, and for the features of a board
  ...['MOTION', 'PLANT', 'OPEN'],
  ...['settings', 'commands', 'safetyInputs', 'errorsList', 'cloud', 'boardUsers', 'timers'],
];

const DAMAGES: { damage: string; change: (value: string | number) => unknown }[] = [
  { damage: 'missing', change: () => undefined },
  { damage: 'records', change: () => ({ Some: 'thing' }) },
  { damage: 'of the other kind', change: (value) => (typeof value === 'string' ? 7 : 'text') },
];

const route = () => app.logs.findLast((line) => line.includes('currentRouteName'));

const untilAnswered = async () => {
  do await app.page.evaluate('new Promise((drawn) => requestAnimationFrame(() => requestAnimationFrame(drawn)))');
  while (underWay.size > 0);
  await untilIdle(app);
};

const take = (step: Step) => {
  if (typeof step === 'string') return app.tap(step);
  return 'icon' in step ? app.tapIcon(step.icon) : goToInstallation(app, step.installation);
};

/** Takes the steps, and waits for the screen that the last one opens. */
const go = async (steps: Step[]) => {
  let left: string | undefined;
  for (const step of steps) {
    await untilAnswered();
    left = route();
    await take(step);
  }
  await app.until(() => route() !== left);
  await untilAnswered();
};

const returnTo = async (start?: string) => {
  while (route() !== start) {
    const left = route();
    await app.tapIcon('arrow-left');
    await app.until(() => route() !== left);
    await untilAnswered();
  }
};

// Exceptions in a screen and uncaught errors make the walk fail when its app is closed.
describe.each(DAMAGES)('with texts and numbers that are $damage', ({ change }) => {
  test.each(TOURS)('the screens of $name can be opened and closed', async ({ isOnKey, from, ways }) => {
    const damage = (name: string, value: unknown) => {
      if (typeof value !== 'string' && typeof value !== 'number') return value;
      return LEADING_FIELDS.test(name) || LEADING_TEXTS.includes(String(value)) ? value : change(value);
    };
    if (!isOnKey) app.cloud.faults.damageAnswers(damage);
    await enter(app, TINA);
    if (isOnKey) {
      app.world.boardLink.damageAnswers(damage);
      await untilSynchronised(app);
      app.joinKey();
      await app.sees(KEY_SSID);
    }
    await go(from);
    const start = route();
    for (const way of ways) {
      await go(way);
      await returnTo(start);
    }
  });
});
