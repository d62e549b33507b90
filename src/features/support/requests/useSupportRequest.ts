/*
 * Holds the state behind the list of support requests: the ticks, the list they were set for and
 * the search text. The tickets come from the store, are fetched again on mount, and pass through
 * the state filter before the text search. A pressed ticket leads to its detail or to its
 * installation, depending on its state, the known installations and the connection.
 */
import { useEffect, useEffectEvent, useMemo, useState } from 'react';
import { authSelectors } from '../../../account';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { TicketsStackScreen } from '../../../app/navigation/featureRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { settingsSelectors } from '../../../app/settings';
import { useAppSelector, useAppStore } from '../../../app/storeHooks';
import { useHelperToast } from '../../../app/toasts';
import { useInstallation } from '../../../domain/installations/useInstallation';
import { findCustomer } from '../../../domain/people';
import type { Ticket } from '../../../domain/records/tickets';
import { useBottomSheet } from '../../../ui';
import type { TicketsStackProps } from '../routes';
import { getTickets } from '../tickets.selectors';
import { filterRequests, NO_FILTERS, type RequestFilters, searchRequests } from './requestFilters';
import { useRefreshRequests } from './useRequestsRefresh';

export const useSupportRequest = (navigation: TicketsStackProps<TicketsStackScreen.SUPPORT_REQUEST>['navigation']) => {
  const { getState } = useAppStore();
  const { isTechnician } = useRoleProvider();
  const { close } = useBottomSheet();
  const toast = useHelperToast();
  const { installations, getInstallation } = useInstallation();
  const userId = useAppSelector((state) => authSelectors.getUserInfo(state)?.id);
  const tickets = useAppSelector(getTickets);
  const [drawerFiltersActive, setDrawerFiltersActive] = useState(NO_FILTERS);
  // The filters apply only to the list that they were set for: a list that is fetched later shows all requests.
  const [filteredList, setFilteredList] = useState<Ticket[]>();
  const [searchText, search] = useState('');

  // The effect event lets the effect call the current refresh function without listing it as a
  // dependency, so the fetch runs on mount and not after each render.
  const refresh = useEffectEvent(useRefreshRequests());
  useEffect(() => void refresh(), []);

  // The lists are compared by identity. Ticks set on list A stop applying as soon as the store
  // returns list B, even if B holds equal tickets. This relies on `getTickets` returning the same
  // array while nothing has changed.
  const filters = filteredList === tickets ? drawerFiltersActive : NO_FILTERS;
  const filteredTickets = useMemo(
    () => searchRequests(filterRequests(tickets, filters), searchText, isTechnician),
    [tickets, filters, searchText, isTechnician],
  );

  const onButtonDrawerPress = (ticked: RequestFilters) => {
    close();
    // Read from the store at the press and not from `tickets`, because the open drawer keeps the
    // handler of an earlier render and a fetch may have replaced the list since then.
    setFilteredList(getTickets(getState()));
    setDrawerFiltersActive(ticked);
  };

  const onRequestPress = (ticket: Ticket) => {
    const state = getState();
    const { siteId, userEmail } = ticket;
    // Only a technician acts on behalf of an owner, who is looked up by email among the customers
    // held in the store.
    const impersonificationUser =
      isTechnician && userEmail ? findCustomer(authSelectors.getCostumers(state), userEmail) : undefined;
    const installation = getInstallation(siteId);

    // The detail screen gets the whole ticket as a parameter, so this case comes before the
    // offline check and is not held back by it.
    if (ticket.flagClosed || !installation) {
      navigation.navigate(TicketsStackScreen.TICKET_DETAIL, { siteId, ticket, impersonificationUser });
    } else if (settingsSelectors.isOffline(state)) {
      toast.open({ type: 'info', title: 'SUPPORT_REQUEST.TOAST' });
    } else {
      // Without the list of customers `impersonificationUser` is missing: take the owner's identifier from the ticket.
      const owner = isTechnician && ticket.userId ? { id: ticket.userId } : undefined;
      const onBehalf = { impersonificationUser: impersonificationUser ?? owner };
      navigation.navigate(MainStackScreen.INSTALLATION_DETAILS, { siteId: installation.id, ...onBehalf });
    }
  };

  // Installations count as the user's own when their `userId` equals the signed-in user's
  // identifier; the shared ones fail that comparison.
  return {
    installationWithoutSharedOnes: useMemo(
      () => installations.filter((installation) => installation.userId === userId),
      [installations, userId],
    ),
    filteredTickets,
    drawerFiltersActive,
    onButtonDrawerPress,
    onRequestPress,
    search,
  };
};
