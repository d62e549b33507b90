import { useNavigation } from '@react-navigation/native';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { FwUpdateComponent } from '../../../domain/enumerations/firmware';
import { installationsSelectors } from '../../../domain/installations';
import { installationsAsync } from '../../../operations/installations';
import type { Dispatched } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';
import { useLoader } from '../../../ui';
import { firmwaresAsync } from '..';
import { useCloudUpdateFinished } from './useCloudUpdateFinished';

/** Dispatches the operation that fetches the device's new versions. */
export type Refresh = () => Dispatched;

export const useRemoteUpdate = (target: { deviceId: number; component?: FwUpdateComponent }, refresh: Refresh) => {
  const dispatch = useThunkDispatch();
  const navigation = useNavigation();
  const { setLoader } = useLoader();
  const toasts = useHelperToast();
  const isRunning = useAppSelector((state) =>
    installationsSelectors.getInstallationDeviceFWStatusIsInProgress(state, target.deviceId),
  );

  useCloudUpdateFinished(target.deviceId, async () => {
    toasts.genericSuccessToast();
    setLoader(true);
    await refresh()
      .unwrap()
      .catch(({ code }: ThunkError) => toasts.openErrorToast(code));
    setLoader(false);
    navigation.goBack();
  });

  const start = async () => {
    setLoader(true);
    try {
      await dispatch(firmwaresAsync.startFwUpdate(target)).unwrap();
      // Until the next poll the update could be started again, and the cloud would refuse that as a failure.
      await dispatch(installationsAsync.fetchAllStatesForAllInstallations([target.deviceId]));
    } catch (failure) {
      const { code, message } = failure as ThunkError;
      toasts.openErrorToast(code, message, 'FIRMWARE_UPDATE_TEMPLATE.TOAST_ERROR_UPDATE');
    }
    setLoader(false);
  };

  return { isRunning, start };
};
