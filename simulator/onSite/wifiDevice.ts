import type { Clock } from '../clock';
import { createFaults } from '../cloud/faults';
import { releaseOf } from '../cloud/firmwareFiles';
import type { Network, Phone } from '../phone';
import { createTftpServer } from './tftpServer';

export const FACTORY_PASSWORD = '12345678';

/**
 * The identity of a device. For a gateway this is the cloud's own record, so that both show the same firmware version.
 */
export type Identity = { keycode: string; serial: string; firmwareVersion: string };

/** The technician's QIRO KEY, the same hardware built in as a gateway, or a gateway of the HYL family */
export type WifiDeviceKind = 'key' | 'gateway' | 'hyl';

export type Ethernet = { mode: 'static' | 'dhcp'; ip: string; mask: string; gw: string; dns: string };

/** The configuration sent over the HTTP interface. It takes effect at the next start. */
type Configuration = {
  accessPointPassword?: string;
  station?: { ssid: string; pwd: string };
  ethernet?: Ethernet;
  /** 1 for production, 0 for the test cloud, 2 for the development clouds */
  cloud: number;
};

/** The networks that every device can receive. The office has two access points. */
export const NETWORKS_ON_SITE = [
  { ssid: 'Office', rssi: -48, security: 'WPA2', password: 'office77' },
  { ssid: 'Guests', rssi: -63, security: 'OPEN', password: '' },
  { ssid: 'Office', rssi: -77, security: 'WPA2', password: 'office77' },
  { ssid: 'Neighbour', rssi: -86, security: 'WPA2', password: 'not-yours' },
];

/** A device with its own access point and an HTTP interface */
export const createWifiDevice = (
  { clock, phone }: { clock: Clock; phone: Phone },
  kind: WifiDeviceKind,
  identity: Identity,
  accessPoint: Network,
) => {
  const fromFactory = (): Configuration => ({
    accessPointPassword: kind === 'hyl' ? undefined : FACTORY_PASSWORD,
    cloud: 1,
  });
  const startListeners: (() => void)[] = [];

  /** The device only installs a complete file for its own kind and for the partition from which it is not running. */
  const installFirmware = (): void => {
    const arrived = device.tftp.files.at(-1);
    const release = arrived && releaseOf(arrived.content);
    const other = device.partition === 1 ? 2 : 1;
    if (release?.device !== (kind === 'key' ? 'qirokey' : 'qirokeygw') || release.file !== `image.${other}`) return;
    identity.firmwareVersion = release.version;
    device.partition = other;
  };

  const device = {
    kind,
    identity,
    accessPoint,
    configuration: fromFactory(),
    /** The partition from which the device is running */
    partition: 1 as 1 | 2,
    /** The faults of the next requests, by command: `faults.answerNextWith('sta_cfg', 500)` */
    faults: createFaults(clock),
    /** The commands that the device has carried out */
    commands: [] as string[],
    /** Receives new firmware. HYL gateways do not use it. */
    tftp: createTftpServer(),
    /** Calls the listener after each start of the device. */
    onStart: (listener: () => void) => void startListeners.push(listener),
    /** Whether the device can receive the configured network and has the right password */
    canJoinNetwork: () => {
      const { station } = device.configuration;
      return NETWORKS_ON_SITE.some(({ ssid, password }) => ssid === station?.ssid && password === station.pwd);
    },
    /** The phone loses the connection to the access point, which is available again at once. */
    reboot: () => {
      if (phone.ssid === accessPoint.ssid) phone.leave();
      installFirmware();
      accessPoint.password = device.configuration.accessPointPassword;
      for (const listener of startListeners) listener();
    },
    factoryReset: () => {
      device.configuration = fromFactory();
      device.reboot();
    },
  };
  return device;
};

export type WifiDevice = ReturnType<typeof createWifiDevice>;
