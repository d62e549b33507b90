/*
 * Exposes the actions, selectors and thunks of the tickets slice; `ticketsInitialState` is its
 * reducer function.
 */
import * as ticketsSelectors from './tickets.selectors';
import { ticketsSlice } from './tickets.slice';
import * as ticketsAsync from './tickets.thunks';

export { ticketsAsync, ticketsSelectors };

export const ticketsActions = ticketsSlice.actions;
export const ticketsInitialState = ticketsSlice.reducer;
