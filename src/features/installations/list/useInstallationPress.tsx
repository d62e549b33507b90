import { useCallback } from 'react';
import { authSelectors } from '../../../account';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import type { MainStackNavigation } from '../../../app/navigation/routeParams';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useAppStore } from '../../../app/storeHooks';
import { findCustomerById } from '../../../domain/people';
import type { Installation } from '../../../domain/records/installations';
import type { Customer } from '../../../domain/records/people';
import { useLocalDataSyncCommands } from '../../../operations/sync/LocalDataSyncProvider';
import { BOTTOM_SHEET_ID, useBottomSheet } from '../../../ui';
import { ticketsSelectors } from '../../support';
import { installationHelper } from '../relations';
import { useSelectedInstallation } from '../useSelectedInstallation';
import { ClosedRequestDrawer } from './ClosedRequestDrawer';

/** What a press on an installation's row does. It stays the same action, so that the rows needn't be drawn again. */
export const useInstallationPress = (navigation: Pick<MainStackNavigation, 'navigate'>) => {
  const { getState } = useAppStore();
  const { isTechnician } = useRoleProvider();
  const { isInProgress: isSynchronising } = useLocalDataSyncCommands();
  const { clearSelectedDevices } = useSelectedInstallation();
  const { open } = useBottomSheet();

  return useCallback(
    (installation: Installation) => {
      const state = getState();
      const ticket = installationHelper.getTicket(installation.id, ticketsSelectors.getTickets(state));
      const isOwner = installationHelper.isUserOwner(installation, authSelectors.getUserInfo(state));
      const owner = findCustomerById(authSelectors.getCostumers(state), installation.userId ?? -1);

      const show = (impersonificationUser?: Customer) => {
        if (installation.isLocal && isSynchronising()) return;
        clearSelectedDevices();
        navigation.navigate(MainStackScreen.INSTALLATION_DETAILS, { siteId: installation.id, impersonificationUser });
      };

      // A closed request ends the access that it gave a technician, never that of the owner.
      if (!isTechnician || !ticket || isOwner) return show();
      if (installationHelper.isTicketOpen(ticket)) {
        if (installation.userId) show(owner);
        return;
      }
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
    [getState, navigation, isTechnician, isSynchronising, clearSelectedDevices, open],
  );
};
