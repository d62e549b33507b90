import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { warning } from '../../platform/logger';
import { CircularProgressIndicator } from '../progress/CircularProgressIndicator';

interface Loader {
  /** The overlay is shown. */
  loader: boolean;
  setLoader: (on: boolean, seconds?: number) => void;
  setCancelAction: (action?: () => void) => void;
}

const DEFAULT_SECONDS = 60;

const LoaderContext = createContext<Loader>({ loader: false, setLoader: () => {}, setCancelAction: () => {} });

/** The busy overlay. `setLoader` stays the same between renders, so that effects can name it. */
export const useLoader = () => useContext(LoaderContext);

/**
 * Covers the whole app while something is awaited. One flag, not a count: whoever hides the overlay hides it for all,
 * and a screen that forgot to can't block the app for longer than the watchdog's seconds.
 */
export const LoaderProvider = ({ children }: { children?: ReactNode }) => {
  const [loader, setShown] = useState(false);
  const watchdog = useRef<ReturnType<typeof setTimeout>>(undefined);
  const cancelAction = useRef<() => void>(undefined);

  const commands = useMemo(() => {
    const hide = () => {
      clearTimeout(watchdog.current);
      watchdog.current = undefined;
      cancelAction.current = undefined;
      setShown(false);
    };

    const setLoader = (on: boolean, seconds = DEFAULT_SECONDS) => {
      if (!on) return hide();
      clearTimeout(watchdog.current);
      watchdog.current = setTimeout(() => {
        warning({
          file: 'loader-provider',
          functionName: 'setLoader',
          message: `Loader timeout elapsed with duration ${seconds} seconds!`,
        });
        hide();
      }, seconds * 1000);
      // It lies above the overlay, and a field that is typed into shows no error.
      Keyboard.dismiss();
      setShown(true);
    };

    const setCancelAction = (action?: () => void) => {
      cancelAction.current = action;
    };

    return { setLoader, setCancelAction };
  }, []);

  useEffect(() => () => clearTimeout(watchdog.current), []);

  const value = useMemo(() => ({ loader, ...commands }), [loader, commands]);

  return (
    <LoaderContext.Provider value={value}>
      {/* The phone draws the overlay a moment later. A second press in that moment must not do the same once more. */}
      <View
        style={styles.app}
        aria-hidden={loader}
        onStartShouldSetResponderCapture={() => watchdog.current !== undefined}
      >
        {children}
      </View>
      {loader && (
        // It claims every touch, so that nothing below it can be pressed.
        <View testID="loader" aria-modal style={styles.overlay} onStartShouldSetResponder={() => true}>
          <CircularProgressIndicator hasBackGound />
        </View>
      )}
    </LoaderContext.Provider>
  );
};

const styles = StyleSheet.create({
  app: { flex: 1 },
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.6)',
  },
});
