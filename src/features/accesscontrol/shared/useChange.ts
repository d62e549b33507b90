import { type ToastText, useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import type { Dispatched } from '../../../operations/operation';
import type { ThunkError } from '../../../operations/returnError';

/** Runs the steps of a change under the busy overlay, and tells how they ended. Resolves with whether all succeeded. */
export const useChange = () => {
  const { open } = useHelperToast();
  // Most refusals have no code: their message picks the text.
  const awaitOperation = useAwaitedOperation();

  return (steps: () => Promise<unknown>, success: ToastText | null = 'GENERIC_MESSAGE_TOAST.TITLE.SUCCESS') =>
    awaitOperation(steps, () => {
      if (success) open({ type: 'success', title: success });
    });
};

/** Makes a fetch that shows nothing: only its callbacks learn how it ended. */
export const quietly =
  (start: () => Dispatched) => async (onError?: (failure: ThunkError) => void, onFinally?: () => void) => {
    await start()
      .unwrap()
      .catch((failure) => onError?.(failure));
    onFinally?.();
  };

/** Fetching and changing one of a gateway's lists. What is to follow runs whatever the outcome. */
export const useListChanges = (fetchList: () => Dispatched) => {
  const change = useChange();

  return {
    refresh: quietly(fetchList),
    /**
     * Awaits an operation and fetches the list again. Resolves with the operation's result, if it has succeeded. It has
     * even when the list cannot be fetched after it: told as failed, a new record would be added once more.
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
