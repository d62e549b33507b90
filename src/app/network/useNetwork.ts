/*
 * Drives the phone's Wi-Fi and keeps the stored network name in step with it. A join forgets the
 * network, joins it, forces the traffic over it and waits, and only then updates the store. If a
 * step fails, the forcing is taken back, the stored name is cleared, the user is guided by the
 * error code, and the caller gets a `WifiError`. A failed disconnect is only logged and shown as a
 * toast. The commands are memoized apart from `loading`, so a change of `loading` alone does not
 * give callers new functions.
 */
import { useMemo, useState } from 'react';
import { i18n } from '../../i18n/i18n';
import { error, info } from '../../platform/logger';
import { getStatusGeolocationPermissionGranted } from '../../platform/permissions';
import { openWifiSettings } from '../../platform/settingsPages';
import { wifi } from '../../platform/wifi';
import { createWifiWatch } from '../providers/wifiWatch';
import { settingsActions, settingsSelectors } from '../settings';
import { useAppStore } from '../storeHooks';
import { type ToastText, useHelperToast } from '../toasts';
import { useLocation } from './useLocation';
import { AndroidWifiError, CommonWifiError, IosWifiError, WifiError } from './WifiError';

const file = 'use-network';

const wait = (ms: number) => new Promise((resolve) => setTimeout(resolve, ms));

/** Joins and leaves Wi-Fi networks, and tells the user about failures. */
export const useNetwork = (showsNotFoundToast = true) => {
  const { getState, dispatch } = useAppStore();
  const { open, close } = useHelperToast();
  const { openGeolocationDrawerOff } = useLocation();
  const [loading, setLoading] = useState(false);

  const commands = useMemo(() => {
    // The default is wrapped in a function, so that nothing the toast may pass to `onLinkPress`
    // reaches `openWifiSettings` as its flag.
    const openErrorToast = (subtitle: ToastText, onLinkPress = () => openWifiSettings()) =>
      open({
        type: 'error',
        title: 'GENERIC_MESSAGE_TOAST.TITLE.ERROR',
        subtitle,
        linkText: 'WIFI.GO_TO_WIFI_SETTINGS',
        onLinkPress,
      });

    // The phone may have left the stored network. If it is still there, the next check forces the traffic over it
    // again.
    const lookAgain = () => dispatch(settingsActions.clearCurrentWifiSsid());

    // A code without a case, such as `authenticationErrorOccurred`, shows nothing here. The caller
    // learns of it from the thrown error.
    const guide = async (code: string, ssid: string) => {
      switch (code) {
        case AndroidWifiError.LocationPermissionMissing:
        case IosWifiError.LocationPermissionDenied:
        case IosWifiError.LocationPermissionRestricted:
          // Without this question, the drawer would also open when the permission has been granted
          // by now.
          if ((await getStatusGeolocationPermissionGranted()) !== 'granted') openGeolocationDrawerOff();
          break;
        case AndroidWifiError.LocationServicesOff:
          openGeolocationDrawerOff();
          break;
        case AndroidWifiError.CouldNotEnableWifi:
        case AndroidWifiError.TimeoutOccurred:
        case CommonWifiError.UnableToConnect:
          openErrorToast('WIFI.NOT_ENABLED');
          break;
        case AndroidWifiError.DidNotFindNetwork:
        case IosWifiError.CouldNotDetectSSID:
          if (showsNotFoundToast) openErrorToast(i18n.t('WIFI.ERROR_CONNENCTION', { ssid }));
          break;
      }
    };

    /** Throws a `WifiError`. */
    const connectToProtectedSSID = async (ssid: string, password?: string) => {
      const functionName = 'connectToProtectedSSID';
      const logFailure = (failure: unknown) => error({ file, functionName }, failure);
      // The store is read at the time of the call, not of the render. The shortcut depends on
      // `lookAgain`: a name left behind after a failure or a disconnect would make the next join
      // of that network do nothing.
      if (settingsSelectors.getCurrentWifiSsid(getState()) === ssid) return;

      setLoading(true);
      try {
        // Forgetting only prepares the join, so its failure is logged and the join goes on.
        await wifi.forget(ssid).catch(() => {
          const message = "Starting Android 9, it's only allowed to scan 4 times per 2 minuts in a foreground app.";
          info({ file, functionName, message });
        });
        info({ file, functionName, message: `Joining ${ssid}, then waiting ${wifi.settleDelay} ms` });
        await wifi.join(ssid, password);
        await wifi.forceUsage(true);
        await wait(wifi.settleDelay);
        // The next operations ask the store whether the phone is connected to a device, so the store is updated at
        // once.
        await createWifiWatch({ getState, dispatch })(ssid);
        info({ file, functionName, message: `Joined ${ssid}` });
      } catch (failure) {
        const { code, message } = failure as WifiError;
        logFailure(failure);
        // This step and `guide` catch their own failures, so the caller gets the reason for the
        // failed join and not a later error.
        await wifi.forceUsage(false).catch(logFailure);
        lookAgain();
        await guide(code, ssid).catch(logFailure);
        throw new WifiError(code, message);
      } finally {
        setLoading(false);
      }
    };

    /** Never throws. On iOS, a network can be left only by its name. */
    const disconnectFromSSID = async (ssid?: string | null) => {
      const functionName = 'disconnectFromSSID';
      info({ file, functionName, message: `Disconnecting from wifi: ${ssid}` });
      setLoading(true);
      try {
        // The traffic is released before the phone leaves. If this fails, `leave` is not tried,
        // and the user is asked to disconnect by hand.
        await wifi.forceUsage(false);
        await wifi.leave(ssid ?? undefined);
      } catch (failure) {
        error({ file, functionName }, failure);
        openErrorToast('WIFI.DISCONNECT_MANUALLY', () => {
          close();
          return openWifiSettings(true);
        });
      }
      // Reached after success and failure alike, because the `catch` does not throw again.
      lookAgain();
      setLoading(false);
    };

    return {
      getCurrentWifiSSID: wifi.getCurrentSsid,
      /** For device networks without internet; does nothing on iOS. */
      forceWifiUsageWithOptions: wifi.forceUsage,
      connectToProtectedSSID,
      disconnectFromSSID,
    };
  }, [getState, dispatch, open, close, openGeolocationDrawerOff, showsNotFoundToast]);

  return { loading, ...commands };
};
