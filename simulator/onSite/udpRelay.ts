import { createSocket } from 'node:dgram';
import type { WebSocket } from 'ws';
import type { Phone } from '../phone';

/** 192.168.1.10, port 69: the only address on site that receives datagrams */
const TFTP_SERVER = Buffer.from([192, 168, 1, 10, 0, 69]);

/**
 * Relays the browser's datagrams, each with the other side's address and port in front. The text "listening" reports
 * that the socket is open. Datagrams to any other address are lost, as on site.
 */
export const relayUdp = async (phone: Phone, browser: WebSocket) => {
  const socket = createSocket('udp4', (datagram) => browser.send(Buffer.concat([TFTP_SERVER, datagram])));
  socket.on('error', () => browser.close());
  socket.bind(0, '127.0.0.1', () => browser.send('listening'));
  phone.openUdpSockets += 1;
  browser.on('close', () => {
    phone.openUdpSockets -= 1;
    socket.close();
  });

  browser.on('message', async (message: Buffer) => {
    const device = phone.host?.device;
    if (!device || device.kind === 'hyl' || !message.subarray(0, TFTP_SERVER.length).equals(TFTP_SERVER)) return;
    const port = await device.tftp.listen();
    if (browser.readyState === browser.OPEN) socket.send(message.subarray(TFTP_SERVER.length), port, '127.0.0.1');
  });
};
