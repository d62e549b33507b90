/*
 * Gathers the feature's selectors, thunks, actions and reducer into one entry point.
 */
import * as firmwaresSelectors from './firmwares.selectors';
import { firmwaresSlice } from './firmwares.slice';
import * as firmwaresAsync from './firmwares.thunks';

export { FwUpdateComponent } from '../../domain/enumerations/firmware';
export { firmwaresAsync, firmwaresSelectors };

export const firmwaresActions = firmwaresSlice.actions;
/**
 * This is the reducer function, to be mounted under `firmware`.
 */
export const firmwaresInitialState = firmwaresSlice.reducer;
