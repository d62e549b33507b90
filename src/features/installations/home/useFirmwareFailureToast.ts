import { useEffect } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsSelectors } from '../../../domain/installations';

/** Shows one toast for all failed firmware updates, and the next only after none has been in error. */
export const useFirmwareFailureToast = () => {
  const { open } = useHelperToast({ comesByItself: true });
  const hasFailed = useAppSelector(installationsSelectors.someAllInstallationDeviceFWStatusAreInError);

  useEffect(() => {
    if (hasFailed) open({ type: 'error', title: 'FIRMWARE_UPDATE_TEMPLATE.TOAST_ERROR_UPDATE' });
  }, [hasFailed, open]);
};
