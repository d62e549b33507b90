import TcpSockets from 'react-native-tcp-socket';
import type { OpenTcpSocket } from './tcpSocket.types';

export const openTcpSocket: OpenTcpSocket = ({ host, port }, { onConnect, onData, onClose }) => {
  const socket = TcpSockets.createConnection({ host, port }, onConnect);
  socket.setNoDelay(true);
  // `data` is a string only after an encoding has been set.
  socket.on('data', (data) => onData(Uint8Array.from(data as Uint8Array)));
  // Despite its type, `failure` is the phone's own description: a string or an object.
  socket.on('error', (failure) => onClose(failure?.message ?? String(failure)));
  socket.on('close', () => onClose());
  return {
    write: (bytes) => void socket.write(bytes),
    close: () => void socket.destroy(),
  };
};
