import { useEffect } from 'react';
import { useThunkDispatch } from '../../../app/storeHooks';
import type { GatewayInfo } from '../../../domain/records/devices';
import { localActions, localAsync } from '../../../local/localLink';
import { debug, error } from '../../../platform/logger';
import { useLoader } from '../../../ui';
import { gwDataOf } from './wifiInfo';

const file = 'use-wifi-scan-gateway';

/** Lets the gateway whose access point the phone has joined scan for Wi-Fi networks. The store gets the list. */
export const useWifiScanGateway = () => {
  const dispatch = useThunkDispatch();
  const { setLoader } = useLoader();

  useEffect(() => () => setLoader(false), [setLoader]);

  /** Throws when the scan fails. */
  const wifiScanGateway = async (gatewayInfo: GatewayInfo) => {
    debug({ file, functionName: 'wifiScanGateway', message: `Wifi scan for gateway ${gatewayInfo.id}` });
    setLoader(true);
    dispatch(localActions.clearLocalState());
    try {
      await dispatch(localAsync.wifiScan(gwDataOf(gatewayInfo))).unwrap();
    } catch (failure) {
      error({ file, functionName: 'wifiScanGateway.wifiScan' }, failure);
      throw failure;
    } finally {
      setLoader(false);
    }
  };

  return { wifiScanGateway };
};
