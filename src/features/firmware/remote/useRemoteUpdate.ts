/*
 * Starts a cloud update of one device and reacts to its end. Progress is not kept here:
 * `isRunning` comes from the device's status in the store. `start` sends the request and then
 * loads that status once. Later changes have to arrive through polling elsewhere, until
 * `useCloudUpdateFinished` sees the status return to READY and runs the success path.
 */
import { useNavigation } from '@react-navigation/native';
import { isRejected } from '@reduxjs/toolkit';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { FwUpdateComponent } from '../../../domain/enumerations/firmware';
import { installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import type { Dispatched } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';
import { useLoader } from '../../../ui';
import { firmwaresAsync } from '..';
import { useCloudUpdateFinished } from './useCloudUpdateFinished';

const { getInstallationDeviceFWStatusIsInProgress: isInProgress } = installationsSelectors;

/** Dispatches the operation that fetches the device's new versions. */
export type Refresh = () => Dispatched;

export const useRemoteUpdate = (target: { deviceId: number; component?: FwUpdateComponent }, refresh: Refresh) => {
  const { dispatch, getState } = useAppStore();
  const navigation = useNavigation();
  const { setLoader } = useLoader();
  const toasts = useHelperToast();
  const isRunning = useAppSelector((state) => isInProgress(state, target.deviceId));

  useCloudUpdateFinished(target.deviceId, async () => {
    toasts.genericSuccessToast();
    setLoader(true);
    // Awaited before going back, so that the new versions have been requested and answered by
    // then. A failure only opens a toast: it is caught, so the loader is still removed and the
    // screen is still left.
    await refresh()
      .unwrap()
      .catch(({ code }: ThunkError) => toasts.openErrorToast(code));
    setLoader(false);
    navigation.goBack();
  });

  const start = async () => {
    setLoader(true);
    const outcome = await dispatch(firmwaresAsync.startFwUpdate(target));
    // Until the next poll the update could be started again, and the cloud would refuse that as a failure. The update may
    // also be running although the answer was lost.
    await dispatch(installationsAsync.fetchAllStatesForAllInstallations([target.deviceId]));
    // `getState()` gives the status that was just fetched, while `isRunning` still has the value
    // of the render that created this function.
    if (isRejected(outcome) && !isInProgress(getState(), target.deviceId)) {
      // A rejection without a typed error has no payload. Both fields are then undefined.
      const { code, message } = outcome.payload ?? {};
      toasts.openErrorToast(code, message, 'FIRMWARE_UPDATE_TEMPLATE.TOAST_ERROR_UPDATE');
    }
    setLoader(false);
  };

  return { isRunning, start };
};
