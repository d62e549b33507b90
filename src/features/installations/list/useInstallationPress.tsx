import { useCallback } from 'react';
import { authSelectors } from '../../../account';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppStore } from '../../../app/storeHooks';
import { useAwaitedOperation } from '../../../app/toasts/useAwaitedOperation';
import { findCustomerById } from '../../../domain/people';
import type { Installation } from '../../../domain/records/installations';
import type { Customer } from '../../../domain/records/people';
import { useLocalDataSyncCommands } from '../../../operations/sync/LocalDataSyncProvider';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { ticketsAsync, ticketsSelectors } from '../../support';
import { installationHelper } from '../relations';
import { useSelectedInstallation } from '../useSelectedInstallation';
import { ClosedRequestDrawer } from './ClosedRequestDrawer';

/** Handles a press on an installation's row. The callback is stable, so that the memoised rows do not re-render. */
export const useInstallationPress = (navigation: Pick<MainStackNavigation, 'navigate'>) => {
  const { dispatch, getState } = useAppStore();
  const awaitOperation = useAwaitedOperation();
  const { isTechnician } = useRoleProvider();
  const { isInProgress: isSynchronising } = useLocalDataSyncCommands();
  const { clearSelectedDevices } = useSelectedInstallation();
  const { open } = useBottomSheet();

  return useCallback(
    async (installation: Installation) => {
      const user = authSelectors.getUserInfo(getState());
      const isOwner = installationHelper.isUserOwner(installation, user);
      // Only the support request tells whether a technician may still open somebody else's installation.
      const needsTicket = isTechnician && !isOwner && !installation.isLocal;
      if (needsTicket && !ticketsSelectors.areTicketsCurrent(getState()) && !settingsSelectors.isOffline(getState())) {
        if (!(await awaitOperation(dispatch(ticketsAsync.fetchTickets())))) return;
      }

      const state = getState();
      const ticket = installationHelper.getTicket(installation.id, ticketsSelectors.getTickets(state));
      const owner = findCustomerById(authSelectors.getCostumers(state), installation.userId ?? -1);

      const show = (impersonificationUser?: Customer) => {
        if (installation.isLocal && isSynchronising()) return;
        clearSelectedDevices();
        navigation.navigate(MainStackScreen.INSTALLATION_DETAILS, { siteId: installation.id, impersonificationUser });
      };

      // Without a customer, what the technician does would end up in their own account. The list of customers may not
      // have been fetched yet; then the owner's identifier is enough.
      const customer = owner ?? (installation.userId ? { id: installation.userId } : undefined);

      if (!isTechnician || isOwner) return show();
      if (installationHelper.isTicketOpen(ticket)) {
        if (customer) show(customer);
        return;
      }
      // A technician who is not in charge only uses devices that are shared with them, also after a closed request.
      if (installation.technicianId !== user?.id) return show();
      if (!ticket) return show(customer);
      open({
        id: BOTTOM_SHEET_ID.INSTALLATION_WITH_CLOSED_REQUEST,
        content: (
          <ClosedRequestDrawer
            onOwnerPress={
              owner &&
              (() =>
                navigation.navigate(MainStackScreen.TICKETS_STACK, {
                  screen: TicketsStackScreen.OWNER_DETAIL,
                  params: { customer: owner, requestStatus: true },
                }))
            }
          />
        ),
      });
    },
    [dispatch, getState, awaitOperation, navigation, isTechnician, isSynchronising, clearSelectedDevices, open],
  );
};
