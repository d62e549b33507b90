/*
 * Narrows a list of tickets by state and by text, in two functions that can be chained and leave
 * their input unchanged.
 */
import type { Ticket } from '../../../domain/records/tickets';
import { isOpenRequest, ownerNameOf, technicianNameOf } from '../requestState';

export type RequestFilters = { requestOpen: boolean; requestClosed: boolean };

export const NO_FILTERS: RequestFilters = { requestOpen: false, requestClosed: false };

export const filterRequests = (tickets: Ticket[], { requestOpen, requestClosed }: RequestFilters) => {
  // Both ticked means the same as none ticked, and the very same array is returned.
  if (requestOpen === requestClosed) return tickets;
  return tickets.filter((ticket) => (requestOpen ? isOpenRequest(ticket) : ticket.flagClosed));
};

/** Searches what a row shows: the installation and the other party. */
export const searchRequests = (tickets: Ticket[], text: string, isTechnician: boolean) => {
  const wanted = text.trim().toLowerCase();
  if (!wanted) return tickets;
  const otherParty = isTechnician ? ownerNameOf : technicianNameOf;
  // Either text may match, at any position: " Ann " finds "Joanna". A missing name simply does not
  // match.
  return tickets.filter((ticket) =>
    [ticket.siteName, otherParty(ticket)].some((shown) => shown?.toLowerCase().includes(wanted)),
  );
};
