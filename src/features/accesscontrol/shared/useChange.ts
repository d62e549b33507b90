import { type ToastText, useHelperToast } from '../../../app/toasts';
import type { ThunkError } from '../../../operations/returnError';
import { useLoader } from '../../../ui';

/** An operation that has been dispatched */
export type Running<Result = unknown> = { unwrap: () => Promise<Result> };

/** Runs the steps of a change under the busy overlay, and tells how they ended. Resolves with whether all succeeded. */
export const useChange = () => {
  const { setLoader } = useLoader();
  const { open, openErrorToast } = useHelperToast();

  return async (steps: () => Promise<unknown>, success: ToastText | null = 'GENERIC_MESSAGE_TOAST.TITLE.SUCCESS') => {
    setLoader(true);
    try {
      await steps();
      if (success) open({ type: 'success', title: success });
      return true;
    } catch (failure) {
      // Most refusals have no code: their message picks the text.
      const { code, message } = failure as ThunkError;
      openErrorToast(code, message);
      return false;
    } finally {
      setLoader(false);
    }
  };
};

/** Makes a fetch that shows nothing: only its callbacks learn how it ended. */
export const quietly =
  (start: () => Running) => async (onError?: (failure: ThunkError) => void, onFinally?: () => void) => {
    await start()
      .unwrap()
      .catch((failure) => onError?.(failure));
    onFinally?.();
  };

/** Fetching and changing one of a gateway's lists. What is to follow runs whatever the outcome. */
export const useListChanges = (fetchList: () => Running) => {
  const change = useChange();

  return {
    refresh: quietly(fetchList),
    /** Awaits an operation and fetches the list again. Resolves with the operation's result, if it has succeeded. */
    apply: async <Result>(operation: Running<Result>, onFinally?: () => void) => {
      let result: Result | undefined;
      await change(async () => {
        result = await operation.unwrap();
        await fetchList().unwrap();
      });
      onFinally?.();
      return result;
    },
  };
};
