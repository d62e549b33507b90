import { checkIfDeviceIsGatewayOrSubGateway } from '../../domain/devices/deviceKinds';
import { type DeviceModels, getDeviceModelByModelId } from '../../domain/devices/modelCatalogue';
import { CategoryDevice, DeviceEnum, DevicesAndInstallationWithoutAutomation } from '../../domain/enumerations/devices';
import type { DeviceModelEntry } from '../../domain/records/devices';
import type { DeviceTreeNode, Installation } from '../../domain/records/installations';

// How many devices may hang from another one, and which, stands in the model catalogue.

const placesFor = (category: CategoryDevice, model?: DeviceModelEntry) => {
  if (category === CategoryDevice.Automation) return model?.maxAutomations ?? 0;
  if (category === CategoryDevice.SubGateway) return model?.maxSubGateways ?? 0;
  return 0;
};

/** Whether the device has room for one more of that category; with `recursive`, it or any device below it. */
export const canAddToDeviceTree = (
  tree: DeviceTreeNode,
  models: DeviceModels,
  category: CategoryDevice,
  recursive = false,
) => {
  const exploreTree = ({ ModelId, Children = [] }: DeviceTreeNode): boolean => {
    const taken = Children.filter((child) => getDeviceModelByModelId(models, child.ModelId)?.categoryId === category);
    return (
      taken.length < placesFor(category, getDeviceModelByModelId(models, ModelId)) ||
      (recursive && Children.some(exploreTree))
    );
  };
  return exploreTree(tree);
};

const hasTerminals = (model?: DeviceModelEntry) => (model?.localInputs ?? 0) + (model?.localOutputs ?? 0) > 0;

const canChildrenOfDeviceHaveVirtualAutomation = (models: DeviceModels, { Children = [] }: DeviceTreeNode) =>
  Children.some(({ ModelId }) => hasTerminals(getDeviceModelByModelId(models, ModelId)));

/** Asks for the whole installation unless a device is given. */
export const checkIfWeCanAddVirtualDevices = ({
  models,
  selectedDevice,
  selectedInstallation,
}: {
  models: DeviceModels;
  selectedDevice?: DeviceTreeNode;
  selectedInstallation?: Installation;
}) => {
  if (selectedInstallation?.isLocal) return false;
  if (!selectedDevice)
    return !!selectedInstallation?.devices?.some(({ modelId }) => {
      const model = getDeviceModelByModelId(models, modelId);
      // A model that says it has no inputs is passed over here, whatever outputs it has.
      return model?.localInputs ?? model?.localOutputs;
    });

  const model = getDeviceModelByModelId(models, selectedDevice.ModelId);
  return !!model && (hasTerminals(model) || canChildrenOfDeviceHaveVirtualAutomation(models, selectedDevice));
};

const nameOf = ({ Name = '' }: DeviceTreeNode) => Name;

/** The names among which a parent is searched for a new device, from the given nodes and those directly below them. */
export const extractDeviceName = (
  nodes: DeviceTreeNode[] | undefined,
  mode: DevicesAndInstallationWithoutAutomation,
  models: DeviceModelEntry[] = [],
  deviceId?: number,
) => {
  const { Gateway, Subgateway } = DevicesAndInstallationWithoutAutomation;
  if (!nodes || (mode === Gateway && !deviceId)) return [];
  if (mode === Subgateway) return nodes.map(nameOf);

  return nodes.flatMap((node) => {
    const holdsDevices = checkIfDeviceIsGatewayOrSubGateway(models.find(({ id }) => id === node.ModelId)?.categoryId);
    const isNamed = mode === Gateway ? node.Id === deviceId : holdsDevices;
    return [...(isNamed ? [node] : []), ...((holdsDevices && node.Children) || [])].map(nameOf);
  });
};

const searchModeFor = (deviceType: DeviceEnum, device?: DeviceTreeNode) => {
  const { Gateway, Installation, Subgateway } = DevicesAndInstallationWithoutAutomation;
  if (device) return deviceType === DeviceEnum.AUTOMATION ? Gateway : undefined;
  if (deviceType === DeviceEnum.SUB_GATEWAY) return Subgateway;
  return deviceType === DeviceEnum.AUTOMATION || deviceType === DeviceEnum.VIRTUAL_AUTOMATION
    ? Installation
    : undefined;
};

/** Of the tree's first level, the devices that are called as searched or have a child that is. */
export const checkFreeDevicesToAdd = ({
  deviceType,
  deviceTree,
  device,
  searched,
  deviceModels,
}: {
  deviceType: DeviceEnum;
  deviceTree: DeviceTreeNode[];
  device?: DeviceTreeNode;
  searched: string;
  deviceModels: DeviceModels;
}): { filteredNames: string[]; filteredDevices: DeviceTreeNode[] } => {
  const mode = searchModeFor(deviceType, device);
  if (!mode) return { filteredNames: [], filteredDevices: [] };

  const namesOf = (nodes: DeviceTreeNode[]) => extractDeviceName(nodes, mode, Object.values(deviceModels), device?.Id);
  const matches = (name = '') => name.toLowerCase().includes(searched.toLowerCase());
  return {
    filteredNames: namesOf(deviceTree),
    filteredDevices: deviceTree.filter(
      (node) => namesOf([node]).some(matches) || node.Children?.some(({ Name }) => matches(Name)),
    ),
  };
};
