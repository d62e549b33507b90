import * as backupConfigurationSelectors from './backupConfiguration.selectors';
import { backupConfigurationSlice } from './backupConfiguration.slice';

export { backupConfigurationSelectors };

export const backupConfigurationActions = backupConfigurationSlice.actions;
export const backupConfigurationInitialState = backupConfigurationSlice.reducer;
