import { useCallback } from 'react';
import type { Dispatched } from '../../operations/operation';
import type { ThunkError } from '../../operations/returnError';
import { useLoader } from '../../ui';
import { useHelperToast } from './useHelperToast';

/**
 * Awaits a dispatched operation, or a function of several steps, under the busy overlay. Calls `onSuccess` only after a
 * success, and shows a toast after a failure. With `byCodeOnly` the toast never shows the failure's own message, which
 * is not translated. Resolves with whether the operation has succeeded.
 */
export const useAwaitedOperation = ({ byCodeOnly = false } = {}) => {
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();

  return useCallback(
    async <Result>(work: Dispatched<Result> | (() => Promise<Result>), onSuccess?: (result: Result) => void) => {
      let result: Result;
      setLoader(true);
      try {
        result = await (typeof work === 'function' ? work() : work.unwrap());
      } catch (failure) {
        const { code, message } = failure as ThunkError;
        openErrorToast(code, byCodeOnly ? undefined : message);
        return false;
      } finally {
        setLoader(false);
      }
      onSuccess?.(result);
      return true;
    },
    [byCodeOnly, openErrorToast, setLoader],
  );
};
