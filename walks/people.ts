import { openApp, read, type WalkedApp } from './openApp';

export const TINA = { username: 'tina@example.com', password: 'Technician1' };
export const OTTO = { username: 'otto@example.com', password: 'Owner1234' };
export const CARLA = { username: 'carla@example.com', password: 'Owner5678' };
export const LENA = { username: 'lena@example.com', password: 'Technician5' };

/** Up to the home tab; as a technician unless told otherwise. */
export const enter = async (app: WalkedApp, person?: Parameters<WalkedApp['logIn']>[0]) => {
  await app.logIn(person);
  await app.tap('GLOBAL.SKIP');
};

/** Somebody else signs in on a phone of their own, in the same world. */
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

/** The app notices within a second. */
export const goOffline = async (app: WalkedApp) => {
  await app.context.setOffline(true);
  await app.page.getByText(read('INFO_CONNECTION.OFFLINE_TITLE')).waitFor({ state: 'attached' });
};

/** Drags the row that shows a text: down to refresh its list, or to the left to open it. */
export const drag = async ({ page }: WalkedApp, text: string, { down = 0, left = 0 }) => {
  const row = page.getByText(read(text), { exact: true }).filter({ visible: true }).last();
  await row.hover();
  const { y = 0 } = (await row.boundingBox()) ?? {};
  await page.mouse.move(280, y + 5);
  await page.mouse.down();
  await page.mouse.move(280 - left, y + 5 + down, { steps: 10 });
  await page.mouse.up();
};
