/*
 * Takes a web page through failure, loss of internet, recovery and success by firing the web
 * view's events and switching the offline flag in the store. Each step builds on the progress the
 * one before it left behind, so their order matters.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { settingsActions } from '../../../app/settings';
import { openScreen } from '../../../testing/openScreen';
import { WebPage } from './WebPage';

const NO_INTERNET = 'Your phone is not connected to the internet.';

const views = () => screen.UNSAFE_queryAllByType('WebView' as never);
const isBusy = () => !!screen.queryByRole('progressbar');

test('a page that has not loaded is loaded again once there is internet, and a loaded page stays without it', () => {
  const { store } = openScreen(<WebPage address="https://example.com/help" />);
  const goOffline = (isOffline: boolean) => act(() => void store.dispatch(settingsActions.setIsOffline(isOffline)));

  // A phone may notice only after the page has failed that there is no internet.
  fireEvent(views()[0], 'error', { nativeEvent: { code: -2 } });
  // The end of loading is reported after a failure too. It must not turn a failed page into a
  // loaded one, or going offline would keep the broken view.
  fireEvent(views()[0], 'loadEnd', { nativeEvent: { code: -2 } });
  expect(isBusy()).toBe(false);
  goOffline(true);
  expect(screen.getByText(NO_INTERNET)).toBeOnTheScreen();
  expect(views()).toEqual([]);

  // The view was taken away while offline, so a new one is mounted here and starts loading from
  // scratch.
  goOffline(false);
  expect(screen.queryByText(NO_INTERNET)).toBeNull();
  expect(isBusy()).toBe(true);
  fireEvent(views()[0], 'loadEnd', { nativeEvent: { title: 'Help' } });
  expect(isBusy()).toBe(false);

  goOffline(true);
  expect(views()).toHaveLength(1);
});
