import { warning } from '../../platform/logger';
import { TFTP_MAXPACKETSIZE, TftpOpCode } from './tftp.types';

// Datagrams of RFC 1350. Numbers are big-endian, and the first block has the number 1.

const zeroEnded = (text: string) => [...Array.from(text, (character) => character.charCodeAt(0)), 0];

export const reqDatagram = (filename: string, size: number) =>
  Uint8Array.from([0, TftpOpCode.TFTP_WRQ, ...[filename, 'octet', 'tsize', String(size)].flatMap(zeroEnded)]);

const offsetOf = (block: number) => (block - 1) * TFTP_MAXPACKETSIZE;

/** A file ends with a short block: after a last full block comes an empty one. Undefined for any block beyond that. */
export const dataDatagram = (file: Uint8Array, block: number) => {
  const offset = offsetOf(block);
  if (offset > file.length) return undefined;
  const data = file.subarray(offset, offset + TFTP_MAXPACKETSIZE);
  const datagram = new Uint8Array(4 + data.length);
  datagram.set([0, TftpOpCode.TFTP_DATA, block >> 8, block]);
  datagram.set(data, 4);
  return datagram;
};

export const isLastDatagramToSent = (size: number, block: number) => size - offsetOf(block) < TFTP_MAXPACKETSIZE;

/** The percentage of the file before the given block */
export const getPercentageSent = (size: number, block: number) =>
  size > offsetOf(block) ? (offsetOf(block) / size) * 100 : 100;

const faultOfAck = (datagram: Uint8Array, expected: number) => {
  if (datagram.length < 3) return 'Incoming packet is too short!';
  if (datagram[0] !== 0) return `Incoming packet has invalid first byte ${datagram[0]}!`;
  if (datagram[1] !== TftpOpCode.TFTP_ACK) return `Incoming packet has invalid operation code ${datagram[1]}!`;
  const block = datagram[2] * 256 + (datagram[3] ?? 0);
  if (block !== expected) return `Incoming packet number ${block} is different than what is expected ${expected}!`;
  return undefined;
};

export const checkAck = (datagram: Uint8Array, expected: number) => {
  const message = faultOfAck(datagram, expected);
  if (message) warning({ file: 'tftp.utils', functionName: 'checkAck', message });
  return !message;
};
