import TcpSockets from 'react-native-tcp-socket';
import type { OpenTcpSocket } from './tcpSocket.types';

export const openTcpSocket: OpenTcpSocket = ({ host, port }, { onConnect, onData, onClose }) => {
  const socket = TcpSockets.createConnection({ host, port }, onConnect);
  socket.setNoDelay(true);
  // Texts come only once an encoding is set.
  socket.on('data', (data) => onData(Uint8Array.from(data as Uint8Array)));
  // In spite of its type, the library hands over the phone's own description: a text, or a record.
  socket.on('error', (failure) => onClose(failure?.message ?? String(failure)));
  socket.on('close', () => onClose());
  return {
    write: (bytes) => void socket.write(bytes),
    close: () => void socket.destroy(),
  };
};
