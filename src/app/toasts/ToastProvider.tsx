import { createContext, type ReactNode, useContext, useMemo, useState } from 'react';
import { i18n } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { AnimatedNotificationCard, type AnimatedNotificationCardProps } from '../../ui';

/** Its texts are keys, or texts that a caller had to fill in itself. */
export type Toast = Omit<AnimatedNotificationCardProps, 'showNotification' | 'cbAnimationClose'>;

interface ShownToast extends Toast {
  showNotification: boolean;
  randomId: number;
}

interface Toasts {
  open: (toast: Toast) => void;
  /** Hides the toast opened last. */
  close: () => void;
}

export const ToastContext = createContext<Toasts>({ open: () => {}, close: () => {} });

/** `open` and `close` stay the same, so a toast draws no screen again. */
export const useToastProvider = () => useContext(ToastContext);

const translate = (text?: string) => text && i18n.t(text as TranslationKey);

let opened = 0;

/** Draws the toasts over the whole app, the later ones above the earlier. */
export const ToastProvider = ({ children }: { children?: ReactNode }) => {
  const [toasts, setToasts] = useState<ShownToast[]>([]);

  const commands = useMemo(
    () => ({
      open: (toast: Toast) => {
        const shownToast = {
          ...toast,
          title: translate(toast.title),
          subtitle: translate(toast.subtitle),
          linkText: translate(toast.linkText),
          secondLinkText: translate(toast.secondLinkText),
          showNotification: true,
          randomId: opened++,
        };
        setToasts((shown) => [...shown, shownToast]);
      },
      close: () =>
        setToasts((shown) => {
          const last = shown.at(-1);
          return last ? [...shown.slice(0, -1), { ...last, showNotification: false }] : shown;
        }),
    }),
    [],
  );

  return (
    <ToastContext.Provider value={commands}>
      {children}
      {toasts.map(({ randomId, ...toast }) => (
        <AnimatedNotificationCard
          key={randomId}
          {...toast}
          cbAnimationClose={() => setToasts((shown) => shown.filter((other) => other.randomId !== randomId))}
        />
      ))}
    </ToastContext.Provider>
  );
};
