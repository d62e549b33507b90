import type { Bytes } from '../types';

export const calculateCheckSum = (bytes: Bytes) => {
  let sum = 0;
  for (let index = 0; index < bytes.length; index++) sum += bytes[index];
  return sum & 0xff;
};

const ADLER_MODULUS = 65521;

export const adler32 = (start: number, bytes: Uint8Array) => {
  let low = start & 0xffff;
  let high = start >>> 16;
  for (const byte of bytes) {
    low = (low + byte) % ADLER_MODULUS;
    high = (high + low) % ADLER_MODULUS;
  }
  return high * 0x10000 + low;
};

const XMODEM_POLYNOMIAL = 0x1021;

export const crc16Xmodem = (bytes: Uint8Array) => {
  let crc = 0;
  for (const byte of bytes) {
    crc ^= byte << 8;
    for (let bit = 0; bit < 8; bit++) crc = (crc & 0x8000 ? (crc << 1) ^ XMODEM_POLYNOMIAL : crc << 1) & 0xffff;
  }
  return crc;
};
