import { getBitAtPosition, getBitPositionToInt, getIntToBitPosition, resetBitAtBitPosition } from './bits';

test.each([
  { value: 1, position: 0 },
  { value: 8, position: 3 },
  { value: getBitPositionToInt(31), position: 31 },
  { value: 0, position: -1 },
  { value: 6, position: -1 },
])('the only bit of $value stands at $position', ({ value, position }) => {
  expect(getIntToBitPosition(value)).toBe(position);
});

test('the highest bit, which is the sign, can be read and cleared', () => {
  expect(getBitAtPosition(-1, 31)).toBe(true);
  expect(resetBitAtBitPosition(-1, 31)).toBe(0x7fffffff);
});
