import { useMemo } from 'react';
import type { ErrorCode } from './errorTexts';
import { useToastProvider } from './ToastProvider';
import { useServiceError } from './useServiceError';

/** The toasts that every feature needs. */
export const useHelperToast = () => {
  const { open, close } = useToastProvider();
  const { getTranslatedErrorByCode } = useServiceError();

  return useMemo(
    () => ({
      open,
      close,
      /** Title and description take the place of those that belong to the code and the message. */
      openErrorToast: (errorCode?: ErrorCode, errorMessage?: string, title?: string, description?: string) => {
        const error = getTranslatedErrorByCode(errorCode, errorMessage);
        open({ type: 'error', title: title ?? error.name, subtitle: description ?? error.description });
      },
      genericSuccessToast: () => open({ type: 'success', title: 'GLOBAL.GENERIC_SUCCESS_TOAST' }),
      genericErrorToast: () =>
        open({ type: 'error', title: 'GLOBAL.STATES.ERROR', subtitle: 'GLOBAL.GENERIC_ERROR_TOAST' }),
      noConnenctionErrorToast: () =>
        open({ type: 'error', title: 'GLOBAL.STATES.ERROR', subtitle: 'NO_CONNECTION_TOAST' }),
    }),
    [open, close, getTranslatedErrorByCode],
  );
};
