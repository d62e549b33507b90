/*
 * Offers to repeat the initialisation of a gateway that is not configured. The drawer gets
 * repeatInit as its action, which starts the run for a gateway or, through the parent, for a
 * sub-gateway.
 */
import { useState } from 'react';
import { useHelperToast } from '../../../app/toasts';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { useLoader } from '../../../ui';
import { useDoInitGateway } from '../../automations/information/useDoInitGateway';
import { useRepeatInitDrawer } from '../../automations/information/useRepeatInitDrawer';
import type { InformedGateway } from './useInformedGateway';

/** A function that asks whether to repeat the initialisation; undefined while it cannot be repeated. */
export const useRepeatInit = (gateway: InformedGateway, icon?: string) => {
  const { deviceId, type, node, info, isOnline, isOffline, isConfigured } = gateway;
  const isSubGateway = type === DeviceEnum.SUB_GATEWAY;
  const { setLoader } = useLoader();
  const { genericErrorToast } = useHelperToast();
  const [couldNotStart, setCouldNotStart] = useState(false);

  const { startInitGateway, startInitSubGateway } = useDoInitGateway({
    maxRetries: 1,
    onGatewayInitSuccess: () => setLoader(false),
    callbackMaxRetryGateway: () => {
      setLoader(false);
      genericErrorToast();
    },
  });

  // A sub-gateway can only be started with its parent's id. If that is missing, the flag withdraws
  // the offer for as long as the component stays mounted.
  const repeatInit = () => {
    if (!info) return;
    if (!isSubGateway) {
      // Raised before the start and lowered by the two callbacks above, on success or when the
      // retries are used up.
      setLoader(true);
      startInitGateway(deviceId);
    } else if (node?.ParentId) startInitSubGateway(node.ParentId, deviceId);
    else setCouldNotStart(true);
  };

  const ask = useRepeatInitDrawer(icon, repeatInit);

  // A sub-gateway need not be online to get the offer, but the phone must be.
  return (isOnline || isSubGateway) && !isOffline && !isConfigured && !couldNotStart ? ask : undefined;
};
