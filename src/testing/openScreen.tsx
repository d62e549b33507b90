/*
 * Renders a component for a test inside a new store and the app's providers, and returns handles
 * with which the test can act from outside the tree. `openScreen` wraps the component in
 * navigation and then relies on `renderWithServices` for the rest.
 */
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render } from '@testing-library/react-native';
import type { ReactElement } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { Provider } from 'react-redux';
import { RoleProvider } from '../account/roles/RoleProvider';
import { MainStackScreen } from '../app/navigation/routes';
import { StackNavigator } from '../app/navigation/StackNavigator';
import { createStore } from '../app/store';
import { i18n } from '../i18n/i18n';
import { BottomSheetProvider, LoaderProvider, useBottomSheet, useLoader } from '../ui';

/**
 * `SafeAreaProvider` renders no children until it knows its insets, and a test has no native side
 * to measure them.
 */
const PHONE = { frame: { x: 0, y: 0, width: 360, height: 640 }, insets: { top: 0, right: 0, bottom: 0, left: 0 } };

/**
 * Screens only carry configuration to the navigator around them, so these can be children of the
 * app's own `StackNavigator`.
 */
const { Screen } = createNativeStackNavigator<ParamListBase>();

interface Services {
  sheet: ReturnType<typeof useBottomSheet>;
  loader: ReturnType<typeof useLoader>;
}

/**
 * Hooks work only in a component below their providers, so this one copies the services out at
 * each of its renders. It must stay inside both the loader and the bottom sheet provider.
 */
const ServicesReader = ({ into }: { into: Services }) => {
  Object.assign(into, { sheet: useBottomSheet(), loader: useLoader() });
  return null;
};

/** Renders a component in English, inside the providers that the app's screens need. */
export const renderWithServices = (tested: ReactElement) => {
  if (!i18n.isInitialized) i18n.changeLanguage('en');
  const { store } = createStore();
  // Empty until `render` has run `ServicesReader`, which fills this same object.
  const services = {} as Services;

  render(
    <Provider store={store}>
      <SafeAreaProvider initialMetrics={PHONE}>
        <RoleProvider>
          <LoaderProvider>
            <BottomSheetProvider>
              {tested}
              <ServicesReader into={services} />
            </BottomSheetProvider>
          </LoaderProvider>
        </RoleProvider>
      </SafeAreaProvider>
    </Provider>,
  );
  return { store, services };
};

/** Renders a component as a screen of a main stack whose other screens are empty. */
export const openScreen = (tested: ReactElement) => {
  const navigation = createNavigationContainerRef<ParamListBase>();

  // The names of the main stack are registered so that the tested component can navigate to them;
  // the test then reads the route from `navigation`.
  const { store } = renderWithServices(
    <NavigationContainer ref={navigation}>
      <StackNavigator>
        <Screen name="Tested">{() => tested}</Screen>
        {Object.values(MainStackScreen).map((name) => (
          <Screen key={name} name={name}>
            {() => null}
          </Screen>
        ))}
      </StackNavigator>
    </NavigationContainer>,
  );
  return { store, navigation };
};
