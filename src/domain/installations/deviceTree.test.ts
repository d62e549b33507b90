import type { DeviceTreeNode } from '../records/installations';
import {
  addADeviceToDeviceTree,
  findAllIdsInDeviceTree,
  findByIdInDeviceTree,
  parseDeviceToDeviceTree,
  removeDeviceFromDeviceTree,
  updateDeviceInDeviceTree,
} from './deviceTree';

const node = (Id: number, ParentId: number, Children: DeviceTreeNode[] = []): DeviceTreeNode => ({
  Id,
  ParentId,
  IconName: 'bulb',
  Children,
});

// 1 is a gateway with an automation 2 and a sub-gateway 3, which has an automation 4 with something below it.
const tree = node(100, 0, [node(1, 100, [node(2, 1), node(3, 1, [node(4, 3, [node(5, 4)])])])]);

/** The tree as text: each node with its children in brackets. */
const outline = ({ Id, Children = [] }: DeviceTreeNode): string =>
  Children.length ? `${Id}(${Children.map(outline).join(' ')})` : `${Id}`;

test.each([
  { label: 'below a device', parentId: 3, result: '100(1(2 3(4(5) 9)))' },
  { label: 'below the root', parentId: 100, result: '100(1(2 3(4(5))) 9)' },
  { label: 'nowhere when its parent is not there', parentId: 77, result: '100(1(2 3(4(5))))' },
])('a device is added $label', ({ parentId, result }) => {
  expect(outline(addADeviceToDeviceTree(node(9, parentId), tree))).toBe(result);
  expect(outline(tree)).toBe('100(1(2 3(4(5))))');
});

test('the first device creates the tree', () => {
  expect(outline(addADeviceToDeviceTree(node(9, 7)))).toBe('0(9)');
});

test.each([
  { id: 4, parentId: 3, name: 'New' },
  // Below the deepest level that is updated
  { id: 5, parentId: 4, name: undefined },
])('after an update device $id is called $name', ({ id, parentId, name }) => {
  const updated = updateDeviceInDeviceTree(parseDeviceToDeviceTree({ id, parentId, name: 'New' }), tree);
  expect(findByIdInDeviceTree(updated, id)?.Name).toBe(name);
  expect(outline(updated)).toBe(outline(tree));
});

test('an update removes the missing fields of a device, but not its connected automations', () => {
  const connectedAutomations = [{ id: 8, bvqItemId: 1 }];
  const held = node(100, 0, [{ ...node(1, 100), bvqAddress: 2, connectedAutomations }]);
  const updated = updateDeviceInDeviceTree(parseDeviceToDeviceTree({ id: 1, parentId: 100 }), held);
  expect(updated.Children?.[0]).toMatchObject({ IconName: '', bvqAddress: undefined, connectedAutomations });
});

test('a device is removed wherever it is, with all below it', () => {
  const twice = node(100, 0, [node(1, 100, [node(7, 1, [node(8, 7)]), node(2, 1)]), node(7, 100)]);
  expect(outline(removeDeviceFromDeviceTree(7, twice))).toBe('100(1(2))');
});

test('the devices of a gateway are those directly below it', () => {
  expect(findAllIdsInDeviceTree(tree, 1)).toEqual([1, 2, 3]);
});
