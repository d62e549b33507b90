import { authSelectors } from '../../account';
import { HTTP_CANCEL_ERROR_CODE } from '../../api/httpError';
import type { ThunkError } from '../../operations/returnError';
import { useAppStore } from '../storeHooks';
import { useHelperToast } from '.';

/** Shows a toast when the cloud has refused a request or not answered. */
export const useTellFailure = (options?: Parameters<typeof useHelperToast>[0]) => {
  const { getState } = useAppStore();
  const { openCloudErrorToast } = useHelperToast(options);

  return (failure?: ThunkError) => {
    // No toast when the session has ended: the login page opens, and has cancelled the request.
    if (authSelectors.isSessionRefused(getState()) || failure?.code === HTTP_CANCEL_ERROR_CODE) return;
    openCloudErrorToast(failure);
  };
};
