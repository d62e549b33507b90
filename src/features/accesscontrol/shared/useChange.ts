import { type ToastText, useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import type { Dispatched } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';

/** Runs a change under the busy overlay and shows a toast with the outcome. Resolves with whether it has succeeded. */
export const useChange = () => {
  const { open } = useHelperToast();
  // Most of these errors have no code: the toast's text is found by their message.
  const awaitOperation = useAwaitedOperation();

  return (steps: () => Promise<unknown>, success: ToastText | null = 'GENERIC_MESSAGE_TOAST.TITLE.SUCCESS') =>
    awaitOperation(steps, () => {
      if (success) open({ type: 'success', title: success });
    });
};

/** Makes a fetch without an overlay or a toast: only its callbacks get the outcome. */
export const quietly =
  (start: () => Dispatched) => async (onError?: (failure: ThunkError) => void, onFinally?: () => void) => {
    await start()
      .unwrap()
      .catch((failure) => onError?.(failure));
    onFinally?.();
  };
