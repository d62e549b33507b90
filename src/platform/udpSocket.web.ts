import { settings } from './settings';
import type { OpenUdpSocket } from './udpSocket.types';

/** Each datagram is preceded by the four bytes of the peer's address and the two bytes of its port. */
const HEADER = 6;

/** A browser has no UDP: the simulated world relays the datagrams to the device whose network the phone has joined. */
export const openUdpSocket: OpenUdpSocket = (_options, { onListening, onDatagram, onError }) => {
  const relay = new WebSocket(`${settings.simulatedWorld?.replace(/^http/, 'ws')}/phone/udp`);
  relay.binaryType = 'arraybuffer';
  // The relay's only text message says that it is listening.
  relay.onmessage = ({ data }) => {
    if (typeof data === 'string') onListening();
    else onDatagram(new Uint8Array(data, HEADER), new Uint8Array(data, 0, 4).join('.'));
  };
  relay.onclose = ({ reason }) => onError(reason || 'The socket was closed');

  return {
    send: (bytes, { host, port }, onSent) => {
      relay.send(Uint8Array.from([...host.split('.').map(Number), port >> 8, port & 0xff, ...bytes]));
      queueMicrotask(() => onSent());
    },
    close: () => {
      relay.onclose = null;
      relay.close();
    },
  };
};
