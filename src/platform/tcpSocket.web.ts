import { settings } from './settings';
import type { OpenTcpSocket } from './tcpSocket.types';

const NORMAL_CLOSURE = 1000;

/** A browser has no TCP: the simulated world relays the bytes to the device whose network the phone has joined. */
export const openTcpSocket: OpenTcpSocket = ({ host, port }, { onConnect, onData, onClose }) => {
  const relay = new WebSocket(`${settings.simulatedWorld?.replace(/^http/, 'ws')}/phone/tcp?host=${host}&port=${port}`);
  relay.binaryType = 'arraybuffer';
  // The relay's only text message says that the device has accepted the connection.
  relay.onmessage = ({ data }) => (typeof data === 'string' ? onConnect() : onData(new Uint8Array(data)));
  relay.onclose = ({ code, reason }) => onClose(code === NORMAL_CLOSURE ? undefined : reason || 'The connection broke');
  return {
    write: (bytes) => relay.send(bytes as Uint8Array<ArrayBuffer>),
    close: () => relay.close(),
  };
};
