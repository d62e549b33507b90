/*
 * Lets the user choose one of the networks that the gateway has found and sends that choice to the
 * gateway. A locked network first asks for its password in the bottom sheet; an open one goes
 * straight to `configure`. That function sends the network, then the cloud environment, then the
 * reboot, and finally leaves the access point. The waiting page opens after the first of these,
 * while the rest continue behind it.
 */
import { useState } from 'react';
import { QIRO_ENV } from '../../../app/environment/qiroEnv';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { useAppProvider } from '../../../app/providers/AppProvider';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { isHYLGateway } from '../../../domain/gateways/gatewayModels';
import type { WifiScanEntry } from '../../../domain/records/localLink';
import { useTranslation, verbatim } from '../../../i18n/i18n';
import { localAsync, localSelectors } from '../../../local/localLink';
import { debug, error } from '../../../platform/logger';
import { wifi } from '../../../platform/wifi';
import { BOTTOM_SHEET_ID, useBottomSheet, useLoader } from '../../../ui';
import { InsertWifiPassword } from './InsertWifiPassword';
import { useDrawerErrorText } from './useDrawerErrorText';
import { useNetworkSetup } from './useNetworkSetup';
import { useWifiScanFailure } from './useWifiScanFailure';
import { useWifiScanGateway } from './useWifiScanGateway';
import { gwDataOf } from './wifiInfo';

const file = 'gateway-wifi-list';

/**
 * Only the exact value 'OPEN' counts as unlocked; an unfamiliar security value leads to the
 * password prompt.
 */
export const isLocked = ({ security }: WifiScanEntry) => security !== 'OPEN';

export const useGatewayWifiList = ({ navigation, route }: MainStackProps<MainStackScreen.GATEWAY_WIFI_LIST>) => {
  const { gatewayInfo, accessPoint } = route.params;
  const { t } = useTranslation();
  const dispatch = useThunkDispatch();
  const { currentEnv, disconnect } = useAppProvider();
  const { open, close } = useBottomSheet();
  const { setLoader } = useLoader();
  const { open: openToast } = useHelperToast();
  const showErrorText = useDrawerErrorText();
  const { wifiScanGateway } = useWifiScanGateway();
  const tellScanFailure = useWifiScanFailure();
  const { leave, askToCancel, waitForGateway } = useNetworkSetup(route.params, navigation.goBack);
  const networks = useAppSelector(localSelectors.getQirokeyWifiList);
  const localWifiScanLoading = useAppSelector(localSelectors.getLocalWifiLoader);
  const [selected, select] = useState<WifiScanEntry>();
  useWayBack(leave);

  const isHYL = isHYLGateway(gatewayInfo.modelId);

  // Keeps running after this screen has closed: the gateway applies its settings only when it reboots.
  const configure = async (ssid: string, pwd: string) => {
    debug({ file, functionName: 'onConnectionConfirm', message: 'password: ****' });
    close();
    setLoader(true);
    const gwData = gwDataOf(gatewayInfo);
    // Names the step in progress and must be changed before each new one, because the error text
    // and the log show it. If the reboot request fails, the text ends in "(reboot error)".
    let mark = 'setStationMode error';
    let isElsewhere = false;
    // Checks the network before each request: a QIRO KEY, which the phone may have joined, answers at the same address.
    const send = async (request: () => Promise<unknown>) => {
      // Stored outside the function so that the `catch` can tell a phone on another network from a
      // request that the gateway failed to answer.
      isElsewhere = (await wifi.getCurrentSsid()) !== accessPoint;
      if (isElsewhere) throw new Error(`The phone is no longer on ${accessPoint}`);
      await request();
    };
    try {
      // The request is passed as a function so that it is not dispatched before the network check
      // in `send`.
      await send(() => dispatch(localAsync.setStationMode({ gwData, payload: { ssid, pwd } })).unwrap());
      setLoader(false);
      // From here on this screen may be gone. Errors of the later steps still reach the user,
      // since the error drawer belongs to the app.
      waitForGateway();

      mark = 'setCloudEnv error';
      if (isHYL && (currentEnv === QIRO_ENV.DEV || currentEnv === QIRO_ENV.DEV2))
        openToast({ type: 'info', subtitle: verbatim('HYL could not work on DEV or DEV2 ENV') });
      await send(() => dispatch(localAsync.setCloudEnv(gwData)).unwrap());
      mark = 'reboot error';
      // Has to follow both settings, which take effect with this reboot.
      await send(() => dispatch(localAsync.reboot(gwData)).unwrap());
      mark = 'disconnect error';
      // Comes last, because the requests above need the phone on the gateway's access point.
      await disconnect();
    } catch (failure) {
      // Covers all steps, and the remaining ones are skipped. The loader is switched off again
      // because the first request may have failed while it was still showing.
      error({ file, functionName: mark }, failure);
      setLoader(false);
      showErrorText(
        isElsewhere ? t('QIRO_KEY_MAINTENANCE.TOAST_CONNECTION') : `${t('SHOW_ERROR_TEXT.CONNECTION')} (${mark})`,
      );
    }
  };

  const connect = () => {
    if (!selected) return;
    const { ssid } = selected;
    // An open network is sent with an empty password. A locked entry without a name does nothing,
    // as there is no network to ask a password for.
    if (!isLocked(selected)) configure(ssid, '');
    else if (ssid)
      open({
        id: BOTTOM_SHEET_ID.INSERT_WIFI_PASSWORD,
        title: t('SELECT_WIFI_NETWORK.INSERT_PASSWORD_TITLE', { network: ssid }),
        content: <InsertWifiPassword onInsertPassword={(password) => configure(ssid, password)} />,
      });
  };

  // Handles the failure itself, so callers need not catch anything from the scan.
  const scanAgain = () => wifiScanGateway(gatewayInfo).catch(tellScanFailure);

  return {
    networks,
    localWifiScanLoading,
    scanAgain,
    selected,
    select,
    connect,
    hasEthernet: isHYL,
    leave,
    askToCancel,
  };
};
