import { authSelectors } from '../../account';
import { HTTP_CANCEL_ERROR_CODE } from '../../api/httpError';
import type { ThunkError } from '../../operations/returnError';
import { useAppStore } from '../storeHooks';
import { useHelperToast } from '.';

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
