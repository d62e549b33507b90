import { useEffect } from 'react';
import { useAppSelector } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsSelectors } from '../../../domain/installations';

/** Tells once of failed firmware updates, and again only after all of them were mended. */
export const useFirmwareFailureToast = () => {
  const { open } = useHelperToast();
  const hasFailed = useAppSelector(installationsSelectors.someAllInstallationDeviceFWStatusAreInError);

  useEffect(() => {
    if (hasFailed) open({ type: 'error', title: 'FIRMWARE_UPDATE_TEMPLATE.TOAST_ERROR_UPDATE' });
  }, [hasFailed, open]);
};
