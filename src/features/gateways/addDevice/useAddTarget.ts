import { useInstallation } from '../../../domain/installations/useInstallation';

/** Where a device is added: an installation with `isInstallation`, otherwise a gateway or sub-gateway. */
export type AddTarget = { deviceId: number; isInstallation?: boolean };

/** An installation and a device may have the same identifier; only `isInstallation` tells which one is meant. */
export const useAddTarget = ({ deviceId, isInstallation }: AddTarget) => {
  const { deviceModels, getInstallation, getDeviceById, getDeviceTreeById } = useInstallation();
  const device = isInstallation ? undefined : getDeviceById(deviceId);
  const node = device && getDeviceTreeById(deviceId);
  const installation = getInstallation(isInstallation ? deviceId : device?.siteId);

  return { deviceModels, installation, device, node, tree: isInstallation ? installation?.devicesTree : node };
};
