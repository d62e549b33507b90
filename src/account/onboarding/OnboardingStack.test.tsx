import { NavigationContainer } from '@react-navigation/native';
import { act, screen, waitFor } from '@testing-library/react-native';
import { secureStore } from '../../platform/secureStore';
import { renderWithServices } from '../../testing/openScreen';
import { authActions } from '..';
import { OnboardingStack } from './OnboardingStack';

test('the busy overlay covers the screen until the start-up is done', async () => {
  let readEnvironment = () => {};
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
  await waitFor(() => expect(services.loader.loader).toBe(false));
});

test('a logout leads to the login, and a deleted account to the welcome page', async () => {
  const { store } = renderWithServices(
    <NavigationContainer>
      <OnboardingStack />
    </NavigationContainer>,
  );
  expect(await screen.findByText('Welcome to Pavento')).toBeOnTheScreen();

  act(() => void store.dispatch(authActions.logoutOffline()));
  expect(await screen.findByText('Forgot your password?')).toBeOnTheScreen();
  expect(screen.queryByText('Welcome to Pavento')).toBeNull();

  act(() => void store.dispatch(authActions.setIsFirstLogout(true)));
  expect(await screen.findByText('Welcome to Pavento')).toBeOnTheScreen();
});
