export const LOCAL_ACTIONS = {
  FETCH_DEVICE_INFO: 'local/fetch-device-info',
  FETCH_WIFI_INFO: 'local/fetch-wifi-info',
  FETCH_LOG: 'local/fetch-log',
  REBOOT: 'local/reboot',
  FACTORY_RESET: 'local/factory-reset',
  SET_AP_PASSWORD: 'local/set-ap-password',
  SET_STATION_MODE: 'local/set-station-mode',
  WIFI_SCAN: 'local/wifi-scan',
  SET_CLOUD_ENV: 'local/set-cloud-env',
  SET_ETH_CONFIG: 'local/set-eth-config',
} as const;
