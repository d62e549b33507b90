import { checkIfDeviceIsGatewayOrSubGateway } from '../../domain/devices/deviceKinds';
import { type DeviceModels, getDeviceModelByModelId } from '../../domain/devices/modelCatalogue';
import { CategoryDevice, DeviceEnum, DevicesAndInstallationWithoutAutomation } from '../../domain/enumerations/devices';
import type { DeviceModelEntry } from '../../domain/records/devices';
import type { DeviceTreeNode, Installation } from '../../domain/records/installations';

// The model catalogue says how many children of which kind a device may have.

const placesFor = (category: CategoryDevice, model?: DeviceModelEntry) => {
  if (category === CategoryDevice.Automation) return model?.maxAutomations ?? 0;
  if (category === CategoryDevice.SubGateway) return model?.maxSubGateways ?? 0;
  return 0;
};

/** Whether the device, or with `recursive` any device below it too, has room for one more of the category. */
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

/** Checks `selectedDevice` and its children, or without it the whole installation. */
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
      // With `??`, a model with `localInputs: 0` does not count here, even if it has outputs.
      return model?.localInputs ?? model?.localOutputs;
    });

  const model = getDeviceModelByModelId(models, selectedDevice.ModelId);
  return !!model && (hasTerminals(model) || canChildrenOfDeviceHaveVirtualAutomation(models, selectedDevice));
};

const nameOf = ({ Name = '' }: DeviceTreeNode) => Name;

/** The names of the nodes and their children that a search for a new device's parent looks through. */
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

/** The devices on the tree's top level that match the search themselves or have a matching child. */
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
