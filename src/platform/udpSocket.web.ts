import { settings } from './settings';
import type { OpenUdpSocket } from './udpSocket.types';

/** Before each datagram stand the four bytes of the other side's address and the two of its port. */
const HEADER = 6;

/** A browser has no UDP: the simulated world passes the datagrams on to the device whose network the phone has joined. */
export const openUdpSocket: OpenUdpSocket = (_options, { onListening, onDatagram, onError }) => {
  const relay = new WebSocket(`${settings.simulatedWorld?.replace(/^http/, 'ws')}/phone/udp`);
  relay.binaryType = 'arraybuffer';
  // The only text that the relay sends says that it listens.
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
