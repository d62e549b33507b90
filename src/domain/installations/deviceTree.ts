import type { DeviceTreeNode, SiteDevice } from '../records/installations';

// An installation holds its devices as a tree and as a flat list. Each function here gives a new tree or list and leaves
// the one it was given as it is.

export const parseDeviceTreeToDevices = (node: DeviceTreeNode): SiteDevice => ({
  id: node.Id,
  name: node.Name,
  description: node.Description,
  parentId: node.ParentId ?? null,
  rootId: node.SiteId ?? null,
  siteId: node.SiteId ?? null,
  modelId: node.ModelId,
  modelName: node.ModelName,
  modelDescription: '',
  categoryId: node.CategoryId ?? 0,
  keyCode: node.KeyCode,
  mappedId: node.MappedId,
  iconName: '',
  ownerId: node.OwnerId,
  firstName: '',
  lastName: '',
  registryId: 0,
  remotesMax: 0,
  engagements: 0,
  manageDevice: '',
  createdAt: '',
  updatedAt: '',
  automationBoardId: node.automationBoardId,
  automationClass: node.automationClass,
  bvqAddress: node.bvqAddress,
  connectedAutomations: node.connectedAutomations,
});

export const parseDeviceToDeviceTree = (device: SiteDevice): DeviceTreeNode => ({
  Id: device.id,
  Name: device.name,
  Description: device.description,
  SiteId: device.siteId,
  ModelId: device.modelId,
  ParentId: device.parentId ?? undefined,
  CategoryId: device.categoryId,
  KeyCode: device.keyCode,
  MappedId: device.mappedId,
  ModelName: device.modelName,
  OwnerId: device.ownerId,
  IconName: device.iconName ?? '',
  bvqAddress: device.bvqAddress,
  automationClass: device.automationClass,
  automationBoardId: device.automationBoardId,
  Children: [],
});

/** The root of a tree that was made on the phone. */
const EMPTY_TREE: DeviceTreeNode = {
  Id: 0,
  Name: '',
  Description: '',
  SiteId: 0,
  ModelId: 0,
  KeyCode: '',
  MappedId: 0,
  ModelName: '',
  OwnerId: 0,
  IconName: '',
  Children: [],
};

const addChildren = (node: DeviceTreeNode, ...added: DeviceTreeNode[]): DeviceTreeNode => ({
  ...node,
  Children: [...(node.Children ?? []), ...added],
});

export const addToRoot = (tree: DeviceTreeNode | undefined, ...nodes: DeviceTreeNode[]) =>
  addChildren({ ...EMPTY_TREE, ...tree }, ...nodes);

export const findByIdInDeviceTree = (node: DeviceTreeNode, id?: number | null): DeviceTreeNode | undefined => {
  if (node.Id === id) return node;
  for (const child of node.Children ?? []) {
    const found = findByIdInDeviceTree(child, id);
    if (found) return found;
  }
  return undefined;
};

/** The identifiers of a device and of its children. */
export const findAllIdsInDeviceTree = (node: DeviceTreeNode, id: number): number[] => [
  ...(node.Id === id || node.ParentId === id ? [node.Id] : []),
  ...(node.Children ?? []).flatMap((child) => findAllIdsInDeviceTree(child, id)),
];

/** Places the node below its parent. Without that parent in the tree, the device is only in the flat list. */
export const addADeviceToDeviceTree = (node: DeviceTreeNode, tree?: DeviceTreeNode): DeviceTreeNode => {
  if (!tree) return addToRoot(undefined, node);
  const parent = findByIdInDeviceTree(tree, node.ParentId);
  const addBelow = (held: DeviceTreeNode): DeviceTreeNode =>
    held === parent ? addChildren(held, node) : { ...held, Children: held.Children?.map(addBelow) };
  return parent ? addBelow(tree) : tree;
};

export const addADeviceToDevices = (device: SiteDevice, devices: SiteDevice[] = []) => [...devices, device];

// A gateway, a sub-gateway, an automation: nothing deeper is updated.
const DEEPEST_LEVEL = 3;

export const updateDeviceInDeviceTree = (node: DeviceTreeNode, tree?: DeviceTreeNode): DeviceTreeNode => {
  const updateBelow = (parent: DeviceTreeNode, level: number): DeviceTreeNode => ({
    ...parent,
    Children: parent.Children?.map((child) => {
      // The `ParentId` of a device directly below the root may be the installation, which is no node of the tree.
      if (child.Id === node.Id && (level === 1 || parent.Id === node.ParentId))
        return { ...child, ...node, Children: child.Children, connectedAutomations: child.connectedAutomations };
      return level < DEEPEST_LEVEL ? updateBelow(child, level + 1) : child;
    }),
  });
  return tree ? updateBelow(tree, 1) : node;
};

export const updateDeviceInInstallation = (device: SiteDevice, devices?: SiteDevice[]) =>
  devices?.map((held) => (held.id === device.id ? { ...held, ...device } : held)) ?? [device];

/** Removes every node with that `Id`, and what lies below it. */
export const removeDeviceFromDeviceTree = (id: number, tree: DeviceTreeNode = EMPTY_TREE): DeviceTreeNode => ({
  ...tree,
  Children: tree.Children?.filter((child) => child.Id !== id).map((child) => removeDeviceFromDeviceTree(id, child)),
});
