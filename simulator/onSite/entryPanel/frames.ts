// A frame is 0x82, the payload, 0x83, and the 8-bit sum of the payload. In payload and sum, 0x1B escapes these three
// values.
const START = 0x82;
const STOP = 0x83;
const ESCAPE = 0x1b;

export const sumOf = (bytes: Iterable<number>) => [...bytes].reduce((sum, byte) => sum + byte, 0) % 256;

const escaped = (bytes: number[]) =>
  bytes.flatMap((byte) => ([START, STOP, ESCAPE].includes(byte) ? [ESCAPE, byte] : byte));

export const frameOf = (payload: number[], sum = sumOf(payload)) =>
  Buffer.from([START, ...escaped(payload), STOP, ...escaped([sum])]);

/** Reads the bytes of one connection one by one, as the panel's serial port does. */
export const createFrameReader = (onPayload: (payload: Buffer) => void, complain: (complaint: string) => void) => {
  let place: 'outside' | 'payload' | 'sum' = 'outside';
  let isEscaped = false;
  let payload: number[] = [];

  const takeData = (byte: number) => {
    if (place === 'payload') return void payload.push(byte);
    place = 'outside';
    if (byte === sumOf(payload)) onPayload(Buffer.from(payload));
    else complain('a frame has a wrong checksum');
  };

  const take = (byte: number) => {
    if (place === 'outside') {
      if (byte !== START) return complain('a byte came outside a frame');
      place = 'payload';
      payload = [];
    } else if (isEscaped) {
      isEscaped = false;
      takeData(byte);
    } else if (byte === ESCAPE) isEscaped = true;
    else if (byte === STOP && place === 'payload') place = 'sum';
    else if (byte === START || byte === STOP) complain('a frame byte came without its escape');
    else takeData(byte);
  };

  return (bytes: Buffer) => {
    for (const byte of bytes) take(byte);
  };
};
