import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithServices } from '../../app/testing/openScreen';
import { authActions } from '..';
import { OnboardingStack } from './OnboardingStack';

const openLogin = async () => {
  const { store } = renderWithServices(
    <NavigationContainer>
      <OnboardingStack />
    </NavigationContainer>,
  );
  act(() => void store.dispatch(authActions.setIsFirstLogout(false)));
  return { username: await screen.findByLabelText('E-mail or username') };
};

test.each([
  { typed: 'tina@', isWrong: true },
  { typed: 'tina@example.com ', isWrong: false },
  { typed: ' ', isWrong: false },
])('the form says whether "$typed" can be an address', async ({ typed, isWrong }) => {
  const { username } = await openLogin();
  fireEvent.changeText(username, typed);
  expect(screen.queryByText('Incorrect username/e-mail format') !== null).toBe(isWrong);
});
