import { createSlice, type PayloadAction } from '@reduxjs/toolkit';
import type { OperationState } from '../../domain/installations/installations.state';
import type { GatewayLocalLog, LocalDeviceInfo, LocalWifiInfo, WifiScanEntry } from '../../domain/records/localLink';
import { STORE_KEY } from '../../domain/storeKey';
import type { ThunkError } from '../../operations/returnError';
import { LOCAL_ACTIONS } from './localLink.actionTypes';

/** Requests to the device whose access point the phone is connected to, and their results. */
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
  /** The network that the user has chosen for a gateway */
  ssidToConnectGateway: string;
};

/** The changes that an operation makes to its member, besides `loader` and `error`. */
type Changes<Member> = {
  start?: Partial<Member>;
  success?: (result: never) => Partial<Member>;
  error?: Partial<Member>;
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
  // Listens to the action types, not to the operations: these load with the HTTP client when the first one runs.
  extraReducers: (builder) => {
    const follow = <Member extends Exclude<keyof LocalState, 'ssidToConnectGateway'>>(
      type: string,
      member: Member,
      { start, success, error }: Changes<LocalState[Member]> = {},
    ) => {
      builder
        .addCase(`${type}/pending`, (state) => {
          Object.assign(state[member], { loader: true }, start);
        })
        .addCase<string, PayloadAction<never>>(`${type}/fulfilled`, (state, { payload }) => {
          Object.assign(state[member], { loader: false, error: undefined }, success?.(payload));
        })
        .addCase<string, PayloadAction<ThunkError | undefined>>(`${type}/rejected`, (state, { payload }) => {
          Object.assign(state[member], { loader: false, error: payload }, error);
        });
    };
    const doneOnSuccess = { start: { done: false }, success: () => ({ done: true }) };

    follow(LOCAL_ACTIONS.FETCH_DEVICE_INFO, 'deviceInfo', {
      success: (info) => ({ info }),
      error: { info: undefined },
    });
    follow(LOCAL_ACTIONS.FETCH_WIFI_INFO, 'wifiInfo', { success: (info) => ({ info }) });
    follow(LOCAL_ACTIONS.FETCH_LOG, 'getLog', { success: (log) => ({ log }) });
    follow(LOCAL_ACTIONS.REBOOT, 'reboot', doneOnSuccess);
    follow(LOCAL_ACTIONS.FACTORY_RESET, 'factoryReset', doneOnSuccess);
    follow(LOCAL_ACTIONS.SET_AP_PASSWORD, 'localApPassword', doneOnSuccess);
    follow(LOCAL_ACTIONS.SET_STATION_MODE, 'stationMode', { success: () => ({ enabled: true }) });
    follow(LOCAL_ACTIONS.WIFI_SCAN, 'wifiScan', { start: { wifiList: [] }, success: (wifiList) => ({ wifiList }) });
    follow(LOCAL_ACTIONS.SET_CLOUD_ENV, 'setEnv');
    follow(LOCAL_ACTIONS.SET_ETH_CONFIG, 'setEthConfig');
  },
});
