// Equipment is recognised on site by the name of the Wi-Fi network it opens.

export enum QIRO_KEY_LOCAL_PREFIX {
  QIRO_WUZ = 'QIRO_WUZ_',
  QIRO_GEQ = 'QIRO_GEQ_',
  QIRO_KEY = 'QIRO_KEY_',
}

export enum QIRO_GW_WIFI_PREFIX {
  QIRO_GW = 'QIRO_GW_',
  QIRO_GWWIFI = 'QIRO_GWWIFI_',
}

export enum HYL_PREFIX {
  HYL = 'HYL_',
}

/** A whole network name; the others are prefixes. */
export const BLACK_QIRO_KEY_WIFI_NAME: string = QIRO_KEY_LOCAL_PREFIX.QIRO_KEY;

const startsWithOneOf = (ssid: string | null | undefined, prefixes: string[]) =>
  !!ssid && prefixes.some((prefix) => ssid.startsWith(prefix));

export const isQiroKeySSID = (ssid?: string | null) => startsWithOneOf(ssid, Object.values(QIRO_KEY_LOCAL_PREFIX));

export const isGatewaySSID = (ssid?: string | null) =>
  startsWithOneOf(ssid, [...Object.values(QIRO_GW_WIFI_PREFIX), ...Object.values(HYL_PREFIX)]);
