import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { installationsAsync } from '../../../operations/installations';

export const useEndSharing = (deviceId: number, onEnded: () => void) => {
  const dispatch = useThunkDispatch();
  const awaitOperation = useAwaitedOperation();
  const { open } = useHelperToast();

  const withdrawInvitation = (email?: string) => {
    if (!email) return onEnded();
    const invitation = { deviceId, email: encodeURIComponent(email) };
    awaitOperation(dispatch(installationsAsync.deletePendingShareRequest(invitation)), () => onEnded());
  };

  const removeShare = (userId: number) =>
    awaitOperation(dispatch(installationsAsync.deleteShareDeviceToFinalUser({ deviceId, userId })), () => {
      open({ type: 'success', title: 'FINAL_USER_DETAIL.TOAST_DELETE' });
      onEnded();
    });

  return { withdrawInvitation, removeShare };
};
