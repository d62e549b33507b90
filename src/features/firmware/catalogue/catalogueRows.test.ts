/*
 * Checks how boards are grouped into kinds and how devices get their titles and icons, with a few
 * models that share the board name A on purpose.
 */
import type { DeviceModels } from '../../../domain/devices/modelCatalogue';
import { BVQDefines } from '../../../platform/boardServices';
import { devicesOf, kindsOf } from './catalogueRows';

const { SLIDING_GATE, BARRIER } = BVQDefines.AutomationClass;

/**
 * Integer keys are iterated in ascending order, so 200 is the first model of A and 203 the last.
 * The class 0 of model 200 counts as none.
 */
const MODELS = {
  23: { id: 23, productName: 'KEY gateway' },
  200: { id: 200, boardName: 'A', boardClass: 0 },
  201: { id: 201, boardName: 'A', boardClass: BARRIER, boardProductName: 'First A' },
  202: { id: 202, boardName: 'B', boardClass: SLIDING_GATE, productName: 'Gate B' },
  203: { id: 203, boardName: 'A', boardClass: SLIDING_GATE, boardProductName: 'Last A' },
  204: { id: 204, boardName: 'C', boardClass: BARRIER },
} as unknown as DeviceModels;

const categoryOf = (...names: string[]) => ({ name: 'any', devices: names.map((name) => ({ name, hwVersions: [] })) });

test('a board takes its kind from its first model with a board class, and is left out without one', () => {
  // A skips model 200 and takes BARRIER from 201, so it joins C. The groups follow the first board
  // of each kind, hence BARRIER before SLIDING_GATE.
  expect(kindsOf(categoryOf('C', 'B', 'unknown', 'A'), MODELS)).toEqual([
    { kind: 'BARRIER', icon: 'barrier', boardNames: ['C', 'A'] },
    { kind: 'SLIDING_GATE', icon: 'device-slidinggate', boardNames: ['B'] },
  ]);
});

test('a device is titled after its last model, or by its own name in capitals without a model', () => {
  const category = categoryOf('A', 'B', 'qirokeygw', 'qirokey');
  expect(devicesOf(category, MODELS).map(({ title, icon }) => [title, icon])).toEqual([
    ['Last A', 'device-slidinggate'],
    ['Gate B', 'device-slidinggate'],
    ['KEY gateway', 'qiro-key'],
    ['QIROKEY', 'qiro-key'],
  ]);
  // The third argument narrows the list to the named boards.
  expect(devicesOf(category, MODELS, ['B']).map(({ deviceName }) => deviceName)).toEqual(['B']);
});
