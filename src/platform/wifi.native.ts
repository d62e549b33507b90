import WifiManager from 'react-native-wifi-reborn';
import { IS_ANDROID } from './phone';
import type { WifiService } from './wifi.types';

const JOIN_TIMEOUT_SECONDS = 15;

const common: Pick<WifiService, 'getCurrentSsid' | 'join'> = {
  getCurrentSsid: () => WifiManager.getCurrentWifiSSID(),
  join: (ssid, password) =>
    WifiManager.connectToProtectedWifiSSID({ ssid, password: password || null, timeout: JOIN_TIMEOUT_SECONDS }),
};

export const androidWifi: WifiService = {
  ...common,
  settleDelay: 2000,
  forget: async (ssid) => {
    const networks: unknown = await WifiManager.reScanAndLoadWifiList();
    await WifiManager.isRemoveWifiNetwork(ssid);
    // The reason for a refused scan comes in place of the list.
    if (typeof networks === 'string') throw new Error(networks);
  },
  leave: async (ssid) => {
    if (ssid) await WifiManager.isRemoveWifiNetwork(ssid);
    if (!(await WifiManager.disconnect())) throw new Error('The phone stays on its Wi-Fi network');
  },
  forceUsage: (isForced) => WifiManager.forceWifiUsageWithOptions(isForced, { noInternet: isForced }),
};

/** Removes saved networks by itself and lets no app choose the way of its traffic. */
export const iosWifi: WifiService = {
  ...common,
  settleDelay: 5000,
  forget: async () => {},
  leave: async (ssid) => {
    if (ssid) await WifiManager.disconnectFromSSID(ssid);
  },
  forceUsage: async () => {},
};

export const wifi = IS_ANDROID ? androidWifi : iosWifi;
