import type { Clock } from '../clock';
import type { Cloud } from '../cloud/cloud';
import type { RegisteredGateway } from '../cloud/registry';
import type { Phone } from '../phone';
import { GatewayModelID } from '../wire/devices';
import { openAccessPoint } from './accessPoints';
import { FACTORY_PASSWORD, NETWORKS_ON_SITE } from './wifiDevice';

type Site = { clock: Clock; phone: Phone; clouds: Record<'prod' | 'test' | 'dev' | 'dev2', Cloud> };

const WIFI_MODELS: number[] = [GatewayModelID.HYL, GatewayModelID.HYLDOVR7, GatewayModelID.QIROKEY_GATEWAY];
const TIME_TO_COME_ONLINE = 4000;

/** The clouds by the number in the gateway's configuration */
const CLOUDS = [['test'], ['prod'], ['dev', 'dev2']] as const;

/** The text of the QR code on a gateway. Only gateways with a protected access point include its name and password. */
export const labelOf = ({ modelId, keycode, serial }: Pick<RegisteredGateway, 'modelId' | 'keycode' | 'serial'>) =>
  [
    `mi:${modelId}`,
    `kc:${keycode}`,
    ...(modelId === GatewayModelID.QIROKEY_GATEWAY
      ? [`ws:QIRO_GWWIFI_${serial.slice(-4)}`, `wp:${FACTORY_PASSWORD}`]
      : []),
  ].join('\r\n');

/**
 * Opens a Wi-Fi gateway's access point. After each start the gateway is offline at first. Some seconds later it comes
 * online in the configured cloud, if it has a cable or the right password of a network.
 */
export const switchOnGateway = (site: Site, gateway: RegisteredGateway) => {
  const device = openAccessPoint(site, gateway);
  const [office] = NETWORKS_ON_SITE;
  if (gateway.isOnline) device.configuration.station = { ssid: office.ssid, pwd: office.password };

  const setOnline = ({ devices, registry }: Cloud, isOnline: boolean) => {
    for (const known of [...devices, ...registry]) if (known.keycode === gateway.keycode) known.isOnline = isOnline;
  };

  let callOff: (() => void) | undefined;
  // Adding a gateway to a site copies the registry's entry, so a firmware update on site must change the copy too.
  let { partition } = device;
  const tellOfNewFirmware = ({ devices }: Cloud) => {
    for (const known of devices) if (known.keycode === gateway.keycode) known.firmwareVersion = gateway.firmwareVersion;
  };
  device.onStart(() => {
    if (device.partition !== partition) tellOfNewFirmware(site.clouds.prod);
    partition = device.partition;
    callOff?.();
    for (const cloud of Object.values(site.clouds)) setOnline(cloud, false);
    if (!device.configuration.ethernet && !device.canJoinNetwork()) return;
    callOff = site.clock.after(TIME_TO_COME_ONLINE, () => {
      for (const name of CLOUDS[device.configuration.cloud] ?? []) setOnline(site.clouds[name], true);
    });
  });
  return device;
};

/** Switches on the Wi-Fi gateways on the sites and those that are still in their boxes. */
export const switchOnWifiGateways = (site: Site, gateways: RegisteredGateway[]) => {
  for (const gateway of gateways) if (WIFI_MODELS.includes(gateway.modelId)) switchOnGateway(site, gateway);
};
