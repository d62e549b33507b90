import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { i18n, type Translated } from '../../i18n/i18n';
import type { TranslationKey } from '../../i18n/resources';
import { AnimatedNotificationCard, type AnimatedNotificationCardProps, useLoader } from '../../ui';
import { settingsSelectors } from '../settings';
import { useAppStore } from '../storeHooks';

/** A translation key, or a text that is already translated */
export type ToastText = TranslationKey | Translated;

type Card = Omit<AnimatedNotificationCardProps, 'showNotification' | 'cbAnimationClose'>;

export interface Toast extends Card {
  title?: ToastText;
  subtitle?: ToastText;
  linkText?: ToastText;
  secondLinkText?: ToastText;
  /** For an error that the user is not waiting for, such as that of a poll: it stays until it is dismissed. */
  comesByItself?: boolean;
}

interface ShownToast extends Card {
  showNotification: boolean;
  randomId: number;
  /** For the error of something that the user has started: where it came, and how often the user had touched by then */
  failure?: { screen?: string; touches: number };
}

interface Toasts {
  open: (toast: Toast) => void;
  /** Closes the last opened toast. */
  close: () => void;
}

export const ToastContext = createContext<Toasts>({ open: () => {}, close: () => {} });

/** `open` and `close` never change, so a toast does not re-render any screen. */
export const useToastProvider = () => useContext(ToastContext);

const ClosingContext = createContext({ closeAll: () => {}, closeFailures: () => {} });

/** Closes all toasts. Errors stay until they are dismissed, and the next user must not see them. */
export const useCloseAllToasts = () => useContext(ClosingContext).closeAll;

/** Closes the errors of the current screen, for work that has failed and then succeeded without a new touch. */
export const useCloseFailures = () => useContext(ClosingContext).closeFailures;

const { getCurrentScreen } = settingsSelectors;

const translate = (text?: ToastText) => text && i18n.t(text as TranslationKey);

let opened = 0;

/** Shows the toasts above the whole app, the newest on top. */
export const ToastProvider = ({ children }: { children?: ReactNode }) => {
  const { getState } = useAppStore();
  const { loader: isBusy } = useLoader();
  const [toasts, setToasts] = useState<ShownToast[]>([]);
  const touches = useRef(0);

  const commands = useMemo(
    () => ({
      open: ({ comesByItself, ...toast }: Toast) => {
        const isFailure = toast.type === 'error' && !comesByItself;
        const shownToast = {
          ...toast,
          failure: isFailure ? { screen: getCurrentScreen(getState()), touches: touches.current } : undefined,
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
    [getState],
  );

  const closing = useMemo(() => {
    const closeFailures = (beforeTouch = Number.POSITIVE_INFINITY) => {
      const screen = getCurrentScreen(getState());
      const isOver = ({ failure }: ShownToast) =>
        !!failure && failure.screen === screen && failure.touches < beforeTouch;
      setToasts((shown) => shown.map((toast) => (isOver(toast) ? { ...toast, showNotification: false } : toast)));
    };
    return { closeFailures, closeAll: () => setToasts([]) };
  }, [getState]);

  // The last touch has started something new on this screen, so errors from before it are over. Those after it belong
  // to what it has started, which may make the app busy more than once.
  useEffect(() => {
    if (isBusy) closing.closeFailures(touches.current);
  }, [isBusy, closing]);

  const countTouch = () => {
    touches.current += 1;
    return false;
  };

  return (
    <ToastContext.Provider value={commands}>
      <View style={styles.screens} onStartShouldSetResponderCapture={countTouch}>
        <ClosingContext.Provider value={closing}>{children}</ClosingContext.Provider>
      </View>
      {toasts.map(({ randomId, failure, ...toast }) => (
        <AnimatedNotificationCard
          key={randomId}
          {...toast}
          cbAnimationClose={() => setToasts((shown) => shown.filter((other) => other.randomId !== randomId))}
        />
      ))}
    </ToastContext.Provider>
  );
};

const styles = StyleSheet.create({ screens: { flex: 1 } });
