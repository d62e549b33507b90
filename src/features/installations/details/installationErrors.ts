import { isDeviceOffline } from '../../../domain/devices/deviceStatus';
import { type DeviceModels, getDeviceModelByModelId } from '../../../domain/devices/modelCatalogue';
import type { DeviceCategory, DeviceStatus } from '../../../domain/records/devices';
import type { SiteDevice } from '../../../domain/records/installations';

/** The disconnected devices of each category. The key is the category's name in capitals. */
export type CategoryErrors = Record<string, { errors: number[] }>;

/** Counts support devices as automations. A category without disconnected devices has an empty list. */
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
