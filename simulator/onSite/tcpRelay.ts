import { connect } from 'node:net';
import type { WebSocket } from 'ws';
import type { Phone } from '../phone';

const EQUIPMENT_ADDRESS = '192.168.1.10';

/** The port of this machine behind an address as the phone knows it. Raises when nobody listens there. */
export const routeTcp = async (phone: Phone, host: string | null, port: number) => {
  const service = host === EQUIPMENT_ADDRESS ? phone.host?.tcpPorts?.[port] : undefined;
  if (!service) throw new Error(`Nobody answers at ${host}:${port}`);
  return service.listen();
};

/** Carries a browser's TCP connection: each binary message is bytes, and one text says that the device accepted. */
export const relayTcp = async (phone: Phone, browser: WebSocket, query: URLSearchParams) => {
  const device = phone.host;
  const localPort = await routeTcp(phone, query.get('host'), Number(query.get('port')));
  if (browser.readyState !== browser.OPEN) return;

  const socket = connect(localPort, '127.0.0.1', () => browser.send('connected')).setNoDelay(true);
  browser.on('message', (bytes: Buffer) => (phone.host === device ? socket.write(bytes) : socket.destroy()));
  socket.on('data', (bytes) => (phone.host === device ? browser.send(bytes) : socket.destroy()));
  browser.on('close', () => socket.end());
  socket.on('close', () => browser.close());
  // "close" follows.
  socket.on('error', () => {});
};
