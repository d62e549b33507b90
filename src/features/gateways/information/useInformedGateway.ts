/*
 * Gathers what the route and the store hold about one gateway into a single object, which the
 * other hooks of the screen take as their input. Some fields are passed through as they are, while
 * the type, the Wi-Fi data and the flags are derived on each render. It also acts on the app: it
 * hands the device to the hook that fetches device states, and it shows the loader while the
 * gateway's information is being loaded.
 */
import { useEffect } from 'react';
import type { MainStackProps } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { cloudFwUpgradeStateInProgress, configurationDone } from '../../../domain/devices/deviceStates';
import { getDeviceModelByModelId } from '../../../domain/devices/modelCatalogue';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { isWifiGateway } from '../../../domain/gateways/gatewayModels';
import { installationsSelectors } from '../../../domain/installations';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useLoader } from '../../../ui';
import { useFetchDevicesState } from '../../installations/useFetchDevicesState';
import { getWifiInfo } from '../connection/wifiInfo';
import { isGatewayOnline } from '../gatewayStatus';

/** The data of the gateway on the information screen. `info` is fetched by the details, which open this screen. */
export const useInformedGateway = ({ navigation, route }: MainStackProps<MainStackScreen.GATEWAY_INFORMATION>) => {
  const { deviceId, impersonificationUser } = route.params;
  const { setLoader } = useLoader();
  const { selectedDevice: node, deviceModels, isGateway, getDeviceById } = useInstallation(deviceId);
  const isOffline = useAppSelector(settingsSelectors.isOffline);
  const info = useAppSelector((state) => installationsSelectors.getAdditionalGatewayInfo(state, deviceId));
  const isInfoOnItsWay = useAppSelector(installationsSelectors.getAdditionalGatewayInfoLoader);
  const status = useAppSelector((state) => installationsSelectors.getInstallationDeviceStatus(state, deviceId));
  useFetchDevicesState([deviceId], !isOffline, false, 'gateway-information');

  useEffect(() => {
    // A loading flag that is still set while the phone is offline must not cover the screen with
    // the loader.
    if (isOffline || !isInfoOnItsWay) return;
    setLoader(true);
    // Runs when the loading ends, when the phone goes offline and when the screen is left, so the
    // loader does not outlast any of them.
    return () => setLoader(false);
  }, [isOffline, isInfoOnItsWay, setLoader]);

  // Whatever the installation does not report as a gateway is treated as a sub-gateway.
  const type = isGateway ? DeviceEnum.GATEWAY : DeviceEnum.SUB_GATEWAY;

  // wifi is undefined either because the information is not there yet or because the model has no
  // Wi-Fi. A gateway without a status counts as configured, whereas a status that lacks its
  // configured value is tested as 0.
  return {
    navigation,
    deviceId,
    impersonificationUser,
    type,
    device: getDeviceById(),
    node,
    model: getDeviceModelByModelId(deviceModels, node?.ModelId),
    info,
    wifi: info && isWifiGateway(node?.ModelId) ? getWifiInfo(info) : undefined,
    status,
    /** Whether the phone is offline */
    isOffline,
    /** Whether the gateway is online */
    isOnline: isGatewayOnline(type, status),
    isConfigured: !status || configurationDone(status.configured ?? 0),
    isUpdating: cloudFwUpgradeStateInProgress(status?.fwUpdate),
  };
};

/**
 * Derived from the returned object, so a field changed there changes the input type of the hooks
 * that take it.
 */
export type InformedGateway = ReturnType<typeof useInformedGateway>;
