import { useInstallation } from '../../../domain/installations/useInstallation';

/** An installation, or with `isInstallation` unset a gateway or sub-gateway, to which a device is added. */
export type AddTarget = { deviceId: number; isInstallation?: boolean };

/** Installations and devices are numbered apart, so only `isInstallation` tells which of them a number means. */
export const useAddTarget = ({ deviceId, isInstallation }: AddTarget) => {
  const { deviceModels, getInstallation, getDeviceById, getDeviceTreeById } = useInstallation();
  const device = isInstallation ? undefined : getDeviceById(deviceId);
  const node = device && getDeviceTreeById(deviceId);
  const installation = getInstallation(isInstallation ? deviceId : device?.siteId);

  return { deviceModels, installation, device, node, tree: isInstallation ? installation?.devicesTree : node };
};
