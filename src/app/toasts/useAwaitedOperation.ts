import type { ThunkError } from '../../operations/returnError';
import { useLoader } from '../../ui';
import { useHelperToast } from './useHelperToast';

/**
 * Awaits a dispatched operation under the busy overlay. Goes on only with a success, and tells a failure: with
 * `byCodeOnly` never in the failure's own, untranslated words.
 */
export const useAwaitedOperation = ({ byCodeOnly = false } = {}) => {
  const { setLoader } = useLoader();
  const { openErrorToast } = useHelperToast();

  return async <Result>(operation: { unwrap: () => Promise<Result> }, onSuccess: (result: Result) => void) => {
    setLoader(true);
    const outcome = await operation.unwrap().then(
      (result) => ({ result }),
      ({ code, message }: ThunkError) => void openErrorToast(code, byCodeOnly ? undefined : message),
    );
    setLoader(false);
    if (outcome) onSuccess(outcome.result);
  };
};
