import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import { useBusyOverlay } from '../../../ui';
import { useCloudUpdateFinished } from '../../firmware/remote/useCloudUpdateFinished';

/** Fetches an automation's information again when its status changes or a firmware update has finished. */
export const useInformationUpdates = (deviceId: number, isOnline: boolean) => {
  const dispatch = useThunkDispatch();
  const isFocused = useIsFocused();
  const { genericSuccessToast } = useHelperToast();
  const status = useAppSelector((state) => installationsSelectors.getInstallationDeviceStatus(state, deviceId));
  // Waits only while a request is running: the information of an offline automation never arrives.
  const isAwaited = useAppSelector(
    (state) =>
      !installationsSelectors.getAdditionalAutomationInfo(state, deviceId) &&
      installationsSelectors.getAdditionalAutomationInfoLoader(state),
  );
  useBusyOverlay(isAwaited);

  useEffect(() => {
    if (isFocused && isOnline && status) dispatch(installationsAsync.fetchAdditionalAutomationInfo(deviceId));
  }, [dispatch, deviceId, isFocused, isOnline, status]);

  useCloudUpdateFinished(deviceId, () => {
    dispatch(installationsAsync.fetchAdditionalAutomationInfo(deviceId));
    genericSuccessToast();
  });
};
