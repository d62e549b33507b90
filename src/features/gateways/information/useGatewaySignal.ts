/*
 * Measures the signal when the button is pressed and holds the result for the signal card.
 * Gateways and sub-gateways are asked through different requests, and only a gateway's reading is
 * corrected for its model.
 */
import { useState } from 'react';
import { useThunkDispatch } from '../../../app/storeHooks';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { getCorrectedSignalGateway } from '../../../domain/gateways/gatewayModels';
import { installationsAsync } from '../../../operations/installations';
import type { InformedGateway } from './useInformedGateway';

/** The strength of the gateway's signal in percent, measured on request. 0 stands for unknown. */
export const useGatewaySignal = ({ deviceId, type, node, isOnline, isConfigured }: InformedGateway) => {
  const dispatch = useThunkDispatch();
  const [signalLevel, setSignalLevel] = useState(0);
  const [loading, setLoading] = useState(false);

  const measure = async () => {
    if (type === DeviceEnum.SUB_GATEWAY) {
      const answer = await dispatch(installationsAsync.fetchSubGatewaySignal({ subgatewayId: deviceId })).unwrap();
      return answer?.signalLevel ?? 0;
    }
    const answer = await dispatch(installationsAsync.fetchGatewaySignal({ gatewayId: deviceId })).unwrap();
    // A missing level becomes 0 before the correction, so that function gets a number either way.
    return getCorrectedSignalGateway(answer?.signalLevel ?? 0, node?.ModelId);
  };

  const onButtonPress = async () => {
    setLoading(true);
    // unwrap throws when a request fails; the catch turns that into 0 and lets the next line end
    // the loading state.
    setSignalLevel(await measure().catch(() => 0));
    setLoading(false);
  };

  // Loading is part of this flag so that a second press can be blocked while a measurement runs.
  return { signalLevel, loading, disable: !isOnline || loading || !isConfigured, onButtonPress };
};
