import { UsbSerialPortByte } from '../defines';
import type { Bytes } from '../types';
import { calculateCheckSum } from './checksums';

// A frame is START, the escaped payload, STOP, and the escaped 8-bit sum of the payload. It has no length field.
const { START, STOP, ESCAPE } = UsbSerialPortByte;

export const byteNeedsEscape = (byte: number) => byte === START || byte === STOP || byte === ESCAPE;

export const escapeByte = (byte: number) => (byteNeedsEscape(byte) ? [ESCAPE, byte] : [byte]);

export const escapeArray = (bytes: Bytes) => {
  const escaped: number[] = [];
  for (let index = 0; index < bytes.length; index++) {
    if (byteNeedsEscape(bytes[index])) escaped.push(ESCAPE);
    escaped.push(bytes[index]);
  }
  return new Uint8Array(escaped);
};

/** An ESCAPE before a byte that needs none, or at the end, is data. */
export const unescapeArray = (bytes: Bytes) => {
  const plain: number[] = [];
  for (let index = 0; index < bytes.length; index++) {
    if (bytes[index] === ESCAPE && byteNeedsEscape(bytes[index + 1])) index++;
    plain.push(bytes[index]);
  }
  return new Uint8Array(plain);
};

export const createUsbSerialPortPacket = (payload: Bytes) => {
  const body = escapeArray(payload);
  const end = [STOP, ...escapeByte(calculateCheckSum(payload))];
  const frame = new Uint8Array(1 + body.length + end.length);
  frame[0] = START;
  frame.set(body, 1);
  frame.set(end, 1 + body.length);
  return frame;
};

/** Whether the bytes after a stop byte hold the whole checksum. */
export const checkSumAvailable = (bytes: Bytes) => {
  const isEscaped = bytes[0] === ESCAPE && bytes.length === 2;
  const isPlain = bytes[0] !== ESCAPE && (bytes.length === 1 || bytes.length === 2);
  return { available: isEscaped || isPlain, isEscaped };
};

const isStart = (bytes: Uint8Array, index: number) => bytes[index] === START && bytes[index - 1] !== ESCAPE;

/** An even number of ESCAPE bytes before the STOP is data, and does not escape the STOP. */
const isStop = (bytes: Uint8Array, index: number) => {
  if (bytes[index] !== STOP) return false;
  let escapes = 0;
  while (bytes[index - 1 - escapes] === ESCAPE) escapes++;
  return escapes % 2 === 0;
};

/** The first and the last index of the first complete frame. Does not verify its checksum. */
export const findGoodPacket = (bytes: Uint8Array) => {
  const start = bytes.findIndex((_, index) => isStart(bytes, index));
  const stop = start < 0 ? -1 : bytes.findIndex((_, index) => index > start && isStop(bytes, index));
  const checksum = checkSumAvailable(stop < 0 ? [] : bytes.subarray(stop + 1, stop + 3));
  if (!checksum.available) return { Found: false, StartIndex: start, EndIndex: -1 };
  return { Found: true, StartIndex: start, EndIndex: stop + (checksum.isEscaped ? 2 : 1) };
};

/** The payload of a frame; undefined if the frame is incomplete or its checksum is wrong. */
export const readPayload = (frame: Uint8Array) => {
  if (frame[0] !== START) return undefined;
  let stop = frame.length - 1;
  while (stop > 0 && !isStop(frame, stop)) stop--;
  const tail = frame.subarray(stop + 1);
  if (stop === 0 || !checkSumAvailable(tail).available) return undefined;
  const payload = unescapeArray(frame.subarray(1, stop));
  return calculateCheckSum(payload) === unescapeArray(tail)[0] ? payload : undefined;
};
