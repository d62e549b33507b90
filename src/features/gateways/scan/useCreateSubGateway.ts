import { useRef } from 'react';
import { useRebuiltStack } from '../../../app/navigation/mainStackRoutes';
import { MainStackScreen } from '../../../app/navigation/routes';
import { useThunkDispatch } from '../../../app/storeHooks';
import { DeviceEnum } from '../../../domain/enumerations/devices';
import { type GatewayCode, keycodeOf } from '../../../domain/gateways/qrLabel';
import { installationsAsync } from '../../../operations/installations';
import { debug } from '../../../platform/logger';
import { useSelectedInstallation } from '../../installations/useSelectedInstallation';
import { SCAN_LOG_FILE, type ScanPurpose } from './scan.types';

/** Claims a sub-gateway for a gateway and opens its connection screen. The returned function throws on failure. */
export const useCreateSubGateway = ({ isNewInstallation, impersonificationUser }: ScanPurpose) => {
  const dispatch = useThunkDispatch();
  const rebuildStack = useRebuiltStack();
  const { fetchInstallations } = useSelectedInstallation();

  // If a step after the claim fails, the next try continues with the claimed sub-gateway.
  const claimed = useRef<{ keycode: string; subGatewayId: number }>(undefined);

  const claim = async (scannedQr: GatewayCode, gatewayId: number) => {
    const keycode = keycodeOf(scannedQr);
    if (claimed.current?.keycode === keycode) return claimed.current.subGatewayId;
    const created = await dispatch(installationsAsync.createSubGateway({ scannedQr, gatewayId })).unwrap();
    const subGatewayId = created.gatewayId;
    const message = `Created subGateway with id ${subGatewayId}`;
    debug({ file: SCAN_LOG_FILE, functionName: 'onCreateSubGateway', message });
    claimed.current = { keycode, subGatewayId };
    return subGatewayId;
  };

  return async (scannedQr: GatewayCode, gatewayId: number) => {
    const subGatewayId = await claim(scannedQr, gatewayId);
    // Comes first, so that the installation lists the claimed sub-gateway even if another request fails.
    await fetchInstallations();
    const gatewayInfo = await dispatch(installationsAsync.getSubGatewayInfo(subGatewayId)).unwrap();
    if (gatewayInfo.modelId)
      await dispatch(installationsAsync.fetchAllDeviceModelsConfigurationSingleId(gatewayInfo.modelId)).unwrap();

    const type = DeviceEnum.SUB_GATEWAY;
    rebuildStack([
      {
        name: MainStackScreen.GATEWAY_WIFI_CONNECTION,
        params: { gatewayId, subGatewayId, gatewayInfo, isNewInstallation, type, impersonificationUser },
      },
    ]);
  };
};
