import { isRejected } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { installationsSelectors } from '../../../domain/installations';
import type { TransferRequest } from '../../../domain/records/installations';
import { installationsAsync } from '../../../operations/installations';
import { useLoader } from '../../../ui';
import { inviteeOf, useTransfer } from './useTransfer';

export const useTransferRequests = () => {
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();
  const toast = useHelperToast();
  const transfer = useTransfer();
  const { data: requests, loader: isLoading } = useAppSelector(installationsSelectors.getRequest);

  /** Whether it was sent */
  const resend = useCallback(
    async (request: TransferRequest) => {
      if (!request.siteId) return false;
      setLoader(true);
      const isSent = await transfer(request.siteId, inviteeOf(request));
      if (isSent) toast.open({ type: 'success', title: 'CONTACT_DETAIL.TRANSFER_TOAST' });
      setLoader(false);
      return isSent;
    },
    [setLoader, toast, transfer],
  );

  const remove = useCallback(
    async ({ id }: TransferRequest) => {
      setLoader(true);
      const outcome = await dispatch(installationsAsync.deleteTransfer(id));
      setLoader(false);
      if (isRejected(outcome)) toast.openErrorToast(outcome.payload?.code, outcome.payload?.message);
      else toast.open({ type: 'success', title: 'TRANSFER_REQUESTS_HISTORY.TOAST_DELETE' });
    },
    [dispatch, setLoader, toast],
  );

  const refresh = () => dispatch(installationsAsync.fetchPendingTransferInstallation());

  return { requests, isLoading: !!isLoading, refresh, resend, remove };
};
