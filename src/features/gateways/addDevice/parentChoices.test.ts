/*
 * Checks listParentChoices on one small fixed installation. Each case overrides a few search
 * fields, has the resulting rows flattened into a single string, and compares it with the expected
 * text. In that text '(Hall) .Slave Shed' means that Hall is listed but disabled, Slave sits one
 * level below it, and Shed is a second top-level device.
 */
import type { DeviceTreeNode } from '../../../domain/records/installations';
import { listParentChoices, type ParentSearch } from './parentChoices';

/**
 * Keyed by model id. Model 2 has outputs but no localInputs, which is why Slave cannot take a
 * virtual automation, and it has no maxSubGateways either.
 */
const models = {
  1: { id: 1, categoryId: 1, maxAutomations: 1, maxSubGateways: 2, localInputs: 2, localOutputs: 2 },
  2: { id: 2, categoryId: 2, maxAutomations: 4, localOutputs: 2 },
  7: { id: 7, categoryId: 7 },
};

const node = (Id: number, Name: string, ModelId: number, ...Children: DeviceTreeNode[]) => ({
  Id,
  Name,
  ModelId,
  Children,
});

// The gateway has no room for another automation.
const HALL = node(1, 'Hall', 1, node(2, 'Gate', 7), node(3, 'Slave', 2, node(4, 'Barrier', 7)));
const SITE = { Id: 0, Children: [HALL, node(5, 'Shed', 1)] };
/**
 * Passes the online and configured check, so the cases that keep these statuses depend on room and
 * kind alone.
 */
const SOUND = { online: true, configured: 0 };

/** One text a row: a dot for each level, and brackets around a device that cannot be chosen. */
const rowsOf = (search: Partial<ParentSearch>) =>
  listParentChoices({
    tree: SITE,
    isInstallation: true,
    wanted: 'AUTOMATION',
    showAutomations: false,
    searched: '',
    models,
    statuses: { 1: SOUND, 3: SOUND, 5: SOUND },
    ...search,
  })
    .map(({ node: { Name }, level, disabled }) => '.'.repeat(level) + (disabled ? `(${Name})` : Name))
    .join(' ');

// Gate and Barrier have no status: they are either hidden or, in the UNKNOWN case, chosen without
// a status being looked up.
test.each<[string, Partial<ParentSearch>, string]>([
  ['an automation can be added only where there is room', {}, '(Hall) .Slave Shed'],
  ['a sub-gateway can be added only below gateways', { wanted: 'SUB_GATEWAY' }, 'Hall .(Slave) Shed'],
  ['a virtual automation needs inputs and outputs', { wanted: 'VIRTUAL_AUTOMATION' }, 'Hall .(Slave) Shed'],
  [
    'a parent must be online and configured',
    { statuses: { 3: { online: false, configured: 0 }, 5: { online: true, configured: 3 } } },
    '(Hall) .(Slave) (Shed)',
  ],
  [
    'any device can be chosen if no device type is wanted',
    { wanted: 'UNKNOWN', showAutomations: true, statuses: {} },
    'Hall .Gate .Slave ..Barrier Shed',
  ],
  ['a search finds the parents of a hidden automation', { searched: 'bARR' }, '(Hall) .Slave'],
  ['a search leaves out children that do not match', { searched: 'hall' }, '(Hall)'],
  ['the choices of one gateway include the gateway itself', { tree: HALL, isInstallation: false }, '(Hall) .Slave'],
])('%s', (_label, search, rows) => {
  expect(rowsOf(search)).toBe(rows);
});
