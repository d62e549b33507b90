import { useRef } from 'react';
import { AndroidWifiError, useNetwork, WifiError } from '../../../app/network';
import { useHelperToast } from '../../../app/toasts';
import { isHYLGateway } from '../../../domain/gateways/gatewayModels';
import { isWrongPassword, joinFailureToast } from '../../../local/joining/joinFailure';

/** Joins a gateway's access point and answers whether that worked. Where the password may be wrong it says so, and may offer another. */
export const useJoinAccessPoint = (ssid: string, modelId: number | undefined, onTryOtherPassword?: () => void) => {
  const { open, close } = useHelperToast();
  const isHYL = isHYLGateway(modelId);
  const { connectToProtectedSSID } = useNetwork(isHYL);
  const hasFailed = useRef(false);

  // Android does not find a protected network that it is given the wrong password for.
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
    // An error toast stays until it is closed: that of the last try would lie over the screens that follow this one.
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
