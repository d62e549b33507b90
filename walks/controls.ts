import { read, type WalkedApp } from './openApp';

export const button = ({ page }: WalkedApp, name: string) =>
  page
    .getByRole('button', { name: read(name), exact: true })
    .filter({ visible: true })
    .last();

export const field = ({ page }: WalkedApp, label: string) =>
  page.getByLabel(read(label), { exact: true }).filter({ visible: true }).last();

export const back = (app: WalkedApp) => app.tapIcon('arrow-left');

/** Taps in the open sheet what also stands on the screen beneath. */
export const tapInSheet = ({ page }: WalkedApp, text: string) =>
  page.getByRole('dialog').getByText(read(text), { exact: true }).last().click();

/** Until the busy overlay has gone; under it the back key does nothing. */
export const untilIdle = ({ page }: WalkedApp) => page.getByTestId('loader').waitFor({ state: 'detached' });

/** Reads an error toast and takes it away: it would stay until it is closed. */
export const dismissError = async (app: WalkedApp, text: string) => {
  await app.sees(text);
  const toast = app.page.getByRole('alert').filter({ hasText: read(text) });
  await toast.getByTestId('close').click();
  await toast.waitFor({ state: 'detached' });
};

/** Until a running synchronisation has ended: no local installation opens before. */
export const untilSynchronised = ({ page }: WalkedApp) =>
  page.getByTestId('connection-bar').getByText(read('INFO_CONNECTION.ONLINE_TITLE')).waitFor({ state: 'attached' });

/** A browser without a screen never hides a tab by itself. */
export const showApp = ({ page }: WalkedApp, state: 'hidden' | 'visible') =>
  page.evaluate(`
    Object.defineProperty(document, 'visibilityState', { value: '${state}', configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));`);

/** Opens the drawer of a field or a setting, marks these entries in it, and confirms. */
export const choose = async (app: WalkedApp, label: string, ...entries: string[]) => {
  // Its spoken name goes on with what it holds.
  await app.page
    .getByRole('button', { name: new RegExp(`^\\*?${read(label)}(,|$)`) })
    .filter({ visible: true })
    .last()
    .click();
  for (const entry of entries) await tapInSheet(app, entry);
  await app.tap('GLOBAL.CHOOSE');
  await app.misses('GLOBAL.CHOOSE');
};
