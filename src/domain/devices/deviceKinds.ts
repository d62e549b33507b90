/*
 * Sorts devices into gateways, sub-gateways and automations by the category that the catalogue
 * gives their model, and answers questions about their place in an installation. The category
 * checks take an optional number and are false without one, so callers can pass on the result of a
 * failed look-up.
 */
import { AutomationModelID, CategoryDevice, DeviceEnum, GatewayModelID } from '../enumerations/devices';
import type { SiteDevice } from '../records/installations';
import { type DeviceModels, getDeviceModelByModelId } from './modelCatalogue';

export const checkIfDeviceIsGateway = (categoryId?: number) => categoryId === CategoryDevice.Gateway;

export const checkIfDeviceIsSubGateway = (categoryId?: number) => categoryId === CategoryDevice.SubGateway;

export const checkIfDeviceIsGatewayOrSubGateway = (categoryId?: number) =>
  checkIfDeviceIsGateway(categoryId) || checkIfDeviceIsSubGateway(categoryId);

/**
 * Wider than the test in `hasAutomation`, which leaves out the support category.
 */
export const checkIfDeviceIsAutomation = (categoryId?: number) =>
  categoryId === CategoryDevice.Automation || categoryId === CategoryDevice.Support;

/**
 * Without a catalogue, or for a model that it lacks, the category is undefined; the three checks
 * then fail and the last line decides.
 */
export const getDeviceEnumFromModelId = (models?: DeviceModels, modelId?: number): DeviceEnum => {
  const categoryId = getDeviceModelByModelId(models, modelId)?.categoryId;
  if (checkIfDeviceIsGateway(categoryId)) return DeviceEnum.GATEWAY;
  if (checkIfDeviceIsSubGateway(categoryId)) return DeviceEnum.SUB_GATEWAY;
  if (checkIfDeviceIsAutomation(categoryId)) return DeviceEnum.AUTOMATION;
  // Reached also by models whose category is none of the above, so the number of the virtual
  // device counts only after the catalogue has given no kind.
  return modelId === GatewayModelID.VIRTUAL_DEVICE ? DeviceEnum.VIRTUAL_AUTOMATION : DeviceEnum.UNKNOWN;
};

/**
 * The element type admits undefined so that `includes` accepts an optional model number; without
 * one the answer is false.
 */
const OUTPUT_BOARDS: readonly (number | undefined)[] = [
  AutomationModelID.AUTOMATION_DVU4,
  AutomationModelID.AUTOMATION_KDO230,
  AutomationModelID.AUTOMATION_KDO24,
  AutomationModelID.AUTOMATION_KDO24_230_AUTODETECT,
];

/** On these boards the function of a board user drives an output. */
export const isKDO24230 = (modelId?: number) => OUTPUT_BOARDS.includes(modelId);

/**
 * Both fields must be null: undefined, as in a record that lacks the field, gives false.
 */
export const isGatewayMaster = ({ rootId, parentId }: Pick<SiteDevice, 'rootId' | 'parentId'>) =>
  rootId === null && parentId === null;

/**
 * Looks at direct children only; an automation below a sub-gateway does not count for the gateway
 * above it.
 */
export const hasAutomation = (deviceId: number, devices: SiteDevice[]) =>
  devices.some(({ parentId, categoryId }) => parentId === deviceId && categoryId === CategoryDevice.Automation);

export const findByIdInDevices = (devices: SiteDevice[] | undefined, id: number) =>
  devices?.find((device) => device.id === id);
