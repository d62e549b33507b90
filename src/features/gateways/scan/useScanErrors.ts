import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector } from '../../../app/storeHooks';
import { useDrawerError } from '../../../app/toasts/useDrawerError';
import { useTranslation } from '../../../i18n/i18n';
import type { ThunkError } from '../../../operations/returnError';
import { error } from '../../../platform/logger';
import { SCAN_LOG_FILE } from './scan.types';

const ERROR_SCAN_DELAY = 200;

/** Shows why a code cannot be used, and re-arms the scanner once the user has closed the message. */
export const useScanErrors = (onErrorCallback?: () => void) => {
  const { t } = useTranslation();
  const isDrawerVisible = useAppSelector(settingsSelectors.isDrawerVisible);
  const [errorScan, setErrorScan] = useState(false);
  const delay = useRef<ReturnType<typeof setTimeout>>(undefined);

  const readAgain = () => {
    onErrorCallback?.();
    setErrorScan(false);
  };

  const { setError, showDrawerWithCallbacks, closeDrawer } = useDrawerError({
    // Must not re-arm the scanner: the effect below does so when the drawer closes, and twice would read a code twice.
    buttonOne: { name: t('GLOBAL.RETRY'), callback: (): unknown => closeDrawer() },
  });

  const onDrawerGone = useEffectEvent(readAgain);
  useEffect(() => {
    if (errorScan && !isDrawerVisible) onDrawerGone();
  }, [errorScan, isDrawerVisible]);

  useEffect(() => () => clearTimeout(delay.current), []);

  const show: typeof setError = (failure) => {
    setError(failure);
    showDrawerWithCallbacks();
  };

  return {
    errorScan,
    readAgain,
    showUnknownCode: () => {
      show({ code: 'NO_QR_DATA', message: t('GLOBAL.ERRORS.NO_QR_DATA') });
      setErrorScan(true);
    },
    showFailure: (functionName: string, failure: unknown) => {
      error({ file: SCAN_LOG_FILE, functionName }, failure);
      const { code, message } = failure as ThunkError;
      show({ code, message });
      delay.current = setTimeout(() => setErrorScan(true), ERROR_SCAN_DELAY);
    },
  };
};
