import { createSlice, isPending, isRejected } from '@reduxjs/toolkit';
import type { Ticket } from '../../domain/records/tickets';
import { STORE_KEY } from '../../domain/storeKey';
import type { ThunkError } from '../../operations/returnError';
import { fetchTickets, seenTicket } from './tickets.thunks';

export type TicketsState = {
  tickets: { data: Ticket[]; loader?: boolean; error?: ThunkError };
  /** Whether the tickets were fetched. Before that, an empty list does not mean that there are none. */
  areKnown?: boolean;
};

const initialState: TicketsState = { tickets: { data: [] } };

export const ticketsSlice = createSlice({
  name: STORE_KEY.STATE_TICKETS,
  initialState,
  reducers: {},
  extraReducers: (builder) => {
    builder
      // The cloud sends the oldest request first.
      .addCase(fetchTickets.fulfilled, (state, { payload }) => {
        state.tickets = { data: [...payload].reverse(), loader: false };
        state.areKnown = true;
      })
      .addCase(seenTicket.fulfilled, ({ tickets }, { payload }) => {
        for (const ticket of tickets.data) if (ticket.id === payload) ticket.seen = true;
        tickets.loader = false;
        tickets.error = undefined;
      })
      .addMatcher(isPending(fetchTickets, seenTicket), ({ tickets }) => {
        tickets.loader = true;
      })
      .addMatcher(isRejected(fetchTickets, seenTicket), ({ tickets }, { payload }) => {
        tickets.loader = false;
        tickets.error = payload;
      });
  },
});
