import { isGatewaySSID, isQiroKeySSID } from '../../domain/accessPoints';
import { GatewayModelID } from '../../domain/enumerations/devices';
import { getIsFwAutomationInPrograss } from '../../features/firmware/firmwares.selectors';
import { localAsync } from '../../local/localLink';
import { technicianQiroKeyActions } from '../../local/qiroKey';
import { debug } from '../../platform/logger';
import { wifi } from '../../platform/wifi';
import { settingsActions, settingsSelectors } from '../settings';
import type { AppStore } from '../store';

const isAccessPoint = (ssid?: string | null) => isQiroKeySSID(ssid) || isGatewaySSID(ssid);

/**
 * Returns a function that checks once which Wi-Fi network the phone is on. The access points of devices have no
 * internet, so there the app's traffic is forced over Wi-Fi.
 */
export const createWifiWatch = ({ getState, dispatch }: Pick<AppStore, 'getState' | 'dispatch'>) => {
  let loggedFailure = '';
  let wasUnread = false;

  /**
   * On a device's network the phone sometimes can't tell the name for a moment. Without it, operations would take the
   * board for out of reach, so the known name counts until a second check in a row fails. `joined` is the network that
   * the phone has just joined.
   */
  const readSsid = async (known?: string | null, joined?: string) => {
    try {
      const ssid = await wifi.getCurrentSsid();
      wasUnread = false;
      return ssid;
    } catch (failure) {
      if (joined) return joined;
      // Letting the phone choose its network again would end an upload.
      wasUnread = isAccessPoint(known) && (!wasUnread || getIsFwAutomationInPrograss(getState()));
      if (wasUnread) return known;
      throw failure;
    }
  };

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

  return async (joined?: string) => {
    const known = settingsSelectors.getCurrentWifiSsid(getState());
    try {
      const ssid = await readSsid(known, joined);
      if (!ssid || ssid === known) return;
      dispatch(settingsActions.setCurrentWifiSsid(ssid));
      await wifi.forceUsage(isAccessPoint(ssid));
      // Not awaited: a KEY that does not answer must not delay the user who has just joined it.
      if (isQiroKeySSID(ssid)) void recordQiroKey(ssid);
    } catch (failure) {
      // Clears even a name that was just stored, so that the next check forces the traffic again.
      if (settingsSelectors.getCurrentWifiSsid(getState())) dispatch(settingsActions.clearCurrentWifiSsid());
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
