import { settingsSelectors } from '../../app/settings';
import type { RootState } from '../../app/store';

export const getCurrentState = ({ tickets }: RootState) => tickets;
export const getTickets = (state: RootState) => getCurrentState(state).tickets.data;
/** Before the tickets are known, an empty list does not mean that there are none. */
export const areTicketsKnown = (state: RootState) => getCurrentState(state).isCurrent !== undefined;
/** Offline, the tickets that were fetched last have to do. */
export const areTicketsCurrent = (state: RootState) =>
  settingsSelectors.isOffline(state) ? areTicketsKnown(state) : getCurrentState(state).isCurrent === true;
export const getLoaderTickets = (state: RootState) => getCurrentState(state).tickets.loader ?? false;
