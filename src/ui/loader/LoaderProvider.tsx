import { createContext, type ReactNode, useContext, useEffect, useMemo, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { warning } from '../../platform/logger';
import { CircularProgressIndicator } from '../progress/CircularProgressIndicator';

interface Loader {
  /** Whether the busy overlay is shown. */
  loader: boolean;
  setLoader: (on: boolean, seconds?: number) => void;
  setCancelAction: (action?: () => void) => void;
}

const DEFAULT_SECONDS = 60;

const LoaderContext = createContext<Loader>({ loader: false, setLoader: () => {}, setCancelAction: () => {} });

/** The busy overlay. `setLoader` is stable, so an effect can have it as a dependency. */
export const useLoader = () => useContext(LoaderContext);

/**
 * Renders the busy overlay over the whole app. It is a flag, not a counter: one `setLoader(false)` hides it for all
 * callers. If a caller forgets to hide it, the watchdog does.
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
      // The keyboard lies above the busy overlay. Besides, a focused field shows no error.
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
      {/* Blocks touches as soon as `setLoader` is called: the overlay appears a moment later. */}
      <View
        style={styles.app}
        aria-hidden={loader}
        onStartShouldSetResponderCapture={() => watchdog.current !== undefined}
      >
        {children}
      </View>
      {loader && (
        // Claims every touch, so that nothing below the overlay can be pressed.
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
