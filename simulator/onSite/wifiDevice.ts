import type { Clock } from '../clock';
import { createFaults } from '../cloud/faults';
import { releaseOf } from '../cloud/firmwareFiles';
import type { Network, Phone } from '../phone';
import { createTftpServer } from './tftpServer';

export const FACTORY_PASSWORD = '12345678';

/** Who a device is. For a gateway this is the cloud's own record, so that both show the same firmware. */
export type Identity = { keycode: string; serial: string; firmwareVersion: string };

/** The technician's QIRO KEY, the same hardware built in as a gateway, or a gateway of the HYL family */
export type WifiDeviceKind = 'key' | 'gateway' | 'hyl';

export type Ethernet = { mode: 'static' | 'dhcp'; ip: string; mask: string; gw: string; dns: string };

/** What a device was told over its HTTP interface. It acts on it when it starts again. */
type Configuration = {
  accessPointPassword?: string;
  station?: { ssid: string; pwd: string };
  ethernet?: Ethernet;
  /** 1 for production, 0 for the test cloud, 2 for those of development */
  cloud: number;
};

/** The networks that every device hears. The office has two access points. */
export const NETWORKS_ON_SITE = [
  { ssid: 'Office', rssi: -48, security: 'WPA2', password: 'office77' },
  { ssid: 'Guests', rssi: -63, security: 'OPEN', password: '' },
  { ssid: 'Office', rssi: -77, security: 'WPA2', password: 'office77' },
  { ssid: 'Neighbour', rssi: -86, security: 'WPA2', password: 'not-yours' },
];

/** A device with an HTTP interface behind its own access point. */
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

  /** Only a whole file that is built for this device and for the partition that it is not running from */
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
    /** The one that it runs from */
    partition: 1 as 1 | 2,
    /** What goes wrong with a request, named by its command: `faults.answerNextWith('sta_cfg', 500)` */
    faults: createFaults(clock),
    /** The commands that it has carried out */
    commands: [] as string[],
    /** Takes new firmware, except in an HYL gateway. */
    tftp: createTftpServer(),
    /** Is told each time that the device has started again. */
    onStart: (listener: () => void) => void startListeners.push(listener),
    /** Whether it was told a network that it hears, with the right password */
    canJoinNetwork: () => {
      const { station } = device.configuration;
      return NETWORKS_ON_SITE.some(({ ssid, password }) => ssid === station?.ssid && password === station.pwd);
    },
    /** The phone loses the access point, which is back at once. */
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
