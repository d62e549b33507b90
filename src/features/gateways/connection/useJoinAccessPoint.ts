import { useRef } from 'react';
import { AndroidWifiError, useNetwork, WifiError } from '../../../app/network';
import { useHelperToast } from '../../../app/toasts';
import { isHYLGateway } from '../../../domain/gateways/gatewayModels';
import { isWrongPassword, joinFailureToast } from '../../../local/joining/joinFailure';

/**
 * Joins a gateway's access point and resolves with whether that succeeded. If the password may be wrong, a toast says
 * so and, with `onTryOtherPassword`, offers to enter another one.
 */
export const useJoinAccessPoint = (ssid: string, modelId: number | undefined, onTryOtherPassword?: () => void) => {
  const { open, close } = useHelperToast();
  const isHYL = isHYLGateway(modelId);
  const { connectToProtectedSSID } = useNetwork(isHYL);
  const hasFailed = useRef(false);

  // With a wrong password, Android reports that it did not find the network.
  const mayBeThePassword = (failure: unknown) =>
    isWrongPassword(failure) ||
    (!isHYL && failure instanceof WifiError && failure.code === AndroidWifiError.DidNotFindNetwork);

  const offerOtherPassword = () =>
    open({
      ...joinFailureToast(ssid),
      ...(onTryOtherPassword && {
        secondLinkText: 'WIFI.TRY_WITH_DIFFERENT_PASSWORD',
        onSecondLinkPress: () => {
          close();
          onTryOtherPassword();
        },
      }),
    });

  return async (password?: string) => {
    // An error toast stays until it is closed: the one of the last try would cover the next screens.
    if (hasFailed.current) close();
    hasFailed.current = false;
    try {
      await connectToProtectedSSID(ssid, password || undefined);
      return true;
    } catch (failure) {
      hasFailed.current = true;
      if (password && mayBeThePassword(failure)) offerOtherPassword();
      return false;
    }
  };
};
