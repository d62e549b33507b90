import { useMemo } from 'react';
import type { ThunkError } from '../../operations/returnError';
import type { ErrorCode } from './errorTexts';
import { useToastProvider } from './ToastProvider';
import { useServiceError } from './useServiceError';

/** The toasts that every feature needs. */
export const useHelperToast = () => {
  const { open, close } = useToastProvider();
  const { getTranslatedErrorByCode } = useServiceError();

  return useMemo(() => {
    /** Title and description take the place of those that belong to the code and the message. */
    const openErrorToast = (errorCode?: ErrorCode, errorMessage?: string, title?: string, description?: string) => {
      const error = getTranslatedErrorByCode(errorCode, errorMessage);
      open({ type: 'error', title: title ?? error.name, subtitle: description ?? error.description });
    };
    const noConnenctionErrorToast = () =>
      open({ type: 'error', title: 'GLOBAL.STATES.ERROR', subtitle: 'NO_CONNECTION_TOAST' });

    return {
      open,
      close,
      openErrorToast,
      noConnenctionErrorToast,
      /** Tells why the cloud rejected an operation; without a code it did not answer. */
      openCloudErrorToast: ({ code, message }: ThunkError = {}) =>
        code === undefined ? noConnenctionErrorToast() : openErrorToast(code, message),
      genericSuccessToast: () => open({ type: 'success', title: 'GLOBAL.GENERIC_SUCCESS_TOAST' }),
      genericErrorToast: () =>
        open({ type: 'error', title: 'GLOBAL.STATES.ERROR', subtitle: 'GLOBAL.GENERIC_ERROR_TOAST' }),
    };
  }, [open, close, getTranslatedErrorByCode]);
};
