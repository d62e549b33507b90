/*
 * Checks that a model's kind follows from its category in the catalogue, with the model number
 * itself as a second source, and which records count as a master gateway.
 */
import { DeviceEnum } from '../enumerations/devices';
import { getDeviceEnumFromModelId, isGatewayMaster } from './deviceKinds';

/**
 * Model 60 is in the catalogue, but its category belongs to none of the known kinds.
 */
const models = { 23: { id: 23, categoryId: 1 }, 59: { id: 59, categoryId: 8 }, 60: { id: 60, categoryId: 6 } };

test.each([
  { modelId: 23, kind: DeviceEnum.GATEWAY },
  { modelId: 59, kind: DeviceEnum.AUTOMATION },
  { modelId: 60, kind: DeviceEnum.UNKNOWN },
  // Virtual devices are not in the catalogue.
  { modelId: 26, kind: DeviceEnum.VIRTUAL_AUTOMATION },
  { modelId: 999, kind: DeviceEnum.UNKNOWN },
  { modelId: undefined, kind: DeviceEnum.UNKNOWN },
])('model $modelId is of kind $kind', ({ modelId, kind }) => {
  expect(getDeviceEnumFromModelId(models, modelId)).toBe(kind);
});

test('a record without a `parentId` is no master gateway', () => {
  expect(isGatewayMaster({ rootId: null, parentId: null })).toBe(true);
  // A missing property is undefined, which is not `=== null`.
  expect(isGatewayMaster({ rootId: null })).toBe(false);
});
