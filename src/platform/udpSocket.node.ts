import { createSocket } from 'node:dgram';
import type { OpenUdpSocket } from './udpSocket.types';

/** Real sockets for tests. They use any free port, because tests run in parallel. */
export const openUdpSocket: OpenUdpSocket = (_options, { onListening, onDatagram, onError }) => {
  const socket = createSocket('udp4');
  socket.on('message', (bytes, { address }) => onDatagram(bytes, address));
  socket.on('error', (failure) => onError(failure.message));
  socket.bind(0, '127.0.0.1', onListening);
  return {
    send: (bytes, { host, port }, onSent) => socket.send(bytes, port, host, onSent),
    close: () => void socket.close(),
  };
};
