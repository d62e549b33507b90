import { getDefaultPassword } from '../../../domain/accessPointPasswords';
import { GatewayModelID } from '../../../domain/enumerations/devices';
import { getGatewayPrefixByModelId, isHYLGateway } from '../../../domain/gateways/gatewayModels';
import type { GatewayQrData } from '../../../domain/gateways/qrLabel';
import type { GatewayInfo } from '../../../domain/records/devices';
import type { GwData } from '../../../domain/records/localLink';

/** How to join a gateway's own access point. The password must not be shown, logged or stored. */
export type GatewayWifiInfo = { ssid: string; password?: string; isOpen: boolean };

type Gateway = Pick<GatewayInfo, 'modelId' | 'serial'>;

/** How the name of the gateway's access point ends. */
export const getWifiNumberFromGatewaySerial = ({ modelId, serial = '' }: Gateway) =>
  isHYLGateway(modelId) ? `0x${serial}` : serial.slice(-4);

/** What a scanned label says; without one, what the gateway's family leaves the factory with. */
export const getWifiInfo = (gateway: Gateway, code?: GatewayQrData | string): GatewayWifiInfo => {
  if (typeof code === 'object') return { ssid: code.ws, password: code.wp, isOpen: false };

  const prefix = getGatewayPrefixByModelId(gateway.modelId);
  const ssid = `${prefix}${getWifiNumberFromGatewaySerial(gateway)}`;
  const credentials = getDefaultPassword(prefix);
  return credentials.type === 'open' ? { ssid, isOpen: true } : { ssid, password: credentials.password, isOpen: false };
};

/** How the operations of the local link are told which gateway they speak to. */
export const gwDataOf = ({ modelId = GatewayModelID.UNKNOWN, keycode, serial }: GatewayInfo): GwData => ({
  modelId,
  keycode,
  serialNumber: serial,
});
