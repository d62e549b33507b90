import { isGatewaySSID, isQiroKeySSID } from '../../domain/accessPoints';
import { technicianQiroKeyActions } from '../../local/qiroKey';
import { debug } from '../../platform/logger';
import { wifi } from '../../platform/wifi';
import { settingsActions, settingsSelectors } from '../settings';
import type { AppStore } from '../store';

const isAccessPoint = (ssid?: string | null) => isQiroKeySSID(ssid) || isGatewaySSID(ssid);

/**
 * Follows the phone from one Wi-Fi network to the next: each call looks once. On the access point of a device, which has
 * no internet, the app's traffic is forced over Wi-Fi.
 */
export const createWifiWatch = ({ getState, dispatch }: Pick<AppStore, 'getState' | 'dispatch'>) => {
  let loggedFailure = '';

  return async () => {
    const known = settingsSelectors.getCurrentWifiSsid(getState());
    try {
      const ssid = await wifi.getCurrentSsid();
      if (!ssid || ssid === known) return;
      dispatch(settingsActions.setCurrentWifiSsid(ssid));
      await wifi.forceUsage(isAccessPoint(ssid));
      if (isQiroKeySSID(ssid)) dispatch(technicianQiroKeyActions.updateLocalQiroKey({ ssid }));
    } catch (failure) {
      // Also one just stored, so that the next look forces the traffic again.
      if (settingsSelectors.getCurrentWifiSsid(getState())) dispatch(settingsActions.clearCurrentWifiSsid());
      // A device's network may be back at the next look.
      if (isAccessPoint(known)) return;

      const { message } = failure as Error;
      if (message !== loggedFailure) {
        loggedFailure = message;
        const text = `Error getting current wifi: ${message}`;
        debug({ file: 'app-provider', functionName: 'checkCurrentWifi', message: text });
      }
      await wifi.forceUsage(false).catch(() => {});
    }
  };
};
