import { Linking } from 'react-native';
import { IS_ANDROID } from './phone';

// Apple documents only the app's own page: it stands in for another one that an iPhone does not open.
const openIosPage = (page: string) => Linking.openURL(`App-Prefs:root=${page}`).catch(() => Linking.openSettings());

const open = (androidAction: string, iosPage: string) =>
  IS_ANDROID ? Linking.sendIntent(androidAction) : openIosPage(iosPage);

/** The panel lies over the app; only Android has it, since version 10. */
export const openWifiSettings = (panel = false): Promise<void> =>
  panel && IS_ANDROID
    ? Linking.sendIntent('android.settings.panel.action.WIFI').catch(() => openWifiSettings())
    : open('android.settings.WIFI_SETTINGS', 'WIFI');

export const openLocationSettings = () => open('android.settings.LOCATION_SOURCE_SETTINGS', 'Privacy&path=LOCATION');
