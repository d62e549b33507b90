/*
 * Dispatches the fetches of a gateway's rules and time slices, and unwraps each, so that a
 * rejection reaches `onError`. Without `onError` the returned promise stays rejected, and the
 * caller has to handle it.
 */
import { useThunkDispatch } from '../../../app/storeHooks';
import type { ThunkError } from '../../../operations/returnError';
import { vykaAsync } from '../data';

type OnError = (failure: ThunkError) => void;

// STAND-IN
export const usePlanning = (gatewayId: number) => {
  const dispatch = useThunkDispatch();
  return {
    refreshRules: (_onSuccess?: () => void, onError?: OnError) =>
      dispatch(vykaAsync.fetchRules({ gatewayId })).unwrap().catch(onError),
    fetchTimeslicesAndSpecialPeriods: (_onSuccess?: () => void, onError?: OnError) =>
      dispatch(vykaAsync.fetchTimeslices({ gatewayId })).unwrap().catch(onError),
  };
};
