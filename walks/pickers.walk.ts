/*
 * Tries out the slider, the time picker and the sheets in a gallery app, in German and with a
 * clock that the tests can stop. The slider test compares the number on screen with the stored
 * one. The other two pause the clock, so that the time between two taps is exact and does not
 * depend on the speed of the machine.
 */
import { openApp, type WalkedApp } from './openApp';

let app: WalkedApp;
beforeEach(async () => {
  app = await openApp({ appFolder: 'dist/walks/gallery', locale: 'de-DE', hasMovableClock: true });
  await app.tap('Pickers');
});
afterEach(() => app.close());

/**
 * The match is exact, because a stored `200` would otherwise pass for `0`.
 */
const shows = (testId: string, text: string) => app.page.getByTestId(testId).getByText(text, { exact: true }).waitFor();

test('a slider shows half of what it stores, and stays within its bounds however it is moved', async () => {
  const { page } = app;
  const part = (name: string) => page.getByTestId(`slider-${name}`).first();

  await part('field').fill('97');
  await shows('stored', '194');
  // The value ends at 100 on screen, stored as 200, which is the upper bound: the button is
  // disabled from there on.
  await part('plus').click();
  await shows('stored', '200');
  expect(await part('plus').getAttribute('aria-disabled')).toBe('true');

  await part('thumb').hover();
  await page.mouse.down();
  const { x = 0, y = 0 } = (await part('track').boundingBox()) ?? {};
  await page.mouse.move(x + 2, y + 22, { steps: 8 });
  await part('track').getByText('0').waitFor();
  // While the thumb is held, the number on the track already follows it, but the value is stored
  // only on release.
  await shows('stored', '200');
  await page.mouse.up();
  await shows('stored', '0');

  // A click lands in the middle of the track, at 50 on screen, which is stored as 100.
  await part('track').click();
  await shows('stored', '100');

  // The slider of a setting ignores taps on its track.
  await page.getByRole('button', { expanded: false }).first().click();
  await page.getByTestId('slider-track').last().click();
  await page.getByTestId('slider-minus').last().click();
  await shows('stored', '98');
});

test('on the 12-hour time picker 12 AM is midnight, and a row counts that is tapped before the wheel rests', async () => {
  const { clock, mouse } = app.page;
  const hours = app.page.getByTestId('hours');
  const hour = (name: string) => hours.getByRole('radio', { name });
  await app.tap('12 Stunden');
  await app.page.getByRole('radio', { name: 'PM', checked: true }).waitFor();

  // With the clock stopped, the wheel can't come to rest between the scrolling and the tap.
  await clock.pauseAt(await app.page.evaluate('Date.now() + 400'));
  const middle = (await hour('06').boundingBox())?.y;
  await hours.hover();
  await mouse.wheel(0, 52);
  // Scrolling by 52 pixels moves the wheel by one row: 07 now lies where 06 was.
  await app.until(async () => (await hour('07').boundingBox())?.y === middle);
  await hour('06').click();
  // The timers of the scrolling run now, and must not replace the tapped 06 by 07.
  await clock.runFor(400);
  expect(await hour('06').getAttribute('aria-checked')).toBe('true');
  await clock.resume();

  await hour('12').click();
  await app.tap('AM');
  await app.tap('GLOBAL.SELECT');
  await shows('moment', '5.3.2025, 00:30:00');
});

test('after a sheet has closed, only the second tap of a double tap is ignored', async () => {
  const { clock, mouse } = app.page;
  const question = app.page.getByRole('dialog').getByText('Alle löschen');
  await app.tap('Löschen');
  await clock.pauseAt(await app.page.evaluate('Date.now() + 1000'));
  // The button that opens the question lies below this link.
  const cancel = (await app.page.getByText('Abbrechen').boundingBox()) ?? { x: 0, y: 0 };
  // Clicks a point and not an element, so the same call hits the link while the sheet is open and
  // the button below it afterwards.
  const tapThere = (left = 0) => mouse.click(cancel.x + 20 - left, cancel.y + 8);

  await tapThere();
  await clock.runFor(250);
  await tapThere();
  expect(await question.count()).toBe(0);
  // No time has passed since the ignored tap, but this one is 60 pixels away and therefore counts.
  await tapThere(60);
  await question.waitFor();

  await clock.runFor(1000);
  await tapThere();
  // After 500 ms a tap on the same spot counts again, whereas after 250 ms it was ignored.
  await clock.runFor(500);
  await tapThere();
  await question.waitFor();
});
