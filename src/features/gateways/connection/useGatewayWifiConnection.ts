/*
 * Polls the status of a new device, starts its initialisation at the right moment and ends in a
 * confirmation or error page. For a gateway the order is online, initialised and, on models with
 * autodetect, searched for automations; a sub-gateway is initialised without waiting for it to be
 * online. Exhausted retries and a time limit on being offline both lead to the error page.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { devicesApi } from '../../../api';
import type { MainStackParams } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { configurationDone } from '../../../domain/devices/deviceStates';
import { ConfiguredStates, DeviceEnum, ErrorCreateGateway } from '../../../domain/enumerations/devices';
import { POLLING } from '../../../domain/enumerations/polling';
import { isGatewayWithAutodetect } from '../../../domain/gateways/gatewayModels';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { DeviceStatus } from '../../../domain/records/devices';
import { useTranslation } from '../../../i18n/i18n';
import { usePolling } from '../../../ui';
import { useDoInitGateway } from '../../automations/information/useDoInitGateway';
import { useSelectedInstallation } from '../../installations/useSelectedInstallation';
import { isGatewayOnline } from '../gatewayStatus';
import { useAutodetect } from './useAutodetect';
import { INIT_TRIES, INIT_TRY_DELAY, useTimeLimit, useWaitingScreen } from './useWaitingScreen';

const usePolledStatus = (deviceId?: number) => {
  const [status, setStatus] = useState<DeviceStatus>();

  usePolling(async () => {
    // The first polls fail while the phone is still leaving the gateway's access point.
    const answer = deviceId ? await devicesApi.getDevicesStatus([deviceId]).catch(() => undefined) : undefined;
    // An unsuccessful or failed poll keeps the last known status, so one lost answer does not make
    // the device look offline.
    if (answer?.success) setStatus(answer.states[0]);
  }, POLLING.DEVICES_STATUS_UPDATE_INTERVAL);

  return status;
};

/** Waits until a new gateway or sub-gateway is online and initialised, then opens a result page. */
export const useGatewayWifiConnection = (params: MainStackParams[MainStackScreen.GATEWAY_WIFI_CONNECTION]) => {
  const { type, gatewayId, subGatewayId, gatewayInfo, impersonificationUser } = params;
  const isGateway = type === DeviceEnum.GATEWAY;
  const deviceId = isGateway ? gatewayId : subGatewayId;
  const { t } = useTranslation();
  const { getDeviceInformation } = useInstallation();
  const { fetchInstallations } = useSelectedInstallation();
  const { showConfirmed, showError, close } = useWaitingScreen();
  const status = usePolledStatus(deviceId);
  // A device in limbo counts as offline even if it reports that it is online.
  const isOnline = isGatewayOnline(type, status) && !status?.limbo;
  const [attempts, setAttempts] = useState(0);
  const [isInitDone, setInitDone] = useState(false);

  const fail = (typeError: ErrorCreateGateway) =>
    showError({ gatewayId: deviceId, siteId: gatewayInfo.siteId, typeError, impersonificationUser });

  const succeed = async () => {
    // The device is online even if the installations cannot be fetched.
    await fetchInstallations().catch(() => {});
    showConfirmed(params);
  };

  const countAttempt = () => setAttempts((count) => count + 1);
  const { startInitGateway, retryGatewayStarted } = useDoInitGateway({
    maxRetries: INIT_TRIES,
    delay: INIT_TRY_DELAY,
    onRetryGateway: countAttempt,
    // With autodetect, success is only noted here: `isInitDone` starts `useAutodetect`, which
    // calls `succeed` when its search is over. Other models succeed directly.
    onGatewayInitSuccess: () => (isGatewayWithAutodetect(gatewayInfo.modelId) ? setInitDone(true) : succeed()),
    callbackMaxRetryGateway: () => fail(ErrorCreateGateway.ERROR_INIT),
  });
  // Shares the attempt counter with the gateway's initialisation. Only one of the two is started,
  // since `startInit` chooses by `type`.
  const { startInitSubGateway, retrySubGatewayStarted } = useDoInitGateway({
    maxRetries: INIT_TRIES,
    onRetrySubGateway: countAttempt,
    onSubGatewayInitSuccess: succeed,
    callbackMaxRetrySubGateway: () => fail(ErrorCreateGateway.ERROR_INIT),
  });
  const isInitStarted = retryGatewayStarted || retrySubGatewayStarted;

  const startInit = useEffectEvent(() => {
    if (isGateway) startInitGateway(gatewayId);
    else if (subGatewayId) startInitSubGateway(gatewayId, subGatewayId);
  });
  // A sub-gateway comes online only after its initialisation.
  const isInitDue = !isInitStarted && (isOnline || !isGateway);
  // Depends on a single boolean, so repeated polls with the same result do not start it again. An
  // offline gateway gives false and waits, while an offline sub-gateway gives true; once either
  // retry has started, it is false.
  useEffect(() => {
    if (isInitDue) startInit();
  }, [isInitDue]);

  // The limit concerns only being offline. Once the device is online, the retries and the
  // autodetect timer decide the end.
  useTimeLimit(!isOnline, () => fail(ErrorCreateGateway.ERROR_CONNECTION));
  const autodetectText = useAutodetect(isInitDone, status?.autodiscover, succeed);

  // Until the first answer the device counts as unconfigured, so the attempts are shown and not
  // the autodetect text.
  const { configured = ConfiguredStates.CONFIGURED_STATE_UNCONFIGURED } = status ?? {};
  const isConfigured = configurationDone(configured);
  // `isInitDone` is set only for models with autodetect; for the others this remains the attempt
  // counter, for example number 3 of `INIT_TRIES`.
  const progress =
    isConfigured && isInitDone
      ? t(autodetectText)
      : t('CONFIGURATION_DEVICE.LOADING_SCAN.ATTEMPTS', { number: attempts, max: INIT_TRIES });

  // A configured sub-gateway shows no status of its own. Progress is held back until the device is
  // online, although a sub-gateway's attempts may already be counting.
  return {
    status:
      isOnline && (isGateway || !isConfigured) ? getDeviceInformation(gatewayInfo.modelId, configured) : undefined,
    progress: isInitStarted && isOnline ? progress : undefined,
    onClose: close,
  };
};
