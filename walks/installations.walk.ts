/*
 * Checks the list of installations: a pull must fetch it again, and an applied filter must be
 * removable without opening the filters.
 */
import { openApp, read, type WalkedApp } from './openApp';
import { openInstallations } from './openAutomation';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp();
  await openInstallations(app);
});
afterEach(() => app.close());

test('pulling the list down fetches the installations again', async () => {
  await app.sees('Autohaus Keller');
  Object.assign(app.cloud.sites.find(({ name }) => name === 'Autohaus Keller') ?? {}, { name: 'Zoo' });

  // The drag starts on a visible row and goes down 150 pixels in five moves, because a single jump
  // might not count as a pull.
  const row = await app.page.getByText('Holiday cottage').filter({ visible: true }).last().boundingBox();
  const { x, y } = row ?? { x: 0, y: 0 };
  await app.page.mouse.move(x, y);
  await app.page.mouse.down();
  await app.page.mouse.move(x, y + 150, { steps: 5 });
  await app.page.mouse.up();

  await app.misses('Autohaus Keller');
  // The search has to find Zoo although zo is typed in lower case, and a single hit has its own
  // text.
  await app.type('GLOBAL.SEARCH', 'zo');
  await app.sees(read('INSTALLATIONS.RESULT', { count: '1' }));
  await app.tap('Zoo');
  await app.sees('Customer car park');
});

test('an applied filter is shown above the list, where it can be removed', async () => {
  await app.sees('Schmitz Farm');
  await app.tapIcon('filter-list');
  await app.tap('INSTALLATIONS_FILTERS.CHECKBOX_TWO');
  await app.tap('INSTALLATIONS_FILTERS.BUTTON');
  await app.sees(read('INSTALLATIONS.RESULTS', { count: '2' }));
  await app.misses('Villa Brandt');

  await app.page.getByRole('button', { name: `Close ${read('INSTALLATIONS_FILTERS.CHECKBOX_TWO')}` }).click();
  await app.sees('Villa Brandt');
});
