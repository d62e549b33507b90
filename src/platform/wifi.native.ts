import { getForegroundPermissionsAsync } from 'expo-location';
import WifiManager from 'react-native-wifi-reborn';
import { IS_ANDROID } from './phone';
import type { WifiService } from './wifi.types';
import { AndroidWifiError, CommonWifiError, IosWifiError } from './wifiErrors';

// Only Android uses it, and counts the time in which its own dialog waits for the user. The busy overlay lasts longer.
const JOIN_TIMEOUT_SECONDS = 45;

/** Phones report a wrong password like a network out of reach. */
const isLikeWrongPassword = (code: string) =>
  code === CommonWifiError.UnableToConnect || code === AndroidWifiError.TimeoutOccurred;

const join: WifiService['join'] = async (ssid, password) => {
  try {
    await WifiManager.connectToProtectedWifiSSID({ ssid, password: password || null, timeout: JOIN_TIMEOUT_SECONDS });
  } catch (failure) {
    const { code, message } = failure as { code: string; message: string };
    if (!password || !isLikeWrongPassword(code)) throw failure;
    throw Object.assign(new Error(message), { code: AndroidWifiError.AuthenticationErrorOccurred });
  }
};

const STAYS = 'The phone stays on its Wi-Fi network';
const LEAVING_LOOKS = 10;
const LEAVING_INTERVAL = 500;

/**
 * A phone leaves only a network that the app itself has joined. It reports no failure if it stays, so its SSID is
 * checked.
 */
const makeSureOfLeaving = async (ssid: string, getCurrentSsid: WifiService['getCurrentSsid']) => {
  for (let looks = 0; looks < LEAVING_LOOKS; looks++) {
    if ((await getCurrentSsid().catch(() => '')) !== ssid) return;
    await new Promise((resolve) => setTimeout(resolve, LEAVING_INTERVAL));
  }
  throw new Error(STAYS);
};

export const androidWifi: WifiService = {
  settleDelay: 2000,
  getCurrentSsid: () => WifiManager.getCurrentWifiSSID(),
  join,
  forget: async (ssid) => {
    const networks: unknown = await WifiManager.reScanAndLoadWifiList();
    await WifiManager.isRemoveWifiNetwork(ssid);
    // If the phone refused to scan, the reason comes in place of the list.
    if (typeof networks === 'string') throw new Error(networks);
  },
  leave: async (ssid) => {
    if (ssid) await WifiManager.isRemoveWifiNetwork(ssid);
    if (!(await WifiManager.disconnect())) throw new Error(STAYS);
    if (ssid) await makeSureOfLeaving(ssid, androidWifi.getCurrentSsid);
  },
  forceUsage: (isForced) => WifiManager.forceWifiUsageWithOptions(isForced, { noInternet: isForced }),
};

const requireLocation = async () => {
  const { granted } = await getForegroundPermissionsAsync();
  if (granted) return;
  throw Object.assign(new Error('No permission for the location'), { code: IosWifiError.LocationPermissionDenied });
};

// Without the permission, the library would ask the user for it at any moment, and add a listener at each call that it
// never removes.
const getIosSsid = async () => {
  await requireLocation();
  return WifiManager.getCurrentWifiSSID();
};

/** iOS removes saved networks itself, and lets no app choose the route of its traffic. */
export const iosWifi: WifiService = {
  settleDelay: 5000,
  getCurrentSsid: getIosSsid,
  join: async (ssid, password) => {
    // Without the permission the phone would join, but the app could not check that it did.
    await requireLocation();
    await join(ssid, password);
  },
  forget: async () => {},
  leave: async (ssid) => {
    if (!ssid) return;
    await WifiManager.disconnectFromSSID(ssid);
    await makeSureOfLeaving(ssid, getIosSsid);
  },
  forceUsage: async () => {},
};

export const wifi = IS_ANDROID ? androidWifi : iosWifi;
