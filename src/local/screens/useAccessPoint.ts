import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { useAppSelector, useAppStore } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';

/** Whether the phone is connected to the access point that the screen belongs to. */
export const useAccessPoint = (ssid: string) => {
  const toasts = useHelperToast();
  const { getState } = useAppStore();
  const isOnIt = (state: RootState) => settingsSelectors.getCurrentWifiSsid(state) === ssid;
  const isConnected = useAppSelector(isOnIt);

  /** All devices have the same address: from another access point, the action would reach the wrong device. */
  const whenConnected = (action: () => unknown) => () => {
    if (isOnIt(getState())) action();
    else toasts.open({ type: 'info', title: 'GLOBAL.INFO', subtitle: 'QIRO_KEY_MAINTENANCE.TOAST_CONNECTION' });
  };

  return { isConnected, whenConnected };
};
