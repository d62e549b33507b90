/*
 * Turns the stored installations into the list the screen shows, in a fixed chain: snapshot, sort,
 * filter, text search. Each step is memoized on the result before it, so typing in the search box
 * repeats the last step alone. The same hook describes a single row, starts a refresh and reports
 * a failed fetch. Both the filters and the row texts use the ticket site ids computed here, which
 * keeps them in agreement.
 */
import { startTransition, useEffect, useEffectEvent, useMemo, useState } from 'react';
import { authSelectors } from '../../../account';
import { useRoleProvider } from '../../../account/roles/RoleProvider';
import { useAppSelector, useThunkDispatch } from '../../../app/storeHooks';
import { useTellFailure } from '../../../app/toasts/useTellFailure';
import { installationsSelectors } from '../../../domain/installations';
import { findGateways } from '../../../domain/installations/finders';
import { useInstallation } from '../../../domain/installations/useInstallation';
import type { Installation } from '../../../domain/records/installations';
import { installationsAsync } from '../../../operations/installations';
import type { ThunkError } from '../../../operations/returnError';
import { useLocalDataSyncCommands } from '../../../operations/sync/LocalDataSyncProvider';
import { ticketsAsync, ticketsSelectors } from '../../support';
import { useSelectedInstallation } from '../useSelectedInstallation';
import { applyInstallationFilters, searchInInstallations, sortInstallations } from './installationFilters';
import { describeInstallation, findTicketSiteIds } from './installationRow';

/** The installations as they were before the running fetch, so that no row moves while the user is pressing it. */
const useSnapshot = (installations: Installation[], isLoading: boolean) => {
  // A component that mounts during a fetch starts with the list as it is at that moment and keeps
  // it until the loader stops.
  const [snapshot, setSnapshot] = useState(installations);
  // Setting state while rendering makes React render again at once with the new list, without
  // first painting the old one. The inequality check ends this after one extra pass; without it
  // the render would loop.
  if (!isLoading && snapshot !== installations) setSnapshot(installations);
  return snapshot;
};

/** Shows a toast for the last failed fetch when the tab opens, and one for each failure after that. */
const useListFailureToast = (failure?: ThunkError) => {
  // The effect event reads the latest toast function without being a dependency, so a new function
  // on a later render does not repeat the toast.
  const tellFailure = useEffectEvent(useTellFailure());
  useEffect(() => {
    if (failure) tellFailure(failure);
  }, [failure]);
};

export const useInstallations = () => {
  const dispatch = useThunkDispatch();
  const { isTechnician } = useRoleProvider();
  const { onRestartLocalDataSyncProcess } = useLocalDataSyncCommands();
  const { installations, deviceModels } = useInstallation();
  const { filters } = useSelectedInstallation();
  const isLoading = useAppSelector(installationsSelectors.getInstallationsLoader);
  const transferRequests = useAppSelector((state) => installationsSelectors.getRequest(state).data);
  const tickets = useAppSelector(ticketsSelectors.getTickets);
  const contacts = useAppSelector(authSelectors.getContacts);
  const user = useAppSelector(authSelectors.getUserInfo);
  const [searchText, setSearchText] = useState('');

  const listAnswer = useAppSelector(installationsSelectors.getListAnswer);
  // A failure is told only while there is nothing to show; with installations in the store the
  // hook receives undefined and stays silent.
  useListFailureToast(installations.length ? undefined : listAnswer?.failure);

  const snapshot = useSnapshot(installations, isLoading);
  const sorted = useMemo(() => sortInstallations(snapshot), [snapshot]);
  const ticketSiteIds = useMemo(() => findTicketSiteIds(tickets, isTechnician), [tickets, isTechnician]);
  const filtered = useMemo(() => {
    // Filters need the device models. Until those are there the sorted list passes through whole
    // instead of coming out empty.
    if (!deviceModels) return sorted;
    const gateways = findGateways(sorted) ?? [];
    return applyInstallationFilters(sorted, filters, deviceModels, ticketSiteIds, gateways, transferRequests, contacts);
  }, [sorted, filters, deviceModels, ticketSiteIds, transferRequests, contacts]);
  const displayed = useMemo(() => searchInInstallations(searchText, filtered), [searchText, filtered]);

  // Gives null as long as the user's details are not in the store, so a caller must handle a row
  // without a description.
  const describe = (installation: Installation) =>
    user
      ? describeInstallation(installation, ticketSiteIds, { isTechnician, user, contacts, tickets, transferRequests })
      : null;

  // Nothing is awaited: the fetches run side by side, and the snapshot holds the rows still while
  // the installations loader is on.
  const refresh = () => {
    dispatch(installationsAsync.fetchInstallations(isTechnician));
    dispatch(ticketsAsync.fetchTickets());
    dispatch(installationsAsync.fetchPendingTransferInstallation());
    onRestartLocalDataSyncProcess(true);
  };

  // The list counts as narrowed with any search text, even one that matches everything, but with
  // filters only if they hide something: 5 installations of which 3 are displayed is narrowed, 5
  // of 5 is not.
  return {
    displayed,
    describe,
    hasInstallations: snapshot.length > 0,
    /** False for an empty list until the cloud has answered: there may be installations to fetch. */
    isListKnown: snapshot.length > 0 || (!!listAnswer && !listAnswer.failure),
    isNarrowed: !!searchText || displayed.length !== snapshot.length,
    isLoading,
    filters,
    searchText,
    // A transition, so that typing stays responsive while the list re-renders.
    search: (text: string) => startTransition(() => setSearchText(text)),
    refresh,
  };
};
