import type { RootState } from '../../app/store';

export const getCurrentState = ({ tickets }: RootState) => tickets;
export const getTickets = (state: RootState) => getCurrentState(state).tickets.data;
export const areTicketsKnown = (state: RootState) => getCurrentState(state).areKnown ?? false;
export const getLoaderTickets = (state: RootState) => getCurrentState(state).tickets.loader ?? false;
