/*
 * Opens two result pages in turn within the main stack and leaves each by its button, to check
 * that no finished result page stays behind in the history.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '../../testing/openScreen';
import { MainStack } from './MainStack';
import { MainStackScreen, ResultsStackScreen } from './routes';

test('a result page leads back to the screen that opened it, even after an earlier result page', async () => {
  const { navigation } = openScreen(<MainStack />);
  const open = (name: ResultsStackScreen, params: object) =>
    act(async () => navigation.navigate(MainStackScreen.RESULTS_STACK, { screen: name, params }));

  await open(ResultsStackScreen.EMAIL_TRANSFER_RESEND_RESULT, { siteId: 1, contact: { email: 'ada@example.com' } });
  await act(async () => fireEvent.press(screen.getByText('Go to installation')));
  expect(navigation.getCurrentRoute()?.name).toBe('InstallationDetails');

  // This page is opened from `InstallationDetails`, so its button must return there, not to the
  // email result shown before.
  await open(ResultsStackScreen.EXPORT_IMPORT_BU_LIST_RESULT, { isImportResult: true });
  await act(async () => fireEvent.press(screen.getByText('Back to user list')));
  expect(navigation.getCurrentRoute()?.name).toBe('InstallationDetails');
});
