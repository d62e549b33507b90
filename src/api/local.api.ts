import axios from 'axios';
import { isHYLGateway } from '../domain/gateways/gatewayModels';
import type { EthConfig, GwData, StationConfig } from '../domain/records/localLink';
import { equipmentAddress } from '../platform/equipmentAddress';
import { error } from '../platform/logger';
import type { ApiClient } from './answers';
import { HttpError, transformerError } from './httpError';
import { getHylAuthBearerToken } from './hylToken';
import { transformerDeviceInfo, transformerLog, transformerWifiInfo, transformerWifiScan } from './local.transformers';
import { QIRO_GW_LOCAL_API } from './paths';

const STATION_MODE = 1;

const getBaseUrl = ({ modelId }: GwData) => (isHYLGateway(modelId) ? 'https://192.168.9.1' : 'http://192.168.1.10');

const getToken = ({ modelId, keycode, serialNumber }: GwData) => {
  if (!isHYLGateway(modelId)) return undefined;
  if (keycode && serialNumber) return getHylAuthBearerToken(keycode, serialNumber);
  const message = 'error missing keycode and serialNumber to get bearer token!';
  error({ file: 'local.api', functionName: 'getToken', message });
  return undefined;
};

/** The HTTP interface that a gateway or the QIRO KEY offers on its own access point. */
export const createLocalApi = ({ client }: ApiClient) => {
  const send = async <Body>(gwData: GwData, method: 'GET' | 'POST', url: string, data?: object) => {
    const token = getToken(gwData);
    const headers = {
      ...(token !== undefined && { Authorization: `Bearer ${token}` }),
      ...(data && { Accept: 'application/json', 'Content-Type': 'application/json' }),
    };
    try {
      const answer = await client.request<Body>({
        baseURL: equipmentAddress(getBaseUrl(gwData)),
        method,
        url,
        headers,
        data,
      });
      return answer.data;
    } catch (failure) {
      if (axios.isAxiosError(failure) && failure.response) throw new HttpError(transformerError(failure));
      // Not the error of axios itself: it contains the request, with the token and the passwords.
      throw new Error((failure as Error).message);
    }
  };

  const read = async <Body, Data>(gwData: GwData, path: string, transformer: (body: Body) => Data) => ({
    data: transformer(await send<Body>(gwData, 'GET', path)),
  });
  const write = async (gwData: GwData, path: string, body?: object) => ({
    data: await send<unknown>(gwData, 'POST', path, body),
  });

  return {
    getDeviceInfo: (gwData: GwData) => read(gwData, QIRO_GW_LOCAL_API.GET_DEVICE_INFO, transformerDeviceInfo),
    getLog: (gwData: GwData) => read(gwData, QIRO_GW_LOCAL_API.GET_LOG, transformerLog),
    getWifiInfo: (gwData: GwData) => read(gwData, QIRO_GW_LOCAL_API.GET_WIFI_INFO, transformerWifiInfo),
    wifiScan: (gwData: GwData) => read(gwData, QIRO_GW_LOCAL_API.WIFI_SCAN, transformerWifiScan),
    reboot: (gwData: GwData) => write(gwData, QIRO_GW_LOCAL_API.REBOOT),
    factoryReset: (gwData: GwData) => write(gwData, QIRO_GW_LOCAL_API.FACTORY_RESET),
    /** The device uses the new password after its next start. */
    setApPassword: (gwData: GwData, pwd: string) => write(gwData, QIRO_GW_LOCAL_API.SET_AP_PASSWORD, { pwd }),
    setStationMode: (gwData: GwData, { ssid, pwd }: StationConfig) =>
      write(gwData, QIRO_GW_LOCAL_API.SET_STATION_MODE, { mode: STATION_MODE, ssid, pwd }),
    setCloudEnv: (gwData: GwData, mode: number) => write(gwData, QIRO_GW_LOCAL_API.SET_CLOUD_ENV, { mode }),
    setEthConfig: (gwData: GwData, { mode, ip, mask, gw, dns }: EthConfig) =>
      write(gwData, QIRO_GW_LOCAL_API.SET_ETH_CONFIG, { mode, ip, mask, gw, dns }),
  };
};
