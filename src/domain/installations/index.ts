import * as installationsSelectors from './installations.selectors';
import { installationsSlice } from './installations.slice';

export type { InstallationsState } from './installations.state';
export { installationsSelectors };

export const installationsActions = installationsSlice.actions;
export const installationsInitialState = installationsSlice.reducer;
