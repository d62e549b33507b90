/*
 * Gathers the slice's actions, selectors, reducer and operations under the names that the rest of
 * the app imports.
 */
import * as edits from './edits.thunks';
import * as newAutomation from './newAutomation.thunks';
import * as technicianQiroKeySelectors from './qiroKey.selectors';
import { technicianQiroKeySlice } from './qiroKey.slice';
import * as settings from './settings.thunks';

export { technicianQiroKeyActions } from './qiroKey.slice';
export { type LocalQiroKey, undoEdit } from './qiroKey.state';
export { technicianQiroKeySelectors };

/**
 * On equal export names the later spread would win, so names must differ across the three modules.
 */
export const technicianQiroKeyAsync = { ...newAutomation, ...settings, ...edits };
export const technicianQiroKeyInitialState = technicianQiroKeySlice.reducer;
