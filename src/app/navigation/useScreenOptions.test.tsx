/*
 * Checks when the hook allows the back gesture. A component without output calls it and leaves the
 * result in a module variable, which each case compares after changing the current screen and the
 * loader.
 */
import { act } from '@testing-library/react-native';
import { renderWithServices } from '../../testing/openScreen';
import { settingsActions } from '../settings';
import { useScreenOptions } from './useScreenOptions';

let options: object | undefined;

const Navigator = ({ override }: { override: object }) => {
  // The override comes from the table of cases, so it stays the same object through the renders of
  // a case, as the hook's memo needs.
  options = useScreenOptions({ overrideScreenOptions: override }).screenOptions;
  return null;
};

test.each([
  { screen: 'Home', isBusy: false, override: {}, gestureEnabled: true },
  { screen: 'Home', isBusy: true, override: {}, gestureEnabled: false },
  { screen: 'BackupConfigurationInProgress', isBusy: false, override: {}, gestureEnabled: false },
  { screen: 'LocalTransmitterAssociation', isBusy: false, override: {}, gestureEnabled: false },
  { screen: 'Home', isBusy: true, override: { gestureEnabled: true }, gestureEnabled: true },
])('the back gesture on $screen, busy: $isBusy, with $override', ({ screen, isBusy, override, gestureEnabled }) => {
  const { store, services } = renderWithServices(<Navigator override={override} />);

  // When `act` returns, the render for both changes is done, and `options` is up to date.
  act(() => {
    store.dispatch(settingsActions.setCurrentScreen(screen));
    services.loader.setLoader(isBusy);
  });
  expect(options).toEqual({ headerShown: false, gestureEnabled });
});
