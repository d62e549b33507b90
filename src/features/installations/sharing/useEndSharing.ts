/*
 * Provides the two ways to stop sharing a gateway with someone, by email for an invitation and by
 * user id for an accepted share. Both run through `end`, which calls back on success and fetches
 * the users again on failure.
 */
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { installationsAsync } from '../../../operations/installations';
import type { Dispatched } from '../../../operations/operation';

export const useEndSharing = (deviceId: number, onEnded: () => void) => {
  const dispatch = useThunkDispatch();
  const awaitOperation = useAwaitedOperation();
  const { open } = useHelperToast();

  // The operation is already dispatched when it is passed in; this only awaits its result.
  const end = async (operation: Dispatched, onSuccess: () => void) => {
    const hasEnded = await awaitOperation(operation, onSuccess);
    // The invitation may have been accepted meanwhile, or withdrawn on another phone.
    if (!hasEnded) dispatch(installationsAsync.getFinalUsers(deviceId));
  };

  const withdrawInvitation = (email?: string) => {
    // Without an email there is no request to make, so the screen is simply left.
    if (!email) return onEnded();
    // The email is encoded here, so that "+" becomes "%2B" and "@" becomes "%40"; the operation
    // must not encode it a second time.
    const invitation = { deviceId, email: encodeURIComponent(email) };
    end(dispatch(installationsAsync.deletePendingShareRequest(invitation)), onEnded);
  };

  const removeShare = (userId: number) =>
    end(dispatch(installationsAsync.deleteShareDeviceToFinalUser({ deviceId, userId })), () => {
      open({ type: 'success', title: 'FINAL_USER_DETAIL.TOAST_DELETE' });
      onEnded();
    });

  return { withdrawInvitation, removeShare };
};
