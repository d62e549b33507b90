/*
 * Tests the login form inside the real onboarding stack: the mark for a wrong address, what
 * "Remember me" fills in, and when a password may be shown. `openLogin` renders the stack and
 * brings the form to the front, and `signedInBefore` then prepares the traces of an earlier login
 * in the store and the secure store.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { QIRO_ENV } from '../../app/environment';
import { SECURE_KEY, saveInfoInSecureStore } from '../../app/environment/secureStoreFunctions';
import { settingsActions } from '../../app/settings';
import { renderWithServices } from '../../testing/openScreen';
import { authActions } from '..';
import { loginWithCredentials } from '../operations/session.thunks';
import { OnboardingStack } from './OnboardingStack';

const openLogin = async () => {
  const { store } = renderWithServices(
    <NavigationContainer>
      <OnboardingStack />
    </NavigationContainer>,
  );
  // The stack begins at the splash page by default. Clearing this flag makes the login form its
  // first screen.
  act(() => void store.dispatch(authActions.setIsFirstLogout(false)));
  return { store, username: await screen.findByLabelText('E-mail or username') };
};

// The name is trimmed before it is checked, so the trailing space in the second case does no harm
// and the single space in the third counts as empty.
test.each([
  { typed: 'tina@', isWrong: true },
  { typed: 'tina@example.com ', isWrong: false },
  { typed: ' ', isWrong: false },
])('the login form marks "$typed" as a wrong address: $isWrong', async ({ typed, isWrong }) => {
  const { username } = await openLogin();
  fireEvent.changeText(username, typed);
  expect(screen.queryByText('Incorrect username/e-mail format') !== null).toBe(isWrong);
});

/**
 * Leaves the app as after a successful login, without any request to the cloud.
 */
const signedInBefore = async (store: Awaited<ReturnType<typeof openLogin>>['store'], isRemembered = true) => {
  // The password is kept apart from the store's login data, under the production environment, so
  // both places have to be filled.
  await saveInfoInSecureStore({ key: SECURE_KEY.LAST_PASS, data: 'Technician1', env: QIRO_ENV.PROD });
  const credentials = { username: 'tina@example.com', password: 'Technician1' };
  const answer = { ...credentials, accessToken: '1', expiresIn: 1, tokenType: '', scope: '' };
  const login = { ...answer, expirationAccessToken: 0, expirationRefreshToken: 0 };
  // Dispatching the fulfilled action directly lets the reducers store the username as they would
  // after a real answer.
  act(() => void store.dispatch(loginWithCredentials.fulfilled(login, '', credentials)));
  act(() => void store.dispatch(settingsActions.setRememberLoginInfo(isRemembered)));
};

// Both fields are filled in if the username is empty and the last login was remembered. A name
// that is already typed stays, and the stored password, which belongs to another user, is not
// added.
test.each([
  { typed: '', wasRemembered: true, filledIn: ['tina@example.com', 'Technician1'] },
  { typed: '', wasRemembered: false, filledIn: ['', ''] },
  { typed: 'otto@example.com', wasRemembered: true, filledIn: ['otto@example.com', ''] },
])('"Remember me" after typing "$typed" fills in $filledIn', async ({ typed, wasRemembered, filledIn }) => {
  const { store, username } = await openLogin();
  await signedInBefore(store, wasRemembered);

  fireEvent.changeText(username, typed);
  // The asynchronous `act` waits for the password to be read from the secure store before the
  // fields are compared.
  await act(async () => fireEvent.press(screen.getByText('Remember me')));
  expect([username.props.value, screen.getByLabelText('Password').props.value]).toEqual(filledIn);
});

test('a stored password cannot be made visible, but a typed one can', async () => {
  const { store } = await openLogin();
  await signedInBefore(store);
  const field = screen.getByLabelText('Password');
  // A function, because the property has to be read anew after each change.
  const isHidden = () => field.props.secureTextEntry;
  fireEvent.press(screen.getByLabelText('Show password'));
  expect(isHidden()).toBe(false);

  await act(async () => fireEvent.press(screen.getByText('Remember me')));
  expect(isHidden()).toBe(true);
  expect(screen.queryByLabelText('Show password')).toBeNull();
  // Deleting the last letter of the stored password leaves most of it in the field, so it must
  // stay hidden.
  fireEvent.changeText(field, 'Technician');
  expect(isHidden()).toBe(true);

  // Emptying the field ends the protection. The next letter is typed by the user, and it is
  // visible at once because the earlier press on "Show password" still applies.
  fireEvent.changeText(field, '');
  fireEvent.changeText(field, 'T');
  expect(isHidden()).toBe(false);
});
