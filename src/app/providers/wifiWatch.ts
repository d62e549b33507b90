import { isGatewaySSID, isQiroKeySSID } from '../../domain/accessPoints';
import { GatewayModelID } from '../../domain/enumerations/devices';
import { localAsync } from '../../local/localLink';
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

  const recordQiroKey = async (ssid: string) => {
    try {
      dispatch(technicianQiroKeyActions.updateLocalQiroKey({ ssid }));
      await dispatch(localAsync.fetchWifiInfo({ modelId: GatewayModelID.UNKNOWN }));
      await dispatch(localAsync.fetchDeviceInfo({ modelId: GatewayModelID.UNKNOWN }));
    } catch (failure) {
      const message = `fetchWifiInfo and fetchDeviceInfo: ${(failure as Error).message}`;
      debug({ file: 'app-provider', functionName: 'checkCurrentWifi', message });
    }
  };

  return async () => {
    const known = settingsSelectors.getCurrentWifiSsid(getState());
    try {
      const ssid = await wifi.getCurrentSsid();
      if (!ssid || ssid === known) return;
      dispatch(settingsActions.setCurrentWifiSsid(ssid));
      await wifi.forceUsage(isAccessPoint(ssid));
      // Not awaited: whoever has just joined the KEY must not wait for one that does not answer.
      if (isQiroKeySSID(ssid)) void recordQiroKey(ssid);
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
