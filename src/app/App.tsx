/*
 * Starts the app's services when the module loads, then renders the provider tree around the
 * navigation. The store and the readiness promise are created once at module level and shared by
 * the components below. PersistenceGate holds back everything inside the store's Provider until
 * that promise resolves, so the screens first render with restored state and loaded texts.
 */
import { type ReactNode, useEffect, useState } from 'react';
import { LogBox, StyleSheet } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { RoleProvider } from '../account/roles/RoleProvider';
import { initTranslation } from '../i18n/translationManager';
import { LocalDataSyncProvider } from '../operations/sync/LocalDataSyncProvider';
import { installGeolocation } from '../platform/geolocation';
import { GestureRoot } from '../platform/gestureRoot';
import { KeyboardProvider } from '../platform/keyboard';
import { BottomSheetProvider, LoaderProvider } from '../ui';
import { loadFonts } from '../ui/fonts';
import { CrashGuard } from './navigation/CrashGuard';
import { PrincipalNavigation } from './navigation/PrincipalNavigation';
import { AppProvider } from './providers/AppProvider';
import { HttpInterceptorProvider } from './requests/HttpInterceptorProvider';
import { createStore } from './store';
import { useToastProvider } from './toasts';
import { ToastProvider } from './toasts/ToastProvider';

installGeolocation();
// Replaces the global function, so warnings from libraries are silenced along with the app's own,
// in any build.
console.warn = () => {};
LogBox.ignoreLogs(['Require cycle']);
loadFonts();

const { store, persistence } = createStore();
/**
 * Both jobs start at load, before the first render, and run side by side. The gate opens only
 * after the slower one.
 */
const isReady = Promise.all([persistence.start(store), initTranslation()]);

/** Mounts its children only when the stored state is restored and the texts are loaded. */
const PersistenceGate = ({ children }: { children: ReactNode }) => {
  const [isRestored, setIsRestored] = useState(false);

  useEffect(() => {
    isReady.then(() => setIsRestored(true));
  }, []);

  // False renders nothing in React, so the children's hooks and effects do not run before the
  // state is restored.
  return isRestored && children;
};

/**
 * Renders nothing and only links failed writes to a toast. It has to sit below ToastProvider,
 * whose hook it calls, and stays outside CrashGuard.
 */
const UnsavedChangesToast = () => {
  const { open } = useToastProvider();
  useEffect(
    () =>
      persistence.onUnwritten(() =>
        open({
          type: 'error',
          title: 'CHANGES_NOT_SAVED.TITLE',
          subtitle: 'CHANGES_NOT_SAVED.DESCRIPTION',
          comesByItself: true,
        }),
      ),
    [open],
  );
  return null;
};

export const App = () => (
  <Provider store={store}>
    <PersistenceGate>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <AppProvider>
          <RoleProvider>
            <HttpInterceptorProvider>
              <LoaderProvider>
                <GestureRoot style={styles.screen}>
                  <KeyboardProvider>
                    <ToastProvider>
                      <UnsavedChangesToast />
                      <CrashGuard>
                        <LocalDataSyncProvider>
                          <BottomSheetProvider>
                            <PrincipalNavigation />
                          </BottomSheetProvider>
                        </LocalDataSyncProvider>
                      </CrashGuard>
                    </ToastProvider>
                  </KeyboardProvider>
                </GestureRoot>
              </LoaderProvider>
            </HttpInterceptorProvider>
          </RoleProvider>
        </AppProvider>
      </SafeAreaProvider>
    </PersistenceGate>
  </Provider>
);

/**
 * Lets the gesture root fill the screen; without flex it would take its height from its content.
 */
const styles = StyleSheet.create({ screen: { flex: 1 } });
