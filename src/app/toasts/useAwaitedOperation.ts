import { useCallback } from 'react';
import type { Dispatched } from '../../operations/operation';
import type { ThunkError } from '../../operations/returnError';
import { useLoader } from '../../ui';
import { useHelperToast } from './useHelperToast';

/**
 * Awaits a dispatched operation, or a function of several steps, under the busy overlay. Goes on only with a success,
 * and tells a failure: with `byCodeOnly` never in the failure's own, untranslated words. Resolves with whether it has
 * succeeded.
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
