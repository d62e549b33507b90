import { GatewayModelID } from '../enumerations/devices';
import { getCorrectedSignalGateway } from './gatewayModels';

test.each([
  { modelId: GatewayModelID.DWAX001, signal: 31, percent: 100 },
  { modelId: GatewayModelID.GATEWAY_4G_RADIO, signal: 16, percent: 52 },
  { modelId: GatewayModelID.QIROKEY_GATEWAY, signal: 16, percent: 16 },
])('a signal of $signal of model $modelId is $percent percent', ({ modelId, signal, percent }) => {
  expect(getCorrectedSignalGateway(signal, modelId)).toBe(percent);
});
