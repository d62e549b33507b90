import * as timersSelectors from './timers.selectors';
import { timersSlice } from './timers.slice';

export { timersSelectors };

export const timersInitialState = timersSlice.reducer;
