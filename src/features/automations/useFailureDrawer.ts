import { useEffect, useRef } from 'react';
import { useDrawerError } from '../../app/toasts/useDrawerError';
import { useTranslation } from '../../i18n/i18n';
import type { ThunkError } from '../../operations/returnError';
import { error } from '../../platform/logger';

/** Logs a failure and shows it in the error drawer, with a retry button if there is an `onRetry`. */
export const useFailureDrawer = (file: string, onRetry?: () => void) => {
  const { t } = useTranslation();
  // The drawer keeps the callback of the first render, so the latest `onRetry` is kept in a ref.
  const retry = useRef(onRetry);
  useEffect(() => {
    retry.current = onRetry;
    return () => {
      retry.current = undefined;
    };
  });

  const { setError, showDrawerWithCallbacks, closeDrawer } = useDrawerError({
    buttonOne: onRetry && {
      name: t('GLOBAL.RETRY'),
      callback: async () => {
        await closeDrawer();
        retry.current?.();
      },
    },
  });

  return (functionName: string, failure: unknown) => {
    error({ file, functionName }, failure);
    setError(failure as ThunkError);
    showDrawerWithCallbacks();
  };
};
