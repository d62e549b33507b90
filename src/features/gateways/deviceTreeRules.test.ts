/*
 * Checks the rules for where a new device fits and which devices a parent search finds. Small
 * trees built by `node` or `named` are run against one made-up model catalogue, whose limits and
 * terminals decide the expected answers. The installation cases for virtual automations bring
 * their own catalogue instead.
 */
import type { DeviceModels } from '../../domain/devices/modelCatalogue';
import { CategoryDevice, DeviceEnum, DevicesAndInstallationWithoutAutomation } from '../../domain/enumerations/devices';
import type { DeviceModelEntry } from '../../domain/records/devices';
import type { DeviceTreeNode, Installation } from '../../domain/records/installations';
import {
  canAddToDeviceTree,
  checkFreeDevicesToAdd,
  checkIfWeCanAddVirtualDevices,
  extractDeviceName,
} from './deviceTreeRules';

const { Gateway, SubGateway, Automation, Support } = CategoryDevice;

const GATEWAY = 1;
const SLAVE = 2;
const CLOSED_GATEWAY = 3;
const GATE = 4;
const SUPPORT = 5;
/**
 * Has no entry in `models`, to test a device whose model is unknown.
 */
const UNLISTED = 99;

/**
 * `CLOSED_GATEWAY` has no limits on purpose: missing limits count as 0 places. `SLAVE` is the only
 * model here with a terminal, its one output.
 */
const models = Object.fromEntries(
  (
    [
      { id: GATEWAY, categoryId: Gateway, maxAutomations: 2, maxSubGateways: 1 },
      { id: SLAVE, categoryId: SubGateway, maxAutomations: 1, maxSubGateways: 0, localInputs: 0, localOutputs: 1 },
      { id: CLOSED_GATEWAY, categoryId: Gateway },
      { id: GATE, categoryId: Automation },
      { id: SUPPORT, categoryId: Support },
    ] satisfies DeviceModelEntry[]
  ).map((model) => [model.id, model]),
) as DeviceModels;

let lastId = 0;
/**
 * Arguments are evaluated first, so children get lower ids than their parent: with `lastId` at 0,
 * `node(GATEWAY, node(GATE))` gives the gate 1 and the gateway 2.
 */
const node = (ModelId: number, ...Children: DeviceTreeNode[]): DeviceTreeNode => ({ Id: ++lastId, ModelId, Children });
/**
 * The root stands for an installation. Its model id 0 is not in the catalogue, so it has no places
 * itself and only the recursive search can find room.
 */
const site = (...gateways: DeviceTreeNode[]): DeviceTreeNode => ({ Id: 0, ModelId: 0, Children: gateways });

// `below` is the answer for the recursive search and defaults to `here`, so only rows where the
// two differ spell it out.
test.each([
  { of: 'a gateway with room for one more', tree: node(GATEWAY, node(GATE)), adds: Automation, here: true },
  { of: 'a full gateway', tree: node(GATEWAY, node(GATE), node(GATE)), adds: Automation, here: false },
  {
    of: 'a full gateway with a slave that has room',
    tree: node(GATEWAY, node(GATE), node(GATE), node(SLAVE)),
    adds: Automation,
    here: false,
    below: true,
  },
  {
    of: 'a gateway with devices that do not count',
    tree: node(GATEWAY, node(GATE), node(SUPPORT), node(UNLISTED)),
    adds: Automation,
    here: true,
  },
  { of: 'a gateway with its one slave', tree: node(GATEWAY, node(SLAVE)), adds: SubGateway, here: false },
  { of: 'a gateway whose model has no limits', tree: node(CLOSED_GATEWAY), adds: SubGateway, here: false },
  { of: 'a gateway whose model is not in the catalogue', tree: node(UNLISTED), adds: Automation, here: false },
  {
    of: 'an installation',
    tree: site(node(CLOSED_GATEWAY), node(GATEWAY)),
    adds: SubGateway,
    here: false,
    below: true,
  },
  { of: 'an installation, for a gateway', tree: site(node(GATEWAY)), adds: Gateway, here: false },
])('a device of category $adds can be added to $of: $here', ({ tree, adds, here, below = here }) => {
  expect(canAddToDeviceTree(tree, models, adds)).toBe(here);
  // The full gateway holds 2 of 2 automations, so `here` is false; its slave holds 0 of 1, which
  // makes `below` true.
  expect(canAddToDeviceTree(tree, models, adds, true)).toBe(below);
});

describe('a virtual automation', () => {
  // Each row gives the single model its own inputs and outputs, so the cases do not depend on the
  // shared catalogue.
  const installation = (model: Partial<DeviceModelEntry>, isLocal?: boolean) => ({
    models: { [GATEWAY]: { id: GATEWAY, ...model } },
    selectedInstallation: { id: 1, name: '', isLocal, devices: [{ id: 1, modelId: GATEWAY }] } as Installation,
  });
  const device = (selectedDevice: DeviceTreeNode) => ({ models, selectedDevice });

  // The two paths count differently. An installation with 0 inputs and 2 outputs stops at the 0
  // and is refused, while a slave with 0 inputs and 1 output adds up to 1 and is accepted. For a
  // device only its direct children are looked at, hence the refused grandchild.
  test.each([
    { place: 'an installation with inputs', asked: installation({ localInputs: 2 }), fits: true },
    { place: 'a local installation', asked: installation({ localInputs: 2 }, true), fits: false },
    { place: 'an installation with outputs only', asked: installation({ localOutputs: 2 }), fits: true },
    { place: 'an installation with 0 inputs', asked: installation({ localInputs: 0, localOutputs: 2 }), fits: false },
    { place: 'no installation', asked: { models }, fits: false },
    { place: 'a device with an output', asked: device(node(SLAVE)), fits: true },
    { place: 'a device whose child has an output', asked: device(node(GATEWAY, node(SLAVE))), fits: true },
    {
      place: 'a device whose grandchild has an output',
      asked: device(node(GATEWAY, node(GATE, node(SLAVE)))),
      fits: false,
    },
    { place: 'a device of an unknown model', asked: device(node(UNLISTED, node(SLAVE))), fits: false },
  ])('can be added to $place: $fits', ({ asked, fits }) => {
    expect(checkIfWeCanAddVirtualDevices(asked)).toBe(fits);
  });
});

describe('the search for a parent', () => {
  const named = (Id: number, Name: string, ModelId: number, ...Children: DeviceTreeNode[]) => ({
    Id,
    Name,
    ModelId,
    Children,
  });
  // Covers three kinds of top-level node: a gateway with a nested slave, an automation that has a
  // child, and a node of unknown model. `Hatch` lies on the third level, which the search does not
  // reach.
  const tree = [
    named(1, 'Yard', GATEWAY, named(11, 'Barrier', GATE), named(12, 'Shed', SLAVE, named(121, 'Hatch', GATE))),
    named(2, 'Old gate', GATE, named(21, 'Lamp', GATE)),
    named(3, 'Hall', UNLISTED),
  ];
  const { Installation: ALL, Gateway: ONE, Subgateway: FIRST_LEVEL } = DevicesAndInstallationWithoutAutomation;

  // With device 2, `Barrier` and `Shed` are listed because children of any top-level gateway are,
  // but `Yard` is not, since only the node with that id adds its own name. `Lamp` is missing
  // because its parent is no gateway.
  test.each([
    { mode: FIRST_LEVEL, names: ['Yard', 'Old gate', 'Hall'] },
    { mode: ALL, names: ['Yard', 'Barrier', 'Shed'] },
    { mode: ONE, deviceId: 2, names: ['Barrier', 'Shed', 'Old gate'] },
    { mode: ONE, names: [] },
  ])('searches the names $names in the mode "$mode"', ({ mode, deviceId, names }) => {
    expect(extractDeviceName(tree, mode, Object.values(models), deviceId)).toEqual(names);
    expect(extractDeviceName(undefined, mode, Object.values(models), deviceId)).toEqual([]);
  });

  // Renamed because `GATEWAY` is already the model id above.
  const { AUTOMATION, GATEWAY: A_GATEWAY, SUB_GATEWAY, VIRTUAL_AUTOMATION } = DeviceEnum;

  // "lamp" finds device 2 through its child, although this mode lists top-level names only. With a
  // device given, a search is made for an automation alone, so the sub-gateway row finds nothing.
  test.each([
    { deviceType: SUB_GATEWAY, searched: 'YARD', found: [1] },
    { deviceType: SUB_GATEWAY, searched: 'lamp', found: [2] },
    { deviceType: AUTOMATION, searched: 'barr', found: [1] },
    { deviceType: VIRTUAL_AUTOMATION, searched: 'hatch', found: [] },
    { deviceType: VIRTUAL_AUTOMATION, searched: '', found: [1, 2] },
    { deviceType: AUTOMATION, device: tree[1], searched: 'old', found: [2] },
    { deviceType: SUB_GATEWAY, device: tree[0], searched: '', found: [] },
    { deviceType: A_GATEWAY, searched: '', found: [] },
  ])('for a new $deviceType finds the devices $found for "$searched"', ({ found, ...search }) => {
    const { filteredDevices } = checkFreeDevicesToAdd({ ...search, deviceTree: tree, deviceModels: models });
    expect(filteredDevices.map(({ Id }) => Id)).toEqual(found);
  });
});
