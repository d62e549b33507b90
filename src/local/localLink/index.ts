import * as localSelectors from './localLink.selectors';
import { localSlice } from './localLink.slice';

export { localSelectors };

export const localActions = localSlice.actions;
export const localInitialState = localSlice.reducer;
