/*
 * Gathers the selectors and thunks as namespaces beside the slice's actions and its reducer, which
 * is exported as `backupConfigurationInitialState`.
 */
import * as backupConfigurationSelectors from './backupConfiguration.selectors';
import { backupConfigurationSlice } from './backupConfiguration.slice';
import * as backupConfigurationAsync from './backupConfiguration.thunks';

export { backupConfigurationAsync, backupConfigurationSelectors };

export const backupConfigurationActions = backupConfigurationSlice.actions;
export const backupConfigurationInitialState = backupConfigurationSlice.reducer;
