import { Hono } from 'hono';
import { html } from 'hono/html';
import { barnGateBoard } from './onSite/barnGateBoard';
import type { Host } from './onSite/host';
import { routeTcp } from './onSite/tcpRelay';
import { FACTORY_PASSWORD } from './onSite/wifiDevice';

export type Network = {
  ssid: string;
  /** An open network has none. */
  password?: string;
  /** False for the access point of a device */
  hasInternet: boolean;
  /** The device to which the access point belongs */
  host?: Host;
};

const networksInReach = (): Network[] => [
  { ssid: 'Office', password: 'office77', hasInternet: true },
  { ssid: 'QIRO_KEY_1234', password: FACTORY_PASSWORD, hasInternet: false, host: { board: barnGateBoard() } },
  { ssid: 'QIRO_GEQ_0042', password: FACTORY_PASSWORD, hasInternet: false },
  { ssid: 'QIRO_GWWIFI_0815', password: FACTORY_PASSWORD, hasInternet: false },
  { ssid: 'HYL_0x4711', hasInternet: false },
];

class RadioFailure extends Error {
  constructor(
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}

/** The simulated phone, for the app that runs in a browser */
export const createPhone = (networks = networksInReach()) => {
  const awaitedFailures: string[] = [];
  let joined: Network | undefined = networks[0];

  const phone = {
    /** The networks in reach. A test may add and remove networks. */
    networks,
    hasMobileData: true,
    /** The app forces its traffic over Wi-Fi, even without internet there. */
    isWifiForced: false,
    /** The app keeps the screen on. */
    isKeptAwake: false,
    get ssid() {
      return joined?.ssid;
    },
    /** The device behind the access point that the phone has joined */
    get host() {
      return joined?.host;
    },
    /** False while the phone can't tell the name of its network, as happens for a moment now and then */
    isSsidReadable: true,
    /** The strength of the Wi-Fi signal in percent */
    wifiStrength: 82,
    /** The number of UDP sockets that the app has open */
    openUdpSockets: 0,
    isLocationOn: true,
    position: { latitude: 50.9004, longitude: 6.978 },
    isCameraAllowed: true,
    /** The text of the QR code in front of the camera */
    codeInView: undefined as string | undefined,
    get hasInternet() {
      return joined ? joined.hasInternet : phone.hasMobileData;
    },
    join: (ssid: string, password = '') => {
      const failure = awaitedFailures.shift();
      if (failure) throw new RadioFailure(failure, 'The phone could not join');
      const network = networks.find((inReach) => inReach.ssid === ssid);
      if (!network) throw new RadioFailure('didNotFindNetwork', 'No such network');
      if (password !== (network.password ?? '')) {
        throw new RadioFailure('authenticationErrorOccurred', 'Wrong password');
      }
      joined = network;
    },
    /** Called when the user disconnects, or when the network is gone. */
    leave: () => {
      joined = undefined;
    },
    /** `code`: one of `wifiErrors`, or an unknown code */
    failNextJoin: (code: string) => void awaitedFailures.push(code),
  };
  return phone;
};

export type Phone = ReturnType<typeof createPhone>;

const settingsPage = ({ ssid: joined, networks }: Phone, failure?: string) => html`<!doctype html>
  <meta name="viewport" content="width=device-width" />
  <title>Phone settings</title>
  <h1>Wi-Fi</h1>
  <p role="status">${failure ?? (joined ? `Connected to ${joined}` : 'Not connected')}</p>
  ${networks.map(
    ({ ssid, password }) => html`
      <form method="post">
        <p>
          <input name="password" aria-label="Password of ${ssid}" value="${password ?? ''}" />
          <button name="ssid" value="${ssid}">${ssid}</button>
        </p>
      </form>`,
  )}
  <form method="post"><button>Disconnect</button></form>`;

/** The phone's functions that the app calls, and a page on which the user changes the network */
export const phoneRoutes = (phone: Phone) =>
  new Hono()
    .get('/ssid', () => {
      if (phone.ssid && phone.isSsidReadable) return Response.json(phone.ssid);
      throw new RadioFailure('couldNotDetectSSID', 'Not connected or connecting.');
    })
    .get('/internet', () => Response.json(phone.hasInternet))
    .get('/wifi-strength', () => Response.json(phone.ssid ? phone.wifiStrength : null))
    .get('/position', () => {
      if (phone.isLocationOn) return Response.json(phone.position);
      throw new RadioFailure('locationServicesOff', 'The location is switched off');
    })
    .get('/camera-permission', () => Response.json(phone.isCameraAllowed))
    .get('/camera', () => Response.json((phone.isCameraAllowed && phone.codeInView) || null))
    .post('/camera/take-away', async ({ req }) => {
      // Another code may be in front of the camera already.
      if (phone.codeInView === (await req.json()).code) phone.codeInView = undefined;
      return Response.json(null);
    })
    .post('/join', async ({ req }) => {
      const { ssid, password } = await req.json();
      phone.join(ssid, password);
      return Response.json(null);
    })
    .post('/leave', () => {
      phone.leave();
      return Response.json(null);
    })
    .post('/force-wifi', async ({ req }) => {
      phone.isWifiForced = (await req.json()).isForced;
      return Response.json(null);
    })
    .post('/keep-awake', async ({ req }) => {
      phone.isKeptAwake = (await req.json()).isOn;
      return Response.json(null);
    })
    .post('/tcp-route', async ({ req }) => {
      const { host, port } = await req.json();
      return Response.json(await routeTcp(phone, host, port));
    })
    .get('/settings', (context) => context.html(settingsPage(phone)))
    .post('/settings', async (context) => {
      const { ssid, password } = await context.req.parseBody<{ ssid?: string; password?: string }>();
      try {
        if (ssid) phone.join(ssid, password);
        else phone.leave();
        return context.html(settingsPage(phone));
      } catch (failure) {
        return context.html(settingsPage(phone, (failure as RadioFailure).message));
      }
    })
    .onError((failure) => {
      const { code, message } = failure as RadioFailure;
      return Response.json({ code, message }, { status: 409 });
    });
