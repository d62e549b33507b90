import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react';
import { i18n, type Translated } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { AnimatedNotificationCard, type AnimatedNotificationCardProps } from '../../ui';

/** A translation key, or a text that is already translated */
export type ToastText = TranslationKey | Translated;

type Card = Omit<AnimatedNotificationCardProps, 'showNotification' | 'cbAnimationClose'>;

export interface Toast extends Card {
  title?: ToastText;
  subtitle?: ToastText;
  linkText?: ToastText;
  secondLinkText?: ToastText;
}

interface ShownToast extends Card {
  showNotification: boolean;
  randomId: number;
}

interface Toasts {
  open: (toast: Toast) => void;
  /** Closes the last opened toast. */
  close: () => void;
}

export const ToastContext = createContext<Toasts>({ open: () => {}, close: () => {} });

/** `open` and `close` never change, so a toast does not re-render any screen. */
export const useToastProvider = () => useContext(ToastContext);

const CloseAllContext = createContext(() => {});

/** Closes all toasts. Errors stay until they are dismissed, and the next user must not see them. */
export const useCloseAllToasts = () => useContext(CloseAllContext);

const translate = (text?: ToastText) => text && i18n.t(text as TranslationKey);

let opened = 0;

/** Shows the toasts above the whole app, the newest on top. */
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

  const closeAll = useCallback(() => setToasts([]), []);

  return (
    <ToastContext.Provider value={commands}>
      <CloseAllContext.Provider value={closeAll}>{children}</CloseAllContext.Provider>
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
