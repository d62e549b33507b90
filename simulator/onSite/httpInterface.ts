/*
 * Plays the HTTP interface of the device that the phone currently reaches. A request first has to
 * match that device's scheme and address, then its rule for the token, and then a command in a
 * table keyed by method, path and command name. Commands read or change the device's state, and
 * what they return becomes the JSON answer. Failures thrown on the way end in one handler, which
 * reports them as complaints and answers with status 400.
 */
import type { HttpBindings } from '@hono/node-server';
import { RESPONSE_ALREADY_SENT } from '@hono/node-server/utils/response';
import { type Context, Hono } from 'hono';
import { z } from 'zod';
import { Complaint, readBody, readQuery } from '../cloud/answers';
import type { Phone } from '../phone';
import { tokenOf } from './hylToken';
import { NETWORKS_ON_SITE, type WifiDevice } from './wifiDevice';

const PRODUCTS = { key: 'QIRO KEY', gateway: 'QIRO KEY GATEWAY', hyl: 'HYL' };

const addressOf = ({ kind }: WifiDevice) => (kind === 'hyl' ? '192.168.9.1' : '192.168.1.10');
const schemeOf = ({ kind }: WifiDevice) => (kind === 'hyl' ? 'https' : 'http');

/**
 * Builds six pairs of digits from 02, the radio's two digits and the last eight digits of the
 * serial number, padded with zeros. Serial 123456 with radio A0 gives 02:A0:00:12:34:56. The
 * lookahead keeps a colon from following the last pair.
 */
const macOf = ({ identity }: WifiDevice, radio: string) =>
  `02${radio}${identity.serial.padStart(8, '0').slice(-8)}`.replace(/..(?!$)/g, '$&:');

const info = (device: WifiDevice) => ({
  Version: {
    fw_version: device.identity.firmwareVersion,
    partition: device.partition,
    update_sts: 0,
    kcode: device.identity.keycode,
    radioSN: device.identity.serial,
    'MAC AP': macOf(device, 'A0'),
    'MAC STA': macOf(device, 'A1'),
    'MAC BLE': macOf(device, 'A2'),
  },
  Device: { manufacturer: 'QIRO', product: PRODUCTS[device.kind], ssid: device.accessPoint.ssid },
});

const wifi = (device: WifiDevice) => {
  // Settings that were never made appear as empty texts, so the answer has the same fields before
  // and after the setup.
  const { station, accessPointPassword = '' } = device.configuration;
  const address = addressOf(device);
  return {
    Response: {
      Station: { Connect_Station: { ssid: station?.ssid ?? '', pwd: station?.pwd ?? '', channel: 6, authmode: 3 } },
      Softap: {
        Connect_Softap: { ssid: device.accessPoint.ssid, pwd: accessPointPassword, channel: 1, authmode: 3 },
        Ipinfo_Softap: { ip: address, mask: '255.255.255.0', gw: address },
      },
      Country: { code: 'DE' },
    },
  };
};

const log = (device: WifiDevice) => {
  // A command is recorded before it runs, so the log's last event is the very request that fetches
  // it.
  const syslog = ['started', ...device.commands.map((command) => `command ${command}`)]
    .map((event) => `${device.identity.keycode}: ${event}`)
    .join('\n');
  const parts = {
    syslog,
    dmesg: `Firmware ${device.identity.firmwareVersion}, partition ${device.partition}`,
    uptime: 'up 3 days',
    route: `default via ${addressOf(device)}`,
    meminfo: 'MemFree: 20480 kB',
    iwinfo: `ESSID: "${device.accessPoint.ssid}"`,
    ifconfig: `wlan0 HWaddr ${macOf(device, 'A0')}`,
  };
  // The full text joins the parts in the order in which they are written above, so moving a part
  // changes it.
  return { full: Object.values(parts).join('\n'), ...parts };
};

const ethernet = z.strictObject({
  mode: z.enum(['static', 'dhcp']),
  ip: z.string(),
  mask: z.string(),
  gw: z.string(),
  dns: z.string(),
});

/** The result of a command is the answer. Without a result, the device answers with a simple success. */
const COMMANDS: Record<string, (device: WifiDevice, context: Context) => unknown> = {
  'GET client info': info,
  'GET client log': log,
  'GET config wifi': wifi,
  'GET config wifi_scan': () => ({
    networks: NETWORKS_ON_SITE.map(({ ssid, rssi, security }) => ({ ssid, rssi, security })),
  }),
  'POST config reboot': (device) => device.reboot(),
  'POST config factory': (device) => device.factoryReset(),
  'POST config ap_cfg': async ({ configuration }, context) => {
    // The assignment waits for the checked body. A password with fewer than eight characters fails
    // there and leaves the old one in force.
    configuration.accessPointPassword = (await readBody(context, z.strictObject({ pwd: z.string().min(8) }))).pwd;
  },
  'POST config sta_cfg': async ({ configuration }, context) => {
    const station = z.strictObject({ mode: z.literal(1), ssid: z.string().min(1), pwd: z.string() });
    const { ssid, pwd } = await readBody(context, station);
    configuration.station = { ssid, pwd };
  },
  'POST config cld_cfg': async ({ configuration }, context) => {
    // The number is an index into the list of clouds that switchOnGateway uses: 0 is test, 1 is
    // prod, and 2 is dev together with dev2. It is looked up when the gateway comes online after a
    // start, so a change alone moves nothing.
    configuration.cloud = (await readBody(context, z.strictObject({ mode: z.literal([0, 1, 2]) }))).mode;
  },
  'POST config eth_cfg': async ({ configuration }, context) => {
    configuration.ethernet = await readBody(context, ethernet);
  },
};

/**
 * The HTTP interface of the device whose access point the phone has joined, with the device's own scheme and address
 */
export const httpInterface = (phone: Phone, complain: (message: string) => void) =>
  new Hono<{ Bindings: HttpBindings; Variables: { device: WifiDevice } }>()
    .use('/:scheme/:address/*', async (context, proceed) => {
      // The device is looked up anew for each request, because the phone can join another access
      // point in between.
      const device = phone.host?.device;
      const { scheme, address } = context.req.param();
      if (!device || scheme !== schemeOf(device) || address !== addressOf(device)) {
        // At a wrong address nobody would answer, so the connection is cut instead of returning an
        // error status. The returned marker tells the server adapter not to write a response of
        // its own.
        context.env.incoming.destroy();
        return RESPONSE_ALREADY_SENT;
      }
      context.set('device', device);
      return device.faults.middleware(context as Context, proceed);
    })
    .all('/:scheme/:address/:path', async (context) => {
      const { req } = context;
      const { device } = context.var;
      const authorization = req.header('Authorization');
      // Only the hyl kind uses tokens. A token sent to another kind counts as a mistake of the
      // caller and becomes a complaint, whereas a missing or wrong token at a hyl just gets status
      // 401.
      if (device.kind !== 'hyl' && authorization !== undefined) throw new Complaint(`${req.url} carries a token`);
      if (device.kind === 'hyl' && authorization !== `Bearer ${tokenOf(device.identity)}`) {
        return Response.json({ error: 'unauthorized' }, { status: 401 });
      }

      const { command } = readQuery(context, z.strictObject({ command: z.string() }));
      // The key joins three parts, such as "POST config sta_cfg", so the right command with the
      // wrong method or path is not found.
      const run = COMMANDS[`${req.method} ${req.param('path')} ${command}`];
      if (!run) throw new Complaint(`${req.method} ${req.url} is no command of the device`);
      // Unknown commands are not recorded, but a known one stays recorded even if its body is
      // refused afterwards.
      device.commands.push(command);
      return Response.json((await run(device, context)) ?? { result: 'ok' });
    })
    .onError((failure) => {
      // A Complaint explains itself by its message. Any other failure is unexpected, so its stack
      // is reported to show where it arose.
      complain(failure instanceof Complaint ? failure.message : String(failure.stack));
      return new Response(failure.message, { status: 400 });
    });
