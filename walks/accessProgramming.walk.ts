/*
 * Walks through programming an entrance: a change to the panel's data, the task that `start` sets
 * off, and the button colours and toasts that follow. Each test gets a fresh `app` and shapes the
 * run through the simulated panel and cloud, such as how long the next task takes. `app.pass` then
 * moves the phone and that world forward together, so minutes go by without real waiting.
 */
import { atEntrance, type Entrance } from './atEntrance';
import { DONE, SUCCEEDED } from './toasts';

let app: Entrance;
beforeEach(async () => {
  app = await atEntrance();
});
afterEach(() => app.close());

const GREEN = 'rgb(39, 158, 9)';
const YELLOW = 'rgb(243, 174, 35)';

/**
 * Polls inside the page until the button has the colour. The function runs in the browser and
 * can't see this file's variables, so the colour goes in as an argument. A missing button gives
 * null, which keeps the wait going.
 */
const buttonIs = (color: string) =>
  app.page.waitForFunction((wanted) => {
    const button = document.querySelector('[data-testid=program]');
    return button && getComputedStyle(button).backgroundColor === wanted;
  }, color);

const start = async () => {
  await app.tap('STATUS_SYSTEM.BUTTON');
  // Listens before the tap, or a quick answer would be missed. The second wait begins after the
  // first answer, so an earlier fetch of the changes doesn't count. A refused request is an answer
  // too, so the refused start below gets past this wait.
  const check = app.page.waitForResponse(/writeconfig$/).then(() => app.page.waitForResponse(/changes$/));
  await app.tapInSheet('STATUS_SYSTEM.CONFIRM_DRAWER.BUTTON');
  await check;
};

test('a change turns the button yellow, programming it locks the forms, and its end shows one toast', async () => {
  app.panel.programming.next.duration = 100_000;
  await buttonIs(GREEN);
  await app.tap('VYKA.CONTACT_MANAGEMENT.ADDRESS_BOOK');
  await app.tap('Anna Weber');
  await app.type('VYKA_CONTACT.PLACEHOLDER_NAME', 'Anna Keller');
  await app.tap('GLOBAL.SAVE');
  await app.isTold(SUCCEEDED);
  await app.back();
  await buttonIs(YELLOW);

  await start();
  // 30 s of the task's 100 s, so it still runs. The 80 s further down bring the total to 110 s,
  // past its end.
  await app.pass(30_000);
  await app.sees('GLOBAL.CANCEL');

  await app.tap('VYKA.CONTACT_MANAGEMENT.ADDRESS_BOOK');
  await app.sees('Anna Keller');
  expect(await app.page.getByTestId('add').filter({ visible: true }).count()).toBe(0);
  await app.tap('Anna Keller');
  await app.type('VYKA_CONTACT.PLACEHOLDER_NAME', 'Anna');
  // The typed name differs from the stored one, so it is the running task that disables saving,
  // not an unchanged form.
  await app.offers('GLOBAL.SAVE', false);
  expect(await app.page.getByTestId('more').filter({ visible: true }).count()).toBe(0);

  // The status card that follows the task is two screens further back.
  await app.pass(80_000);
  await app.isTold(DONE);
  await app.offers('GLOBAL.SAVE');
  await app.goBack();
  await app.sees('Anna Keller');
  await app.goBack();
  await app.sees('STATUS_SYSTEM.BUTTON');
  await buttonIs(GREEN);
  // `isTold` has used up the first toast, so 0 means that no second one came, even with the status
  // card back on the screen.
  expect(app.timesTold(DONE)).toBe(0);
});

test('a programming that is refused, aborted or fails shows a toast, and can be started again', async () => {
  app.panel.programming.next.duration = 400_000;
  app.cloud.faults.refuseNext('/writeconfig', 120, 'no reply from the gateway');
  await start();
  await app.isTold('GLOBAL.STATUS_ERROR');

  // With the status "new" the button would look as if there were no task. So it must stay pending until the next status
  // check succeeds, and then offer the abort.
  await app.page.route(/tasks\/[\da-f]{24}$/, (route) => route.abort());
  await start();
  await app.sees('GLOBAL.WAIT');
  await app.page.unrouteAll();
  await app.pass(10_000);
  await app.tap('STATUS_SYSTEM.BUTTON');
  const abort = app.page.waitForResponse((response) => response.url().endsWith('/tasks/abort'));
  await app.tapInSheet('STATUS_SYSTEM.ABORT_DRAWER.BUTTON');
  await abort;
  await app.pass(10_000);
  await app.isTold('STATUS_SYSTEM.PROGRAMMING_ABORTED_DESCRIPTION');

  await app.byHand('Main entrance (1021): programming', 'Make it fail');
  await start();
  await app.pass(410_000);
  await app.isTold('STATUS_SYSTEM.PROGRAMMING_ERROR_DESCRIPTION');
  await app.sees('STATUS_SYSTEM.BUTTON');
});

test('a gateway shows no data of the gateway opened before, and fetches its own again after a failure', async () => {
  await app.tap('VYKA.CONTACT_MANAGEMENT.ADDRESS_BOOK');
  await app.sees('Anna Weber');
  await app.back();
  await start();
  await app.back();

  await app.openGateway('Side entrance');
  await buttonIs(YELLOW);
  await app.misses('VYKA.CONFIG_MODULE.MANAGE_CARD');
  app.cloud.faults.refuseNext('/1022/contacts', 50);
  await app.tap('VYKA.CONTACT_MANAGEMENT.ADDRESS_BOOK');
  await app.isTold('GLOBAL.STATUS_ERROR');
  // Nothing is tapped in between: the list comes from a new fetch after the refused one.
  await app.sees('Jonas Falk');
  expect(await app.shows('Anna Weber')).toBe(false);

  // The contact list of this entrance is full.
  await app.tapIcon('add');
  await app.type('VYKA_CONTACT.PLACEHOLDER_NAME', 'Third');
  await app.type('VYKA_CONTACT.PLACEHOLDER_PHONE', '+4922855513');
  await app.tap('GLOBAL.SAVE');
  await app.isTold('GLOBAL.STATUS_ERROR');
  // `app.panel` stays the main entrance's, so the refused contact has reached neither panel.
  expect(app.panelOf('Side entrance').lists.Contacts).toHaveLength(2);
  expect(app.panel.lists.Contacts).toHaveLength(2);
});
