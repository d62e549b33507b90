/*
 * Combines the claim and status polling of `useMobileGateway` with the initialisation retries, and
 * turns the result into texts for the waiting page. Initialisation starts once the gateway is both
 * claimed and online. Its outcome is kept in state, and an effect then opens the confirmation or
 * error page. A time limit covers the case that no outcome arrives.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import type { MainStackParams } from '../../../app/navigation/routeParams';
import type { MainStackScreen } from '../../../app/navigation/routes';
import { configurationDone } from '../../../domain/devices/deviceStates';
import { DeviceEnum, ErrorCreateGateway } from '../../../domain/enumerations/devices';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { useTranslation } from '../../../i18n/i18n';
import { useDoInitGateway } from '../../automations/information/useDoInitGateway';
import { logStep, useMobileGateway } from './useMobileGateway';
import { INIT_TRIES, INIT_TRY_DELAY, useTimeLimit, useWaitingScreen } from './useWaitingScreen';

const SETTLING_TIME = 5000;

/** Waits until an access-control gateway is claimed, online and initialised, then opens a result page. */
export const useGateway4gConnection = (params: MainStackParams[MainStackScreen.GATEWAY_4G_CONNECTION]) => {
  const { siteId, isNewInstallation, impersonificationUser } = params;
  const { t } = useTranslation();
  const { getDeviceInformation } = useInstallation();
  const { showConfirmed, showError, close } = useWaitingScreen();
  const { gatewayInfo, online, hasOwner, belongsToMe, status } = useMobileGateway(params);
  const [attempts, setAttempts] = useState(0);
  const [initOutcome, setInitOutcome] = useState<'succeeded' | 'failed'>();

  const fail = (typeError: ErrorCreateGateway) =>
    showError({ gatewayId: gatewayInfo?.id, siteId, typeError, impersonificationUser });

  const { startInitGateway, retryGatewayStarted } = useDoInitGateway({
    maxRetries: INIT_TRIES,
    delay: INIT_TRY_DELAY,
    onRetryGateway: () => setAttempts((count) => count + 1),
    onGatewayInitSuccess: () => setInitOutcome('succeeded'),
    callbackMaxRetryGateway: () => setInitOutcome('failed'),
  });

  // An effect event, so that the effect below depends only on the facts that make a start due and
  // not on the identity of `startInitGateway`.
  const startInit = useEffectEvent((gatewayId: number) => {
    logStep('startInitGateway!');
    startInitGateway(gatewayId);
  });
  useEffect(() => {
    // `gatewayInfo` can be replaced by a fresh answer, which runs this effect again;
    // `retryGatewayStarted` prevents a second start.
    if (online && gatewayInfo && !retryGatewayStarted) startInit(gatewayInfo.id);
  }, [online, gatewayInfo, retryGatewayStarted]);

  const showOutcome = useEffectEvent(() => {
    if (initOutcome === 'failed' || !gatewayInfo) return fail(ErrorCreateGateway.ERROR_4G_INIT);
    const type = DeviceEnum.GATEWAY;
    showConfirmed({ isNewInstallation, gatewayId: gatewayInfo.id, gatewayInfo, type, impersonificationUser });
  });
  useEffect(() => {
    if (!initOutcome) return;
    // After a success the page waits 5 seconds before it changes; a failure is shown without
    // delay.
    const timer = setTimeout(() => showOutcome(), initOutcome === 'succeeded' ? SETTLING_TIME : 0);
    return () => clearTimeout(timer);
  }, [initOutcome]);

  useTimeLimit(!initOutcome, () => {
    // Chooses the error by how far things got. Claimed and online means that the initialisation is
    // what is missing; claimed but offline means the connection. With no `gatewayInfo`, or with an
    // owner who is not this user, the claim itself is reported.
    if (gatewayInfo && !(hasOwner && !belongsToMe))
      return fail(online ? ErrorCreateGateway.ERROR_4G_INIT : ErrorCreateGateway.ERROR_4G_CONNECTION);
    logStep('connection timeout expired kc has not been claimed!');
    fail(ErrorCreateGateway.ERROR_4G_KC_NOT_UNCLAIMED);
  });

  // A status heard while the gateway is offline or in limbo is not shown, so the page falls back
  // to its pending text.
  const heard = online ? status : undefined;
  return {
    status: heard && !hasOwner ? getDeviceInformation(gatewayInfo?.modelId, heard.configured) : undefined,
    progress:
      heard && !configurationDone(heard.configured)
        ? t('CONFIGURATION_DEVICE.LOADING_SCAN.ATTEMPTS', { number: attempts, max: INIT_TRIES })
        : undefined,
    onClose: close,
  };
};
