import type { Route } from 'playwright-core';
import { read, type WalkedApp } from './openApp';

export const button = ({ page }: WalkedApp, name: string) =>
  page
    .getByRole('button', { name: read(name), exact: true })
    .filter({ visible: true })
    .last();

export const field = ({ page }: WalkedApp, label: string) =>
  page.getByLabel(read(label), { exact: true }).filter({ visible: true }).last();

export const back = (app: WalkedApp) => app.tapIcon('arrow-left');

/** Taps a text in the open sheet. The screen behind it may show the same text. */
export const tapInSheet = ({ page }: WalkedApp, text: string) =>
  page.getByRole('dialog').getByText(read(text), { exact: true }).last().click();

/** Waits until the busy overlay has gone. The back key does nothing while the overlay is visible. */
export const untilIdle = ({ page }: WalkedApp) => page.getByTestId('loader').waitFor({ state: 'detached' });

/** Waits for an error toast and closes it, because error toasts do not disappear by themselves. */
export const dismissError = async (app: WalkedApp, text: string) => {
  await app.sees(text);
  const toast = app.page.getByRole('alert').filter({ hasText: read(text) });
  await toast.getByTestId('close').click();
  await toast.waitFor({ state: 'detached' });
};

/** Waits until a running synchronisation has ended. Before that, no local installation can be opened. */
export const untilSynchronised = ({ page }: WalkedApp) =>
  page.getByTestId('connection-bar').getByText(read('INFO_CONNECTION.ONLINE_TITLE')).waitFor({ state: 'attached' });

/** Hides or shows the app by an event, because a headless browser never hides a tab. */
export const showApp = ({ page }: WalkedApp, state: 'hidden' | 'visible') =>
  page.evaluate(`
    Object.defineProperty(document, 'visibilityState', { value: '${state}', configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));`);

/** Opens the drawer of a field or a setting, selects the entries, and confirms. */
export const choose = async (app: WalkedApp, label: string, ...entries: string[]) => {
  // The accessible name of the field continues with its value.
  await app.page
    .getByRole('button', { name: new RegExp(`^\\*?${read(label)}(,|$)`) })
    .filter({ visible: true })
    .last()
    .click();
  for (const entry of entries) await tapInSheet(app, entry);
  await app.tap('GLOBAL.CHOOSE');
  await app.misses('GLOBAL.CHOOSE');
};

/** Holds back the next request whose address ends with `path`. It fails when `fail` is called. */
export const holdBack = ({ page }: WalkedApp, path: string) => {
  let fail = () => {};
  const failed = new Promise<void>((resolve) => {
    fail = resolve;
  });
  const arrived = new Promise<void>((resolve) => {
    const hold = async (route: Route) => {
      resolve();
      await failed;
      await route.abort();
    };
    page.route(new RegExp(`${path}$`), hold, { times: 1 });
  });
  return { arrived, fail };
};
