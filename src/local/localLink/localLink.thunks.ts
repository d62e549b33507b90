/*
 * Wraps the requests to a device on the local link, a gateway or a QIRO KEY, as operations that
 * resolve with the `data` of the answer. The requests that read or change what the phone remembers
 * about a KEY also bring its record in the store up to date. They look up the record first, then
 * send the request, and write to the record only once the answer is there. For a gateway there is
 * no record, so the same operations just pass the answer on.
 */
import { localApi } from '../../api';
import { envSelectors } from '../../app/environment';
import { settingsSelectors } from '../../app/settings';
import { DEFAULT_QIRO_KEY_PASSWORD } from '../../domain/accessPointPasswords';
import { isQiroKeySSID } from '../../domain/accessPoints';
import { GatewayModelID } from '../../domain/enumerations/devices';
import type { EthConfig, GwData, LocalDeviceInfo, LocalWifiInfo, StationConfig } from '../../domain/records/localLink';
import { type OperationContext, operationsOf } from '../../operations/operation';
import { getLocalQiroKeys } from '../qiroKey/qiroKey.selectors';
import { technicianQiroKeyActions } from '../qiroKey/qiroKey.slice';
import { GatewayCloudEnv } from './gatewayCloudEnv';
import { LOCAL_ACTIONS } from './localLink.actionTypes';

const operation = operationsOf('local.thunks');

/**
 * The record of the QIRO KEY that a request goes to; undefined for a gateway. Get it before the request, because the
 * phone may be on another network when the answer arrives.
 */
const keyRecord = ({ modelId }: GwData, { getState, dispatch }: OperationContext) => {
  const ssid = settingsSelectors.getCurrentWifiSsid(getState());
  // A KEY is told from a gateway by two signs together: its model is UNKNOWN and the phone's
  // current network has a KEY's SSID. If either is missing, callers get undefined and their
  // `key?.` calls do nothing.
  if (modelId !== GatewayModelID.UNKNOWN || !ssid || !isQiroKeySSID(ssid)) return undefined;

  // Undefined for a KEY that has no record yet. The spreads in `setPassword` accept that and then
  // yield just the SSID and the password.
  const held: LocalWifiInfo | undefined = getLocalQiroKeys(getState())[ssid]?.wifiInfo;
  const update = (known: { wifiInfo?: LocalWifiInfo; deviceInfo?: LocalDeviceInfo }) =>
    dispatch(technicianQiroKeyActions.updateLocalQiroKey({ ssid, ...known }));
  // Access point and station get the same password, while their other fields stay as held. The
  // reducer takes the record's own `password` from `wifiInfo.ap` first, so this one update changes
  // that too.
  const setPassword = (password: string) =>
    update({
      wifiInfo: { ...held, ap: { ...held?.ap, ssid, password }, station: { ...held?.station, ssid, password } },
    });
  return { update, setPassword };
};

export const fetchDeviceInfo = operation(
  LOCAL_ACTIONS.FETCH_DEVICE_INFO,
  'fetchDeviceInfo',
  async (gwData: GwData, context) => {
    const key = keyRecord(gwData, context);
    const { data } = await localApi.getDeviceInfo(gwData);
    // Only `deviceInfo` is given, so the reducer keeps the held `wifiInfo` and password.
    key?.update({ deviceInfo: data });
    return data;
  },
);

export const fetchWifiInfo = operation(
  LOCAL_ACTIONS.FETCH_WIFI_INFO,
  'fetchWifiInfo',
  async (gwData: GwData, context) => {
    const key = keyRecord(gwData, context);
    const { data } = await localApi.getWifiInfo(gwData);
    key?.update({ wifiInfo: data });
    return data;
  },
);

export const fetchLog = operation(
  LOCAL_ACTIONS.FETCH_LOG,
  'fetchLog',
  async (gwData: GwData) => (await localApi.getLog(gwData)).data,
);

export const reboot = operation(
  LOCAL_ACTIONS.REBOOT,
  'reboot',
  async (gwData: GwData) => (await localApi.reboot(gwData)).data,
);

export const factoryReset = operation(LOCAL_ACTIONS.FACTORY_RESET, 'factoryReset', async (gwData: GwData, context) => {
  const key = keyRecord(gwData, context);
  const { data } = await localApi.factoryReset(gwData);
  // The reset takes the KEY back to the default password, so the record has to follow or the phone
  // would keep the old one. If the request throws, this step is skipped and the held password
  // stays.
  key?.setPassword(DEFAULT_QIRO_KEY_PASSWORD);
  return data;
});

export const setApPassword = operation(
  LOCAL_ACTIONS.SET_AP_PASSWORD,
  'setApPassword',
  async ({ gwData, password }: { gwData: GwData; password: string }, context) => {
    const key = keyRecord(gwData, context);
    const { data } = await localApi.setApPassword(gwData, password);
    // Stored only after the request has gone through; storing it earlier would leave a wrong
    // password in the record when the request fails.
    key?.setPassword(password);
    return data;
  },
);

export const setStationMode = operation(
  LOCAL_ACTIONS.SET_STATION_MODE,
  'setStationMode',
  async ({ gwData, payload }: { gwData: GwData; payload: StationConfig }) =>
    (await localApi.setStationMode(gwData, payload)).data,
);

export const wifiScan = operation(
  LOCAL_ACTIONS.WIFI_SCAN,
  'wifiScan',
  async (gwData: GwData) => (await localApi.wifiScan(gwData)).data,
);

export const setCloudEnv = operation(
  LOCAL_ACTIONS.SET_CLOUD_ENV,
  'setCloudEnv',
  async (gwData: GwData, { getState }) => {
    // The caller does not choose the environment: it is the app's current one, translated into the
    // gateway's own value for it.
    const mode = GatewayCloudEnv[envSelectors.getCurrentQiroEnv(getState())];
    return (await localApi.setCloudEnv(gwData, mode)).data;
  },
);

export const setEthConfig = operation(
  LOCAL_ACTIONS.SET_ETH_CONFIG,
  'setEthConfig',
  async ({ gwData, payload }: { gwData: GwData; payload: EthConfig }) =>
    (await localApi.setEthConfig(gwData, payload)).data,
);
