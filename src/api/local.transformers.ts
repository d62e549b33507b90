import type { GatewayLocalLog, LocalDeviceInfo, LocalWifiInfo, WifiScanEntry } from '../domain/records/localLink';

// A body of null gives an empty result. A body that lacks a required part makes its transformer throw.

type WireDeviceInfo = {
  Version: {
    fw_version?: string;
    partition?: number;
    update_sts?: number | string;
    kcode?: string;
    radioSN?: string;
    'MAC AP'?: string;
    'MAC STA'?: string;
    'MAC BLE'?: string;
  };
  Device: { manufacturer?: string; product?: string; ssid?: string };
};

export const transformerDeviceInfo = (body: WireDeviceInfo | null): LocalDeviceInfo => {
  if (body === null) return {};
  const { Version, Device } = body;
  return {
    fwVersion: Version.fw_version,
    partition: Version.partition,
    updateSts: Version.update_sts,
    keycode: Version.kcode,
    radioSN: Version.radioSN,
    macAP: Version['MAC AP'],
    macSTA: Version['MAC STA'],
    macBLE: Version['MAC BLE'],
    manufacturer: Device.manufacturer,
    product: Device.product,
    ssid: Device.ssid,
  };
};

type WireNetwork = { ssid?: string; pwd?: string; password?: string; channel?: number; authmode?: number | string };
type WireAddresses = { ip?: string; mask?: string; gw?: string };
type WireWifiInfo = {
  Response: {
    Station: { Connect_Station: WireNetwork; Ipinfo_Station?: WireAddresses };
    Softap: { Connect_Softap: WireNetwork; Ipinfo_Softap: WireAddresses };
    Country?: { code?: string };
  };
};

const wifiSettings = ({ ssid, pwd, password, channel, authmode }: WireNetwork, { ip, mask, gw }: WireAddresses) => ({
  ssid,
  password: pwd ?? password,
  channel,
  authmode,
  ip,
  mask,
  gw,
});

export const transformerWifiInfo = (body: WireWifiInfo | null): LocalWifiInfo => {
  if (body === null) return {};
  const { Station, Softap, Country } = body.Response;
  return {
    station: wifiSettings(Station.Connect_Station, Station.Ipinfo_Station ?? {}),
    ap: wifiSettings(Softap.Connect_Softap, Softap.Ipinfo_Softap),
    countryCode: Country?.code,
  };
};

/** A network with several access points is listed once. */
export const transformerWifiScan = (body: { networks: WifiScanEntry[] } | null): WifiScanEntry[] =>
  (body ? body.networks : [])
    .filter(({ ssid }, place, networks) => networks.findIndex((first) => first.ssid === ssid) === place)
    .map(({ ssid, rssi, security }) => ({ ssid, rssi, security }));

export const transformerLog = (body: GatewayLocalLog | null): GatewayLocalLog => {
  const { full, syslog, dmesg, uptime, route, meminfo, iwinfo, ifconfig } = body ?? {};
  return { full, syslog, dmesg, uptime, route, meminfo, iwinfo, ifconfig };
};
