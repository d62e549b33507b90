import type { Clock } from '../clock';
import type { Phone } from '../phone';
import { createWifiDevice, FACTORY_PASSWORD, type Identity, type WifiDeviceKind } from './wifiDevice';

type Site = { clock: Clock; phone: Phone };

const HYL_MODELS = [15, 18];

/** The device behind an access point in the phone's reach */
export const deviceAt = ({ networks }: Phone, ssid: string) => {
  const device = networks.find((network) => network.ssid === ssid)?.host?.device;
  if (!device) throw new Error(`No device has the access point ${ssid}`);
  return device;
};

const switchOn = (site: Site, kind: WifiDeviceKind, ssid: string, identity: Identity) => {
  const { networks } = site.phone;
  let network = networks.find((inReach) => inReach.ssid === ssid);
  if (!network) {
    network = { ssid, password: kind === 'hyl' ? undefined : FACTORY_PASSWORD, hasInternet: false };
    networks.push(network);
  }
  network.host ??= {};
  network.host.device ??= createWifiDevice(site, kind, identity, network);
  return network.host.device;
};

/** Brings the access point of a Wi-Fi gateway into the phone's reach. */
export const openAccessPoint = (site: Site, gateway: Identity & { modelId: number }) =>
  HYL_MODELS.includes(gateway.modelId)
    ? switchOn(site, 'hyl', `HYL_0x${gateway.serial.padStart(8, '0')}`, gateway)
    : switchOn(site, 'gateway', `QIRO_GWWIFI_${gateway.serial.slice(-4)}`, gateway);

/** The access points of the technician's two QIRO KEYs, and of two gateways that are unknown to every cloud */
export const seedAccessPoints = (site: Site) => {
  const identity = (keycode: string, serial: string) => ({ keycode, serial, firmwareVersion: '2.4.0' });
  switchOn(site, 'key', 'QIRO_KEY_1234', identity('KEY01234', '0A001234'));
  switchOn(site, 'key', 'QIRO_GEQ_0042', identity('GEQ00042', '0A000042'));
  switchOn(site, 'gateway', 'QIRO_GWWIFI_0815', identity('GWW00815', '0B000815'));
  switchOn(site, 'hyl', 'HYL_0x4711', identity('HYL04711', '00004711'));
};
