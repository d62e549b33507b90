import { isRejected } from '@reduxjs/toolkit';
import { useCallback } from 'react';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useMakeCurrent } from '../../../app/toasts/useMakeCurrent';
import { installationsSelectors } from '../../../domain/installations';
import type { TransferRequest } from '../../../domain/records/installations';
import type { Invitee } from '../../../domain/records/people';
import { installationsAsync } from '../../../operations/installations';

export const inviteeOf = ({ invitedEmail = '', firstName = '', lastName = '' }: TransferRequest): Invitee => ({
  email: invitedEmail,
  firstName,
  lastName,
});

/**
 * Fetches the transfer requests if the store may lack one: an installation must not be offered twice. Shows a failure,
 * and resolves with whether the requests are known.
 */
export const useMakeTransfersCurrent = () => {
  const dispatch = useThunkDispatch();
  const makeCurrent = useMakeCurrent();

  return useCallback(
    () =>
      makeCurrent(installationsSelectors.areTransfersCurrent, () =>
        dispatch(installationsAsync.fetchPendingTransferInstallation()),
      ),
    [dispatch, makeCurrent],
  );
};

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
