import { openApp, read, type WalkedApp } from './openApp';

export const TINA = { username: 'tina@example.com', password: 'Technician1' };
export const OTTO = { username: 'otto@example.com', password: 'Owner1234' };
export const CARLA = { username: 'carla@example.com', password: 'Owner5678' };
export const LENA = { username: 'lena@example.com', password: 'Technician5' };

/** Signs in and goes to the home tab, by default as a technician. */
export const enter = async (app: WalkedApp, person?: Parameters<WalkedApp['logIn']>[0]) => {
  await app.logIn(person);
  await app.tap('GLOBAL.SKIP');
};

/** Runs a walk on a second phone in the same world, with another user signed in. */
export const onSecondPhone = async (
  { world }: WalkedApp,
  person: typeof TINA,
  walk: (app: WalkedApp) => Promise<void>,
) => {
  const second = await openApp({ secondPhoneIn: world });
  try {
    await enter(second, person);
    await walk(second);
  } finally {
    await second.close();
  }
};

/** Waits until the app has noticed the lost connection. */
export const goOffline = async (app: WalkedApp) => {
  await app.context.setOffline(true);
  await app.page.getByText(read('INFO_CONNECTION.OFFLINE_TITLE')).waitFor({ state: 'attached' });
};

/** Drags the row with this text: down to refresh the list, or to the left to open the row's buttons. */
export const drag = async ({ page }: WalkedApp, text: string, { down = 0, left = 0 }) => {
  const row = page.getByText(read(text), { exact: true }).filter({ visible: true }).last();
  await row.hover();
  const { y = 0 } = (await row.boundingBox()) ?? {};
  await page.mouse.move(280, y + 5);
  await page.mouse.down();
  await page.mouse.move(280 - left, y + 5 + down, { steps: 10 });
  await page.mouse.up();
};
