import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { cloudFwUpgradeStateInProgress } from '../../../domain/devices/deviceStates';
import { CloudFwUpgradeStates } from '../../../domain/enumerations/devices';
import { getInstallationDeviceStatus } from '../../../domain/installations/installations.selectors';

/**
 * Calls `onFinished` when the cloud has updated the device's firmware, or, if the screen was not focused then, when it
 * is focused again. The status returns to READY after a failed update too, so only a change from an update in progress
 * to READY counts. A missing status is ignored.
 */
export const useCloudUpdateFinished = (deviceId: number, onFinished: () => void) => {
  const isFocused = useIsFocused();
  const current = useAppSelector((state) => getInstallationDeviceStatus(state, deviceId)?.fwUpdate);
  const wasRunning = useRef(false);
  const finish = useEffectEvent(onFinished);

  useEffect(() => {
    if (current === undefined) return;
    if (current !== CloudFwUpgradeStates.CLOUD_FW_UPGRADE_STATE_READY) {
      // Without focus, a failure still has to be noticed: the next READY would look like a success.
      if (isFocused || wasRunning.current) wasRunning.current = cloudFwUpgradeStateInProgress(current);
    } else if (isFocused && wasRunning.current) {
      wasRunning.current = false;
      finish();
    }
  }, [current, isFocused]);
};
