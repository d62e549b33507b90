import UdpSockets from 'react-native-udp';
import type { OpenUdpSocket } from './udpSocket.types';

export const openUdpSocket: OpenUdpSocket = ({ localPort, debug }, { onListening, onDatagram, onError }) => {
  // The port of a socket that was just closed may not be free yet.
  const socket = UdpSockets.createSocket({ type: 'udp4', reusePort: true, debug });
  socket.on('listening', onListening);
  socket.on('message', (bytes: Uint8Array, { address }: { address: string }) => onDatagram(bytes, address));
  socket.on('error', (failure: Error) => onError(failure.message));
  socket.bind(localPort);
  return {
    send: (bytes, { host, port }, onSent) => socket.send(bytes, undefined, undefined, port, host, onSent),
    close: () => void socket.close(),
  };
};
