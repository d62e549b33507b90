/*
 * Joins the gateway's access point and then opens what the user came for: the event log, the
 * maintenance screen or, by default, the list of Wi-Fi networks. `join` runs on the button with
 * the known password, or on mount with a newly entered one. The chosen tool talks to the gateway
 * locally, so it is opened only after joining has succeeded. Going back can undo the onboarding
 * first.
 */
import { useEffect, useEffectEvent } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useWayBack } from '../../../app/navigation/useBackInterceptor';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { localAsync } from '../../../local/localLink';
import { useLoader } from '../../../ui';
import { SectionTools } from '../gatewayCardTypes';
import { useJoinAccessPoint } from './useJoinAccessPoint';
import { useUndoOnboarding } from './useUndoOnboarding';
import { useWifiScanFailure } from './useWifiScanFailure';
import { useWifiScanGateway } from './useWifiScanGateway';
import { gwDataOf } from './wifiInfo';

export const useGatewayResetInfo = ({ navigation, route }: MainStackProps<MainStackScreen.GATEWAY_RESET_INFO>) => {
  // Keeps `newPassword` out of the params that are passed on to the password screen, so an already
  // tried password does not travel with them.
  const { newPassword, ...params } = route.params;
  const { gatewayInfo, wifi, type, section, isNewInstallation, isFromGatewayInformation, impersonificationUser } =
    params;
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const { genericErrorToast } = useHelperToast();
  const { wifiScanGateway } = useWifiScanGateway();
  const tellScanFailure = useWifiScanFailure();
  const undoOnboarding = useUndoOnboarding(gatewayInfo);
  const joinAccessPoint = useJoinAccessPoint(wifi.ssid, gatewayInfo.modelId, () => {
    // The toast with this link may outlast the screen.
    if (navigation.isFocused()) navigation.replace(MainStackScreen.GATEWAY_INSERT_WIFI_PASSWORD, params);
  });

  // The failure handler is the second argument of `then`, so it gets only failures of the scan and
  // not an error thrown while navigating.
  const listNetworks = () =>
    wifiScanGateway(gatewayInfo).then(
      () =>
        navigation.navigate(MainStackScreen.GATEWAY_WIFI_LIST, {
          gatewayInfo,
          isNewInstallation,
          type,
          impersonificationUser,
          accessPoint: wifi.ssid,
        }),
      tellScanFailure,
    );

  const showLog = async () => {
    const outcome = await dispatch(localAsync.fetchLog(gwDataOf(gatewayInfo)));
    // The thunk is dispatched without `unwrap`: a failed fetch arrives here as an outcome that
    // does not match and ends in a toast, not in an exception.
    if (localAsync.fetchLog.fulfilled.match(outcome)) navigation.replace(MainStackScreen.GATEWAY_EVENT_LOG);
    else genericErrorToast();
  };

  const openTool = () => {
    if (section === SectionTools.LOG) return showLog();
    if (section === SectionTools.MAINTENANCE)
      return navigation.replace(MainStackScreen.QIRO_KEY_MAINTENANCE, { ...gwDataOf(gatewayInfo), ssid: wifi.ssid });
    return listNetworks();
  };

  const join = async (password?: string) => {
    setLoader(true);
    // The loader stays on until the tool's own request has finished, not just until the phone has
    // joined.
    if (await joinAccessPoint(password)) await openTool();
    setLoader(false);
  };

  const onShown = useEffectEvent(() => {
    if (newPassword) join(newPassword);
  });
  // Runs on mount only; later renders must not join again with the same password.
  useEffect(() => onShown(), []);

  const goBack = async () => {
    // Coming from the gateway's information page, the gateway was not onboarded in this flow, so
    // there is nothing to undo and no back handler is set below.
    if (!isFromGatewayInformation) await undoOnboarding(!!isNewInstallation);
    navigation.goBack();
  };
  useWayBack(isFromGatewayInformation ? undefined : goBack);

  return { onDone: () => join(wifi.password), goBack };
};
