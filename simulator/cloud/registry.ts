import type { AccountId, Device, Site } from '../equipment';
import { GatewayModelID } from '../wire/devices';

/** A gateway or slave module that can still be added to a site, or that belongs to somebody unknown */
export type RegisteredGateway = Pick<
  Device,
  'keycode' | 'serial' | 'modelId' | 'firmwareVersion' | 'lteFirmwareVersion' | 'isOnline'
> & { isOwnedElsewhere?: boolean };

const { GATEWAY_4G_RADIO, GATEWAY_4G_STANDALONE, VYKAC, VYKAC_US } = GatewayModelID;
const WITH_LTE_MODEM: GatewayModelID[] = [GATEWAY_4G_RADIO, GATEWAY_4G_STANDALONE, VYKAC, VYKAC_US];

/** One keycode for each outcome of adding a gateway. Devices that are already on a site are not listed here. */
export const seedRegistry = (): { registry: RegisteredGateway[] } => ({
  registry: (
    [
      ['VYKAFREE00000000', GatewayModelID.VYKAC, '1.9.6', true, false],
      ['VYKADARK00000000', GatewayModelID.VYKAC, '1.9.6', false, false],
      ['VYKA019300000000', GatewayModelID.VYKAC, '1.9.3', true, true],
      ['VYKA019400000000', GatewayModelID.VYKAC, '1.9.4', true, true],
      ['VYKANOFW00000000', GatewayModelID.VYKAC, '', false, true],
      ['VYKAUS0100000000', GatewayModelID.VYKAC_US, '1.9.3', true, true],
      ['HYL0000100000000', GatewayModelID.HYL, '2.4.0', false, false],
      ['QKEYGW0100000000', GatewayModelID.QIROKEY_GATEWAY, '2.4.0', false, false],
      ['GSM0000100000000', GatewayModelID.DWAX001, '2.4.0', true, false],
      ['ETH0000100000000', GatewayModelID.PYXE001, '2.4.0', true, false],
      ['LTE0000100000000', GatewayModelID.GATEWAY_4G_RADIO, '2.4.0', true, false],
      ['ETHTAKEN00000000', GatewayModelID.PYXE001, '2.4.0', true, true],
      ['SLAVE00100000000', GatewayModelID.PUNQ001, '2.4.0', true, false],
    ] as const
  ).map(([keycode, modelId, firmwareVersion, isOnline, isOwnedElsewhere], index) => ({
    keycode,
    serial: String(20501 + index),
    modelId,
    firmwareVersion,
    lteFirmwareVersion: WITH_LTE_MODEM.includes(modelId) ? '11.2.0' : undefined,
    isOnline,
    isOwnedElsewhere,
  })),
});

type Known = { registry: RegisteredGateway[]; devices: Device[]; sites: Site[] };

/**
 * What the registry knows about a keycode, if anything. A device on a site belongs to the site's owner. Once the device
 * is deleted there, its keycode is free again.
 */
export const findInRegistry = ({ registry, devices, sites }: Known, keycode: string) => {
  const claimed = devices.find((device) => device.keycode === keycode);
  const gateway = claimed ?? registry.find((registered) => registered.keycode === keycode);
  if (!gateway) return undefined;
  const ownerId: AccountId | undefined = sites.find(({ id }) => id === claimed?.siteId)?.ownerId;
  return {
    ...gateway,
    ownerId,
    hasOwner: Boolean(claimed || ('isOwnedElsewhere' in gateway && gateway.isOwnedElsewhere)),
  };
};
