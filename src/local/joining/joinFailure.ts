import { AndroidWifiError, IosWifiError, WifiError } from '../../app/network';
import type { Toast } from '../../app/toasts';
import { i18n } from '../../i18n/i18n';
import { openWifiSettings } from '../../platform/settingsPages';

export const isWrongPassword = (failure: unknown) =>
  failure instanceof WifiError &&
  (failure.code === IosWifiError.InvalidPassphrase || failure.code === AndroidWifiError.AuthenticationErrorOccurred);

/** Leads to the phone's settings, where the user can enter the right password. */
export const joinFailureToast = (ssid: string): Toast => ({
  type: 'error',
  title: 'GENERIC_MESSAGE_TOAST.TITLE.ERROR',
  subtitle: i18n.t('WIFI.ERROR_CONNENCTION', { ssid }),
  linkText: 'WIFI.GO_TO_WIFI_SETTINGS',
  onLinkPress: () => openWifiSettings(true),
});
