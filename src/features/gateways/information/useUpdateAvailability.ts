/*
 * Holds the cloud's update offer for a gateway and decides when to ask for it. It asks while the
 * screen has focus, the model can be updated remotely and the phone is online, and asks again when
 * the update state changes or the gateway comes back into reach. A finished cloud update and a
 * return into reach also reload the gateway's information.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { gatewayIsRemotelyUpdatable } from '../../../domain/gateways/gatewayModels';
import type { ThunkError } from '../../../operations/returnError';
import { fetchFwUpdateAvailability } from '../../firmware/firmwares.thunks';
import { useCloudUpdateFinished } from '../../firmware/remote/useCloudUpdateFinished';
import { fetchGatewayInformation } from '../details/fetchGatewayInformation';
import { splitAvailability } from './splitAvailability';
import type { InformedGateway } from './useInformedGateway';

/** The firmware updates that the cloud has for a gateway, fetched again whenever its update state changes. */
export const useUpdateAvailability = ({
  deviceId,
  device,
  node,
  info,
  status,
  isOffline,
  isOnline,
}: InformedGateway) => {
  const dispatch = useThunkDispatch();
  const isFocused = useIsFocused();
  const { openErrorToast, genericSuccessToast } = useHelperToast();
  const [availability, setAvailability] = useState<ReturnType<typeof splitAvailability>>({});
  const isUpdatable = gatewayIsRemotelyUpdatable(info?.modelId);

  const tellFailure = ({ code, message }: ThunkError) => openErrorToast(code, message);

  useCloudUpdateFinished(deviceId, () => {
    if (!isUpdatable) return;
    genericSuccessToast();
    if (device && !isOffline) dispatch(fetchGatewayInformation(device)).unwrap().catch(tellFailure);
  });

  // An effect event sees the current device and model without being a dependency, so a change in
  // them alone does not fetch again. The answer is laid over what is held, so an empty split keeps
  // the earlier offer.
  const fetchAvailability = useEffectEvent(() =>
    dispatch(fetchFwUpdateAvailability({ deviceId }))
      .unwrap()
      .then((answer) => setAvailability((held) => ({ ...held, ...splitAvailability(answer, node?.ModelId) })))
      .catch(tellFailure),
  );

  const canAsk = isFocused && isUpdatable && !isOffline;
  const updateState = status?.fwUpdate;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each step of an update changes what is available
  useEffect(() => {
    // Coming back to the screen fetches again too, since canAsk then turns from false to true.
    if (canAsk) fetchAvailability();
  }, [canAsk, updateState]);

  const isInReach = isOnline && !isOffline;
  const isStatusKnown = !!status;
  const wasOutOfReach = useRef(false);
  const readAgain = useEffectEvent(() => {
    if (device) dispatch(fetchGatewayInformation(device));
    if (canAsk) fetchAvailability();
  });
  useEffect(() => {
    // Meanwhile the gateway may have been updated on site.
    if (isInReach && wasOutOfReach.current) readAgain();
    // Must follow the test above, which needs the previous value. An unknown status does not count
    // as out of reach: going from no status to online reads nothing again, while going from
    // offline to online does.
    wasOutOfReach.current = isStatusKnown && !isInReach;
  }, [isInReach, isStatusKnown]);

  return availability;
};
