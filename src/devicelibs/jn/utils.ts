import { Globals } from './globals';
import type { Bytes } from './types';

const printer =
  (level: string) =>
  (...values: unknown[]) => {
    if (Globals.verboseLogging) console.log(`[${level}] jn:`, ...values);
  };

export const printLog = printer('debug');
export const printWarn = printer('warning');
export const printError = printer('error');

/** A first-in, first-out queue for at most `max` items. */
export class Queue<Item> {
  private items: Item[] = [];

  constructor(readonly max: number) {}

  get length() {
    return this.items.length;
  }

  push(item: Item) {
    if (this.items.length >= this.max) throw new Error('Reached queue max capacity');
    return this.items.push(item);
  }

  shift() {
    return this.items.shift();
  }

  remove(matches: (item: Item) => boolean) {
    const removed = this.items.filter(matches);
    this.items = this.items.filter((item) => !matches(item));
    return removed;
  }
}

// By default the writers are little-endian and the readers big-endian. Callers rely on both.

export const toBytesInt16 = (value: number, littleEndian = true) => {
  const bytes = [value & 0xff, (value >> 8) & 0xff];
  return littleEndian ? bytes : bytes.reverse();
};

export const toBytesInt32 = (value: number, littleEndian = true) => {
  const bytes = [value & 0xff, (value >> 8) & 0xff, (value >> 16) & 0xff, (value >> 24) & 0xff];
  return littleEndian ? bytes : bytes.reverse();
};

const joinBytes = (high: number, low: number) => ((high & 0xff) << 8) | (low & 0xff);

export const bytesToInt16 = (bytes: Bytes, littleEndian = false) =>
  littleEndian ? joinBytes(bytes[1], bytes[0]) : joinBytes(bytes[0], bytes[1]);

/** The result is signed. */
export const bytesToInt32 = (bytes: Bytes, littleEndian = false) =>
  littleEndian
    ? (joinBytes(bytes[3], bytes[2]) << 16) | joinBytes(bytes[1], bytes[0])
    : (joinBytes(bytes[0], bytes[1]) << 16) | joinBytes(bytes[2], bytes[3]);

export const concatBytes = (...parts: Bytes[]) => {
  const joined = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    joined.set(part, offset);
    offset += part.length;
  }
  return joined;
};

/** The bytes in pieces of at most `size`, each with its offset. */
export function* chunksOf(bytes: Uint8Array, size: number) {
  for (let offset = 0; offset < bytes.length; offset += size) {
    yield { offset, chunk: bytes.subarray(offset, offset + size) };
  }
}

export const encodeText = (text: string) => new TextEncoder().encode(text);
export const decodeText = (bytes: Uint8Array) => new TextDecoder().decode(bytes);

export const isHexString = (text: string | null | undefined): text is string => /^([0-9a-f]{2})+$/i.test(text ?? '');

/** No bytes for a text that is not hexadecimal. */
export const fromHexString = (text: string | null | undefined) => {
  const pairs = isHexString(text) ? text.match(/../g) : null;
  return Uint8Array.from(pairs ?? [], (pair) => Number.parseInt(pair, 16));
};

export const numberToHexString = (value: number, byteCount: number) => value.toString(16).padStart(byteCount * 2, '0');

export const toHexString = (bytes: Bytes) => Array.from(bytes, (byte) => numberToHexString(byte, 1)).join('');

export const stringToHexString = (text: string) => toHexString(text.split('').map((unit) => unit.charCodeAt(0)));

export const setBit = (value: number, bit: number) => value | (1 << bit);
export const clearBit = (value: number, bit: number) => value & ~(1 << bit);
export const getBit = (value: number, bit: number) => (value & (1 << bit) ? 1 : 0);

/** The numeric values of an enumeration, ascending and without duplicates. */
export const membersOf = <Member extends number>(enumeration: Record<string, Member | string>) =>
  [...new Set(Object.values(enumeration))]
    .filter((value): value is Member => typeof value === 'number')
    .sort((one, other) => one - other);

export const sleep = (milliseconds: number) => {
  printLog(`Sleeping ${milliseconds}ms`);
  return new Promise<string>((resolve) => setTimeout(() => resolve('done sleeping'), milliseconds));
};

export const waitUntil = async (condition: () => boolean, step = 500) => {
  while (!condition()) await sleep(step);
};

export const progressiveIdGenerator = () => {
  let next = 0;
  return () => next++;
};

export const messageOf = (failure: unknown) => (failure instanceof Error && failure.message) || 'Unknown error';
