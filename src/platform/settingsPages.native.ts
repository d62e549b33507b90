import { Linking } from 'react-native';
import { IS_ANDROID } from './phone';

// Apple documents only the URL of the app's own settings page, which replaces any page that an iPhone doesn't open.
const openIosPage = (page: string) => Linking.openURL(`App-Prefs:root=${page}`).catch(() => Linking.openSettings());

const open = (androidAction: string, iosPage: string) =>
  IS_ANDROID ? Linking.sendIntent(androidAction) : openIosPage(iosPage);

/** `panel` opens the Wi-Fi panel over the app, which only Android 10 and later has. */
export const openWifiSettings = (panel = false): Promise<void> =>
  panel && IS_ANDROID
    ? Linking.sendIntent('android.settings.panel.action.WIFI').catch(() => openWifiSettings())
    : open('android.settings.WIFI_SETTINGS', 'WIFI');

export const openLocationSettings = () => open('android.settings.LOCATION_SOURCE_SETTINGS', 'Privacy&path=LOCATION');
