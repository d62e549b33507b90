import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { cloudFwUpgradeStateInProgress } from '../../../domain/devices/deviceStates';
import { CloudFwUpgradeStates } from '../../../domain/enumerations/devices';
import { getInstallationDeviceStatus } from '../../../domain/installations/installations.selectors';

/**
 * Tells the screen in front that the cloud has updated the device's firmware, also when that happened while it was
 * covered. An update that failed comes back to ready too, and a status that is missing says nothing.
 */
export const useCloudUpdateFinished = (deviceId: number, onFinished: () => void) => {
  const isFocused = useIsFocused();
  const current = useAppSelector((state) => getInstallationDeviceStatus(state, deviceId)?.fwUpdate);
  const wasRunning = useRef(false);
  const finish = useEffectEvent(onFinished);

  useEffect(() => {
    if (current === undefined) return;
    if (current !== CloudFwUpgradeStates.CLOUD_FW_UPGRADE_STATE_READY) {
      // A covered screen has to notice a failure, or it would take the next ready for a success.
      if (isFocused || wasRunning.current) wasRunning.current = cloudFwUpgradeStateInProgress(current);
    } else if (isFocused && wasRunning.current) {
      wasRunning.current = false;
      finish();
    }
  }, [current, isFocused]);
};
