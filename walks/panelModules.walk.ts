/*
 * Walks through the module list of an entrance panel: assigning buttons to units, adding,
 * renaming, sorting and deleting modules, and what remains possible during programming. Each test
 * starts in that list with a fresh entrance. The tests act on the screen and then compare
 * `app.panel`, the simulated device, with what the user was shown. Some requests are made to fail
 * on purpose, to see that the app neither loses earlier changes nor keeps a refused order.
 */
import { atEntrance, type Entrance } from './atEntrance';
import { SUCCEEDED } from './toasts';

jest.setTimeout(60_000);

let app: Entrance;
beforeEach(async () => {
  app = await atEntrance();
  await app.tap('VYKA.CONFIG_MODULE.MANAGE_MODULE');
  await app.sees('VYKBFVS');
});
afterEach(() => app.close());

/**
 * The id that a panel button holds while no unit is assigned to it.
 */
const EMPTY = '0'.repeat(24);

const slot = (index: number) => app.page.getByTestId(`slot-${index}`).filter({ visible: true });
const slotLabels = () =>
  app.page
    .getByTestId(/^slot-/)
    .filter({ visible: true })
    .allTextContents();
const unitId = (name: string) => app.panel.lists.Units.find(({ Name }) => Name === name)?.ObjId;

const inMenu = async (entry: string) => {
  await app.tapIcon('more');
  await app.tapInSheet(entry);
};

/** The next change reads the modules first. After it, they can't be fetched. */
const loseNextList = () => {
  // The first request sees 0 and passes, the second sees 1 and is aborted. After these two,
  // `times` removes the route and requests pass again.
  let reads = 0;
  return app.page.route(/\/1021\/modules$/, (route) => (reads++ ? route.abort() : route.continue()), { times: 2 });
};

test('panel buttons are assigned to units and keep them in a smaller layout; no change undoes another', async () => {
  const { Config } = app.panel.modules[1];
  await app.tap('VYK8C');
  await slot(0).waitFor();
  // Buttons without a unit show their number, which is the slot plus 3 on this module: slot 1
  // shows 4 and slot 7 shows 10.
  expect(await slotLabels()).toEqual(['Weber', '4', '5', '6', '7', '8', '9', '10']);

  await slot(5).click();
  await app.offers('GLOBAL.SELECT', false);
  await app.type('GLOBAL.SEARCH', 'TAKE');
  await app.misses('First floor, left');
  await app.tapInSheet('Caretaker');
  // After this change the app can't fetch the new list. If the next assignment were built on the
  // old one, it would remove the caretaker from slot 5 again.
  await loseNextList();
  await app.tapInSheet('GLOBAL.SELECT');
  await app.isTold(SUCCEEDED);

  await slot(7).click();
  await app.tapInSheet('VYKA_UNIT.NEW_UNIT');
  await app.type('VYKA_UNIT.PLACEHOLDER_NAME', 'Office');
  await app.tap('GLOBAL.SAVE');
  await slot(7).getByText('Office').waitFor();

  await slot(0).click();
  await app.offers('GLOBAL.SELECT');
  await app.tapInSheet('GLOBAL.DESELECT');
  await slot(0).getByText('3').waitFor();
  // Slots 0 to 4 are empty, 5 has the caretaker, 6 is empty and 7 has the new unit. So all three
  // changes have survived.
  expect(Config.Buttons).toEqual([...Array(5).fill(EMPTY), unitId('Caretaker'), EMPTY, unitId('Office')]);

  await app.tap('VYKA_MODULE_CONFIGURATION.BUTTON');
  await app.tapInSheet('2 pulsanti');
  await app.tapInSheet('VYKA_MODULE_CONFIGURATION.SELECT_BUTTON');
  await app.sees('Buttons: 2');
  // The units from slots 5 and 7 move up to slots 0 and 1, in the same order.
  expect([await slotLabels(), Config.Layout]).toEqual([['Caretaker', 'Office'], 3]);
});

test('modules are added while there is room, renamed, sorted by dragging and deleted', async () => {
  const ids = () => app.panel.modules.map(({ Id }) => Id);
  await app.tapIcon('add');
  await app.sees('Can be added: 5');
  await app.offers('Add VYKDY', false);
  await app.offers('Add VYKKB', false);
  await app.control('button', 'Add VYK8C').click();
  await app.tapInSheet('GLOBAL.ADD');
  await app.sees('Can be added: 4');
  await app.isTold(SUCCEEDED);
  await app.back();

  await app.tap('VYK8C');
  // The numbers run on across modules: the first VYK8C ends at 10, so the added one begins at 11.
  await slot(0).getByText('11').waitFor();
  await inMenu('Change name');
  await app.offers('MODIFY_NAME_GATEWAY.BUTTON', false);
  await app.type('placeholder', 'Back house');
  await app.tap('MODIFY_NAME_GATEWAY.BUTTON');
  await app.isTold(SUCCEEDED);
  await app.back();

  // A row that is not there gives NaN. Comparisons with NaN are false, so the waiting loops below
  // end and do not run on.
  const topOf = async (text: string | RegExp) => (await app.control('button', text).boundingBox())?.y ?? Number.NaN;
  const dragToTop = async (text: string) => {
    const { mouse } = app.page;
    const row = app.control('button', text);
    // The list ignores drags before it has measured its rows, and while a dropped row is still moving. A dragged row is
    // enlarged.
    for (let isHeld = false; !isHeld; ) {
      // Releases the button of a failed attempt before the next one. The row counts as held once
      // its enlarged left edge lies outside the screen, at an x below 0.
      await mouse.up();
      await row.hover();
      await mouse.down();
      await app.pass(500);
      await app.page.evaluate('new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done)))');
      isHeld = ((await row.boundingBox())?.x ?? 0) < 0;
    }
    await mouse.move(180, (await topOf('VYKAC')) + 80, { steps: 20 });
    // Waits until VYK8C has moved down to make room. Dropping earlier could leave the row at its
    // old position.
    while ((await topOf(/^VYK8C$/)) < (await topOf('VYKAC')) + 100) await app.pass(100);
    const sent = app.page.waitForRequest((request) => request.method() === 'PATCH');
    await mouse.up();
    return (await sent).postDataJSON();
  };

  app.cloud.faults.refuseNext('/modules/4', 53);
  expect(await dragToTop('VYKRFID')).toEqual({ position: 1 });
  await app.page.getByRole('alert').getByTestId('close').click();
  // The refused row first has to slide back below VYKKB, or the next drag would start in a moving
  // list.
  while ((await topOf('VYKRFID')) <= (await topOf('VYKKB'))) await app.pass(100);
  expect(ids()).toEqual([1, 2, 3, 4, 5, 6]);
  await dragToTop('VYKKB');
  await app.isTold(SUCCEEDED);
  // Module 3 now has position 1, counted from 0, between modules 1 and 2.
  expect(ids()).toEqual([1, 3, 2, 4, 5, 6]);

  await app.tap('Back house');
  await inMenu('VYKA_MODULE_CONFIGURATION.DELETE_TITLE');
  await app.tapInSheet('GLOBAL.DELETE');
  await app.sees('VYKBFVS');
  await app.misses('Back house');
  expect(ids()).toEqual([1, 3, 2, 4, 5]);
});

test('while the gateway is programmed a module cannot be changed, but its lists can be opened', async () => {
  // Set before the programming starts, and long enough for it to be still running at the last
  // check.
  app.panel.programming.next.duration = 600_000;
  await app.tapIcon('program');
  await app.tapInSheet('STATUS_SYSTEM.CONFIRM_DRAWER.BUTTON');
  // The add icon disappears once the app knows about the programming, and only then are the checks
  // below meaningful.
  await app.page.getByTestId('add').filter({ visible: true }).waitFor({ state: 'detached' });

  await app.tap('VYKAC');
  await app.offers('VYKA_MODULE_CONFIGURATION.BUTTON', false);
  await app.offers('1', false);
  await app.tapIcon('more');
  await app.offers('VYKA_MODULE_CONFIGURATION.SETTINGS', false);
  await app.offers('VYKA_MODULE_CONFIGURATION.RECOVERY');
  await app.misses('VYKA_MODULE_CONFIGURATION.DELETE_TITLE');
  // The first step back closes only the menu. The module is left afterwards.
  await app.goBack();
  await app.misses('VYKA_MODULE_CONFIGURATION.RECOVERY');
  await app.back();

  await app.tap('VYKKB');
  await app.tap('VYKA.CONFIG_MODULE.KEYBOARD_CODE');
  await app.sees('Painter');
});
