/*
 * Gathers the selectors, actions and reducer of the settings under the names that the rest of the
 * app imports.
 */
import * as selectors from './settings.selectors';
import { settingsSlice } from './settings.slice';

export { DrawerTypes } from './drawerTypes';
export type { SettingsState } from './settings.slice';

export const settingsActions = settingsSlice.actions;
export const settingsSelectors = {
  ...selectors,
  isQiroKeySSIDByState: selectors.isLocalConnection,
  isGatewaySSIDByState: selectors.isGatewayLocalConnection,
};
/**
 * Holds the reducer function, not a state object.
 */
export const settingsInitialState = settingsSlice.reducer;
