/*
 * Checks which datagrams count as the acknowledgement of an expected block. The number is in the
 * third and fourth byte: 1 and 0 give 1 * 256 + 0 = 256, and a missing fourth byte counts as 0.
 */
import { checkAck } from './tftp.utils';

test.each([
  { label: 'longer than four bytes is accepted', bytes: [0, 4, 1, 0, 9], expected: 256, isTaken: true },
  { label: 'of three bytes is accepted', bytes: [0, 4, 1], expected: 256, isTaken: true },
  { label: 'of two bytes is ignored', bytes: [0, 4], expected: 0, isTaken: false },
  { label: 'that is an error packet is ignored', bytes: [0, 5, 0, 1], expected: 1, isTaken: false },
  { label: 'whose number has wrapped around is ignored', bytes: [0, 4, 0, 0], expected: 65_536, isTaken: false },
])('an acknowledgement $label', ({ bytes, expected, isTaken }) => {
  expect(checkAck(Uint8Array.from(bytes), expected)).toBe(isTaken);
});
