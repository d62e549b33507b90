/*
 * Tests how the onboarding stack starts and which screen it opens on. The first two tests watch
 * the busy overlay through `services.loader` while the start-up or the network state is held back.
 * The last one changes the store and expects the stack to open anew on the matching page.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, screen, waitFor } from '@testing-library/react-native';
import * as secureStoreFunctions from '../../app/environment/secureStoreFunctions';
import { settingsActions, settingsSelectors } from '../../app/settings';
import { secureStore } from '../../platform/secureStore';
import { renderWithServices } from '../../testing/openScreen';
import { authActions } from '..';
import { OnboardingStack } from './OnboardingStack';

// The spies replace functions on shared modules, so they would otherwise leak into the next test.
afterEach(() => jest.restoreAllMocks());

test('the busy overlay covers the screen until the start-up is done', async () => {
  // Replaced below by the function that resolves the pending read, which lets the test decide when
  // the start-up may go on.
  let readEnvironment = () => {};
  // Just the first read is held back; later reads reach the store's own `getItem`.
  jest.spyOn(secureStore, 'getItem').mockReturnValueOnce(
    new Promise((resolve) => {
      readEnvironment = () => resolve(undefined);
    }),
  );
  const { services } = renderWithServices(
    <NavigationContainer>
      <OnboardingStack />
    </NavigationContainer>,
  );
  expect(services.loader.loader).toBe(true);
  readEnvironment();
  // Waits, because the start-up still has asynchronous steps to finish after the read has
  // resolved.
  await waitFor(() => expect(services.loader.loader).toBe(false));
});

test('a remembered user is signed in only once the phone knows its network', async () => {
  // Makes the app believe that the user chose to be remembered, without a login beforehand.
  jest.spyOn(settingsSelectors, 'getRememberLoginInfo').mockReturnValue(true);
  // Serves as the sign that the automatic login has begun, and keeps the secure store out of it.
  const readCredentials = jest
    .spyOn(secureStoreFunctions, 'readUserCredentials')
    .mockResolvedValue({ username: '', password: '' });
  const { store, services } = renderWithServices(
    <NavigationContainer>
      <OnboardingStack />
    </NavigationContainer>,
  );
  // The start-up has ended by then.
  await act(() => new Promise((resolve) => setTimeout(resolve, 300)));
  // The overlay must stay although the start-up has ended, since the automatic login is still
  // waiting for the network state.
  expect(services.loader.loader).toBe(true);
  expect(readCredentials).not.toHaveBeenCalled();

  // Reporting that the phone is online is the one thing that changes here, so the read of the
  // credentials must follow from it.
  await act(async () => void store.dispatch(settingsActions.setIsOffline(false)));
  expect(readCredentials).toHaveBeenCalledTimes(1);
  expect(services.loader.loader).toBe(false);
});

test('a logout leads to the login, and a deleted account to the welcome page', async () => {
  const { store } = renderWithServices(
    <NavigationContainer>
      <OnboardingStack />
    </NavigationContainer>,
  );
  expect(await screen.findByText('Welcome to Pavento')).toBeOnTheScreen();

  // The logout clears the first-logout flag, so the stack opens again with the login form in
  // front.
  act(() => void store.dispatch(authActions.logoutOffline()));
  expect(await screen.findByText('Forgot your password?')).toBeOnTheScreen();
  // The welcome page must be gone, not merely covered by the login form.
  expect(screen.queryByText('Welcome to Pavento')).toBeNull();

  // Setting the flag again stands for the deleted account and brings back the order of a fresh
  // start.
  act(() => void store.dispatch(authActions.setIsFirstLogout(true)));
  expect(await screen.findByText('Welcome to Pavento')).toBeOnTheScreen();
});
