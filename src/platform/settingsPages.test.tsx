/*
 * Checks the fallbacks for settings pages that a phone doesn't open. On an iPhone a rejected URL
 * must lead to the app's own page, and on Android a rejected Wi-Fi panel must lead to the full
 * Wi-Fi page.
 */
import { Linking } from 'react-native';
import * as phone from './phone';
import { openLocationSettings, openWifiSettings } from './settingsPages';

test.each([
  { name: 'Wi-Fi', open: openWifiSettings, address: 'App-Prefs:root=WIFI' },
  { name: 'location', open: openLocationSettings, address: 'App-Prefs:root=Privacy&path=LOCATION' },
])('an iPhone that refuses its $name page opens that of the app', async ({ open, address }) => {
  const openURL = jest.spyOn(Linking, 'openURL').mockRejectedValue(new Error('Unable to open URL'));
  // The calls are cleared because the exact count below would otherwise include the one from the
  // previous row.
  const openSettings = jest.spyOn(Linking, 'openSettings').mockClear().mockResolvedValue(undefined);
  await open();
  expect(openURL).toHaveBeenLastCalledWith(address);
  expect(openSettings).toHaveBeenCalledTimes(1);
});

test('an Android phone without the Wi-Fi panel opens the whole page', async () => {
  jest.replaceProperty(phone, 'IS_ANDROID', true);
  const sendIntent = jest.spyOn(Linking, 'sendIntent').mockResolvedValue(undefined);
  // Only the first intent is refused, so the panel fails and the page requested next opens.
  sendIntent.mockRejectedValueOnce(new Error('Could not launch Intent'));
  await openWifiSettings(true);
  expect(sendIntent.mock.calls).toEqual([['android.settings.panel.action.WIFI'], ['android.settings.WIFI_SETTINGS']]);
});
