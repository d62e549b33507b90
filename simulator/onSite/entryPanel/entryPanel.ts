import { type AddressInfo, createServer, type Socket } from 'node:net';
import type { Phone } from '../../phone';
import { answer, createPanelState, type PanelIdentity } from './answers';
import { createFrameReader, frameOf, sumOf } from './frames';
import { busReply, jnPacket, type Message, type MessageName, readMessage, replyTo, serviceReply } from './messages';

/** What the panel does instead of its reply. Bytes are sent unchanged. */
export type PanelFault = 'silence' | 'refusal' | 'wrong checksum' | 'hang-up' | Uint8Array;

const JN_PORT = 2000;

const refusalOf = (message: Message) =>
  message.route === 'service' ? serviceReply(7) : replyTo(message, jnPacket(45, [0]));

/** An entry panel that speaks the JN protocol on a real TCP port. */
const createEntryPanel = (identity: PanelIdentity, complaints: string[]) => {
  const sockets = new Set<Socket>();
  const faults: { name: MessageName; fault: PanelFault; skip: number }[] = [];
  let port: Promise<number> | undefined;

  const complain = (complaint: string) => void complaints.push(`Entry panel: ${complaint}`);

  const send = async (socket: Socket, bytes: Uint8Array) => {
    if (panel.replyDelay) await new Promise((resolve) => setTimeout(resolve, panel.replyDelay));
    if (!panel.stammers) return void socket.write(bytes);
    for (const byte of bytes) await new Promise((resolve) => socket.write(Buffer.of(byte), () => setTimeout(resolve)));
  };

  const takeFault = ({ name }: Message) => {
    const index = faults.findIndex((awaited) => awaited.name === name);
    if (index < 0 || faults[index].skip-- > 0) return undefined;
    return faults.splice(index, 1)[0].fault;
  };

  const handle = (socket: Socket, payload: Buffer) => {
    const message = readMessage(payload);
    panel.received.push(message.name);
    const fault = takeFault(message);
    if (fault === 'silence') return;
    if (fault === 'hang-up') return socket.end();
    if (fault === 'refusal') return send(socket, frameOf(refusalOf(message)));
    if (typeof fault === 'object') return send(socket, fault);
    const reply = answer(panel, message);
    if (reply) send(socket, frameOf(reply, fault ? sumOf([...reply, 1]) : undefined));
  };

  const server = createServer({ noDelay: true }, (socket) => {
    sockets.add(socket);
    const onPayload = (payload: Buffer) => {
      try {
        handle(socket, payload);
      } catch (failure) {
        complain((failure as Error).message);
      }
    };
    socket.on('data', createFrameReader(onPayload, complain));
    socket.on('error', () => socket.destroy());
    socket.on('close', () => sockets.delete(socket));
  });

  const report = (payloads: number[][]) => {
    for (const socket of sockets) send(socket, Buffer.concat(payloads.map((payload) => frameOf(payload))));
  };

  const panel = {
    ...createPanelState(identity),
    /** All messages received so far */
    received: [] as MessageName[],
    /** The delay before each reply, in milliseconds. With a delay, an upload lasts long enough to be aborted. */
    replyDelay: 0,
    /** Sends each byte separately. */
    stammers: false,
    openConnections: () => sockets.size,
    /** Opens the port on the first call. The port does not keep the process running. */
    listen: () => {
      port ??= new Promise((resolve) => {
        server.listen(0, '127.0.0.1', () => resolve((server.address() as AddressInfo).port)).unref();
      });
      return port;
    },
    /** Causes a fault once, at the next message with this name after `skip` successful ones. */
    failAt: (name: MessageName, fault: PanelFault, skip = 0) => void faults.push({ name, fault, skip }),
    /** Reports all devices in one TCP segment. */
    announceDevices: (...serialNumbers: string[]) => {
      if (panel.isCollectingDevices) report(serialNumbers.map((text) => busReply(0x67, [...Buffer.from(text, 'hex')])));
    },
    /** A tag's code has five bytes. */
    holdTag: (code: string) => {
      const [first, second, third, fourth, last] = Buffer.from(code, 'hex');
      report([
        busReply(0xff, [second, first, 127, 33]),
        busReply(0xff, [fourth, third, 127, 35]),
        busReply(0xff, [0, 0, 125, last]),
      ]);
    },
  };
  return panel;
};

export type EntryPanel = ReturnType<typeof createEntryPanel>;

type Site = { phone: Phone; complaints: string[] };

/** Plugs a QIRO KEY into the panel of an access-control gateway. */
export const plugKeyIntoPanel = ({ phone, complaints }: Site, gateway: PanelIdentity, ssid = 'QIRO_KEY_1234') => {
  const host = phone.networks.find((network) => network.ssid === ssid)?.host;
  if (!host) throw new Error(`No KEY has the access point ${ssid}`);
  const panel = createEntryPanel(gateway, complaints);
  host.entryPanel = panel;
  host.tcpPorts = { [JN_PORT]: panel };
  return panel;
};
