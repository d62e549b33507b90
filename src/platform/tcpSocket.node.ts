/*
 * Connects over the loopback interface to the port that the simulated phone names for a host, and
 * hands back the socket before that port is known.
 */
import { Socket } from 'node:net';
import { askSimulatedPhone } from './simulatedPhone';
import type { OpenTcpSocket } from './tcpSocket.types';

const LOOPBACK = '127.0.0.1';

/** Real sockets for tests. The simulated world knows the local port that stands for a device's address. */
export const openTcpSocket: OpenTcpSocket = ({ host, port }, { onConnect, onData, onClose }) => {
  const socket = new Socket().setNoDelay(true);
  socket.on('connect', onConnect);
  socket.on('data', (data) => onData(Uint8Array.from(data)));
  socket.on('error', (failure) => onClose(failure.message));
  socket.on('close', () => onClose());

  const route = host === LOOPBACK ? Promise.resolve(port) : askSimulatedPhone<number>('tcp-route', { host, port });
  // If `close` is called during the lookup, the destroyed socket must not connect. A failed lookup
  // destroys the socket with its failure, so it reaches `onClose` through `error`.
  route.then(
    (localPort) => socket.destroyed || socket.connect(localPort, LOOPBACK),
    (failure) => socket.destroy(failure),
  );
  return {
    write: (bytes) => void socket.write(bytes),
    close: () => void socket.destroy(),
  };
};
