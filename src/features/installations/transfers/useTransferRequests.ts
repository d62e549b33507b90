/*
 * Gives a screen the transfer requests held in the store, with commands to refetch, resend and
 * delete them. On mount it makes sure that the requests are current, unless the app is offline.
 * Resending goes through `transfer`, which refetches the list after a success, so the hook keeps
 * no copy of its own.
 */
import { useCallback, useEffect, useEffectEvent } from 'react';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { installationsSelectors } from '../../../domain/installations';
import type { TransferRequest } from '../../../domain/records/installations';
import { installationsAsync } from '../../../operations/installations';
import { useLoader } from '../../../ui';
import { inviteeOf, useMakeTransfersCurrent, useTransfer } from './useTransfer';

export const useTransferRequests = () => {
  const { dispatch, getState } = useAppStore();
  const makeTransfersCurrent = useMakeTransfersCurrent();
  const { setLoader } = useLoader();
  const toast = useHelperToast();
  const awaitOperation = useAwaitedOperation();
  const transfer = useTransfer();
  const { data: requests, loader: isLoading, isCurrent } = useAppSelector(installationsSelectors.getRequest);

  /** Resolves with whether the request was sent. */
  const resend = useCallback(
    async (request: TransferRequest) => {
      // Returns before the loader is turned on, so a request without a site identifier yields
      // false with no toast.
      if (!request.siteId) return false;
      setLoader(true);
      const isSent = await transfer(request.siteId, inviteeOf(request));
      // Only the success is told here, because `transfer` has already shown a toast for a failure.
      if (isSent) toast.open({ type: 'success', title: 'CONTACT_DETAIL.TRANSFER_TOAST' });
      setLoader(false);
      return isSent;
    },
    [setLoader, toast, transfer],
  );

  const remove = useCallback(
    ({ id }: TransferRequest) =>
      awaitOperation(dispatch(installationsAsync.deleteTransfer(id)), () =>
        toast.open({ type: 'success', title: 'TRANSFER_REQUESTS_HISTORY.TOAST_DELETE' }),
      ),
    [awaitOperation, dispatch, toast],
  );

  // As an effect event it reads the state of the moment without being a dependency. The effect
  // therefore belongs to mounting alone, and coming back online does not run it again.
  const readRequests = useEffectEvent(() => settingsSelectors.isOffline(getState()) || makeTransfersCurrent());
  useEffect(() => void readRequests(), []);

  const refresh = () => dispatch(installationsAsync.fetchPendingTransferInstallation());

  return {
    requests,
    /** Before the first successful fetch, an empty list does not mean that there are no requests. */
    areKnown: isCurrent !== undefined,
    isLoading: !!isLoading,
    refresh,
    resend,
    remove,
  };
};
