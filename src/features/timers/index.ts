/*
 * Gathers the timers' thunks, selectors, actions and reducer under one import path.
 */
import * as timersSelectors from './timers.selectors';
import { timersSlice } from './timers.slice';
import * as timersAsync from './timers.thunks';

export { timersAsync, timersSelectors };

export const timersActions = timersSlice.actions;
/**
 * This is the reducer function, not a state value.
 */
export const timersInitialState = timersSlice.reducer;
