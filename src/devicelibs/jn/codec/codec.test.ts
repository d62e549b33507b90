import { bytesOf } from '../../../testing/testPanel';
import { encodeText } from '../utils';
import * as JNCodec from '.';

test.each([
  { label: 'a frame after noise and a stop byte', bytes: '83 00 82 02 83 02 FF', found: [2, 5] },
  { label: 'a frame, but not at an escaped start', bytes: '1B 82 82 02 83 02', found: [2, 5] },
  { label: 'a frame past an escaped stop', bytes: '82 1B 83 83 1B 83', found: [0, 5] },
  { label: 'a frame up to the stop after an escaped escape', bytes: '82 1B 1B 83 1B 1B', found: [0, 5] },
  { label: 'a frame past the data 1B 83', bytes: '82 1B 1B 1B 83 83 9E', found: [0, 6] },
  { label: 'no end of a frame without its checksum', bytes: '82 02 83', found: [0, -1] },
  { label: 'no end of a frame with half an escaped checksum', bytes: '00 82 02 83 1B', found: [1, -1] },
  { label: 'no frame without a start', bytes: '02 83 02', found: [-1, -1] },
])('finds $label', ({ bytes, found: [StartIndex, EndIndex] }) => {
  expect(JNCodec.findGoodPacket(bytesOf(bytes))).toEqual({ Found: EndIndex >= 0, StartIndex, EndIndex });
});

test('every short payload of control bytes is read back from its frame', () => {
  const longer = (payloads: number[][]) =>
    payloads.flatMap((start) => [0x82, 0x83, 0x1b, 0].map((last) => [...start, last]));
  for (const payload of longer(longer(longer(longer([[], [0x1b]]))))) {
    const frame = JNCodec.createUsbSerialPortPacket(payload);
    expect(JNCodec.findGoodPacket(frame).EndIndex).toBe(frame.length - 1);
    expect(JNCodec.readPayload(frame)).toEqual(Uint8Array.from(payload));
  }
});

test.each<[string, unknown, unknown]>([
  ['an escape before other bytes is data', JNCodec.unescapeArray(bytesOf('1B 41 1B 1B 1B')), bytesOf('1B 41 1B 1B')],
  ['Adler-32 from 0', JNCodec.adler32(0, encodeText('abc')), 0x024a0126],
  ['Adler-32 stays unsigned', JNCodec.adler32(1, encodeText('message digest'.repeat(2))), 0xa0300b0b],
  ['CRC-16/XMODEM', JNCodec.crc16Xmodem(encodeText('123456789')), 0x31c3],
  [
    'an audio resource names its voice',
    JNCodec.createJnResourceInitPacket(5, 0, 2, 3),
    bytesOf('53 40 07 05 00 00 00 00 02 03'),
  ],
  ['a text is counted in bytes', JNCodec.createJnApnPacket(0, 'é'), bytesOf('5D 00 03 C3 A9 00')],
  ['a relay time keeps five bits', JNCodec.composeWib2RelayProgValue(0, 40), 0x0080],
])('%s', (_, actual, expected) => {
  expect(actual).toEqual(expected);
});
