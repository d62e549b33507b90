import { createHash } from 'node:crypto';
import type { Identity } from './wifiDevice';

/** The token that a simulated HYL gateway expects, calculated from its keycode and serial number */
export const tokenOf = ({ keycode, serial }: Identity) => {
  const bytes = Buffer.from(serial.padStart(8, '0').slice(-8), 'hex').reverse();
  // Each byte keeps its upper four bits and gets the lower four bits of another byte.
  const mixed = [1, 3, 0, 2].map((other, place) => (bytes[place] & 0xf0) | (bytes[other] & 0x0f));
  const scrambled = [0xb9, 0x79, 0x37, 0x9e].map((key, place) => mixed[place] ^ key);
  const checksum = (255 - (scrambled.reduce((sum, byte) => sum + byte) % 256)) ^ 0x5c;
  const code = Buffer.from([...scrambled.reverse(), checksum])
    .toString('hex')
    .toUpperCase();

  const claim = `{"username":"simulated-user","role":"simulated-role","keycode":"${keycode}","iat":1700000000000}`;
  const digest = createHash('md5').update(code).update(claim).digest('hex');
  return [claim, digest].map((part) => Buffer.from(part).toString('base64')).join('.');
};
