import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { OperationState } from '../../domain/installations/installations.state';
import { STORE_KEY } from '../../domain/storeKey';
import type { GatewayLocalLog, LocalDeviceInfo, LocalWifiInfo, WifiScanEntry } from './localLink.types';

/** What the phone asked of the one device whose access point it is joined to. */
export type LocalState = {
  deviceInfo: OperationState & { info?: LocalDeviceInfo };
  wifiInfo: OperationState & { info?: LocalWifiInfo };
  reboot: OperationState & { done: boolean };
  factoryReset: OperationState & { done: boolean };
  localApPassword: OperationState & { done: boolean };
  stationMode: OperationState & { enabled: boolean };
  wifiScan: OperationState & { wifiList: WifiScanEntry[] };
  setEnv: OperationState;
  getLog: OperationState & { log?: GatewayLocalLog };
  setEthConfig: OperationState;
  /** The network that the user picked for a gateway */
  ssidToConnectGateway: string;
};

const IDLE: OperationState = { loader: false };

const initialState: LocalState = {
  deviceInfo: IDLE,
  wifiInfo: IDLE,
  reboot: { ...IDLE, done: false },
  factoryReset: { ...IDLE, done: false },
  localApPassword: { ...IDLE, done: false },
  stationMode: { ...IDLE, enabled: false },
  wifiScan: { ...IDLE, wifiList: [] },
  setEnv: IDLE,
  getLog: IDLE,
  setEthConfig: IDLE,
  ssidToConnectGateway: '',
};

export const localSlice = createSlice({
  name: STORE_KEY.STATE_LOCAL,
  initialState,
  reducers: {
    clearLocalState: () => initialState,
    setSSIDtoConnectGateway: (state, { payload }: PayloadAction<string>) => {
      state.ssidToConnectGateway = payload;
    },
  },
});
