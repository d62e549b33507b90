/*
 * Wraps the calls to the tickets API in thunks. An answer that reports no success becomes a
 * rejection with its message, so the slice and the callers learn of a refusal in the same way as
 * of a failed call. For the list, `accepted` does that check.
 */
import { ticketsApi } from '../../api';
import type { Ticket, TicketCreateRequest } from '../../domain/records/tickets';
import { accepted, operationsOf } from '../../operations/operation';

const operation = operationsOf('tickets.thunks');

export const fetchTickets = operation<Ticket[]>(
  'tickets/fetch-tickets',
  'fetchTickets',
  async () => accepted(await ticketsApi.getTickets()).data,
);

/** The new ticket is not added to the list in the store: the caller has to fetch the list. */
export const createTicket = operation<unknown, TicketCreateRequest>(
  'tickets/create-ticket',
  'createTicket',
  async (request, { rejectWithValue }) => {
    const { success, data, error } = await ticketsApi.createTicket(request);
    return success ? data : rejectWithValue({ message: error });
  },
);

export const closeTicket = operation<number, { ticketId: number; closingNote: string }>(
  'tickets/close-ticket',
  'closeTicket',
  async ({ ticketId, closingNote }, { rejectWithValue }) => {
    const { success, error } = await ticketsApi.closeTicket(ticketId, closingNote);
    // The id becomes the payload, by which the slice finds the request to update. The closing note
    // reaches it through `meta.arg`.
    return success ? ticketId : rejectWithValue({ message: error });
  },
);

export const seenTicket = operation<number, number>(
  'tickets/seen-ticket',
  'seenTicket',
  async (ticketId, { rejectWithValue }) => {
    // This answer has its fields in capitals, unlike those of the calls above.
    const { Success, Error: message } = await ticketsApi.seenTicket(ticketId);
    return Success ? ticketId : rejectWithValue({ message });
  },
);
