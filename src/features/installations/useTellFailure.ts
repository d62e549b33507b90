import { authSelectors } from '../../account';
import { HTTP_CANCEL_ERROR_CODE } from '../../api/httpError';
import { useAppStore } from '../../app/storeHooks';
import { useHelperToast } from '../../app/toasts';
import type { ThunkError } from '../../operations/returnError';

/** Tells that the cloud refused a request or did not answer. */
export const useTellFailure = () => {
  const { getState } = useAppStore();
  const { openCloudErrorToast } = useHelperToast();

  return (failure?: ThunkError) => {
    // The login page is about to take over, or has ended the request by doing so.
    if (authSelectors.isSessionRefused(getState()) || failure?.code === HTTP_CANCEL_ERROR_CODE) return;
    openCloudErrorToast(failure);
  };
};
