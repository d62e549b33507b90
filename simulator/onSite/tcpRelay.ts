import { connect } from 'node:net';
import type { WebSocket } from 'ws';
import type { Phone } from '../phone';

const EQUIPMENT_ADDRESS = '192.168.1.10';
const NORMAL_CLOSURE = 1000;

/** The real port on this machine for an address on the phone's network. Throws if nothing listens there. */
export const routeTcp = async (phone: Phone, host: string | null, port: number) => {
  const service = host === EQUIPMENT_ADDRESS ? phone.host?.tcpPorts?.[port] : undefined;
  if (!service) throw new Error(`Nobody answers at ${host}:${port}`);
  return service.listen();
};

/**
 * Relays a TCP connection of the browser. Binary messages are its data; the text "connected" reports that it is open.
 */
export const relayTcp = async (phone: Phone, browser: WebSocket, query: URLSearchParams) => {
  const device = phone.host;
  const localPort = await routeTcp(phone, query.get('host'), Number(query.get('port')));
  if (browser.readyState !== browser.OPEN) return;

  const socket = connect(localPort, '127.0.0.1', () => browser.send('connected')).setNoDelay(true);
  const breakOff = () => socket.destroy(new Error('The phone has left the network'));
  browser.on('message', (bytes: Buffer) => (phone.host === device ? socket.write(bytes) : breakOff()));
  socket.on('data', (bytes) => (phone.host === device ? browser.send(bytes) : breakOff()));
  browser.on('close', () => socket.end());
  socket.on('close', (isBroken) => browser.close(isBroken ? undefined : NORMAL_CLOSURE));
  // Without this listener, Node would throw the error. The "close" event that follows closes the browser's socket.
  socket.on('error', () => {});
};
