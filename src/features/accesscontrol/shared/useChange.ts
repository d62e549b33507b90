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

/** Fetches and changes one of a gateway's lists. `onFinally` runs whatever the outcome. */
export const useListChanges = (fetchList: () => Dispatched) => {
  const change = useChange();

  return {
    refresh: quietly(fetchList),
    /**
     * Awaits an operation and fetches the list again. Resolves with the operation's result, or undefined when it
     * failed. A failed fetch is not reported: the user would take the change for failed and add the record once more.
     */
    apply: async <Result>(operation: Dispatched<Result>, onFinally?: () => void) => {
      let result: Result | undefined;
      await change(async () => {
        result = await operation.unwrap();
        await quietly(fetchList)();
      });
      onFinally?.();
      return result;
    },
  };
};
