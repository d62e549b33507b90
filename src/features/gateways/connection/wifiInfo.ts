import { getDefaultPassword } from '../../../domain/accessPointPasswords';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { getGatewayPrefixByModelId, isHYLGateway } from '../../../domain/gateways/gatewayModels';
import type { GatewayQrData } from '../../../domain/gateways/qrLabel';
import type { GatewayInfo } from '../../../domain/records/devices';
import type { GwData } from '../../../domain/records/localLink';

/** How to join a gateway's own access point. The password must not be shown, logged or stored. */
export type GatewayWifiInfo = { ssid: string; password?: string; isOpen: boolean };

type Gateway = Pick<GatewayInfo, 'modelId' | 'serial'>;

/** The end of the name of the gateway's access point. */
export const getWifiNumberFromGatewaySerial = ({ modelId, serial = '' }: Gateway) =>
  isHYLGateway(modelId) ? `0x${serial}` : serial.slice(-4);

/** The access point as a scanned label names it; without a label, with the factory settings of the gateway's family. */
export const getWifiInfo = (gateway: Gateway, code?: GatewayQrData | string): GatewayWifiInfo => {
  if (typeof code === 'object') return { ssid: code.ws, password: code.wp, isOpen: false };

  const prefix = getGatewayPrefixByModelId(gateway.modelId);
  const ssid = `${prefix}${getWifiNumberFromGatewaySerial(gateway)}`;
  const credentials = getDefaultPassword(prefix);
  return credentials.type === 'open' ? { ssid, isOpen: true } : { ssid, password: credentials.password, isOpen: false };
};

/** What the operations of the local link need to know of the gateway. */
export const gwDataOf = ({ modelId = GatewayModelID.UNKNOWN, keycode, serial }: GatewayInfo): GwData => ({
  modelId,
  keycode,
  serialNumber: serial,
});
