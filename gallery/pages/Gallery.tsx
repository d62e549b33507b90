/*
 * Builds the frame of the component catalogue: a row of buttons to choose a page, and the chosen
 * page in a scroll view below. The providers sit outside the pages, so hooks such as
 * useBottomSheet and useLoader find their context on every page. Nothing is rendered until the
 * translations have loaded. After that, the page name in local state decides which component is
 * shown.
 */
import { configureStore } from '@reduxjs/toolkit';
import { type ComponentType, useEffect, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { settingsInitialState } from '../../src/app/settings';
import { ToastProvider } from '../../src/app/toasts/ToastProvider';
import { initTranslation } from '../../src/i18n/translationManager';
import { KeyboardProvider } from '../../src/platform/keyboard';
import { BottomSheetProvider, ButtonLink, COLORS, LoaderProvider, PADDING } from '../../src/ui';
import { loadFonts } from '../../src/ui/fonts';
import { Buttons } from './Buttons';
import { Cards } from './Cards';
import { Controls } from './Controls';
import { Fields } from './Fields';
import { Icons } from './Icons';
import { Installations } from './Installations';
import { Pickers } from './Pickers';
import { Progress } from './Progress';
import { Screens } from './Screens';
import { Sheets } from './Sheets';
import { Texts } from './Texts';

/**
 * The keys are at once the button labels, the React keys and the values kept in the page state.
 * Their order here is the order of the buttons.
 */
const PAGES: Record<string, ComponentType> = {
  Texts,
  Buttons,
  Controls,
  Fields,
  Pickers,
  Cards,
  Progress,
  Sheets,
  Screens,
  Installations,
  Icons,
};

// The toasts remember the screen on which they came.
const store = configureStore({ reducer: { settings: settingsInitialState } });

/** A catalogue of the UI components in all their states, for developers; not part of the app. */
export const Gallery = () => {
  // The starting name must be a key of PAGES; with an unknown name Page would be undefined and
  // React would throw on rendering it.
  const [page, setPage] = useState('Texts');
  // The capital letter matters: JSX takes a lower-case tag for a built-in element name instead of
  // this variable.
  const Page = PAGES[page];
  const [hasTexts, setHasTexts] = useState(false);

  // The empty dependency list keeps page changes from loading fonts and translations again.
  useEffect(() => {
    // Its result is not awaited, so the first page can appear without waiting for this call.
    loadFonts();
    initTranslation().then(() => setHasTexts(true));
  }, []);
  // This return has to stay below the hooks, because React needs the same hooks in the same order
  // on every render.
  if (!hasTexts) return null;

  // Keying the ScrollView by page mounts a new one on each change, so a page opens at the top
  // instead of at the previous scroll position.
  return (
    <Provider store={store}>
      <SafeAreaProvider>
        <LoaderProvider>
          <GestureHandlerRootView>
            <KeyboardProvider>
              <ToastProvider>
                <BottomSheetProvider>
                  <View role="navigation" style={styles.pages}>
                    {Object.keys(PAGES).map((name) => (
                      <ButtonLink
                        key={name}
                        text={name}
                        variant="secondary"
                        disabled={name === page}
                        onPress={() => setPage(name)}
                      />
                    ))}
                  </View>
                  <ScrollView key={page} contentContainerStyle={styles.content}>
                    <Page />
                  </ScrollView>
                </BottomSheetProvider>
              </ToastProvider>
            </KeyboardProvider>
          </GestureHandlerRootView>
        </LoaderProvider>
      </SafeAreaProvider>
    </Provider>
  );
};

const styles = StyleSheet.create({
  pages: { flexDirection: 'row', flexWrap: 'wrap', gap: PADDING.DEFAULT, padding: PADDING.DEFAULT },
  content: { gap: PADDING.SMALL, backgroundColor: COLORS.BG_GREY },
});
