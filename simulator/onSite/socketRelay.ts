import type { IncomingMessage } from 'node:http';
import type { Server } from 'node:net';
import type { Duplex } from 'node:stream';
import { type WebSocket, WebSocketServer } from 'ws';
import type { Phone } from '../phone';
import { relayTcp } from './tcpRelay';
import { relayUdp } from './udpRelay';

/** If a relay throws, the browser's socket is closed with the error's message as the reason. */
type Relay = (phone: Phone, browser: WebSocket, query: URLSearchParams) => Promise<void>;

// biome-ignore format: one relay a line
const RELAYS: Record<string, Relay | undefined> = {
  '/phone/tcp': relayTcp,
  '/phone/udp': relayUdp,
};

const GOING_AWAY = 1001;

/**
 * Browsers have no TCP or UDP sockets, so the simulated world relays their bytes over WebSockets. Returns a function
 * that closes all of them.
 */
export const relaySockets = (server: Server, phone: Phone) => {
  const webSockets = new WebSocketServer({ noServer: true });
  server.on('upgrade', (request: IncomingMessage, socket: Duplex, head: Buffer) => {
    const { pathname, searchParams } = new URL(request.url ?? '/', 'http://world');
    const relay = RELAYS[pathname];
    if (!relay) return void socket.destroy();
    webSockets.handleUpgrade(request, socket, head, (browser) => {
      browser.on('error', () => browser.terminate());
      relay(phone, browser, searchParams).catch((failure) => browser.close(GOING_AWAY, failure.message.slice(0, 100)));
    });
  });
  return () => {
    for (const browser of webSockets.clients) browser.terminate();
  };
};
