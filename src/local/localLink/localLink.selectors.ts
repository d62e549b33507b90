import type { RootState } from '../../app/store';

export const getCurrentState = ({ local }: RootState) => local;

export const getLocalDeviceInfo = ({ local }: RootState) => local.deviceInfo.info;
export const getLocalDeviceInfoLoader = ({ local }: RootState) => local.deviceInfo.loader;
export const getLocalWifiInfo = ({ local }: RootState) => local.wifiInfo.info;
export const getLocalWifiInfoLoader = ({ local }: RootState) => local.wifiInfo.loader;

export const getLocalRebootLoader = ({ local }: RootState) => local.reboot.loader;
export const isRebootEnd = ({ local }: RootState) => local.reboot.done;
export const getLocalFactoryResetLoader = ({ local }: RootState) => local.factoryReset.loader;
export const getLocalApPasswordLoader = ({ local }: RootState) => local.localApPassword.loader;

export const getLocalStationModeLoader = ({ local }: RootState) => local.stationMode.loader;
export const getLocalStationModeEnabled = ({ local }: RootState) => local.stationMode.enabled;
export const getLocalStationModeIsOk = ({ local }: RootState) => !local.stationMode.error;

export const getLocalWifiList = ({ local }: RootState) => local.wifiScan.wifiList;
export const getQirokeyWifiList = getLocalWifiList;
export const getLocalWifiLoader = ({ local }: RootState) => local.wifiScan.loader;
export const getLocalWifiError = ({ local }: RootState) => local.wifiScan.error;
export const getSelectedSSidToconnectgateway = ({ local }: RootState) => local.ssidToConnectGateway;

export const getLocalSetEnvLoader = ({ local }: RootState) => local.setEnv.loader;
export const getLocalSetEnvError = ({ local }: RootState) => local.setEnv.error;
export const getLocalGetLogLoader = ({ local }: RootState) => local.getLog.loader;
export const getLocalGetCurrentLog = ({ local }: RootState) => local.getLog.log;
