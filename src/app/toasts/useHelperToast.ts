/*
 * Turns codes, messages and fixed situations into toasts and passes them to the provider. The
 * helpers for fixed texts hand over translation keys, while `openErrorToast` first asks
 * `useServiceError` for the texts. All of them go through the local `open`, which adds the
 * caller's `comesByItself`.
 */
import { useCallback, useMemo } from 'react';
import type { ThunkError } from '../../operations/returnError';
import type { ErrorCode } from './errorTexts';
import { type Toast, type ToastText, useToastProvider } from './ToastProvider';
import { useServiceError } from './useServiceError';

export const useHelperToast = ({ comesByItself }: Pick<Toast, 'comesByItself'> = {}) => {
  const { open: openToast, close } = useToastProvider();
  const { getTranslatedErrorByCode } = useServiceError();
  // The toast is spread last, so its own `comesByItself` wins over the hook's option.
  const open = useCallback((toast: Toast) => openToast({ comesByItself, ...toast }), [openToast, comesByItself]);

  // Memoised because other hooks list these functions as dependencies. They change only when the
  // provider's functions, the option or the service errors do.
  return useMemo(() => {
    /** `title` and `description` replace the texts for the code and the message. */
    const openErrorToast = (
      errorCode?: ErrorCode,
      errorMessage?: string,
      title?: ToastText,
      description?: ToastText,
    ) => {
      const error = getTranslatedErrorByCode(errorCode, errorMessage);
      open({ type: 'error', title: title ?? error.name, subtitle: description ?? error.description });
    };
    const noConnenctionErrorToast = () =>
      open({ type: 'error', title: 'GLOBAL.STATES.ERROR', subtitle: 'NO_CONNECTION_TOAST' });
    const genericErrorToast = () =>
      open({ type: 'error', title: 'GLOBAL.STATES.ERROR', subtitle: 'GLOBAL.GENERIC_ERROR_TOAST' });

    return {
      open,
      close,
      openErrorToast,
      noConnenctionErrorToast,
      genericErrorToast,
      /** Shows why the cloud refused an operation. Without code and message, the cloud did not answer. */
      openCloudErrorToast: ({ code, message }: ThunkError = {}) => {
        // Compares with undefined so that the code 0 still counts as an answer. An empty message
        // without a code counts as no answer.
        if (code !== undefined) openErrorToast(code, message);
        else if (message) genericErrorToast();
        else noConnenctionErrorToast();
      },
      genericSuccessToast: () => open({ type: 'success', title: 'GLOBAL.GENERIC_SUCCESS_TOAST' }),
    };
  }, [open, close, getTranslatedErrorByCode]);
};
