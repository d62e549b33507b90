import { checkAck } from './tftp.utils';

test.each([
  { label: 'a longer one', bytes: [0, 4, 1, 0, 9], expected: 256, isTaken: true },
  { label: 'one of three bytes', bytes: [0, 4, 1], expected: 256, isTaken: true },
  { label: 'one of two bytes', bytes: [0, 4], expected: 0, isTaken: false },
  { label: 'an error with the right number', bytes: [0, 5, 0, 1], expected: 1, isTaken: false },
  { label: 'a number that has wrapped around', bytes: [0, 4, 0, 0], expected: 65_536, isTaken: false },
])('an acknowledgement: $label', ({ bytes, expected, isTaken }) => {
  expect(checkAck(Uint8Array.from(bytes), expected)).toBe(isTaken);
});
