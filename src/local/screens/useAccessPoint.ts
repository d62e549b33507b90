import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';
import { useAppSelector, useAppStore } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';

/** Whether the phone is on the access point that a screen is about. */
export const useAccessPoint = (ssid: string) => {
  const toasts = useHelperToast();
  const { getState } = useAppStore();
  const isOnIt = (state: RootState) => settingsSelectors.getCurrentWifiSsid(state) === ssid;
  const isConnected = useAppSelector(isOnIt);

  /** Every device answers at the same address: on another one's network the action would reach the wrong device. */
  const whenConnected = (action: () => unknown) => () => {
    if (isOnIt(getState())) action();
    else toasts.open({ type: 'info', title: 'GLOBAL.INFO', subtitle: 'QIRO_KEY_MAINTENANCE.TOAST_CONNECTION' });
  };

  return { isConnected, whenConnected };
};
