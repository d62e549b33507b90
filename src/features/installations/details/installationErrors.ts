import { isDeviceOffline } from '../../../domain/devices/deviceStatus';
import { type DeviceModels, getDeviceModelByModelId } from '../../../domain/devices/modelCatalogue';
import type { DeviceCategory, DeviceStatus } from '../../../domain/records/devices';
import type { SiteDevice } from '../../../domain/records/installations';

/** By the name of a category in capitals, the devices that are disconnected; in the order in which they were met. */
export type CategoryErrors = Record<string, { errors: number[] }>;

/** Support devices count among the automations. A category in order has an empty list. */
export const checkDevicesErrorsForCategorySingleInstallation = (
  devices: SiteDevice[],
  deviceModels: DeviceModels,
  states: Partial<Record<number, DeviceStatus>>,
  deviceCategories: DeviceCategory[],
) => {
  const found: CategoryErrors = {};
  for (const { id, modelId } of devices) {
    const status = states[id];
    const categoryId = getDeviceModelByModelId(deviceModels, modelId)?.categoryId;
    const name = deviceCategories.find((category) => category.id === categoryId)?.name.toUpperCase();
    if (!status || !categoryId || !name) continue;

    const key = name === 'SUPPORT' ? 'AUTOMATION' : name;
    found[key] ??= { errors: [] };
    if (isDeviceOffline(status)) found[key].errors.push(id);
  }
  return found;
};
