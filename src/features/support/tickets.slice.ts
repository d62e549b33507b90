import { createSlice, isPending, isRejected } from '@reduxjs/toolkit';
import type { Ticket } from '../../domain/records/tickets';
import { STORE_KEY } from '../../domain/storeKey';
import type { ThunkError } from '../../operations/returnError';
import { closeTicket, createTicket, fetchTickets, seenTicket } from './tickets.thunks';

export type TicketsState = {
  tickets: { data: Ticket[]; loader?: boolean; error?: ThunkError };
  /**
   * Whether `tickets.data` is as the cloud has it. Absent before the first successful fetch: an empty list then does not
   * mean that there are none.
   */
  isCurrent?: boolean;
};

const initialState: TicketsState = { tickets: { data: [] } };

const markOutdated = (state: TicketsState) => {
  if (state.isCurrent) state.isCurrent = false;
};

export const ticketsSlice = createSlice({
  name: STORE_KEY.STATE_TICKETS,
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      // The cloud sends the oldest request first.
      .addCase(fetchTickets.fulfilled, (state, { payload }) => {
        state.tickets = { data: [...payload].reverse(), loader: false };
        state.isCurrent = true;
      })
      .addCase(createTicket.fulfilled, markOutdated)
      // Held at once: the request gives a technician access to the installation, and fetching the list may fail.
      .addCase(closeTicket.fulfilled, ({ tickets }, { payload, meta }) => {
        const closed = tickets.data.find(({ id }) => id === payload);
        if (closed) Object.assign(closed, { flagClosed: true, closingNote: meta.arg.closingNote });
      })
      .addCase(seenTicket.fulfilled, ({ tickets }, { payload }) => {
        for (const ticket of tickets.data) if (ticket.id === payload) ticket.seen = true;
        tickets.loader = false;
        tickets.error = undefined;
      })
      // A request without an answer may have reached the cloud, too.
      .addMatcher(isRejected(fetchTickets, createTicket, closeTicket), markOutdated)
      .addMatcher(isPending(fetchTickets, seenTicket), ({ tickets }) => {
        tickets.loader = true;
      })
      .addMatcher(isRejected(fetchTickets, seenTicket), ({ tickets }, { payload }) => {
        tickets.loader = false;
        tickets.error = payload;
      });
  },
});
