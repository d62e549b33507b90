// What a device answers on its own access point. Optional fields may be missing from the answer.

export type LocalDeviceInfo = {
  fwVersion?: string;
  /** The firmware partition it runs from, 1 or 2 */
  partition?: number;
  updateSts?: number | string;
  keycode?: string;
  radioSN?: string;
  macAP?: string;
  macSTA?: string;
  macBLE?: string;
  manufacturer?: string;
  product?: string;
  ssid?: string;
};

type WifiSettings = {
  ssid?: string;
  password?: string;
  channel?: number;
  authmode?: number | string;
  ip?: string;
  mask?: string;
  gw?: string;
};

export type LocalWifiInfo = {
  /** The network that the device joins */
  station?: WifiSettings;
  /** The network that it offers */
  ap?: WifiSettings;
  countryCode?: string;
};

export type WifiScanEntry = {
  ssid: string;
  rssi: number;
  /** "OPEN" for a network without a password */
  security: string;
};

export type GatewayLocalLog = {
  full?: string;
  syslog?: string;
  dmesg?: string;
  uptime?: string;
  route?: string;
  meminfo?: string;
  iwinfo?: string;
  ifconfig?: string;
};

/** The device to connect to. The QIRO KEY has the model `UNKNOWN`; only HYL gateways need the other two fields. */
export type GwData = { modelId: number; keycode?: string; serialNumber?: string };

export enum ETHERNETCONFIGMODE {
  STATIC = 'static',
  DHCP = 'dhcp',
}

export type EthConfig = { mode: ETHERNETCONFIGMODE; ip: string; mask: string; gw: string; dns: string };

/** The Wi-Fi network that a gateway is to join */
export type StationConfig = { ssid: string; pwd: string };
