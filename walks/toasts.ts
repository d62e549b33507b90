import { read, type WalkedApp } from './openApp';

// The titles of most toasts
export const SUCCEEDED = 'GENERIC_MESSAGE_TOAST.TITLE.SUCCESS';
export const DONE = 'GLOBAL.GENERIC_SUCCESS_TOAST';
export const FAILED = 'GENERIC_MESSAGE_TOAST.TITLE.ERROR';

const startWatching = async ({ page, until }: WalkedApp) => {
  const alerts: string[] = [];
  await page.exposeFunction('noteAlert', (text: string) => alerts.push(text));
  await page.evaluate(`{
    const seen = new WeakSet();
    new MutationObserver(() => {
      for (const alert of document.querySelectorAll('[role=alert]')) {
        if (!seen.has(alert)) noteAlert(alert.textContent);
        seen.add(alert);
      }
    }).observe(document.body, { childList: true, subtree: true });
  }`);

  return {
    /** Waits for a toast that no earlier call has waited for. The toast may have disappeared already. */
    untilTold: async (text: string) => {
      const isIt = (shown: string) => shown.includes(read(text));
      await until(() => alerts.some(isIt));
      alerts.splice(alerts.findIndex(isIt), 1);
    },
    /** The number of toasts with this text that were shown and not waited for */
    timesTold: (text: string) => alerts.filter((shown) => shown.includes(read(text))).length,
  };
};

const watched = new WeakMap<WalkedApp['page'], ReturnType<typeof startWatching>>();

/**
 * Records every toast from the first call on. Success toasts disappear by themselves, on a slow machine before the walk
 * looks for them.
 */
export const watchToasts = (app: WalkedApp) => {
  const watch = watched.get(app.page) ?? startWatching(app);
  watched.set(app.page, watch);
  return watch;
};
