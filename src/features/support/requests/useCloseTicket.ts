/*
 * Closes a ticket with a note, then fetches the installations and tickets again and rebuilds the
 * navigation stack. If closing is rejected, an error toast appears and the user stays on the
 * screen.
 */
import { isRejected } from '@reduxjs/toolkit';
import { ACTIONS_PERMISSIONS } from '../../../account/roles/permissions';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { routesToInstallation, useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import type { Ticket } from '../../../domain/records/tickets';
import { installationsAsync } from '../../../operations/installations';
import { useBottomSheet, useLoader } from '../../../ui';
import { closeTicket, fetchTickets } from '../tickets.thunks';

export const useCloseTicket = ({ id: ticketId, siteId }: Ticket) => {
  const dispatch = useThunkDispatch();
  const { close } = useBottomSheet();
  const { setLoader } = useLoader();
  const toast = useHelperToast();
  const { isTechnician, canMyRole } = useRoleProvider();
  const rebuildStack = useRebuiltStack();

  return async (closingNote: string) => {
    if (!ticketId) return;
    close();
    setLoader(true);
    // A dispatched thunk resolves even when it fails, so the failure is read from the returned
    // action and not caught.
    if (isRejected(await dispatch(closeTicket({ ticketId, closingNote })))) {
      toast.open({ type: 'error', title: 'CLOSE_TICKET.ERROR' });
    } else {
      // Both lists are fetched before the stack is rebuilt, so the screens it opens do not start
      // from data read before the closing.
      await dispatch(installationsAsync.fetchInstallations(isTechnician));
      await dispatch(fetchTickets());
      // A technician's access to the installation has ended with the request.
      const endsAtList = canMyRole(ACTIONS_PERMISSIONS.CLOSE_TICKET_NAVIGATE_TO_INSTALLATIONS);
      rebuildStack(routesToInstallation(endsAtList ? {} : { siteId }));
    }
    // Reached after success and after rejection alike.
    setLoader(false);
  };
};
