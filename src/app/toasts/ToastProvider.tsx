import { createContext, type ReactNode, useCallback, useContext, useMemo, useState } from 'react';
import { i18n, type Translated } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { AnimatedNotificationCard, type AnimatedNotificationCardProps } from '../../ui';

/** A key, or a text that the caller had to fill in itself */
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
  /** Hides the toast opened last. */
  close: () => void;
}

export const ToastContext = createContext<Toasts>({ open: () => {}, close: () => {} });

/** `open` and `close` stay the same, so a toast draws no screen again. */
export const useToastProvider = () => useContext(ToastContext);

const CloseAllContext = createContext(() => {});

/** Takes every toast away at once. An error stays until it is dismissed, and must not be left for the next user. */
export const useCloseAllToasts = () => useContext(CloseAllContext);

const translate = (text?: ToastText) => text && i18n.t(text as TranslationKey);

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
