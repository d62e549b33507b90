import { isRejected } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { TransferRequest } from '../../../domain/records/installations';
import type { Invitee } from '../../../domain/records/people';
import { installationsAsync } from '../../../operations/installations';

export const inviteeOf = ({ invitedEmail = '', firstName = '', lastName = '' }: TransferRequest): Invitee => ({
  email: invitedEmail,
  firstName,
  lastName,
});

/** Offers an installation to a person, or reminds them. Resolves with whether it succeeded; a failure shows a toast. */
export const useTransfer = () => {
  const dispatch = useThunkDispatch();
  const { openErrorToast } = useHelperToast();

  return useCallback(
    async (SiteId: number, { email: Email, firstName: FirstName, lastName: LastName }: Invitee) => {
      const outcome = await dispatch(installationsAsync.transferInstallation({ Email, FirstName, LastName, SiteId }));
      if (isRejected(outcome)) {
        openErrorToast(outcome.payload?.code);
        return false;
      }
      await dispatch(installationsAsync.fetchPendingTransferInstallation());
      return true;
    },
    [dispatch, openErrorToast],
  );
};
