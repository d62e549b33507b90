import { NavigationContainer } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { renderWithServices } from '../../app/testing/openScreen';
import { authActions } from '..';
import { OnboardingStack } from './OnboardingStack';

test('who has logged out comes to the login, and who has no account any more to the welcome', async () => {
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
