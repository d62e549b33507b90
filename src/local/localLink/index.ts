import * as localSelectors from './localLink.selectors';
import { localSlice } from './localLink.slice';
import * as localAsync from './localLink.thunks';

export { ETHERNETCONFIGMODE } from '../../domain/records/localLink';
export { GatewayCloudEnv } from './gatewayCloudEnv';
export { localAsync, localSelectors };

export const localActions = localSlice.actions;
export const localInitialState = localSlice.reducer;
