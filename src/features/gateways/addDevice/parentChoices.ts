/*
 * Turns a device tree into the flat, indented rows from which a parent for a new device is picked.
 * The tree is walked depth first: the search text and showAutomations decide which nodes become
 * rows, and a separate check on status, parent kind and free room decides whether a row is
 * disabled. Unsuitable devices therefore stay visible, so the user still sees where the suitable
 * ones belong.
 */
import { getDeviceEnumFromModelId } from '../../../domain/devices/deviceKinds';
import { configurationDone } from '../../../domain/devices/deviceStates';
import { type DeviceModels, getDeviceModelByModelId } from '../../../domain/devices/modelCatalogue';
import { CategoryDevice, DeviceEnum } from '../../../domain/enumerations/devices';
import type { DeviceStatus } from '../../../domain/records/devices';
import type { DeviceTreeNode } from '../../../domain/records/installations';
import { canAddToDeviceTree } from '../deviceTreeRules';

type ParentChoice = { node: DeviceTreeNode; level: number; disabled: boolean };

export type ParentSearch = {
  /** The root of an installation's device tree, or a single device with its children */
  tree: DeviceTreeNode;
  isInstallation?: boolean;
  wanted: DeviceEnum;
  showAutomations: boolean;
  searched: string;
  models: DeviceModels;
  statuses: Partial<Record<number, Pick<DeviceStatus, 'online' | 'configured'>>>;
};

/**
 * Kinds without a limit here, such as a gateway, count as having room. A virtual automation is
 * judged by the model's terminals instead of the tree: 2 outputs with no localInputs gives 0
 * inputs, so the answer is false. An unknown model fails the same way.
 */
const hasRoom = (node: DeviceTreeNode, wanted: DeviceEnum, models: DeviceModels) => {
  if (wanted === DeviceEnum.SUB_GATEWAY) return canAddToDeviceTree(node, models, CategoryDevice.SubGateway);
  if (wanted === DeviceEnum.AUTOMATION) return canAddToDeviceTree(node, models, CategoryDevice.Automation);
  if (wanted !== DeviceEnum.VIRTUAL_AUTOMATION) return true;
  const { localInputs = 0, localOutputs = 0 } = getDeviceModelByModelId(models, node.ModelId) ?? {};
  return localInputs > 0 && localOutputs > 0;
};

/** `context` is the kind of the parent row. */
const canBeChosen = (node: DeviceTreeNode, context: DeviceEnum, { wanted, models, statuses }: ParentSearch) => {
  // Must come before the status check, because a search for any device also lists devices that
  // have no status.
  if (wanted === DeviceEnum.UNKNOWN) return true;
  const status = statuses[node.Id];
  if (!status?.online || !configurationDone(status.configured)) return false;

  // Top-level rows of an installation have the context UNKNOWN. A single device passed as the tree
  // is its own context, so a lone sub-gateway lands in the SUB_GATEWAY case and can only take an
  // automation.
  switch (context) {
    case DeviceEnum.UNKNOWN:
    case DeviceEnum.GATEWAY:
      return hasRoom(node, wanted, models);
    case DeviceEnum.SUB_GATEWAY:
      return wanted === DeviceEnum.AUTOMATION && hasRoom(node, wanted, models);
    default:
      return context !== DeviceEnum.AUTOMATION;
  }
};

/** The rows of the tree drawer, each device followed by its children. */
export const listParentChoices = (search: ParentSearch) => {
  const { tree, isInstallation, showAutomations, models } = search;
  const searched = search.searched.toLowerCase();
  const kindOf = (node: DeviceTreeNode) => getDeviceEnumFromModelId(models, node.ModelId);
  // Looks through all descendants, including automations that are hidden later, so 'bARR' keeps
  // Slave because of Barrier. An empty search matches every node.
  const matches = ({ Name = '', Children = [] }: DeviceTreeNode): boolean =>
    Name.toLowerCase().includes(searched) || Children.some(matches);

  const rowsOf = (nodes: DeviceTreeNode[], context: DeviceEnum, level: number): ParentChoice[] =>
    nodes.filter(matches).flatMap((node) => {
      // Dropping an automation also drops whatever is below it.
      const children = node.Children?.filter((child) => showAutomations || kindOf(child) !== DeviceEnum.AUTOMATION);
      return [
        { node, level, disabled: !canBeChosen(node, context, search) },
        ...rowsOf(children ?? [], kindOf(node), level + 1),
      ];
    });

  // Only a missing list ends here; a single device with an empty Children list can still give its
  // own row.
  if (!tree.Children) return [];
  return isInstallation ? rowsOf(tree.Children, DeviceEnum.UNKNOWN, 0) : rowsOf([tree], kindOf(tree), 0);
};
